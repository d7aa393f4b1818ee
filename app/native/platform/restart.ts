import {reloadAppAsync} from 'expo';
import {BackHandler} from 'react-native';
import {noteRestart} from './restarted';

/** Starts the app afresh: nothing in memory survives, the device's stores do. */
export const restartApp = () => {
  noteRestart().then(() => reloadAppAsync());
};

/** Leaves the app, as Android's back button does on the first screen. */
export const exitApp = () => BackHandler.exitApp();
