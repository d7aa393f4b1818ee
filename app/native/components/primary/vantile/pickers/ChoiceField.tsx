import {type ComponentProps, useState} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import type {RadioOption} from '../choices/KvRadioGroup';
import {ChoiceSheet} from './ChoiceSheet';
import {KvDropdown} from './KvDropdown';

type Props<Option extends RadioOption> = Omit<
  ComponentProps<typeof ChoiceSheet<Option>>,
  'open' | 'title' | 'onClose' | 'onContinue' | 'canContinue'
> & {
  label: string;
  placeholder: string;
  /** The sheet's title; the label if it isn't given. */
  title?: string;
  /** The text in the field, where no option is chosen or the chosen option's label is no text. */
  value?: string;
  /** Called when the list opens, to load what it still lacks. */
  onOpen?: () => void;
  /** What closes the sheet: choosing an option, the sheet's button, or either. */
  closesBy?: 'pick' | 'button' | 'either';
  testID: string;
  /** Replaces the gap below a form's field. */
  style?: StyleProp<ViewStyle>;
};

/** A dropdown with its list. */
export function ChoiceField<Option extends RadioOption>({
  label,
  placeholder,
  title = label,
  value,
  onOpen,
  closesBy = 'pick',
  testID,
  style = atomicStyles.mb20,
  onPick,
  ...sheet
}: Props<Option>) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  const chosen = sheet.options.find(({key}) => key === sheet.selectedKey)?.label;
  return (
    <View style={style}>
      <KvDropdown
        label={label}
        placeholder={placeholder}
        selectedValue={typeof chosen === 'string' ? chosen : value}
        testID={testID}
        dropdownClick={() => {
          onOpen?.();
          setOpen(true);
        }}
      />
      <ChoiceSheet
        {...sheet}
        title={title}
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
