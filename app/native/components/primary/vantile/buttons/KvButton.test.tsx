import {act, fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {Loader} from '#/components/overlay/Loader';
import {raiseLoader} from '#/components/overlay/useLoader';
import {freshStore} from '#/testing/freshStore';
import {KvButton} from './KvButton';

test('a finger presses only what it could see before; a mouse presses at once', () => {
  jest.useFakeTimers();
  const press = jest.fn();
  render(
    <Provider store={freshStore()}>
      <KvButton onPress={() => press('close')}>Close</KvButton>
      <KvButton onPress={() => press('pay')}>Pay</KvButton>
      <Loader />
    </Provider>,
  );
  const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
  const click = (name: string) => fireEvent.click(screen.getByText(name));
  function tap(name: string, pageY = 700) {
    const changedTouches = [{identifier: 1, target: screen.getByText(name), pageX: 200, pageY}];
    fireEvent.touchStart(screen.getByText(name), {changedTouches, touches: changedTouches});
    fireEvent.touchEnd(screen.getByText(name), {changedTouches, touches: []});
    click(name);
  }
  function expectPresses(...expected: string[]) {
    expect(press.mock.calls.flat()).toEqual(expected);
    press.mockClear();
  }

  // It has only just been drawn.
  pass(700);
  tap('Pay');
  expectPresses();
  click('Pay');
  expectPresses('pay');
  pass(900);
  tap('Pay');
  tap('Pay');
  expectPresses('pay', 'pay');

  // A sheet may have closed that lay over it.
  pass(900);
  tap('Close');
  pass(700);
  tap('Pay');
  expectPresses('close');
  pass(200);
  tap('Pay');
  expectPresses('pay');

  // Whoever moves the finger sees where to.
  pass(900);
  tap('Close');
  tap('Pay', 640);
  expectPresses('close', 'pay');

  // The loader has only just gone.
  let lower = () => {};
  act(() => {
    lower = raiseLoader();
  });
  pass(5000);
  act(lower);
  pass(700);
  tap('Pay');
  expectPresses();
  pass(200);
  tap('Pay');
  expectPresses('pay');
});
