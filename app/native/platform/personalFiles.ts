import {deleteAsync} from 'expo-file-system/legacy';
import {PICKED_FILES, SAVED_FILES} from './fileFolders';

/** Removes the app's own copies of the person's documents. Never rejects. */
export async function dropPersonalFiles(): Promise<void> {
  await Promise.allSettled(
    [SAVED_FILES, PICKED_FILES].map(folder => deleteAsync(folder, {idempotent: true})),
  );
}
