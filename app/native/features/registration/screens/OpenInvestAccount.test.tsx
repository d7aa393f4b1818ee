/*
 * Opens the account screen three times as somebody coming back, and checks when the sheet about a
 * found KYC appears. The saved records stay the same while the KYC status, and then the typed PAN,
 * change.
 */
import {cleanup, fireEvent, screen} from '@testing-library/react';
import {renderScreen} from '#/testing/renderScreen';
import {OpenInvestAccount} from './OpenInvestAccount';

jest.mock('../api');
// The KYC vendor is switched on: for an investor with a verified address the PAN step then stays due, though their KYC was found.
jest.mock('#/services/remoteConfig', () => ({getRemoteValue: () => true}));

const EMAIL = {
  contact_type: 'email',
  communication_id: 'a@example.com',
  is_primary: true,
  verified_at: '2026-01-01',
};
/**
 * By default the status is approved and the PAN and date shown are the saved ones, so the screen
 * may report the KYC as found.
 */
const open = (status = 'approved') =>
  renderScreen('open_invest_account', OpenInvestAccount, {
    params: {isBackNavigation: true},
    state: {
      signUp: {
        memberId: 'm1',
        kycStatusResponse: {kind: 'kyc', status},
        registrationResponse: [
          {kind: 'member', id: 'm1', is_primary: true, date_of_birth: '1990-12-27', kyc_status: status},
          {kind: 'pan', account_number: 'ABCPE1234F', kyc_details_fetched_at: '2026-01-01'},
          {kind: 'product_account', registration_status: 'initiated'},
          {kind: 'contact', items: [EMAIL]},
        ],
      },
    },
  });
const FOUND = 'Your KYC information has been fetched';

test('whoever comes back sees that the KYC was found, but not for a PAN typed or refused since', async () => {
  await open('on_hold');
  expect(screen.queryByText(FOUND)).toBeNull();
  // Unmounting first keeps the queries from finding two screens at once.
  cleanup();
  await open();
  expect(await screen.findByText(FOUND)).toBeTruthy();
  const field = screen.getByTestId('textinput-open-invest-account-pan');
  // The new PAN has the full length but differs from the saved ABCPE1234F.
  fireEvent.change(field, {target: {value: 'ABCPE4321F'}});
  cleanup();
  await open();
  // The typed PAN has outlived the unmount, so the missing sheet comes from the comparison with
  // the saved PAN.
  expect(screen.getByDisplayValue('ABCPE4321F')).toBeTruthy();
  expect(screen.queryByText(FOUND)).toBeNull();
});
