/** "active", "background" or "inactive". */
export const appState = (): string =>
  typeof document !== 'undefined' && document.visibilityState === 'hidden' ? 'background' : 'active';

/**
 * The browser's event carries no state, so each change reads it anew. The returned function ends
 * the listening.
 */
export function onAppState(listener: (state: string) => void) {
  const change = () => listener(appState());
  document.addEventListener('visibilitychange', change);
  return () => document.removeEventListener('visibilitychange', change);
}
