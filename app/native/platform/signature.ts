import {makeDirectoryAsync, writeAsStringAsync} from 'expo-file-system/legacy';
import {SAVED_FILES} from './fileFolders';
import type {Drawing, SavedSignature} from './signatureTypes';

/** Keeps a signature among the person's own files, which go when they log out. */
export async function saveSignature({view}: Drawing): Promise<SavedSignature> {
  const {captureRef} = require('react-native-view-shot') as typeof import('react-native-view-shot');
  const encoded = await captureRef(view, {format: 'png', result: 'base64'});
  const pathName = `${SAVED_FILES}signature.png`;
  await makeDirectoryAsync(SAVED_FILES, {intermediates: true});
  await writeAsStringAsync(pathName, encoded, {encoding: 'base64'});
  return {pathName, encoded};
}
