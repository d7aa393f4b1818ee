import {useHeaderHeight} from '@react-navigation/elements';
import {useNavigation} from '@react-navigation/native';
import {ActivityIndicator, StyleSheet, View} from 'react-native';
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
import {PlotlineWidget} from '#/features/engagement/widgets';
import {useAppSelector} from '#/state/store';
import {EXECUTED, PROCESSING, SCHEDULED} from '../constants';
import type {TransactionGroup, TransactionListItem} from '../groups';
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

type Props = {transactions: TransactionGroup[]; isSipHealthAdvisory: boolean; onEndReached?: () => void};

export function TransactionsDisplayCards({transactions, isSipHealthAdvisory, onEndReached}: Props) {
  const headerHeight = useHeaderHeight();
  const {bottom} = useScreenInsets();
  const onScroll = useScrolledTitle('Transactions');
  return (
    <PlaceKeepingList
      data={transactions.flatMap(rowsOf)}
      keyExtractor={({key}) => key}
      getItemType={({kind}) => kind}
      renderItem={({item}) => <ListRow row={item} />}
      ListHeaderComponent={
        <>
          <View role="heading" style={styles.title}>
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
  const navigation = useNavigation();
  if (row.kind === 'card') {
    const {id: transactionId, investorId, status} = row.item;
    return (
      <TransactionStatusCard
        item={row.item}
        testID={`card-transactions-${row.place}`}
        onPress={() =>
          navigation.navigate('transaction_details_screen', {
            transactionId,
            investorId,
            status,
            sipHealthAdvisory: false,
          })
        }
      />
    );
  }
  if (row.kind === 'empty') return <NoTransactionsDisplay message={row.text} />;
  return (
    <View role="heading" style={[atomicStyles.px8, atomicStyles.pt20, atomicStyles.pb12]}>
      <KvSize15Weight520 color={TypographyColors.base}>{row.text}</KvSize15Weight520>
    </View>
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
  const isFetching = useAppSelector(state => state.transactions.isFetchingMoreData);
  return (
    <View style={styles.foot}>
      {isFetching && <ActivityIndicator size="small" color={baseColors.gray_900} />}
    </View>
  );
}

const styles = StyleSheet.create({
  title: {paddingHorizontal: 8, paddingTop: 14},
  foot: {height: 44, justifyContent: 'center'},
});
