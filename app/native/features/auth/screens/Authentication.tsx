import {useFocusEffect} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {useDeviceBackHandler} from '#/components/useStepBack';
import {deviceOS} from '#/platform/os';
import {googleSignIn} from '#/platform/vendors/googleSignIn';
import {
  AUTH_TYPE,
  LoginScreenHeading,
  LoginWelcomeBackScreenTitle,
  SignupHompageTitle,
} from '#/services/loginSession';
import {useOnFocus} from '#/state/hooks';
import {loadingActions} from '#/state/loaderSlice';
import {getParams} from '#/state/navigationRef';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch} from '#/state/store';
import {navigateToIntro} from '../afterLogin';
import {AuthFormInput} from '../components/AuthFormInput';
import {LoginCompliance, SignupCompliance} from '../components/Compliance';
import {ContinueWithGoogle} from '../components/ContinueWithGoogle';
import {OrDivider} from '../components/OrDivider';
import {ReLogin} from '../components/ReLogin';
import {authEvents} from '../events';
import {setEmailOrLoginInput} from '../slice';

const NO_LOGIN = {
  emailOrPhoneInput: '',
  hasCredential: false,
  isMobileLogin: false,
  userId: '',
  hasMultiUser: false,
};

/** Where every login and sign-up begins. Somebody who is still logged in passes through without a form. */
export function Authentication(props: ScreenProps<'authentication'>) {
  const {navigation, route} = props;
  const {isSignup, is_logged_in, auto_login} = getParams(props);
  const dispatch = useAppDispatch();

  const open = useEffectEvent(() => {
    authEvents.authenticationScreen.onLoad('Enter Credentials PV', {
      auth_type: isSignup ? AUTH_TYPE.SIGNUP : AUTH_TYPE.LOGIN,
    });
    if (!is_logged_in) dispatch(loadingActions.hideLoader());
  });
  useEffect(() => open(), [route.params]);

  useOnFocus(() => navigation.getParent()?.setOptions({gestureEnabled: false}));
  useFocusEffect(
    useDeviceBackHandler(() => {
      dispatch(setEmailOrLoginInput(NO_LOGIN));
      navigateToIntro(navigation);
    }),
  );

  if (is_logged_in) return <ReLogin auto_login={!!auto_login} />;
  return <LoginForm isSignup={!!isSignup} />;
}

function LoginForm({isSignup}: {isSignup: boolean}) {
  const isAndroid = deviceOS() === 'android';
  return (
    <AppLayout
      screenHeading={isSignup ? undefined : LoginScreenHeading}
      title={isSignup ? SignupHompageTitle : LoginWelcomeBackScreenTitle}
      keyboardAwareScrollView
      contentContainerStyle={atomicStyles.pt16}
    >
      {isAndroid && googleSignIn.isOffered() && (
        <>
          <ContinueWithGoogle />
          <OrDivider />
        </>
      )}
      <AuthFormInput
        textInputLabel="Mobile number or email"
        placeholder="Enter mobile number or email"
        buttonLabel={isSignup ? 'Continue' : 'Login'}
      />
      {/* Not a fixed foot: above an open keyboard that would cover the button. */}
      <View style={[atomicStyles.flexGrowOne, atomicStyles.justifyContentEnd, atomicStyles.pt24]}>
        {isSignup ? <SignupCompliance /> : <LoginCompliance />}
      </View>
    </AppLayout>
  );
}
