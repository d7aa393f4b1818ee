import {storage} from './storage';

const name = (key: string) => `secure.${key}`;

/** A browser has no such store: the texts lie unencrypted beside the others, each under a key of its own. */
export const secureStorage = {
  get: (key: string): Promise<string | null> => storage.get(name(key)),
  set: (key: string, text: string): Promise<void> => storage.set(name(key), text),
  remove: (key: string): Promise<void> => storage.remove(name(key)),
};
