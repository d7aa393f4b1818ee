import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {FieldHeading} from '#/components/primary/vantile/inputs/FieldHeading';

/** Controls that have no label of their own, under one like a field's. */
export const FieldGroup = ({label, children}: {label: string; children: ReactNode}) => (
  <View style={atomicStyles.mb20}>
    <FieldHeading>{label}</FieldHeading>
    <View style={atomicStyles.gap8}>{children}</View>
  </View>
);
