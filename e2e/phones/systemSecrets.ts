import {Platform} from 'react-native';

type Options = {keychainAccessible?: string};

const secrets = new Map<string, {text: string} & Options>();
let isLocked = false;

export const AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY = 'once unlocked, on this phone';

/** From now on iOS reads to nobody what was kept in the usual way. */
export function lockScreen() {
  isLocked = Platform.OS === 'ios';
}

export async function getItemAsync(key: string) {
  const secret = secrets.get(key);
  if (secret && isLocked && !secret.keychainAccessible) throw new Error('User interaction is not allowed.');
  return secret?.text ?? null;
}

export const setItemAsync = async (key: string, text: string, options?: Options) =>
  void secrets.set(key, {text, ...options});

export const deleteItemAsync = async (key: string) => void secrets.delete(key);
