import {depositEntry, isDepositChanged, isValidDeposit} from './depositEntry';

const deposit = {
  issuer_id: '12',
  instrument_name: 'Konkan Bank',
  cost_value: '150000.0000',
  current_value: '161000.0000',
  instrument_start_date: '2024-04-05',
  annotations: {interest_rate: '7.2500', maturity_date: '2027-04-05'},
};
const filled = depositEntry(deposit);

test.each([
  [{investAmount: '999999999', interestRate: '25'}, true],
  [{interestRate: '1', maturityDate: '2024-04-06'}, true],
  [{investAmount: '1000000000'}, false],
  [{investAmount: '0'}, false],
  [{interestRate: '0.5'}, false],
  [{interestRate: '25.5'}, false],
  [{interestRate: ''}, false],
  [{maturityDate: '2024-04-05'}, false],
  [{startDate: ''}, false],
  [{selectedFirm: {key: '', title: ''}}, false],
])('a deposit with %j can be saved: %s', (fields, isValid) => {
  expect(isValidDeposit({...filled, ...fields})).toBe(isValid);
});

test.each([
  [{}, false],
  [{interestRate: '7.250'}, false],
  [{investAmount: '161000'}, true],
  [{interestRate: '7.3'}, true],
  [{maturityDate: '2027-04-06'}, true],
])('a deposit that has earned interest, with %j, counts as changed: %s', (fields, isChanged) => {
  expect(isDepositChanged({...filled, ...fields}, deposit)).toBe(isChanged);
});
