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
