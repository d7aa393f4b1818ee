import {act, renderHook} from '@testing-library/react';
import {useScrollRest} from './useScrollRest';

test('a list tells once where it comes to rest, and nothing more after it has gone', () => {
  jest.useFakeTimers();
  const onRest = jest.fn();
  const {result, unmount} = renderHook(() => useScrollRest(onRest));
  act(() => {
    result.current(40);
    result.current(88);
    jest.runAllTimers();
  });
  expect(onRest.mock.calls).toEqual([[88]]);

  result.current(132);
  unmount();
  result.current(0);
  jest.runAllTimers();
  expect(onRest).toHaveBeenCalledTimes(1);
});

test('a list that comes to rest asks its owner as it is by then', () => {
  jest.useFakeTimers();
  const [before, after] = [jest.fn(), jest.fn()];
  const {result, rerender} = renderHook(useScrollRest, {initialProps: before});
  act(() => result.current(40));
  rerender(after);
  act(() => jest.runAllTimers());
  expect([before.mock.calls, after.mock.calls]).toEqual([[], [[40]]]);
});
