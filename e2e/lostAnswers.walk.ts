/*
 * Loses answers to orders, changes and saves, and checks that nothing is carried out twice and
 * that people learn what became of their request. The table of roads feeds one test per kind of
 * order: log in, arrange the loss, go up to the sending press, then compare home with the rupees
 * that the road returned. A second table does the same for forms whose entries must survive. The
 * outage tests go further and cut off the whole service from a chosen moment on. Throughout, the
 * count of recorded calls is the proof against sending twice.
 */
import {idFor} from '../local-service/household/ids';
import {button, exactText, shortRupeesOf, text} from './finding';
import {answerBank, invest, payBy} from './paying';
import {
  back,
  callsTo,
  expect,
  follow,
  logIn,
  open,
  type Page,
  restart,
  rupeesIn,
  setAnswer,
  shows,
  test,
  typeCode,
  visible,
} from './walk';
import {choosePlan, confirmByPassword} from './withdrawing';

const CORE = 'Core Mutual Fund Portfolio';

/**
 * Stops right after the press that opens the bank, without waiting for a result, because the
 * answer may be the one that gets lost. The returned 8000 is the amount that home has to show
 * later.
 */
async function payByBank(page: Page) {
  await invest(page, 'vikram', 'One Time', 8000);
  await payBy(page, 'Net Banking');
  await button(page, 'Open Netbanking').click();
  return 8000;
}

/**
 * The pattern is anchored at both ends because an audit's order also has a button "Get OTP via
 * Mobile", which comes before this one.
 */
async function enterPassword(page: Page) {
  await button(page, /^Get OTP$/).click();
  await typeCode(page);
}

/** Withdraws ₹5,000, up to the summary. */
async function toSummary(page: Page) {
  // Leaves the last press to the caller, so that a test can arrange its lost answer once the
  // summary is reached.
  await follow(page, 'kovantra://go/withdraw_mf?intent=withdraw');
  await choosePlan(page, 'Anita', CORE);
  await visible(page, 'button-continue-withdraw').click();
  await visible(page, 'textinput-withdraw-amount').fill('5000');
  await visible(page, 'button-confirm-amount').click();
  await visible(page, 'button-withdraw-amount').click();
  await visible(page, 'button-withdraw-fund-split-confirmation').click();
}

/**
 * The loss is arranged after the login and before go runs, so go must not wait for anything that
 * follows the lost answer.
 */
type Road = {
  person: string;
  /** The call that is carried out, but whose answer gets lost. */
  lost: string;
  /** Goes up to and including the press that sends the call, and returns the order's rupees. */
  go: (page: Page) => Promise<number>;
  /** Where home counts them afterwards, if the call was carried out. */
  home: string;
};

const SECTION = 'sip-and-transactions';

/**
 * Stands outside the table because the test about ordering again walks this road twice.
 */
const aSwitch: Road = {
  person: '9000000001',
  lost: '/main/oms/v5/transactions/switch',
  async go(page) {
    await follow(page, 'kovantra://go/withdraw_mf?intent=switch');
    await choosePlan(page, 'Rohan', CORE);
    await visible(page, 'button-choose-my-funds').click();
    await exactText(page, 'Choose an invested fund to switch from').click();
    await visible(page, 'card-fund-4101').click();
    await button(page, 'Switch from this Fund').click();
    await exactText(page, 'Choose a new fund to switch with').click();
    await exactText(page, 'HDFC Liquid Fund (G)').click();
    await button(page, 'Switch to this Fund').click();
    await visible(page, 'bottom-sheet-switch-summary').getByRole('textbox').fill('5000');
    await button(page, 'Switch').click();
    await button(page, 'Continue').click();
    await confirmByPassword(page);
    return 5000;
  },
  home: 'In Progress Switch',
};

/**
 * The keys complete the titles of the tests below, so they are written to fit into that sentence.
 */
const roads: Record<string, Road> = {
  'an order': {
    person: '9000000004',
    lost: '/main/advisory/v5/instructions',
    go: payByBank,
    home: 'Scheduled Investments',
  },
  'a payment’s start': {
    person: '9000000004',
    lost: '/main/oms/v5.1/payments/initiate',
    go: payByBank,
    home: 'Scheduled Investments',
  },
  'a retry': {
    person: '9000000013',
    lost: '/main/oms/v5.1/orders/retry',
    async go(page) {
      await open(page, 'transactions_screen');
      await text(page, 'Payment has failed. Retry now').click();
      await button(page, 'Retry').click();
      await page.getByRole('radio').filter({visible: true}).first().click();
      await enterPassword(page);
      await button(page, 'Confirm').click();
      // The amount of the failed payment that this person already has, not one typed here. The
      // heading below includes its count, so that what follows it on home begins with the amount.
      return 5600;
    },
    home: 'In Progress Investments (2)',
  },
  'a withdrawal': {
    person: '9000000001',
    lost: '/main/oms/v5/transactions/withdraw',
    async go(page) {
      await toSummary(page);
      await confirmByPassword(page);
      return 5000;
    },
    home: 'In Progress Withdrawals',
  },
  'a switch': aSwitch,
  'an audit’s order': {
    person: '9000000010',
    lost: '/main/advisory/v5/users/transactions/bulk-submit',
    // The amount depends on the recommended actions, so it is read from the summary instead of
    // being written down here. That has to happen before the confirmation, which leaves the
    // summary.
    async go(page) {
      await visible(page, 'audit-entry-card').getByText(/% is/).click();
      await button(page, 'View Recommended Actions').click();
      await button(page, 'View Reinvestment Funds').click();
      await button(page, 'View Summary').click();
      await button(page, 'Confirm and Continue').click();
      const rupees = await rupeesIn(
        visible(page, 'audit-summary-exiting').getByTestId('card-audit-summary-name'),
      );
      await button(page, 'Confirm Recommended Actions').click();
      await text(page, 'Get OTP via Mobile').click();
      await enterPassword(page);
      await visible(page, 'button-confirm-order').click();
      return rupees;
    },
    home: 'Scheduled Withdrawals',
  },
};

/** Checks that the investor is told the outcome is unclear, that the only way on is home, and that the call was sent once. */
async function endUnsure(page: Page, lost: string, method: string) {
  await expect(text(page, /^We couldn’t confirm this. It may have gone through/)).toBeVisible();
  // A loader that is still turning would suggest that waiting helps, although no answer is coming.
  await expect(page.getByTestId('app-loader')).toHaveCount(0);
  await button(page, 'Home').click();
  await shows(page, 'home_tab');
  // Counted after arriving home, so that a repetition sent in the background or on leaving is
  // included.
  expect(await callsTo(page, lost, method)).toHaveLength(1);
}

for (const [name, {person, lost, go, home}] of Object.entries(roads))
  test(`if the answer to ${name} is lost, nobody is asked to try again, and home shows what was done`, async ({
    page,
  }) => {
    await logIn(page, person);
    // Set after the login and limited to POST, so that reading from the same address still works,
    // which home needs to show the order.
    await setAnswer(page, {method: 'POST', path: lost, drop: true});
    const rupees = await go(page);
    await endUnsure(page, lost, 'POST');
    // Takes the text behind the expected heading. If the heading isn't there yet, the default
    // keeps this from failing, and the polling asks again.
    const counted = async () => {
      const [, shown = ''] = (await page.getByTestId(SECTION).innerText()).split(home);
      // The comparison allows for rounding: three digits are off by at most half of the last one,
      // as with 1.00 K for 1,004, which is 0.4% and below the limit of 0.5%.
      return shortRupeesOf(shown);
    };
    // Home abbreviates to three digits or more.
    await expect.poll(async () => Math.abs((await counted()) / rupees - 1)).toBeLessThan(0.005);
  });

test('whoever orders again after a lost answer is first asked to look at the transactions, once', async ({
  page,
}) => {
  const {person, lost, go} = aSwitch;
  // Counts afresh whenever it is called, so the same question can be asked before and after the
  // final press.
  const sent = async () => (await callsTo(page, lost, 'POST')).length;
  await logIn(page, person);
  await setAnswer(page, {method: 'POST', path: lost, drop: true});
  await go(page);
  await endUnsure(page, lost, 'POST');

  // The whole road is walked again, up to the same confirming press. Now a warning has to come in
  // place of the request.
  await go(page);
  await expect(text(page, /^Your last order may have gone through. Please check/)).toBeVisible();
  // On a slow phone a second tap comes before the alert is drawn.
  await visible(page, 'button-confirm-order').evaluate((element: HTMLElement) => element.click());
  await button(page, 'See transactions').click();
  await button(page, 'See transactions').click();
  await shows(page, 'transactions_screen');
  // The card's texts stand next to each other without a space, hence the odd-looking filter. One
  // card means that the first switch was carried out, and the second not.
  await expect(visible(page, /^card-transactions-/).filter({hasText: 'Switch₹ 5,000'})).toHaveCount(1);
  expect(await sent()).toBe(1);

  // Whoever confirms after that means it.
  await back(page);
  // The warning is given once. This press sends the order, which raises the count from 1 to 2.
  await visible(page, 'button-confirm-order').click();
  await shows(page, 'transaction_details_screen');
  expect(await sent()).toBe(2);
});

test('an order before an outage is on home soon after it, so that nobody places it again', async ({page}) => {
  await logIn(page, '9000000004');
  await invest(page, 'vikram', 'SIP', 9000);
  await payBy(page, 'Bank Mandate');
  await button(page, 'Register Bank Mandate').click();
  await visible(page, 'e-mandate-initiated').click();
  await answerBank(page, 'Succeed');
  await visible(page, 'mandate-status-continue').click();

  // Both variables are shared with the handler below. The test ends the outage by setting the flag
  // back, without touching the route.
  let isDown = false;
  let lostLists = 0;
  await page.route('**/main/**', async route => {
    // Reduces the address to its path, so that a query at the end doesn't disturb the comparisons
    // with endsWith.
    const {pathname} = new URL(route.request().url());
    // Must come before the abort, which returns from the handler and would leave the lost lists
    // uncounted.
    if (isDown && pathname.endsWith('/v5/transactions')) lostLists += 1;
    if (isDown) return route.abort();
    if (!pathname.endsWith('/v5/instructions')) return route.continue();
    // The order reaches the service, and the outage begins before its answer is handed on. So the
    // app knows that the order stands, but its very next call already fails.
    const response = await route.fetch();
    isDown = true;
    return route.fulfill({response});
  });
  await button(page, 'Confirm Investment of ₹ 9,000').click();
  await shows(page, 'transaction_details_screen');
  await button(page, 'Close').click();
  await shows(page, 'home_tab');
  // The order's page and its "Close" each ask for the list, and each question is sent twice.
  await expect.poll(() => lostLists).toBeGreaterThanOrEqual(4);
  // Without the list home leaves the section out instead of showing it empty, which would look as
  // if there were no order.
  await expect(page.getByTestId(SECTION)).toHaveCount(0);
  isDown = false;
  // Nothing is pressed or reloaded after the outage, so home has to ask for the list again by
  // itself.
  await expect(page.getByTestId(SECTION)).toContainText('Scheduled Investments₹ 9.00 K');

  // Nor does anybody place it again who finds home without the list after a restart.
  await restart(page, [{path: '/main/advisory/v5/transactions', status: 500, times: 2}]);
  await expect(page.getByTestId(SECTION)).toContainText('Scheduled Investments₹ 9.00 K');
});

test('an order that stands isn’t sent again by whoever is faster than home after an outage', async ({
  page,
}) => {
  // Gathers the body of each attempt, also of those that are then aborted, because the line that
  // does so comes before the check for the outage.
  const sent: string[] = [];
  let isDown = false;
  await page.route('**/main/**', async route => {
    const isOrder = new URL(route.request().url()).pathname.endsWith('/v5/instructions');
    if (isOrder) sent.push(route.request().postData() ?? '');
    if (isDown) return route.abort();
    // Other calls and later orders pass unhindered. The first order goes on to the lines below,
    // where the service carries it out, its answer is thrown away and the outage begins.
    if (!isOrder || sent.length > 1) return route.continue();
    await route.fetch();
    isDown = true;
    return route.abort();
  });
  await logIn(page, '9000000004');
  await payByBank(page);
  await expect(text(page, /^We couldn’t confirm this/)).toBeVisible();
  await button(page, 'Home').click();
  await shows(page, 'home_tab');
  // The service is back, but home may not have noticed yet. Ordering at once puts the burden on
  // the order itself: it has to find out about the earlier one before it is sent.
  isDown = false;

  await payByBank(page);
  await expect(text(page, "Your last order was placed after all. This one wasn't sent.")).toBeVisible();
  await shows(page, 'transactions_screen');
  // One pending payment and one recorded body together show that the first order was kept and the
  // second held back.
  await expect(text(page, /Payment pending/)).toHaveCount(1);
  expect(sent).toHaveLength(1);

  // Whoever orders once more means it.
  await payByBank(page);
  await answerBank(page, 'Succeed');
  await shows(page, 'transaction_details_screen');
  // The repetition was stopped once. An order placed after the investor was told is taken as a new
  // one and goes through.
  expect(sent).toHaveLength(2);
});

/**
 * Describes one form on the member's page of details. fill enters the change without sending it;
 * the test presses the button itself, first without an answer and then again.
 */
type Form = {
  fill: (page: Page) => Promise<unknown>;
  button: string;
  /** What was typed last. */
  kept: [field: string, value: string];
  /** What shows once the second press has succeeded. */
  done: RegExp;
};

/**
 * The three forms send their requests to the same address, so one constant serves the lost answer
 * and the count.
 */
const REQUESTS = '/main/user-accounts/v1/nfts';

const changes: Record<string, Form> = {
  nominee: {
    async fill(page) {
      await visible(page, 'button-nominee-nft-edit-refresh').click();
      await visible(page, 'input-nft-nominee-name').fill('Meera Mehta');
    },
    button: 'button-nft-nominee-edit',
    kept: ['input-nft-nominee-name', 'Meera Mehta'],
    done: /^Verify your email/,
  },
  address: {
    async fill(page) {
      await visible(page, 'icon-dismiss-textinput-nft-address').click();
      await visible(page, 'dropdown-select-address-proof').click();
      await page.getByRole('radio', {name: 'Passport'}).click();
      await visible(page, 'textinput-add-bank-account').fill('1234567');
      await visible(page, 'textinput-enter-address').fill('2, Hill Road');
      await visible(page, 'textinput-add-pincode').fill('560001');
    },
    button: 'button-add-bank-continue',
    kept: ['textinput-enter-address', '2, Hill Road'],
    done: /^Update Initiated/,
  },
  'bank account': {
    async fill(page) {
      await visible(page, 'icon-dismiss-textinput-nft-bank-account').click();
      await visible(page, 'change-bank').click();
      await visible(page, 'dropdown-select-account-type').click();
      await page.getByRole('radio', {name: 'Savings'}).click();
      await visible(page, 'textinput-add-account-number').fill('501001234567');
      await visible(page, 'textinput-add-ifsc-code').fill('KNKB0000411');
    },
    button: 'button-add-bank-account',
    kept: ['textinput-add-account-number', '501001234567'],
    done: /^Update Initiated/,
  },
};

// The button's id is renamed while unpacking, because button is already the imported helper.
for (const [name, {fill, button: id, kept, done}] of Object.entries(changes))
  test(`a changed ${name} is still there after a press without an answer, and is requested once`, async ({
    page,
  }) => {
    await logIn(page, '9000000001');
    await open(page, 'nft_form', {memberId: 'member-anita'});
    await fill(page);
    await setAnswer(page, {method: 'POST', path: REQUESTS, drop: true});
    await visible(page, id).click();
    await shows(page, 'server_error');
    await back(page);
    // Going back from the error page must lead to the form as it was left. The field typed last
    // stands for the others.
    await expect(visible(page, kept[0])).toHaveValue(kept[1]);
    await visible(page, id).click();
    await expect(text(page, done)).toBeVisible();
    // The button was pressed twice, but one request may be recorded. The second press still has to
    // end with the form's normal message.
    expect(await callsTo(page, REQUESTS, 'POST')).toHaveLength(1);
  });

test('a withdrawal is still there after its password was asked for without an answer, and waits for another one', async ({
  page,
}) => {
  await logIn(page, '9000000001');
  await toSummary(page);
  await setAnswer(page, {method: 'POST', path: '/main/oms/v5/instructions/otp', drop: true});
  await visible(page, 'button-withdraw-place-order').click();
  // The "@" finds the choice that contains an e-mail address, so the password is requested by that
  // channel as well.
  await page.getByRole('radio', {name: '@'}).click();
  await visible(page, 'button-select-otp-channel').click();
  await shows(page, 'server_error');
  await back(page);
  // The text message may have come all the same, but the service couldn't name its code.
  await page.getByLabel('Digit 1').filter({visible: true}).click();
  await typeCode(page);
  // Six digits are complete, but they can't be confirmed without the answer that was lost. The
  // button has to stay disabled until another password was requested.
  await expect(visible(page, 'button-confirm-order')).toBeDisabled();
  // The word boundary lets the address end there or go on with a query. The wait is set up before
  // the press, so that a quick answer isn't missed.
  const sent = page.waitForResponse(/\/instructions\/otp\b/);
  await button(page, 'Resend OTP').click();
  await (await sent).finished();
  await typeCode(page);
  await visible(page, 'button-confirm-order').click();
  await shows(page, 'transaction_details_screen');
  // Neither the lost answer nor the code typed too early may have led to a withdrawal of its own.
  expect(await callsTo(page, '/transactions/withdraw', 'POST')).toHaveLength(1);
});

test('a loan that is saved while a link covers its form is there once', async ({page}) => {
  const LOANS = '/main/portfolios/v1/liability';
  await logIn(page, '9000000001');
  await open(page, 'liability');
  await visible(page, 'dropdown-loan-type').click();
  await page.getByRole('radio', {name: 'Home Loan'}).click();
  await button(page, 'Continue').click();
  await visible(page, 'textinput-loan-provider').fill('Malwa Bank');
  await visible(page, 'textinput-loan-amount').fill('5000000');
  await visible(page, 'textinput-loan-duration').fill('20');
  await visible(page, 'dropdown-start-date').click();
  // Confirms the date that the picker offers, as this test doesn't depend on when the loan began.
  await visible(page, 'button-date-continue').click();
  await page.getByRole('radio', {name: 'Interest rate'}).click();
  await visible(page, 'textinput-interest-rate').fill('9');
  // The second of delay is the time in which the link can cover the form. Without it the answer
  // could arrive while the form is still on top.
  await setAnswer(page, {method: 'POST', path: LOANS, delay: 1000});
  const saved = page.waitForResponse(answer => answer.url().includes(LOANS));
  await button(page, 'Add Loan').click();
  await follow(page, 'kovantra://go/notifications');
  await shows(page, 'notifications');
  await (await saved).finished();
  // The answer came while the form was covered. Going back must show the confirmation above the
  // member's page, and not a filled form that invites saving again.
  await back(page);
  await expect(text(page, 'Loan added')).toBeVisible();
  await shows(page, 'member_screen');
  expect(await callsTo(page, LOANS, 'POST')).toHaveLength(1);
});

test('a plan whose closing wasn’t confirmed isn’t offered for new investments', async ({page}) => {
  // The plan's id is derived from its name by the local service's own function, so the address
  // fits the plan without a copied id.
  const lost = `/legacy/api/plans/${idFor('plan child_brookling_mira')}/close`;
  await logIn(page, '9000000014');
  await setAnswer(page, {method: 'PUT', path: lost, drop: true});
  await open(page, 'wealth_plan_screen', {offering: 'child_brookling_mira', isGoalOffering: true});
  await button(page, 'Close Goal').click();
  // Closing makes the app ask for the plans again. The wait is set up before the press, and its
  // end is awaited before investing, so the choice below rests on the new list.
  const plans = page.waitForResponse(/users\/offerings/);
  await button(page, 'Confirm Goal Closure').click();
  await endUnsure(page, lost, 'PUT');
  await (await plans).finished();
  await button(page, 'Invest').click();
  // Only one plan is left, so the investor isn't asked which.
  await shows(page, 'invest_path');
});

test('a page stays open if only its logos, suggestions, opinions or the like can’t be loaded', async ({
  page,
}) => {
  await logIn(page, '9000000009');
  // Makes one call fail while go runs, and returns once the failed answer has arrived completely.
  // go has to trigger that call, or the wait runs out. Without this wait a check could pass simply
  // because the failure hadn't come yet.
  const failing = async (path: string, method: string, go: () => Promise<unknown>) => {
    await setAnswer(page, {method, path, status: 500});
    const failed = page.waitForResponse(answer => answer.url().includes(path) && answer.status() === 500);
    await go();
    await (await failed).finished();
  };

  await failing('/main/instruments/schemes/government', 'GET', () =>
    open(page, 'wealth_product_screen', {product_group: 'BANK_ACCOUNTS'}),
  );
  await exactText(page, 'Sahyadri Bank').click();
  await shows(page, 'instrument_summary');

  await failing('/main/public_data/trust_marker/records', 'GET', () => open(page, 'refer_a_friend'));
  // The part that couldn't be loaded is left out without a message, while the page's main button
  // still works.
  await expect(text(page, 'Customers as millionaires')).toBeHidden();
  await expect(button(page, 'Refer a Friend')).toBeVisible();

  // The calls are nested so that both failures are arranged before the page opens: the outer one
  // sets up its answer and its wait, then runs the inner one, which opens the page.
  await failing('/main/app/features/search', 'POST', () =>
    failing('/main/instruments/v2/mutual-funds/search', 'POST', () => open(page, 'search_features')),
  );
  await expect(text(page, 'We couldn’t load these funds.')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(text(page, '3Y CAGR').first()).toBeVisible();
  await shows(page, 'search_features');
  // Repeats the failure for a typed search, which has to offer the same way out as the first list
  // of suggestions.
  await failing('/main/instruments/v2/mutual-funds/search', 'POST', () =>
    page.getByRole('textbox').filter({visible: true}).fill('Large Cap'),
  );
  await button(page, 'Try again').click();
  await expect(text(page, /^Showing \d+ funds$/)).toBeVisible();

  await failing('/main/instruments/v2/mutual-funds/historical-nav', 'POST', () =>
    failing('/main/instruments/v1/mutual-funds/advisory/opinions', 'GET', () =>
      text(page, 'HDFC Large Cap Fund (G)').first().click(),
    ),
  );
  // The missing history is named, whereas nothing is expected to be said about the missing
  // opinion. The returns show that the rest of the fund's page is there.
  await expect(text(page, 'NAV history isn’t available.')).toBeVisible();
  await expect(text(page, 'Fund Returns')).toBeVisible();

  await open(page, 'notifications');
  await visible(page, 'tab-item-1').click();
  await expect(visible(page, /^card-notification-/)).toHaveCount(3);
  await failing('/main/notifications/v1/leads/lead-9/inbox/messages', 'GET', () =>
    visible(page, /^card-notification-/)
      .first()
      .click(),
  );
  // The tabs are gone, so the message has opened although a call for the inbox failed on the way.
  await expect(visible(page, 'tab-item-1')).toHaveCount(0);
  await back(page);
  await shows(page, 'notifications');
  // There were three cards before. The opened message has left this tab, even though the list
  // couldn't be loaded at that moment.
  await expect(visible(page, /^card-notification-/)).toHaveCount(2);

  await visible(page, 'tab-item-0').click();
  await expect(visible(page, /^card-notification-/)).toHaveCount(10);
  // Reaching the last of the ten cards asks for more. When that fails, the loaded ones stay, and
  // trying again adds the other four.
  await failing('/main/notifications/v1/leads/lead-9/inbox/messages', 'GET', () =>
    visible(page, /^card-notification-/)
      .last()
      .scrollIntoViewIfNeeded(),
  );
  await button(page, 'Try again').click();
  await expect(visible(page, /^card-notification-/)).toHaveCount(14);
});
