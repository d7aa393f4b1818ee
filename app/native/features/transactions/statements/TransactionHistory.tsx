import {use, useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {usePlanList} from '#/features/portfolio/hooks';
import {dispatch, useAppSelector} from '#/state/store';
import {fetchTransactionHistory} from '../statementsSlice';
import {ChoiceField} from './ChoiceField';
import {
  CUSTOM,
  dateRangeOptions,
  type HistoryChoices,
  historyInputs,
  TRANSACTION_TYPES_OPTIONS,
} from './choices';
import {StatementContext, useStatementLoad} from './context';
import {DateField} from './DateField';
import {NoStatements} from './NoStatements';

const ALL_PLANS = {key: 'all', dropdownLabel: 'All Plans'};

export function TransactionHistory() {
  const {setPayloadForEmail} = use(StatementContext);
  const isPresent = useAppSelector(state => state.statements.transactionHistoryPresent);
  const plans = usePlanList({withStructuredPlan: true});
  const [today] = useState(() => new Date());
  const [choices, setChoices] = useState<HistoryChoices>({});
  const isWaiting = useStatementLoad(investor_id =>
    dispatch(fetchTransactionHistory({investor_id, page_size: 1})),
  );

  function choose(change: HistoryChoices) {
    const changed = {...choices, ...change};
    setChoices(changed);
    setPayloadForEmail(historyInputs(changed, today));
  }

  if (isWaiting) return null;
  if (!isPresent)
    return (
      <NoStatements
        title="No transaction history available"
        description="Start investing to view your investment transaction history statements."
      />
    );
  return (
    <View style={atomicStyles.gap24}>
      <ChoiceField
        testID="transaction-type-select"
        label="Transaction type"
        heading="Transaction Type"
        placeholder="Select a type"
        options={TRANSACTION_TYPES_OPTIONS}
        chosen={choices.transaction_type}
        onChoose={transaction_type => choose({transaction_type})}
      />
      <ChoiceField
        testID="plan-select"
        label="Plan"
        heading="Plans"
        placeholder="Select a plan"
        options={[ALL_PLANS, ...plans.map(({code, title}) => ({key: code, dropdownLabel: title}))]}
        chosen={choices.offering}
        onChoose={offering => choose({offering})}
      />
      <View style={atomicStyles.gap12}>
        <ChoiceField
          testID="date-range-select"
          label="Date range"
          heading="Date Range"
          placeholder="Select date range"
          options={dateRangeOptions(today)}
          chosen={choices.date_range}
          onChoose={date_range => choose({date_range})}
        />
        {choices.date_range?.key === CUSTOM && <CustomDateRange {...choices} onChange={choose} />}
      </View>
    </View>
  );
}

const CustomDateRange = ({
  fromDate,
  toDate,
  onChange,
}: HistoryChoices & {onChange: (change: HistoryChoices) => void}) => (
  <>
    <DateField
      name="from-date"
      placeholder="Select from date"
      date={fromDate}
      maxDate={toDate}
      onPick={date => onChange({fromDate: date})}
    />
    <DateField
      name="to-date"
      placeholder="Select to date"
      isDisabled={!fromDate}
      date={toDate}
      minDate={fromDate}
      onPick={date => onChange({toDate: date})}
    />
  </>
);
