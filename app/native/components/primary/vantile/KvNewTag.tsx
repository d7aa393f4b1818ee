import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from './atomicStyles';
import {KvSize14Weight520, TypographyColors} from './typography';

const backgrounds: Record<string, {backgroundColor: string} | undefined> = {
  new: atomicStyles.bgOrange600,
  primary: atomicStyles.bgBlue600,
};

type Props = {
  /** "new", "primary" or any other text. */
  variant?: string;
  text?: string;
  shouldShow?: boolean;
  icon?: ReactNode;
};

export function KvNewTag({variant = '', text = '', shouldShow = false, icon}: Props) {
  if (!shouldShow) return null;
  return (
    <View
      style={[
        atomicStyles.flexRow,
        atomicStyles.alignItemsCenter,
        atomicStyles.ml6,
        atomicStyles.pa6,
        atomicStyles.br100,
        backgrounds[variant] ?? atomicStyles.bgGray300,
      ]}
    >
      <View style={atomicStyles.mr4}>{icon}</View>
      <KvSize14Weight520 color={TypographyColors.solid_high_contrast}>{text}</KvSize14Weight520>
    </View>
  );
}
