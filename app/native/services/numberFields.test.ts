/*
 * Runs `readNumbers` over one nested answer that mixes named and unnamed fields.
 */
import {readNumbers} from './numberFields';

test('the named fields of an answer become numbers, and nothing else does', () => {
  // `folio` and `title` look like numbers but aren't named; the longest amount exceeds
  // 9007199254740991, so it stays a text.
  const answer = {
    amount: '1000.0',
    folio: '77',
    title: '2030',
    funds: [
      {amount: '', days: ['1', '15']},
      {amount: 'many', days: null},
      {amount: 7},
      {amount: '90071992547409931'},
    ],
  };
  expect(readNumbers(answer, /^(amount|days)$/)).toEqual({
    amount: 1000,
    folio: '77',
    title: '2030',
    funds: [
      {amount: '', days: [1, 15]},
      {amount: 'many', days: null},
      {amount: 7},
      {amount: '90071992547409931'},
    ],
  });
});
