import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';

/** Sets a part of a form apart from the fields above it. */
export const FormSection = ({children}: {children: ReactNode}) => (
  <View style={[atomicStyles.divider, atomicStyles.mt8, atomicStyles.pt28]}>{children}</View>
);
