import type {ReactNode} from 'react';
import {View} from 'react-native';
import {ChevronDown} from '#/components/icons/ChevronDown';
import {dismissKeyboard} from '#/platform/keyboard';
import {atomicStyles} from '../atomicStyles';
import {KvPressable} from '../buttons/KvPressable';
import {FieldHeading} from '../inputs/FieldHeading';
import {KvSize16Weight460, TypographyColors} from '../typography';

type Chosen = {
  selectedValue?: string | {dropdownLabel?: string} | null;
  placeholder?: string;
  isDisabled?: boolean;
};

type Props = Chosen & {
  /** Opens the screen's own list of choices. */
  dropdownClick: () => void;
  label?: string;
  startIcon?: ReactNode;
  showContainerBorder?: boolean;
  testID?: string;
};

export function KvDropdown({
  dropdownClick,
  selectedValue,
  placeholder,
  label,
  isDisabled = false,
  startIcon,
  showContainerBorder = false,
  testID = '',
}: Props) {
  const value = textOf(selectedValue);
  // The same value may stand in several fields.
  const name = [label || placeholder, value || (label && placeholder)].filter(Boolean).join(', ');
  return (
    <View style={[atomicStyles.br13, showContainerBorder && atomicStyles.borderGray]}>
      {label ? (
        <View style={showContainerBorder ? atomicStyles.mt12 : undefined}>
          <FieldHeading>{label}</FieldHeading>
        </View>
      ) : null}
      <KvPressable
        role="button"
        aria-label={name}
        aria-haspopup="dialog"
        disabled={isDisabled}
        testID={testID}
        onPress={() => {
          dismissKeyboard();
          dropdownClick();
        }}
        style={[
          atomicStyles.br13,
          atomicStyles.bgWhite,
          atomicStyles.flexRow,
          atomicStyles.px16,
          atomicStyles.py14,
        ]}
      >
        <View style={[atomicStyles.flexOne, atomicStyles.justifyContentCenter]}>
          <View style={atomicStyles.flexRow}>
            {startIcon ? <View style={[atomicStyles.mr6, atomicStyles.mtn2]}>{startIcon}</View> : null}
            <View style={atomicStyles.flexOne}>
              <DropdownPlaceholder
                selectedValue={selectedValue}
                placeholder={placeholder}
                isDisabled={isDisabled}
              />
            </View>
          </View>
        </View>
        <View style={[atomicStyles.alignItemsCenter, atomicStyles.justifyContentCenter]}>
          <ChevronDown width={16} height={16} />
        </View>
      </KvPressable>
    </View>
  );
}

const textOf = (value: Chosen['selectedValue']) => (typeof value === 'object' ? value?.dropdownLabel : value);

function DropdownPlaceholder({selectedValue, placeholder, isDisabled = false}: Chosen) {
  const {bold, weak, low_contrast, light_grey} = TypographyColors;
  const [open, locked] = selectedValue ? [bold, weak] : [low_contrast, light_grey];
  return (
    <KvSize16Weight460 color={isDisabled ? locked : open} truncate={1}>
      {selectedValue ? textOf(selectedValue) : placeholder}
    </KvSize16Weight460>
  );
}
