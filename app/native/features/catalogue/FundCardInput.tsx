import {StyleSheet, View} from 'react-native';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {TextField} from '#/components/primary/vantile/inputs/TextField';
import {TypographyColors, textStyles} from '#/components/primary/vantile/typography';
import {currencyFormatter, removeCommasFromNumber} from '#/domain/amounts';

type Props = {
  id?: string;
  onChange?: (text: string, id?: string) => void;
  /** Called when a touch starts in the field. */
  onPress?: () => void;
  value?: string | number;
  /** The colour of the text and of the line below it. */
  customInputColor?: string;
  /** Shows the value with Indian commas, and reports it without them. */
  formatInputWithCommas?: boolean;
};

/** The field for an amount on the right of a fund's card. */
export function FundCardInput({
  id,
  onChange,
  onPress,
  value = '',
  customInputColor = '',
  formatInputWithCommas = false,
}: Props) {
  function change(text: string) {
    if (!formatInputWithCommas) return onChange?.(text, id);
    const digits = removeCommasFromNumber(text);
    onChange?.(/^\d+$/.test(digits) ? digits : '', id);
  }
  return (
    <View style={[styles.line, {borderBottomColor: customInputColor || baseColors.gray_600}]}>
      <TextField
        placeholder="Amount"
        aria-label="Amount"
        keyboardType="numeric"
        maxLength={15}
        value={formatInputWithCommas && value !== '' ? currencyFormatter(Number(value)) : `${value}`}
        onChangeText={change}
        onPressIn={() => onPress?.()}
        style={[styles.field, {color: customInputColor || TypographyColors.high_contrast}]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  line: {borderBottomWidth: 1},
  field: {
    fontFamily: textStyles.KvSize16Weight520.fontFamily,
    fontSize: 16,
    lineHeight: 18,
    height: 18,
    width: 90,
    textAlign: 'right',
  },
});
