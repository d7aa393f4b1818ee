import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {KvDropdown} from '#/components/primary/vantile/pickers/KvDropdown';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {KvSize20Weight600} from '#/components/primary/vantile/typography';

type Option = {key: string; label: string};

type Props = {
  label: string;
  placeholder: string;
  testID: string;
  sheetID?: string;
  /** Above the options. */
  heading?: string;
  options: Option[];
  selectedKey: string;
  /** Shown for a key that isn't among the options. */
  unlistedLabel?: string;
  onChoose: (option: Option) => void;
};

/** A field whose value is chosen in a sheet. */
export function ChoiceField({
  label,
  placeholder,
  testID,
  sheetID,
  heading = label,
  options,
  selectedKey,
  unlistedLabel,
  onChoose,
}: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const selected = options.find(({key}) => key === selectedKey);
  return (
    <View style={a.mb20}>
      <KvDropdown
        label={label}
        placeholder={placeholder}
        testID={testID}
        selectedValue={selected?.label ?? unlistedLabel}
        dropdownClick={() => setIsOpen(true)}
      />
      <KvBottomSheet
        open={isOpen}
        onDismiss={() => setIsOpen(false)}
        testID={sheetID}
        label={heading}
        header={
          <View role="heading" style={[a.px20, a.pt8, a.pb16]}>
            <KvSize20Weight600 isParagraph>{heading}</KvSize20Weight600>
          </View>
        }
      >
        <View style={[a.px12, a.pb12]}>
          <KvRadioGroup
            showBorder
            options={options}
            selectedOption={selected}
            onClickHandler={option => {
              onChoose(option);
              setIsOpen(false);
            }}
          />
        </View>
      </KvBottomSheet>
    </View>
  );
}
