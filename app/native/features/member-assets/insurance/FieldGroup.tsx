import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvSize15Weight520, TypographyColors} from '#/components/primary/vantile/typography';

/** Controls that have no label of their own, under one like a field's. */
export const FieldGroup = ({label, children}: {label: string; children: ReactNode}) => (
  <View style={atomicStyles.mb20}>
    <View style={[atomicStyles.pl8, atomicStyles.mb12]}>
      <KvSize15Weight520 color={TypographyColors.base}>{label}</KvSize15Weight520>
    </View>
    <View style={atomicStyles.gap8}>{children}</View>
  </View>
);
