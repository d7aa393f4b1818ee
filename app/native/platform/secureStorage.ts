import * as SecureStore from 'expo-secure-store';

/** A push may wake the app on a locked phone. What is kept so stays readable there, and goes to no other phone. */
const options: SecureStore.SecureStoreOptions = {
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
};

/** Secrets, encrypted by the phone. Keys are letters, digits, ".", "-" and "_". A failed call rejects. */
export const secureStorage = {
  get: (key: string): Promise<string | null> => SecureStore.getItemAsync(key),
  set: (key: string, text: string): Promise<void> => SecureStore.setItemAsync(key, text, options),
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
};
