import {cacheDirectory, deleteAsync} from 'expo-file-system/legacy';

/** Where statements wait for the share sheet. */
export const SAVED_FILES = `${cacheDirectory}saved/`;
/** Where the picker puts its copies of proofs and statements. */
const PICKED_FILES = `${cacheDirectory}DocumentPicker/`;

/** Removes the app's own copies of the person's documents. Never rejects. */
export async function dropPersonalFiles(): Promise<void> {
  await Promise.allSettled(
    [SAVED_FILES, PICKED_FILES].map(folder => deleteAsync(folder, {idempotent: true})),
  );
}
