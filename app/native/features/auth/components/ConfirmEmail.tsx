import {useEffect} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {authEvents} from '../events';

type Props = {heading: string; email: string; onConfirm: () => void};

/** Shows where the one-time password will go before it is sent. */
export function ConfirmEmail({heading, email, onConfirm}: Props) {
  useEffect(() => authEvents.forgotPassword.onLoad('Forgot Password PV'), []);
  return (
    <AppLayout
      screenHeading={heading}
      title="Send OTP"
      footerSection={
        <KvFooterButton
          buttonActions={[{label: 'Verify', testID: 'button-verify-forgot-password', onPress: onConfirm}]}
        />
      }
    >
      <View style={[atomicStyles.px8, atomicStyles.mb24]}>
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          Verify your email to set a new password.
        </KvSize15Weight440>
      </View>
      <KvInputBox
        isDisabled
        testID="textinput-verify-email"
        aria-label="Email"
        value={email}
        suggestMsg={<InputInfo hideIcon message="An OTP will be sent to this email for verification." />}
      />
    </AppLayout>
  );
}
