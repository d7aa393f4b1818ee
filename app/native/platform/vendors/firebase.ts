/** Whether this build carries Firebase's settings. Without them its services answer with errors, so they stay off. */
export const hasFirebase = () =>
  (require('@react-native-firebase/app') as typeof import('@react-native-firebase/app')).getApps().length > 0;
