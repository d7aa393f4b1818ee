import {findStart} from './startUp';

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
