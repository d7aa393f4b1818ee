import {Text} from 'react-native';
import {currencyFormatter, humanizeAmount} from '#/domain/amounts';
import {atomicStyles} from './atomicStyles';

type Props = {
  /** Rupees; a text is read as far as it is a number. */
  children?: number | string | null;
  testID?: string;
  /** In thousands, lakhs or crores. */
  isHumanizedAmount?: boolean;
  /** The most decimals of the full form. */
  maxPrecision?: number;
};

/** Thin, and no place for a line to end. */
const GAP = '\u202f';

/** An amount of money. Face, size and colour come from the text that it stands in. */
export function SAmount({children, testID, isHumanizedAmount = false, maxPrecision = 0}: Props) {
  const rupees = (typeof children === 'string' ? Number.parseFloat(children) : children) || 0;
  const {value, unit} = humanizeAmount(rupees);
  const amount = isHumanizedAmount
    ? value + GAP + unit
    : currencyFormatter(rupees, {precision: maxPrecision});
  return (
    <Text testID={testID} style={atomicStyles.monoSpace}>
      {`₹${GAP}${amount}`}
    </Text>
  );
}
