import {act, render, screen} from '@testing-library/react';
import {useFocusPause, useFocusReturn, useFocusTrap} from './focusTrap';

type Props = {isLoading?: boolean; isInFront?: boolean; hasSheet?: boolean};

function Page({isLoading = false, isInFront = true, hasSheet = false}: Props) {
  useFocusReturn(isInFront);
  useFocusPause(isLoading);
  return (
    <>
      <button type="button">Pay</button>
      {hasSheet && <Sheet />}
    </>
  );
}

const Sheet = () => <div ref={useFocusTrap()} role="dialog" aria-modal tabIndex={-1} />;

test.each([
  ['a screen shows again', {isInFront: false}],
  ['a sheet closes', {hasSheet: true}],
])('if %s under a loader, no key presses its control before the loader has gone', (_, covered) => {
  jest.useFakeTimers();
  const {rerender} = render(<Page />);
  const pay = screen.getByText('Pay');
  pay.focus();
  pay.click();
  rerender(<Page {...covered} />);
  if (document.activeElement === pay) pay.blur();
  rerender(<Page {...covered} isLoading />);
  rerender(<Page isLoading />);
  act(() => jest.advanceTimersByTime(500));
  expect(document.activeElement).toBe(document.body);
  rerender(<Page />);
  expect(document.activeElement).toBe(pay);
  jest.useRealTimers();
});
