import {passes} from './answerTest';
import {holdsAnyList, holdsLists, reasonOf} from './requestThunk';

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

// The service may leave out an empty list, or write null for it. "Nothing here" must never come from a failure.
test.each([
  [{data: {id: 1, items: [2]}}, {data: {id: 1, items: [2]}}],
  [{data: {id: 1, items: null}}, {data: {id: 1, items: []}}],
  [{data: {id: 1}}, {data: {id: 1, items: []}}],
  [{data: {id: 1, items: 'none'}}, undefined],
  [{data: {error: {code: 500}}}, undefined],
  [{data: {message: 'Busy'}}, undefined],
  [{data: {id: 1}, errors: [{code: 500}]}, undefined],
  [{data: {id: 1}, error: {code: 500}}, undefined],
  [
    {data: {id: 1}, errors: []},
    {data: {id: 1, items: []}, errors: []},
  ],
  [{data: {}}, undefined],
  [{data: []}, undefined],
  [{data: null}, undefined],
  [{}, undefined],
  ['', undefined],
])('a record with a list is read from %j as %j', (body, read) => {
  expect(passes(body as object, holdsLists('items')) ? body : undefined).toEqual(read);
});

test.each([
  [{data: [1]}, {data: [1]}],
  [{data: null}, {data: []}],
  [{data: null, error: {code: 500}}, undefined],
  [{data: {}}, undefined],
  [{}, undefined],
  ['', undefined],
])('a list that may be empty is read from %j as %j', (body, read) => {
  expect(passes(body as object, holdsAnyList) ? body : undefined).toEqual(read);
});
