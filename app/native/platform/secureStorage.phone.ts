import {lockScreen} from '../../../e2e/phones/systemSecrets';
import {secureStorage} from './secureStorage';

test('who is logged in stays so when a push wakes the app on a locked phone', async () => {
  await secureStorage.set('token', 'secret');
  lockScreen();
  expect(await secureStorage.get('token')).toBe('secret');
});
