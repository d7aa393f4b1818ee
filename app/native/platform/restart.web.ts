import {keepNotices} from './alert';
import {record} from './recorder';

/** Starts the app afresh: nothing in memory survives, the device's stores do. */
export const restartApp = () => {
  // Pages inside the app share this storage, and may have kept the person's session there.
  sessionStorage.clear();
  keepNotices();
  // Without the link that launched the app: the next person didn't follow it.
  window.location.replace(window.location.pathname);
};

/** Leaves the app, as Android's back button does on the first screen. */
export const exitApp = () => record('restart', 'exitApp');
