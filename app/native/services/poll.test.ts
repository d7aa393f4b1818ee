/*
 * Checks when a poll asks, how often, and how it ends. Fake timers stand for the clock, so hours
 * pass at once, and each test compares the result with the calls or times that `ask` has recorded.
 */
import {guardPerson} from '#/state/guard';
import {changePerson} from '#/state/person';
import {freshStore} from '#/testing/freshStore';
import {pause, poll, UNTIL_IT_COMES} from './poll';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// In the first row `false` comes with attempt 1, the second question, and counts as an answer,
// since only `undefined` keeps a poll going. In the second, attempt 9 is never reached.
test.each([
  ['with the first answer', 1, {end: 'settled', answer: false}, 2],
  ['after its last try', 9, {end: 'exhausted'}, 3],
])('a poll ends %s', async (_, settlesAt, result, asked) => {
  const ask = jest.fn((attempt: number) => (attempt === settlesAt ? false : undefined));
  const running = poll(ask, {every: 2000, times: 3, isCurrent: () => true});
  await jest.runAllTimersAsync();
  expect([await running, ask.mock.calls.length]).toEqual([result, asked]);
});

test.each([
  ['between two questions', 0],
  ['while a question is under way', 1500],
])('a poll ends when another person logs in %s, and asks nothing for them', async (_, answerTakes) => {
  const store = freshStore();
  const ask = jest.fn(async (attempt: number) => {
    await pause(answerTakes);
    return attempt === 1 ? 'late' : undefined;
  });
  const running = poll(ask, {every: 2000, times: 10, isCurrent: guardPerson()});
  // With instant answers, 1000 ms falls into the first gap, after one question. With answers that
  // take 1500 ms, the second question runs from 3500 to 5000 ms, so at 4000 it is under way and
  // its "late" is thrown away.
  await jest.advanceTimersByTimeAsync(answerTakes ? 4000 : 1000);
  store.dispatch(changePerson());
  await jest.runAllTimersAsync();
  expect([await running, ask.mock.calls.length]).toEqual([{end: 'stopped'}, answerTakes ? 2 : 1]);
});

test('the distance from one question to the next may grow', async () => {
  const asked: number[] = [];
  // `void` matters: the length that `push` returns would settle the poll at once.
  poll(() => void asked.push(Date.now()), {
    // Attempts 1, 2 and 3 wait 1000, 2000 and 3000 ms, which adds up to the times 0, 1000, 3000
    // and 6000.
    every: attempt => attempt * 1000,
    times: 4,
    isCurrent: () => true,
  });
  await jest.runAllTimersAsync();
  expect(asked.map(time => time - (asked[0] ?? 0))).toEqual([0, 1000, 3000, 6000]);
});

test('what has to come is asked for at ever longer distances, but every half a minute at least, and for hours', async () => {
  const asked: number[] = [];
  let isDown = true;
  const running = poll(
    () => {
      asked.push(Date.now());
      return isDown ? undefined : 'list';
    },
    {...UNTIL_IT_COMES, isCurrent: () => true},
  );
  await jest.advanceTimersByTimeAsync(2 * 3_600_000);
  // `slice(1)` shifts the places by one, so `asked[place]` is the question before `time`.
  const gaps = asked.slice(1).map((time, place) => (time - (asked[place] ?? 0)) / 1000);
  expect([gaps.slice(0, 3), Math.max(...gaps)]).toEqual([[2, 4, 6], 30]);
  isDown = false;
  // No gap is longer than 30 seconds, so one more question is sure to fall into this span.
  await jest.advanceTimersByTimeAsync(30_000);
  expect(await running).toEqual({end: 'settled', answer: 'list'});
});
