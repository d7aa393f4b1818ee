import {useState} from 'react';
import {View} from 'react-native';
import {GoHome} from '#/components/GoHome';
import {imageAssets} from '#/components/imageAssets';
import {PlaceKeepingList} from '#/components/PlaceKeepingList';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvSearchEmptyState} from '#/components/primary/vantile/inputs/KvSearchEmptyState';
import {KvSearchInput} from '#/components/primary/vantile/inputs/KvSearchInput';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {KvSize14Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {useStackNavigation} from '#/state/hooks';
import {useAppSelector} from '#/state/store';
import {HoldingCard} from '../ownFunds/HoldingCard';
import {keyOf, searchByFund} from '../ownFunds/holdings';
import {openFund} from '../ownFunds/moves';
import type {WithdrawHolding} from '../records';

/** Finds one of the plan's holdings by its name, for the wizard that lies below. */
export function SearchFund() {
  const navigation = useStackNavigation();
  const holdings = useAppSelector(state => state.withdrawMf.withdrawFundsList);
  const intent = useAppSelector(state => state.withdrawMf.intent);
  const isLoading = useAppSelector(state => state.withdrawMf.isLoading);
  const [query, setQuery] = useState('');
  const found = searchByFund(holdings ?? [], query);

  if (!holdings) return <GoHome />;

  function choose(holding: WithdrawHolding) {
    if (!navigation.isFocused()) return;
    openFund(holding);
    navigation.navigate('withdraw_mf', {intent});
  }

  return (
    <SContainerView notchAreabackground={baseColors.bg}>
      <View style={[a.px12, a.pt12]}>
        <KvSearchInput
          testID="textinput-filter-funds"
          placeholder="Search any invested funds"
          autoFocus
          getFilterData={setQuery}
        />
        {(found.length > 0 || isLoading) && (
          <View style={[a.px8, a.mb16]}>
            <KvSize14Weight440
              color={TypographyColors.weak}
            >{`${found.length} mutual funds`}</KvSize14Weight440>
          </View>
        )}
      </View>
      {query && found.length === 0 ? (
        <View style={[a.px20, a.pt40]}>
          <KvSearchEmptyState
            icon={imageAssets.notFoundNoBackground}
            label="We didn’t find a match"
            subLabel="Please try searching for other funds."
          />
        </View>
      ) : (
        <PlaceKeepingList
          data={found}
          keyExtractor={keyOf}
          keyboardShouldPersistTaps="handled"
          maintainVisibleContentPosition={{disabled: true}}
          contentContainerStyle={a.px12}
          renderItem={({item}) => <HoldingCard holding={item} nameLines={0} onPress={choose} />}
        />
      )}
    </SContainerView>
  );
}
