import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {OTP_HINT} from '../constants';
import {isValidUpiId} from '../rules';

export const ADD_NEW_UPI = 'Add New UPI';

type Props = {
  bankAccountNumber?: string;
  showNomineeOtp: boolean;
  /** What the service has against the address. */
  error: string;
  isPolling: boolean;
  typed: string;
  onType: (typed: string) => void;
  clearErrorMsg: () => void;
  onPress: (address: string) => void;
};

/** The sheet in which a new UPI address is typed. */
export function CustomUPIModal({
  bankAccountNumber,
  showNomineeOtp,
  error,
  isPolling,
  typed,
  onType,
  clearErrorMsg,
  onPress,
}: Props) {
  // Keyboards put a blank after a word that they have completed.
  const address = typed.trim();

  function change(text: string) {
    onType(text);
    if (!text) clearErrorMsg();
  }

  function submit() {
    if (!isValidUpiId(address)) return;
    clearErrorMsg();
    onPress(address);
  }

  return (
    <View style={[atomicStyles.px12, atomicStyles.pt10, atomicStyles.pb24]}>
      <View accessible role="heading" style={atomicStyles.px8}>
        <KvSize20Weight600>{ADD_NEW_UPI}</KvSize20Weight600>
      </View>
      <View
        testID="text-custom-upi-account-number"
        style={[atomicStyles.px8, atomicStyles.pt12, atomicStyles.pb20]}
      >
        <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
          UPI ID should be linked with your{' '}
          {!!bankAccountNumber && (
            <KvSize15Weight520 color={TypographyColors.bold}>{bankAccountNumber} </KvSize15Weight520>
          )}
          account.{showNomineeOtp && ` ${OTP_HINT}.`}
        </KvSize15Weight440>
      </View>
      <KvInputBox
        testID="custom-upi-input"
        placeholder="Enter UPI ID"
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        autoFocus
        showContainerBorder
        value={typed}
        onChangeValue={change}
        onSubmit={submit}
        isDisabled={isPolling}
        isError={error !== ''}
        suggestMsg={error !== '' && <InputInfo message={error} />}
      />
      <KvButton
        testID="get-upi-request-button"
        disabled={!isValidUpiId(address)}
        isLoading={isPolling}
        onPress={submit}
      >
        Get UPI Request
      </KvButton>
    </View>
  );
}
