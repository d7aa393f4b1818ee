import {reloadAppAsync} from 'expo';
import {BackHandler} from 'react-native';

/** Starts the app afresh: nothing in memory survives, the device's stores do. */
export const restartApp = () => {
  reloadAppAsync();
};

/** Leaves the app, as Android's back button does on the first screen. */
export const exitApp = () => BackHandler.exitApp();
