/*
 * Walks a logged-in customer through the portfolio audit, from the card on the home page to the
 * report, the recommended exits and the feedback. The mobile number given to logIn decides whose
 * data is shown, and where a test needs another state it replaces single answers of the service
 * before the step that asks for them. Screens are checked with waiting assertions. The calls sent
 * to the service are read once at the end, so those checks come after the screen has settled.
 */
import {button, text} from './finding';
import {pressTwice} from './paying';
import {openedLinks} from './profile';
import {back, callsTo, expect, follow, logIn, type Page, setAnswer, shows, test, visible} from './walk';

const REPORT = '/main/advisory/v2/portfolio-audit';

/**
 * Clicks the share on the card, such as "… % is unhealthy", so it waits until the audit is loaded.
 * It can't be used for a customer whose card shows no share; those tests follow a link instead.
 */
async function toReport(page: Page) {
  await visible(page, 'audit-entry-card').getByText(/% is/).click();
  await shows(page, 'audit_health_report');
}
const verdict = (page: Page) => visible(page, 'health-verdict');

/**
 * Replaces the list of transactions with a single scheduled withdrawal by this investor. Noon UTC
 * keeps the calendar day the same in zones from UTC-12 to UTC+11, so the given day is the day
 * shown.
 */
function answerSale(page: Page, investor_id: string, day: string) {
  const sale = {
    id: '1',
    on: `${day}T12:00:00Z`,
    investor_id,
    transaction_type: 'Withdrawal',
    total_amount: 15_000,
    display_status: 'Scheduled',
    instruction: {intent: 'PORTFOLIO_SCAN'},
  };
  return setAnswer(page, {
    path: '/main/advisory/v5/transactions',
    status: 200,
    body: {data: {transactions: [sale]}},
  });
}

test('a family’s report agrees with home, and leads to each investor’s account', async ({page}) => {
  await logIn(page, '9000000001');
  await expect(visible(page, 'audit-entry-card')).toContainText('See 3 recommended actions');
  // The share is read on the home page before leaving it, because the report has to repeat exactly
  // this text.
  const share = await visible(page, 'audit-entry-card')
    .getByText(/% is unhealthy/)
    .innerText();
  await toReport(page);
  await expect(verdict(page)).toContainText(share);
  await text(page, 'Update your External Investments in just 1 click').waitFor();
  await button(page, /^Anita Mehta/).click();
  // The label alone has no amount, so this climbs two elements to the row that holds both.
  const outside = await text(page, /^External Investments$/)
    .locator('../..')
    .innerText();

  await button(page, 'View Recommended Actions').click();
  const anita = visible(page, 'card card--AnitaMehta');
  // Cuts off the label and compares from the rupee sign on, so "External Investments ₹2.00 L"
  // would be looked for as "₹2.00 L".
  await expect(anita).toContainText(outside.slice(outside.indexOf('₹')));
  await anita.getByText('Take Action').click();
  await page.getByRole('radio', {name: /External MF Account/}).click();
  await button(page, 'Continue').click();
  // The screens in the order in which going back uncovers them, the last opened first. Each is
  // confirmed before the next step back, and after the fourth step only home may be left.
  for (const route of [
    'audit_recommended_exit',
    'audit_fund_type_selection',
    'audit_investor_selection',
    'audit_health_report',
  ]) {
    await shows(page, route);
    await back(page);
  }
  await shows(page, 'home_tab');
});

// Registers one test per pair. The mobile number is part of the title, which keeps the titles
// distinct.
for (const [mobile, name] of [
  ['9000000012', 'Kavya Iyer'],
  ['9000000005', 'Dev Kapoor'],
] as const)
  test(`the only investor of ${mobile} goes straight to the exits`, async ({page}) => {
    await logIn(page, mobile);
    await toReport(page);
    await expect(visible(page, 'card-action-investor-name')).toContainText(name);
    await button(page, 'View Recommended Actions').click();
    await shows(page, 'audit_recommended_exit');
  });

test('placed orders are shown at every visit, until the investor asks for a new report, which is possible once', async ({
  page,
}) => {
  const portfolio_audit = {all_actions_taken_on: '2024-02-10', last_notification_on: '2024-02-01'};
  await logIn(page, '9000000012');
  await visible(page, 'audit-entry-card').getByText(/% is/).waitFor();
  // The first pass leaves the report so that the second has to open it again. The second stays
  // there, because the button for a new report is pressed next.
  for (const isLast of [false, true]) {
    await setAnswer(page, {
      path: REPORT,
      status: 200,
      body: {data: {exits: [], portfolio_audit, next_audit_on: '2024-05-10'}},
    });
    await answerSale(page, 'member-kavya', '2024-02-10');
    await toReport(page);
    // The unescaped dots stand for any one character, such as a kind of space, while the escaped
    // one is the decimal point: the sale of 15,000 appears as 15.00 K.
    await text(page, /^Reviewed ₹.15\.00.K$/).waitFor();
    await text(page, '1 transaction in progress').waitFor();
    await text(page, 'Next quarterly report will be generated in May, 2024.').waitFor();
    if (!isLast) await back(page);
  }
  await button(page, 'Generate New Report').click();
  await pressTwice(page, 'Get Latest Report Anyway');
  await expect(verdict(page)).toContainText('is unhealthy');
  // The button was pressed twice, yet the list must hold exactly one call, which clears the lock
  // for all.
  expect((await callsTo(page, '/clear-lock')).map(({body}) => body)).toEqual([{type: 'all'}]);
});

test('after an order the list of investors offers a new report for the family', async ({page}) => {
  await logIn(page, '9000000001');
  await visible(page, 'audit-entry-card').getByText(/% is/).waitFor();
  // Fetches the real answer and changes only the investor's action in it, so the rest of the
  // report stays consistent. It is set after the home card has loaded and works once, so the
  // regenerated report comes unchanged from the service.
  await page.route(
    `**${REPORT}`,
    async route => {
      const json = await (await route.fetch()).json();
      json.data.portfolio_audit.investors_action.internal = {'member-ishaan': '2024-02-10'};
      await route.fulfill({json});
    },
    {times: 1},
  );
  await answerSale(page, 'member-ishaan', '2024-02-10');
  await toReport(page);
  await button(page, 'View Recommended Actions').click();
  await text(page, 'Want to regenerate family report?').click();
  await pressTwice(page, 'Regenerate Family Report');
  await expect(text(page, 'Want to regenerate family report?')).toBeHidden();
  // The loader has to be gone before the calls are counted below, since that count doesn't wait or
  // retry.
  await expect(visible(page, 'app-loader').filter({hasText: 'Fetching audit report'})).toHaveCount(0);
  await expect(visible(page, 'investor-investment-card')).toHaveCount(2);
  expect(await callsTo(page, '/clear-lock')).toHaveLength(1);
});

test('a report that couldn’t be loaded is not shown as healthy', async ({page}) => {
  // Set before the login, because the home page already shows the outcome: a card without a share
  // instead of a healthy one.
  await setAnswer(page, {path: REPORT, status: 500});
  await logIn(page, '9000000012');
  await visible(page, 'audit-zero-state-card').waitFor();
  await follow(page, 'kovantra://go/audit_health_report');
  await text(page, 'We couldn’t load your report.').waitFor();
  await button(page, 'Try again').click();
  await expect(verdict(page)).toContainText('is unhealthy');
});

test('leaving the audit while it loads also hides its loader', async ({page}) => {
  // The delay of a minute outlasts the steps below, so the audit is still loading when it is left.
  // The nine uses cover repeated requests.
  await setAnswer(page, {path: '/main/user-accounts/v1/feature-tags', delay: 60_000, times: 9});
  await logIn(page, '9000000012');
  await follow(page, 'kovantra://go/audit_entry');
  await shows(page, 'audit_entry');
  await expect(visible(page, 'app-loader')).toHaveCount(2);
  await back(page);
  await shows(page, 'home_tab');
  await expect(visible(page, 'app-loader')).toHaveCount(0);
});

test('if the audit can’t load whom it is for, it says so, and continues once it can', async ({page}) => {
  let isDown = true;
  // The handler reads the flag at each request, so setting it to false below is enough to let the
  // next attempt through.
  await page.route('**/feature-tags?*', route => (isDown ? route.fulfill({status: 500}) : route.continue()));
  await logIn(page, '9000000012');
  await follow(page, 'kovantra://go/audit_entry');
  await text(page, 'We couldn’t load your report.').waitFor();
  await expect(visible(page, 'app-loader')).toHaveCount(0);
  isDown = false;
  await button(page, 'Try again').click();
  await shows(page, 'audit_health_report');
  await expect(verdict(page)).toContainText('is unhealthy');
});

test('without funds the audit leads to their import', async ({page}) => {
  await logIn(page, '9000000004');
  await button(page, 'Unlock Portfolio Health').click();
  await text(page, 'No Investments found').waitFor();
  await visible(page, 'upload-ecas').click();
  // A click fails if several elements match, so this also checks that just one choice is visible.
  await page.getByRole('radio').filter({visible: true}).click();
  await button(page, 'Continue').click();
  await shows(page, 'add_mf');
});

test('a member without an audit is listed with the reason, in the report and when opened by a link', async ({
  page,
}) => {
  const reason = 'Excluded since these funds are managed by another adviser.';
  await logIn(page, '9000000021');
  await toReport(page);
  await text(page, 'Portfolio health excludes investments under Eshan Rao.').waitFor();
  await button(page, 'Know why?').click();
  await expect(visible(page, 'test-toggle-ineligible-members-info')).toContainText(reason);
  await back(page);
  // The reason has to disappear first; otherwise the check after the link could find the text left
  // over from the report.
  await expect(text(page, reason)).toBeHidden();

  await follow(page, 'kovantra://go/audit_ineligible');
  await text(page, reason).waitFor();
  await button(page, 'Contact support').click();
  // Polled, because the click may return before the opened link is recorded.
  await expect.poll(() => openedLinks(page)).toEqual([expect.stringMatching(/^tel:/)]);
});

test('feedback opened by a link is sent once, with the reasons of the last rating', async ({page}) => {
  await logIn(page, '9000000012');
  await follow(page, 'kovantra://go/audit_feedback');
  await text(page, /^Good$/).click();
  await text(page, 'Easy to understand').click();
  await text(page, /^Bad$/).click();
  // The reason chosen under Good must not count for Bad, so nothing can be sent until a reason of
  // the new rating is chosen.
  await expect(button(page, 'Send Feedback')).toBeDisabled();
  await text(page, 'Complicated to understand').click();
  await text(page, 'Inconvenient execution').click();
  await visible(page, 'feedback-optional-input').fill('Too many steps');
  await pressTwice(page, 'Send Feedback');
  await text(page, 'Feedback submitted').waitFor();
  await shows(page, 'home_tab');
  // The comment joins rating, reasons and free text with semicolons, and the reasons with a bar.
  // "Easy to understand" must be missing from it, and the list must have one entry although the
  // button was pressed twice.
  expect(await callsTo(page, '/guest-user-data')).toMatchObject([
    {
      query: {lead_id: 'lead-folios'},
      body: {comments: 'bad;Complicated to understand|Inconvenient execution;Too many steps'},
    },
  ]);
});
