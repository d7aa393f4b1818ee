import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

export const FigureRow = ({label, children}: {label: string; children: ReactNode}) => (
  <View style={[a.flexRowVerticalCenter, a.justifyContentSpaceBetween, a.gap16]}>
    <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
      {label}
    </KvSize15Weight440>
    <View style={a.flexShrinkZero}>
      <KvSize15Weight520 isParagraph>{children}</KvSize15Weight520>
    </View>
  </View>
);
