import {useEffect, useEffectEvent} from 'react';
import {View} from 'react-native';
import {getNumberWithOrdinal} from '#/domain/amounts';
import {deviceOS} from '#/platform/os';
import {atomicStyles} from '../atomicStyles';
import {KvSize15Weight520, TypographyColors} from '../typography';
import {Wheel} from './Wheel';

type Props<Value> = {
  /** Entries such as "5 th", made by `generateARangeOfNumbers`. */
  pickerData: string[];
  selectedValue: Value;
  /** Gets the number as text; when first shown, the selected value as it is. */
  onValueChange: (value: Value | string) => void;
  headingText?: string;
};

export function KvPicker<Value extends string | number>({
  pickerData,
  selectedValue,
  onValueChange,
  headingText = '',
}: Props<Value>) {
  const begin = useEffectEvent(() => onValueChange(selectedValue));
  useEffect(() => begin(), []);
  return (
    <View>
      {headingText !== '' && (
        <View style={atomicStyles.alignItemsCenter}>
          <KvSize15Weight520 color={TypographyColors.bold}>{headingText}</KvSize15Weight520>
        </View>
      )}
      <View style={[atomicStyles.bgWhite, deviceOS() === 'android' && atomicStyles.my12]}>
        <Wheel
          label={headingText || 'Day'}
          entries={pickerData}
          selected={pickerData.indexOf(getNumberWithOrdinal(Number(selectedValue), true))}
          onSelect={index => onValueChange(pickerData[index]?.split(' ')[0] ?? '')}
        />
      </View>
    </View>
  );
}
