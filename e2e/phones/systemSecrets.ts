import {Platform} from 'react-native';

type Options = {keychainAccessible?: string};

const secrets = new Map<string, {text: string} & Options>();
let isLocked = false;
let room = Number.POSITIVE_INFINITY;

export const AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY = 'once unlocked, on this phone';

/** Locks the phone: from now on iOS doesn't return what was stored with the usual protection. */
export function lockScreen() {
  isLocked = Platform.OS === 'ios';
}

/** From now on only this many more texts can be stored. */
export function leaveRoomFor(texts: number) {
  room = texts;
}

export const keptKeys = () => [...secrets.keys()];

export async function getItemAsync(key: string) {
  const secret = secrets.get(key);
  if (secret && isLocked && !secret.keychainAccessible) throw new Error('User interaction is not allowed.');
  return secret?.text ?? null;
}

/** Some versions of iOS refuse longer texts. */
const LONGEST = 2048;

export async function setItemAsync(key: string, text: string, options?: Options) {
  if (Buffer.byteLength(text) > LONGEST || room-- < 1) throw new Error('The value could not be kept.');
  secrets.set(key, {text, ...options});
}

export const deleteItemAsync = async (key: string) => void secrets.delete(key);
