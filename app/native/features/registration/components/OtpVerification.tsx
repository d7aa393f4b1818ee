import {type ReactNode, useEffect, useEffectEvent, useRef, useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvOtpInput} from '#/components/primary/vantile/inputs/KvOtpInput';
import type {OtpHandle} from '#/components/primary/vantile/inputs/OTPInputView';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useSteady} from '#/components/primary/vantile/useSteady';
import {useCountdown} from '#/components/useCountdown';
import {OTP_FIELDS, RESEND_OTP_TIMER} from '#/domain/accountConstants';
import {isNumberOnly} from '#/domain/validators';
import {commonEvents} from '#/services/analytics/events';
import {useOnMount} from '#/state/hooks';
import {asPress} from '#/state/presses';

export const OTP_SUBMIT_BUTTON_ID = 'otp-submit-button';

type Props = {
  heading?: string;
  title?: string;
  /** Says where the code was sent. */
  subTitle?: ReactNode;
  otp: string;
  /** The message under the cells; empty for none. */
  error: string;
  /** Gets the whole code at every change. */
  setOTP: (code: string) => void;
  sendOtpCall: () => void;
  resendOtpCall?: () => void;
  onContinue: () => void;
  buttonLabel: string;
  /** The first code is on its way already. */
  isOtpSent?: boolean;
  eventAttributes?: Record<string, unknown>;
  isLoading?: boolean;
  disableResendOTPBtn?: boolean;
  shouldReadOtpFromSms?: boolean;
  shouldNotAllowResendOtp?: boolean;
  /** Puts the cursor into the first cell though the code was sent before. */
  shouldFocus?: boolean;
  emailOrPhone?: string;
};

/** Asks for the code that was sent to a contact. Sending and checking it is the caller's. */
export function OtpVerification({
  heading,
  title,
  subTitle,
  otp,
  error,
  setOTP,
  sendOtpCall,
  resendOtpCall,
  onContinue,
  buttonLabel,
  isOtpSent = false,
  eventAttributes,
  isLoading = false,
  disableResendOTPBtn = false,
  shouldReadOtpFromSms = false,
  shouldNotAllowResendOtp = false,
  shouldFocus = false,
}: Props) {
  const cells = useRef<OtpHandle>(null);

  const typed = useRef(otp);
  useEffect(() => {
    typed.current = otp;
  }, [otp]);

  // The keyboard comes up only once the screen has settled. Whoever is typing already isn't thrown back to the first cell.
  const focus = () =>
    setTimeout(() => {
      if (!typed.current) cells.current?.focusField(0);
    }, 300);

  useOnMount(() => {
    if (eventAttributes) commonEvents.otp.onLoad('Enter OTP PV', eventAttributes);
  });

  const sendFirstCode = useEffectEvent(() => void asPress(async () => sendOtpCall()));
  useEffect(() => {
    if (!isOtpSent) sendFirstCode();
    if (!isOtpSent || shouldFocus) focus();
  }, [isOtpSent, shouldFocus]);

  const resend = useSteady(() => {
    if (eventAttributes) commonEvents.otp.onClick('Resend OTP Click', eventAttributes);
    focus();
    asPress(async () => resendOtpCall?.());
  });

  return (
    <AppLayout
      screenHeading={heading}
      title={title}
      keyboardAwareScrollView
      footerSection={
        <View>
          <Resend
            error={error}
            isOffered={!shouldNotAllowResendOtp}
            isDisabled={disableResendOTPBtn}
            onPress={resend}
          />
          <KvFooterButton
            buttonActions={[
              {
                label: buttonLabel,
                testID: OTP_SUBMIT_BUTTON_ID,
                onPress: onContinue,
                isLoading,
                disabled: otp.length !== OTP_FIELDS || error !== '' || !isNumberOnly(otp),
              },
            ]}
          />
        </View>
      }
    >
      <View style={[atomicStyles.px8, atomicStyles.pb20]}>{subTitle}</View>
      <KvOtpInput
        otpRef={cells}
        otp={otp}
        pinCount={OTP_FIELDS}
        confirmationCodeChangeHandler={setOTP}
        shouldReadOtpFromSms={shouldReadOtpFromSms}
        suggestMsg={error !== '' && <InputInfo message={error} />}
      />
    </AppLayout>
  );
}

type ResendProps = {error: string; isOffered: boolean; isDisabled: boolean; onPress: () => void};

function Resend({error, isOffered, isDisabled, onPress}: ResendProps) {
  const [seconds, restart] = useResendTimer(error);
  if (!isOffered) return null;
  return (
    <View style={[atomicStyles.alignItemsCenter, atomicStyles.pb16]}>
      {seconds > 0 ? (
        <KvSize15Weight440 color={TypographyColors.weak}>
          Resend OTP in 00:{String(seconds).padStart(2, '0')}
        </KvSize15Weight440>
      ) : (
        <KvPressable
          role="button"
          testID="button-resend-otp"
          disabled={isDisabled}
          onPress={() => {
            restart();
            onPress();
          }}
        >
          <KvSize15Weight520 color={TypographyColors[isDisabled ? 'weak' : 'primary']}>
            Resend OTP
          </KvSize15Weight520>
        </KvPressable>
      )}
    </View>
  );
}

/** The seconds until the code can be sent again: at once when a message shows up. */
function useResendTimer(error: string) {
  const [seconds, setSeconds] = useCountdown(error ? 0 : RESEND_OTP_TIMER);
  const [lastError, setLastError] = useState(error);
  if (error !== lastError) {
    setLastError(error);
    if (error) setSeconds(0);
  }

  return [seconds, () => setSeconds(RESEND_OTP_TIMER)] as const;
}
