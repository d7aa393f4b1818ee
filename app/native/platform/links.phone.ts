import {Linking} from 'react-native';
import {initialUrl, onUrl, openUrl} from './links';

test('a web address that launched the app opens inside it; any other goes to the system', async () => {
  const link = 'https://kovantra.example/go/notifications';
  jest.mocked(Linking.getInitialURL).mockResolvedValue(link);
  const heard = new Promise(resolve => onUrl(resolve));

  await openUrl((await initialUrl()) ?? '');
  await openUrl('https://kovantra.example/blog');
  expect(jest.mocked(Linking.openURL).mock.calls).toEqual([['https://kovantra.example/blog']]);
  expect(await heard).toBe(link);
});
