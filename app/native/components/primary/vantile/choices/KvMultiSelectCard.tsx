import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {InputClose} from '#/components/icons/InputClose';
import {SearchMagnifier} from '#/components/icons/SearchMagnifier';
import {Tick} from '#/components/icons/Tick';
import {deviceOS} from '#/platform/os';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {KvPressable} from '../buttons/KvPressable';
import {wrapText} from '../helpers';
import {TextField} from '../inputs/TextField';
import {KvSize16Weight460, KvSize16Weight520, TypographyColors} from '../typography';
import {type MultiSelectOption, selectArrange} from './multiSelect';

type Props<Option> = {
  /** In display order. A new list replaces what was chosen by presses. */
  multiData?: Option[];
  /** Gets the card's new list, and the pressed option as it was. */
  clickCard: (options: Option[], categoryType: string | undefined, pressed: Option) => void;
  categoryType?: string;
  /** Moves what is checked up after each press. */
  sortFilter?: boolean;
  disabled?: boolean;
  /** The name of an option whose tick always shows. */
  defaultSelected?: string;
  isSearchBox?: boolean;
  /** Gets what is searched for: the caller filters the options. */
  getFilterData?: (text: string) => void;
  seeMoreLabel?: string;
  seeMoreClick?: () => void;
  /** How many options the caller has in all. */
  cardDataLength?: number;
};

export function KvMultiSelectCard<Option extends MultiSelectOption>({
  multiData,
  clickCard,
  categoryType,
  sortFilter = false,
  disabled = false,
  defaultSelected,
  isSearchBox = false,
  getFilterData,
  seeMoreLabel,
  seeMoreClick,
  cardDataLength = 0,
}: Props<Option>) {
  const [given, setGiven] = useState(multiData);
  const [options, setOptions] = useState(multiData ?? []);
  if (given !== multiData) {
    setGiven(multiData);
    setOptions(multiData ?? []);
  }

  function press(pressed: Option, position: number) {
    const flipped = options.map((option, index) =>
      index === position ? {...option, isChecked: !option.isChecked} : option,
    );
    const shown = sortFilter ? selectArrange(categoryType, flipped) : flipped;
    setOptions(shown);
    clickCard(shown, categoryType, pressed);
  }

  return (
    <View style={[atomicStyles.br16, atomicStyles.bgWhite]}>
      {isSearchBox && <SearchRow onChange={getFilterData} />}
      {options.map((option, index) => (
        <View key={option.key}>
          <KvPressable
            role="checkbox"
            aria-checked={!!option.isChecked}
            disabled={disabled}
            testID={`multi-checkbox multi-checkbox--${option.key} ${option.isChecked ? 'multi-checkbox--active' : ''}`}
            onPress={() => press(option, index)}
            style={atomicStyles.flexRowVerticalCenter}
          >
            <View style={[atomicStyles.flexShrinkOne, atomicStyles.py14, atomicStyles.px16]}>
              <KvSize16Weight460 color={disabled ? TypographyColors.low_contrast : TypographyColors.bold}>
                {wrapText(option.name)}
              </KvSize16Weight460>
            </View>
            <View style={styles.tick}>
              {(option.isChecked || option.name === defaultSelected) && (
                <Tick fill={disabled ? baseColors.gray_500 : baseColors.blue_600} />
              )}
            </View>
          </KvPressable>
          {(index < options.length - 1 || seeMoreLabel) && <View style={atomicStyles.divider} />}
        </View>
      ))}
      {seeMoreLabel && options.length < cardDataLength && (
        <KvPressable
          role="button"
          onPress={() => seeMoreClick?.()}
          style={[atomicStyles.py14, atomicStyles.px16]}
        >
          <KvSize16Weight520 color={TypographyColors.primary}>{seeMoreLabel}</KvSize16Weight520>
        </KvPressable>
      )}
    </View>
  );
}

function SearchRow({onChange}: {onChange?: (text: string) => void}) {
  const [text, setText] = useState('');
  const isIOS = deviceOS() === 'ios';
  function change(typed: string) {
    onChange?.(typed);
    setText(typed);
  }
  return (
    <>
      <View style={[atomicStyles.flexRow, atomicStyles.px16, isIOS && atomicStyles.py16]}>
        <View style={[atomicStyles.mr6, !isIOS && atomicStyles.mt16]}>
          <SearchMagnifier />
        </View>
        <TextField
          value={text}
          onChangeText={change}
          placeholder="Search any fund house"
          style={[atomicStyles.flexOne, !isIOS && styles.field]}
        />
        {text !== '' && (
          <KvPressable
            role="button"
            aria-label="Clear"
            onPress={() => change('')}
            hitSlop={12}
            style={styles.clear}
          >
            <InputClose />
          </KvPressable>
        )}
      </View>
      <View style={atomicStyles.divider} />
    </>
  );
}

const styles = StyleSheet.create({
  tick: {flexGrow: 1, alignItems: 'flex-end', justifyContent: 'center', paddingRight: 16},
  field: {height: 48, paddingRight: 28},
  clear: {position: 'absolute', right: 12, marginTop: 16, alignItems: 'center', justifyContent: 'center'},
});
