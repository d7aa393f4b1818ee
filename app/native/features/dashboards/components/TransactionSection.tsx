import {useNavigation} from '@react-navigation/native';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {LiquidityColors} from '#/components/primary/vantile/chartColors';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';
import {Skeleton} from '#/components/Skeleton';
import {SummaryViewCard} from '#/features/portfolio/components/SummaryViewCard';
import {useAppSelector} from '#/state/store';
import {transactionDistributionHelper} from '../transactionDistribution';
import {SectionHeading} from './SectionHeading';

/** Shows what is scheduled and in progress, and leads to all transactions. The screen around it must load them. */
export function TransactionSection() {
  const navigation = useNavigation();
  const {allTransactions, isWaitingForTransactions, isTransactionsAPIfailed} = useAppSelector(
    state => state.transactions,
  );
  // If loading a newer list fails, the last one stays.
  if (isTransactionsAPIfailed && !allTransactions) return null;
  const openAll = () =>
    navigation.navigate('transactions_screen', {
      refreshTransaction: true,
      doNotInitializeAllTransaction: true,
    });
  return (
    <View>
      <SectionHeading>SIPs & Transactions</SectionHeading>
      {isWaitingForTransactions || !allTransactions ? (
        <Waiting />
      ) : (
        <View testID="sip-and-transactions">
          <SummaryViewCard
            combinedListing={transactionDistributionHelper(allTransactions.transactions).map(
              (row, place) => ({...row, color: LiquidityColors[0], isAlwaysVisible: place === 0}),
            )}
            hideDot
            hideAllocationBar
            handleChevronClick={openAll}
            ctaTxt="Manage"
            ctaTestId="button-all-transactions"
            ctaClick={openAll}
          />
        </View>
      )}
    </View>
  );
}

const Waiting = () => (
  <View style={[atomicStyles.cardContainer, atomicStyles.bgWhite, atomicStyles.gap12]}>
    <KvSize16Weight520>Scheduled Transactions</KvSize16Weight520>
    <Skeleton height={20} />
    <Skeleton height={20} />
    <Skeleton height={40} />
    <KvDividerHorizontal />
    <Skeleton height={20} width={300} />
  </View>
);
