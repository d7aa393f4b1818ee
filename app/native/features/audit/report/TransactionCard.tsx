import {useNavigation} from '@react-navigation/native';
import {pluralizeWord} from '#/domain/utilities';
import {LinkCard} from './LinkCard';

type Props = {completedTransactions: number; pendingTransactions: number};

const counted = (count: number, state: string) =>
  count > 0 ? [`${count} ${pluralizeWord('transaction', count)} ${state}`] : [];

export function TransactionCard({completedTransactions, pendingTransactions}: Props) {
  const navigation = useNavigation();
  const line = [
    ...counted(completedTransactions, 'completed'),
    ...counted(pendingTransactions, 'in progress'),
  ].join(' and ');
  if (!line) return null;
  return (
    <LinkCard title="Transactions" text={line} onPress={() => navigation.navigate('transactions_screen')} />
  );
}
