import * as SecureStore from 'expo-secure-store';

/** A push may wake the app on a locked phone: texts stay readable then. They are never moved to another phone. */
const options: SecureStore.SecureStoreOptions = {
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
};

/** No piece has more than 2000 bytes: a phone may refuse more than 2048. */
const cut = (text: string) => text.match(/[ -~]{1,2000}|.{1,500}/gsu) ?? [];

/** A long text is kept in pieces. Its key then holds which of two sets they are in, and how many there are. */
const CONTENTS = /^pieces ([ab]) (\d+)$/;

const keysOf = (key: string, set: string, count: number) =>
  Array.from({length: count}, (_, place) => `${key}.${set}${place}`);

/** Begins with the last one, so that an interruption leaves no gap before a piece. */
async function removeAll(keys: string[]) {
  for (const key of [...keys].reverse()) await SecureStore.deleteItemAsync(key);
}

/** The pieces in both sets: if the app was ended while it wrote, some belong to no text. */
async function findPieces(key: string) {
  const found: string[] = [];
  for (const set of ['a', 'b'])
    for (let place = 0; (await SecureStore.getItemAsync(`${key}.${set}${place}`)) !== null; place += 1)
      found.push(`${key}.${set}${place}`);
  return found;
}

async function read(key: string) {
  const text = await SecureStore.getItemAsync(key);
  const [, set = '', count] = CONTENTS.exec(text ?? '') ?? [];
  return {text, set, pieces: keysOf(key, set, Number(count ?? 0))};
}

/** A text that can't be read counts as empty, so that it can still be replaced or removed. */
const readEarlier = (key: string) => read(key).catch(() => ({set: '', pieces: []}));

/** Writes the pieces into the set that isn't in use: the earlier text stays valid until the last piece is kept. */
async function writePieces(key: string, set: string, texts: string[]) {
  const pieces = keysOf(key, set, texts.length);
  try {
    for (const [place, text] of texts.entries())
      await SecureStore.setItemAsync(`${pieces[place]}`, text, options);
    await SecureStore.setItemAsync(key, `pieces ${set} ${pieces.length}`, options);
  } catch (failure) {
    await removeAll(pieces).catch(() => {});
    throw failure;
  }
}

/**
 * Secrets, encrypted by the phone. Keys are letters, digits, ".", "-" and "_". A failed call rejects, and a failed change
 * leaves the earlier text. A long text lies in pieces: let one call for its key end before the next.
 */
export const secureStorage = {
  async get(key: string): Promise<string | null> {
    const {text, pieces} = await read(key);
    if (!pieces.length) return text;
    const texts = await Promise.all(pieces.map(piece => SecureStore.getItemAsync(piece)));
    return texts.includes(null) ? null : texts.join('');
  },
  async set(key: string, text: string): Promise<void> {
    const earlier = await readEarlier(key);
    const texts = cut(text);
    if (texts.length > 1) await writePieces(key, earlier.set === 'a' ? 'b' : 'a', texts);
    else await SecureStore.setItemAsync(key, text, options);
    await removeAll(earlier.pieces).catch(() => {});
  },
  async remove(key: string): Promise<void> {
    const pieces = await findPieces(key).catch(() => []);
    await removeAll([...pieces, key]);
  },
};
