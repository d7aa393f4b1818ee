import {useNavigation} from '@react-navigation/native';
import type {ComponentProps} from 'react';
import {View} from 'react-native';
import {getAllMembersSelector} from '#/domain/members';
import {isSameData} from '#/domain/utilities';
import {type SummaryRow, SummaryViewCard} from '#/features/portfolio/components/SummaryViewCard';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {useAppSelector} from '#/state/store';
import {commitmentsByMember, commitmentsByPlan} from './commitments';

/** A member's SIPs for this month, by plan. */
export function ScheduledCommittedMonthlyCard({
  memberId,
  description,
}: {
  memberId: string;
  description: string;
}) {
  const plans = useAppSelector(state => commitmentsByPlan(state, memberId), isSameData);
  return (
    <Commitments
      testID="card-monthly-committed"
      pressTestID="monthly-committed-card-click"
      sectionHeading="Committed this month"
      description={description}
      rows={plans.map(({Icon, ...row}) => ({...row, icon: Icon && <Icon width={16} height={16} />}))}
      hideDot
      hideIcon={false}
    />
  );
}

type Props = {committedMonthlyData: readonly TransactionRecord[]; offering: string};

/** The SIPs of a plan, by member. */
export function CommittedMonthlyCard({committedMonthlyData, offering}: Props) {
  const members = useAppSelector(getAllMembersSelector);
  return (
    <Commitments
      testID="monthly-investment-card"
      sectionHeading="Monthly investment"
      rows={commitmentsByMember(committedMonthlyData, offering, members)}
    />
  );
}

type CardProps = ComponentProps<typeof SummaryViewCard> & {testID: string; rows: SummaryRow[]};

function Commitments({testID, rows, ...card}: CardProps) {
  const navigation = useNavigation();
  const total = rows.reduce((sum, {amount}) => sum + Number(amount), 0);
  if (total <= 0) return null;
  return (
    <View testID={testID}>
      <SummaryViewCard
        {...card}
        combinedListing={rows}
        headerAmount={total}
        handleChevronClick={() =>
          navigation.navigate('transactions_screen', {
            refreshTransaction: true,
            doNotInitializeAllTransaction: true,
          })
        }
      />
    </View>
  );
}
