/*
 * Checks the insight pages against the cards that lead to them: a figure is read from a card on
 * the hub, the card is pressed, and the page behind it must show the same figure. Other tests feed
 * the app failed, empty or extreme answers and look for a retry or a fitting text in place of
 * zeros. A replaced answer is set up before the step that requests it, and where it is limited to
 * one or two calls, a later Try again reaches the service. The last tests follow the equity story
 * and the comparison with peers into investing.
 */
import {shortRupeesOf} from './finding';
import {button, openedLinks, sees} from './profile';
import {
  back,
  callsTo,
  expect,
  follow,
  logIn,
  type Page,
  restart,
  setAnswer,
  shows,
  test,
  visible,
} from './walk';

const SIP_DETAILS = '/main/advisory/v1/api/sips/details';

const go = (page: Page, route: string) => follow(page, `kovantra://go/${route}`);

const card = (page: Page, title: string) => page.getByRole('button', {name: title}).filter({visible: true});

async function toHub(page: Page) {
  await button(page, 'Back').click();
  await shows(page, 'insights_view_all');
}

test('each insight opens a page with the same figure', async ({page}) => {
  await logIn(page, '9000000001');
  await page.getByTestId('bottom-tab-advisory').click();
  await page.getByTestId('insights-see-all').click();

  await expect(card(page, 'vs inflation')).toContainText('ahead of inflation');
  // Takes the number without its plus sign: +4.2% gives 4.2%. A card without a plus leaves lead
  // undefined, and the comparison below then fails.
  const lead = /\+([\d.]+%)/.exec(await card(page, 'vs inflation').innerText())?.[1];
  await card(page, 'vs inflation').click();
  // With its caption, since a year's inflation may happen to be the same.
  const ahead = page.getByText('ahead of inflation rate', {exact: true}).last().locator('..');
  await expect(ahead).toHaveText(`${lead}ahead of inflation rate`);
  const years = await page.getByTestId('inflation-year').count();
  const beaten = await page.getByRole('img', {name: 'Beaten', exact: true}).count();
  await sees(page, `You have beaten inflation ${beaten} out of ${years} times with Kovantra`);
  await button(page, 'Portfolio XIRR*').click();
  await expect(page.getByTestId('bottomsheet-portfolio-xirr')).toBeVisible();
  await back(page);
  await expect(page.getByTestId('bottomsheet-portfolio-xirr')).toBeHidden();
  await toHub(page);

  // This is the match and not a string, but in the button's name below it turns into its text,
  // such as 12.
  const decisions = /\d+/.exec(await card(page, 'Your Kovantra Journey').innerText());
  await card(page, 'Your Kovantra Journey').click();
  const tooltip = page.getByTestId('journey-tooltip');
  await expect(tooltip).toBeVisible();
  // The tooltip shows the milestone while the pointer is pressed and goes when it is released, so
  // the button is held down with the mouse instead of clicked.
  await page
    .getByRole('button', {name: /^Crossed a milestone/})
    .last()
    .hover();
  await page.mouse.down();
  await expect(tooltip).toContainText('Crossed a milestone');
  await page.mouse.up();
  await expect(tooltip).toBeHidden();
  await expect(page.getByTestId('journey-year').last()).toContainText('Ongoing');
  await button(page, `${decisions} impactful decisions`).click();
  await expect(page.getByTestId('decision-kind')).toHaveCount(3);
  await back(page);
  await expect(page.getByTestId('decision-kind')).toHaveCount(0);
  await toHub(page);

  const soonest = shortRupeesOf(await visible(page, 'row-0').innerText());
  await card(page, 'Time to cash').click();
  expect(shortRupeesOf(await page.getByTestId('cash-bucket').first().innerText())).toBe(soonest);
  await toHub(page);

  const unhealthy = shortRupeesOf(await card(page, 'SIP fund check').innerText());
  await card(page, 'SIP fund check').click();
  // The card shortens its amount and the page may write it in full, so the two are compared with
  // room for rounding: 41,138.96 shortened to 41.14 K is 1.04 off. The commas would get in the way
  // of reading the number.
  const order = (await page.getByTestId('unhealthy-funds').innerText()).replaceAll(',', '');
  expect(Math.abs(shortRupeesOf(order) - unhealthy)).toBeLessThan(10);
  await button(page, 'Fix SIP').click();
  await shows(page, 'invest_mf');
});

test('failed data isn’t shown as zero, and a young portfolio is shown Kovantra’s results instead', async ({
  page,
}) => {
  await logIn(page, '9000000004');
  // A successful answer without data must count as a failure. It is given once, so the retry gets
  // the real one.
  await setAnswer(page, {path: SIP_DETAILS, body: {}, times: 1});
  await go(page, 'sip_health_report');
  await button(page, 'Try again').click();
  await expect(page.getByTestId('sip-health-report-header')).toContainText('No active SIPs');
  await expect(page.getByTestId('card-cta')).toHaveCount(0);

  await go(page, 'portfolio_vs_inflation_page');
  await button(page, 'View report card').click();
  await expect.poll(() => openedLinks(page)).toEqual([expect.stringContaining('report-card')]);
  expect(await callsTo(page, '/fy_breakup')).toHaveLength(1);

  await go(page, 'insights_view_all');
  await visible(page, 'sip-health-report-button').click();
  await shows(page, 'invest_mf');
});

test('a journey that couldn’t be loaded is not shown as a short one', async ({page}) => {
  await logIn(page, '9000000001');
  await setAnswer(page, {path: '/main/portfolios/v1/fy_breakup', status: 500, times: 1});
  await go(page, 'portfolio_vs_inflation_page');
  await button(page, 'Try again').click();
  await sees(page, 'ahead of inflation rate');
  await page.route(/investment_journey/, call => call.fulfill({status: 500}), {times: 2});
  // The overview shows the curve, but not the figures by year.
  await go(page, 'insights_view_all');
  await expect.poll(() => callsTo(page, '/investment_journey')).toHaveLength(0);
  await card(page, 'ahead of inflation rate').click();
  await sees(page, 'You have beaten inflation');
  await go(page, 'portfolio_performance_reporting');
  await button(page, 'Try again').click();
  // The number may not start with 0, so a journey that failed and was counted as 0 decisions
  // doesn't pass.
  await sees(page, /^[1-9]\d* impactful decisions/);
});

test('unhealthy SIPs are grouped by reason, and the report changes after they are fixed', async ({page}) => {
  // Lets the real list through, but adds two copies of the unhealthy order to a transaction that
  // has one. The copies differ in a single field of fund_scheme, so that the report has three
  // different reasons to group by. The pattern stops at the query or the end of the address, and
  // so leaves longer paths under transactions alone.
  await page.route(/v5\/transactions(\?|$)/, async call => {
    const json = await (await call.fetch()).json();
    for (const {instruction} of json.data.transactions) {
      const orders = instruction?.user_orders ?? [];
      const bad = orders.find(
        (order: {fund_health?: {health: boolean}}) => order.fund_health?.health === false,
      );
      // Called only when bad was found, since bad.fund_scheme would throw on undefined.
      const like = (changes: object) => ({...bad, fund_scheme: {...bad.fund_scheme, ...changes}});
      if (bad) orders.push(like({sip_order_allowed: false}), like({fund_level_recommendation: 4}));
    }
    await call.fulfill({json});
  });
  await logIn(page, '9000000001');
  await page.getByTestId('bottom-tab-advisory').click();
  await visible(page, 'sip-health-report-button').click();
  const groups = page.getByTestId('unhealthy-funds');
  // A list of patterns also fixes the number of groups and their order, on which nth below relies.
  await expect(groups).toHaveText([/^Ineligible funds/, /^Category not/, /^Funds not/]);
  await groups.nth(0).getByText('Why?').click();
  await sees(page, 'have either stopped taking new investments');
  await back(page);
  await groups.nth(1).getByText('Why?').click();
  await page.getByText('Learn why?').click();
  await expect.poll(() => openedLinks(page)).toEqual([expect.stringContaining('#rating-method')]);
  await back(page);

  // Of 5,000 a month, 0 now goes into bad funds. The answer must be in place before the report is
  // left, because the report has to load again on the way back.
  const sip_health = {total_monthly_sip_amount: 5000, monthly_sip_amount_in_bad_funds: 0};
  await setAnswer(page, {path: SIP_DETAILS, body: {data: {sip_health}}});
  await button(page, 'Fix SIP').click();
  await shows(page, 'invest_mf');
  await back(page);
  await expect(page.getByTestId('sip-health-report-header')).toContainText('invested in healthy funds');
});

test('holdings that load late, or have categories in words, are not shown as tax-saving funds', async ({
  page,
}) => {
  // Numbers the requests for holdings, since each gets a different reply: 1 hangs, 2 fails, 3
  // succeeds with investments set to null, and from 4 on the service answers.
  let asked = 0;
  await page.route(/\/users\/graph/, async call => {
    // One address serves several queries, so those for holdings are told apart by their body and
    // the others are passed on.
    if (!call.request().postData()?.includes('instrument_account_holdings')) return call.fallback();
    asked += 1;
    // The first request is home's own, and never gets an answer.
    if (asked === 1) return;
    if (asked === 2) return call.fulfill({status: 500});
    if (asked > 3) return call.fallback();
    const response = await call.fetch();
    const json = await response.json();
    // Null means that the holdings aren't there yet, which has to lead to another Try again and
    // not to empty buckets.
    json.data.user.financial.investments = null;
    return call.fulfill({response, json});
  });
  await logIn(page, '9000000010');
  await expect.poll(() => asked).toBe(1);
  await go(page, 'time_to_cash_liquidity');
  await sees(page, 'We couldn’t load your time to cash.');
  await button(page, 'Try again').click();
  await expect.poll(() => asked).toBe(3);
  await button(page, 'Try again').click();
  await expect(page.getByTestId('cash-bucket')).toHaveText([
    /^1 DayNot tracked/,
    /^2-3 Days.*Debt Funds/,
    /^5-7 Days.*Equity Funds/,
    /^Locked-inNot tracked/,
  ]);
});

test('years with losses and high inflation are shown as they were, including the current one', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  const now = new Date();
  // The year runs from April to March, and getMonth counts from 0: February 2027 belongs to 2026,
  // April 2027 to 2027.
  const running = now.getFullYear() - (now.getMonth() < 3 ? 1 : 0);
  // Five years, oldest first. With running at 2026, ago 4 gives 2022-04-01 to 2023-03-31, while
  // ago 0 ends on 2026-04-02 and is thus still unfinished.
  const data = [4, 3, 2, 1, 0].map(ago => ({
    start_date: `${running - ago}-04-01`,
    end_date: ago ? `${running - ago + 1}-03-31` : `${running}-04-02`,
    closing_value: 5000,
    returns: -41138.9647,
    xirr: -36.03,
    fy_inflation_rate: '40',
  }));
  await setAnswer(page, {path: '/main/portfolios/v1/fy_breakup', body: {data}, times: 1});
  await go(page, 'insights_view_all');
  await card(page, 'XIRR affected due to recent trends').click();
  // Only the 4 finished years count. In each of them -36.03 stands against an inflation of 40.
  await sees(page, 'You have beaten inflation 0 out of 4 times with Kovantra');
  await toHub(page);
  await card(page, 'Your Kovantra Journey').click();
  await expect(page.getByTestId('journey-year').nth(2)).toContainText(/Returns: -41.14 K\s*XIRR: -36.03%/);
  await expect(page.getByTestId('journey-year').last()).not.toContainText('+');

  // The hub and the pages behind it share one load of each. The path is also passed to expect as
  // the message, to tell which one failed.
  for (const path of ['/fy_breakup', '/investment_journey', SIP_DETAILS])
    expect(await callsTo(page, path), path).toHaveLength(1);
});

test('the story about too much equity leads to a strategy, with which the portfolio is then compared', async ({
  page,
}) => {
  // Wider than the app's column, so that a fifth of the window's width isn't a fifth of the story's.
  await page.setViewportSize({width: 1200, height: 900});
  await logIn(page, '9000000005');
  await go(page, 'equity_exposure?showStoryOnPageLoad=true');
  const area = page.getByTestId('story-area');
  // The story's pages also turn by themselves, so look before each tap which one is open.
  const turnTo = (wanted: number, text: string) =>
    expect(async () => {
      // The id ends in the page's index from 0, so progress-bar-4 is page 5. Only the last
      // character is read, which is enough for up to ten pages.
      const bar = await page.getByTestId(/^progress-bar-/).getAttribute('data-testid');
      const shown = Number(bar?.at(-1)) + 1;
      // A press near the left edge turns back, one further right turns on. One step is made per
      // try, and toPass repeats until the wanted page shows its text.
      if (shown !== wanted) await area.click({position: {x: shown > wanted ? 40 : 300, y: 100}});
      expect(await area.innerText()).toContain(text);
    }).toPass({intervals: [100]});

  await turnTo(5, 'Desired');
  await turnTo(4, 'greater potential losses');
  await turnTo(6, 'Time to act.');
  await button(page, 'Choose a Growth Strategy →').click();
  await button(page, 'Save & Continue').click();
  await shows(page, 'equity_exposure');
  await sees(page, /^Last Updated, \w{3} \d{4}$/);
  await expect(button(page, 'Reach out to us')).toBeEnabled();

  // Whoever only looks at the strategies keeps their own, even if it can't be loaded there.
  const chosen = {method: 'GET', path: '/main/advisory/v2/asset-allocations/ala_carte'};
  await setAnswer(page, {...chosen, status: 500, body: {}});
  await button(page, 'Reassess').click();
  await sees(page, 'Other Strategies');
  await back(page);
  await sees(page, /^Last Updated, \w{3} \d{4}$/);

  await button(page, 'See Why').click();
  await turnTo(5, 'Target');
  await turnTo(6, 'Get advice');
  await button(page, 'Continue →').click();
  await shows(page, 'equity_exposure');
});

test('a link can’t show the warning about equity to somebody without equity', async ({page}) => {
  await logIn(page, '9000000004');
  await go(page, 'equity_exposure');
  await sees(page, 'does not exceed the recommended range');
});

test('somebody who invests less than their peers is offered a SIP of the difference', async ({page}) => {
  await logIn(page, '9000000004');
  const transactions = [
    {id: 'sip', transaction_type: 'Investment', display_status: 'Scheduled', total_amount: 2000},
  ];
  await restart(page, [{path: '/main/advisory/v5/transactions', body: {data: {transactions}}}]);
  await page.getByTestId('bottom-tab-mutual-funds').waitFor();
  await go(page, 'pulse');
  const add = page.getByTestId('pulse-button-add');
  const missing = shortRupeesOf(await add.innerText());
  await add.click();
  await shows(page, 'invest_mf');
  const amount = page.getByRole('textbox').filter({visible: true}).last();
  // The field groups digits the Indian way, so 123456 is looked for as 1,23,456. The button's
  // amount is rounded first, as the field holds whole rupees.
  await expect(amount).toHaveValue(new RegExp(Math.round(missing).toLocaleString('en-IN')));
});

test('the comparison with peers leads into a SIP and to a plan', async ({page}) => {
  await logIn(page, '9000000004');
  await go(page, 'pulse');
  await page.getByTestId('pulse-plan-liquid-card').click();
  await shows(page, 'plan_intro');
  await back(page);
  await page.getByTestId('pulse-button-start').first().click();
  await shows(page, 'invest_mf');
});
