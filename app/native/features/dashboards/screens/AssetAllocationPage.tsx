import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvDoughnutChart} from '#/components/primary/vantile/charts/KvDoughnutChart';
import {KvSegmentControl} from '#/components/primary/vantile/choices/KvSegmentControl';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvSize16Weight460} from '#/components/primary/vantile/typography';
import {TRACK} from '#/domain/accountConstants';
import {SummaryViewCard} from '#/features/portfolio/components/SummaryViewCard';
import {useWealth, useWealthRows} from '#/features/portfolio/hooks';
import {
  ASSET_ALLOCATION_ANSWER,
  ASSET_ALLOCATION_QUESTION,
} from '#/features/portfolio/insights/insightConstants';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {useIsAssisted} from '#/services/experiments';
import type {ScreenProps} from '#/state/routes';
import {getBreakdown, getShares, NO_ASSETS} from '../assetAllocation';
import {FILTERS} from '../insights/assetClasses';
import {Breakdown} from '../insights/Breakdown';
import {WHITE_HEADER} from '../insights/headers';
import {InsightSection, Prose} from '../insights/InsightSection';

const MUTUAL_FUNDS = {
  label: 'Mutual funds',
  total: {product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS},
  classes: FILTERS.assetClassWithMf,
  parts: FILTERS.assetClassWithMfSubClass,
  field: 'sub_asset_class',
} as const;

const TOTAL_WEALTH = {
  label: 'Total wealth',
  total: {},
  classes: FILTERS.assetClass,
  parts: FILTERS.assetClassWithProductGroup,
  field: 'product_group',
} as const;

/** Shows how the family's funds, or all of its wealth, are divided among the asset classes. */
export function AssetAllocationPage({navigation, route}: ScreenProps<'asset_allocation_page'>) {
  const [place, setPlace] = useState(route.params?.defaultTab === 'mutualFunds' ? 0 : 1);
  const tab = place === 0 ? MUTUAL_FUNDS : TOTAL_WEALTH;
  const isAssisted = useIsAssisted();
  const shares = getShares(useWealthRows(tab.classes), useWealth(tab.total).current_value);
  const classes = getBreakdown(useWealthRows(tab.parts), tab.field);

  const addMore = {
    label: 'Add more investments',
    variant: 'tertiary',
    testID: 'button-add-more-investments',
    onPress: () =>
      navigation.navigate('select_product_account', {flow: TRACK, nextStep: 'member_screen', title: 'Track'}),
  } as const;
  return (
    <AppLayout
      title="Asset Allocation"
      {...WHITE_HEADER}
      contentContainerStyle={a.gap24}
      footerSection={!isAssisted && <KvFooterButton alignment="column" buttonActions={[addMore]} />}
    >
      <View style={styles.overview}>
        <View style={a.px12}>
          <KvSegmentControl
            testID="tab-item"
            tabs={[MUTUAL_FUNDS.label, TOTAL_WEALTH.label]}
            currentIndex={place}
            onChange={setPlace}
            segmentedControlBackgroundColor={baseColors.gray_100}
            activeSegmentBackgroundColor={baseColors.white}
          />
        </View>
        <View style={[a.alignItemsCenter, a.gap12, a.mt16]}>
          <KvDoughnutChart
            graphicData={shares.map(({title, amount}) => ({title, value: amount}))}
            graphicColor={shares.map(({color}) => color)}
            radius={75}
            innerRadius={55}
            width={200}
            height={160}
            padAngle={1}
            hideLabels
          />
          {shares[0] === NO_ASSETS && <KvSize16Weight460>No Assets tracked</KvSize16Weight460>}
        </View>
        <SummaryViewCard combinedListing={shares} showPercentage shouldRoundOff={false} hideAllocationBar />
      </View>
      {classes.map(one => (
        <Breakdown key={one.title} testID="asset-class" {...one} />
      ))}
      <InsightSection title={ASSET_ALLOCATION_QUESTION}>
        <Prose>{ASSET_ALLOCATION_ANSWER}</Prose>
      </InsightSection>
    </AppLayout>
  );
}

const styles = StyleSheet.create({
  // Extends to both edges of the screen, like the title above it.
  overview: {marginHorizontal: -12, paddingTop: 8, backgroundColor: baseColors.white},
});
