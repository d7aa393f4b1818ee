import {dropEmptyRows} from './emptyRows';

test('an answer loses the empty rows among its records, and keeps the gaps among its figures', () => {
  const answer = {
    data: [null, {prices: [1, null, 3], owner: null, folios: [{id: 'a'}, null]}],
    plans: [null],
  };
  dropEmptyRows(answer);
  expect(answer).toEqual({data: [{prices: [1, null, 3], owner: null, folios: [{id: 'a'}]}], plans: []});
});
