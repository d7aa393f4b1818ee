import {loanValues} from '../formValues';
import {addLoanBody, isEmiOdd, isLoanChanged, isLoanComplete, updateLoanBody, withChosenTerm} from './rules';

const record = {
  name: 'Konkan Bank',
  product: 'HOME_LOAN',
  product_group: 'HOME_LOAN',
  disbursed_amount: '12000.0000',
  outstanding_amount: '7000.0000',
  interest_rate: '9.50',
  start_date: '2020-02-29',
  end_date: '2021-03-01',
};
const loan = loanValues(record);
const owner = {leadID: 'lead', member: {id: 'member'}};

test.each([
  ['999', true, false],
  ['1000', false, false],
  ['1001', false, true],
  ['11999', false, true],
  ['12000', true, false],
  ['', false, false],
])('an EMI of "%s" on ₹12,000 for a year: warning %s, accepted %s', (emiAmount, isWarned, isTaken) => {
  const entered = {...loan, emiAmount};
  expect([isEmiOdd(entered), isLoanComplete(entered, 'emi')]).toEqual([isWarned, isTaken]);
});

test.each([
  [{interestRate: '25'}, true],
  [{interestRate: '25.5'}, false],
  [{interestRate: '0'}, false],
  [{loanDuration: '100'}, true],
  [{loanDuration: '101'}, false],
  [{loanDuration: '0'}, false],
  [{loanProvider: '  '}, false],
  [{startDate: ''}, false],
])('with an interest rate, %j is accepted: %s', (change, isTaken) => {
  expect(isLoanComplete({...loan, ...change}, 'interest_rate')).toBe(isTaken);
});

test.each([
  [{}, false],
  [{liabilityType: 'HOME_LOAN'}, false],
  [{emiAmount: '1500'}, false],
  [{interestRate: '9.6'}, true],
  [{loanDuration: '2'}, true],
  [{loanAmount: '12001'}, true],
])('a record without an EMI, with %j, counts as changed: %s', (change, isChanged) => {
  expect(isLoanChanged({...loan, ...change}, record)).toBe(isChanged);
});

test('a new loan sends only the chosen one of rate and EMI, an update both; a term from 29 February ends on the 28th', () => {
  const {data} = addLoanBody({...loan, emiAmount: '1500'}, owner, 'emi');
  expect([data.emi, data.interest_rate, data.end_date]).toEqual(['1500', undefined, '2021-02-28']);
  expect(updateLoanBody(loan, owner, 'id', record).data).toMatchObject({
    emi: '0',
    interest_rate: '9.5',
    remaining_amount: '7000.0000',
  });
});

test('an update doesn’t send what was typed into the hidden one of rate and EMI', () => {
  const typed = {...loan, emiAmount: '1500', interestRate: '99'};
  expect(withChosenTerm(typed, record, 'emi')).toMatchObject({emiAmount: '1500', interestRate: '9.5'});
  expect(withChosenTerm(typed, record, 'interest_rate')).toMatchObject({emiAmount: '0', interestRate: '99'});
});
