import {waitFor} from '@testing-library/react-native';
import {Platform} from 'react-native';
import {onScriptError} from './scriptErrors';

test('after a fatal error "Close App" leaves no empty page', async () => {
  const reload = jest.spyOn(globalThis.expo, 'reloadAppAsync').mockResolvedValue();
  const end = jest.fn();
  let fail = (_error: Error, _isFatal: boolean) => {};
  const ErrorUtils = {
    getGlobalHandler: () => end,
    setGlobalHandler(handler: typeof fail) {
      fail = handler;
    },
  };
  Object.assign(globalThis, {ErrorUtils});
  onScriptError((_error, _isFatal, closeApp) => closeApp());
  fail(new Error('An unexpected record'), true);
  await waitFor(() => expect(Platform.OS === 'android' ? reload : end).toHaveBeenCalledTimes(1));
  expect(Platform.OS === 'android' ? end : reload).not.toHaveBeenCalled();
});
