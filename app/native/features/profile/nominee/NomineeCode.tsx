import {useState} from 'react';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {NOMINEE} from '#/domain/accountConstants';
import {isNumberOnly} from '#/domain/validators';
import {OtpVerification} from '#/features/registration/components/OtpVerification';
import {type RequestFailure, reasonOf} from '#/services/requestThunk';
import {useOnePress} from '#/state/useGuard';
import {verifyNftOtp} from '../changeRequests/api';
import {NFT_FAILED} from '../constants';

type Props = {requestId: string; email?: string; onConfirmed: () => void};

/** The service sent the code when the request was submitted, and sends no other. */
export function NomineeCode({requestId, email, onConfirmed}: Props) {
  const [otp, setOtp] = useState('');
  const [error, setError] = useState('');

  const [verify, isVerifying] = useOnePress(() =>
    verifyNftOtp({
      nft_id: requestId,
      data: {api_version: '1.0', context: `Verify OTP for ${NOMINEE} NFT`, data: {otp}},
    }).then(
      ({data}) => {
        setOtp('');
        return data.data.otp?.required ? undefined : onConfirmed;
      },
      (failure: RequestFailure) => {
        // Without an answer the same code may be sent once more.
        if (failure.status) setError(reasonOf(failure, NFT_FAILED));
      },
    ),
  );

  return (
    <OtpVerification
      title="Enter OTP"
      subTitle={
        <KvSize15Weight520 isParagraph color={TypographyColors.weak}>
          Verify your email by entering the OTP sent on{' '}
          <KvSize15Weight440 isParagraph>{email}</KvSize15Weight440>
        </KvSize15Weight520>
      }
      otp={otp}
      error={error}
      setOTP={code => {
        setOtp(code);
        setError(code === '' || isNumberOnly(code) ? '' : 'Incorrect OTP');
      }}
      isOtpSent
      sendOtpCall={() => {}}
      shouldNotAllowResendOtp
      shouldFocus
      buttonLabel="Continue"
      isLoading={isVerifying}
      onContinue={verify}
    />
  );
}
