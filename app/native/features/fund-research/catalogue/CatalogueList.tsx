import {useHeaderHeight} from '@react-navigation/elements';
import {useNavigation} from '@react-navigation/native';
import {useLayoutEffect, useState} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvSearchEmptyState} from '#/components/primary/vantile/inputs/KvSearchEmptyState';
import {ANDROID_HEADER_HEIGHT, IOS_HEADER_HEIGHT} from '#/domain/accountConstants';
import {schemeIdOf} from '#/features/funds/listing';
import type {FundRecord} from '#/features/funds/records';
import {deviceOS} from '#/platform/os';
import {isSet} from '#/state/linkTexts';
import {useAppSelector} from '#/state/store';
import {FundList} from '../components/FundList';
import {ListHeading} from '../components/ListHeading';
import {Searching} from '../components/Searching';
import type {CatalogueParams} from '../params';
import {isEntryOf} from '../watchlist/storedWatchlist';
import {useWatchlist} from '../watchlist/useWatchlist';
import {CatalogueCard} from './CatalogueCard';
import {transferOf} from './purpose';
import {objectionToTarget} from './transferTarget';

type Props = {
  params: CatalogueParams;
  planName?: string;
  onPress: (fund: FundRecord) => void;
  onEndReached: () => void;
};

/** Lists the funds that were found. While loading, or without any, it shows a placeholder. */
export function CatalogueList({params, planName = '', onPress, onEndReached}: Props) {
  const funds = useAppSelector(state => state.diyReducer.fundData);
  const totalFund = useAppSelector(state => state.diyReducer.totalFund);
  const isLoading = useAppSelector(state => state.diyReducer.isLoading);
  const isLoadingMore = useAppSelector(state => state.diyReducer.isLoadingMore);
  const isNextPageLost = useAppSelector(state => state.diyReducer.isNextPageLost);
  const isSearching = useAppSelector(state => state.diyReducer.isSubsequentLoading);
  const hasText = useAppSelector(state => !!state.diyReducer.searchValue);
  const watchlist = useWatchlist();
  const onScroll = useHeaderShadow();

  const transfer = transferOf(params);
  const card = (fund: FundRecord) => (
    <CatalogueCard
      fund={fund}
      onPress={onPress}
      disabledReason={transfer && objectionToTarget(fund, transfer)}
      isWatched={isSet(params.isWatchlist) ? watchlist.some(isEntryOf(schemeIdOf(fund))) : undefined}
    />
  );

  if (isSearching) return <Searching />;
  if (isLoading) return null;
  if (funds.length === 0) return hasText ? <NoMatch /> : null;
  return (
    <FundList
      header={<ListHeading>{`Showing ${totalFund} ${planName} funds`}</ListHeading>}
      funds={funds}
      card={card}
      isLoadingMore={isLoadingMore}
      isNextPageLost={isNextPageLost}
      onEndReached={onEndReached}
      onScroll={onScroll}
    />
  );
}

const NoMatch = () => (
  <View style={[a.px20, a.pt40]}>
    <KvSearchEmptyState
      icon={imageAssets.notFoundNoBackground}
      label="Oops, we didn’t find a match for that!"
      subLabel="Try searching for a different fund."
    />
  </View>
);

function useHeaderShadow() {
  const navigation = useNavigation();
  const threshold = useHeaderHeight() - (deviceOS() === 'ios' ? IOS_HEADER_HEIGHT : ANDROID_HEADER_HEIGHT);
  const [isScrolled, setScrolled] = useState(false);
  useLayoutEffect(() => navigation.setOptions({headerShadowVisible: isScrolled}), [navigation, isScrolled]);
  return ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) =>
    setScrolled(nativeEvent.contentOffset.y > threshold);
}
