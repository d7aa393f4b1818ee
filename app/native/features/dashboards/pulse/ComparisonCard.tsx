import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize14Weight440,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useTextScale} from '#/platform/column';
import {Prose} from '../insights/InsightSection';
import {OTHERS, SELF} from '../insights/peerConstants';
import type {Comparison} from './comparison';

/** Compares one of the investor's figures with that of their peers, gives a verdict, and suggests a next step. */
export const ComparisonCard = ({card, children}: {card: Comparison; children: ReactNode}) => (
  <View testID="pulse-card" style={[a.cardContainer, a.bgWhite, a.gap16]}>
    <View accessible role="heading">
      <KvSize20Weight600 isParagraph>{card.title}</KvSize20Weight600>
    </View>
    <View style={styles.figures}>
      <PulseCard primaryText={card.selfValue} primaryTextColor={card.color} secondaryText={SELF} />
      <PulseCard
        primaryText={card.similarUserValue}
        primaryTextColor={TypographyColors.high_contrast}
        secondaryText={OTHERS}
      />
    </View>
    {card.hasVerdict && (
      <PulseActionCard svg={card.svg} title={card.actionTitle} description={card.actionDescription} />
    )}
    {children}
  </View>
);

type Figure = {
  /** A number is an amount in rupees. */
  primaryText: number | string;
  primaryTextColor: string;
  secondaryText: string;
};

function PulseCard({primaryText, primaryTextColor, secondaryText}: Figure) {
  const minWidth = AMOUNT_WIDTH * useTextScale();
  return (
    <View style={[a.flexOne, a.borderGray, a.br12, a.px12, a.py16, a.gap8, {minWidth}]}>
      <KvSize20Weight600 color={primaryTextColor}>
        {typeof primaryText === 'number' ? <SAmount isHumanizedAmount>{primaryText}</SAmount> : primaryText}
      </KvSize20Weight600>
      <KvSize14Weight440 color={TypographyColors.weak}>{secondaryText}</KvSize14Weight440>
    </View>
  );
}

const PulseActionCard = ({svg, title, description}: {svg: ReactNode; title: string; description: string}) => (
  <View style={[a.bgGray50, a.br12, a.pa14, a.gap6]}>
    <View style={[a.flexRowVerticalCenter, a.gap8]}>
      {svg}
      <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
    </View>
    <Prose>{description}</Prose>
  </View>
);

/** Holds "₹ 69.43 L". With large letters two of them don't fit side by side on a narrow phone. */
const AMOUNT_WIDTH = 115;

const styles = StyleSheet.create({figures: {flexDirection: 'row', flexWrap: 'wrap', gap: 10}});
