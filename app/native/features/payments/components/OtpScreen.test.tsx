import {createAsyncThunk} from '@reduxjs/toolkit';
import {act, fireEvent, screen} from '@testing-library/react';
import {type ComponentProps, useState} from 'react';
import {dispatch, getState} from '#/state/store';
import {renderScreen} from '#/testing/renderScreen';
import {OtpScreen} from './OtpScreen';

const contacts = {numberForOtp: '9000000001', emailForOtp: 'family@example.com'};
const sentTo: string[] = [];

async function show(props: Partial<ComponentProps<typeof OtpScreen>>) {
  sentTo.length = 0;
  const send = () => sentTo.push(getState().otp.emailOrPhoneForOtp);
  await renderScreen('retry', () => (
    <OtpScreen {...contacts} otp="" setOTP={() => {}} sendOtpCall={send} onContinue={() => {}} {...props} />
  ));
}

const isDisabled = (testId: string) => screen.getByTestId(testId).getAttribute('aria-disabled') === 'true';

afterEach(() => jest.useRealTimers());

test('a code is sent only to a channel that was chosen and can be reached', async () => {
  await show({showOtpChannel: true, blockNumberOTP: true, defaultChannel: 'phone_number'});
  fireEvent.click(screen.getByText('SMS not supported'));
  expect(isDisabled('button-select-otp-channel')).toBe(true);
  fireEvent.click(screen.getByText('Get OTP via Email'));
  expect(sentTo).toEqual([]);
  fireEvent.click(screen.getByText('Get OTP'));
  expect(sentTo).toEqual(['family@example.com']);
});

test('without the list the code goes out at once, and again after thirty seconds', async () => {
  jest.useFakeTimers();
  await show({defaultChannel: 'phone_number', otp: '12345'});
  expect(isDisabled('button-confirm-order')).toBe(true);
  act(() => jest.advanceTimersByTime(29_000));
  screen.getByText('Resend OTP in 00:01');
  act(() => jest.advanceTimersByTime(1000));
  fireEvent.click(screen.getByText('Resend OTP'));
  screen.getByText('Resend OTP in 00:30');
  expect(sentTo).toEqual(['9000000001', '9000000001']);
});

test('a code that is faster than the answer about it waits for that, and still counts if no other can be sent', async () => {
  jest.useFakeTimers();
  let answer = (_isSent: boolean) => {};
  const sending = createAsyncThunk(
    'test/send',
    () =>
      new Promise<void>((resolve, reject) => {
        answer = isSent => (isSent ? resolve() : reject(new Error()));
      }),
  );
  const onContinue = jest.fn();
  const sendOtpCall = () => dispatch(sending());
  await show({defaultChannel: 'phone_number', otp: '123456', sendOtpCall, onContinue});
  const press = (name: string) => act(async () => fireEvent.click(screen.getByText(name)));
  const answered = (isSent: boolean) => act(async () => answer(isSent));

  await answered(false);
  expect(isDisabled('button-confirm-order')).toBe(true);
  await press('Resend OTP');
  await press('Confirm');
  expect(onContinue).not.toHaveBeenCalled();
  await answered(true);
  expect(onContinue).toHaveBeenCalledTimes(1);

  act(() => jest.advanceTimersByTime(30_000));
  await press('Resend OTP');
  await answered(false);
  await press('Confirm');
  expect(onContinue).toHaveBeenCalledTimes(2);
});

test.each([
  ['gives way to the next code', false, false],
  ['stays if no other code will be taken', true, true],
])('what was wrong with a code %s', async (_, isLocked, isStillTold) => {
  function Refused() {
    const [otp, setOTP] = useState('111111');
    const [error, setError] = useState('Invalid OTP');
    return (
      <OtpScreen
        {...{otp, setOTP, error, isCTADisabled: isLocked, defaultChannel: 'phone_number', ...contacts}}
        clearErrors={() => setError('')}
        sendOtpCall={() => {}}
        onContinue={() => {}}
      />
    );
  }
  await renderScreen('retry', Refused);
  fireEvent.change(screen.getByLabelText('Digit 6 of 6'), {target: {value: '12'}});
  expect(screen.getByLabelText<HTMLInputElement>('Digit 1 of 6').value).toBe('2');
  expect(!!screen.queryByText('Invalid OTP')).toBe(isStillTold);
});
