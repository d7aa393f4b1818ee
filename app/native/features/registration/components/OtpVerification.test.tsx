import {act, fireEvent, render, screen} from '@testing-library/react';
import {useState} from 'react';
import {commonEvents} from '#/services/analytics/events';
import {OTP_SUBMIT_BUTTON_ID, OtpVerification} from './OtpVerification';

jest.mock('#/services/analytics/events', () => ({
  commonEvents: {otp: {onLoad: jest.fn(), onClick: jest.fn()}},
}));
jest.mock('#/components/primary/vantile/layout/AppLayout', () => ({
  AppLayout: ({children, footerSection}: Record<string, React.ReactNode>) => (
    <>
      {children}
      {footerSection}
    </>
  ),
}));

const sendOtpCall = jest.fn();
const resendOtpCall = jest.fn();
const onContinue = jest.fn();

function Login(props: Partial<Parameters<typeof OtpVerification>[0]>) {
  const [otp, setOTP] = useState('');
  return (
    <OtpVerification
      otp={otp}
      error={/\D/.test(otp) ? 'Incorrect OTP' : ''}
      setOTP={setOTP}
      sendOtpCall={sendOtpCall}
      resendOtpCall={resendOtpCall}
      onContinue={onContinue}
      buttonLabel="Verify"
      {...props}
    />
  );
}

const wait = (seconds: number) => {
  for (let second = 0; second < seconds; second++) act(() => jest.advanceTimersByTime(1000));
};
const type = (code: string) =>
  fireEvent.change(screen.getAllByTestId('numinput-otp')[0] as HTMLElement, {target: {value: code}});
const submit = () => fireEvent.click(screen.getByTestId(OTP_SUBMIT_BUTTON_ID));

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test('the code is sent once, can be sent again after half a minute, and is handed in when complete', () => {
  render(<Login eventAttributes={{from: 'login'}} />);
  expect(sendOtpCall).toHaveBeenCalledTimes(1);
  screen.getByText('Resend OTP in 00:30');
  wait(21);
  screen.getByText('Resend OTP in 00:09');
  wait(9);
  fireEvent.click(screen.getByTestId('button-resend-otp'));
  expect(resendOtpCall).toHaveBeenCalledTimes(1);
  expect(commonEvents.otp.onClick).toHaveBeenCalledWith('Resend OTP Click', {from: 'login'});
  wait(1);
  screen.getByText('Resend OTP in 00:29');

  type('12345');
  submit();
  expect(onContinue).not.toHaveBeenCalled();
  type('123456');
  submit();
  expect(onContinue).toHaveBeenCalledTimes(1);
  expect(sendOtpCall).toHaveBeenCalledTimes(1);
  expect(commonEvents.otp.onLoad).toHaveBeenCalledTimes(1);
});

test('a message offers a new code at once, and goes without taking the offer back', () => {
  render(<Login />);
  type('12345x');
  screen.getByText('Incorrect OTP');
  submit();
  expect(onContinue).not.toHaveBeenCalled();
  screen.getByTestId('button-resend-otp');
  type('123456');
  expect(screen.queryByText('Incorrect OTP')).toBeNull();
  screen.getByTestId('button-resend-otp');
  expect(commonEvents.otp.onLoad).not.toHaveBeenCalled();
});

test('a caller that sends the code itself also decides about another one', () => {
  const {rerender} = render(<Login isOtpSent error="Too many attempts" disableResendOTPBtn />);
  expect(sendOtpCall).not.toHaveBeenCalled();
  fireEvent.click(screen.getByTestId('button-resend-otp'));
  expect(resendOtpCall).not.toHaveBeenCalled();
  rerender(<Login isOtpSent shouldNotAllowResendOtp />);
  expect(screen.queryByText(/Resend OTP/)).toBeNull();
});
