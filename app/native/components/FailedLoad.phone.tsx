import {configureStore} from '@reduxjs/toolkit';
import {fireEvent, render, screen} from '@testing-library/react-native';
import {act} from 'react';
import {AccessibilityInfo} from 'react-native';
import {Provider} from 'react-redux';
import {loaderReducer, loadingActions} from '#/state/loaderSlice';
import {FailedLoad} from './FailedLoad';

test('a failure is told once, and again when a retry has failed too', () => {
  const tell = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  const store = configureStore({reducer: {loader: loaderReducer}});
  const load = () => {
    store.dispatch(loadingActions.showLoader(''));
    store.dispatch(loadingActions.hideLoader());
  };
  render(
    <Provider store={store}>
      <FailedLoad what="your funds" onRetry={() => store.dispatch(loadingActions.showLoader(''))} />
    </Provider>,
  );
  act(load);
  expect(tell).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByText('Try again'));
  expect(tell).toHaveBeenCalledTimes(1);
  act(() => void store.dispatch(loadingActions.hideLoader()));
  expect(tell).toHaveBeenCalledTimes(2);
  screen.unmount();
});
