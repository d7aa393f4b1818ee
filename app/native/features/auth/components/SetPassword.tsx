import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {PasswordInput} from '#/components/primary/vantile/inputs/PasswordInput';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  CONFIRM_PASSWORD_INPUT_ID,
  PASSWORD_INPUT_ID,
  PASSWORD_MATCH_ERROR,
  SET_PASSWORD_BUTTON_ID,
} from '#/services/loginSession';
import type {useSetPasswordForm} from '../hooks/useSetPasswordForm';

type Props = ReturnType<typeof useSetPasswordForm> & {
  heading: string;
  screenTitle?: string;
  error: string;
  onSetPasswordClick: () => void;
};

export const SetPassword = ({
  password,
  onPasswordChange,
  confirmPassword,
  onConfirmPasswordChange,
  isMatch,
  isFormValid,
  heading,
  screenTitle,
  error,
  onSetPasswordClick,
}: Props) => (
  <AppLayout
    screenHeading={screenTitle}
    title={heading}
    keyboardAvoidingView
    footerSection={
      <KvFooterButton
        buttonActions={[
          {
            label: 'Update',
            testID: SET_PASSWORD_BUTTON_ID,
            disabled: !isFormValid,
            onPress: onSetPasswordClick,
          },
        ]}
      />
    }
  >
    <View style={[atomicStyles.pt16, atomicStyles.gap24]}>
      <PasswordInput
        label="New password"
        testID={PASSWORD_INPUT_ID}
        placeholder="Enter new password"
        value={password}
        onChangeText={onPasswordChange}
        showPasswordInfo
      />
      <PasswordInput
        label="Confirm new password"
        testID={CONFIRM_PASSWORD_INPUT_ID}
        placeholder="Enter new password again"
        value={confirmPassword}
        onChangeText={text => onConfirmPasswordChange(text)}
        errorMsg={confirmPassword && !isMatch ? PASSWORD_MATCH_ERROR : ''}
        autoComplete="new-password"
      />
      {error !== '' && <InputInfo message={error} />}
    </View>
  </AppLayout>
);
