import dayjs from 'dayjs';
import {type ReactNode, useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {Tick} from '#/components/icons/Tick';
import {imageAssets} from '#/components/imageAssets';
import {useLoader} from '#/components/overlay/useLoader';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  KvSize12Weight400,
  KvSize15Weight440,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {KOVANTRA_VS_INFLATION_DATA} from '#/features/portfolio/insights/insightConstants';
import type {JourneyYear} from '#/features/portfolio/insights/investmentJourneyApi';
import {openUrl} from '#/platform/links';
import {REPORT_CARD_2025_URL} from '#/services/config';
import {useOnMount} from '#/state/hooks';
import {useAppSelector} from '#/state/store';
import {InsightEvents} from '../events';
import {ExplainerSheet} from '../insights/ExplainerSheet';
import {WHITE_HEADER} from '../insights/headers';
import {INFLATION_RATE, InflationChart, type InflationTerm, PORTFOLIO_XIRR} from '../insights/InflationChart';
import {InflationTable} from '../insights/InflationTable';
import {Caption} from '../insights/InsightCard';
import {InsightSection, Prose, Strong} from '../insights/InsightSection';
import {beatsInflation} from '../insights/inflation';
import {useInflationComparison} from '../insights/useJourney';

const TERMS = {
  [PORTFOLIO_XIRR]: {
    testID: 'bottomsheet-portfolio-xirr',
    context: 'inflation comparison - portfolio XIRR',
    text: 'An annualised rate that shows how well your investment is doing. It takes into account the fact that you added money over a period of time and as a result, your contribution did not earn for the entire duration.',
  },
  [INFLATION_RATE]: {
    testID: 'bottomsheet-inflation-rate',
    context: 'inflation comparison - inflation rate',
    text: 'Inflation can be defined as the increase in the average price of goods and services that you consume. We calculate the average inflation rate by combining all yearly rates to show you the true impact of inflation across your entire investment period.',
  },
};

/** The portfolio's return against inflation, as a whole and year by year. */
export function PortfolioVsInflationPage() {
  const {years, xirr, inflation, lead, isWaiting, hasFailed, retry, ...state} = useInflationComparison();
  const {isPortfolioOutperformedInflation, isXIRRAffectedDueToRecentTrends, isNotEnoughData} = state;
  const [explained, setExplained] = useState<InflationTerm | ''>('');
  useLoader(useAppSelector(({investmentJourney}) => investmentJourney.loading));
  useOnMount(() => InsightEvents.onLoad.insightsDetailViewPv('Inflation Comparison'));

  function explain(term: InflationTerm) {
    InsightEvents.onClick.explainerPV(TERMS[term].context);
    setExplained(term);
  }
  return (
    <AppLayout
      title="Your Kovantra portfolio vs inflation"
      isBrookling
      {...WHITE_HEADER}
      contentContainerStyle={a.gap24}
    >
      <View style={[a.edgeToEdge, a.bgWhite, a.px20, a.pt12, a.pb20, a.gap16]}>
        {isPortfolioOutperformedInflation ? (
          <>
            <View style={a.gap6}>
              <KvSize25Weight600 color={TypographyColors.gain}>{`${lead}%`}</KvSize25Weight600>
              <Caption>ahead of inflation rate</Caption>
            </View>
            <InflationChart xirr={xirr} inflation={inflation} onExplain={explain} />
            <View style={a.px40}>
              <KvSize12Weight400 isParagraph textAlign="center" color={TypographyColors.low_contrast}>
                {`*Your Kovantra portfolio's XIRR data is as of ${dayjs().subtract(1, 'month').format('MMMM YYYY')}.`}
              </KvSize12Weight400>
            </View>
          </>
        ) : (
          <Image
            source={isNotEnoughData ? imageAssets.notEnoughDataChart : imageAssets.recentTrendAffectedChart}
            resizeMode="contain"
            style={styles.illustration}
          />
        )}
      </View>
      {isXIRRAffectedDueToRecentTrends && <WhyNotAvailable />}
      {hasFailed && <FailedLoad what="your yearly returns" onRetry={retry} />}
      {!hasFailed && !isWaiting && (isNotEnoughData ? <TooYoung /> : <OwnYears years={years} />)}
      {isPortfolioOutperformedInflation && <WhatItMeans />}
      {Object.entries(TERMS).map(([term, {testID, text}]) => (
        <ExplainerSheet
          key={term}
          testID={testID}
          title={term}
          open={explained === term}
          onDismiss={() => setExplained('')}
        >
          <Prose>{text}</Prose>
        </ExplainerSheet>
      ))}
    </AppLayout>
  );
}

const WhyNotAvailable = () => (
  <InsightSection title="Why isn't it available now?">
    <Prose>Your XIRR has seen a temporary dip, which could be due to the following reasons:</Prose>
    <Point mark={<Prose>•</Prose>}>
      <Strong>Market fluctuations:</Strong> This year saw some volatility, but consistent investing helps
      smooth out short-term ups and downs.
    </Point>
    <Point mark={<Prose>•</Prose>}>
      <Strong>Recent investments:</Strong> Newer investments might be influencing your XIRR. As your portfolio
      grows, performance will likely stabilize.
    </Point>
  </InsightSection>
);

const countOf = (years: readonly JourneyYear[], isBeaten: boolean) =>
  years.filter(year => beatsInflation(year) === isBeaten).length;

const OwnYears = ({years}: {years: readonly JourneyYear[]}) => (
  <InsightSection
    title={`You have beaten inflation ${countOf(years, true)} out of ${countOf(years, true) + countOf(years, false)} times with Kovantra`}
  >
    <InflationTable returnsOf={PORTFOLIO_XIRR} years={[...years].reverse()} />
    <Prose>
      <Strong>Note:</Strong> Please be aware that XIRR can vary in the early years, but tends to stabilize
      with a long-term investment horizon (5+ years).
    </Prose>
  </InsightSection>
);

const tick = (
  <View style={a.pt3}>
    <Tick fill={baseColors.grass_600} />
  </View>
);

const WhatItMeans = () => (
  <>
    <InsightSection title="What this means to you?">
      <Point mark={tick}>Your portfolio is growing faster than inflation.</Point>
      <Point mark={tick}>This strengthens your purchasing power.</Point>
    </InsightSection>
    <InsightSection title="What is purchasing power?">
      <Prose>
        Purchasing power is the ability of your money to buy goods and services. Inflation reduces this
        ability over time, but a portfolio growing faster than inflation preserves or increases it.
      </Prose>
    </InsightSection>
  </>
);

const TooYoung = () => (
  <>
    <InsightSection title="When can I see my report">
      <Prose>
        You need at least<Strong> 3 years of investing </Strong>for your personalized report to be available
        for you. This ensures a fair assessment by accounting for market trends over time.
      </Prose>
    </InsightSection>
    <InsightSection title="See how Kovantra has been beating inflation">
      <Prose>
        Kovantra portfolio have historically out-performed inflation, ensuring long-term wealth preservation.{' '}
        <KvSize15Weight440
          isParagraph
          color={TypographyColors.primary}
          onPress={() => openUrl(REPORT_CARD_2025_URL)}
        >
          View report card
        </KvSize15Weight440>
      </Prose>
      <View style={a.mt8}>
        <InflationTable returnsOf="Kovantra Index" years={KOVANTRA_VS_INFLATION_DATA} />
      </View>
    </InsightSection>
  </>
);

const Point = ({mark, children}: {mark: ReactNode; children: ReactNode}) => (
  <View style={[a.flexRow, a.gap8]}>
    <View>{mark}</View>
    <Prose>{children}</Prose>
  </View>
);

const styles = StyleSheet.create({illustration: {width: '100%', height: 210}});
