import {type ComponentProps, useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import type {RadioOption} from '#/components/primary/vantile/choices/KvRadioGroup';
import {KvDropdown} from '#/components/primary/vantile/pickers/KvDropdown';
import {ChoiceSheet} from './ChoiceSheet';

type Props<Option extends RadioOption> = Omit<
  ComponentProps<typeof ChoiceSheet<Option>>,
  'open' | 'onClose' | 'onContinue' | 'canContinue'
> & {
  label: string;
  placeholder: string;
  /** What the field reads. */
  value?: string;
  /** A pick closes the sheet, its button does, or either. */
  closesBy?: 'pick' | 'button' | 'either';
  testID: string;
};

/** A dropdown with its list. */
export function ChoiceField<Option extends RadioOption>({
  label,
  placeholder,
  value,
  closesBy = 'pick',
  testID,
  onPick,
  ...sheet
}: Props<Option>) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <View style={atomicStyles.mb20}>
      <KvDropdown
        label={label}
        placeholder={placeholder}
        selectedValue={value}
        testID={testID}
        dropdownClick={() => setOpen(true)}
      />
      <ChoiceSheet
        {...sheet}
        open={isOpen}
        onClose={close}
        onPick={option => {
          onPick(option);
          if (closesBy !== 'button') close();
        }}
        onContinue={closesBy === 'pick' ? undefined : close}
        canContinue={!!sheet.selectedKey}
      />
    </View>
  );
}
