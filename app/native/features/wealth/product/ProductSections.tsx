import {useNavigation} from '@react-navigation/native';
import {useDeferredValue} from 'react';
import {StyleSheet, View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {ZeroStateEntryCard} from '#/components/primary/vantile/cards/ZeroStateEntryCard';
import {KvSegmentControl} from '#/components/primary/vantile/choices/KvSegmentControl';
import {ListLoader} from '#/components/primary/vantile/ListLoader';
import {MUTUAL_FUND_TABS} from '#/features/external-assets/importing/texts';
import {MoveToKovantra} from '#/features/holdings-transfer/components/MoveToKovantra';
import {SummaryViewCard} from '#/features/portfolio/components/SummaryViewCard';
import {useFirstHoldings} from '#/features/portfolio/useFirstHoldings';
import {INSTRUMENT_PRODUCT_GROUP, MUTUAL_FUND_TYPE} from '#/features/portfolio/wealth/aggregationKeys';
import {PlotlineWidget} from '#/services/analytics/widgets';
import {useIsAssisted} from '#/services/experiments';
import {SummaryClickCard} from '../components/SummaryClickCard';
import {WealthScreenEvents} from '../events';
import {managerOf} from '../holdings/productHoldings';
import {useAssetClassShares, useProductHoldings} from '../holdings/useProductHoldings';
import {DetailedInvestmentSplit} from './DetailedInvestmentSplit';
import {HoldingsList} from './HoldingsList';
import type {ProductView} from './productRules';
import {useFundTab} from './useFundTab';
import {useMoveCard} from './useMoveCard';
import {useProductEvents} from './useProductEvents';
import {useProductLabel} from './useProductLabel';
import {WealthPerformanceScreen} from './WealthPerformanceScreen';
import {ZeroStateGraphCard} from './ZeroStateGraphCard';

type Props = {
  view: ProductView;
  source?: string;
  selectedTab?: string;
  /** True on home: both tabs are always shown, and an empty one invites people to start. */
  isEmbedded?: boolean;
  /** Leaves out the buttons of these invitations. */
  isAssisted?: boolean;
};

/** The holdings of a product group. Funds also have two tabs, a chart and a breakdown. */
export function ProductSections(props: Props) {
  // Drawn in the background, so that the screen still reacts to presses.
  return useDeferredValue(true, false) && <Sections {...props} />;
}

function Sections({view, source, selectedTab, isEmbedded = false, isAssisted = false}: Props) {
  const navigation = useNavigation();
  const productGroup = view.product_group;
  const isFunds = productGroup === INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS;
  const [chosenTab, setMutualFundType] = useFundTab(view, selectedTab, isEmbedded);
  // Deferred, so that the tabs react before the list does.
  const mutualFundType = useDeferredValue(chosenTab);
  const isExternal = mutualFundType === MUTUAL_FUND_TYPE.EXTERNAL;
  const holdings = useProductHoldings(view, mutualFundType, source);
  const {instrumentHolding, kovantraInvestment, externalInvestment, hasActiveFilters} = holdings;
  const wealth = isExternal ? holdings.externalAggregate : holdings.kovantraAggregate;
  const isTabEmpty = wealth.current_value === 0;

  const shares = useAssetClassShares(view, mutualFundType);
  const isServed = useIsAssisted();
  const combinedListing = isFunds && isServed && !view.offering ? shares : [];

  const hasRegularPlans = instrumentHolding.some(
    ({instrument_name}) => !/direct/i.test(instrument_name ?? ''),
  );
  const moveCard = useMoveCard(isFunds, isExternal && !isTabEmpty && (hasActiveFilters || hasRegularPlans));
  const widget = useProductLabel(productGroup).toLowerCase().replaceAll(' ', '_');
  useProductEvents(productGroup);

  function chooseTab(key: number) {
    const selected_view = MUTUAL_FUND_TABS.find(tab => tab.key === key)?.id ?? chosenTab;
    setMutualFundType(selected_view);
    WealthScreenEvents.onClick.wealthClick('Change Product View Click', {selected_view});
  }

  return (
    <View>
      <PlotlineWidget id={`${widget}_widget_1`} />
      {(isEmbedded || (kovantraInvestment !== 0 && externalInvestment !== 0)) && (
        <View style={!isEmbedded && atomicStyles.mt16}>
          <KvSegmentControl
            testID="segmented-tab-wealth-type"
            tabs={MUTUAL_FUND_TABS.map(({label}) => label)}
            currentIndex={MUTUAL_FUND_TABS.find(({id}) => id === chosenTab)?.key}
            onChange={chooseTab}
            marginVertical={0}
            segmentedControlBackgroundColor={baseColors.gray_300}
            activeSegmentBackgroundColor={baseColors.white}
          />
        </View>
      )}
      {isFunds && !(isEmbedded && isTabEmpty) && (
        <View testID="fund-figures" style={styles.figures}>
          {isTabEmpty ? (
            <ZeroStateGraphCard
              title="No Kovantra investments"
              description="Start investing with Kovantra to see more insight on your mutual funds."
            />
          ) : (
            <SummaryClickCard
              title={isExternal ? 'External Investments' : 'Kovantra Investments'}
              displayAmount={wealth.current_value}
              isHumanizeAmount={false}
              maxPrecision={2}
            />
          )}
          {!isTabEmpty && (instrumentHolding.length > 0 || hasActiveFilters) && (
            <WealthPerformanceScreen
              {...view}
              managed_by={managerOf(mutualFundType)}
              currentDetails={wealth}
            />
          )}
          <DetailedInvestmentSplit totalWealth={wealth} allocationsList={combinedListing} />
        </View>
      )}
      <MoveToKovantra showCard={moveCard === 'aboveHoldings'} />
      {combinedListing.length > 0 && (
        <View style={atomicStyles.mt16}>
          <SummaryViewCard
            sectionHeading="Asset Allocation"
            combinedListing={combinedListing}
            showPercentage
            hideArrow={false}
            handleChevronClick={() =>
              navigation.navigate('asset_allocation_page', {defaultTab: 'mutualFunds'})
            }
          />
        </View>
      )}
      {isEmbedded && isTabEmpty && <Invitation isExternal={isExternal} isAssisted={isAssisted} />}
      <PlotlineWidget id={`${widget}_widget_2`} />
      {!isFunds && externalInvestment > 0 && instrumentHolding.length === 0 && <FirstHoldings />}
      <HoldingsList
        instrumentHolding={instrumentHolding}
        lookup={holdings.lookup}
        productGroup={productGroup}
        mutualFundType={mutualFundType}
        kovantraInvestment={kovantraInvestment}
        externalInvestment={externalInvestment}
      />
      <MoveToKovantra showCard={moveCard === 'belowHoldings'} />
    </View>
  );
}

/**
 * Until the family's holdings have come, there is a total without a list. Without a total the page itself waits for any load, and
 * would open this anew after each of its questions.
 */
function FirstHoldings() {
  const {areAwaited, haveFailed, askAgain} = useFirstHoldings();
  if (areAwaited) return <ListLoader />;
  return (
    haveFailed && (
      <View style={atomicStyles.mt20}>
        <FailedLoad what="the holdings" onRetry={askAgain} />
      </View>
    )
  );
}

function Invitation({isExternal, isAssisted}: {isExternal: boolean; isAssisted: boolean}) {
  const navigation = useNavigation();
  const look = {hideCTA: isAssisted, cardStyle: atomicStyles.mt16, imageStyle: styles.picture};
  return isExternal ? (
    <ZeroStateEntryCard
      {...look}
      title="Track all your mutual funds"
      illustration={imageAssets.externalInvestmentZeroState}
      description={
        isAssisted
          ? 'Fetch all your mutual funds and see them here.'
          : 'It takes just 5 mins to fetch all your mutual funds and see them here - with our opinion.'
      }
      ctaLabel="Get all my Mutual Funds"
      ctaNavigation={() => navigation.navigate('add_mf', {type: 'new'})}
    />
  ) : (
    <ZeroStateEntryCard
      {...look}
      title="No investments"
      illustration={imageAssets.kvInvestmentZeroState}
      description="Start investing in the best funds selected by our proven scientific algorithm."
      ctaLabel="Start Investing"
      ctaNavigation={() => navigation.navigate('invest_path')}
    />
  );
}

const styles = StyleSheet.create({
  figures: {marginTop: 16, borderRadius: 14, overflow: 'hidden', backgroundColor: baseColors.white},
  picture: {width: 160, height: 110, resizeMode: 'contain'},
});
