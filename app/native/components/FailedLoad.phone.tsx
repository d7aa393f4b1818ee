/*
 * Mounts the failure notice on a real loader slice and counts what the screen reader is told. The
 * notice learns from the loader whether a retry is running, so the test drives it by showing and
 * hiding the loader.
 */
import {configureStore} from '@reduxjs/toolkit';
import {fireEvent, render, screen} from '@testing-library/react-native';
import {act} from 'react';
import {AccessibilityInfo} from 'react-native';
import {Provider} from 'react-redux';
import {loaderReducer, loadingActions} from '#/state/loaderSlice';
import {FailedLoad} from './FailedLoad';

test('a failure is told once, again when a retry has failed too, and not after another load', () => {
  const tell = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  const store = configureStore({reducer: {loader: loaderReducer}});
  // Also given as `onRetry`, so a press leaves the loader visible until `hide` is called.
  const show = () => void store.dispatch(loadingActions.showLoader(''));
  const hide = () => void store.dispatch(loadingActions.hideLoader());
  const loadSomethingElse = () => {
    act(show);
    act(hide);
  };
  render(
    <Provider store={store}>
      <FailedLoad what="your funds" onRetry={show} />
    </Provider>,
  );
  loadSomethingElse();
  expect(tell).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByText('Try again'));
  expect(tell).toHaveBeenCalledTimes(1);
  // The announced text went from the sentence to an empty string during the retry. Its return here
  // is what counts as the second telling.
  act(hide);
  expect(tell).toHaveBeenCalledTimes(2);
  loadSomethingElse();
  expect(tell).toHaveBeenCalledTimes(2);
  screen.unmount();
});
