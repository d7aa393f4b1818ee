// Tests of plain logic have no browser: their texts live as long as the test.
const memory = new Map<string, string>();
const kept: Pick<Storage, 'getItem' | 'setItem' | 'removeItem'> =
  typeof document === 'undefined'
    ? {
        getItem: key => memory.get(key) ?? null,
        setItem: (key, text) => memory.set(key, text),
        removeItem: key => memory.delete(key),
      }
    : localStorage;

/** Texts that outlive the app's process. A failed call rejects. */
export const storage = {
  get: async (key: string): Promise<string | null> => kept.getItem(key),
  set: async (key: string, text: string): Promise<void> => kept.setItem(key, text),
  remove: async (key: string): Promise<void> => kept.removeItem(key),
};
