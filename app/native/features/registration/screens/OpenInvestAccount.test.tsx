import {cleanup, fireEvent, screen} from '@testing-library/react';
import {renderScreen} from '#/testing/renderScreen';
import {OpenInvestAccount} from './OpenInvestAccount';

jest.mock('../api');

const open = (kyc_status = 'approved') =>
  renderScreen('open_invest_account', OpenInvestAccount, {
    params: {isBackNavigation: true},
    state: {
      signUp: {
        memberId: 'm1',
        registrationResponse: [
          {kind: 'member', id: 'm1', date_of_birth: '1990-12-27', kyc_status},
          {kind: 'pan', account_number: 'ABCPE1234F', kyc_details_fetched_at: '2026-01-01'},
        ],
      },
    },
  });
const FOUND = 'Your KYC information has been fetched';

test('whoever comes back sees that the KYC was found, but not for a PAN typed or refused since', async () => {
  await open('on_hold');
  expect(screen.queryByText(FOUND)).toBeNull();
  cleanup();
  await open();
  expect(await screen.findByText(FOUND)).toBeTruthy();
  const field = screen.getByTestId('textinput-open-invest-account-pan');
  fireEvent.change(field, {target: {value: 'ABCPE4321F'}});
  cleanup();
  await open();
  expect(screen.getByDisplayValue('ABCPE4321F')).toBeTruthy();
  expect(screen.queryByText(FOUND)).toBeNull();
});
