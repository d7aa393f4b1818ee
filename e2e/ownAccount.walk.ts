/*
 * Checks that a detour to the statements in the middle of an order leaves the order with the
 * investor it was begun for. The table gives each kind of order its own walk up to the
 * confirmation, with the detour at a different point, and the loop makes one test of each entry.
 * That test then compares both ends: the name on the transaction's page and the investor in the
 * request that was sent. The walks go on pressing right after a detour, so they depend on its
 * leading back to the screen it left.
 */
import {button} from './finding';
import {enterAmount, payBy} from './paying';
import {back, callsTo, expect, follow, logIn, open, type Page, shows, test, visible} from './walk';
import {begin, confirmByPassword, pair, saveAmount, takeFrom} from './withdrawing';

test.slow();

/** Opens the statements, which choose an account for the whole app, and leaves them, which forgets it. */
async function seeStatements(page: Page) {
  // Read before the link is followed, so that the last step can demand this very screen, whichever
  // walk called.
  const from = await page.evaluate(() => kovantra.route());
  await follow(page, 'kovantra://go/summary_screen');
  await shows(page, 'summary_screen');
  await expect(page.getByText('Mehta').filter({visible: true}).first()).toBeVisible();
  await back(page);
  await shows(page, from);
}

async function toSplit(page: Page) {
  await open(page, 'invest_mf', {
    investorId: 'member-anita',
    productAccountId: 'account-member-anita',
    offeringCode: 'debt',
    flow: 'invest',
  });
  await enterAmount(page, 'SIP', 10_000);
  // A trial click only waits until the button could be pressed. The split stays open, and the
  // caller decides whether the detour comes before the real press.
  await visible(page, 'FUND_SPLIT_PRIMARY').click({trial: true});
}

async function payByMandate(page: Page) {
  await payBy(page, 'Bank Mandate');
  await button(page, /^Confirm Investment/).click();
}

/** Each of these orders something for Anita, up to the confirmation, and visits the statements on the way. */
const roads: Record<string, {ordersTo: string; walk: (page: Page) => Promise<void>}> = {
  investment: {
    ordersTo: '/v5/instructions',
    async walk(page) {
      await toSplit(page);
      await seeStatements(page);
      // Opening the same link again must work too.
      await seeStatements(page);
      await visible(page, 'FUND_SPLIT_PRIMARY').click();
      await visible(page, 'button-choose-a-payment-mode').click();
      await payByMandate(page);
    },
  },
  payment: {
    ordersTo: '/v5/instructions',
    async walk(page) {
      await toSplit(page);
      await visible(page, 'FUND_SPLIT_PRIMARY').click();
      await visible(page, 'button-choose-a-payment-mode').click();
      await visible(page, 'text-payment-name').waitFor();
      // Here the ways to pay are already on screen, whereas the investment above makes its detour
      // before the split is accepted.
      await seeStatements(page);
      await payByMandate(page);
    },
  },
  withdrawal: {
    ordersTo: '/transactions/withdraw',
    async walk(page) {
      await begin(page, 'withdraw', 'Anita');
      await takeFrom(page, 4102, '3000');
      await visible(page, 'button-withdraw-confirmation').click();
      await expect(visible(page, 'withdraw-summary-amount')).toContainText('₹ 3,000');
      await seeStatements(page);
      await confirmByPassword(page);
    },
  },
  switch: {
    ordersTo: '/transactions/switch',
    async walk(page) {
      await begin(page, 'switch', 'Anita');
      await expect(page.getByText('New switch')).toBeVisible();
      // Neither fund nor amount is entered yet, so all that the detour could upset is whose switch
      // this is.
      await seeStatements(page);
      await pair(page, 4102, 'Canara Robeco Liquid Fund (G)');
      await saveAmount(page, '2000');
      await button(page, 'Continue').click();
      await confirmByPassword(page);
    },
  },
};

for (const [name, {ordersTo, walk}] of Object.entries(roads))
  test(`visiting the statements on the way doesn’t change the investor of the ${name}`, async ({page}) => {
    await logIn(page, '9000000001');
    await walk(page);
    await shows(page, 'transaction_details_screen');
    await expect(visible(page, 'text-transaction-status-name')).toContainText('Anita Mehta');
    // The array must match in length, so a second request to this path would fail the test too.
    // Further fields in the body are allowed.
    expect(await callsTo(page, ordersTo, 'POST')).toMatchObject([{body: {investor_id: 'member-anita'}}]);
  });
