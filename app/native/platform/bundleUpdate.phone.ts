import * as Updates from 'expo-updates';
import {updateBundle} from './bundleUpdate';

jest.mock('expo-updates', () => ({
  isEnabled: true,
  setUpdateURLAndRequestHeadersOverride: jest.fn(),
  fetchUpdateAsync: jest.fn(),
  reloadAsync: jest.fn(),
}));

const system = jest.mocked(Updates);

/** Whether the bundle was installed, and whose bundle the next start will look for. */
async function update(downloadUrl: string, download: () => Promise<{isNew: boolean}>) {
  system.fetchUpdateAsync.mockImplementationOnce(download as typeof Updates.fetchUpdateAsync);
  const isInstalled = await updateBundle({downloadUrl, bundleNumber: 1, force: true, signingKey: 'key'});
  return [isInstalled, system.setUpdateURLAndRequestHeadersOverride.mock.lastCall?.[0]?.updateUrl];
}

test('a download that brings nothing leaves the next start with the bundle that worked', async () => {
  const lost = () => Promise.reject(new Error('No network'));
  expect(await update('https://a.example/1', lost)).toEqual([false, undefined]);
  expect(await update('https://a.example/2', async () => ({isNew: true}))).toEqual([
    true,
    'https://a.example/2',
  ]);
  expect(await update('https://a.example/3', lost)).toEqual([false, 'https://a.example/2']);
  expect(await update('https://a.example/4', async () => ({isNew: false}))).toEqual([
    false,
    'https://a.example/2',
  ]);
  expect(system.reloadAsync).toHaveBeenCalledTimes(1);
});
