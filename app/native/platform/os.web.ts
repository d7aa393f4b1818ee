import {device} from './recorder';

/** Which phone the app runs on; the browser build answers like an Android phone. */
export const deviceOS = () => device.os;

/** Android's API level; 0 on iOS. */
export const apiLevel = () => (device.os === 'android' ? device.apiLevel : 0);

/** The system's version, such as "17.4". */
export const osVersion = () => device.osVersion;
