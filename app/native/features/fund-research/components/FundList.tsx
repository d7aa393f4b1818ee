import type {FlashListProps} from '@shopify/flash-list';
import type {ReactElement} from 'react';
import {StyleSheet, View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {PlaceKeepingList} from '#/components/PlaceKeepingList';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {ListLoader} from '#/components/primary/vantile/ListLoader';
import {SCROLL_EVENT_THRESHOLD} from '#/domain/accountConstants';
import type {FundRecord, ListedFund} from '#/features/funds/records';

type Props = Pick<FlashListProps<ListedFund>, 'onScroll'> & {
  funds: readonly ListedFund[];
  card: (fund: FundRecord) => ReactElement;
  header: ReactElement;
  isLoadingMore: boolean;
  isNextPageLost: boolean;
  onEndReached: () => void;
};

/** A list of funds that loads page by page, and draws only what is near the screen. */
export const FundList = ({funds, card, header, isLoadingMore, isNextPageLost, ...scrolling}: Props) => (
  <PlaceKeepingList
    {...scrolling}
    testID="fund-list"
    data={funds}
    keyExtractor={({_source}, place) => _source.fund_id ?? `${place}`}
    renderItem={({item}) => <View style={atomicStyles.pb12}>{card(item._source)}</View>}
    ListHeaderComponent={header}
    ListFooterComponent={
      <View style={styles.foot}>
        {isLoadingMore && <ListLoader />}
        {isNextPageLost && <FailedLoad what="more funds" onRetry={scrolling.onEndReached} />}
      </View>
    }
    maintainVisibleContentPosition={{disabled: true}}
    onEndReachedThreshold={0.2}
    scrollEventThrottle={SCROLL_EVENT_THRESHOLD}
    keyboardShouldPersistTaps="handled"
    keyboardDismissMode="on-drag"
    contentContainerStyle={styles.page}
  />
);

const styles = StyleSheet.create({page: {paddingHorizontal: 12, paddingTop: 8}, foot: {minHeight: 60}});
