import {makeDirectoryAsync, writeAsStringAsync} from 'expo-file-system/legacy';
import {SAVED_FILES} from './fileFolders';

const base64Of = (bytes: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).split(',').pop() ?? '');
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(bytes);
  });

/** Offers bytes as a file of this name: in the share sheet, from which it can be kept or opened. */
export async function saveFile(bytes: Blob, name: string): Promise<void> {
  const uri = `${SAVED_FILES}${encodeURIComponent(name)}`;
  await makeDirectoryAsync(SAVED_FILES, {intermediates: true});
  await writeAsStringAsync(uri, await base64Of(bytes), {encoding: 'base64'});
  const {shareAsync} = require('expo-sharing') as typeof import('expo-sharing');
  await shareAsync(uri, {dialogTitle: name});
}
