import {use, useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {ChoiceField} from '#/components/primary/vantile/pickers/ChoiceField';
import {DateField} from '#/components/primary/vantile/pickers/DateField';
import {DD_MMMM_YYYY, formatDate, readDate, WIRE_FORMAT} from '#/domain/dates';
import {usePlanList} from '#/features/portfolio/hooks';
import {dispatch, useAppSelector} from '#/state/store';
import {fetchTransactionHistory} from '../statementsSlice';
import {choiceProps} from './choiceProps';
import {
  CUSTOM,
  dateRangeOptions,
  type HistoryChoices,
  historyInputs,
  TRANSACTION_TYPES_OPTIONS,
} from './choices';
import {StatementContext, useStatementLoad} from './context';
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
        title="Transaction Type"
        placeholder="Select a type"
        {...choiceProps(TRANSACTION_TYPES_OPTIONS, choices.transaction_type)}
        onPick={transaction_type => choose({transaction_type})}
      />
      <ChoiceField
        testID="plan-select"
        label="Plan"
        title="Plans"
        placeholder="Select a plan"
        {...choiceProps(
          [ALL_PLANS, ...plans.map(({code, title}) => ({key: code, dropdownLabel: title}))],
          choices.offering,
        )}
        onPick={offering => choose({offering})}
      />
      <View style={atomicStyles.gap12}>
        <ChoiceField
          testID="date-range-select"
          label="Date range"
          title="Date Range"
          placeholder="Select date range"
          {...choiceProps(dateRangeOptions(today), choices.date_range)}
          onPick={date_range => choose({date_range})}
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
      testID="dropdown-from-date"
      pickerTestID="date-picker-from-date"
      format={DD_MMMM_YYYY}
      style={null}
      placeholder="Select from date"
      value={formatDate(fromDate, WIRE_FORMAT) ?? ''}
      maxDate={toDate}
      onChange={day => onChange({fromDate: readDate(day).toDate()})}
    />
    <DateField
      testID="dropdown-to-date"
      pickerTestID="date-picker-to-date"
      format={DD_MMMM_YYYY}
      style={null}
      placeholder="Select to date"
      isDisabled={!fromDate}
      value={formatDate(toDate, WIRE_FORMAT) ?? ''}
      minDate={fromDate}
      onChange={day => onChange({toDate: readDate(day).toDate()})}
    />
  </>
);
