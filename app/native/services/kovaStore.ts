import {deviceOS} from '#/platform/os';
import {secureStorage} from '#/platform/secureStorage';
import {storage} from '#/platform/storage';
import {AppConfig} from './config';
import {SessionStore} from './sessionStore';

/** What the device remembers of its user between runs. Each field belongs to the feature that writes it. */
export type UserDataRecord = {
  is_logged_in?: boolean;
  user?: {lead_id?: string; [field: string]: unknown} | null;
  latest_app_version?: string;
  long_lived_token?: string | null;
  app_intro_shown?: boolean;
  first_launch?: boolean;
  notificationPermissionChecked?: boolean;
  /** Absent until the person was asked. */
  is_biometric_enabled?: boolean;
  project_genesis?: boolean | null;
  moveToKovantraData?: Record<string, unknown>;
  watchlistedFund?: Record<string, unknown>[];
  appRatingPopUpDate?: string;
  appRatingPopUpShown?: boolean;
  mw_user?: null;
  /** What the person's UPI app was asked to pay in the last minutes, by transaction. */
  upiRequests?: Record<string, {upiPollUrl: string; upiPayer: string; upiRequestedAt: number}>;
  /** Payments that were reported as made in the last minutes, by transaction. */
  reportedPayments?: Record<string, {at: number; hadFailed: boolean}>;
};

type Failure = Error | null;

const TOKEN = 'long_lived_token';

const deviceKey = () =>
  deviceOS() === 'ios' ? AppConfig.storage.ios.iosStorageKey : AppConfig.storage.android.androidStorageKey;

/** The record's text, encoded as JSON once more, which is how the device keeps it. */
const cached = () => (SessionStore.getItem(deviceKey()) as string | null) || null;

const parse = (text: string | null): UserDataRecord => JSON.parse(text || '{}') ?? {};

function decode(stored: string | null): string | null {
  if (!stored) return null;
  try {
    const text: unknown = JSON.parse(stored);
    return typeof text === 'string' && typeof JSON.parse(text) === 'object' ? text : null;
  } catch {
    return null;
  }
}

/** Why the last read failed. While it is set nothing is written, as that would overwrite a record which nobody has read. */
let readFailure: Failure = null;

/** The token that the secure store holds; undefined while unknown. */
let keptToken: string | null | undefined;

async function keepToken(token: string | null) {
  if (token === keptToken) return;
  await (token ? secureStorage.set(TOKEN, token) : secureStorage.remove(TOKEN));
  keptToken = token;
}

/** Reads and writes of the device, one after the other, so that the last write holds. */
let turn: Promise<unknown> = Promise.resolve();
function inTurn<Result>(task: () => Promise<Result>): Promise<Result> {
  const done = turn.then(task);
  turn = done.catch(() => {});
  return done;
}

const encode = ({[TOKEN]: _token, ...rest}: UserDataRecord) => JSON.stringify(JSON.stringify(rest));

/** Writes the record without its token, which goes into the secure store. */
async function write(text: string | null) {
  const record = parse(text);
  const results = await Promise.allSettled([
    keepToken(record[TOKEN] ?? null),
    text ? storage.set(deviceKey(), encode(record)) : storage.remove(deviceKey()),
  ]);
  const failed = results.find(result => result.status === 'rejected');
  if (failed) throw failed.reason;
}

async function read(): Promise<string | null> {
  const [stored, token] = await Promise.all([storage.get(deviceKey()), secureStorage.get(TOKEN)]);
  const text = decode(stored);
  keptToken = token;
  if (text === null) {
    // On iOS the secure store outlives the app: a token without a record is an earlier installation's.
    await keepToken(null).catch(() => {});
    return null;
  }
  const record = parse(text);
  if (!(TOKEN in record)) return token ? JSON.stringify({...record, [TOKEN]: token}) : text;
  // Earlier versions kept the token in the record. It leaves only once the secure store has it.
  await keepToken(record[TOKEN] ?? null)
    .then(() => storage.set(deviceKey(), encode(record)))
    .catch(() => {});
  return text;
}

async function warmUp(): Promise<void> {
  try {
    const text = await inTurn(read);
    readFailure = null;
    // If somebody has written in the meantime, their record is the newer one.
    if (!cached() && text) SessionStore.setItem(deviceKey(), JSON.stringify(text));
  } catch (error) {
    readFailure = error as Error;
  }
}

/**
 * The device's record of its user, as JSON text. After the first read or write, `get` calls back at once. To change it, read
 * it, change your own fields and write the whole; `update` does all three.
 */
export const KovaStore = {
  async get<Result = void>(
    callback?: (error: Failure, text: string | null) => Result,
  ): Promise<Result | string | null> {
    if (!cached()) await warmUp();
    const failure = cached() ? null : readFailure;
    if (callback) return callback(failure, decode(cached()));
    if (failure) throw failure;
    return cached();
  },

  /** An empty text removes the record. After a failed read nothing is written, and the callback gets the read's error. */
  set(text?: string | null, callback?: (error: Failure) => void): void {
    if (readFailure && text && !cached()) {
      callback?.(readFailure);
      return;
    }
    if (text) SessionStore.setItem(deviceKey(), JSON.stringify(text));
    else SessionStore.removeItem(deviceKey());
    inTurn(() => write(text || null)).then(
      () => callback?.(null),
      error => callback?.(error),
    );
  },

  /**
   * Changes some fields and keeps all others, those given as undefined too. Resolves once the device has written; rejects when
   * it couldn't.
   */
  update: (changes: UserDataRecord): Promise<void> =>
    new Promise((resolve, reject) => {
      KovaStore.get((error, text) => {
        if (error) return reject(error);
        const given = Object.entries(changes).filter(([, value]) => value !== undefined);
        KovaStore.set(JSON.stringify({...parse(text), ...Object.fromEntries(given)}), failure =>
          failure ? reject(failure) : resolve(),
        );
      });
    }),

  /** Removes the token, so that the next start asks for a login even if the record can't be read or written. */
  dropToken: (): Promise<void> =>
    inTurn(async () => {
      await secureStorage.remove(TOKEN);
      keptToken = null;
    }),
};

/** The record as it was last read or written, at once; {} before the first read. */
export const knownUserData = (): UserDataRecord => parse(decode(cached()));

/** The record itself; {} when there is none. */
export const KovaStoreGetAsync = async (): Promise<UserDataRecord> =>
  (await KovaStore.get((_error, text) => parse(text))) as UserDataRecord;
