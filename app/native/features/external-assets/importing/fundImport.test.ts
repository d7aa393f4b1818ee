import {fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {freshStore} from '#/testing/freshStore';
import {awaitImportedFunds} from './fundImport';

jest.mock('./api');
jest.mock('#/features/portfolio/user/loadUserData');
jest.useFakeTimers();

const never = () => new Promise<void>(() => {});

test.each([
  ['no version ever answers', never, async () => {}, 75],
  ['nothing answers', never, never, 90],
  ['the profile fails', async (cb?: () => void) => cb?.(), () => Promise.reject({status: 500}), 0],
])('the wait ends when %s', async (_, version, profile, seconds) => {
  freshStore();
  jest.mocked(fetchUserDetails).mockImplementation(async (_send, _lead, {udsVersion, userProfile, cb}) => {
    if (udsVersion) await version(cb);
    if (userProfile) await profile();
  });
  const ended = jest.fn();
  awaitImportedFunds().then(ended);
  await jest.advanceTimersByTimeAsync(seconds * 1000);
  expect(ended.mock.calls).toEqual([[true]]);
});
