import {StyleSheet, View} from 'react-native';
import {AddFundIcon} from '#/components/icons/AddFundIcon';
import {BinocularIcon} from '#/components/icons/BinocularIcon';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {TrendingIcon} from '#/components/icons/TrendingIcon';
import {useLoader} from '#/components/overlay/useLoader';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {FundCard} from '#/features/funds/components/FundCard';
import {freshFilters, KOVANTRA_RECOMMENDED} from '#/features/funds/filters';
import {logoOf, schemeIdOf} from '#/features/funds/listing';
import type {FundKey, FundRecord} from '#/features/funds/records';
import {quietly} from '#/services/quietly';
import {useOnMount} from '#/state/hooks';
import {dispatch, useAppSelector} from '#/state/store';
import {constructFilterPayloadForCatalogue} from '../catalogue/conditions';
import {ListHeading} from '../components/ListHeading';
import {useFundInvest, usePrimaryProductAccount} from '../hooks/useFundInvest';
import {useOpenCatalogue} from '../hooks/useOpenCatalogue';
import {Bookmark} from '../watchlist/Bookmark';
import {ChangeSinceAdded} from '../watchlist/ChangeSinceAdded';
import {
  addToWatchlist,
  isEntryOf,
  removeFromWatchlist,
  tidyWatchlist,
  type WatchlistEntry,
} from '../watchlist/storedWatchlist';
import {useWatchedFunds} from '../watchlist/useWatchlist';
import {getAllRecommendedFunds} from '../watchlistSlice';

const UNNAMED = 'Unnamed Fund';

/** The funds on the investor's watchlist, and suggestions for it. */
export function Watchlist() {
  const {entries, funds} = useWatchedFunds();
  const {navigateToFactsheet, investSheet} = useFundInvest('watchlist');
  const addFunds = useOpenCatalogue({offeringCode: 'kovantra_recommended', isWatchlist: true});
  useOnMount(() => void tidyWatchlist());

  return (
    <AppLayout
      title="Watchlist"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[a.pt12, a.gap24]}
    >
      {entries.length === 0 ? (
        <Empty onAdd={addFunds} />
      ) : (
        <>
          <KvButton variant="tertiaryWhite" prefixIcon={<AddFundIcon />} onPress={addFunds}>
            Add Funds to Watchlist
          </KvButton>
          <View>
            <ListHeading>{`${entries.length} mutuals funds`}</ListHeading>
            {entries.map((entry, place) => (
              <Watched
                key={entry.fund_id}
                entry={entry}
                funds={funds}
                isFirst={place === 0}
                open={navigateToFactsheet}
              />
            ))}
          </View>
        </>
      )}
      <MostWatched entries={entries} open={navigateToFactsheet} />
      {investSheet}
    </AppLayout>
  );
}

const Empty = ({onAdd}: {onAdd: () => void}) => (
  <View style={[a.alignItemsCenter, a.gap12, a.py24]}>
    <BinocularIcon />
    <KvSize16Weight520>Your watchlist looks empty</KvSize16Weight520>
    <KvSize15Weight440 color={TypographyColors.weak}>Start adding funds to it.</KvSize15Weight440>
    <KvButton additionalStyles={styles.add} onPress={onAdd}>
      Add Funds
    </KvButton>
  </View>
);

type Opens = {open: (key: FundKey) => void};

function Watched({
  entry,
  funds,
  isFirst,
  open,
}: Opens & {entry: WatchlistEntry; funds: FundRecord[]; isFirst: boolean}) {
  const showToast = useToast();
  function remove() {
    removeFromWatchlist(entry.fund_id);
    showToast({message: 'Removed from watchlist'});
  }
  return (
    <View style={a.mb12}>
      <FundCard
        testID={isFirst ? 'base-card-add-fund-animated' : 'base-card-add-fund'}
        name={entry.name || UNNAMED}
        logo={logoOf(entry)}
        secondaryText={
          <View style={[a.flexRowVerticalCenter, a.flexWrap, a.gap6, a.pb2]}>
            <ChangeSinceAdded entry={entry} funds={funds} />
            <KvSize14Weight440 color={TypographyColors.weak}>change since added</KvSize14Weight440>
          </View>
        }
        label={
          <View style={a.mb14}>
            <ChevronRight />
          </View>
        }
        isSwipeEnabled
        showAnimation={isFirst}
        onCardRightSwipe={remove}
        onCardPress={() => open({fundCode: entry.fund_id})}
      />
    </View>
  );
}

/** Uses its own filters. The catalogue's filters would change this list, and these would change every later search. */
function loadMostWatched(memberId: string | undefined) {
  const filters = freshFilters();
  filters.kv_view_value.selectedFilters = [KOVANTRA_RECOMMENDED];
  const payloadFilter = constructFilterPayloadForCatalogue(filters, '', memberId);
  quietly(() => dispatch(getAllRecommendedFunds({searchValue: '', payloadFilter})));
}

function MostWatched({entries, open}: Opens & {entries: WatchlistEntry[]}) {
  const showToast = useToast();
  const memberId = usePrimaryProductAccount()?.member_id ?? undefined;
  const recommended = useAppSelector(state => state.watchlist.recommendedFundData);
  useLoader(useAppSelector(state => state.watchlist.isRecommendedLoading));
  useOnMount(() => loadMostWatched(memberId));

  function add(fund: FundRecord) {
    addToWatchlist(fund);
    showToast({message: 'Added in watchlist'});
  }

  const others = recommended
    .map(({_source}) => _source)
    .filter(fund => !entries.some(isEntryOf(schemeIdOf(fund))));
  if (others.length === 0) return null;
  return (
    <View>
      <ListHeading icon={<TrendingIcon />}>Most watched funds by others</ListHeading>
      {others.map(fund => (
        <View key={schemeIdOf(fund)} testID="recommended-fund-item" style={a.mb12}>
          <FundCard
            testID="base-card-add-fund"
            name={fund.name || UNNAMED}
            logo={logoOf(fund)}
            isLightBackground
            accessory={
              <View style={styles.bookmark}>
                <Bookmark isOn={false} onPress={() => add(fund)} />
              </View>
            }
            onCardPress={() => open({fundCode: schemeIdOf(fund)})}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  add: {width: 162, marginTop: 12},
  bookmark: {marginLeft: 16, alignSelf: 'flex-end'},
});
