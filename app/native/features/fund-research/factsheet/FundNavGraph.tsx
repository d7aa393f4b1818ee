import {StyleSheet, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors, kvLightColors} from '#/components/primary/vantile/baseColors';
import {KvGraphChart} from '#/components/primary/vantile/charts/KvGraphChart';
import {KvSegmentControl} from '#/components/primary/vantile/choices/KvSegmentControl';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {Skeleton} from '#/components/Skeleton';
import {currencyFormatter} from '#/domain/amounts';
import {DD_MMM_YYYY, formatDate} from '#/domain/dates';
import {thinSpace} from '#/domain/offeringConstants';
import type {NavPoint} from '#/features/funds/records';

const CHART_HEIGHT = 270;

type Props = {
  isLoading: boolean;
  historicalNav?: readonly NavPoint[];
  tabs: readonly string[];
  currentIndex: number;
  onChange: (index: number) => void;
};

const cursorLabel = ({datum: {nav, nav_date}}: {datum: NavPoint}) =>
  `₹ ${currencyFormatter(nav)} ${thinSpace} ${formatDate(nav_date, DD_MMM_YYYY) ?? ''}`;

/** The fund's price over the chosen range. */
export function FundNavGraph({isLoading, historicalNav, tabs, currentIndex, onChange}: Props) {
  if (isLoading)
    return (
      <View style={[a.px12, a.pb20, styles.waiting]}>
        <Skeleton height={CHART_HEIGHT} radius={4} />
        <Skeleton height={36} radius={8} />
      </View>
    );
  return (
    <>
      {historicalNav?.length ? (
        <KvGraphChart
          chartData={historicalNav}
          xaxis_data="nav_date"
          yaxis_data="nav"
          height={CHART_HEIGHT}
          domainPadding={0}
          showAxis
          selectedRange={tabs[currentIndex]}
          labelFormatter={cursorLabel}
        />
      ) : (
        <View style={styles.empty}>
          <KvSize15Weight440 color={TypographyColors.weak}>NAV history isn’t available.</KvSize15Weight440>
        </View>
      )}
      <View style={a.alignItemsCenter}>
        <KvSegmentControl
          testID="tab-item"
          tabs={tabs}
          currentIndex={currentIndex}
          onChange={onChange}
          segmentedControlBackgroundColor={baseColors.gray_50}
          activeSegmentBackgroundColor={baseColors.white}
          textColor={kvLightColors.blue}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  waiting: {gap: 20},
  empty: {height: CHART_HEIGHT, alignItems: 'center', justifyContent: 'center'},
});
