/*
 * Walks a member's loans, property and insurance through adding, changing and deleting, and
 * compares the bodies sent to the service with what the app shows afterwards. Each test logs in as
 * a person of the local service and opens a member's page, which is the starting point the helpers
 * count on. Saving ends on that page again, and the trip to the wealth tab leaves it and comes
 * back, so the steps can follow one another. Records made early in a test are the ones its later
 * steps change and remove, so the order within a test matters.
 */
import {bodiesOf, button, field, radio, text} from './finding';
import {back, expect, logIn, open, type Page, setAnswer, shows, test, visible} from './walk';

/**
 * The year is taken in India's time zone and not in that of the machine running the tests. At
 * 20:00 UTC on 31 December it is already 01:30 on 1 January in Kolkata, so the two can differ by
 * one.
 */
const YEAR = Number(new Date().toLocaleString('en', {timeZone: 'Asia/Kolkata', year: 'numeric'}));
/**
 * Leaves month and day open, because pickYear changes nothing but the year and the rest depends on
 * the day the test runs. The result is a matcher, so it can stand inside the objects given to
 * toEqual and toMatchObject.
 */
const inYear = (year: number) => expect.stringMatching(`^${year}-`);

/**
 * Starts from a screen where a Profile label is visible. Playwright refuses to click when a
 * locator finds several elements, hence the visibility filter here and last() on the menu entry.
 */
async function toMember(page: Page, name: string) {
  await page.getByLabel('Profile', {exact: true}).filter({visible: true}).click();
  await visible(page, /^member-menu/)
    .filter({hasText: name})
    .last()
    .click();
  await shows(page, 'member_screen');
}

/**
 * Takes the dropdown's id without its prefix. Options are radio buttons, so this also works for
 * the years and months in the date pickers.
 */
async function choose(page: Page, dropdown: string, option: string) {
  await visible(page, `dropdown-${dropdown}`).click();
  await radio(page, option).click();
}

/**
 * Sets the year and leaves the rest of the date as the picker offers it. The radio must be checked
 * before the press on the confirming button, or the old year could be taken over. Pickers with
 * another button pass its id as the last argument.
 */
async function pickYear(page: Page, dropdown: string, year: number, confirm = 'button-date-continue') {
  await choose(page, dropdown, String(year));
  await expect(radio(page, String(year))).toBeChecked();
  await visible(page, confirm).click();
  await expect(visible(page, `dropdown-${dropdown}`)).toContainText(String(year));
  // The start and maturity pickers share this button's id. Waiting until it has left the document
  // keeps the next step from meeting the one of a sheet that is still closing.
  await expect(page.getByTestId(confirm)).toHaveCount(0);
}

/**
 * Moves relative to where the slider stands, one key press per step: the sign gives the direction,
 * and 0 presses nothing. Calls add up, so 17 and then 1 bring the age to 18 from a start at 0.
 */
async function slide(page: Page, name: string, steps: number) {
  await page.getByRole('slider', {name, exact: true}).focus();
  for (let step = 0; step < Math.abs(steps); step++)
    await page.keyboard.press(steps > 0 ? 'ArrowRight' : 'ArrowLeft');
}

/** Presses a save button, waits for the confirmation and the new figures, and closes the sheet. */
async function save(page: Page, label: string, confirmation: string) {
  // The wait begins before the press, since an answer that came earlier would be missed. A request
  // without a body has null as its post data, which the double negation turns into false.
  const reloaded = page.waitForResponse(answer => !!answer.request().postData()?.includes('DETAILED'));
  // The second click of the double click follows at once, so a form that sends twice is caught
  // later, where the tests compare the sent bodies with a list of exactly one.
  await button(page, label).dblclick();
  await expect(text(page, confirmation)).toBeVisible();
  // A response is reported once its headers are there. Waiting for its end makes sure that the new
  // figures have arrived before anybody reads them.
  await (await reloaded).finished();
  await back(page);
  await expect(text(page, confirmation)).toBeHidden();
  await shows(page, 'member_screen');
}

/** Checks a record's figures from the wealth tab downwards, and returns to the member's page. */
async function wealthReads(
  page: Page,
  member: string,
  [product, record]: [string, string],
  figures: RegExp[],
) {
  // Confirms the route after going back, so that the next step back isn't taken from a screen that
  // is still on its way out.
  const backTo = async (route: string) => {
    await back(page);
    await shows(page, route);
  };
  await backTo('accounts');
  await back(page);
  await page.getByTestId('bottom-tab-wealth').click();
  // isVisible below answers at once instead of waiting, so the tab has to be drawn before it is
  // asked about its products.
  await text(page, 'Total Family Wealth').waitFor();
  // With one product and no plan there are no tabs to choose from.
  const products = page.getByRole('tab', {name: 'Products'});
  if (await products.isVisible()) await products.click();
  // The first figure is the abbreviated one looked for in the wealth tab, the others belong to the
  // record's own summary. For a property of 4567000 these are 45.67 L, which is 4567000 / 100000,
  // and 45,67,000. Without any figure the pattern /./ accepts whatever text is there.
  const [total = /./, ...exact] = figures;
  await expect(text(page, total).first()).toBeVisible();
  // The anchors keep longer texts that merely contain the product's name from matching. The name
  // enters the pattern as it is, so it mustn't contain characters with a meaning in regular
  // expressions.
  await text(page, new RegExp(`^${product}$`)).click();
  await text(page, record).last().click();
  await shows(page, 'instrument_summary');
  for (const figure of exact) await expect(text(page, figure).first()).toBeVisible();
  await backTo('wealth_product_screen');
  await backTo('wealth_tab');
  await toMember(page, member);
}

/**
 * Expects the record's sheet to be open already. It ends with the toast; whether the record has
 * gone from the page is left to the caller to check.
 */
async function remove(page: Page, action: string, toast: string) {
  await text(page, action).click();
  await button(page, 'Yes').click();
  await expect(text(page, toast)).toBeVisible();
}

test('a loan is added to the chosen member, changed and deleted', async ({page}) => {
  const LOANS = '/main/portfolios/v1/liability';
  await logIn(page, '9000000001');
  await toMember(page, 'Anita');
  await button(page, 'Add Loans').click();
  await choose(page, 'loan-type', 'Home Loan');
  await button(page, 'Continue').click();
  // Typed key by key, so that the field can refuse single characters. The digit and the full stop
  // are dropped: "Malwa 4Bank." is sent as "Malwa Bank" below.
  await field(page, 'loan-provider').pressSequentially('Malwa 4Bank.');
  await field(page, 'loan-amount').fill('5000000');
  await field(page, 'loan-duration').fill('101');
  await expect(text(page, 'Loan Duration should not be more than 100 Years.')).toBeVisible();
  await field(page, 'loan-duration').fill('20');
  await pickYear(page, 'start-date', YEAR - 2);
  await radio(page, 'EMI').click();
  // 20 years are 240 instalments, and 240 × 20,000 is 48,00,000. That is less than the 50,00,000
  // borrowed, so such an instalment can't repay the loan and the form must not be saved.
  await field(page, 'emi').fill('20000');
  await expect(text(page, /^Something doesn't look right/)).toBeVisible();
  await expect(button(page, 'Add Loan')).toBeDisabled();
  await radio(page, 'Interest rate').click();
  await field(page, 'interest-rate').fill('25.5');
  await expect(text(page, 'Interest rate should be less than 25')).toBeVisible();
  await field(page, 'interest-rate').fill('9');
  // Going back from a form that was filled in asks first. "No" has to keep the entries, which the
  // amount on the next line shows.
  await back(page);
  await button(page, 'No').click();

  await expect(field(page, 'loan-amount')).toHaveValue('50,00,000');
  await save(page, 'Add Loan', 'Loan added');
  // Shared by the bodies for adding and changing. The end isn't typed anywhere: a start in YEAR -
  // 2 and a duration of 20 years give YEAR + 18.
  const terms = {
    customer_id: 'lead-1',
    investor_id: 'member-anita',
    kind: 'liability',
    name: 'Malwa Bank',
    principal: '5000000',
    start_date: inYear(YEAR - 2),
    end_date: inYear(YEAR + 18),
    interest_rate: '9',
  };
  // toEqual allows no further field and no second element, so an additional request from the
  // double click would fail here.
  expect(await bodiesOf(page, LOANS, 'POST')).toEqual([
    {api_version: 1, data: {...terms, liability_type: 'HOME_LOAN'}},
  ]);

  // 9% a year is 0.75% a month. Over 240 months, 50,00,000 then cost 44,986 a month, and after the
  // 24 instalments of two years 48,03,945 are left, abbreviated to 48.04 L.
  await wealthReads(page, 'Anita', ['Home Loan', 'Malwa Bank'], [/48\.04\s?L$/, /48,03,945$/, /44,986$/]);

  // Opening a loan and cancelling must not make the form for a new loan save over it.
  const loan = visible(page, 'single-click-HOME_LOAN-0');
  await loan.click();
  await button(page, 'Cancel').click();
  await button(page, 'Add Home Loan').click();
  // The type is already filled in because the form was opened from the home loans. The button must
  // read "Add Loan" and be disabled, although another loan was open just before.
  await expect(visible(page, 'dropdown-loan-type')).toHaveText('Home Loan');
  await expect(button(page, 'Add Loan')).toBeDisabled();
  await back(page);
  await button(page, 'Yes').click();

  await loan.click();
  await text(page, 'Update Loan').click();
  // The instalment was never typed for this loan. It is the one that follows from the interest
  // rate, and the form offers nothing to save until it is changed.
  await expect(field(page, 'emi')).toHaveValue('44,986');
  await expect(visible(page, 'button-save-loan')).toBeDisabled();
  await field(page, 'emi').fill('50000');
  await save(page, 'Update Loan', 'Loan updated');
  // The dot after the slash demands at least one more character, so this finds calls to a single
  // loan and not to the whole list. The type is written in small letters here, but in capitals
  // when a loan is added. toMatchObject tolerates further fields, yet still insists on one body.
  expect(await bodiesOf(page, /\/liability\/./, 'PATCH')).toMatchObject([
    {
      data: {
        ...terms,
        liability_type: 'home_loan',
        emi: '50000',
        remaining_amount: '4803945.0000',
      },
    },
  ]);

  await loan.click();
  await remove(page, 'Delete Account', 'Loan Deleted');
  await expect(loan).toBeHidden();
});

test('adding, changing and deleting a property changes the wealth', async ({page}) => {
  await logIn(page, '9000000004');
  await toMember(page, 'Vikram');
  await button(page, 'Add Real Estate').click();
  await field(page, 'property-name').fill('Hill House');
  await field(page, 'purchase-price').pressSequentially('0');
  await expect(text(page, 'must be greater than 0')).toBeVisible();
  // These digits are typed after the 0 from above. The field drops that 0 and stops after eleven
  // nines, because ten thousand crore is 10,000 × 1,00,00,000, a number of twelve digits.
  await field(page, 'purchase-price').pressSequentially('999999999999');
  await expect(text(page, 'must be less than ten thousand crore')).toBeVisible();
  await expect(field(page, 'purchase-price')).toHaveValue('99,99,99,99,999');
  await field(page, 'purchase-price').fill('4567000');
  // The member's page has a button with the same label, which opened this form, so last() picks
  // the form's own. It stays disabled while the year of purchase is missing.
  await expect(button(page, 'Add Real Estate').last()).toBeDisabled();
  await pickYear(page, 'purchase-year', YEAR - 2, 'button-year-continue');
  await save(page, 'Add Real Estate', 'Real estate added');
  // The form asks for no more than a year, so the purchase is dated 1 January of it.
  const real_estate = {
    customer_id: 'lead-4',
    investor_id: 'member-vikram',
    property_name: 'Hill House',
    amount_invested: '4567000',
    purchase_date: `${YEAR - 2}-01-01`,
  };
  expect(await bodiesOf(page, '/real-estate', 'POST')).toEqual([
    {real_estate: {...real_estate, id: null, current_value: ''}},
  ]);
  // No current value was entered, so the purchase price counts as the property's worth until
  // somebody gives another one.
  await wealthReads(page, 'Vikram', ['Real Estate', 'Hill House'], [/^₹\s45\.67\sL$/, /45,67,000$/]);

  const property = visible(page, 'single-click-REAL_ESTATE-0');
  await property.click();
  await text(page, 'Update Details').click();
  await expect(field(page, 'current-value')).toHaveValue('45,67,000');
  await expect(button(page, 'Update')).toBeDisabled();
  await field(page, 'current-value').fill('6123456');
  await save(page, 'Update', 'Real estate updated');
  expect(await bodiesOf(page, /\/real-estate\/./, 'PATCH')).toMatchObject([
    {real_estate: {...real_estate, current_value: '6123456'}},
  ]);
  // The wealth now follows the current value: 6123456 is 61.23 L. The purchase price stays as it
  // was, which the reopened form shows below.
  await wealthReads(page, 'Vikram', ['Real Estate', 'Hill House'], [/^₹\s61\.23\sL$/, /61,23,456$/]);

  await property.click();
  await text(page, 'Update Details').click();
  await expect(field(page, 'current-value')).toHaveValue('61,23,456');
  await expect(field(page, 'purchase-price')).toHaveValue('45,67,000');
  // Nothing was changed this time, so going back leads straight to the member's page, without the
  // question that a changed loan form asks.
  await back(page);
  await shows(page, 'member_screen');

  await property.click();
  await remove(page, 'Delete Property', 'Real Estate Deleted');
  await expect(text(page, 'Track your real estate investments')).toBeVisible();
});

const POLICIES = '/insurance/external';
/**
 * Matches a single policy, whose id follows the slash, while POLICIES is the address to which new
 * ones are posted.
 */
const POLICY = /\/insurance\/external\/./;

test('a life policy is added in two steps, changed from either tab and deleted', async ({page}) => {
  await logIn(page, '9000000001');
  await toMember(page, 'Anita');
  await button(page, 'Add Insurance').click();
  await visible(page, 'card-life_insurance').click();
  // A list of policies that doesn't come takes no form away, and is asked for again.
  await setAnswer(page, {path: '/main/instruments/insurances', status: 500, body: {}, times: 1});
  // Choosing the insurer is what asks for the policies, so the wait has to be set up before that.
  // As just one answer fails, picking a policy's name afterwards works only if the list was
  // requested again.
  const failed = page.waitForResponse(answer => answer.status() === 500);
  await choose(page, 'policy-provider', 'Himadri Life Insurance Company Limited');
  await failed;
  await choose(page, 'policy-name', 'Himadri Secure Term Plan');
  await choose(page, 'insurance-type', 'Term Life Insurance');
  // 1,00,00,00,000 is exactly one rupee above the highest cover that the message allows.
  await field(page, 'life-cover').fill('1000000000');
  await expect(text(page, /less than or equals to 99,99,99,999/)).toBeVisible();
  await field(page, 'life-cover').fill('10000000');
  await pickYear(page, 'start-date', YEAR - 2);
  // March, because around New Year the day after could lie in another year.
  await choose(page, 'start-date', 'March');
  await visible(page, 'button-date-continue').click();
  await expect(page.getByTestId('button-date-continue')).toHaveCount(0);
  await pickYear(page, 'maturity-date', YEAR + 8);
  const next = visible(page, 'button-save-insurance');
  await expect(next).toBeEnabled();
  // Choosing another insurer clears the policy of the first one.
  await choose(page, 'policy-provider', 'Konkan Life Insurance Company Limited');
  await expect(next).toBeDisabled();
  await choose(page, 'policy-name', 'Konkan Secure Term Plan');
  await page.getByRole('switch', {name: 'Critical illness'}).click();
  await next.click();
  await choose(page, 'premium-frequency', 'Half Yearly');
  // The field's label contains the chosen frequency, so finding it also shows that the choice has
  // reached the form.
  await page.getByLabel('Half Yearly premium amount').fill('12345');
  await page.getByRole('switch', {name: 'Till maturity'}).click();
  await page.getByRole('switch', {name: 'Due on last of the month'}).click();
  // Returns to the first step after the premium was set to run till maturity. The years of payment
  // must follow the new date: from YEAR - 2 to YEAR + 6 they are 8, where the old maturity in YEAR
  // + 8 gave 10.
  await back(page);
  await pickYear(page, 'maturity-date', YEAR + 6);
  await next.click();
  await expect(text(page, '8 yrs')).toBeVisible();
  await save(page, 'Add Insurance', 'Insurance added');
  // Amounts of insurance are sent as numbers, unlike those of loans and property, which are
  // strings. Only the rider switched on above is true.
  const terms = {
    insured_amount: 10_000_000,
    start_date: inYear(YEAR - 2),
    premium_frequency: 'half_yearly',
    premium_amount: 12_345,
    premium_on_month_end: true,
    premium_completion_date: inYear(YEAR + 6),
    additional_params: {
      insurer_id: 6,
      life_insurance_type: 'term_life_insurance',
      premium_tenure: '8',
      premium_till_maturity: true,
      recommended_riders: {critical_illness: true, accidental_coverage: false, accidental_disability: false},
    },
  };
  expect(await bodiesOf(page, POLICIES, 'POST')).toMatchObject([
    {external_insurance: {...terms, investor_id: 'member-anita', product_id: '106N100V01'}},
  ]);

  await wealthReads(
    page,
    'Anita',
    ['Life Insurance', 'Konkan'],
    [/^₹\s?1(\.00)?\s?Cr$/, /1,00,00,000$/, /12,345/],
  );

  const policy = visible(page, 'single-click-LIFE_INSURANCE-0');
  await policy.click();
  await text(page, 'Update Insurance').click();
  await expect(visible(page, 'dropdown-policy-name')).toHaveText('Konkan Secure Term Plan');
  await page.getByRole('tab', {name: 'Premium'}).click();
  await expect(field(page, 'premium-amount')).toHaveValue('12,345');
  await expect(next).toBeDisabled();
  await field(page, 'premium-amount').fill('13000');
  // The premium was changed in the other tab. Saving from this one must still send it, together
  // with the unchanged terms.
  await page.getByRole('tab', {name: 'Insurance'}).click();
  await save(page, 'Update', 'Insurance updated');
  expect(await bodiesOf(page, POLICY, 'PATCH')).toMatchObject([
    {external_insurance: {...terms, premium_amount: 13_000}},
  ]);

  await policy.click();
  await remove(page, 'Delete Account', 'Insurance Removed');
  await expect(text(page, 'Track your insurance in one place')).toBeVisible();
});

test('a policy keeps its insurer, even if the list of insurers loads late', async ({page}) => {
  // Set before the login, so that no early request for the insurers slips through undelayed. The
  // delay covers nine answers, which leaves the form without its list while the premium is
  // changed.
  await setAnswer(page, {path: '/main/instruments/insurances/providers', delay: 3000, times: 9});
  await logIn(page, '9000000009');
  await toMember(page, 'Nandini');
  await text(page, /^Himadri Life/).click();
  await text(page, 'Update Insurance').click();
  await page.getByRole('tab', {name: 'Premium'}).click();
  await field(page, 'premium-amount').fill('26000');
  await save(page, 'Update', 'Insurance updated');
  // The test is about the insurer's id being sent at all, so any number will do, but a missing id
  // or null fails.
  expect(await bodiesOf(page, POLICY, 'PATCH')).toMatchObject([
    {external_insurance: {premium_amount: 26_000, additional_params: {insurer_id: expect.any(Number)}}},
  ]);
  await expect(text(page, /^Himadri Life/)).toBeVisible();
});

test('a member’s page stays below a policy’s form that couldn’t be opened for want of a connection', async ({
  page,
}) => {
  // Aborting makes the request fail as it does without a network, with no status to look at. The
  // rest of the app stays connected, so the login and the member's page still work.
  await page.route('**/registration/profile*', route => route.abort());
  await logIn(page, '9000000009');
  await toMember(page, 'Nandini');
  await text(page, /^Himadri Life/).click();
  await text(page, 'Update Insurance').click();
  await shows(page, 'server_error');
  // A single step back must be enough: neither an empty form nor a second error page may lie in
  // between.
  await back(page);
  await shows(page, 'member_screen');
});

test('the provident fund’s insurance is added once, changed with the profile’s answers, and deleted', async ({
  page,
}) => {
  await logIn(page, '9000000004');
  await toMember(page, 'Vikram');
  await button(page, 'Add Insurance').click();
  await visible(page, 'card-epf_linked_insurance').click();
  await field(page, 'annual-income').fill('10000');
  await radio(page, 'Yes').click();
  // Stops one short of 18, where the form can't be saved yet. The next single step makes the age
  // valid.
  await slide(page, 'Age', 17);
  await expect(visible(page, 'button-save-insurance')).toBeDisabled();
  await slide(page, 'Age', 1);
  await slide(page, 'Number of dependents', 2);
  await field(page, 'dependent-income').fill('4000');
  await save(page, 'Add Insurance', 'Insurance added');
  const profile = {
    annual_income: '10000',
    current_age: '18',
    dependents_number: '2',
    dependents_income: '4000',
  };
  // The answers are saved as the member's profile, separately from the policy. Its customer id
  // joins the ids of the customer and the member.
  expect(await bodiesOf(page, '/registration/profile', 'PUT')).toMatchObject([
    {data: {profile: {...profile, customer_id: 'lead-4-member-vikram'}}},
  ]);
  // No cover was typed in this form, so the insured amount comes from the answers. After the
  // answer "No" further down it is 0.
  expect(await bodiesOf(page, POLICIES, 'POST')).toMatchObject([
    {external_insurance: {insured_amount: 550_000, product_id: 'GOIEDLIFI', investor_id: 'member-vikram'}},
  ]);

  // The button has another label now that the member has a policy. The card is still listed, but
  // marked as added, which is how a second one is prevented.
  await button(page, 'Add Life Insurance').click();
  await expect(visible(page, 'card-epf_linked_insurance')).toContainText('already added');
  await back(page);

  const policy = visible(page, 'single-click-LIFE_INSURANCE-0');
  await policy.click();
  await text(page, 'Update Insurance').click();
  await expect(field(page, 'dependent-income')).toHaveValue('4,000');
  await expect(button(page, 'Update')).toBeDisabled();
  await radio(page, 'No').click();
  await save(page, 'Update', 'Insurance updated');
  expect(await bodiesOf(page, POLICY, 'PATCH')).toMatchObject([
    {external_insurance: {insured_amount: 0, profile_id: expect.any(String)}},
  ]);

  await policy.click();
  await remove(page, 'Delete Account', 'Insurance Removed');
  await expect(policy).toBeHidden();
});

test('a failed save keeps the form open and confirms nothing, and leaving the form clears it', async ({
  page,
}) => {
  await logIn(page, '9000000009');
  await toMember(page, 'Nandini');
  // A credit card's sheet offers deleting but no updating, unlike that of the personal loan below.
  await visible(page, 'single-click-CREDIT_CARD-0').click();
  await expect(text(page, 'Delete this loan from Kovantra')).toBeVisible();
  await expect(text(page, 'Update Loan')).toBeHidden();
  await button(page, 'Cancel').click();

  await visible(page, 'middleware-click-PERSONAL_LOAN-0').click();
  await shows(page, 'product_middleware_screen');
  await page.getByRole('button', {name: 'Malwa Bank'}).filter({visible: true}).last().click();
  await text(page, 'Update Loan').click();
  await expect(field(page, 'loan-amount')).toHaveValue('1,20,000');
  await field(page, 'emi').fill('6000');
  // Fails one save and then steps aside. The form must keep the typed 6,000 and leave its button
  // enabled, so that the save can be tried again.
  await page.route('**/liability/*', route => route.fulfill({status: 500, json: {}}), {times: 1});
  await button(page, 'Update Loan').click();
  await expect(text(page, 'We could not confirm the save')).toBeVisible();
  await button(page, 'OK').click();
  await expect(field(page, 'emi')).toHaveValue('6,000');
  await expect(button(page, 'Update Loan')).toBeEnabled();
  await back(page);
  await button(page, 'Yes').click();
  await shows(page, 'product_middleware_screen');
  await back(page);

  await expect(text(page, 'Loan updated')).toBeHidden();
  // Opens the form for a new loan after the edited one was abandoned. An amount of 1,20,000 here
  // would mean that the old entries had survived.
  await open(page, 'liability');
  await expect(button(page, 'Add Loan')).toBeDisabled();
  await expect(field(page, 'loan-amount')).toHaveValue('');
});
