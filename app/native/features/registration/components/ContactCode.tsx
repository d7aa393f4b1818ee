import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {NewContact} from '../contactRequests';
import type {useContactCode} from '../useContactCode';
import {useSignupBack} from '../useSignupBack';
import {withCode} from './ContactSheet';
import {OtpVerification} from './OtpVerification';

type Props = {
  contact: NewContact;
  code: ReturnType<typeof useContactCode>;
  /** In place of the code's own sending. */
  send?: () => void;
  otpType: 'mobile' | 'email';
  isLoading?: boolean;
  onBack: () => void;
  onDeviceBack?: () => void;
};

/** Takes the place of a screen that asked for a contact, until the code that went there is right. */
export function ContactCode({
  contact,
  code,
  send = code.send,
  otpType,
  isLoading,
  onBack,
  onDeviceBack,
}: Props) {
  const after = (leave: () => void) => () => {
    code.clearMessage();
    leave();
  };
  useSignupBack({onBack: after(onBack), onDeviceBack: after(onDeviceBack ?? onBack)});
  return (
    <OtpVerification
      title="Enter OTP"
      subTitle={
        <KvSize15Weight520 isParagraph color={TypographyColors.base}>
          Sent to <KvSize15Weight440 color={TypographyColors.weak}>{withCode(contact)}</KvSize15Weight440>
        </KvSize15Weight520>
      }
      buttonLabel="Continue"
      otp={code.otp}
      error={code.message}
      setOTP={code.change}
      sendOtpCall={send}
      resendOtpCall={send}
      onContinue={() => code.verify()}
      emailOrPhone={contact.id}
      eventAttributes={{otp_type: otpType, auth_type: 'signup'}}
      isLoading={isLoading}
    />
  );
}
