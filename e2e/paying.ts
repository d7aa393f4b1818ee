import {button, text} from './finding';
import {back, callsTo, expect, open, type Page, retype, rupeesOf, visible} from './walk';

type Password = {otp?: number; contact_detail?: string; otp_channel?: string};

type Order = {
  investor_id: string;
  offering: string;
  instruction: {
    payment_type: string;
    frequency: string;
    start_date: string;
    /** The second instalment, where the first is paid by hand. */
    sip_start_date?: string;
    investment_otp: Password;
    funds_splits: {amount: number; funds_split: {amount: number}[]}[];
  };
};

type PaymentStart = {
  payment_method_type: string;
  investmentAmount: number;
  callback_url: string;
  investor_vpa_uuid?: string;
};

export const orders = (page: Page) => callsTo<Order>(page, '/v5/instructions', 'POST');
export const paymentStarts = (page: Page) => callsTo<PaymentStart>(page, '/payments/initiate');

export const row = (page: Page, title: string) =>
  page.getByRole('radio').filter({has: page.getByText(title, {exact: true}), visible: true});

/** Answers on the page of the bank, the gateway or the exchange. */
export const answerBank = (page: Page, name: 'Succeed' | 'Fail') =>
  page.frameLocator('iframe').getByRole('button', {name}).click();

/** Presses a button twice at once, before it can be drawn as busy. */
export async function pressTwice(page: Page, name: string | RegExp) {
  await button(page, name).click({trial: true});
  await button(page, name).evaluate((element: HTMLElement) => {
    element.click();
    element.click();
  });
}

export const rising = (amounts: number[]) => amounts.toSorted((a, b) => a - b);
export const amountField = (page: Page) => visible(page, 'input-investment-type');

export async function enterAmount(page: Page, type: string, amount: number) {
  await row(page, type).click();
  await retype(amountField(page), amount);
  await visible(page, 'button-continue').last().click();
}

/** The amount for each fund, as the last step shows it. */
export async function fundsOnScreen(page: Page) {
  await button(page, /View \d Funds?$/).click();
  await visible(page, 'fund-base-card').first().waitFor();
  const amounts = (await visible(page, 'fund-base-card').allInnerTexts()).map(rupeesOf);
  await back(page);
  await expect(visible(page, 'bottomsheet-fund-details')).toHaveCount(0);
  return rising(amounts);
}

/** Goes through the invest wizard, up to the choice of how to pay. */
export async function invest(
  page: Page,
  member: string,
  type: 'SIP' | 'One Time',
  amount: number,
  offeringCode = 'debt',
) {
  await open(page, 'invest_mf', {
    investorId: `member-${member}`,
    productAccountId: `account-member-${member}`,
    offeringCode,
    flow: 'invest',
  });
  await enterAmount(page, type, amount);
  await visible(page, 'FUND_SPLIT_PRIMARY').click();
  await visible(page, 'button-choose-a-payment-mode').click();
  await visible(page, 'text-payment-name').waitFor();
}

/** Selects a way to pay, and opens the further ones first if it is among them. */
export async function payBy(page: Page, title: string) {
  await visible(page, 'text-payment-name').waitFor();
  if (!(await row(page, title).count())) await visible(page, 'test-more-payment-options').click();
  await row(page, title).click();
}

/** Checks that exactly one order was sent, with these details, and that its funds add up to the amount. */
export async function expectOneOrder(
  page: Page,
  member: string,
  amount: number,
  terms: Partial<Order['instruction']>,
) {
  const sent = await orders(page);
  expect(sent.map(({body}) => body)).toMatchObject([
    {investor_id: `member-${member}`, instruction: {...terms, funds_splits: [{amount}]}},
  ]);
  const funds = sent[0]?.body.instruction.funds_splits[0]?.funds_split ?? [];
  expect(funds.reduce((sum, fund) => sum + fund.amount, 0)).toBe(amount);
}

/** Waits until the wizard ends on the transaction's page, and that page shows these words. */
export async function endsOn(page: Page, words: string | RegExp) {
  // After a UPI request the app itself waits for up to seven seconds.
  await expect
    .poll(() => page.evaluate(() => kovantra.route()), {timeout: 40_000})
    .toBe('transaction_details_screen');
  await expect(text(page, words).first()).toBeVisible();
  // While the screen slides in, a press on its "Close" would miss, and the screen below still shows its own button.
  await expect(visible(page, 'back-button')).toHaveCount(1);
}
