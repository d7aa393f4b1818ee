import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {QuestionMark} from '#/components/icons/QuestionMark';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {OverRiddenBackButton} from '#/components/primary/vantile/buttons/OverRiddenBackButton';
import {KvDoughnutChart} from '#/components/primary/vantile/charts/KvDoughnutChart';
import {KvSegmentControl} from '#/components/primary/vantile/choices/KvSegmentControl';
import {Dot} from '#/components/primary/vantile/Dot';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  KvSize12Weight400,
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize16Weight460,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {TRACK} from '#/domain/accountConstants';
import {amountToString} from '#/domain/amounts';
import {freshChatApp} from '#/features/engagement/analytics/chat';
import {SummaryViewCard} from '#/features/portfolio/components/SummaryViewCard';
import {useWealth, useWealthRows} from '#/features/portfolio/hooks';
import {FILTERS} from '#/features/portfolio/insights/inflation';
import {
  ASSET_ALLOCATION_ANSWER,
  ASSET_ALLOCATION_QUESTION,
} from '#/features/portfolio/insights/insightConstants';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {useIsAssisted} from '#/services/experiments';
import type {ScreenProps} from '#/state/routes';
import {type ClassBreakdown, getBreakdown, getShares, NO_ASSETS} from '../assetAllocation';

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

const HEADER = {
  headerLeft: () => <OverRiddenBackButton />,
  headerRight: () => (
    <KvPressable
      role="button"
      aria-label="Help"
      testID="icon-wealth-tab"
      style={a.pa16}
      onPress={() => freshChatApp.openFreshChatFaqs()}
    >
      <QuestionMark stroke={baseColors.gray_700} />
    </KvPressable>
  ),
};

/** How the family's funds, or all of its wealth, divide among the asset classes. */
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
      headerTransparent={false}
      headerBackgroundColor={baseColors.white}
      noHeaderMargin
      customNavigationOptions={HEADER}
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
        <Breakdown key={one.title} {...one} />
      ))}
      <View style={a.gap12}>
        <View role="heading" style={a.px8}>
          <KvSize18Weight600 isParagraph>{ASSET_ALLOCATION_QUESTION}</KvSize18Weight600>
        </View>
        <View style={[a.cardContainer, a.bgWhite]}>
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            {ASSET_ALLOCATION_ANSWER}
          </KvSize15Weight440>
        </View>
      </View>
    </AppLayout>
  );
}

const rupees = (amount: number) => amountToString(amount, {withSymbol: true, precision: 2, withSpace: true});

const Breakdown = ({title, color, amount, breakdown, description}: ClassBreakdown) => (
  <View testID="asset-class" style={a.gap12}>
    <View style={[a.flexRowVerticalCenter, a.gap8, a.px8]}>
      <Dot color={color} />
      <View role="heading" style={a.flexOne}>
        <KvSize18Weight600 isParagraph>{title}</KvSize18Weight600>
      </View>
      <KvSize18Weight600 isParagraph>{rupees(amount)}</KvSize18Weight600>
    </View>
    <View style={[a.cardContainer, a.bgWhite, a.gap14]}>
      {breakdown.map(part => (
        <View key={part.label} style={[a.flexRow, a.justifyContentSpaceBetween]}>
          <View style={styles.label}>
            <KvSize15Weight440 isParagraph color={TypographyColors.base}>
              {part.label}
            </KvSize15Weight440>
          </View>
          <KvSize15Weight520 isParagraph>{rupees(part.amount)}</KvSize15Weight520>
        </View>
      ))}
      {!!description && (
        <View style={styles.description}>
          <KvSize12Weight400 isParagraph color={TypographyColors.low_contrast}>
            {description}
          </KvSize12Weight400>
        </View>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  // From edge to edge, like the title above it.
  overview: {marginHorizontal: -12, paddingTop: 8, backgroundColor: baseColors.white},
  label: {width: '60%'},
  description: {paddingTop: 14, borderTopWidth: 1, borderTopColor: baseColors.gray_100},
});
