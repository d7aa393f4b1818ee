export {};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      vantile: undefined;
    }
  }
}
