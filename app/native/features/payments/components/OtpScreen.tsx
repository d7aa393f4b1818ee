import {isRejected} from '@reduxjs/toolkit';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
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
import {useCountdown} from '#/components/useCountdown';
import {OTP_FIELDS, RESEND_OTP_TIMER} from '#/domain/accountConstants';
import {useOnMount} from '#/state/hooks';
import {asPress} from '#/state/presses';
import {useAppDispatch} from '#/state/store';
import {useGuard, useOnePress} from '#/state/useGuard';
import {otpEvents} from '../events';
import {setEmailOrPhoneForOtp, setOtpChannel} from '../otpSlice';
import {type Channel, channelsOf, OtpChannels} from './OtpChannels';

/** The keyboard comes up only once the screen has settled. */
const FOCUS_DELAY = 300;

type Props = {
  heading?: string;
  /** Begins with the choice of a channel; without it the code is asked for at once. */
  showOtpChannel?: boolean;
  recommendedChannel?: string | null;
  numberForOtp?: string | null;
  emailForOtp?: string | null;
  defaultChannel?: string | null;
  /** No text message reaches this investor. */
  blockNumberOTP?: boolean;
  subTitleForChannel?: string;
  titleForVerification?: string;
  subtitleForVerification?: string;
  otp: string;
  setOTP: (code: string) => void;
  /** Sends a code to the channel and contact that the `otp` slice holds by then. Gives the answer, if it is to be told here. */
  sendOtpCall: () => unknown;
  onContinue: () => void;
  /** Where the code goes. */
  emailOrPhone?: string;
  error?: string;
  footerButtonLabel?: string;
  isLoading?: boolean;
  /** Drops the `error`: another code is typed, or was sent. */
  clearErrors?: () => void;
  resendOtpEvents?: () => void;
  eventContext?: string;
  hideResend?: boolean;
  isCTADisabled?: boolean;
  /** Makes the page view tell `paymentType`. */
  isAllPayModeAllowed?: boolean;
  paymentType?: string;
};

/** Confirms an order by a one-time password. The parent sends it, checks it and counts wrong ones. */
export function OtpScreen(props: Props) {
  const {otp, setOTP, sendOtpCall, hideResend = false} = props;
  const dispatch = useAppDispatch();
  const channels = channelsOf(props);
  const [isListShown, setListShown] = useState(!!props.showOtpChannel);
  const [selectedKey, setSelectedKey] = useState(props.defaultChannel);
  const selected = channels.find(({key, disabled}) => key === selectedKey && !disabled);
  const [seconds, restartCountdown] = useResendTimer();
  const [codesAsked, setCodesAsked] = useState(0);
  const guard = useGuard({inBackground: true});
  const [unsent, setUnsent] = useState<{hasEarlier: boolean}>();
  const hasCode = useRef(false);
  const sending = useRef<Promise<void>>(undefined);
  const error = props.error || (unsent ? 'We couldn’t send the OTP. Please try again.' : '');
  const cells = useRef<OtpHandle>(null);

  function select({key, value}: Channel) {
    setSelectedKey(key);
    dispatch(setOtpChannel(key));
    dispatch(setEmailOrPhoneForOtp(value));
  }

  async function send() {
    const isCurrent = guard.begin();
    setUnsent(undefined);
    const answer = await asPress(async () => sendOtpCall());
    if (!isCurrent()) return;
    // A code that was sent before still counts.
    if (isRejected(answer)) setUnsent({hasEarlier: hasCode.current});
    else hasCode.current = true;
  }

  // The message is often faster than the answer, which tells how the order must name the code.
  const [confirm, isWaiting] = useOnePress(async isCurrent => {
    await sending.current;
    if (hasCode.current && isCurrent()) props.onContinue();
  });
  const isLoading = props.isLoading || isWaiting;

  function askForCode() {
    setListShown(false);
    setCodesAsked(codesAsked + 1);
    // Somebody who is locked out gets no more codes, not even by choosing a channel again.
    if (!(hideResend && props.isCTADisabled)) sending.current = send();
    otpEvents.enterOtp(props.eventContext, (props.emailOrPhone ?? selected?.value) === props.emailForOtp);
  }

  function change(code: string) {
    // What was said of a whole code doesn't hold for the next one. A locked screen goes on telling why it is locked.
    if (otp.length === OTP_FIELDS && !props.isCTADisabled) props.clearErrors?.();
    setOTP(code);
  }

  function resend() {
    props.resendOtpEvents?.();
    sending.current = send();
    setCodesAsked(codesAsked + 1);
    restartCountdown();
    setOTP('');
    props.clearErrors?.();
  }

  useOnMount(() => {
    if (selected) select(selected);
    if (isListShown)
      otpEvents.chooseVerificationMode(
        props.recommendedChannel,
        props.isAllPayModeAllowed ? props : undefined,
      );
    else askForCode();
  });

  // Whoever is typing already isn't thrown back to the first cell.
  const focus = useEffectEvent(() => otp === '' && cells.current?.focusField(0));
  useEffect(() => {
    if (!codesAsked) return;
    const timer = setTimeout(() => focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [codesAsked]);

  const button = isListShown
    ? {label: 'Get OTP', testID: 'button-select-otp-channel', onPress: askForCode}
    : {
        label: props.footerButtonLabel || 'Confirm',
        testID: 'button-confirm-order',
        onPress: () => confirm(),
      };
  const canConfirm = otp.length >= OTP_FIELDS && !props.isCTADisabled && unsent?.hasEarlier !== false;
  const disabled = !selected || !(isListShown || canConfirm);

  return (
    <AppLayout
      screenHeading={props.heading}
      title={isListShown ? 'Verification required' : props.titleForVerification}
      keyboardAvoidingView
      footerSection={
        <View>
          {!isListShown && (
            <Resend
              seconds={error ? 0 : seconds}
              isOffered={!hideResend}
              isDisabled={isLoading}
              onPress={resend}
            />
          )}
          <KvFooterButton buttonActions={[{...button, isLoading, disabled}]} />
        </View>
      }
    >
      <View testID="text-otp-screen-email" style={[atomicStyles.px8, atomicStyles.pb28]}>
        <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
          {isListShown ? props.subTitleForChannel : props.subtitleForVerification}
        </KvSize15Weight440>
      </View>
      {isListShown ? (
        <OtpChannels
          channels={channels}
          recommended={props.recommendedChannel}
          selected={selected}
          onSelect={select}
        />
      ) : (
        <KvOtpInput
          otpRef={cells}
          otp={otp}
          pinCount={OTP_FIELDS}
          isEditable={!isLoading}
          confirmationCodeChangeHandler={change}
          suggestMsg={error !== '' && <InputInfo message={error} />}
        />
      )}
    </AppLayout>
  );
}

type ResendProps = {seconds: number; isOffered: boolean; isDisabled: boolean; onPress: () => void};

function Resend({seconds, isOffered, isDisabled, onPress}: ResendProps) {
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
          hitSlop={14}
          disabled={isDisabled}
          onPress={onPress}
        >
          <KvSize15Weight520 color={TypographyColors.primary}>Resend OTP</KvSize15Weight520>
        </KvPressable>
      )}
    </View>
  );
}

/** The seconds until a code can be sent again, counted from the screen's opening. */
function useResendTimer() {
  const [seconds, setSeconds] = useCountdown(RESEND_OTP_TIMER);
  return [seconds, () => setSeconds(RESEND_OTP_TIMER)] as const;
}
