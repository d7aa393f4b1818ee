import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {useScreenInsets} from '#/components/primary/vantile/layout/useScreenInsets';
import type {Feature} from '#/features/funds/records';
import {investActions} from '#/features/invest/investMfSlice';
import {useOnMount} from '#/state/hooks';
import {dispatch, useAppSelector} from '#/state/store';
import {FundSearchField} from '../components/FundSearchField';
import {Searching} from '../components/Searching';
import {globalSearchEvents} from '../events';
import {useFundInvest} from '../hooks/useFundInvest';
import {findFeatures} from '../search/features';
import {SearchResults} from '../search/SearchResults';
import {StartView} from '../search/StartView';
import {useGlobalSearch} from '../search/useGlobalSearch';

/** Searches the app's features, the FAQs and the funds. */
export function SearchFeature() {
  const funds = useAppSelector(state => state.searchFund.searchFundData);
  const [quickActions, setQuickActions] = useState<Feature[]>();
  const {search, features, type, clear, loadMore, retry} = useGlobalSearch();
  const {navigateToFactsheet, investSheet} = useFundInvest('search');
  const {bottom} = useScreenInsets();

  useOnMount(() => {
    globalSearchEvents.onLoad.globalSearchPV();
    dispatch(investActions.setIsInvestDiy(true));
    findFeatures('').then((all = []) => setQuickActions(all));
  });

  return (
    <SContainerView notchAreabackground={baseColors.bg}>
      <FundSearchField of="searchFund" autoFocus onType={type} onClear={clear} />
      {/* The page extends behind the home indicator. The padding at its end is higher than that. */}
      <View style={[atomicStyles.flexOne, {marginBottom: -bottom}]}>
        {!search ? (
          <StartView quickActions={quickActions} />
        ) : search.funds === 'awaited' ? (
          <Searching />
        ) : (
          <SearchResults
            text={search.text}
            features={features}
            funds={search.funds === 'found' ? funds : undefined}
            openFund={navigateToFactsheet}
            loadMore={loadMore}
            retry={retry}
          />
        )}
      </View>
      {investSheet}
    </SContainerView>
  );
}
