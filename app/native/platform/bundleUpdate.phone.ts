import {render} from '@testing-library/react-native';
import * as Updates from 'expo-updates';
import {createElement} from 'react';
import {Alert, Platform} from 'react-native';
import {alertOverRestart, DialogHost} from './alert';
import {updateBundle} from './bundleUpdate';
import {storage} from './storage';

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

test('a bundle that comes after the app has gone on without it doesn’t restart the app', async () => {
  system.reloadAsync.mockClear();
  const later = Date.now() + 31_000;
  const clock = jest.spyOn(Date, 'now');
  const slow = async () => {
    clock.mockReturnValue(later);
    return {isNew: true};
  };
  expect(await update('https://a.example/slow', slow)).toEqual([true, 'https://a.example/slow']);
  clock.mockRestore();
  expect(system.reloadAsync).not.toHaveBeenCalled();
});

test('a bundle that must run at once doesn’t restart the app under an iPhone’s open message', async () => {
  const opened = jest.spyOn(Alert, 'alert').mockReturnValue();
  system.reloadAsync.mockClear();
  await alertOverRestart('Session expired.');
  render(createElement(DialogHost));
  const updated = update('https://a.example/now', async () => ({isNew: true}));
  await new Promise(setImmediate);
  expect(system.reloadAsync).toHaveBeenCalledTimes(Platform.OS === 'ios' ? 0 : 1);
  opened.mock.lastCall?.[2]?.[0]?.onPress?.();
  await updated;
  expect(system.reloadAsync).toHaveBeenCalledTimes(1);
});

test('a bundle that an update from the store has outdated is forgotten at the next start', async () => {
  await update('https://a.example/5', async () => ({isNew: true}));
  const forget = system.setUpdateURLAndRequestHeadersOverride.mockClear();
  jest.doMock('expo-updates', () => ({...system, isEmergencyLaunch: true}));
  jest.doMock('./storage', () => ({storage}));
  jest.resetModules();
  require('./bundleUpdate');
  expect(forget.mock.calls).toEqual([[null]]);
  expect(await storage.get('bundleAddress')).toBeNull();
});
