import {act, fireEvent, render, screen} from '@testing-library/react';
// Import the panel first, so that the sheet opens without loading it.
import '#/components/overlay/SheetPanel';
import {renderScreen} from '#/testing/renderScreen';
import {PRICING_PLANS_BENEFITS} from '../pricingContent';
import {PricingPageModal} from './PricingPageModal';
import {PricingTable} from './PricingTable';

test('the table shows eight rows, and all of them after a press', () => {
  render(<PricingTable tableData={PRICING_PLANS_BENEFITS} />);
  expect(screen.queryByText('Tax planning')).toBeNull();
  fireEvent.click(screen.getByText('View all benefits'));
  screen.getByText('Dedicated Advisor');
  expect(screen.queryByText('View all benefits')).toBeNull();
});

test('the present plan can’t be chosen again, and the direct one leads to the member’s next step', async () => {
  const members = [{id: 'asha', advisory_agreement_signed_at: '2020-01-01'}];
  const subscription = {fee_mode: 'distribution', subscription_code: 'regular'};
  const {opened} = await renderScreen(
    'labs',
    () => <PricingPageModal showPricingPageModal setShowPricingPageModal={() => {}} />,
    {
      state: {user: {userDetailsResponse: {id: 'user', lead_id: 'lead', members, subscription}}},
    },
  );
  expect((await screen.findByTestId('label-continue-with-plan')).getAttribute('aria-disabled')).toBe('true');
  fireEvent.click(screen.getByRole('radio', {name: /Direct/}));
  await act(async () => void fireEvent.click(screen.getByText('Continue with Direct Plan')));
  expect(opened).toMatchObject([{name: 'pricing_payment_page', params: {plan: 'Direct', member_id: 'asha'}}]);
});
