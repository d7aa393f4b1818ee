import {useState} from 'react';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {RESEND_OTP_COUNT} from '#/domain/accountConstants';
import {isNumberOnly} from '#/domain/validators';
import {OtpVerification} from '#/features/registration/components/OtpVerification';
import {guardPerson} from '#/state/guard';
import {useOnMount} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {externalInvestmentEvents} from '../events';
import {callCasOtp, externalInvestmentActions} from '../externalInvestmentSlice';
import type {FundRequest} from '../importing/useFundRequest';

type Props = {request: FundRequest; onConfirmed: () => void};

const logView = () =>
  externalInvestmentEvents.onLoad.externalInvestmentLoad('Enter OTP PV', {
    otp_channel: 'phone',
    otp_context: 'track',
  });

/** Asks for MF Central's one-time password. */
export function FundOtpStep({request, onConfirmed}: Props) {
  const dispatch = useAppDispatch();
  const {
    casOtpError,
    casRequestError,
    casRequestOtpRef: client_ref_no,
  } = useAppSelector(state => state.externalInvestment);
  const [otp, setOtp] = useState('');
  const [resendCount, setResendCount] = useState(0);
  useOnMount(() => void logView());

  function change(code: string) {
    setOtp(code);
    dispatch(externalInvestmentActions.resetCasError());
  }

  const [resend, isResending] = useOnePress(async () => {
    change('');
    setResendCount(resendCount + 1);
    const {meta} = await request.ask();
    if (meta.requestStatus === 'fulfilled') logView();
  });

  const [confirm, isConfirming] = useOnePress(async () => {
    const isCurrent = guardPerson();
    const answer = await dispatch(callCasOtp({otp, client_ref_no}));
    // The import has begun by now, even if the investor has gone back.
    if (isCurrent() && callCasOtp.fulfilled.match(answer)) onConfirmed();
  });

  return (
    <OtpVerification
      title="Enter OTP"
      subTitle={
        <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
          Import your mutual funds by entering the OTP sent to{' '}
          <KvSize15Weight520>
            {request.kind === 'mobile' ? `+91 ${request.contact}` : request.contact}
          </KvSize15Weight520>
        </KvSize15Weight440>
      }
      otp={otp}
      setOTP={change}
      error={otp && !isNumberOnly(otp) ? 'Invalid OTP' : casOtpError || casRequestError}
      isOtpSent
      shouldFocus
      sendOtpCall={resend}
      resendOtpCall={resend}
      disableResendOTPBtn={resendCount >= RESEND_OTP_COUNT || isConfirming}
      buttonLabel="Confirm"
      isLoading={isConfirming || isResending}
      onContinue={confirm}
    />
  );
}
