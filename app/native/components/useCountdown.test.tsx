import {act, renderHook} from '@testing-library/react';
import {useCountdown} from './useCountdown';

test('the seconds that pass in another app count too, halves included, and a clock that is put back stops nothing', () => {
  jest.useFakeTimers();
  const {result} = renderHook(() => useCountdown(30));
  const left = () => result.current[0];
  const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
  /** Timers rest meanwhile. */
  const turnAway = (seconds: number) => jest.setSystemTime(Date.now() + seconds * 1000);

  wait(2);
  turnAway(4.5);
  wait(1);
  expect(left()).toBe(23);
  turnAway(4.5);
  wait(1);
  expect(left()).toBe(17);
  turnAway(-3600);
  wait(2);
  expect(left()).toBe(15);
  turnAway(7200);
  wait(1);
  expect(left()).toBe(0);

  // A new code was sent.
  act(() => result.current[1](30));
  wait(1);
  expect(left()).toBe(29);
});
