import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {type ButtonAction, KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvSize14Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {OTP_HINT} from '../constants';

/** The button of a step, under a word of warning where a one-time password follows. */
export function PaymentFooter({hasOtpHint, ...button}: ButtonAction & {hasOtpHint: boolean}) {
  return (
    <View>
      {hasOtpHint && (
        <View
          testID="label-you-will-get-an-otp-before-proceeding"
          style={[atomicStyles.pt8, atomicStyles.pb12]}
        >
          <KvSize14Weight440 color={TypographyColors.weak} textAlign="center">
            {OTP_HINT}
          </KvSize14Weight440>
        </View>
      )}
      <KvFooterButton buttonActions={[button]} />
    </View>
  );
}
