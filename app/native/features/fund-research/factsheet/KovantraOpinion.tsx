import {LinearGradient} from 'expo-linear-gradient';
import type {ComponentType} from 'react';
import {StyleSheet, View} from 'react-native';
import {Neutral} from '#/components/icons/Neutral';
import {NotRecommended} from '#/components/icons/NotRecommended';
import {TopRanked} from '#/components/icons/TopRanked';
import {VoiceRecommended} from '#/components/icons/VoiceRecommended';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {
  KvSize14Weight440,
  KvSize14Weight520,
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {formatDateToMonthDay} from '#/domain/dates';
import {NEUTRAL, NOT_RECOMMENDED, NOT_REVIEWED, TOP_RANKED} from '#/domain/investConstants';
import {headlineReturn, percentText} from '#/features/funds/listing';
import type {CategoryOpinion, FundRecord} from '#/features/funds/records';
import {getCategoryDetails, opinionOn} from './figures';

const {weak, white, gain, loss} = TypographyColors;

type Props = {factSheetData: FundRecord; advisoryCategoryDetails?: readonly CategoryOpinion[]};

/** Kovantra's rating of the fund, with its price and return. */
export function KovantraOpinion({factSheetData: fund, advisoryCategoryDetails}: Props) {
  const category = getCategoryDetails(advisoryCategoryDetails, fund.fund_recommendation_rating);
  const {label, percent} = headlineReturn(fund);
  const day = formatDateToMonthDay(fund.nav_date);
  return (
    <View style={[a.px20, a.pb16, a.gap24]}>
      {fund.kv_recommendation ? (
        <Recommended opinion={opinionOn(fund, category)} />
      ) : (
        <Badge text={category?.badge} />
      )}
      <View style={[a.flexRow, a.justifyContentSpaceBetween]}>
        <View style={a.gap8}>
          <KvSize20Weight600>{`₹ ${fund.nav ? Number(fund.nav).toFixed(2) : '-'}`}</KvSize20Weight600>
          {day ? <KvSize14Weight440 color={weak}>{`Nav as on ${day}`}</KvSize14Weight440> : null}
        </View>
        <View style={[a.gap8, a.alignItemsEnd]}>
          <KvSize20Weight600 color={percent > 0 ? gain : loss}>{percentText(percent)}</KvSize20Weight600>
          <KvSize14Weight440 color={weak}>{label}</KvSize14Weight440>
        </View>
      </View>
    </View>
  );
}

const Recommended = ({opinion}: {opinion: string}) => (
  <View style={[a.br13, a.overflowHidden]}>
    <View style={[a.flexRowVerticalCenter, a.gap8, a.px16, a.py10, styles.strip]}>
      <VoiceRecommended fill={white} />
      <KvSize15Weight520 color={white}>Recommended</KvSize15Weight520>
    </View>
    {opinion ? (
      <View style={[a.bgGray50, a.px16, a.py12]}>
        <KvSize15Weight440 color={TypographyColors.base} isParagraph>
          {opinion}
        </KvSize15Weight440>
      </View>
    ) : null}
  </View>
);

const GREY = ['#626262', '#8B8B8B'] as const;

const BADGES: Partial<Record<string, {Icon?: ComponentType; colors: readonly [string, string]}>> = {
  [TOP_RANKED]: {Icon: TopRanked, colors: ['#4CC138', '#94ED23']},
  [NOT_RECOMMENDED]: {Icon: NotRecommended, colors: ['#DA4A40', '#FC472E']},
  [NEUTRAL]: {Icon: Neutral, colors: GREY},
  [NOT_REVIEWED]: {colors: GREY},
};

function Badge({text = ''}: {text?: string}) {
  const {Icon, colors} = BADGES[text] ?? {};
  if (!colors) return null;
  return (
    <LinearGradient
      colors={colors}
      start={{x: 0.6, y: 0}}
      end={{x: 1.2, y: 0}}
      style={[a.flexRowVerticalCenter, a.alignSelfStart, a.gap6, a.px12, a.py10, a.br20]}
    >
      {Icon && <Icon />}
      <KvSize14Weight520 color={white}>{text}</KvSize14Weight520>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({strip: {backgroundColor: baseColors.gradient_color_start}});
