import {getYears, historyInputs} from './choices';

const option = (key: string) => ({key, dropdownLabel: key});
const chosen = {transaction_type: option('INVEST'), offering: option('all')};
const custom = {fromDate: new Date(2024, 0, 1), toDate: new Date(2024, 2, 31)};
const today = new Date(2024, 7, 31);

test.each([
  ['week', 'Aug 24, 2024', 'Aug 31, 2024', 0],
  ['month', 'Aug 01, 2024', 'Aug 31, 2024', 0],
  ['six_months', 'Feb 29, 2024', 'Aug 31, 2024', 0],
  ['year', 'Aug 31, 2023', 'Aug 31, 2024', 0],
  ['custom', 'Jan 01, 2024', 'Mar 31, 2024', 0],
  ['beginning', undefined, undefined, 'b'],
])('the range %s, whatever days were picked before', (key, start_date, end_date, last_months) =>
  expect(historyInputs({...chosen, ...custom, date_range: option(key)}, today)).toEqual({
    transaction_type: 'INVEST',
    offering: 'all',
    email_me: 1,
    start_date,
    end_date,
    last_months,
  }),
);

test('nothing can be sent while a choice or a day is missing', () => {
  expect(historyInputs({...chosen, date_range: option('custom'), fromDate: today}, today)).toBeUndefined();
  expect(historyInputs({offering: option('all'), date_range: option('week')}, today)).toBeUndefined();
});

test('years run downwards, and gaps are closed only where that is asked', () => {
  const open = (marksGaps: boolean) =>
    getYears([2019, 2021, 2022], marksGaps).map(({year, disabled}) => !disabled && year);
  expect(open(true)).toEqual([2022, 2021, false, 2019]);
  expect(open(false)).toEqual([2022, 2021, 2020, 2019]);
});
