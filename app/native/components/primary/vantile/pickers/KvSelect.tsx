import {useState} from 'react';
import {View} from 'react-native';
import {Tick} from '#/components/icons/Tick';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {KvPressable} from '../buttons/KvPressable';
import {wrapText} from '../helpers';
import {KvSize16Weight460, KvSize16Weight520, TypographyColors} from '../typography';

type Props<Key> = {
  options?: {key: Key; name: string}[];
  onChange: (keys: Key[]) => void;
  selected?: Key[];
  isMultiple?: boolean;
  /** How many options show before the row that reveals the others. */
  maxOptionsCount?: number;
  /** Title of the row that chooses everything; there is none without it. */
  allOptionLabel?: string;
  /** Name of an option that is always ticked. */
  defaultSelected?: string;
  isDisabled?: boolean;
  /** The test id of the row that chooses everything. */
  testID?: string;
};

const NONE: never[] = [];

export function KvSelect<Key extends string | number>({
  options = NONE,
  onChange,
  selected = NONE,
  isMultiple = false,
  maxOptionsCount = 0,
  allOptionLabel = '',
  defaultSelected = '',
  isDisabled = false,
  testID = '',
}: Props<Key>) {
  const [given, setGiven] = useState(selected);
  const [selection, setSelection] = useState(selected);
  const [isCollapsed, setIsCollapsed] = useState(options.length > maxOptionsCount);
  const [isAll, setIsAll] = useState(options.length === selected.length);
  if (selected !== given) {
    setGiven(selected);
    setSelection(selected);
  }

  function press(key: Key) {
    const before = isAll ? [] : selection;
    const rest = before.filter(other => other !== key);
    const isChosen = rest.length === before.length;
    const next = isMultiple ? [...rest, ...(isChosen ? [key] : [])] : isChosen ? [key] : [];
    setIsAll(false);
    setSelection(next);
    onChange(next);
  }

  const shown = isCollapsed ? options.slice(0, maxOptionsCount) : options;
  return (
    <View role={isMultiple ? 'group' : 'radiogroup'} style={[atomicStyles.br16, atomicStyles.bgWhite]}>
      {allOptionLabel !== '' && (
        <>
          <KvPressable
            role="checkbox"
            aria-checked={isAll}
            testID={testID}
            onPress={() => {
              setIsAll(true);
              onChange(options.map(option => option.key));
            }}
            style={[atomicStyles.flexRowVerticalCenter, atomicStyles.py14, atomicStyles.px16]}
          >
            <View style={atomicStyles.flexOne}>
              <KvSize16Weight520 color={TypographyColors.bold}>{allOptionLabel}</KvSize16Weight520>
            </View>
            {isAll && <Tick fill={baseColors.blue_600} />}
          </KvPressable>
          <View style={atomicStyles.divider} />
        </>
      )}
      {shown.map(({key, name}, index) => {
        const isTicked = !isAll && (selection.includes(key) || name === defaultSelected);
        return (
          <View key={key}>
            <KvPressable
              role={isMultiple ? 'checkbox' : 'radio'}
              aria-checked={isTicked}
              disabled={isDisabled}
              onPress={() => press(key)}
              style={atomicStyles.flexRowVerticalCenter}
            >
              <View style={[atomicStyles.flexOne, atomicStyles.py14, atomicStyles.px16]}>
                <KvSize16Weight460
                  color={isDisabled ? TypographyColors.low_contrast : TypographyColors.bold}
                  isParagraph
                >
                  {wrapText(name)}
                </KvSize16Weight460>
              </View>
              {isTicked && (
                <View style={atomicStyles.pr16}>
                  <Tick fill={isDisabled ? baseColors.gray_500 : baseColors.blue_600} />
                </View>
              )}
            </KvPressable>
            {index < options.length - 1 && <View style={atomicStyles.divider} />}
          </View>
        );
      })}
      {isCollapsed && (
        <KvPressable
          role="button"
          onPress={() => setIsCollapsed(false)}
          style={[atomicStyles.py14, atomicStyles.px16]}
        >
          <KvSize16Weight520 color={TypographyColors.primary}>
            {`See ${options.length - maxOptionsCount} more options`}
          </KvSize16Weight520>
        </KvPressable>
      )}
    </View>
  );
}
