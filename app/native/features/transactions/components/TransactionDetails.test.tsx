import {fireEvent, screen} from '@testing-library/react';
// Loaded ahead, so that the sheet opens at once.
import '#/components/overlay/SheetPanel';
import {renderScreen} from '#/testing/renderScreen';
import {TransactionDetails} from './TransactionDetails';

jest.mock('#/services/remoteConfig', () => ({
  ...jest.requireActual('#/services/remoteConfig'),
  useRemoteValue: () => true,
}));

test.each([
  ['PORTFOLIO_SCAN', 'Contact Us'],
  ['portfolio_scan', 'Contact Us'],
  ['nse_audit', 'Proceed to Cancel'],
  [null, 'Confirm & Cancel'],
])('whoever cancels an investment with the intent %s reads "%s"', async (intent, answer) => {
  const record = {
    id: 't',
    can_cancel: true,
    transaction_type: 'Investment',
    instruction_type_code: 'one_time',
    instruction: {intent},
  };
  await renderScreen('transaction_details_screen', () => <TransactionDetails record={record} params={{}} />);
  fireEvent.click(screen.getByText('Cancel Transaction'));
  expect(await screen.findByText(answer)).toBeTruthy();
});
