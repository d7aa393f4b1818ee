import {useHeaderHeight} from '@react-navigation/elements';
import {useNavigation} from '@react-navigation/native';
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {PlaceKeepingList} from '#/components/PlaceKeepingList';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {useScreenInsets} from '#/components/primary/vantile/layout/useScreenInsets';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useScrolledTitle} from '#/components/useScrolledTitle';
import {SCROLL_EVENT_THRESHOLD} from '#/domain/accountConstants';
import {SCHEDULED} from '#/domain/investConstants';
import {PlotlineWidget} from '#/services/analytics/widgets';
import {useAppSelector} from '#/state/store';
import {EXECUTED, PROCESSING} from '../constants';
import type {TransactionGroup, TransactionListItem} from '../groups';
import {loadNextPage} from '../hooks/useTransactionLists';
import {transactionStyles} from '../styles';
import {TransactionStatusCard} from './TransactionStatusCard';

const WHEN_EMPTY = {
  [PROCESSING]: {title: 'In progress', message: 'No transactions in progress'},
  [SCHEDULED]: {title: 'Scheduled', message: 'No scheduled transactions'},
  [EXECUTED]: {title: 'Executed', message: 'No completed transactions'},
};

type Row = {key: string} & (
  | {kind: 'title' | 'empty'; text: string}
  | {kind: 'card'; item: TransactionListItem; place: number}
);

/** Every card is a row of its own, so that only those in sight are drawn. */
function rowsOf({category, data}: TransactionGroup): Row[] {
  const {title, message} = WHEN_EMPTY[category];
  const heading: Row = {kind: 'title', key: category, text: data[0]?.category ?? title};
  if (!data.length) return [heading, {kind: 'empty', key: message, text: message}];
  return [
    heading,
    ...data.map((item, place): Row => ({kind: 'card', key: `${category} ${place}`, item, place})),
  ];
}

/** A row that scrolls away is used again for one of its shape, so that only its texts change. */
const shapeOf = (row: Row) => (row.kind === 'card' && row.item.status ? 'card with a note' : row.kind);

type Props = {transactions: TransactionGroup[]; isSipHealthAdvisory: boolean; onEndReached?: () => void};

export function TransactionsDisplayCards({transactions, isSipHealthAdvisory, onEndReached}: Props) {
  const headerHeight = useHeaderHeight();
  const {bottom} = useScreenInsets();
  const onScroll = useScrolledTitle('Transactions');
  return (
    <PlaceKeepingList
      data={transactions.flatMap(rowsOf)}
      keyExtractor={({key}) => key}
      getItemType={shapeOf}
      renderItem={({item}) => <ListRow row={item} />}
      ListHeaderComponent={
        <>
          <View accessible role="heading" style={styles.title}>
            <KvSize25Weight600 isParagraph>
              {isSipHealthAdvisory ? 'Unhealthy SIPs' : 'Transactions'}
            </KvSize25Weight600>
          </View>
          <PlotlineWidget id="transaction-listing-header" />
        </>
      }
      ListFooterComponent={Foot}
      maintainVisibleContentPosition={{disabled: true}}
      onEndReached={onEndReached}
      onEndReachedThreshold={0.2}
      onScroll={onScroll}
      scrollEventThrottle={SCROLL_EVENT_THRESHOLD}
      style={atomicStyles.bgKvLight}
      contentContainerStyle={{paddingHorizontal: 12, paddingTop: headerHeight, paddingBottom: bottom}}
    />
  );
}

function ListRow({row}: {row: Row}) {
  if (row.kind === 'card') return <Card item={row.item} place={row.place} />;
  if (row.kind === 'empty') return <NoTransactionsDisplay message={row.text} />;
  return (
    <View accessible role="heading" style={[atomicStyles.px8, atomicStyles.pt20, atomicStyles.pb12]}>
      <KvSize15Weight520 color={TypographyColors.base}>{row.text}</KvSize15Weight520>
    </View>
  );
}

function Card({item, place}: {item: TransactionListItem; place: number}) {
  const navigation = useNavigation();
  const {id: transactionId, investorId, status} = item;
  const params = {transactionId, investorId, status, sipHealthAdvisory: false};
  return (
    <TransactionStatusCard
      item={item}
      testID={`card-transactions-${place}`}
      onPress={() => navigation.navigate('transaction_details_screen', params)}
    />
  );
}

const NoTransactionsDisplay = ({message}: {message: string}) => (
  <View style={transactionStyles.noTransactionContainer}>
    <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
      {message}
    </KvSize15Weight440>
  </View>
);

function Foot() {
  const {isFetchingMoreData: isFetching, isNextPageLost} = useAppSelector(state => state.transactions);
  return (
    <View style={styles.foot}>
      {isFetching && <ActivityIndicator size="small" color={baseColors.gray_900} />}
      {isNextPageLost && <FailedLoad what="more transactions" onRetry={loadNextPage} />}
    </View>
  );
}

const styles = StyleSheet.create({
  title: {paddingHorizontal: 8, paddingTop: 14},
  foot: {minHeight: 44, paddingVertical: 12, justifyContent: 'center'},
});
