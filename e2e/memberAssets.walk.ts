/*
 * Checks the assets that a family records or links for its members: deposits, government schemes,
 * property, holdings and a broker's account. The tests open a member's page, add, change or delete
 * a record there, and compare the screen, the bodies that were sent and, in several cases, the
 * family's total. The helpers depend on where the app stands: track starts from the tab bar and
 * ends on the member's page, save ends there too, and thousands leaves the app on the wealth tab,
 * so track has to follow it before more work on a member. Failures are simulated by setting
 * answers or holding requests before the step that needs them.
 */
import {bodiesOf, button, field, radio, text} from './finding';
import {
  back,
  callsTo,
  expect,
  follow,
  logIn,
  open,
  type Page,
  type Route,
  setAnswer,
  shows,
  test,
  typeLogin,
  visible,
} from './walk';

const DEPOSITS = '/main/portfolios/v1/fixed-deposit';
const SCHEMES = '/main/portfolios/v1/government-scheme';
/**
 * Read once at the start; pickTerm chooses it, and the deposit's start date must begin with it.
 */
const YEAR = new Date().getFullYear();

/**
 * Row ids have "-click-" in the middle, as in single-click-BANK_ACCOUNTS-0. The name may match any
 * part of the row's text, so it has to be unique among the visible rows.
 */
const row = (page: Page, name: string) => visible(page, /-click-/).filter({hasText: name});
/**
 * Looked up inside the dialog, so a button with the same id on the page beneath isn't pressed.
 */
const sheetButton = (page: Page) => page.getByRole('dialog').getByTestId('button-continue');

async function toFirstMember(page: Page, mobile: string) {
  await logIn(page, mobile);
  // The exact label rules out longer ones, and the filter drops matches that are present but
  // hidden.
  await page.getByLabel('Profile', {exact: true}).filter({visible: true}).click();
  await visible(page, 'member-menu-0').click();
  await shows(page, 'member_screen');
}

async function track(page: Page, name: string) {
  await page.getByTestId('bottom-tab-wealth').click();
  await visible(page, 'card-track').click();
  // The name matches part of the radio's label, so a first name is enough.
  await page.getByRole('radio', {name}).click();
  await button(page, 'Continue').click();
  await shows(page, 'member_screen');
}

/** The family's wealth in thousands of rupees, as the wealth tab shows it. */
async function thousands(page: Page) {
  await open(page, 'home', {screen: 'wealth_tab'});
  await shows(page, 'wealth_tab');
  // On the ancestor axis, [1] is the nearest match. This takes the smallest block around the
  // heading that has a rupee sign, not the whole page with other amounts.
  const shown = await text(page, 'Total Family Wealth')
    .locator('xpath=ancestor::*[contains(., "₹")][1]')
    .innerText();
  // The figure is read as lakhs, each a hundred thousand: 12.34 becomes 1234. Rounding removes
  // floating-point remainders, as in 100 × 1.1, which would break the exact comparisons. A total
  // shown in another unit would be misread.
  return Math.round(100 * Number(/[\d.]+/.exec(shown)?.[0]));
}

async function choose(page: Page, dropdown: string, option: string) {
  await visible(page, `dropdown-${dropdown}`).click();
  await radio(page, option).click();
  await sheetButton(page).click();
  // The next sheet has a button with the same id, so this one must be gone before the test moves
  // on.
  await expect(sheetButton(page)).toHaveCount(0);
}

async function pickTerm(page: Page) {
  // Needs a form without dates: the maturity can't be opened until a start is chosen, which also
  // fixes the order of the loop below.
  await expect(visible(page, 'dropdown-maturity-date')).toBeDisabled();
  // Only the years are picked, and the picker supplies the rest of each date. In 2030 the term
  // would run from 2030 to 2032.
  for (const [day, year] of [
    ['start', YEAR],
    ['maturity', YEAR + 2],
  ]) {
    await visible(page, `dropdown-${day}-date`).click();
    await radio(page, String(year)).click();
    // Continuing before the year is marked could confirm the date that the picker had before.
    await expect(radio(page, String(year))).toBeChecked();
    await visible(page, 'button-date-continue').click();
    await expect(page.getByTestId('button-date-continue')).toHaveCount(0);
  }
}

/** Presses a save button, waits for the confirmation and the new figures, and closes the sheet. */
async function save(page: Page, label: string, confirmation: string) {
  // Only a reload after the write counts; an earlier one may still be on its way.
  let isWritten = false;
  // Listens before the press, so neither request can be missed. The check remembers what it saw: a
  // write to either path sets the flag, and the first request with DETAILED from then on ends the
  // wait.
  const reloaded = page.waitForRequest(request => {
    isWritten ||= /fixed-deposit|government-scheme/.test(request.url()) && request.method() !== 'GET';
    return isWritten && !!request.postData()?.includes('DETAILED');
  });
  // The double click imitates an impatient user. Tests that count the sent bodies fail if both
  // clicks write.
  await button(page, label).dblclick();
  await expect(text(page, confirmation)).toBeVisible();
  // Waits for the whole answer and not just the request, as the rows and totals could otherwise
  // still be the old ones.
  await (await (await reloaded).response())?.finished();
  await back(page);
  await expect(text(page, confirmation)).toBeHidden();
  await shows(page, 'member_screen');
}

async function remove(page: Page, action: string, toast: string) {
  // The text must match from start to end, so a longer label that contains the action isn't
  // pressed. Characters with a meaning in patterns would need escaping in the argument.
  await text(page, new RegExp(`^${action}$`)).click();
  await button(page, 'Yes').click();
  await expect(text(page, toast)).toBeVisible();
}

test('a deposit is added to the chosen member, changed and deleted, and the wealth changes with it', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  const before = await thousands(page);
  await track(page, 'Ishaan');
  await button(page, 'Add Fixed Deposit').click();
  await visible(page, 'dropdown-organisation').click();
  // The word "bank" alone must find nothing, although Malwa Bank is on offer, and nothing can be
  // confirmed while no entry is chosen.
  await page.getByPlaceholder('Search by organisation name').fill('bank');
  await expect(text(page, "Oops, we didn't find a match for that!")).toBeVisible();
  await expect(sheetButton(page)).toBeDisabled();
  await back(page);
  await expect(sheetButton(page)).toHaveCount(0);
  await choose(page, 'organisation', 'Malwa Bank');
  await field(page, 'invested-amount').fill('200000');
  // Sends one key at a time, so the field has to deal with the second dot and the letter as they
  // come; fill would set the text in one go.
  await field(page, 'interest-rate').pressSequentially('25..5x');
  await expect(text(page, 'Interest rate should be less than 25')).toBeVisible();
  await pickTerm(page);
  // Everything else is filled in by now, so it's the rate that keeps the button disabled.
  await expect(button(page, 'Add Fixed Deposit')).toBeDisabled();
  await field(page, 'interest-rate').fill('7.1');
  await back(page);
  // Leaving a form with entries asks first. "No" must keep them all, as the saves below use them
  // without typing anything again.
  await button(page, 'No').click();

  // Refuses the first save only. The form has to survive the refusal, so that the same entries can
  // be sent once more.
  await setAnswer(page, {path: DEPOSITS, status: 422, body: {errors: [{message: 'No such bank'}]}, times: 1});
  await button(page, 'Add Fixed Deposit').click();
  await expect(text(page, 'No such bank')).toBeVisible();
  await button(page, 'OK').click();

  await save(page, 'Add Fixed Deposit', 'Fixed deposit added');
  const fixed_deposit = {
    bank_id: 'malwa-bank',
    amount_invested: '200000',
    interest_rate: '7.1',
    start_date: expect.stringMatching(`^${YEAR}-`),
    maturity_date: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
    investor_id: 'member-ishaan',
    customer_id: 'lead-1',
  };
  // One body from the refused try and an equal one from the successful save; a third would mean
  // that the double click was sent twice.
  expect(await bodiesOf(page, DEPOSITS, 'POST')).toEqual([{fixed_deposit}, {fixed_deposit}]);
  // Each poll opens the wealth tab anew, which allows for a total that arrives late. 200,000
  // rupees are 200 thousands.
  await expect.poll(() => thousands(page)).toBe(before + 200);

  await track(page, 'Ishaan');
  await row(page, 'Malwa Bank').click();
  await text(page, 'Update Fixed Deposit').click();
  await expect(field(page, 'invested-amount')).toHaveValue('2,00,000');
  // Nothing differs from the stored record yet, so there is nothing to update.
  await expect(button(page, 'Update')).toBeDisabled();
  await field(page, 'invested-amount').fill('350000');
  await save(page, 'Update', 'Fixed deposit updated');
  // The new amount replaces the old one: the total is 350 above the start, not 200 + 350 = 550.
  await expect.poll(() => thousands(page)).toBe(before + 350);

  await track(page, 'Ishaan');
  await row(page, 'Malwa Bank').click();
  await remove(page, 'Delete Account', 'FD Account Deleted');
  await expect(text(page, 'Track your Fixed Deposits')).toBeVisible();
  await expect.poll(() => thousands(page)).toBe(before);
});

test('a member’s page invites nobody to add what is still being loaded', async ({page}) => {
  await logIn(page, '9000000001');
  // Leaves the app while staying logged in, so the route below is in place before everything loads
  // afresh.
  await page.goto('about:blank');
  const held: Route[] = [];
  // A request that is only stored stays unanswered, which keeps the holdings loading for as long
  // as the test wants. Other requests pass, or the page couldn't open at all.
  await page.route('**/users/graph', route =>
    route.request().postData()?.includes('DETAILED') ? void held.push(route) : route.continue(),
  );
  await page.goto('/');
  await page.getByLabel('Profile', {exact: true}).filter({visible: true}).click();
  await visible(page, 'member-menu-0').click();
  await expect(text(page, 'Bank Deposits')).toBeVisible();
  // Checked while the holdings are held back: a list that hasn't arrived must not be treated as an
  // empty one.
  await expect(text(page, 'Track your')).toHaveCount(0);
  await expect.poll(() => held.length).toBe(2);
  for (const route of held) await route.continue();
  await expect(row(page, 'Konkan Bank')).toBeVisible();
  await expect(text(page, 'Track your loans in one place')).toBeVisible();
});

test('a member’s page, and one about deposits, tell that the holdings couldn’t be listed, until they come', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  await page.goto('about:blank');
  let isDown = true;
  // Takes the real answer and blanks only the investments, with an error beside them, so the rest
  // of the page still gets its data. The flag is read at each request, so clearing it later lets
  // the next load through.
  await page.route('**/users/graph', async route => {
    if (!isDown || !route.request().postData()?.includes('DETAILED')) return route.continue();
    const answer = await route.fetch();
    const {data} = await answer.json();
    data.user.financial.investments = null;
    return route.fulfill({response: answer, json: {data, errors: [{message: 'Down'}]}});
  });
  await page.goto('/');
  await shows(page, 'home_tab');
  await open(page, 'wealth_product_screen', {product_group: 'BANK_ACCOUNTS'});
  await expect(text(page, 'We couldn’t load the holdings.')).toBeVisible();
  await back(page);
  await page.getByLabel('Profile', {exact: true}).filter({visible: true}).click();
  await visible(page, 'member-menu-0').click();
  await expect(text(page, 'We couldn’t load the holdings.')).toBeVisible();
  // Nothing is pressed after this, so the page has to ask again by itself and replace the message
  // with the rows.
  isDown = false;
  await expect(row(page, 'Konkan Bank')).toBeVisible();
  await expect(text(page, 'We couldn’t load the holdings.')).toHaveCount(0);
});

test('every kind of scheme is added with its own fields, and can’t be added twice', async ({page}) => {
  // Triples the time limit, as eight records are saved one after another, each with a reload.
  test.slow();
  await logIn(page, '9000000001');
  const before = await thousands(page);
  await track(page, 'Anita');
  const add = async (scheme: string) => {
    // The way in may be a card or a button, and the pattern accepts both; after the last save
    // below it's the button.
    await visible(page, /^(card|button)-GOVERNMENT_SAVINGS$/).click();
    await choose(page, 'scheme', scheme);
  };
  const finish = () => save(page, 'Add Savings', 'Government Schemes Savings added');

  for (const tier of [1, 2]) {
    await add(`National Pension Scheme T-${tier}`);
    await field(page, 'equitySchemeAmount').fill('6000');
    await field(page, 'corporateDebtAmount').fill('4000');
    // The amounts, 6,000 + 4,000 = 10,000 for each tier, aren't enough without a pension fund.
    await expect(button(page, 'Add Savings')).toBeDisabled();
    await choose(page, 'fund', 'Himadri Pension Fund');
    await finish();
  }
  for (const scheme of [
    'Employee Provident Fund',
    'Public Provident Fund',
    'General Provident Fund',
    'Sukanya Samridhi Yojna',
    'Senior Citizen Saving Scheme',
  ]) {
    // Opening a record and cancelling must not make the next new one overwrite it.
    await row(page, 'Tier 1').click();
    await button(page, 'Cancel').click();
    await add(scheme);
    await field(page, 'current-value').fill('20000');
    await finish();
  }
  await add('National Saving Certificate');
  await field(page, 'current-value').fill('30000');
  await pickTerm(page);
  // A certificate also needs an interest rate, so amount and term alone leave the button disabled.
  await expect(button(page, 'Add Savings')).toBeDisabled();
  await page.getByRole('slider', {name: 'Interest rate'}).focus();
  // Three key presses give the 0.15 expected in the sent record, and are exact where dragging the
  // slider might not be.
  for (let step = 0; step < 3; step++) await page.keyboard.press('ArrowRight');
  await finish();

  // Two tiers, five provident and savings schemes and one certificate make eight rows, and equally
  // eight writes in spite of the double clicks.
  await expect(visible(page, /^single-click-GOVERNMENT_SAVINGS/)).toHaveCount(8);
  const sent = await bodiesOf(page, SCHEMES, 'POST');
  expect(sent).toHaveLength(8);
  expect(sent.at(-1)).toMatchObject({
    government_scheme: {
      scheme_id: '6',
      interest_rate: 0.15,
      amount_invested: '30000',
      investor_id: 'member-anita',
    },
  });
  await visible(page, 'button-GOVERNMENT_SAVINGS').click();
  await visible(page, 'dropdown-scheme').click();
  // The seven schemes already held are no longer offered; only the certificate may be added again.
  await expect(page.getByRole('radio')).toHaveText(['National Saving Certificate']);
  // Two tiers of 10,000, five schemes of 20,000 and a certificate of 30,000 add up to 150,000,
  // shown as 150 thousands more.
  await expect.poll(() => thousands(page)).toBe(before + 150);
});

test('each scheme’s form opens with its record, which is changed and deleted', async ({page}) => {
  test.slow();
  await toFirstMember(page, '9000000009');
  for (const [scheme, amount] of [
    ['Tier 2', 'govtSecuritiesAmount'],
    ['National Saving Certificate', 'current-value'],
    ['Public Provident Fund', 'current-value'],
  ] as const) {
    await row(page, scheme).click();
    await text(page, 'Update Savings').click();
    // The form must open on the scheme whose row was pressed, with "Update" disabled until a value
    // changes.
    await expect(visible(page, 'dropdown-scheme')).toContainText(scheme);
    await expect(button(page, 'Update')).toBeDisabled();
    await field(page, amount).fill('12345');
    await save(page, 'Update', 'Government Schemes Savings updated');
    // Opening the form a second time shows the stored amount and not what was typed a moment ago.
    await row(page, scheme).click();
    await text(page, 'Update Savings').click();
    await expect(field(page, amount)).toHaveValue('12,345');
    await back(page);
    await row(page, scheme).click();
    await remove(page, 'Delete Account', 'Government Schemes removed');
    await expect(row(page, scheme)).toHaveCount(0);
  }
});

test('records without a form can be removed, also from the list behind a row, and a refusal isn’t shown as done', async ({
  page,
}) => {
  await toFirstMember(page, '9000000009');
  await visible(page, 'middleware-click-BANK_ACCOUNTS-0').click();
  await visible(page, 'holding-1').click();
  // The deletion gets no answer, so the app can't know the outcome and must ask the user to look.
  // Limited to one call, so the later deletions are answered.
  await setAnswer(page, {path: '/main/portfolios/v1/holdings', drop: true, times: 1});
  await text(page, /^Delete Account$/).click();
  await button(page, 'Yes').click();
  await expect(text(page, 'Please try again if the record is still listed')).toBeVisible();
  await button(page, 'OK').click();
  // The app must go to the member's page, as the list behind the row can't show whether the record still exists.
  await shows(page, 'member_screen');
  await expect(visible(page, /^single-click-BANK_ACCOUNTS/)).toHaveCount(2);

  await row(page, 'Gold Coins').click();
  await remove(page, 'Delete Account', 'Gold Coins removed');
  await expect(row(page, 'Gold Coins')).toHaveCount(0);

  // This time the service answers with a clear refusal, so the app can say for certain that
  // nothing was deleted.
  await setAnswer(page, {method: 'DELETE', path: '/main/portfolios/v1/holdings', status: 422, body: {}});
  await visible(page, 'single-click-BANK_ACCOUNTS-0').click();
  await text(page, /^Delete Account$/).click();
  await button(page, 'Yes').click();
  await expect(text(page, 'Nothing was deleted')).toBeVisible();
  await button(page, 'OK').click();
  // A refusal must also end the loading state, and both rows have to be still there.
  await expect(page.getByTestId('app-loader')).toHaveCount(0);
  await expect(visible(page, /^single-click-BANK_ACCOUNTS/)).toHaveCount(2);

  await visible(page, 'card-upload-nsdl').click();
  await remove(page, 'Remove Account', 'External Stock Account Removed');
  await expect(visible(page, 'card-upload-nsdl')).toHaveCount(0);
  await visible(page, 'card-update-mf').click();
  await remove(page, 'Delete Account', 'Investment Removed.');
  await shows(page, 'home_tab');
  // Both removals use the same path and differ only in the type, which the stock account sends and
  // the mutual funds leave out.
  expect((await callsTo(page, '/v1/investment', 'DELETE')).map(({query}) => query)).toEqual([
    {customer_id: 'lead-9', member_id: 'member-nandini', type: 'nsdl'},
    {customer_id: 'lead-9', member_id: 'member-nandini'},
  ]);
});

test('the broker’s account is synced and unlinked', async ({page}) => {
  await toFirstMember(page, '9000000004');
  await button(page, 'Add External Investment').click();
  await text(page, /^Stocks$/).click();
  await text(page, 'Link Zerodha Account').click();
  // The broker's page runs in a frame, so its button can't be found from the page itself.
  await page.frameLocator('iframe').getByRole('button', {name: 'Succeed'}).click();
  await expect(text(page, 'Zerodha linked')).toBeVisible();
  await back(page);
  // Once linked, the account has its own card, from which it's synced and later unlinked.
  await visible(page, 'card-link-zerodha').click();
  await text(page, 'Sync Investment').click();
  await page.frameLocator('iframe').getByRole('button', {name: 'Succeed'}).click();
  await expect(text(page, 'Zerodha synced')).toBeVisible();
  await back(page);
  await visible(page, 'card-link-zerodha').click();
  await remove(page, 'Unlink Account', 'Zerodha Unlinked');
  await expect(visible(page, 'card-link-zerodha')).toHaveCount(0);
  await expect(page.getByTestId('app-loader')).toHaveCount(0);
});

test('a scheme added from the financial plan returns to it, and leaves no confirmation behind', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  // This parameter makes the form return to the plan. The save helper doesn't fit here, as it
  // expects a confirmation to close and the member's page behind it.
  await open(page, 'select_govt_scheme', {shouldRedirectToFp: true});
  await choose(page, 'scheme', 'Public Provident Fund');
  await field(page, 'current-value').fill('20000');
  await button(page, 'Add Savings').click();
  await expect(text(page, 'Government scheme added. Redirecting....')).toBeVisible();
  await shows(page, 'financial_planner_tab');
  await open(page, 'member_screen');
  await expect(row(page, 'Public Provident Fund')).toBeVisible();
  // Checked on the member's page after its new row is visible, so a confirmation left over from
  // the save would have shown by then.
  await expect(text(page, 'Government Schemes Savings added')).toBeHidden();
});

test('a confirmation that was left open doesn’t appear on the next member’s page', async ({page}) => {
  await logIn(page, '9000000001');
  await track(page, 'Anita');
  await button(page, 'Add Government Scheme').click();
  await choose(page, 'scheme', 'Public Provident Fund');
  await field(page, 'current-value').fill('20000');
  await button(page, 'Add Savings').click();
  await expect(text(page, 'Government Schemes Savings added')).toBeVisible();
  // Leaves while the confirmation is still open, which is why the steps are written out instead of
  // calling save, which closes it.
  await open(page, 'home');
  await track(page, 'Rohan');
  // Proves that Rohan's page has loaded; the check for a hidden text would pass too easily on a
  // page still empty.
  await expect(button(page, 'Remove Rohan Mehta')).toBeVisible();
  await expect(text(page, 'Government Schemes Savings added')).toBeHidden();
});

test('a scheme whose answer was lost isn’t sent again, and all screens then show the same figure', async ({
  page,
}) => {
  await toFirstMember(page, '9000000004');
  await button(page, 'Add Government Scheme').click();
  await choose(page, 'scheme', 'Public Provident Fund');
  await field(page, 'current-value').fill('987');
  // Only the answer is lost: the record itself is stored, as the row below appears without another
  // save.
  await setAnswer(page, {path: SCHEMES, drop: true, times: 1});
  await button(page, 'Add Savings').click();
  await expect(text(page, 'We could not confirm the save')).toBeVisible();
  await button(page, 'OK').click();
  await expect(field(page, 'current-value')).toHaveValue('987');
  await back(page);
  await expect(row(page, 'Public Provident Fund')).toBeVisible();
  // A single body shows that neither the app nor the "OK" button repeated the write, which could
  // have created the scheme twice.
  expect(await bodiesOf(page, SCHEMES, 'POST')).toHaveLength(1);

  // Amounts below a thousand are never rounded.
  await row(page, 'Public Provident Fund').click();
  await text(page, 'Update Savings').click();
  await field(page, 'current-value').fill('991');
  await save(page, 'Update', 'Government Schemes Savings updated');
  await open(page, 'home', {screen: 'wealth_tab'});
  await expect(
    text(page, 'Total Family Wealth').locator('xpath=ancestor::*[contains(., "₹")][1]'),
  ).toContainText('991');
  // The figure is followed down from the family's total through the group and the scheme to the
  // summary, and must read 991 at each level.
  await page.getByRole('button', {name: /^Government.*991/}).click();
  await page.getByRole('button', {name: /Public Provident Fund.*991/}).click();
  await shows(page, 'instrument_summary');
  await expect(text(page, /991$/).first()).toBeVisible();
});

test('a property is saved for the member whose form it is, even if another was chosen or the answer comes late', async ({
  page,
}) => {
  // Fills in the form but doesn't save it, so the tests can change the chosen member or delay the
  // answer in between.
  const enter = async (member: string, name: string) => {
    await track(page, member);
    await button(page, 'Add Real Estate').click();
    await field(page, 'property-name').fill(name);
    await field(page, 'purchase-price').fill('500000');
    await field(page, 'current-value').fill('700000');
    await visible(page, 'dropdown-purchase-year').click();
    await visible(page, 'button-year-continue').click();
    await expect(page.getByTestId('button-year-continue')).toHaveCount(0);
  };
  await logIn(page, '9000000001');
  await enter('Rohan', 'Hut');
  await follow(page, 'kovantra://go/select_external_account');
  await page.getByRole('button', {name: 'Anita Mehta'}).click();
  await shows(page, 'confirm_funds_to_move');
  // Going back passes these two screens in this order and ends on Rohan's form, while Anita is the
  // member chosen last.
  for (const route of ['select_external_account', 'real_estate']) {
    await back(page);
    await shows(page, route);
  }

  let answer = () => {};
  // The promise runs its function at once, so the real resolver has replaced the empty one before
  // the route can need it.
  const isDue = new Promise<void>(resolve => {
    answer = resolve;
  });
  // Holds back the first write only, which is Rohan's "Hut", until the test releases it. Anita's
  // "Villa" then goes through without waiting.
  await page.route('**/real-estate*', route => isDue.then(() => route.continue()), {times: 1});
  await visible(page, 'button-save-property').click();
  await back(page);
  await shows(page, 'member_screen');
  await open(page, 'home');
  await enter('Anita', 'Villa');
  await visible(page, 'button-save-property').click();
  await expect(text(page, 'Real estate added')).toBeVisible();

  // Set up before the release, so that the reload which follows the late answer isn't missed.
  const reloaded = page.waitForRequest(request => !!request.postData()?.includes('DETAILED'));
  answer();
  await (await (await reloaded).response())?.finished();
  // The late success belongs to Rohan's form and must not close the confirmation that Anita's form
  // has open.
  await expect(text(page, 'Real estate added')).toBeVisible();
  // "Villa" comes first because "Hut" was held back. Each body must name the member whose form it
  // was, not the one chosen at the time.
  expect(await bodiesOf(page, '/real-estate')).toMatchObject([
    {real_estate: {property_name: 'Villa', investor_id: 'member-anita'}},
    {real_estate: {property_name: 'Hut', investor_id: 'member-rohan'}},
  ]);
});

test('a member’s page works without the data that only its forms need', async ({page}) => {
  const paths = [
    '/main/instruments/schemes/government',
    '/main/user-accounts/v1/members/member-nandini',
    '/main/instruments/insurances/providers',
  ];
  // Without a limit of its own, as it spans the whole login.
  const answersTo = (asked: string[]) =>
    Promise.all(asked.map(path => page.waitForResponse(answer => answer.url().includes(path), {timeout: 0})));
  // Home loads the first two as well, and must not take the failures meant for the member's page.
  const loadedByHome = answersTo(paths.slice(0, 2));
  // The wait for home's answers is already running here, since they may arrive during the login
  // itself.
  await typeLogin(page, '9000000009');
  await loadedByHome;
  await page.getByLabel('Profile', {exact: true}).filter({visible: true}).click();
  for (const path of paths) await setAnswer(page, {path, status: 500, body: {}, times: 1});
  // Starts listening before the page is opened. The statuses come in the order of the paths,
  // whichever answer arrives first, and three failures prove that the page did ask for all of
  // them.
  const failed = answersTo(paths);
  await visible(page, 'member-menu-0').click();
  expect((await failed).map(answer => answer.status())).toEqual([500, 500, 500]);
  await button(page, 'Add Real Estate').click();
  await shows(page, 'real_estate');
});
