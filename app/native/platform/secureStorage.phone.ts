import {keptKeys, leaveRoomFor, lockScreen, setItemAsync} from '../../../e2e/phones/systemSecrets';
import {secureStorage} from './secureStorage';

test('a text of any length is kept whole or not at all, and leaves nothing behind', async () => {
  const long = (fund: string) => JSON.stringify(Array(400).fill(`${fund} – Größe 株 🏦`));
  for (const text of ['short', long('A'), long('B').slice(9000), long('C'), 'short again', long('D')]) {
    await secureStorage.set('switches', text);
    expect(await secureStorage.get('switches')).toBe(text);
  }
  const kept = keptKeys();
  leaveRoomFor(3);
  await expect(secureStorage.set('switches', long('E'))).rejects.toThrow('could not be kept');
  leaveRoomFor(Number.POSITIVE_INFINITY);
  expect(await secureStorage.get('switches')).toBe(long('D'));
  expect(keptKeys()).toEqual(kept);
  // The app was ended while it wrote the next text.
  await setItemAsync('switches.a0', 'one piece');
  await setItemAsync('switches.b0', 'one piece');
  await secureStorage.remove('switches');
  expect(keptKeys()).toEqual([]);
});

test('a login outlasts a push that wakes the app on a locked phone', async () => {
  await secureStorage.set('token', 'secret');
  lockScreen();
  expect(await secureStorage.get('token')).toBe('secret');
});
