import {hideAsync, preventAutoHideAsync} from 'expo-splash-screen';

/** Call both once: the first before anything is drawn, the second when the first screen stands. */
export const keepSplash = () => {
  preventAutoHideAsync().catch(() => {});
};
export const hideSplash = () => {
  hideAsync().catch(() => {});
};
