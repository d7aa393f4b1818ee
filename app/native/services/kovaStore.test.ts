import {device} from '#/platform/recorder';
import {secureStorage} from '#/platform/secureStorage';
import {storage} from '#/platform/storage';
import {KovaStore, KovaStoreGetAsync, type UserDataRecord} from './kovaStore';
import {SessionStore} from './sessionStore';

const KEY = 'kovantra_user_data';
const twice = (record: object) => JSON.stringify(JSON.stringify(record));
const onDevice = async () => JSON.parse(JSON.parse((await storage.get(KEY)) ?? 'null'));
const save = (record: UserDataRecord) =>
  new Promise<Error | null>(done => KovaStore.set(JSON.stringify(record), done));

/** A new process finds only what the device kept. */
const startAgain = () => SessionStore.clear();

beforeEach(async () => {
  startAgain();
  await new Promise(done => KovaStore.set('', done));
});
afterEach(() => jest.restoreAllMocks());

test('the record outlives the process, its token in the secure store alone', async () => {
  const record = {is_logged_in: true, long_lived_token: 'secret'};
  expect(await save(record)).toBeNull();
  expect(await storage.get(KEY)).toBe(twice({is_logged_in: true}));
  expect(await secureStorage.get('long_lived_token')).toBe('secret');
  startAgain();
  expect(await KovaStoreGetAsync()).toEqual(record);

  // An answer without a new token must not remove the old one.
  await KovaStore.update({long_lived_token: undefined});
  expect(await secureStorage.get('long_lived_token')).toBe('secret');
  await KovaStore.update({long_lived_token: null, is_logged_in: false});
  expect(await secureStorage.get('long_lived_token')).toBeNull();
  startAgain();
  expect(await KovaStoreGetAsync()).toEqual({is_logged_in: false});
});

test('a token that an earlier version left in the record moves, and only once the secure store has it', async () => {
  const old = {is_logged_in: true, long_lived_token: 'old', first_launch: true};
  await storage.set(KEY, twice(old));
  const broken = jest.spyOn(secureStorage, 'set').mockRejectedValue(new Error('locked'));
  expect(await KovaStoreGetAsync()).toEqual(old);
  expect(await onDevice()).toEqual(old);

  broken.mockRestore();
  startAgain();
  expect(await KovaStoreGetAsync()).toEqual(old);
  expect(await onDevice()).toEqual({is_logged_in: true, first_launch: true});
  expect(await secureStorage.get('long_lived_token')).toBe('old');
});

test('a token without a record is left over from an earlier installation', async () => {
  await secureStorage.set('long_lived_token', 'stale');
  expect(await KovaStoreGetAsync()).toEqual({});
  expect(await secureStorage.get('long_lived_token')).toBeNull();
});

test.each([
  ['the record', storage],
  ['the token', secureStorage],
])(
  'after a failed read of %s nothing is written, and the next read finds everything',
  async (_what, store) => {
    const record = {is_logged_in: true, long_lived_token: 'secret', watchlistedFund: [{fund_id: 1}]};
    await save(record);
    startAgain();
    const failure = new Error('busy');
    jest.spyOn(store, 'get').mockRejectedValueOnce(failure);

    // Like every caller, this takes a missing text for an empty record.
    const answer = await KovaStore.get((error, text) => {
      const read = JSON.parse(text ?? '{}');
      return {error, written: save({...read, first_launch: true})};
    });
    expect(answer).toMatchObject({error: failure});
    expect(await (answer as {written: Promise<unknown>}).written).toBe(failure);

    await KovaStore.update({first_launch: true});
    startAgain();
    expect(await KovaStoreGetAsync()).toEqual({...record, first_launch: true});
  },
);

test('a session can be ended though the record can’t be read, which stays as it is', async () => {
  await save({long_lived_token: 'secret', first_launch: true});
  startAgain();
  jest.spyOn(storage, 'get').mockRejectedValueOnce(new Error('busy'));
  await expect(
    KovaStore.update({long_lived_token: null}).catch(KovaStore.dropToken),
  ).resolves.toBeUndefined();
  expect(await KovaStoreGetAsync()).toEqual({first_launch: true});
});

test('once read it answers at once, and a change shows before the device has written', async () => {
  await save({is_logged_in: true});
  startAgain();
  const seen: (string | null)[] = [];
  const look = () => KovaStore.get((_error, text) => seen.push(text));
  const first = look();
  expect(seen).toEqual([]);
  await first;
  look();
  KovaStore.set('{"is_logged_in":false}');
  look();
  expect(seen).toEqual(['{"is_logged_in":true}', '{"is_logged_in":true}', '{"is_logged_in":false}']);
  KovaStore.set('');
  expect(await KovaStore.get((error, text) => [error, text])).toEqual([null, null]);
});

test('two writers that both start before the first read keep each other’s fields', async () => {
  await save({is_logged_in: true});
  startAgain();
  await Promise.all([KovaStore.update({first_launch: true}), KovaStore.update({project_genesis: true})]);
  startAgain();
  expect(await KovaStoreGetAsync()).toEqual({is_logged_in: true, first_launch: true, project_genesis: true});
});

test('iOS keeps the record under a name of its own', async () => {
  device.os = 'ios';
  await save({is_logged_in: true});
  device.os = 'android';
  expect(await storage.get('@Kovantra:user_data')).toBe(twice({is_logged_in: true}));
});
