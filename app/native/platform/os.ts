import {Platform} from 'react-native';

/** Which phone the app runs on; the browser build answers like an Android phone. */
export const deviceOS = () => Platform.OS as 'android' | 'ios';

/** Android's API level; 0 on iOS. */
export const apiLevel = () => (Platform.OS === 'android' ? Number(Platform.Version) : 0);

/** The system's version, such as "17.4". */
export const osVersion = () =>
  String(Platform.OS === 'android' ? Platform.constants.Release : Platform.Version);
