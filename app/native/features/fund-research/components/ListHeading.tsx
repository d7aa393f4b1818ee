import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvSize15Weight520, TypographyColors} from '#/components/primary/vantile/typography';

/** The small heading above a list. */
export const ListHeading = ({children, icon}: {children: string; icon?: ReactNode}) => (
  <View accessible role="heading" style={[a.flexRowVerticalCenter, a.gap8, a.px8, a.mb16]}>
    {icon}
    <View style={a.flexShrinkOne}>
      <KvSize15Weight520 color={TypographyColors.base}>{children}</KvSize15Weight520>
    </View>
  </View>
);
