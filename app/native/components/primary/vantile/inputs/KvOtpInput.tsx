import type {ReactNode, Ref} from 'react';
import {StyleSheet, View} from 'react-native';
import {baseColors} from '../baseColors';
import {OTPInputView, type OtpHandle} from './OTPInputView';

type Props = {
  otp?: string;
  pinCount?: number;
  confirmationCodeChangeHandler: (code: string) => void;
  /** Says under the cells what is wrong with the code. */
  suggestMsg?: ReactNode;
  /** Takes the cursor back to a cell: `otpRef.current?.focusField(0)`. */
  otpRef?: Ref<OtpHandle>;
  isAutoFocus?: boolean;
  isEditable?: boolean;
  shouldReadOtpFromSms?: boolean;
};

export function KvOtpInput({
  otp,
  pinCount,
  confirmationCodeChangeHandler,
  suggestMsg,
  otpRef,
  isAutoFocus = true,
  isEditable = true,
  shouldReadOtpFromSms = false,
}: Props) {
  return (
    <View>
      <OTPInputView
        ref={otpRef}
        code={otp}
        pinCount={pinCount}
        autoFocusOnLoad={isAutoFocus}
        editable={isEditable}
        shouldReadOtpFromSms={shouldReadOtpFromSms}
        isRefused={!!suggestMsg}
        onCodeChanged={confirmationCodeChangeHandler}
        placeholderTextColor={baseColors.black}
        style={styles.row}
        codeInputFieldStyle={styles.cell}
      />
      {suggestMsg}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row'},
  cell: {
    height: 44,
    borderWidth: 1,
    borderColor: baseColors.white,
    fontSize: 16,
    letterSpacing: 4,
    backgroundColor: baseColors.white,
    color: baseColors.gray_800,
    borderRadius: 13,
    padding: 12,
    // As much room as after the digit, so that it stands in the middle.
    paddingLeft: 16,
  },
});
