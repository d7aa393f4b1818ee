import * as SecureStore from 'expo-secure-store';

/** Secrets, encrypted by the phone. Keys are letters, digits, ".", "-" and "_". A failed call rejects. */
export const secureStorage = {
  get: (key: string): Promise<string | null> => SecureStore.getItemAsync(key),
  set: (key: string, text: string): Promise<void> => SecureStore.setItemAsync(key, text),
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
};
