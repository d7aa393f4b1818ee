/** Hands over each error that nobody caught. `closeApp` does with it what the phone would have done: it ends the app. */
export function onScriptError(handler: (error: Error, isFatal: boolean, closeApp: () => void) => void) {
  const tell = (thrown: unknown, isFatal: boolean) =>
    handler(thrown instanceof Error ? thrown : new Error(String(thrown)), isFatal, () =>
      window.location.reload(),
    );
  // Without an error object it is the browser's own remark, such as a layout that changed while it was measured.
  window.addEventListener('error', event => event.error && tell(event.error, true));
  window.addEventListener('unhandledrejection', event => tell(event.reason, false));
}
