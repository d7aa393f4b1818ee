import {renderHook} from '@testing-library/react';
import {Provider} from 'react-redux';
import {loadingActions} from '#/state/loaderSlice';
import {dispatch, getState} from '#/state/store';
import {freshStore} from '#/testing/freshStore';
import {raiseLoader, useLoader, withLoader} from './useLoader';

const isCovered = () => getState().loader.isLoaderVisible;

test('a screen that goes hides its loader, but not one that somebody else has shown since', () => {
  const store = freshStore();
  const wait = () =>
    renderHook(() => useLoader(true), {
      wrapper: ({children}) => <Provider store={store}>{children}</Provider>,
    });
  const first = wait();
  dispatch(loadingActions.updateLoadingMessage('Nearly there'));
  first.unmount();
  expect(isCovered()).toBe(false);

  const second = wait();
  raiseLoader();
  second.unmount();
  expect(isCovered()).toBe(true);
});

test('work that fails hides the loader too', async () => {
  freshStore();
  const work = withLoader(Promise.reject(new Error('down')));
  expect(isCovered()).toBe(true);
  await expect(work).rejects.toThrow('down');
  expect(isCovered()).toBe(false);
});
