import {useState} from 'react';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {NewContact} from '../contactRequests';
import type {useContactCode} from '../hooks/useContactCode';
import {useSignupBack} from '../hooks/useSignupBack';
import {withCode} from './ContactSheet';
import {OtpVerification} from './OtpVerification';

type Props = {
  contact: NewContact;
  code: ReturnType<typeof useContactCode>;
  otpType: 'mobile' | 'email';
  isLoading?: boolean;
  onBack: () => void;
  onDeviceBack?: () => void;
};

/** Takes the place of a screen that asked for a contact, until the code that went there is right. */
export function ContactCode({contact, code, otpType, isLoading, onBack, onDeviceBack}: Props) {
  const [isSent, setSent] = useState(false);
  const after = (leave: () => void) => () => {
    code.leave();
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
      isOtpSent={isSent}
      // While the question about linking accounts is open, the cursor waits.
      shouldFocus={!code.isLinkOpen}
      otp={code.otp}
      error={code.message}
      setOTP={code.change}
      sendOtpCall={() => code.send().then(() => setSent(true))}
      resendOtpCall={code.send}
      onContinue={() => code.verify()}
      emailOrPhone={contact.id}
      eventAttributes={{otp_type: otpType, auth_type: 'signup'}}
      isLoading={isLoading}
    />
  );
}
