/*
 * Rates the fund on a fixed list of criteria. For each, the score in the fund's record fills a
 * meter and decides its colour, and the same score together with the criterion's key finds the
 * explanation in the advisory opinions. The opinions may be null; the meters then appear without
 * their text.
 */
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {StrengthMeter} from '#/components/primary/vantile/charts/StrengthMeter';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {AdvisoryOpinions, FundRecord} from '#/features/funds/records';

/**
 * Both `fund_score` and the opinions are looked up with these keys, so they must match the
 * records. Their order here is the order on screen.
 */
const PARAMETERS = Object.entries({
  advisory_expense_ratio: 'Expense Ratio',
  consistency_of_credit_quality: 'Consistency of Credit Quality',
  downside_protection: 'Downside Protection',
  downside_protection_measure: 'Downside Protection Measure',
  fund_size: 'Fund Size',
  insulation_from_interest_rate: 'Insulation From Interest Rate',
  internal_view_on_credit_quality: 'Internal View On Credit Quality',
  long_term_performance: 'Long Term Performance',
  market_perception_of_portfolio_quality: 'Market Perception Of Portfolio Quality',
  outperformance_consistency: 'Outperformance Consistency',
  performance_consistency: 'Performance Consistency',
  performance_relative_to_peers: 'Performance Relative To Peers',
  rolling_returns: 'Rolling Returns',
  rolling_returns_1year_holding: 'Rolling Returns (1 year Holding)',
  rolling_returns_3year_holding: 'Rolling Returns (3 year Holding)',
  volatility_of_outperformance: 'Volatility Of Outperformance',
});

/**
 * A score of 4 or more is green, exactly 3 is yellow, and the rest, such as 2, are red.
 */
const colorOf = (score: number) =>
  score >= 4 ? baseColors.grass_600 : score === 3 ? baseColors.yellow_600 : baseColors.red_600;

type Props = {factSheetData: FundRecord; advisoryOpinions: AdvisoryOpinions | null};

/** The fund's score for each criterion. */
export const FundAnalysis = ({factSheetData: {fund_score}, advisoryOpinions}: Props) => (
  <View style={[a.gap24, a.pt8]}>
    {PARAMETERS.map(([key, title]) => {
      const score = fund_score?.[key];
      // A missing score or one of 0 leaves out the whole criterion, title included.
      return score ? (
        <View key={key} style={a.gap8}>
          <KvSize15Weight520 isParagraph>{title}</KvSize15Weight520>
          <StrengthMeter numberOfSectionsToBeFilled={score} colorToBeFilled={colorOf(score)} />
          <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
            {advisoryOpinions?.[score]?.[key]?.para}
          </KvSize15Weight440>
        </View>
      ) : null;
    })}
  </View>
);
