import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useState} from 'react';
import {View} from 'react-native';
import {useLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {useScreenInsets} from '#/components/primary/vantile/layout/useScreenInsets';
import {useStepBack} from '#/components/useStepBack';
import {capitalizeWords} from '#/domain/utilities';
import {diyActions} from '#/features/funds/diySlice';
import {FILTERS, type FilterKey, getKovantraRank, hasSelection} from '#/features/funds/filters';
import {getFundHouseName} from '#/features/funds/fundHouses';
import {schemeIdOf} from '#/features/funds/listing';
import type {FundRecord} from '#/features/funds/records';
import {investActions} from '#/features/invest/investMfSlice';
import {isInvestAllowedForMember} from '#/features/offerings/gates';
import {usePlan} from '#/features/portfolio/hooks';
import {getOfferingDetails} from '#/features/portfolio/wealth/plans';
import {logFirebaseEvent} from '#/services/analytics/events';
import {useOnFocus, useOnMount, useStackNavigation} from '#/state/hooks';
import {isSet} from '#/state/linkTexts';
import type {ScreenProps} from '#/state/routes';
import {dispatch, getState, useAppSelector, useRead} from '#/state/store';
import {CatalogueList} from '../catalogue/CatalogueList';
import {FilterSheet} from '../catalogue/FilterSheet';
import {FilterTags} from '../catalogue/FilterTags';
import {asksForOwnChoice, intentOf, lockedHouseOf, transferOf} from '../catalogue/purpose';
import {useFundChoice} from '../catalogue/useFundChoice';
import {useFundPages} from '../catalogue/useFundPages';
import {FundSearchField} from '../components/FundSearchField';
import {catalogueEvents} from '../events';
import type {CatalogueParams} from '../params';

/**
 * The catalogue of funds. It is used for investing, for adding a fund to a split, for a transfer's target,
 * and for the watchlist.
 */
export function AddFund({navigation, route: {params = {}}}: ScreenProps<'add_fund'>) {
  const isAllowed = useRead(() =>
    isInvestAllowedForMember(params.investorId, params.productAccountId, isSet(params.isInvestDIY)),
  );
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused && !isAllowed) navigation.reset({index: 0, routes: [{name: 'home'}]});
  }, [navigation, isFocused, isAllowed]);
  // A link can change the parameters of the open screen. Then start again.
  return isAllowed ? <Catalogue key={JSON.stringify(params)} params={params} /> : null;
}

function Catalogue({params}: {params: CatalogueParams}) {
  const navigation = useStackNavigation();
  const isFocused = useIsFocused();
  const transfer = transferOf(params);
  const planName = usePlan(useAppSelector(state => (transfer ? '' : state.investMf.fundType)))?.template
    ?.name;
  const filterCount = useAppSelector(state => state.diyReducer.totalFilterCount);
  const isLoading = useAppSelector(state => state.diyReducer.isLoading);
  const [isFiltering, setFiltering] = useState(false);
  const pages = useFundPages(params);
  const {openFactsheet, investSheet} = useFundChoice(params);
  const {bottom} = useScreenInsets();
  const house = getFundHouseName(lockedHouseOf(params)).split(' ')[0];

  useLoader(isLoading && isFocused && !isFiltering);
  useStepBack({
    left: 'close',
    onBack: transfer && (() => navigation.navigate('withdraw_mf', {intent: transfer.intent})),
  });

  // Also when coming back: the wizard, or another catalogue opened above this one, may have changed the store.
  useOnFocus(() => {
    const hasWizard = navigation.getState().routes.some(({name}) => name === 'invest_mf');
    prepareInvestment(params, hasWizard && isForRunningInvestment(params));
    presetFilters(params);
    pages.loadIfFiltersChanged();
  });

  useOnMount(() => {
    logFirebaseEvent('fund_search_pv');
    logPageView(params);
    if (isSet(params.isKvAppSession) && params.slug) openFactsheet({fundSlug: params.slug});
    // Remove the filters that the caller has set, because later nobody could see or change them.
    return () => {
      if (house) dispatch(diyActions.resetFilters());
      else dispatch(diyActions.setFilters({filterCategory: FILTERS.PLAN, selected: []}));
    };
  });

  const followFilters = useEffectEvent((count: number) => {
    const isAtOnce = params.offeringCode || count === 0 || getState().diyReducer.fundData.length === 0;
    if (isFiltering && isAtOnce) pages.loadIfFiltersChanged();
  });
  useEffect(() => followFilters(filterCount), [filterCount]);

  function openFilters() {
    setFiltering(true);
    catalogueEvents.onLoad.searchFundFiltersPV(intentOf(params));
  }

  // Reloads the list if the filters have changed, no matter how the sheet was closed.
  function closeFilters() {
    setFiltering(false);
    pages.loadIfFiltersChanged();
  }

  function reset() {
    dispatch(diyActions.resetFilters());
    presetFilters({...params, kovantraRank: undefined});
    closeFilters();
  }

  function apply() {
    setFiltering(false);
    pages.load(0);
    logPageView(params);
  }

  const open = (fund: FundRecord) =>
    openFactsheet(transfer ? {fundSlug: fund.fund_slug} : {fundCode: schemeIdOf(fund)});

  return (
    <SContainerView notchAreabackground={baseColors.bg}>
      <FundSearchField
        of="diyReducer"
        placeholder={house ? `Search ${house} mutual funds` : undefined}
        onType={pages.type}
        onClear={pages.clear}
      />
      <FilterTags planName={planName} onPress={openFilters} />
      {/* The list extends behind the home indicator. The padding at its end is higher than that. */}
      <View style={[atomicStyles.flexOne, {marginBottom: -bottom}]}>
        <CatalogueList
          params={params}
          planName={planName}
          onPress={open}
          onEndReached={pages.fetchMoreData}
        />
      </View>
      <FilterSheet open={isFiltering} onDismiss={closeFilters} onReset={reset} onApply={apply} />
      {investSheet}
    </SContainerView>
  );
}

/** Whether the open wizard is for this member and plan. A link may have opened the catalogue above another one. */
function isForRunningInvestment({investorId, offeringCode}: CatalogueParams) {
  const {routeParams, fundType} = getState().investMf;
  return investorId === routeParams.investorId && offeringCode === fundType;
}

function prepareInvestment(params: CatalogueParams, isForWizard: boolean) {
  const {offeringCode, offeringTemplate} = params;
  // Without a wizard to return to, the store may contain an abandoned investment, perhaps another member's.
  if (!isForWizard) dispatch(investActions.invalidate());
  if (transferOf(params)) return;
  if (!isForWizard || asksForOwnChoice(params)) dispatch(investActions.setIsInvestDiy(true));
  if (offeringTemplate)
    dispatch(investActions.init({fundType: offeringCode || offeringTemplate, template: offeringTemplate}));
}

/** Sets the filters that the caller decides. Hidden filters are reset, so that they don't keep an earlier choice. */
function presetFilters(params: CatalogueParams) {
  const select = (filterCategory: FilterKey, selected: string[]) =>
    dispatch(diyActions.setFilters({filterCategory, selected}));
  select(FILTERS.PLAN, params.offeringCode ? [params.offeringCode] : []);
  const opinion = getKovantraRank(params.kovantraRank);
  if (opinion.length > 0) select(FILTERS.KV_VIEW_VALUE, opinion);
  if (!lockedHouseOf(params)) return;
  select(FILTERS.FUND_HOUSE, []);
  dispatch(diyActions.setFilterHide({filterCategory: FILTERS.FUND_HOUSE}));
}

function logPageView(params: CatalogueParams) {
  const {investMf, diyReducer} = getState();
  const offeringCode = params.offeringCode || investMf.fundType;
  if (offeringCode ? !getOfferingDetails({offeringCode}) : !investMf.isInvestDiy) return;
  const applied = Object.values(diyReducer.fundFilters).filter(hasSelection);
  catalogueEvents.onLoad.addFundsPV(
    intentOf(params),
    applied.map(({name}) => capitalizeWords(name)),
  );
}
