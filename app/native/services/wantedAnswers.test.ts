import {createSlice} from '@reduxjs/toolkit';
import {createRequestThunk} from './requestThunk';
import {type Awaited, latestAnswers, ownAnswers} from './wantedAnswers';

const load = createRequestThunk('fund/load', async (name: string) => name);
const loadByCode = createRequestThunk('fund/loadByCode', async (name: string) => name);
const price = createRequestThunk('fund/price', async (name: string) => name);

const initialState = {awaited: {} as Awaited, fund: '', price: ''};
const slice = createSlice({
  name: 'fund',
  initialState,
  reducers: {leave: () => initialState},
  extraReducers: builder => {
    for (const thunk of [load, loadByCode])
      builder.addCase(thunk.fulfilled, (state, {payload}) => {
        state.fund = payload;
      });
    builder.addCase(price.fulfilled, (state, {payload}) => {
      state.price = payload;
    });
  },
});
const reducer = latestAnswers(slice.reducer, [[load, loadByCode], price]);

const ask = (thunk: typeof load, name: string) => thunk.pending(name, name);
const answer = (thunk: typeof load, name: string) => thunk.fulfilled(name, name, name);

test.each([
  [
    'the first is answered late',
    [ask(load, 'a'), ask(load, 'b'), answer(load, 'b'), answer(load, 'a')],
    'b',
    '',
  ],
  ['the first is answered early', [ask(load, 'a'), ask(load, 'b'), answer(load, 'a')], '', ''],
  ['two ways lead to one thing', [ask(load, 'a'), ask(loadByCode, 'b'), answer(load, 'a')], '', ''],
  [
    'another kind runs beside it',
    [ask(load, 'a'), ask(price, 'b'), answer(load, 'a'), answer(price, 'b')],
    'a',
    'b',
  ],
  ['the screen was left', [ask(load, 'a'), slice.actions.leave(), answer(load, 'a')], '', ''],
])('when %s, only what is still wanted is kept', (_, actions, fund, cost) => {
  expect(actions.reduce(reducer, initialState)).toMatchObject({fund, price: cost});
});

test('within one run every answer is taken, however slow the line, and none that an earlier run asked for', () => {
  const own = ownAnswers(slice.reducer, [price]);
  const slow = [ask(price, 'a'), ask(price, 'b'), answer(price, 'a')];
  expect(slow.reduce(own, initialState).price).toBe('a');
  const left = [ask(price, 'a'), slice.actions.leave(), ask(price, 'b'), answer(price, 'a')];
  expect(left.reduce(own, initialState).price).toBe('');
});
