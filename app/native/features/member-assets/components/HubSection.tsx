import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvSize15Weight520, TypographyColors} from '#/components/primary/vantile/typography';

/** A section of a member's page, with its heading. */
export const HubSection = ({title, children}: {title?: string; children: ReactNode}) => (
  <View style={[atomicStyles.mb32, atomicStyles.gap12]}>
    {!!title && (
      <View accessible role="heading" style={atomicStyles.pl8}>
        <KvSize15Weight520 color={TypographyColors.base}>{title}</KvSize15Weight520>
      </View>
    )}
    {children}
  </View>
);
