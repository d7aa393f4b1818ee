/*
 * Taps twice on the same spot while one screen gives way to the next, and checks that the second
 * tap doesn't trigger the button that has moved under the finger. The table of roads describes how
 * to reach such a spot, and a loop turns each entry into a test. The last test covers the opposite
 * case, where a quick second tap is intended and has to work. In both, the calls sent to the
 * service decide the result, not the look of the page.
 */
import {button} from './finding';
import {enterAmount, invest, orders, row} from './paying';
import {choosePersonalFacts, press, tag} from './registering';
import {
  callsTo,
  expect,
  follow,
  type Locator,
  logIn,
  logInOnSharedNumber,
  type Page,
  test,
  visible,
} from './walk';
import {CORE, choosePlan} from './withdrawing';

async function middleOf(target: Locator) {
  // A trial click scrolls to the element and waits until it is still and enabled, but doesn't
  // press it. Measured without that, the place could be that of a button still sliding in.
  await target.click({trial: true});
  const {x, y, width, height} = (await target.boundingBox()) ?? {x: 0, y: 0, width: 0, height: 0};
  return [x + width / 2, y + height / 2] as const;
}

/** Waits until a finger at this place would touch the element. */
const comesTo = (place: readonly [number, number], element: Locator) =>
  element.evaluate(
    (node, [x, y]) =>
      new Promise<void>(resolve => {
        // Looks once per frame inside the page, so the second tap follows almost as soon as the
        // button arrives, which is when a mistake is likeliest. If the button never comes to this
        // place, the promise stays open and the test runs into its time limit.
        const look = () =>
          node.contains(document.elementFromPoint(x, y)) ? resolve() : requestAnimationFrame(look);
        look();
      }),
    place,
  );

/** The time in which somebody reads a page. Before that, no finger presses its buttons. */
const read = (page: Page) => page.waitForTimeout(1000);

type Road = {
  /** Goes up to the button that is tapped twice. */
  go: (page: Page) => Promise<unknown>;
  /**
   * A function and not a locator, because the table is built before any page exists.
   */
  tapped: (page: Page) => Locator;
  /** What takes its place, and the calls that it sends. */
  next: (page: Page) => Locator;
  /**
   * Must find nothing until the next button is pressed on purpose, since the test expects exactly
   * one call at the end.
   */
  sent: (page: Page) => Promise<unknown[]>;
};

const roads: Record<string, Road> = {
  'to the payment orders nothing': {
    async go(page) {
      await logIn(page, '9000000001');
      await button(page, 'Invest').first().click();
      await row(page, CORE).click();
      await button(page, 'View Kovantra Recommendations').click();
      await page.getByRole('radio', {name: 'Rohan'}).click();
      await press(page, 'button-continue');
      await enterAmount(page, 'One Time', 25_000);
      await press(page, 'FUND_SPLIT_PRIMARY');
    },
    tapped: page => button(page, 'Proceed to Payment'),
    next: page => button(page, /^Confirm Investment of/),
    sent: orders,
  },
  'to a withdrawal’s summary sells nothing': {
    async go(page) {
      await logInOnSharedNumber(page, 'Gopal Nair');
      await follow(page, 'kovantra://go/withdraw_mf?intent=withdraw');
      await choosePlan(page, 'Gopal', 'Short Term Money');
      await press(page, 'button-continue-withdraw');
      await visible(page, 'textinput-withdraw-amount').fill('5000');
      await press(page, 'button-confirm-amount');
      await press(page, 'button-withdraw-amount');
    },
    tapped: page => button(page, /^Withdraw ₹/),
    next: page => button(page, 'Confirm Withdrawal'),
    sent: page => callsTo(page, '/transactions/withdraw', 'POST'),
  },
  'to the question whether to skip an instalment skips none': {
    async go(page) {
      // Here the answer lies where the question was asked.
      await page.setViewportSize({width: 360, height: 800});
      const devtools = await page.context().newCDPSession(page);
      // Together with the window's size, the insets decide where both buttons lie. With other
      // values they may no longer overlap, and comesTo would wait in vain.
      await devtools.send('Emulation.setSafeAreaInsetsOverride', {insets: {top: 28, bottom: 48}});
      await logIn(page, '9000000013');
      await press(page, 'button-all-transactions');
      // The pattern uses \s because the gap after the rupee sign may be a non-breaking space,
      // which a plain space wouldn't match.
      await visible(page, /^card-transactions-/)
        .filter({hasText: /₹\s4,100/})
        .first()
        .click();
    },
    tapped: page => button(page, 'Skip or Cancel Transaction'),
    next: page => button(page, 'Skip Installment'),
    sent: page => callsTo(page, '/cancel'),
  },
  'to the tax declaration doesn’t submit it': {
    async go(page) {
      await logIn(page, '9000000003');
      await button(page, 'Complete Signup').click();
      await press(page, 'button-minor-details');
      await visible(page, 'textinput-enter-father-name').fill('Ravi Iyer');
      await choosePersonalFacts(page);
      await press(page, 'button-kyc-details');
      await visible(page, 'button-basic-details').waitFor();
      // Waits for the previous form to leave before the next one is filled in.
      await expect(visible(page, 'button-kyc-details')).toHaveCount(0);
      await visible(page, 'textinput-enter-name').fill('Pune');
      for (const choice of ['India', 'Business Income', '1 - 5 Lacs']) await tag(page, choice);
    },
    tapped: page => visible(page, 'button-basic-details'),
    next: page => visible(page, 'button-fatca-info-continue'),
    // Other steps of the registration post to the same address, so only the calls that carry this
    // context count.
    sent: async page =>
      (await callsTo<{context: string}>(page, '/registrations')).filter(
        ({body}) => body?.context === 'PEP and Tax residency',
      ),
  },
};

for (const [what, {go, tapped, next, sent}] of Object.entries(roads))
  test(`a double tap on the way ${what}`, async ({page}) => {
    await go(page);
    // Measured before the first tap, because the button is gone afterwards.
    const place = await middleOf(tapped(page));
    await read(page);
    await page.touchscreen.tap(...place);
    await comesTo(place, next(page));
    // This tap lands on the next button and must have no effect.
    await page.touchscreen.tap(...place);
    // A deliberate press has to work. Had the tap before it acted too, there would be two calls,
    // or no button left to press.
    await next(page).click();
    await expect.poll(() => sent(page)).toHaveLength(1);
  });

test('whoever has just chosen a way to pay can go on at once', async ({page}) => {
  await logIn(page, '9000000004');
  await invest(page, 'vikram', 'One Time', 8000);
  await press(page, 'test-more-payment-options');
  // Both places are measured in advance, because choosing Net Banking changes the lower button
  // from Continue to Open Netbanking, and the second tap should follow without delay.
  const netBanking = await middleOf(row(page, 'Net Banking'));
  const goOn = await middleOf(button(page, 'Continue'));
  await read(page);
  await page.touchscreen.tap(...netBanking);
  await comesTo(goOn, button(page, 'Open Netbanking'));
  await page.touchscreen.tap(...goOn);
  await page.frameLocator('iframe').getByRole('button', {name: 'Succeed'}).waitFor();
  // The order must have been placed by that one quick tap, and only once.
  expect(await orders(page)).toHaveLength(1);
});
