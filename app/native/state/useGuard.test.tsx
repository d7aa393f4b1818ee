import {NavigationContext} from '@react-navigation/native';
import {act, renderHook} from '@testing-library/react';
import type {ReactNode} from 'react';
import {freshStore} from '#/testing/freshStore';
import {changePerson} from './person';
import {dispatch} from './store';
import {useGuard, useOnePress} from './useGuard';

let isFocused = true;
let comeBack = () => {};
const navigation = {
  isFocused: () => isFocused,
  addListener(_: 'focus', listener: () => void) {
    comeBack = () => {
      isFocused = true;
      listener();
    };
    return () => {};
  },
};
const wrapper = ({children}: {children: ReactNode}) => (
  <NavigationContext value={navigation as never}>{children}</NavigationContext>
);
const cover = () => {
  isFocused = false;
};

beforeEach(() => {
  freshStore();
  isFocused = true;
});

type Drawn = {result: {current: ReturnType<typeof useGuard>}; unmount: () => void};

test.each<[string, (drawn: Drawn) => unknown, inFront: boolean, inBackground: boolean]>([
  ['nothing', () => {}, true, true],
  ['another screen', cover, false, true],
  ['another person', () => dispatch(changePerson()), false, false],
  ['another attempt', ({result}) => result.current.begin(), false, false],
  ['giving up', ({result}) => result.current.cancel(), false, false],
  ['leaving', ({unmount}) => unmount(), false, false],
])('an answer after %s', (_, happen, ...expected) => {
  const counts = [false, true].map(inBackground => {
    const drawn = renderHook(() => useGuard({inBackground}), {wrapper});
    const isCurrent = drawn.result.current.begin();
    happen(drawn);
    return isCurrent();
  });
  expect(counts).toEqual(expected);
});

test('two presses in one frame send once; a failure frees the button, a screen that is leaving takes none', async () => {
  let refuse = (_: Error) => {};
  const send = jest.fn(() => new Promise((_, reject) => (refuse = reject)));
  const {result} = renderHook(() => useOnePress(send), {wrapper});
  const [press] = result.current;
  let first = Promise.resolve();
  act(() => {
    first = press();
    press();
  });
  expect([send.mock.calls.length, result.current[1]]).toEqual([1, true]);
  refuse(new Error('down'));
  await act(() => expect(first).rejects.toThrow('down'));
  expect(result.current[1]).toBe(false);

  send.mockResolvedValue('done');
  await act(press);
  cover();
  await act(press);
  expect(send).toHaveBeenCalledTimes(2);
});

test('a screen that was covered meanwhile closes when the investor comes back, and takes no press before', async () => {
  const close = jest.fn();
  const send = jest.fn(async () => {
    cover();
    return close;
  });
  const {result} = renderHook(() => useOnePress(send), {wrapper});
  await act(async () => void result.current[0]());
  expect(close).not.toHaveBeenCalled();
  await act(async () => {
    comeBack();
    result.current[0]();
  });
  expect(close).toHaveBeenCalledTimes(1);
  expect(send).toHaveBeenCalledTimes(1);
  expect(result.current[1]).toBe(false);
});
