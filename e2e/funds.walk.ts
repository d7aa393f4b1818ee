/*
 * Drives the fund search, the catalogue, the factsheet and the watchlist in a browser, and checks
 * both what is on screen and which requests went out. Several walks start with toSearch, open a
 * fund through pick or listedFund, and press on from its factsheet into the investment wizard.
 * callsTo reads the recorded requests back, which proves how often a form was asked for and for
 * which plan. setAnswer replaces an answer of the service, so it has to stand before the press
 * that sends the request.
 */
import {button, exactText} from './finding';
import {
  back,
  callsTo,
  expect,
  follow,
  type Locator,
  logIn,
  open,
  type Page,
  passAppLock,
  restart,
  setAnswer,
  shows,
  test,
  typeCode,
  visible,
} from './walk';

/**
 * One constant serves for reading the recorded searches and for replacing their answers, so both
 * mean the same request.
 */
const SEARCH = '/main/instruments/v2/mutual-funds/search';

/**
 * Holds just the parts of a search request that the walks may read. page_index is optional, so
 * code that collects page numbers has to cope with a request that names none.
 */
type Search = {
  data: {query: string; page_index?: number; filter: {and: {name: string; values: unknown[]}[]}};
};

/**
 * A check with toBeHidden on this locator passes both when the factsheet is removed and when it is
 * merely not visible.
 */
const factsheet = (page: Page) => page.getByTestId('factsheet');

/**
 * Returns only when the search field has the focus, so a caller can type or press a fund without
 * racing the opening of the page.
 */
async function toSearch(page: Page, mobile = '9000000001') {
  await logIn(page, mobile);
  await exactText(page, 'Search mutual funds').click();
  await expect(visible(page, 'textinput-fundsearch')).toBeFocused();
}

/** The day's prices decide which funds are listed. One that a walk names as well is passed over. */
const listedFund = (page: Page) =>
  button(page, /3Y CAGR/)
    .filter({hasNotText: 'SBI Mid Cap'})
    .first();
/**
 * The name is the first line of the card's text: "Some Fund (G)\nEquity" gives "Some Fund (G)". A
 * card without text gives an empty string.
 */
const nameOf = async (fund: Locator) => (await fund.innerText()).trim().split('\n')[0] ?? '';

/**
 * Searches for the name without its ending, so "HDFC Gold Fund (G)" is typed as "HDFC Gold", and
 * opens the hit. The typed text must leave exactly one fund. It works on whichever page shows the
 * search field, and ends with the factsheet open.
 */
async function pick(page: Page, name: string) {
  await visible(page, 'textinput-fundsearch').fill(name.replace(' Fund (G)', ''));
  // The space after the 1 matters: without it "Showing 16 funds" would match too. Waiting for the
  // count also keeps the click from landing on a list that is about to be replaced.
  await expect(exactText(page, /^Showing 1 /)).toBeVisible();
  await exactText(page, name).click();
  await expect(factsheet(page).getByRole('heading', {name})).toBeVisible();
}

test('the search finds features, questions and a fund, whose factsheet leads into the wizard', async ({
  page,
}) => {
  // Triples the time limit, as this walk goes through the search, a factsheet and the wizard
  // twice.
  test.slow();
  await toSearch(page);
  const field = visible(page, 'textinput-fundsearch');
  await field.fill('STATEMENT');
  await expect(exactText(page, 'Statements')).toBeVisible();
  await expect(exactText(page, 'Where do I find my tax and capital gains statements?')).toBeVisible();
  await field.fill('zzz');
  await expect(exactText(page, 'No matches for "zzz"')).toBeVisible();

  await pick(page, 'Kotak Large & Mid Cap Fund (G)');
  await expect(factsheet(page).getByText('Recommended', {exact: true})).toBeVisible();
  for (const range of ['3M', '6M', '1Y', 'MAX'])
    await factsheet(page).getByRole('tab', {name: range}).click();
  // The chart states its value for the point under the pointer, so it has to be hovered first. A
  // text such as "₹ 58.21 07 Mar, 2025" passes; a price with a thousands separator would not.
  await factsheet(page).getByRole('slider').hover();
  await expect(factsheet(page).getByRole('slider')).toHaveAttribute(
    'aria-valuetext',
    /^₹ [\d.]+\s+\d\d \w{3}, \d{4}$/,
  );
  // The four ranges pressed above and one that wasn't pressed make five different start dates. The
  // set ignores repeated requests for the same range, whereas two ranges with the same start would
  // bring the count down to 4.
  const periods = await callsTo<{data: {from_date: string}}>(page, '/historical-nav');
  expect(new Set(periods.map(({body}) => body.data.from_date)).size).toBe(5);

  await button(page, 'Fund Returns').click();
  await expect(exactText(page, 'Since Launch')).toBeVisible();
  // Opening this section has to close the one before it, which the vanished "Since Launch" shows.
  await button(page, 'Allocation by Sectors').click();
  await expect(exactText(page, 'Since Launch')).toBeHidden();
  await button(page, 'See all Sectors').click();
  await expect(factsheet(page).getByRole('progressbar')).toHaveCount(6);

  await button(page, 'SIP').click();
  // 450 lies under the minimum of 500, so the alert must appear and the button must be locked
  // until a valid amount is entered.
  await page.getByLabel('Investment amount').fill('450');
  await expect(page.getByRole('alert')).toContainText('Minimum investment amount is ₹ 500');
  await expect(button(page, 'Add Fund')).toBeDisabled();
  await page.getByLabel('Investment amount').fill('5000');
  // The second click of the pair must not ask for another form. The list with a single entry
  // compared below proves it.
  await button(page, 'Add Fund').dblclick();
  await shows(page, 'invest_mf');
  await expect(factsheet(page)).toBeHidden();
  await expect(visible(page, 'invest-fund')).toHaveText('Invest ₹ 5,000');
  expect((await callsTo(page, '/transactions/new')).map(({query}) => query.offering)).toEqual(['ala_carte']);

  // One more fund for the same SIP
  await button(page, 'Add Funds').click();
  await shows(page, 'add_fund');
  await expect(visible(page, 'added-amount')).toHaveText(/5,000/);
  await pick(page, 'HDFC Gold Fund (G)');
  // The investment under way is a SIP, so a fund added to it can't be a one-time purchase. Its
  // 2,000 then joins the 5,000 to make 7,000.
  await expect(button(page, 'One Time')).toBeDisabled();
  await button(page, 'SIP').click();
  await page.getByLabel('Investment amount').fill('2000');
  await button(page, 'Add Fund').click();
  await shows(page, 'invest_mf');
  await expect(visible(page, 'invest-fund')).toHaveText('Invest ₹ 7,000');
});

test('the catalogue loads page by page and can be filtered, and a fund is added to the chosen plan', async ({
  page,
}) => {
  test.slow();
  await toSearch(page);
  await button(page, 'See More Funds').click();
  await expect(exactText(page, 'Showing 224 funds')).toBeVisible();
  // The wheel acts on whatever lies under the pointer, so each try hovers over the list again. The
  // short timeout lets the block scroll on quickly until the awaited fund has been loaded.
  await expect(async () => {
    await visible(page, 'fund-list').hover();
    await page.mouse.wheel(0, 3000);
    await expect(exactText(page, 'Bandhan US Equity Fund (G)')).toBeVisible({timeout: 300});
  }).toPass();
  const asked = await callsTo<Search>(page, SEARCH);
  // An index that is missing or 0 becomes an empty array, which flatMap drops. What remains shows
  // that each further page was asked for once and in order.
  expect(asked.flatMap(({body}) => body.data.page_index || [])).toEqual([2, 3, 4, 5]);

  await visible(page, 'tag-open-fund-modal').first().click();
  await page.getByRole('checkbox', {name: 'Top Ranked'}).click();
  await page.getByRole('radio', {name: 'Debt', exact: true}).click();
  await button(page, 'Apply').click();
  await expect(exactText(page, 'Showing 5 funds')).toBeVisible();
  await button(page, 'top ranked').click();
  // The full count has to return before the next search, or pick would look for its fund among the
  // filtered ones.
  await button(page, 'Reset').click();
  await expect(exactText(page, 'Showing 224 funds')).toBeVisible();

  await pick(page, 'Kotak Tax Saving Fund (G)');
  await button(page, 'One Time').click();
  await page.getByLabel('Investment amount').fill('12000');
  // A valid amount alone isn't enough here: the button stays locked until a plan is chosen as
  // well. The form is then asked for with the code of that plan.
  await expect(button(page, 'Add Fund')).toBeDisabled();
  await page.getByRole('radio', {name: 'Tax Saver'}).click();
  await button(page, 'Add Fund').click();
  await expect(visible(page, 'invest-fund')).toHaveText('Invest ₹ 12,000');
  expect((await callsTo(page, '/transactions/new')).map(({query}) => query.offering_template_code)).toEqual([
    'elss',
  ]);
});

test('a split offers the funds of its plan, and a switch those of the same fund house', async ({page}) => {
  // Both halves of the walk use the same member and account, once for an investment and once for a
  // switch.
  const rohan = {investorId: 'member-rohan', productAccountId: 'account-member-rohan'};
  await logIn(page, '9000000001');
  await open(page, 'invest_mf', {
    ...rohan,
    offeringCode: 'debt',
    offeringTemplate: 'debt',
    instructionType: 'onetime',
    amount: 20_000,
  });
  await visible(page, 'button-continue').click();
  await button(page, 'Customise').click();
  await button(page, 'Add Funds').click();
  // The split belongs to a plan for debt funds, so the list offers 70 funds and not the whole
  // catalogue.
  await expect(exactText(page, 'Showing 70 Short Term Money funds')).toBeVisible();
  await exactText(page, 'Axis Liquid Fund (G)').click();
  await button(page, 'Invest in this Fund').click();
  await page.getByRole('dialog').getByLabel('Investment amount').fill('3000');
  await button(page, 'Add Fund').click();
  await expect(visible(page, 'selected-fund').filter({hasText: 'Axis Liquid'})).toContainText('3,000');
  // The fund joins the split that is already open, so no second form may be requested.
  expect(await callsTo(page, '/transactions/new')).toHaveLength(1);

  await open(page, 'home');
  await shows(page, 'home_tab');
  // These parameters turn the list into the choice of a switch target. It is narrowed to the fund
  // house of amc_code, which leaves 16 funds and makes a filter by fund house pointless.
  await open(page, 'add_fund', {
    ...rohan,
    switchOrStpParams: {intent: 'SWITCH', amc_code: 'AXF', fund_id: 'fund-4106'},
  });
  await expect(page.getByPlaceholder('Search Axis mutual funds')).toBeVisible();
  await expect(exactText(page, 'Showing 16 funds')).toBeVisible();
  await expect(exactText(page, 'This fund has been selected for the transfer from')).toBeVisible();
  await expect(button(page, 'Fund House')).toBeHidden();
  await exactText(page, 'Axis Liquid Fund (G)').click();
  await button(page, 'Switch to this Fund').click();
  await expect(factsheet(page)).toBeHidden();
  await shows(page, 'withdraw_mf');
});

test('funds can be added to the watchlist in three places, and stay there after a restart', async ({
  page,
}) => {
  await logIn(page, '9000000004');
  // A locator is looked up afresh at each use. The name is therefore read before the press, and
  // serves to recognise the fund on the home page later.
  const fund = listedFund(page);
  const name = await nameOf(fund);
  await fund.click();
  await visible(page, 'toggle-watchlist').click();
  await back(page);
  await expect(visible(page, 'home-watchlist')).toContainText(name);

  await button(page, 'See All Funds').click();
  const suggestions = visible(page, 'recommended-fund-item');
  const second = await nameOf(suggestions.filter({hasNotText: 'SBI Mid Cap'}).first());
  // Bound to the fund's name and not to its place. A locator for the first suggestion would move
  // on to the next card as soon as this one disappears, and the check below would look at the
  // wrong fund.
  const suggested = suggestions.filter({hasText: second});
  await suggested.getByTestId('pressable-bookmark').click();
  await expect(suggested).toBeHidden();
  await button(page, 'Add Funds to Watchlist').click();
  await shows(page, 'add_fund');
  await visible(page, 'base-card-add-fund')
    .filter({hasText: 'SBI Mid Cap'})
    .getByTestId('pressable-bookmark')
    .click();
  await back(page);
  // The three are the fund from the factsheet, the suggested one and the one bookmarked in the
  // search.
  await expect(exactText(page, '3 mutuals funds')).toBeVisible();

  // A card can be dragged only once the gesture library has loaded.
  const draggable = page.locator('[style*="touch-action"]').getByTestId('base-card-add-fund');
  const card = draggable.filter({visible: true, hasText: second});
  // Hovering scrolls the card into view and puts the pointer 30 px below its upper edge. The
  // position is measured only afterwards, since scrolling would change it.
  await card.hover({position: {x: 320, y: 30}});
  const top = (await card.boundingBox())?.y ?? 0;
  await page.mouse.down();
  // The pointer moves sideways at the height where it already is, in ten steps, so that the page
  // sees a drag and not a single jump. Dropping the card there takes the fund off the list.
  await page.mouse.move(120, top + 30, {steps: 10});
  await page.mouse.up();
  await expect(exactText(page, '2 mutuals funds')).toBeVisible();
  // Dropping the card doesn't open the fund.
  expect(await callsTo(page, '/historical-nav')).toHaveLength(1);
  // The fund has left the watchlist, so the same locator that was hidden after bookmarking must
  // find it among the suggestions again.
  await expect(suggested).toBeVisible();

  // A price this low rounds to a total loss: with a starting price of 100 the change is (0.001 −
  // 100) / 100 = −99.999%, shown as -100.00%. The other fund is not in this answer and must stay
  // at +0.00%.
  const fallen = {fund_id: 'fund-4105', ostra_fund_scheme: {fund_scheme_id: 4105}, nav: 0.001};
  await restart(page, [{path: SEARCH, body: {data: {items: [fallen]}}, times: 10}]);
  await expect(visible(page, 'home-watchlist')).toContainText(name);
  // An array asks for exactly these three buttons in this order, so a fund that is listed twice or
  // missing fails the check as well.
  await expect(visible(page, 'home-watchlist').getByRole('button')).toHaveText([
    /\+0\.00%/,
    /-100\.00%.*SBI Mid Cap/,
    'See All Funds',
  ]);

  // The route has to be in place before the reload, which sends the searches. Without prices both
  // funds must stay listed and show a dash, because 0% would pass for a real figure.
  await page.route(`**${SEARCH}`, call => call.fulfill({status: 500}));
  await page.reload();
  await expect(exactText(page, 'We couldn’t load these funds.')).toBeVisible();
  await expect(visible(page, 'home-watchlist').getByRole('button')).toHaveText([
    /^–change/,
    /^–change/,
    'See All Funds',
  ]);
});

test('the next person who logs in on the phone finds an empty watchlist', async ({page}) => {
  await logIn(page, '9000000001');
  await button(page, 'Unlock Watchlist').click();
  await visible(page, 'pressable-bookmark').first().click();
  // Proves that the first person's list really holds a fund. Otherwise the empty list at the end
  // would show nothing.
  await expect(exactText(page, '1 mutuals funds')).toBeVisible();
  await open(page, 'accounts');
  await visible(page, 'button-logout').click();
  await button(page, 'Yes').click();

  // No restart here: it would hide what is wrongly kept in memory.
  await button(page, 'Login').click();
  await visible(page, 'textinput-login-mobile-email').fill('9000000004');
  await page.keyboard.press('Enter');
  await typeCode(page);
  await passAppLock(page);
  await button(page, 'Unlock Watchlist').click();
  await expect(exactText(page, 'Your watchlist looks empty')).toBeVisible();
});

test('a link closes an open sheet, and a catalogue opened by a link starts an investment of its own', async ({
  page,
}) => {
  await toSearch(page);
  const fund = listedFund(page);
  await fund.click();
  await button(page, 'SIP').click();
  await page.getByLabel('Investment amount').fill('5000');
  // The sheet is left open with an amount typed in. Had it stayed over the page, the fund couldn't
  // be pressed again after going back.
  await follow(page, 'kovantra://go/notifications');
  await shows(page, 'notifications');
  await back(page);
  await fund.click();
  await button(page, 'SIP').click();
  await page.getByLabel('Investment amount').fill('5000');
  await button(page, 'Add Fund').click();
  await expect(visible(page, 'invest-fund')).toHaveText('Invest ₹ 5,000');

  const rohan = 'investorId=member-rohan&productAccountId=account-member-rohan';
  // The link brings its own member and plan. The wizard must then show ₹ 3,000 and not 8,000,
  // which would mean that the fund had joined the earlier investment of 5,000.
  await follow(page, `kovantra://go/add_fund?${rohan}&isInvestDIY=true&offeringTemplate=debt`);
  await exactText(page, 'Axis Liquid Fund (G)').click();
  await button(page, 'SIP').click();
  await page.getByRole('dialog').getByLabel('Investment amount').fill('3000');
  await button(page, 'Add Fund').click();
  await shows(page, 'invest_mf');
  await expect(visible(page, 'invest-fund')).toHaveText('Invest ₹ 3,000');
  const forms = await callsTo(page, '/transactions/new');
  expect(forms.map(({query}) => query.offering_template_code)).toEqual(['ala_carte', 'debt']);
});

test('if a fund can’t be loaded its factsheet closes, and the wizard doesn’t open without its form', async ({
  page,
}) => {
  await toSearch(page);
  const fund = listedFund(page);
  // The list uses the same search as the factsheet. It has to be loaded before the answer is
  // replaced, or it would use up the single empty answer meant for the press on the fund.
  await fund.waitFor();
  await setAnswer(page, {path: SEARCH, body: {data: {items: []}}, times: 1});
  await fund.click();
  await expect(page.getByTestId('toast-enable')).toHaveText('Something went wrong!!');

  // The long delay keeps the loader on screen while the back key is pressed. It holds for one
  // request only, so the next press on the fund gets a normal answer.
  await setAnswer(page, {path: SEARCH, delay: 60_000, times: 1});
  await fund.click();
  await expect(page.getByTestId('app-loader')).toBeVisible();
  await back(page);
  // Going back must give up the loading factsheet alone and not leave the search as well.
  await shows(page, 'search_features');

  await fund.click();
  await button(page, 'One Time').click();
  await page.getByLabel('Investment amount').fill('5000');
  await setAnswer(page, {path: '/main/advisory/v5.1/transactions/new', status: 500});
  await button(page, 'Add Fund').click();
  await shows(page, 'server_error');
  await expect(factsheet(page)).toBeHidden();
  await expect(page.getByTestId('app-loader')).toBeHidden();
});

test('somebody who hasn’t finished signing up can compare a fund, but not buy it', async ({page}) => {
  await toSearch(page, '9000000003');
  // Sets the switch in the running app. It must be set before the factsheet opens, and a reload
  // would lose it.
  await page.evaluate(() => Object.assign(kovantra.device.remoteValues, {compare_fund_factsheet: true}));
  await pick(page, 'HDFC Gold Fund (G)');
  await button(page, 'Compare Fund').click();
  await expect(page.locator('iframe')).toHaveAttribute('src', /\/mutual-fund\/compare\/hdfc-gold-fund/);
  await expect(factsheet(page)).toBeHidden();
  await back(page);
  await shows(page, 'search_features');

  // The search still holds its text after going back, so the fund can be pressed without looking
  // for it again.
  await exactText(page, 'HDFC Gold Fund (G)').click();
  await expect(visible(page, 'complete-signup-fact-sheet')).toBeVisible();
  await expect(button(page, 'SIP')).toBeHidden();
  await visible(page, 'complete-signup-fact-sheet').click();
  await expect(factsheet(page)).toBeHidden();
  // The route changes some time after the press, so it is polled. The check asks only that the
  // search has been left, whatever screen comes next.
  await expect.poll(() => page.evaluate(() => kovantra.route())).not.toBe('search_features');
});
