import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {Option} from './choices';

const getLabel = ({dropdownLabel, title = dropdownLabel, subtitle}: Option) => (
  <View style={atomicStyles.gap6}>
    <KvSize16Weight520>{title}</KvSize16Weight520>
    {!!subtitle && (
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        {subtitle}
      </KvSize15Weight440>
    )}
  </View>
);

/** A statement's options for a `ChoiceField`: the sheet may say more of each than the field does. */
export const choiceProps = (options: Option[], chosen?: Option) => ({
  options: options.map(option => ({
    ...option,
    label: option.title || option.subtitle ? getLabel(option) : option.dropdownLabel,
  })),
  selectedKey: chosen?.key,
  value: chosen?.dropdownLabel,
  style: null,
});
