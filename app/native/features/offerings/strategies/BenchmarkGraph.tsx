import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {TimeChart} from '#/components/primary/vantile/charts/TimeChart';
import {KvSegmentControl} from '#/components/primary/vantile/choices/KvSegmentControl';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize14Weight440,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {Skeleton} from '#/components/Skeleton';
import {DEBT} from '#/domain/allocation';
import {amountToString} from '#/domain/amounts';
import {PERFORMANCE_INFLATION_PERIOD} from '#/domain/investConstants';
import {AMOUNT_TEN_LAKH} from '#/domain/numbers';
import {toTitleCase} from '#/domain/utilities';
import {useAppSelector} from '#/state/store';
import {GreyList} from './GreyList';
import {Remark, StrategyCard} from './StrategyCard';

type Props = {
  /** Without it, the strategy under view. */
  growthStrategy?: {key: string; label: string};
  /** A fraction. */
  returnRate?: number;
};

/** What ten lakh would have become under a strategy, and with inflation alone. Its caller loads the series. */
export function BenchmarkGraph({growthStrategy, returnRate}: Props) {
  const isLoading = useAppSelector(state => state.assetAllocation.isLoading);
  const [years, setYears] = useState(PERFORMANCE_INFLATION_PERIOD[0]?.key ?? 0);
  return (
    <View style={atomicStyles.gap16}>
      {growthStrategy && (
        <View accessible role="heading" style={atomicStyles.px8}>
          <KvSize20Weight600 isParagraph>Performance Backed Investing</KvSize20Weight600>
        </View>
      )}
      {isLoading ? (
        <View
          testID="performance_benchmark"
          style={[atomicStyles.bgWhite, atomicStyles.cardContainer, atomicStyles.gap16]}
        >
          <Skeleton height={16} width="80%" radius={4} />
          <Skeleton height={36} radius={4} />
          <Skeleton height={192} radius={4} />
        </View>
      ) : (
        <StrategyCard
          testID="performance_benchmark"
          title={`${growthStrategy ? toTitleCase(growthStrategy.label) : 'Performance'} vs Inflation`}
        >
          <Comparison growthStrategy={growthStrategy} years={years} onYears={setYears} />
          {!!returnRate && (
            <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
              Historical 10Y growth is {(returnRate * 100).toFixed(2)}% for{' '}
              {growthStrategy?.label.toLowerCase() ?? 'active growth'} strategy.
            </KvSize14Weight440>
          )}
        </StrategyCard>
      )}
    </View>
  );
}

const {orange_600, gray_600, gray_50, white} = baseColors;
const formatValue = (value: number) =>
  amountToString(value, {precision: 0, withSpace: true, withSymbol: true});

type ComparisonProps = Pick<Props, 'growthStrategy'> & {years: number; onYears: (years: number) => void};

function Comparison({growthStrategy, years, onYears}: ComparisonProps) {
  const windows = useAppSelector(state => state.assetAllocation.inflationBenchmarkGraphData);
  const nameUnderView = useAppSelector(state => state.assetAllocation.currentSelectedAllocation?.name ?? '');
  const name = toTitleCase(growthStrategy?.label ?? nameUnderView);
  const periods = PERFORMANCE_INFLATION_PERIOD.slice(0, growthStrategy?.key === DEBT ? 2 : undefined);
  const points = windows[years] ?? [];
  const ends = [points[0], points.at(-1)].flatMap(point => point ?? []);
  const lines = [
    {name, color: orange_600, field: 'current_value'},
    {name: 'Inflation Adjusted', color: gray_600, field: 'benchmark_inflation'},
  ] as const;

  return (
    <>
      <KvSegmentControl
        tabs={periods.map(({label}) => label)}
        currentIndex={points.length ? periods.findIndex(({key}) => key === years) : -1}
        onChange={place => onYears(periods[place]?.key ?? years)}
        containerWidth={56}
        marginVertical={0}
        segmentedControlBackgroundColor={gray_50}
        activeSegmentBackgroundColor={white}
        textColor={TypographyColors.primary}
      />
      <TimeChart
        label={`${name} and inflation over ${years} years`}
        height={210}
        series={lines.map(({color, field}) => ({
          color,
          points: points.map(point => ({x: point.date, y: point[field]})),
        }))}
        formatValue={formatValue}
        timeTicks={ends.map(({date, year}) => ({x: date, text: String(year)}))}
      />
      <Remark>
        An investment of <SAmount isHumanizedAmount>{AMOUNT_TEN_LAKH}</SAmount> over the past {years} years
        would have become
      </Remark>
      <GreyList
        rows={lines.map(({name, color, field}) => ({
          name,
          dot: color,
          value: <SAmount isHumanizedAmount>{points.at(-1)?.[field]}</SAmount>,
          valueColor: TypographyColors.weak,
        }))}
      />
    </>
  );
}
