import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {FieldHeading} from '#/components/primary/vantile/inputs/FieldHeading';

/** Adds a label to controls that have none of their own. */
export const FieldGroup = ({label, children}: {label: string; children: ReactNode}) => (
  <View style={atomicStyles.mb20}>
    <FieldHeading>{label}</FieldHeading>
    <View style={atomicStyles.gap8}>{children}</View>
  </View>
);
