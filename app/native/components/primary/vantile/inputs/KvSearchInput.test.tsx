import {fireEvent, render, screen} from '@testing-library/react';
import {act} from 'react';
import {KvSearchInput} from './KvSearchInput';

test('a search waits for a pause, and then calls the newest handler', () => {
  jest.useFakeTimers();
  const [first, second] = [jest.fn(), jest.fn()];
  const {rerender} = render(<KvSearchInput getFilterData={first} testID="search" />);
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
  const type = (value: string) => fireEvent.change(screen.getByTestId('search'), {target: {value}});

  wait(2000);
  type('a');
  wait(900);
  type('ax');
  wait(900);
  expect(first).not.toHaveBeenCalled();
  wait(100);
  expect(first.mock.calls).toEqual([['ax']]);

  rerender(<KvSearchInput getFilterData={second} testID="search" />);
  fireEvent.click(screen.getByTestId('icon-dismiss-search'));
  expect(screen.queryByTestId('icon-dismiss-search')).toBeNull();
  wait(1000);
  expect(second.mock.calls).toEqual([['']]);
  expect(first).toHaveBeenCalledTimes(1);
});
