/**
 * Makes this a module, as `declare global` needs, and registers a parameterless route with React
 * Navigation.
 */
export {};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      wealth_checklist: undefined;
    }
  }
}
