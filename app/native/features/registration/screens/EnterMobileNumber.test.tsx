import {act, fireEvent, render, screen} from '@testing-library/react';
import type {ComponentProps} from 'react';
import {PortalProvider} from 'react-native-teleport';
import {Provider} from 'react-redux';
import {checkUserHasCredentials, updateUserDetailsApi} from '#/features/portfolio/api';
import {profileSendOtpApi} from '#/features/profile/api';
import {HttpRequest} from '#/services/client';
import {store} from '#/shell/store';
import {answerRegistration} from '#/testing/answerRegistration';
import {updateRegistrationDetails} from '../api';
import {EnterMobileNumber} from './EnterMobileNumber';

const mockOpenNextStep = jest.fn();
const mockNavigation = {isFocused: () => true, setOptions: jest.fn(), navigate: jest.fn()};

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
  useIsFocused: () => true,
  useFocusEffect: () => {},
}));
jest.mock('../hooks/useSignupBack', () => ({useSignupBack: () => {}}));
jest.mock('../hooks/useNextStep', () => ({useNextStep: () => mockOpenNextStep}));
jest.mock('../api');
jest.mock('#/features/portfolio/api');
jest.mock('#/features/profile/api');

const props = {navigation: mockNavigation, route: {}} as unknown as ComponentProps<typeof EnterMobileNumber>;
const records = (emailVerifiedAt: string | null) => [
  {kind: 'member', id: 'm1'},
  {
    kind: 'contact',
    items: [
      {
        contact_type: 'email',
        communication_id: 'asha@example.com',
        is_primary: true,
        verified_at: emailVerifiedAt,
      },
      {contact_type: 'mobile_number', communication_id: '9876543210', region_code: '91', is_primary: true},
    ],
  },
];

const settle = () => act(() => jest.advanceTimersByTimeAsync(600));
const field = () => screen.getByTestId<HTMLInputElement>('numinput-signup-mobile');
const digits = () => screen.getAllByTestId<HTMLInputElement>('numinput-otp');
const typeCode = (value: string) => fireEvent.change(digits()[0] as HTMLElement, {target: {value}});
const press = (name: string) => fireEvent.click(screen.getByRole('button', {name}));

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(profileSendOtpApi).mockResolvedValue({status: 200, data: {data: {otp: {txn_id: 'txn'}}}});
  jest.mocked(checkUserHasCredentials).mockRejectedValue({status: 404});
  jest.mocked(updateRegistrationDetails).mockResolvedValue({
    status: 200,
    data: {data: records('2026-01-01') as never},
  });
  jest.spyOn(HttpRequest, 'refreshSession').mockResolvedValue({success: {}});
  answerRegistration(records(null));
  render(
    <Provider store={store}>
      <PortalProvider>
        <EnterMobileNumber {...props} />
      </PortalProvider>
    </Provider>,
  );
});
afterEach(() => jest.useRealTimers());

test('a code that is faster than the answer to its sending is checked with the right transaction', async () => {
  const late = {status: 200, data: {data: {otp: {txn_id: 'late'}}}};
  jest
    .mocked(profileSendOtpApi)
    .mockImplementationOnce(() => new Promise(resolve => setTimeout(resolve, 1000, late)));
  jest.mocked(updateUserDetailsApi).mockRejectedValueOnce({status: 422});
  press('Continue');
  await settle();
  typeCode('123456');
  await settle();
  expect(jest.mocked(updateUserDetailsApi).mock.lastCall?.[0].data).toContainEqual(
    expect.objectContaining({otp: '123456', txn_id: 'late'}),
  );
});

test('a wrong code can be typed again, and once the e-mail is verified the same screen asks for the number', async () => {
  expect(field().value).toBe('asha@example.com');
  press('Continue');
  await settle();
  jest.mocked(updateUserDetailsApi).mockRejectedValueOnce({
    status: 422,
    data: {error: {code: 422, errors: [{message: 'Incorrect OTP. Please try again.'}]}},
  });
  typeCode('111111');
  await settle();
  expect(screen.getByRole('alert').textContent).toContain('Incorrect OTP. Please try again.');
  expect(mockOpenNextStep).not.toHaveBeenCalled();

  jest.mocked(updateUserDetailsApi).mockResolvedValueOnce({status: 200, data: {data: {}}});
  typeCode('123456');
  await settle();
  expect(jest.mocked(updateUserDetailsApi).mock.lastCall?.[0].data).toEqual([
    {kind: 'contact', communication_id: 'asha@example.com', contact_type: 'email', is_primary: true},
    {kind: 'otp', otp: '123456', otp_scope: 'verify_new_contact', txn_id: 'txn'},
  ]);
  expect(mockOpenNextStep).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Enter your mobile number')).toBeTruthy();
  expect(field().value).toBe('9876543210');

  press('Continue');
  await settle();
  expect(
    digits()
      .map(({value}) => value)
      .join(''),
  ).toBe('');
  expect(store.getState().loader.isLoaderVisible).toBe(false);
});
