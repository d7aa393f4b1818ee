import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {EMAIL_LENGTH, PHONE_LENGTH} from '#/domain/accountConstants';
import {validateEmailAddress, validateFullEmail, validatePhoneNumber} from '#/domain/validators';
import {Authenticator} from '#/services/authenticator';
import {HTTPStatusCodes} from '#/services/client';
import {
  checkMultiUser,
  detectMobileNumber,
  LOGIN_OTP,
  MOBILE_NUMBER_LENGTH,
  SOMETHING_WENT_WRONG,
} from '#/services/loginSession';
import {useAppDispatch} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {setEmailOrLoginInput} from '../slice';

type Props = {
  textInputLabel: string;
  placeholder: string;
  buttonLabel: string;
};

/** The ten digits of a mobile number that is filled in with the country's code or a 0 before them. */
const withoutCode = (text: string) => /^(?:(?:00)?91|0)([6-9]\d{9})$/.exec(text.replace(/[^\w@]/g, ''))?.[1];

/** Asks who logs in. Whether that is a login or a sign-up, the service alone knows. */
export function AuthFormInput({textInputLabel, placeholder, buttonLabel}: Props) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const [text, setText] = useState('');
  const [message, setMessage] = useState('');
  const isMobileLogin = detectMobileNumber(text);
  // After a technical failure the same number can be tried again.
  const isRefused = message !== '' && message !== SOMETHING_WENT_WRONG;
  const isValid = isMobileLogin
    ? !isRefused && text.length === MOBILE_NUMBER_LENGTH && !validatePhoneNumber(text).phoneNumber
    : validateFullEmail(text);

  function change(typed: string) {
    const next = withoutCode(typed) ?? typed.replace(/\s/g, '');
    // Only an eleventh digit is refused: an address may begin with ten.
    if (isMobileLogin && detectMobileNumber(next) && next.length > Math.max(PHONE_LENGTH, text.length))
      return;
    if (next === '' || detectMobileNumber(next)) setMessage('');
    else validateEmailAddress(next, setMessage);
    setText(next);
  }

  const [checkUser, isLoading] = useOnePress(async isCurrent => {
    const {data, error} = await new Authenticator().userCheck(
      isMobileLogin ? 'mobile_number' : 'email',
      text,
    );
    if (!isCurrent()) return;
    const isSignup = !data && error?.status === HTTPStatusCodes.NOT_FOUND;
    if (!data && !isSignup) return setMessage(error?.message || SOMETHING_WENT_WRONG);

    const user = data?.[0];
    const hasMultiUser = checkMultiUser(data ?? []);
    const hasPassword = user?.attributes.has_credential ?? false;
    setMessage('');
    dispatch(
      setEmailOrLoginInput({
        emailOrPhoneInput: text,
        hasCredential: !hasMultiUser && hasPassword,
        isMobileLogin,
        userId: hasMultiUser ? '' : (user?.id ?? ''),
        hasMultiUser,
      }),
    );
    navigation.navigate('auth_steps', {
      screen: LOGIN_OTP,
      showUseOtp: !isMobileLogin && hasPassword,
      isSignup,
    });
  });

  return (
    <View>
      <KvInputBox
        label={textInputLabel}
        placeholder={placeholder}
        testID="textinput-login-mobile-email"
        value={text}
        onChangeValue={change}
        textContentType="username"
        autoComplete="username"
        keyboardType="email-address"
        autoCapitalize="none"
        autoFocus
        maxLength={EMAIL_LENGTH}
        isError={message !== ''}
        suggestMsg={message !== '' && <InputInfo message={message} />}
        onSubmit={() => {
          if (isValid && !isLoading && message === '') checkUser();
        }}
        bottomMargin={atomicStyles.mb24}
      />
      <KvFooterButton
        buttonActions={[
          {
            label: buttonLabel,
            testID: 'button-auth-continue',
            disabled: !isValid,
            isLoading,
            onPress: checkUser,
          },
        ]}
      />
    </View>
  );
}
