import type {ReactNode} from 'react';
import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {
  KvSize14Weight440,
  KvSize14Weight520,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

type Props = {
  title: string;
  /** Shown beside the title. */
  tag?: ReactNode;
  /** The text that says where a press leads. */
  action?: string;
  /** A small chart on the right. */
  picture?: ReactNode;
  children: ReactNode;
  testID?: string;
  onPress?: () => void;
};

/** One finding about the portfolio, which leads to its page. */
export const InsightCard = ({title, tag, action, picture, children, testID, onPress}: Props) => (
  <KvPressable
    role={onPress && 'button'}
    testID={testID}
    disabled={!onPress}
    style={[a.cardContainer, a.bgWhite, a.gap12]}
    onPress={onPress}
  >
    <View style={[a.flexRowVerticalCenter, a.gap4]}>
      <View style={[a.flexOne, a.flexRowVerticalCenter, a.gap8]}>
        <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
        {tag}
      </View>
      {!!action && <KvSize14Weight520 color={TypographyColors.primary}>{action}</KvSize14Weight520>}
      {!!onPress && <ChevronRight />}
    </View>
    <View style={[a.flexRowVerticalCenter, a.gap12]}>
      <View style={[a.flexOne, a.gap6]}>{children}</View>
      {picture}
    </View>
  </KvPressable>
);

/** The line under a card's figure. */
export const Caption = ({children}: {children: ReactNode}) => (
  <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
    {children}
  </KvSize14Weight440>
);

/** Settings for a small `KvDoughnutChart` on a card. */
export const SMALL_RING = {
  width: 64,
  height: 64,
  radius: 32,
  innerRadius: 20,
  padAngle: 0,
  hideAnimation: true,
  hideLabels: true,
};
