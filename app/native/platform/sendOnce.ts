import {Platform} from 'react-native';

/**
 * Header of a call that must not be sent twice. Android would repeat it by itself after a lost connection; the app's native part
 * prevents that, and takes the header away again.
 */
export const sendOnce: Record<string, string> = Platform.OS === 'android' ? {'X-Send-Once': 'true'} : {};
