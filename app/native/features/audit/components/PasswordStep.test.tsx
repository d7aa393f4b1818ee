/*
 * Checks that a failed resend leaves the earlier transaction usable: the first request gets an id,
 * the second is rejected, and the digits must still go out with the id 'first'.
 */
import {act, fireEvent, screen} from '@testing-library/react';
import {renderScreen} from '#/testing/renderScreen';
import {WithdrawOtp} from './PasswordStep';

/**
 * Taken in order, one for each request; `undefined` becomes a rejection below. Jest lifts
 * `jest.mock` above this line and lets its factory refer to outer variables only if their names
 * begin with `mock`.
 */
const mockAnswers = [{data: {txn_id: 'first'}}, undefined];
jest.mock('#/features/payments/api', () => ({
  ...jest.requireActual<object>('#/features/payments/api'),
  instructionsOtpApi: async () => mockAnswers.shift() ?? Promise.reject(new Error('lost')),
}));

afterEach(() => jest.useRealTimers());

test('if no other password can be sent, the one before still confirms the order', async () => {
  jest.useFakeTimers();
  const onEntered = jest.fn(async () => {});
  const contacts = {mobile: '9000000001'} as Parameters<typeof WithdrawOtp>[0]['communicationDetails'];
  await renderScreen('retry', () => (
    <WithdrawOtp communicationDetails={contacts} scopeFor={() => 'scope'} onEntered={onEntered} />
  ));
  const press = (name: string) => act(async () => fireEvent.click(screen.getByText(name)));
  await press('Get OTP via Mobile');
  await press('Get OTP');
  // Thirty seconds have to pass before the test can press Resend.
  act(() => jest.advanceTimersByTime(30_000));
  await press('Resend OTP');
  screen.getByText('Failed to send otp');
  fireEvent.change(screen.getByLabelText('Digit 1 of 6'), {target: {value: '123456'}});
  await press('Continue');
  expect(onEntered).toHaveBeenCalledWith(expect.objectContaining({otp: 123456, txn_id: 'first'}));
});
