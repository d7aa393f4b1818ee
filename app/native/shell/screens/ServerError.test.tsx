import {act, render} from '@testing-library/react';
import type {ComponentProps} from 'react';
import {Provider} from 'react-redux';
import {store} from '#/shell/store';
import {loadingActions} from '#/state/loaderSlice';
import {ServerError} from './ServerError';

let mockIsFocused: boolean;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => mockIsFocused,
}));
jest.mock('../NoticeScreen', () => ({NoticeScreen: () => null}));

test.each([
  ['goes while the error page is in front', true, false],
  ['stays when it is that of a screen above', false, true],
])('a loader that is raised late %s', (_case, isFocused, stays) => {
  mockIsFocused = isFocused;
  render(
    <Provider store={store}>
      <ServerError {...({} as ComponentProps<typeof ServerError>)} />
    </Provider>,
  );
  act(() => {
    store.dispatch(loadingActions.showLoader(''));
  });
  expect(store.getState().loader.isLoaderVisible).toBe(stays);
});
