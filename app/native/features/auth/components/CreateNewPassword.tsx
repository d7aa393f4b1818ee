import {useNavigation} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {useLoader} from '#/components/overlay/useLoader';
import {Authenticator} from '#/services/authenticator';
import {LOGIN_PASSWORD, SOMETHING_WENT_WRONG} from '#/services/loginSession';
import {authEvents} from '../events';
import {useSetPasswordForm} from '../hooks/useSetPasswordForm';
import {SetPassword} from './SetPassword';

type Props = {heading: string; screenTitle?: string; resetPasswordToken: string};

export function CreateNewPassword({heading, screenTitle = '', resetPasswordToken}: Props) {
  const navigation = useNavigation();
  const form = useSetPasswordForm();
  const [error, setError] = useState('');
  const [isUpdating, setIsUpdating] = useState(false);
  useLoader(isUpdating);
  useEffect(() => authEvents.createNewPassword.onLoad('Update Password PV'), []);

  async function update() {
    setIsUpdating(true);
    const {password, confirmPassword} = form;
    const answer = await new Authenticator().updatePassword(password, confirmPassword, resetPasswordToken);
    setIsUpdating(false);
    if (!answer.data) return setError(answer.error?.message || SOMETHING_WENT_WRONG);
    navigation.navigate('auth_steps', {
      screen: LOGIN_PASSWORD,
      showUseOtp: false,
      toastMessage: 'Password updated',
      isSignup: false,
    });
  }

  return (
    <SetPassword
      {...form}
      heading={heading}
      screenTitle={screenTitle}
      error={error}
      onSetPasswordClick={update}
    />
  );
}
