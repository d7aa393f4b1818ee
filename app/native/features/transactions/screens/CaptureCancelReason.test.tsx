import {fireEvent, screen} from '@testing-library/react';
// Loaded ahead, so that the sheet opens at once.
import '#/components/overlay/SheetPanel';
import {renderScreen} from '#/testing/renderScreen';
import {CaptureCancelReason} from './CaptureCancelReason';

const ownFunds = (worth: number) => {
  const row = {product_group: 'MUTUAL_FUNDS', managed_by: 'KOVANTRA', current_value: `${worth}`};
  return {version: 1, lead_id: 'lead', financial: {investments: {product_group_managed_by: [row]}}};
};

const render = (fee_mode: string, current_value: number) =>
  renderScreen('capture_cancel_reason', CaptureCancelReason, {
    params: {offering: 'debt', transactionId: 't', instructionId: 'i', investorId: 'member', fee_mode},
    state: {uds: {investmentSummaryResponse: ownFunds(current_value)}},
  });

const press = (words: string) => fireEvent.click(screen.getByText(words));

test('an investor in regular funds is offered the direct plan, from a lakh on', async () => {
  const {opened} = await render('distribution', 100_000);
  press('Others');
  expect(screen.queryByTestId('other-cancel-reason')).toBeNull();
  fireEvent.click(await screen.findByText('Explore Direct Benefits'));
  expect(opened).toMatchObject([{name: 'pricing_page', params: {member_id: 'member', plan: 'distribution'}}]);
});

test.each([
  ['distribution', 99_999],
  ['advisory', 500_000],
])('%s with %i is asked for the reason, and another choice drops what was typed', async (mode, wealth) => {
  await render(mode, wealth);
  const box = () => screen.getByTestId<HTMLTextAreaElement>('other-cancel-reason');
  press('Others');
  fireEvent.change(box(), {target: {value: 'Too dear'}});
  press('Goal Achieved');
  press('Others');
  expect(box().value).toBe('');
});
