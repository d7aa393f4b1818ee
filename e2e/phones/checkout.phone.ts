import {AccessibilityInfo} from 'react-native';
import Razorpay from 'react-native-razorpay';
import {enterAmount, expectOneOrder, succeedOnPage, tellService} from './paying';
import {app, button, id, loggedIn, press, row, text, typeCode, until} from './phone';

loggedIn('9000000008');

test('an investment is confirmed by the password and paid in the gateway’s own checkout, and each step is told', async () => {
  const tell = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  const checkout = jest.mocked(Razorpay.open).mockImplementation(async ({order_id}) => {
    await tellService(`checkout/${order_id}/success`);
    return {razorpay_payment_id: 'pay-1'};
  });
  app.open('invest_mf', {
    investorId: 'member-divya',
    productAccountId: 'account-member-divya',
    offeringCode: 'debt',
    flow: 'invest',
  });
  await enterAmount('One Time', 9000);
  await press(id('FUND_SPLIT_PRIMARY'));
  await press(id('button-choose-a-payment-mode'));
  await press(id('test-more-payment-options'));
  await press(row('Net Banking'));
  await press(button('Open Netbanking'));
  await press(row('Get OTP via Email'));
  await press(button('Get OTP'));
  await typeCode();
  await press(button('Confirm'));
  await succeedOnPage();
  await until(text('Money transfer requested'));
  expect(checkout.mock.calls).toMatchObject([[{amount: 900_000}]]);
  await expectOneOrder('member-divya', 9000, 'immediate');
  const titles = [
    'Short Term Money',
    'Complete investment details',
    'Verification required',
    'OTP Verification',
  ];
  expect(tell.mock.calls.map(([words]) => words)).toEqual(titles);
});
