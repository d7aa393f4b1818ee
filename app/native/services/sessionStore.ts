import {AppConfig, NATIVE_PLATFORM} from './config';

/** What the running app remembers outside its store; read at once, and gone with the process. */
type Memory = {
  getItem: (key: string) => unknown;
  setItem: (key: string, value: unknown) => void;
  removeItem: (key: string) => void;
  clear: () => void;
};

const values = new Map<string, unknown>();

const inMemory: Memory = {
  getItem: key => values.get(key) ?? null,
  setItem: (key, value) => values.set(key, value),
  removeItem: key => values.delete(key),
  clear: () => values.clear(),
};

export const SessionStore: Memory =
  AppConfig.PLATFORM_TYPE === NATIVE_PLATFORM ? inMemory : (sessionStorage as Memory);

/** A browser's cookie has no place on a phone; a value of that name may be kept here instead. */
export const getCookieValue = (name: string) => SessionStore.getItem(`cookie_${name}`) as string | null;
