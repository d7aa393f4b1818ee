/*
 * Asks for the amount and the end of each loan on one page. The earlier loans are copied into
 * local state, edits change only that copy, and going on writes all of them to the form, untouched
 * ones included. Both the fields and the saving run over `LOANS`, so its keys tie the labels, the
 * settings here and the form together.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {AmountField} from '#/components/primary/vantile/inputs/AmountField';
import {formActions} from '#/features/planner/formSlice';
import type {Loan} from '#/features/planner/records';
import {dispatch, getState, useRead} from '#/state/store';
import {LoanEndField} from '../components/LoanEndField';
import {eachLoan, LOANS, type LoanKey} from '../loans';
import {limitError} from '../questionnaire/amountRules';
import {QuestionFrame} from '../questionnaire/QuestionFrame';

/**
 * The ids end up in test ids: the amount and the date picker use `id`, the dropdown uses `endId`.
 */
const FIELDS = {
  homeLoan: {
    id: 'home-loan',
    endId: 'home-loan-maturity',
    subject: 'Home loan amount',
    set: formActions.setHomeLoan,
  },
  carLoan: {id: 'car-loan', endId: 'car-loan', subject: 'Car loan amount', set: formActions.setCarLoan},
  otherLoans: {
    id: 'other-loan',
    endId: 'other-loan',
    subject: 'Other loan amount',
    set: formActions.setOtherLoan,
  },
};

export function EMIs() {
  // Only the first value counts, as `useState` ignores its argument on later renders, so edits
  // aren't overwritten if the form changes.
  const earlier = useRead(() => eachLoan(key => getState().form[key]));
  const [loans, setLoans] = useState(earlier);
  // Merges one part into one loan, so a new amount keeps the maturity and the other loans.
  const change = (key: LoanKey, part: Partial<Loan>) => setLoans({...loans, [key]: {...loans[key], ...part}});
  const errorOf = (key: LoanKey) => limitError(FIELDS[key].subject, loans[key].amount);
  function store() {
    for (const {key} of LOANS) dispatch(FIELDS[key].set(loans[key]));
  }

  return (
    <QuestionFrame step="emi" canSkip isBlocked={LOANS.some(({key}) => errorOf(key))} store={store}>
      {LOANS.map(({key, label}) => (
        <View key={key} style={a.mb28}>
          <AmountField
            label={label}
            placeholder="Amount"
            testID={`textinput-${FIELDS[key].id}`}
            autoFocus={key === 'homeLoan'}
            bottomMargin={a.mb12}
            value={loans[key].amount}
            error={errorOf(key)}
            onChangeValue={amount => change(key, {amount})}
          />
          <LoanEndField
            testID={`dropdown-${FIELDS[key].endId}`}
            pickerTestID={`datepicker-${FIELDS[key].id}-maturity`}
            maturity={loans[key].maturity}
            onChange={maturity => change(key, {maturity})}
          />
        </View>
      ))}
    </QuestionFrame>
  );
}
