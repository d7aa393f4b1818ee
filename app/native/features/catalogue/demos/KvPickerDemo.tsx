import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPicker} from '#/components/primary/vantile/pickers/KvPicker';
import {generateARangeOfNumbers, getDateFromDDMMYYYY} from '#/components/primary/vantile/pickers/pickerData';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {KvSize15Weight520, TypographyColors} from '#/components/primary/vantile/typography';

const days = generateARangeOfNumbers(0, 0, ['1', '5', '7', '9']);

export function KvPickerDemo() {
  const [isOpen, setIsOpen] = useState(false);
  const [day, setDay] = useState(() => getDateFromDDMMYYYY(new Date()));
  return (
    <View style={atomicStyles.mt12}>
      <KvSize15Weight520 color={TypographyColors.base} onPress={() => setIsOpen(true)}>
        Click to open Picker
      </KvSize15Weight520>
      <KvBottomSheet open={isOpen} onDismiss={() => setIsOpen(false)}>
        <KvPicker pickerData={days} selectedValue={day} onValueChange={setDay} />
      </KvBottomSheet>
    </View>
  );
}
