/*
 * Checks what can stand between a recommendation and its order. A suspended or restricted account
 * is stopped, while a missing mandate, sign-up, nominee detail, import or direct account can be
 * supplied on the way. `toInvestors` opens the list of people, and `confirmFor` takes one of them
 * through exits and funds to the summary, where confirming brings up the obstacle. Once that is
 * cleared, `expectFreeToOrder` confirms the same person's summary again, which must now open the
 * order screen.
 */
import {button, hurryUntil, text} from './finding';
import {answerBank} from './paying';
import {openedLinks} from './profile';
import {drawAndSubmit, signAgreement} from './subscribing';
import {back, callsTo, expect, logIn, type Page, shows, test, typeCode, visible} from './walk';

const FAMILY = '9000000021';
const SUBSCRIBERS = '9000000022';

async function toInvestors(page: Page, mobile: string) {
  await logIn(page, mobile);
  await visible(page, 'audit-entry-card').getByText(/% is/).click();
  await button(page, 'View Recommended Actions').click();
}

const confirm = (page: Page) => button(page, 'Confirm Recommended Actions').click();

/**
 * With `isSwitched` one more page has to be passed before the summary can be opened. The card's
 * test id joins both names, `card card--SurajRao` for "Suraj", so this works for people called
 * Rao.
 */
async function confirmFor(page: Page, name: string, {isSwitched = false} = {}) {
  await visible(page, `card card--${name}Rao`).getByText('Take Action').click();
  await button(page, 'View Reinvestment Funds').click();
  if (isSwitched) await button(page, 'Continue').click();
  await button(page, 'View Summary').click();
  await confirm(page);
}

/**
 * The summary has to name the person whose obstacle was just cleared, so that a detour which
 * returns to somebody else is noticed. `route` differs for those whose order is for outside funds.
 */
async function expectFreeToOrder(page: Page, name: string, route = 'audit_internal_order') {
  await shows(page, 'audit_summary');
  await text(page, `All actions for ${name} Rao`).waitFor();
  await confirm(page);
  await shows(page, route);
}

test('a suspended account, and one that isn’t allowed to act, can’t go beyond the summary', async ({
  page,
}) => {
  await toInvestors(page, FAMILY);
  await confirmFor(page, 'Suraj');
  await text(page, 'Your account is suspended').waitFor();
  await button(page, 'Reach Customer Care').click();
  await expect.poll(() => openedLinks(page)).toEqual([expect.stringMatching(/^tel:/)]);
  await expect(text(page, 'Your account is suspended')).toBeHidden();
  // Closing the message leaves the earlier pages in place: three steps back lead over the summary,
  // the funds and the exits to the list of people, where Pooja is chosen next.
  for (const route of ['audit_summary', 'audit_reinvest_recommendation', 'audit_recommended_exit']) {
    await shows(page, route);
    await back(page);
  }
  await confirmFor(page, 'Pooja');
  await text(page, 'Orders are paused').first().waitFor();
  await button(page, 'Understood').click();
  await shows(page, 'audit_summary');
  // The pattern covers both the request for a code and the order itself, so neither person got as
  // far as either.
  expect(await callsTo(page, /\/otp$|bulk-submit$/)).toEqual([]);
});

test('somebody who may not sell can’t be chosen for a withdrawal either, and is told why', async ({page}) => {
  await logIn(page, FAMILY);
  await button(page, 'Withdraw').click();
  // An enabled choice next to the disabled one shows that the restriction concerns one person and
  // not the whole list.
  await expect(page.getByRole('radio', {name: 'Manoj'})).toBeEnabled();
  await expect(page.getByRole('radio', {name: 'Pooja'})).toBeDisabled();
  await text(page, 'Orders are paused').waitFor();
});

test('a mandate is set up, and the order goes on', async ({page}) => {
  await toInvestors(page, FAMILY);
  await confirmFor(page, 'Manoj');
  await button(page, 'Set Up Bank Mandate').click();
  await expect(visible(page, 'text-mandate-info-name')).toHaveText('for Manoj Rao');
  await visible(page, 'e-mandate-initiated').click();
  await answerBank(page, 'Succeed');
  await visible(page, 'mandate-status-continue').click();
  await expectFreeToOrder(page, 'Manoj');
});

test('a sign-up is completed, and the order goes on', async ({page}) => {
  await toInvestors(page, FAMILY);
  await confirmFor(page, 'Harini', {isSwitched: true});
  await button(page, 'Complete your account Sign-up').click();
  await visible(page, 'button-minor-details').click();
  await text(page, /^Savings$/).click();
  await visible(page, 'textinput-add-bank-account').fill('123456789012');
  await visible(page, 'textinput-ifsc-code').fill('KNKB0123456');
  // The bank's name appears after its code was typed, and the form is continued only then.
  await text(page, 'KONKAN BANK, CAMP, PUNE').waitFor();
  await visible(page, 'button-add-bank-continue').click();
  await button(page, 'Resume Portfolio Health').click();
  // The account added above, 123456789012, is recognised by its last four digits.
  await text(page, /9012/).waitFor();
  await expectFreeToOrder(page, 'Harini', 'audit_external_order');
});

test('a nominee’s details are completed, and the order goes on', async ({page}) => {
  await toInvestors(page, FAMILY);
  await confirmFor(page, 'Nalini');
  await button(page, 'Update nominee details').click();
  await visible(page, 'input-email-address').fill('leela@example.com');
  await visible(page, 'button-nft-nominee-edit').click();
  await expectFreeToOrder(page, 'Nalini');
});

test('outside funds of a member’s regular account are imported again for the direct one, and then listed there', async ({
  page,
}) => {
  // The clock replaces the page's timers, so it has to be installed before the page starts any,
  // and thus before logging in.
  await page.clock.install();
  await toInvestors(page, SUBSCRIBERS);
  await confirmFor(page, 'Tanvi');
  await text(page, 'Link Your External Investments').waitFor();
  await button(page, 'Continue').click();
  await visible(page, 'button-update-investment').click();
  await typeCode(page);
  await button(page, 'Confirm').click();
  await hurryUntil(page, () => text(page, 'External mutual funds are imported').isVisible());
  // Just one import was requested, and for `member-tanvi~2`, not for plain `member-tanvi`.
  expect(await callsTo(page, '/cas-request', 'POST')).toMatchObject([
    {body: {data: {member_id: 'member-tanvi~2'}}},
  ]);
  await button(page, 'Review my portfolio').click();
  await button(page, 'View Recommended Actions').click();
  // `confirmFor` doesn't fit after the import, because a page with "Confirm and Continue" now
  // comes before the summary.
  await visible(page, 'card card--TanviRao').getByText('Take Action').click();
  await button(page, 'View Reinvestment Funds').click();
  await button(page, 'View Summary').click();
  await button(page, 'Confirm and Continue').click();
  await expectFreeToOrder(page, 'Tanvi', 'audit_external_order');
});

test('a subscriber’s regular account moves to direct funds, and its exits are then listed under the new one', async ({
  page,
}) => {
  await toInvestors(page, SUBSCRIBERS);
  await confirmFor(page, 'Jai');
  await button(page, 'Set Up Direct Account').click();
  await text(page, 'Switch to direct').waitFor();
  // Turning back from the offer must not use it up: confirming again brings up the same request.
  await back(page);
  await confirm(page);
  await button(page, 'Set Up Direct Account').click();
  await text(page, 'Switch to direct').click();
  await signAgreement(page);
  await drawAndSubmit(page);
  await text(page, 'Welcome to Kovantra Direct').waitFor();
  await shows(page, 'my_subscription');
  await back(page);
  await visible(page, 'audit-entry-card').getByText(/% is/).click();
  await button(page, 'View Recommended Actions').click();
  await confirmFor(page, 'Jai');
  // The new account at the exchange has no mandate yet.
  await button(page, 'Set Up Bank Mandate').click();
  await expect(visible(page, 'text-mandate-info-name')).toContainText('for Jai Rao');
  await visible(page, 'e-mandate-initiated').click();
  await answerBank(page, 'Succeed');
  // The bank's last page stays open in a frame here and has to be closed before the mandate's
  // status can be continued.
  await page.frameLocator('iframe').getByText('You can close this page.').waitFor();
  await button(page, 'Close').click();
  await visible(page, 'mandate-status-continue').click();
  await expectFreeToOrder(page, 'Jai');
  // This walk goes on until the withdrawal is placed, so it also proves that the new account can
  // sell.
  await text(page, 'Get OTP via Mobile').click();
  await button(page, /^Get OTP$/).click();
  await typeCode(page);
  await visible(page, 'button-confirm-order').click();
  await text(page, 'Withdraw Request Placed').waitFor();
});
