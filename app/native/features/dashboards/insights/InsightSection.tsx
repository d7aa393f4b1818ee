import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';

/** A heading, and a white card below it. */
export const InsightSection = ({title, children}: {title: string; children: ReactNode}) => (
  <View style={a.gap12}>
    <View accessible role="heading" style={a.px8}>
      <KvSize18Weight600 isParagraph>{title}</KvSize18Weight600>
    </View>
    <View style={[a.cardContainer, a.bgWhite, a.gap12]}>{children}</View>
  </View>
);

export const Prose = ({children, onPress}: {children: ReactNode; onPress?: () => void}) => (
  <KvSize15Weight440 isParagraph color={TypographyColors.weak} onPress={onPress}>
    {children}
  </KvSize15Weight440>
);

/** Words that stand out within `Prose`. */
export const Strong = ({children}: {children: string}) => (
  <KvSize15Weight520 isParagraph>{children}</KvSize15Weight520>
);
