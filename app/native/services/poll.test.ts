import {guardPerson} from '#/state/guard';
import {changePerson} from '#/state/person';
import {freshStore} from '#/testing/freshStore';
import {poll} from './poll';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['with the first answer', 1, {end: 'settled', answer: false}, 2],
  ['after its last try', 9, {end: 'exhausted'}, 3],
])('a poll ends %s', async (_, settlesAt, result, asked) => {
  const ask = jest.fn((attempt: number) => (attempt === settlesAt ? false : undefined));
  const running = poll(ask, {every: 2000, times: 3, isCurrent: () => true});
  await jest.runAllTimersAsync();
  expect([await running, ask.mock.calls.length]).toEqual([result, asked]);
});

test('a poll ends with its person, and asks nothing for the next', async () => {
  const store = freshStore();
  const ask = jest.fn(() => undefined);
  const running = poll(ask, {every: 2000, times: 10, isCurrent: guardPerson()});
  await jest.advanceTimersByTimeAsync(3000);
  store.dispatch(changePerson());
  await jest.runAllTimersAsync();
  expect([await running, ask.mock.calls.length]).toEqual([{end: 'stopped'}, 2]);
});
