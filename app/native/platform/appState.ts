/*
 * Reads and follows React Native's app state; callers end the listening with the returned
 * function.
 */
import {AppState} from 'react-native';

/** "active", "background" or "inactive". */
export const appState = (): string => AppState.currentState;

export function onAppState(listener: (state: string) => void) {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}
