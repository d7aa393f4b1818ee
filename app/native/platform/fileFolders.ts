// Where a phone keeps the app's copies of documents. A page has no such folders.
import {cacheDirectory} from 'expo-file-system/legacy';

/** Where statements wait for the share sheet. */
export const SAVED_FILES = `${cacheDirectory}saved/`;
/** Where the picker puts its copies of proofs and statements. */
export const PICKED_FILES = `${cacheDirectory}DocumentPicker/`;
