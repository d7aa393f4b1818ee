/** Passes on each uncaught error. `closeApp` reloads the page. */
export function onScriptError(handler: (error: Error, isFatal: boolean, closeApp: () => void) => void) {
  const tell = (thrown: unknown, isFatal: boolean) =>
    handler(thrown instanceof Error ? thrown : new Error(String(thrown)), isFatal, () =>
      window.location.reload(),
    );
  // An event without an error object is only a notice of the browser, such as a layout that changed while it was measured.
  window.addEventListener('error', event => event.error && tell(event.error, true));
  window.addEventListener('unhandledrejection', event => tell(event.reason, false));
}
