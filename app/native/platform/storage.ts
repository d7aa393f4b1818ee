import AsyncStorage from '@react-native-async-storage/async-storage';

/** Texts that outlive the app's process. A failed call rejects. */
export const storage = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: string, text: string): Promise<void> => AsyncStorage.setItem(key, text),
  remove: (key: string): Promise<void> => AsyncStorage.removeItem(key),
};
