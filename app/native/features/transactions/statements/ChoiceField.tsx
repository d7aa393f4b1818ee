import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {KvDropdown} from '#/components/primary/vantile/pickers/KvDropdown';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {Option} from './choices';

type Props = {
  label: string;
  placeholder: string;
  /** Of the sheet. */
  heading: string;
  testID: string;
  options: Option[];
  chosen?: Option;
  onChoose: (option: Option) => void;
};

/** A field whose options open in a sheet. */
export function ChoiceField({heading, options, chosen, onChoose, ...field}: Props) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View>
      <KvDropdown {...field} selectedValue={chosen} dropdownClick={() => setOpen(true)} />
      <KvBottomSheet
        open={isOpen}
        onDismiss={() => setOpen(false)}
        label={heading}
        header={
          <View role="heading" style={[atomicStyles.pt4, atomicStyles.pb20]}>
            <KvSize15Weight520 textAlign="center" color={TypographyColors.bold}>
              {heading}
            </KvSize15Weight520>
          </View>
        }
      >
        <View style={atomicStyles.px12}>
          <KvRadioGroup
            showBorder
            options={options.map(option => ({...option, label: getLabel(option)}))}
            selectedOption={chosen}
            onClickHandler={option => {
              setOpen(false);
              onChoose(option);
            }}
          />
        </View>
      </KvBottomSheet>
    </View>
  );
}

const getLabel = ({dropdownLabel, title = dropdownLabel, subtitle}: Option) =>
  subtitle ? (
    <View style={atomicStyles.gap6}>
      <KvSize16Weight520>{title}</KvSize16Weight520>
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        {subtitle}
      </KvSize15Weight440>
    </View>
  ) : (
    title
  );
