import {useEffect, useState} from 'react';
import {ScrollView, View} from 'react-native';
import {Add} from '#/components/icons/Add';
import {SearchMagnifier} from '#/components/icons/SearchMagnifier';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvTag} from '#/components/primary/vantile/choices/KvTag';
import {KvSearchEmptyState} from '#/components/primary/vantile/inputs/KvSearchEmptyState';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  KvSize14Weight440,
  KvSize16Weight460,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {currencyFormatter} from '#/domain/amounts';
import {pluralizeWord} from '#/domain/utilities';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {type RootState, useAppSelector} from '#/state/store';
import {isSelectedFundExistsInCart, transactionAPISchemeCodeCount} from '../cart';
import {getTagDisabledStatus} from '../filters';
import type {WithdrawHolding} from '../records';
import {isTransfer} from '../switchRules';
import {useWizardParams} from '../wizard/useWizardParams';
import {CardNote} from './CardNote';
import {FundFilterDashboard} from './FundFilterDashboard';
import {HoldingCard} from './HoldingCard';
import {holdingAskedFor, keyOf} from './holdings';
import {logFundList, openFund, setDefaultFundFilters} from './moves';

const {WITHDRAW} = WITHDRAW_INTENT_TYPE;

function shownHoldings({withdrawMf: {fundFilters, gainsFilter, withdrawFundsList}}: RootState) {
  const gains = fundFilters.gains?.selectedFilter?.key;
  if (gains === 'long_term') return gainsFilter.longTerm;
  return gains === 'short_term' ? gainsFilter.shortTerm : withdrawFundsList;
}

/** The holdings of the plan, of which the investor picks the one to take money from. */
export function FundsSearchList({title}: {title: string}) {
  const params = useWizardParams();
  const intent = useAppSelector(state => state.withdrawMf.intent);
  const cart = useAppSelector(state => state.withdrawMf.customiseWithdrawFundSplit);
  const holdings = useAppSelector(state => state.withdrawMf.withdrawFundsList);
  const shown = useAppSelector(shownHoldings) ?? [];
  const askedFor = useAppSelector(state => holdingAskedFor(state.withdrawMf, params));
  const [isFiltering, setFiltering] = useState(false);

  useOnMount(() => {
    setDefaultFundFilters(params.isFromFundDetailsPage);
    logFundList(params.isFromFundDetailsPage);
  });
  // The catalogue's records, which tell whether it may be chosen, can come later than the list.
  useEffect(() => {
    if (askedFor) openFund(askedFor);
  }, [askedFor]);

  const folioCounts = transactionAPISchemeCodeCount(holdings);
  function noteOf(holding: WithdrawHolding) {
    const added = cart?.find(entry => isSelectedFundExistsInCart(entry, holding));
    const folio = folioCounts[holding.scheme_code] === 1 ? undefined : holding.folio_number;
    if (added)
      return <CardNote icon={<Add />} text={`Added ${currencyFormatter(added.amount)}`} folio={folio} />;
    return folio ? <CardNote folio={folio} /> : undefined;
  }

  return (
    <AppLayout screenHeading={title} title={intent === WITHDRAW ? 'Invested Funds' : 'Switch from'}>
      <SearchBar />
      <FilterTags onPress={() => setFiltering(true)} />
      <View style={[a.px8, a.mb16]}>
        <KvSize14Weight440 color={TypographyColors.weak}>
          {`Showing ${shown.length} mutual ${pluralizeWord('fund', shown.length)}`}
        </KvSize14Weight440>
      </View>
      {shown.map(holding => (
        <HoldingCard
          key={keyOf(holding)}
          holding={holding}
          label={isTransfer(intent) ? 'Switchable' : undefined}
          note={intent === WITHDRAW ? noteOf(holding) : undefined}
          onPress={openFund}
        />
      ))}
      {shown.length === 0 && (
        <KvSearchEmptyState
          icon={imageAssets.notFoundNoBackground}
          label="We didn’t find a match"
          subLabel="Please try other filters."
        />
      )}
      <FundFilterDashboard
        openModal={isFiltering}
        setOpenModal={setFiltering}
        onChange={() => logFundList(params.isFromFundDetailsPage)}
      />
    </AppLayout>
  );
}

function SearchBar() {
  const navigation = useStackNavigation();
  return (
    <KvPressable
      role="button"
      testID="textinput-search-fund"
      onPress={() => navigation.navigate('withdraw_search_fund')}
      style={[a.flexRowVerticalCenter, a.gap8, a.bgWhite, a.inputRadius, a.px16, a.py14, a.mt12]}
    >
      <SearchMagnifier />
      <KvSize16Weight460 color={TypographyColors.low_contrast}>Search any invested funds</KvSize16Weight460>
    </KvPressable>
  );
}

function FilterTags({onPress}: {onPress: () => void}) {
  const filters = useAppSelector(state => state.withdrawMf.fundFilters);
  const cart = useAppSelector(state => state.withdrawMf.customiseWithdrawFundSplit);
  return (
    <View style={a.edgeToEdge}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={[a.gap8, a.px12, a.py16]}
      >
        {Object.values(filters).map(({key, name, selectedFilter}) => {
          const isDisabled = getTagDisabledStatus(key, cart);
          return (
            <KvTag
              key={key}
              testID={`tag-filter-${key}`}
              variant={isDisabled ? 'kovantraLight' : 'light'}
              disabled={isDisabled}
              isSelected={!!selectedFilter}
              isSingleSelect
              shouldTransform={false}
              onPress={onPress}
            >
              {selectedFilter?.title ?? name}
            </KvTag>
          );
        })}
      </ScrollView>
    </View>
  );
}
