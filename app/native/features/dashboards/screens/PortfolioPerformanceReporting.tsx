import dayjs from 'dayjs';
import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {Dot} from '#/components/primary/vantile/Dot';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize12Weight400,
  KvSize14Weight520,
  KvSize15Weight440,
  KvSize15Weight460,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {Skeleton} from '#/components/Skeleton';
import {calculateDates, calculateFinancialYearsCount} from '#/features/portfolio/insights/journeyPoints';
import {useOnMount} from '#/state/hooks';
import {useAppSelector} from '#/state/store';
import {InsightEvents} from '../events';
import {ExplainerSheet} from '../insights/ExplainerSheet';
import {WHITE_HEADER} from '../insights/headers';
import {Caption} from '../insights/InsightCard';
import {InsightSection, Prose} from '../insights/InsightSection';
import {JOURNEY_CHART_HEIGHT, JourneyChart} from '../insights/JourneyChart';
import {JourneyYearRow} from '../insights/JourneyYearRow';
import {type Journey, mergeDataByFinancialYear, readJourney} from '../insights/journey';
import {MilestoneFlag} from '../insights/MilestoneFlag';
import {useJourneyPoints, useJourneyYears} from '../insights/useJourney';

const CHART_WAIT = 1000;
const TITLE = 'Your Journey with Kovantra';

/** How the portfolio grew over five years, and which decisions shaped it. */
export function PortfolioPerformanceReporting() {
  const {points, isWaiting, hasFailed, retry} = useJourneyPoints();
  const years = mergeDataByFinancialYear(points, useJourneyYears().years);
  const isSettled = useIsSettled();
  const [isExplained, setIsExplained] = useState(false);
  const {curve, markers, decisions, milestones, decisionKinds} = readJourney(points);
  const {from_date, to_date} = calculateDates();
  useOnMount(() => InsightEvents.onLoad.insightsDetailViewPv('Customer Journey'));

  function explain() {
    InsightEvents.onClick.explainerPV('customer journey - impactful decision');
    setIsExplained(true);
  }
  // A journey that hasn't loaded must not be shown as one from 0 to 0.
  if (isWaiting || hasFailed)
    return (
      <AppLayout title={TITLE} {...WHITE_HEADER} contentContainerStyle={a.gap24}>
        <View style={[a.edgeToEdge, a.bgWhite, a.py16]}>
          {hasFailed ? (
            <FailedLoad what="your journey" onRetry={retry} />
          ) : (
            <Skeleton height={JOURNEY_CHART_HEIGHT} radius={0} color={baseColors.bg} />
          )}
        </View>
      </AppLayout>
    );
  return (
    <AppLayout title={TITLE} {...WHITE_HEADER} contentContainerStyle={a.gap24}>
      <View style={[a.edgeToEdge, a.bgWhite, a.pb16, a.gap16]}>
        <View style={a.px20}>
          <Prose>
            <KvSize15Weight440 isParagraph textDecorationLine="underline" onPress={explain}>
              {`${decisions} impactful decisions`}
            </KvSize15Weight440>
            {` in the last ${calculateFinancialYearsCount(from_date, to_date)} years.`}
          </Prose>
        </View>
        {isSettled ? (
          <View style={!points.length && a.borderBottomGray200}>
            <JourneyChart curve={curve} markers={markers} />
          </View>
        ) : (
          <Skeleton height={JOURNEY_CHART_HEIGHT} radius={0} color={baseColors.bg} />
        )}
        <View style={[a.flexRowVerticalCenter, a.justifyContentSpaceBetween, a.px12, a.gap8]}>
          <End date={from_date} value={curve.points[0]?.y} textAlign="left" />
          <View style={styles.milestones}>
            <MilestoneFlag />
            <View style={a.gap4}>
              <KvSize12Weight400>{`${milestones} milestones`}</KvSize12Weight400>
              <KvSize12Weight400 color={TypographyColors.weak}>achieved</KvSize12Weight400>
            </View>
          </View>
          <End date={to_date} value={curve.points.at(-1)?.y} textAlign="right" />
        </View>
      </View>
      {years.length > 0 && (
        <InsightSection title="Yearly breakdown of your actions in the last 5 years">
          <View>
            {years.map(year => (
              <JourneyYearRow key={year.year} {...year} isLast={year === years.at(-1)} />
            ))}
          </View>
        </InsightSection>
      )}
      <ExplainerSheet
        testID="bottomsheet-impactful-decisions"
        title="Your impactful decisions"
        open={isExplained}
        onDismiss={() => setIsExplained(false)}
      >
        <Prose>Investment decisions that define your financial path.</Prose>
        {decisionKinds.map(({key, ...kind}) => (
          <DecisionKind key={key} {...kind} />
        ))}
      </ExplainerSheet>
    </AppLayout>
  );
}

/** True once the journey's data hasn't changed for a moment, and from then on. Only then is the chart drawn. */
function useIsSettled() {
  const journey = useAppSelector(state => state.investmentJourney);
  const [settledOn, setSettledOn] = useState<typeof journey>();
  useEffect(() => {
    if (settledOn) return;
    const wait = setTimeout(() => setSettledOn(journey), CHART_WAIT);
    return () => clearTimeout(wait);
  }, [journey, settledOn]);
  return !!settledOn;
}

const End = ({date, value, textAlign}: {date: string; value?: number; textAlign: 'left' | 'right'}) => (
  <View style={a.gap6}>
    <KvSize12Weight400 textAlign={textAlign} color={TypographyColors.weak}>
      {dayjs(date).format('MMM ‘YY')}
    </KvSize12Weight400>
    <KvSize14Weight520 textAlign={textAlign}>
      <SAmount isHumanizedAmount>{value}</SAmount>
    </KvSize14Weight520>
  </View>
);

const DecisionKind = ({title, color, count, description}: Omit<Journey['decisionKinds'][number], 'key'>) => (
  <View testID="decision-kind" style={[a.cardContainer, a.bgGray50, a.gap12]}>
    <View style={[a.flexRowVerticalCenter, a.gap8]}>
      <Dot color={color} />
      <View style={a.flexOne}>
        <KvSize15Weight460 color={TypographyColors.bold}>{title}</KvSize15Weight460>
      </View>
      <KvSize15Weight520>{count}</KvSize15Weight520>
    </View>
    <View style={[a.borderTopGray, a.pt12]}>
      <Caption>{description}</Caption>
    </View>
  </View>
);

const styles = StyleSheet.create({
  milestones: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 14,
    backgroundColor: baseColors.light_green,
  },
});
