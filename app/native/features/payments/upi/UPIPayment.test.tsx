import {act, fireEvent, screen} from '@testing-library/react';
import type {IsCurrent} from '#/state/guard';
import {renderScreen} from '#/testing/renderScreen';
import {UPIPayment} from './UPIPayment';

let mockVerify = () => {};
jest.mock('./verification', () => ({
  verifyUpiId: (_investor: string, _address: string, isCurrent: IsCurrent) =>
    new Promise(resolve => {
      mockVerify = () => resolve(isCurrent());
    }),
}));

const onPay = jest.fn();

const Payment = () => (
  <UPIPayment
    investorId="member-gopal"
    investment={{investmentInstrument: 'SIP', investingAmount: 5000, investorName: 'Gopal'}}
    plan={{goal_plan: false}}
    showNomineeOtp={false}
    isBusy={false}
    onPay={onPay}
  />
);

test('closing the sheet while the UPI id is being verified orders nothing', async () => {
  await renderScreen('payment_wizard', Payment);
  async function verify({isClosed}: {isClosed: boolean}) {
    fireEvent.click(screen.getByTestId('intent-upi-btn'));
    fireEvent.change(await screen.findByTestId('custom-upi-input'), {target: {value: 'gopal@konkan'}});
    fireEvent.click(screen.getByTestId('get-upi-request-button'));
    if (isClosed) fireEvent.keyDown(document.body, {key: 'Escape'});
    await act(async () => mockVerify());
  }
  await verify({isClosed: true});
  expect(onPay).not.toHaveBeenCalled();
  await verify({isClosed: false});
  expect(onPay).toHaveBeenCalledWith('upi');
});
