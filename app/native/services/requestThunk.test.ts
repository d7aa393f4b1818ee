import {reasonOf} from './requestThunk';

const errors = [{message: 'This folio is frozen'}];
const UNKNOWN = 'Something went wrong';

test.each([
  [{status: 422, data: {error: {errors}}}, 'This folio is frozen'],
  [{status: 422, data: {errors}}, 'This folio is frozen'],
  // After these the order may stand: a reason would read as if it were refused.
  [{status: 500, data: {errors}}, UNKNOWN],
  [{status: 409, data: {errors}}, UNKNOWN],
  [{status: 422, data: null}, UNKNOWN],
  [new Error('Network Error'), UNKNOWN],
  [undefined, UNKNOWN],
])('%j is told as "%s"', (failure, told) => expect(reasonOf(failure)).toBe(told));
