import {Text, View} from 'react-native';
import {AwardOrange} from '#/components/icons/AwardOrange';
import {TrendingVector} from '#/components/icons/TrendingVector';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize14Weight520,
  KvSize16Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {Section, whiteCard} from './Section';
import type {PLAN_TICKER} from './sections';

/** How many have chosen the plan. */
export function PlanTicker({planTickerData}: {planTickerData: (typeof PLAN_TICKER)[string]}) {
  if (!planTickerData) return null;
  const {heading, title, plansCreated, italicSubtitle, subTitle} = planTickerData;
  const card = (
    <View style={[whiteCard, a.flexRow, a.gap12]}>
      <AwardOrange />
      <View style={[a.flexOne, a.gap4]}>
        <KvSize14Weight520 color={TypographyColors.weak}>{title}</KvSize14Weight520>
        <KvSize16Weight440 isParagraph color={TypographyColors.weak}>
          <KvSize16Weight520 isParagraph color={TypographyColors.orange}>
            <Text style={{fontStyle: 'italic'}}>{`${plansCreated} ${italicSubtitle} `}</Text>
          </KvSize16Weight520>
          {subTitle}
        </KvSize16Weight440>
        <TrendingVector />
      </View>
    </View>
  );
  return heading ? (
    <Section heading={heading} isSmall>
      {card}
    </Section>
  ) : (
    <View style={a.mt24}>{card}</View>
  );
}
