/*
 * Walks through what a customer already holds: the filtered list, investing more, withdrawing,
 * switching, moving to another plan and deleting. toProducts logs in and opens the list of product
 * groups, product opens one group, and pick scrolls to a holding and opens it. From there, more
 * chooses an action from the holding's menu. Folio, member and plan are read or known beforehand
 * and compared with the body of the request, because an order for the wrong folio would look right
 * on screen.
 */
import {button, text} from './finding';
import {answerBank, orders, payBy} from './paying';
import {back, callsTo, expect, follow, logIn, open, type Page, setAnswer, shows, test, visible} from './walk';
import {confirmByPassword} from './withdrawing';

// Called outside a test, it triples the time limit for every walk below.
test.slow();

/**
 * The pattern is anchored at both ends, so ids that merely begin with "card-" followed by a number
 * don't count as rows. Rows are numbered from 0.
 */
const cards = (page: Page) => visible(page, /^card-\d+$/);
/**
 * Leaves the bare number, which can be compared with folio_number in a request.
 */
const folioShown = async (page: Page) =>
  (await visible(page, 'holding-instrument_id').innerText()).replace('Folio Number', '').trim();

async function toProducts(page: Page, mobile: string) {
  await logIn(page, mobile);
  await page.getByTestId('bottom-tab-wealth').click();
  await page.getByRole('tab', {name: 'Products'}).click();
}

/**
 * Takes the first visible group whose text contains the label, so the label needn't be the whole
 * text of the card.
 */
const product = (page: Page, label: string) =>
  visible(page, 'summary-click-card').filter({hasText: label}).first().click();

/** Scrolls to a holding and opens it. Rows are drawn only when they come near the screen. */
async function pick(page: Page, name: string) {
  await shows(page, 'wealth_product_screen');
  // The tab bar belongs to the page before. Once it is gone the list has slid in, and a press can
  // no longer land on the old page.
  await expect(page.getByTestId('bottom-tab-wealth')).toBeHidden();
  const card = cards(page).filter({hasText: name}).first();
  // The wheel scrolls whatever lies under the pointer, so the pointer is put over the list first.
  await page.mouse.move(200, 400);
  await expect(async () => {
    // Scrolls only while the row isn't visible. Otherwise a retry would push a row that has just
    // appeared out of view again.
    if (!(await card.isVisible())) await page.mouse.wheel(0, 400);
    await expect(card).toBeVisible({timeout: 400});
  }).toPass();
  // A holding opens in one of two ways: straight to its summary, or to a list of folios from which
  // the caller has to choose.
  const hasOpened = async () =>
    (await page.evaluate(() => kovantra.route())) === 'instrument_summary' ||
    (await visible(page, 'mf-folio-list').count()) > 0;
  // A fund takes no press until its folios have come too.
  await expect(async () => {
    // Looks before it presses, since a press that took effect late must not be followed by another
    // on whatever is open by then.
    if (!(await hasOpened())) await card.click();
    expect(await hasOpened()).toBe(true);
  }).toPass();
}

/**
 * Needs the summary of a holding on screen. The action is the label of an entry in the menu that
 * the first press opens.
 */
async function more(page: Page, action: string) {
  await shows(page, 'instrument_summary');
  await visible(page, 'button-switch').click();
  await button(page, action).click();
}

test('filters and sorting change the list at once, and stay until they are reset', async ({page}) => {
  await toProducts(page, '9000000009');
  await product(page, 'Mutual Funds');
  // Other tabs of the same name may exist without being visible, so the tab is narrowed to the one
  // on screen.
  await page.getByRole('tab', {name: 'External'}).filter({visible: true}).click();
  // Wait for everything above the list: whatever appears there later would move the buttons while they are pressed.
  const figures = visible(page, 'fund-figures');
  await expect(figures.getByText('External Investments')).toBeVisible();
  await expect(figures.getByRole('slider', {name: 'Chart'})).toBeVisible();
  await expect(text(page, /^Get timely advice/)).toBeVisible();
  await button(page, 'Filter').click();
  await page.getByRole('radio', {name: 'International Equity'}).click();
  // The number of matches is shown before the filter is applied, so it can be checked while the
  // sheet is open.
  await expect(text(page, /^\s*14 Mutual Funds$/)).toBeVisible();
  await button(page, 'Apply').click();
  await button(page, 'Sort').click();
  await visible(page, 'sort-option-instrument_name').click();
  // The list must follow the choice before Apply is pressed. A second press on the same option
  // turns the order round, which brings the end of the alphabet to the top.
  await expect(visible(page, 'card-0')).toContainText('Aditya Birla Sun Life US Equity');
  await visible(page, 'sort-option-instrument_name').click();
  await button(page, 'Apply').click();
  await expect(visible(page, 'card-0')).toContainText('UTI US Equity');

  await visible(page, 'card-0').click();
  await shows(page, 'instrument_summary');
  // Opens a holding and returns, to see that the list keeps its settings. The order from before
  // must still hold at the end of the walk.
  await back(page);
  await button(page, 'Filter').click();
  await page.getByRole('radio', {name: 'Aggressive Hybrid'}).click();
  await button(page, 'Apply').click();
  await expect(text(page, "Oops, we didn't find a match for that!")).toBeVisible();
  await button(page, 'Filter').click();
  await button(page, 'Reset').click();
  await expect(text(page, /^\s*2\d\d Mutual Funds$/)).toBeVisible();
  // Resetting the filter brings back more than 200 funds but leaves the sorting alone, so the
  // first row stays the same.
  await expect(visible(page, 'card-0')).toContainText('UTI');
  // Far fewer rows are drawn than the list has, since only those near the screen exist in the
  // page.
  expect(await cards(page).count()).toBeLessThan(40);
});

test('risk levels are loaded when a filter needs them, and a failure isn’t shown as “no match”', async ({
  page,
}) => {
  await toProducts(page, '9000000001');
  await product(page, 'Mutual Funds');
  await shows(page, 'wealth_product_screen');
  await expect(page.getByTestId('bottom-tab-wealth')).toBeHidden();
  // Set before the filter is applied, because that is when the risk levels are requested. The
  // failure must be named, as an empty result would claim that no fund matches.
  await setAnswer(page, {method: 'POST', path: '/main/instruments/v2/mutual-funds/search', status: 500});
  await button(page, 'Filter').click();
  await page.getByRole('radio', {name: 'Average', exact: true}).click();
  await page.getByRole('radio', {name: 'Below Average', exact: true}).click();
  await button(page, 'Apply').click();
  await expect(text(page, 'We couldn’t load the ratings of your funds.')).toBeVisible();
  await expect(text(page, "Oops, we didn't find a match for that!")).toBeHidden();
  await button(page, 'Try again').click();
  // After the second try only debt funds are left, which shows that the filter was applied to the
  // loaded ratings and not dropped.
  await expect(visible(page, 'card-0')).toContainText('Debt');
  await expect(cards(page).filter({hasText: 'Equity'})).toHaveCount(0);
});

test('investing more in a fund uses its member and plan, whoever was chosen before', async ({page}) => {
  await toProducts(page, '9000000001');
  await product(page, 'Mutual Funds');
  await pick(page, 'Canara Robeco Ultra Short');
  // Waits until the rows of the list are gone, so that the next presses meet the summary of the
  // fund.
  await expect(cards(page)).toHaveCount(0);
  await visible(page, 'button-invest-more').click();
  // The member who owns the holding is chosen beforehand. The order at the end must name her and
  // the plan of the holding.
  await expect(page.getByRole('radio', {name: 'Anita'})).toBeChecked();
  await visible(page, 'button-continue').click();
  // Waits for the factsheet to be ready before going back, so that the back key closes it and not
  // something that is still opening.
  await button(page, 'One Time').waitFor();
  await back(page);
  await expect(button(page, 'One Time')).toBeHidden();

  // She is chosen now, so the wizard doesn't ask for the investor again.
  await visible(page, 'button-invest-more').click();
  await button(page, 'One Time').click();
  await page.getByLabel('Investment amount').fill('6000');
  await button(page, 'Add Fund').click();
  await button(page, 'Invest ₹ 6,000').click();
  await visible(page, 'button-choose-a-payment-mode').click();
  await payBy(page, 'Net Banking');
  await button(page, 'Open Netbanking').click();
  await answerBank(page, 'Succeed');
  await shows(page, 'transaction_details_screen');
  // The amount appears twice, once for the split and once for its only fund, and both must be the
  // full 6,000.
  const instruction = {funds_splits: [{amount: 6000, funds_split: [{fund_scheme: 4203, amount: 6000}]}]};
  expect(await orders(page)).toMatchObject([
    {body: {investor_id: 'member-anita', offering: 'debt', instruction}},
  ]);
});

test('each folio of a fund can be withdrawn separately', async ({page}) => {
  await logIn(page, '9000000012');
  await open(page, 'wealth_product_screen', {product_group: 'MUTUAL_FUNDS'});
  let folio = '';
  // The place picks the folio and also the request to check further down, since each round sends
  // exactly one withdrawal.
  for (const place of [0, 1]) {
    await pick(page, 'HDFC Large Cap');
    await visible(page, 'mf-folio-list').nth(place).click();
    // The first round compares with an empty text and the second with the first folio. The check
    // thus fails if the same folio is opened twice.
    const before = folio;
    folio = await folioShown(page);
    expect(folio).not.toBe(before);
    await more(page, 'Withdraw');
    await page.getByRole('radio', {name: 'Custom Amount'}).click();
    await visible(page, 'textinput-custom-amount').fill('2000');
    await visible(page, 'button-withdraw-update-amount').click();
    await visible(page, 'button-withdraw-confirmation').click();
    await confirmByPassword(page);
    await shows(page, 'transaction_details_screen');
    expect((await callsTo(page, '/transactions/withdraw', 'POST'))[place]?.body).toMatchObject({
      investor_id: 'member-kavya',
      offering: 'ala_carte',
      funds_split_withdraw: [{fund_scheme_code: '4101', folio_number: folio, value: 2000}],
    });
    // Each round leaves from the details of an order, but pick expects the list, so it is opened
    // again for the next one.
    await open(page, 'wealth_product_screen', {product_group: 'MUTUAL_FUNDS'});
  }
});

// Declares three separate walks, one for each action, so that a failure names the action and the
// others still run.
for (const action of ['Switch', 'STP', 'SWP'])
  test(`${action} starts with the holding’s member, plan and folio`, async ({page}) => {
    await toProducts(page, '9000000001');
    await product(page, 'Mutual Funds');
    await pick(page, 'SBI Large Cap');
    const folio = await folioShown(page);
    await more(page, action);
    // STP and SWP repeat, so they ask for a frequency. A switch happens once and skips that step.
    if (action !== 'Switch') await visible(page, 'button-select-frequency').click();
    // An SWP pays money out and needs no target. The other two choose another fund of the same
    // house before the amount is entered.
    if (action === 'SWP') {
      await page.getByPlaceholder('Enter amount').fill('2000');
      await visible(page, 'button-withdraw-update-amount').click();
      await visible(page, 'button-withdraw-confirmation').click();
    } else {
      await text(page, 'Choose a new fund to switch with').click();
      await text(page, 'SBI Liquid Fund (G)').click();
      await button(page, 'Switch to this Fund').click();
      await visible(page, 'bottom-sheet-switch-summary').getByRole('textbox').fill('2000');
      await button(page, 'Switch').click();
      await button(page, 'Continue').click();
    }
    await confirmByPassword(page);
    await shows(page, 'transaction_details_screen');
    // The pattern ends at the name of the action, so requests that merely prepare an order under a
    // longer address aren't taken for it.
    const [order] = await callsTo(page, /transactions\/(switch|withdraw)$/, 'POST');
    // Both kinds of order carry the folio and the amount. They differ in where the offering, the
    // frequency and the source fund stand in the body.
    const line = {folio_number: folio, value: 2000};
    expect(order?.body).toMatchObject({
      investor_id: 'member-anita',
      ...(action === 'SWP'
        ? {
            offering: 'ala_carte',
            frequency: 'MONTHLY',
            funds_split_withdraw: [{...line, fund_scheme_id: 4108}],
          }
        : {
            offering: {code: 'ala_carte'},
            instruction: {
              frequency: action === 'STP' ? 'MONTHLY' : 'ONE_TIME',
              switch_funds: [{...line, from: 4108}],
            },
          }),
    });
  });

test('a fund can be moved to another plan once, but not while its SIP is running', async ({page}) => {
  await toProducts(page, '9000000001');
  await product(page, 'Mutual Funds');
  await pick(page, 'SBI Mid Cap');
  await more(page, 'Move Investment');
  await expect(text(page, 'Stop SIP on selected fund to move')).toBeVisible();
  await expect(page.getByRole('radio', {name: 'Dunmere'})).toBeDisabled();
  // Two steps back are needed, one from the choice of plans to the summary and one from there to
  // the list in which pick starts.
  await back(page);
  await shows(page, 'instrument_summary');
  await back(page);

  await pick(page, 'Canara Robeco Ultra Short');
  // Read before the move, since the request has to name the folio as it stood in the old plan.
  const folio_number = await folioShown(page);
  await more(page, 'Move Investment');
  await page.getByRole('radio', {name: 'Dunmere'}).click();
  // The second click of the pair must not move the fund again. The expected list has a single
  // request.
  await visible(page, 'button-move-investment').dblclick();
  await expect(text(page, 'Investment moved')).toBeVisible();
  await shows(page, 'wealth_tab');
  const to = 'retirement_dunmere_3f21';
  expect(await callsTo(page, '/reallocate')).toMatchObject([
    {
      path: expect.stringContaining('member-anita'),
      body: {investments: [{from: 'debt', to, folio_number, fund_scheme_code: '4203'}]},
    },
  ]);

  await follow(page, 'kovantra://go/move_investments?offeringCode=debt');
  await expect(text(page, 'No plans available to move')).toBeVisible();
  // Opens the list of the target plan only, so finding the fund there proves that it arrived.
  await open(page, 'wealth_product_screen', {product_group: 'MUTUAL_FUNDS', offering: to});
  await pick(page, 'Canara Robeco Ultra Short');
  await expect(text(page, 'In Dunmere')).toHaveCount(2);
});

test('each kind of tracked holding opens its own form, and deleting it removes only that one', async ({
  page,
}) => {
  await toProducts(page, '9000000009');
  // Each row gives the group, the holding, its form and the address of its deletion. The two
  // government schemes share a form but are deleted at different addresses. as const keeps every
  // row a tuple, so the last entry stays a pattern and the others stay texts.
  for (const [label, name, form, address] of [
    ['Bank Deposits', 'Sahyadri Bank', 'fixed_deposit_form', /\/v1\/holdings$/],
    ['Real Estate', 'Lake View Flat', 'real_estate', /\/real-estate\/./],
    ['Government Schemes', 'Public Provident Fund', 'select_govt_scheme', /\/government-scheme\/./],
    ['Government Schemes', 'Senior Citizen', 'select_govt_scheme', /\/other-scheme\/./],
    ['Auto Loan', 'Malwa Bank', 'liability', /\/liability\/./],
    ['Life Insurance', 'Himadri', 'life_insurance', /\/insurance\/external\/./],
  ] as const) {
    await product(page, label);
    await pick(page, name);
    await visible(page, 'button-nav-factsheet').click();
    await shows(page, form);
    await back(page);
    await shows(page, 'instrument_summary');
    await visible(page, 'button-delete-investment').click();
    await button(page, 'Yes').click();
    await shows(page, 'wealth_product_screen');
    // An empty list would also contain no deleted holding. Waiting for a first row makes sure that
    // the list has been loaded before the absence is checked.
    await expect(cards(page).first()).toBeVisible();
    await expect(cards(page).filter({hasText: name})).toHaveCount(0);
    // Requests of earlier rounds stay recorded, but each address occurs once in the table, so one
    // match is right every time. The name is added to the message to show which holding failed.
    expect(await callsTo(page, address, 'DELETE'), name).toHaveLength(1);
    await back(page);
    await shows(page, 'wealth_tab');
  }
});

test('a deposit is assigned to a plan', async ({page}) => {
  await toProducts(page, '9000000001');
  await product(page, 'Bank Deposits');
  await pick(page, 'Konkan Bank');
  await more(page, 'Move Investment');
  await page.getByRole('radio', {name: 'Dunmere'}).click();
  await visible(page, 'button-move-investment').click();
  await shows(page, 'wealth_tab');
  // Opens the deposits of the plan alone, so the assignment is read back from the service's list
  // and not taken from the message.
  await open(page, 'wealth_product_screen', {
    product_group: 'BANK_ACCOUNTS',
    offering: 'retirement_dunmere_3f21',
  });
  await pick(page, 'Konkan Bank');
  await expect(text(page, 'In Dunmere')).toBeVisible();
});

test('a refused deletion is not shown as done', async ({page}) => {
  await toProducts(page, '9000000001');
  await product(page, 'Bank Deposits');
  await pick(page, 'Konkan Bank');
  await setAnswer(page, {method: 'DELETE', path: '/main/portfolios/v1/holdings', status: 500});
  await visible(page, 'button-delete-investment').click();
  await button(page, 'Yes').click();
  await expect(text(page, 'We could not confirm the deletion')).toBeVisible();
  await button(page, 'OK').click();
  await shows(page, 'instrument_summary');
  // The holding must still be open, without a word of success and without a loader that blocks the
  // page.
  await expect(text(page, 'deleted')).toHaveCount(0);
  await expect(page.getByTestId('app-loader')).toBeHidden();
});

test('the asset allocation adds up to 100% on both tabs, also for an assisted customer', async ({page}) => {
  await logIn(page, '9000000007');
  await open(page, 'asset_allocation_page');
  // Takes the first percentage of each row, so 34.5% and 65.4% give 99.9. A row without one yields
  // NaN and fails the comparison. With no decimals asked for, toBeCloseTo allows a difference
  // below 0.5: 99.6 passes and 99.4 doesn't.
  const sumOfRows = async () =>
    (await visible(page, /^row-\d/).allInnerTexts()).reduce(
      (sum, row) => sum + Number(/([\d.]+)%/.exec(row)?.[1]),
      0,
    );
  for (const tab of ['Total wealth', 'Mutual funds']) {
    await page.getByRole('tab', {name: tab}).click();
    await expect(page.getByRole('tab', {name: tab})).toHaveAttribute('aria-selected', 'true');
    // While the page slides in, the rows of the page below are still visible.
    await expect.poll(sumOfRows).toBeCloseTo(100, 0);
  }
  // An assisted customer gets the figures but no button for adding investments.
  await expect(button(page, 'Add more investments')).toHaveCount(0);
});
