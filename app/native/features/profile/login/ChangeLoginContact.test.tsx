import {act, fireEvent, screen} from '@testing-library/react';
// Loaded ahead, so that the sheet opens at once.
import '#/components/overlay/SheetPanel';
import {checkUserHasCredentials} from '#/features/portfolio/api';
import {pickOwnNumber} from '#/platform/phoneHint';
import {renderScreen} from '#/testing/renderScreen';
import {profileSendOtpApi} from '../api';
import {UpdateUserEmail} from '../screens/UpdateUserEmail';
import {UpdateUserNumber} from '../screens/UpdateUserNumber';

jest.mock('#/platform/phoneHint', () => ({pickOwnNumber: jest.fn()}));
jest.mock('#/features/portfolio/api');
jest.mock('../api');

test.each([
  ['+91 98111-11111', '9811111111', false],
  ['+1 415 555 0100', '', true],
])('the phone’s own number %s fills the field with "%s"', async (picked, shown, isRefused) => {
  jest.mocked(pickOwnNumber).mockResolvedValue(picked);
  await renderScreen('update_user_number', UpdateUserNumber);
  const field = screen.getByTestId<HTMLInputElement>('textinput-mobile');
  await act(async () => fireEvent.focus(field));
  expect(field.value).toBe(shown);
  expect(screen.queryByText('Enter a valid mobile number') !== null).toBe(isRefused);
});

test('a saved address that was never verified may be another account’s, and tells nothing of one’s own', async () => {
  const emailContact = {communication_id: 'shared@example.com', contact_type: 'email', is_primary: true};
  jest.mocked(profileSendOtpApi).mockResolvedValue({status: 200, data: {data: {otp: {txn_id: 'txn'}}}});
  jest
    .mocked(checkUserHasCredentials)
    .mockResolvedValue({status: 200, data: {data: [{id: 'other', attributes: {has_credential: true}}]}});
  const {store} = await renderScreen('update_user_email', UpdateUserEmail, {
    state: {user: {leadID: 'own', emailContact}},
  });
  await act(async () => fireEvent.click(screen.getByText('Verify')));
  expect(await screen.findByText(/already linked to a different account/)).toBeTruthy();
  expect(store.getState().user.hasCredentials).toBe(false);
});
