import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {AmountField, leadingDigits} from '#/components/primary/vantile/inputs/AmountField';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {dismissKeyboard} from '#/platform/keyboard';
import {EMI_QUESTION, EmiAmountModal} from './EmiAmountModal';

const WARNING =
  "Something doesn't look right, please check the EMI amount & maturity date that you have entered";

type Props = {value: string; onChange: (digits: string) => void; isOdd: boolean};

/** The monthly instalment. Below it is a warning if it seems wrong, or else help for finding it. */
export function EmiField({value, onChange, isOdd}: Props) {
  const [isHelpShown, setHelpShown] = useState(false);
  function showHelp() {
    dismissKeyboard();
    setHelpShown(true);
  }
  const help = (
    <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.mx8, atomicStyles.gap4]}>
      <KvSize15Weight440 color={TypographyColors.weak}>How to find your</KvSize15Weight440>
      <KvPressable role="button" testID="link-emi-amount" style={atomicStyles.py12} onPress={showHelp}>
        <KvSize15Weight440 color={TypographyColors.primary}>
          <Text style={styles.link}>EMI amount</Text>
        </KvSize15Weight440>
      </KvPressable>
    </View>
  );
  return (
    <>
      <AmountField
        placeholder="Enter EMI amount"
        keyboardType="decimal-pad"
        testID="textinput-emi"
        readDigits={leadingDigits}
        value={value}
        onChangeValue={onChange}
        hint={isOdd ? <InputInfo message={WARNING} /> : help}
      />
      <KvBottomSheet open={isHelpShown} onDismiss={() => setHelpShown(false)} label={EMI_QUESTION}>
        <EmiAmountModal />
      </KvBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({link: {textDecorationLine: 'underline'}});
