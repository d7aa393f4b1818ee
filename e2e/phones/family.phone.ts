import {fireEvent} from '@testing-library/react-native';
import {deleteAsync} from 'expo-file-system/legacy';
import {Alert} from 'react-native';
import {enterAmount, expectOneOrder, succeedOnPage, tellService} from './paying';
import {
  app,
  button,
  field,
  goHome,
  id,
  keyboard,
  loggedIn,
  press,
  row,
  service,
  shows,
  text,
  type,
  typeCode,
  until,
  visit,
} from './phone';
import {endPage} from './systemWebView';

jest.mock('expo-file-system/legacy', () => ({
  ...jest.requireActual('expo-file-system/legacy'),
  cacheDirectory: 'cache/',
  deleteAsync: jest.fn(async () => {}),
}));

loggedIn('9000000001');

/** Goes from home to the choice of how to pay. */
async function invest(kind: 'SIP' | 'One Time', amount: number) {
  const shown = amount.toLocaleString('en-IN');
  await press(button('Invest'));
  await press(row('Core Mutual Fund Portfolio'));
  await press(button('View Kovantra Recommendations'));
  await press(row('Anita Mehta'));
  await press(id('button-continue'));
  await enterAmount(kind, amount);
  await press(button('Skip Personalisation'));
  await press(button(`Invest ₹ ${shown}`));
  await press(id('button-choose-a-payment-mode'));
  await until(text(`${kind} of ₹ ${shown} for Anita Mehta`));
}

test('a SIP is paid by the mandate', async () => {
  await invest('SIP', 12_000);
  await press(row('Bank Mandate'));
  await press(button(/^(Continue|Confirm|Start SIP|Schedule)/));
  await until(text('Transaction Scheduled'));
  await expectOneOrder('member-anita', 12_000, 'automatic');
});

test('an investment is paid on the bank’s page', async () => {
  await invest('One Time', 15_000);
  await press(id('test-more-payment-options'));
  await press(row('Net Banking'));
  await press(button('Open Netbanking'));
  await succeedOnPage(() => tellService('payment/outcome/-/success'));
  await until(text('Money transfer requested'));
  await expectOneOrder('member-anita', 15_000, 'immediate');
});

test('a payment whose page the phone has ended leads to its transaction, and isn’t begun a second time', async () => {
  await invest('One Time', 16_000);
  await press(id('test-more-payment-options'));
  await press(row('Net Banking'));
  await press(button('Open Netbanking'));
  endPage(await until(id('system-web-view')));
  await shows('transaction_details_screen');
  await expectOneOrder('member-anita', 16_000, 'immediate');
});

test('a plan’s checkout that the phone has ended leads back to the plan, which asks whether it is paid', async () => {
  app.open('pricing_payment_page', {member_id: 'member-rohan'});
  await press(button('Continue'));
  const checkout = await until(id('system-web-view'));
  const {searchParams} = new URL(checkout.props.source.uri);
  await fetch(`${service.address}/invest/subscription/paid?lead=${searchParams.get('lead')}`, {
    redirect: 'manual',
  });
  endPage(checkout);
  await shows('pricing_payment_status');
});

test('a part of a plan is withdrawn', async () => {
  await press(button('Withdraw'));
  await press(row('Anita Mehta'));
  await press(id('button-select-product-account'));
  await press(row('Core Mutual Fund Portfolio'));
  await press(id('button-continue-withdraw'));
  fireEvent(await until(id('textinput-withdraw-amount')), 'focus');
  keyboard('Show');
  await type(id('textinput-withdraw-amount'), '12300');
  expect(id('ruler-picker-component')()).toHaveAccessibilityValue({text: '₹12,300'});
  await press(id('button-confirm-amount'));
  keyboard('Hide');
  fireEvent(await until(id('textinput-withdraw-amount')), 'blur');
  await press(id('button-withdraw-amount'));
  await press(id('button-withdraw-fund-split-confirmation'));
  await press(id('button-withdraw-place-order'));
  await press(row(/@/));
  await press(id('button-select-otp-channel'));
  await typeCode();
  await press(id('button-confirm-order'));
  // Units are rounded to three decimals, so the sum may differ by some paise.
  await until(text(/^Withdrawal of ₹ 12,(299|300)\S* for Anita Mehta/));
  const orders = (await service.calls('/transactions/withdraw')).filter(({method}) => method === 'POST');
  expect(orders).toMatchObject([{body: {investor_id: 'member-anita'}}]);
});

test('an open factsheet is all that a screen reader finds', async () => {
  await press(text('Search mutual funds'));
  await press(text(/^(Axis|HDFC|Kotak) .*Fund/));
  await until(id('factsheet'));
  expect(button('Close')).toThrow();
  await press(button('Back'));
  await until(button('Close'));
  await press(text(/^(Axis|HDFC|Kotak) .*Fund/));
  await until(id('factsheet'));
  app.open('accounts');
  await until(button('Logout'));
});

/** These routes end the session or begin a new one, so they are left out. */
const DOORS = ['root', 'home_loader', 'app_intro', 'impersonate'];

test('every route opens', async () => {
  await until(text('My Mutual Fund Wealth'));
  const routes = app.routes().filter(name => !DOORS.includes(name));
  expect(routes).toEqual(expect.arrayContaining(['wealth_tab', 'invest_mf', 'deeplink_container']));
  for (const name of routes) {
    await visit(name);
    await goHome();
  }
});

// The last test, as nobody is logged in after it.
test('logging out removes the person’s documents from the phone', async () => {
  const asked = jest.spyOn(Alert, 'alert').mockReturnValue();
  const restart = jest.spyOn(globalThis.expo, 'reloadAppAsync').mockResolvedValue();
  await press(field('Profile'));
  await press(button('Logout'));
  const answers = asked.mock.lastCall?.[2];
  answers?.find(({text: label}) => label === 'Yes')?.onPress?.();
  await until(() => expect(restart).toHaveBeenCalled());
  const deleted = jest.mocked(deleteAsync).mock.calls.map(([folder]) => folder);
  expect(deleted).toEqual(['cache/saved/', 'cache/DocumentPicker/']);
});
