import {useNavigation, useRoute} from '@react-navigation/native';
import {useEffect, useEffectEvent, useLayoutEffect, useState} from 'react';
import {View} from 'react-native';
import {HeaderButton} from '#/components/header';
import {raiseLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {PasswordInput} from '#/components/primary/vantile/inputs/PasswordInput';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {dismissKeyboard} from '#/platform/keyboard';
import {Authenticator} from '#/services/authenticator';
import {LOGIN_OTP, LoginScreenHeading, SOMETHING_WENT_WRONG} from '#/services/loginSession';
import type {IsCurrent} from '#/state/guard';
import {getParams} from '#/state/navigationRef';
import type {ScreenProps} from '#/state/routes';
import {useOnePress} from '#/state/useGuard';
import {failureText} from '../answers';
import {authEvents} from '../events';
import {challengeOf, usePkcePair} from '../pkce';
import {signIn} from '../signIn';

type Props = {emailOrPhone: string; loginNextSteps: (hide: () => void) => Promise<void>};
type Steps = ScreenProps<'auth_steps'>;

export function LoginWithPassword({emailOrPhone, loginNextSteps}: Props) {
  const navigation = useNavigation<Steps['navigation']>();
  const route = useRoute<Steps['route']>();
  const {showUseOtp, toastMessage} = getParams({route});
  const showSuccess = useSuccessToast();
  const pair = usePkcePair();
  const [password, setPassword] = useState('');
  const [message, setMessage] = useState('');
  const [isOtpOffered, setIsOtpOffered] = useState(!!showUseOtp);

  useEffect(() => authEvents.loginWithPassword.onLoad('Enter Password PV'), []);

  const open = useEffectEvent(() => {
    setIsOtpOffered(!!showUseOtp);
    if (!toastMessage) return;
    setPassword('');
    showSuccess(toastMessage);
  });
  // Follows the parameters, and not the text in them: after a second new password that is the same as before.
  useEffect(() => open(), [route.params]);

  useLayoutEffect(() => {
    const useOtp = () => navigation.setParams({screen: LOGIN_OTP, showUseOtp: false});
    navigation.setOptions({
      headerRight: () =>
        isOtpOffered && <HeaderButton label="Use OTP" testID="button-use-otp" onPress={useOtp} />,
    });
    return () => navigation.setOptions({headerRight: () => null});
  }, [navigation, isOtpOffered]);

  /** Resolves with what went wrong, if anything did. */
  async function attempt(lowerLoader: () => void, isCurrent: IsCurrent) {
    const request = {password, username: emailOrPhone, ...challengeOf(pair)};
    const answer = await new Authenticator().loginWithPasswordAndGetToken(request);
    if (!isCurrent()) return lowerLoader();
    const tokens = answer.data?.[0]?.attributes;
    if (!tokens) return failureText(answer);
    await signIn({type: 'password', tokens, pair, navigation, finish: () => loginNextSteps(lowerLoader)});
  }

  const [login] = useOnePress(async isCurrent => {
    setIsOtpOffered(false);
    dismissKeyboard();
    const lowerLoader = raiseLoader();
    const failure = await attempt(lowerLoader, isCurrent).catch(() => SOMETHING_WENT_WRONG);
    if (!failure) return;
    setIsOtpOffered(true);
    lowerLoader();
    setMessage(failure);
  });

  return (
    <AppLayout
      screenHeading={LoginScreenHeading}
      title="Enter password"
      keyboardAwareScrollView
      footerSection={
        <KvFooterButton
          alignment="column"
          buttonActions={[
            {
              label: 'Forgot Password?',
              variant: 'tertiary',
              testID: 'button-forgot-password',
              onPress() {
                setMessage('');
                navigation.navigate('forgot_password');
              },
            },
            {
              label: toastMessage ? 'Continue' : 'Confirm',
              testID: 'button-login-with-password',
              disabled: password === '' || message !== '',
              onPress: login,
            },
          ]}
        />
      }
    >
      <View testID="text-login-password-email" style={[atomicStyles.px8, atomicStyles.mb24]}>
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          For <KvSize15Weight440 color={TypographyColors.base}>{emailOrPhone}</KvSize15Weight440>
        </KvSize15Weight440>
      </View>
      <PasswordInput
        value={password}
        onChangeText={text => {
          setMessage('');
          setPassword(text);
        }}
        testID="textinput-login-password"
        placeholder="Enter password"
        isAutoFocus
        onSubmit={() => {
          if (password) login();
        }}
      />
      {message !== '' && <InputInfo message={message} />}
    </AppLayout>
  );
}
