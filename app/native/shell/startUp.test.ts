import {device} from '#/platform/recorder';
import {checkAppExpiry} from './api';
import {askAhead, askForExpiry, findStart} from './startUp';

jest.mock('./api', () => ({checkAppExpiry: jest.fn(async () => ({data: {success: true}}))}));

const known = {app_intro_shown: true};
const managerLink = 'kovantra://go/impersonate?access_token=a';

test.each([
  ['a build that has expired', {version_expired: true}, known, managerLink, 'update'],
  ['a bundle that must be updated', {bundle_expired: true, is_force_expired: true}, known, null, 'update'],
  ['an update that says something', {bundle_expired: true, update_description: 'New'}, {}, null, 'update'],
  ['a bundle that updates quietly', {bundle_expired: true, update_description: ''}, known, null, 'login'],
  ['force without anything expired', {is_force_expired: true}, known, null, 'login'],
  ['the first start, whatever launched it', {}, {}, managerLink, 'intro'],
  ['a manager’s link', {}, known, managerLink, 'manager'],
  ['a manager’s link that opens nothing', {}, known, `${managerLink}&skip_home=true`, 'login'],
  ['any other link', {}, known, 'kovantra://go/accounts', 'login'],
])('%s', (_case, expiry, record, link, start) => {
  expect(findStart(expiry, record, link)).toBe(start);
});

test.each([
  ['comes late', false, true, 1],
  ['the phone can’t tell of', null, null, 1],
  ['stays away', false, false, 0],
])('the start over a network that %s', async (_case, ahead, later, times) => {
  jest.mocked(checkAppExpiry).mockClear();
  device.online = ahead;
  askAhead();
  await Promise.resolve();
  device.online = later;
  expect(await askForExpiry()).toEqual(times ? {success: true} : undefined);
  expect(checkAppExpiry).toHaveBeenCalledTimes(times);
});
