/*
 * Checks that confirmIdentity waits for the app to come to the front on Android, and asks at once
 * elsewhere.
 */
import {authenticateAsync} from 'expo-local-authentication';
import {Platform} from 'react-native';
import {appState, onAppState} from './appState';
import {confirmIdentity} from './biometrics';

jest.mock('./appState');
jest.mock('expo-local-authentication', () => ({authenticateAsync: jest.fn(async () => ({success: true}))}));

test('Android is asked only once the app is in front', async () => {
  const stop = jest.fn();
  jest.mocked(appState).mockReturnValue('background');
  jest.mocked(onAppState).mockReturnValue(stop);
  const confirmed = confirmIdentity('Enable App lock');
  if (Platform.OS === 'android') {
    // The listener that confirmIdentity registered, called by hand to play the changes of state.
    const [tell] = jest.mocked(onAppState).mock.calls[0] ?? [];
    tell?.('background');
    // Gives waiting promise steps a turn, so that a question asked too early would be noticed.
    await Promise.resolve();
    expect(authenticateAsync).not.toHaveBeenCalled();
    tell?.('active');
  }
  expect(await confirmed).toBe(true);
  expect(stop).toHaveBeenCalledTimes(Platform.OS === 'android' ? 1 : 0);

  // Already in front, so no system has to wait.
  jest.mocked(appState).mockReturnValue('active');
  expect(await confirmIdentity('Enable App lock')).toBe(true);
  expect(authenticateAsync).toHaveBeenCalledTimes(2);
});
