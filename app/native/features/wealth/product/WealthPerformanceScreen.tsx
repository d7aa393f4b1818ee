import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvGraphChart} from '#/components/primary/vantile/charts/KvGraphChart';
import {KvSegmentControl} from '#/components/primary/vantile/choices/KvSegmentControl';
import {ListLoader} from '#/components/primary/vantile/ListLoader';
import {PERFORMANCE_PERIOD, WEALTH_PERFORMANCE_MAX_TAB} from '#/domain/investConstants';
import type {WealthAggregate} from '#/features/portfolio/wealth/aggregateWealth';
import {MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import type {DailyValue} from '#/features/portfolio/wealth/wealthApi';
import {fetchDpv} from '#/features/portfolio/wealth/wealthSlice';
import {HTTP_ERROR_STATUS_CODE} from '#/services/client';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useGuard} from '#/state/useGuard';
import {type ChartSubject, chartLabel, chartRequest, type Range} from './chartRequest';

type Look = {
  /** The figures of the same holdings. If they show a loss, the line is red. */
  currentDetails: WealthAggregate;
  graphColor?: string;
  gradientStartColor?: string;
  gradientEndColor?: string;
};
type Props = Look & Partial<ChartSubject> & {product_group: string};

const HEIGHT = 260;

/** The value of some of the family's funds over time, compared with the money put into them. */
export function WealthPerformanceScreen({
  product_group,
  managed_by = MANAGED_BY.KOVANTRA,
  offering = null,
  member_id = null,
  member_group_id = null,
  ...look
}: Props) {
  const subject = {product_group, managed_by, offering, member_id, member_group_id};
  // For other holdings the chart starts again, with the longest range.
  return <Chart key={JSON.stringify(subject)} subject={subject} {...look} />;
}

function Chart({subject, currentDetails, graphColor, ...gradient}: Look & {subject: ChartSubject}) {
  const {points, status, selectedRange, load} = useSeries(subject, currentDetails.current_value);
  const hasLine = points.length > 1;
  // If a short range has no line, the tabs stay, so that another range can be chosen.
  const hasTabs = hasLine || selectedRange !== WEALTH_PERFORMANCE_MAX_TAB;
  const isLoss = (currentDetails.total_gain_loss ?? 0) < 0;
  return (
    <View testID="performance-chart" style={styles.section}>
      {status === 'loading' && (
        <View style={styles.place}>
          <ListLoader />
        </View>
      )}
      {status === 'failed' && <FailedLoad what="the chart" onRetry={() => load(selectedRange)} />}
      {status === 'loaded' && hasLine && (
        <KvGraphChart
          {...gradient}
          chartData={points}
          xaxis_data="trade_date"
          yaxis_data="current_value"
          y0axis_data="net_investment"
          graphColor={graphColor ?? (isLoss ? baseColors.red_600 : baseColors.green_600)}
          labelFormatter={chartLabel}
          selectedRange={selectedRange}
          height={HEIGHT}
          showAxis
        />
      )}
      {hasTabs && (
        <View style={styles.tabs}>
          <KvSegmentControl
            testID="tab-item"
            tabs={PERFORMANCE_PERIOD}
            currentIndex={PERFORMANCE_PERIOD.indexOf(selectedRange)}
            onChange={place => load(PERFORMANCE_PERIOD[place] ?? selectedRange)}
            containerWidth={56}
            marginVertical={14}
            segmentedControlBackgroundColor={baseColors.gray_50}
            activeSegmentBackgroundColor={baseColors.white}
          />
        </View>
      )}
    </View>
  );
}

type Series = {selectedRange: Range; points: DailyValue[]; status: 'loading' | 'loaded' | 'failed'};

/** Each chart keeps its own data: the chart on home stays below the product's screen, and the store has room for only one. */
function useSeries(subject: ChartSubject, currentValue: number) {
  const dispatch = useAppDispatch();
  const guard = useGuard({inBackground: true});
  const leadID = useAppSelector(state => state.user.leadID);
  const [series, setSeries] = useState<Series>({
    selectedRange: WEALTH_PERFORMANCE_MAX_TAB,
    points: [],
    status: 'loading',
  });

  async function load(selectedRange: Range) {
    const isCurrent = guard.begin();
    setSeries(before => ({...before, selectedRange, status: 'loading'}));
    const answer = await dispatch(
      fetchDpv({
        payloadData: chartRequest(subject, selectedRange, leadID),
        options: {handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL},
      }),
    );
    if (!isCurrent()) return;
    if (fetchDpv.fulfilled.match(answer))
      setSeries({selectedRange, points: answer.payload.data ?? [], status: 'loaded'});
    else setSeries(before => ({...before, status: 'failed'}));
  }

  const reload = useEffectEvent((_value: number) => load(series.selectedRange));
  // Reload when the value changes, because an import or a move also changes past values.
  useEffect(() => {
    if (leadID) reload(currentValue);
  }, [leadID, currentValue]);
  return {...series, load};
}

const styles = StyleSheet.create({
  section: {backgroundColor: baseColors.white},
  place: {height: HEIGHT, justifyContent: 'center'},
  tabs: {alignItems: 'center'},
});
