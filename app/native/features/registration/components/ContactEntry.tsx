import {type ReactNode, useState} from 'react';
import {View} from 'react-native';
import {InputCloseSmall} from '#/components/icons/InputCloseSmall';
import {WhatsappGreen} from '#/components/icons/WhatsappGreen';
import {SwitchCard} from '#/components/primary/vantile/choices/SwitchCard';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {EMAIL_LENGTH, PHONE_LENGTH} from '#/domain/accountConstants';
import {useStackNavigation} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {getNavigationRoutes, signupBackNavigation} from '../backNavigation';
import {validateEmail, validateNumber} from '../contactPatterns';
import {useContactCode} from '../hooks/useContactCode';
import {useSignupBack} from '../hooks/useSignupBack';
import {signUpActions} from '../slice';
import {getIndianMobileNumber, getUserEmail} from '../status';
import {ContactCode} from './ContactCode';
import {MergeAccountModal} from './MergeAccountModal';
import {SignupLayout} from './SignupLayout';

type Props = {
  isEmail: boolean;
  onVerified: (isWhatsappWanted: boolean) => Promise<void>;
};

/** Asks for one contact, begins with the one that is known, and verifies it with a code. */
export function ContactEntry({isEmail, onVerified}: Props) {
  const isSaving = useAppSelector(({user}) => user.isProfileLoading);
  const [text, setText] = useState(isEmail ? getUserEmail : getIndianMobileNumber);
  const [isWhatsappWanted, setWhatsappWanted] = useState(true);
  const [isVerifying, setVerifying] = useState(false);

  const contact = {id: text, isMobile: !isEmail};
  const code = useContactCode(contact, {
    hasLoader: true,
    asksToLink: true,
    onRefused: () => setVerifying(false),
    onVerified: () => onVerified(isWhatsappWanted),
  });
  const isValid = isEmail ? validateEmail(text) : text.length >= PHONE_LENGTH && validateNumber(text);

  function change(typed: string) {
    if (typed !== '') code.clearMessage();
    if (typed === '' || isEmail || validateNumber(typed)) setText(typed);
  }

  function submit() {
    if (!isValid) return;
    code.clearMessage();
    setVerifying(true);
  }

  const mergeSheet = (
    <MergeAccountModal
      isOpen={code.isLinkOpen}
      showModal={code.settleLink}
      verifyContact={() => code.settleLink(true)}
      isMobileContact={!isEmail}
      newContact={text}
    />
  );

  if (isVerifying)
    return (
      <>
        <ContactCode contact={contact} code={code} otpType="mobile" onBack={() => setVerifying(false)} />
        {mergeSheet}
      </>
    );

  const kind = isEmail ? 'email' : 'mobile number';
  return (
    <Question kind={kind} isDisabled={!isValid} isLoading={isSaving} onSubmit={submit}>
      <KvInputBox
        testID="numinput-signup-mobile"
        placeholder={`Enter ${kind}`}
        inputMode={isEmail ? 'email' : 'tel'}
        autoComplete={isEmail ? 'email' : 'tel-national'}
        autoCapitalize="none"
        autoFocus
        maxLength={isEmail ? EMAIL_LENGTH : PHONE_LENGTH}
        value={text}
        onChangeValue={change}
        onSubmit={submit}
        suffixIcon={text !== '' && <InputCloseSmall />}
        suffixClick={() => change('')}
        isError={code.message !== ''}
        suggestMsg={code.message !== '' && <InputInfo message={code.message} />}
      />
      {!isEmail && (
        <View testID="switch-whatsapp-card">
          <SwitchCard
            testID="switch-whatsapp-pref"
            icon={<WhatsappGreen />}
            label="Get updates on Whatsapp"
            enabled={isWhatsappWanted}
            onToggle={setWhatsappWanted}
          />
        </View>
      )}
      {mergeSheet}
    </Question>
  );
}

type QuestionProps = {
  kind: string;
  isDisabled: boolean;
  isLoading: boolean;
  onSubmit: () => void;
  children: ReactNode;
};

function Question({kind, isDisabled, isLoading, onSubmit, children}: QuestionProps) {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  useSignupBack({
    onBack() {
      const routes = getNavigationRoutes(navigation);
      // Whoever came here by leaving the opening of an account wants no more than a profile.
      const isProfileOnly = routes.at(-2)?.name === 'enter_name' && routes.at(-3)?.name === 'get_started';
      dispatch(signUpActions.setIsProfileCreated(isProfileOnly));
      signupBackNavigation(navigation);
    },
  });
  return (
    <SignupLayout
      title={`Enter your ${kind}`}
      intro={`An OTP will be sent to this ${kind} for verification.`}
      buttonActions={[
        {
          label: 'Continue',
          testID: 'button-signup-mobile',
          disabled: isDisabled,
          isLoading,
          onPress: onSubmit,
        },
      ]}
    >
      {children}
    </SignupLayout>
  );
}
