/*
 * Checks that a link or a push that arrives while nobody is logged in leads to the login first,
 * and that `openParkedLink` then opens it only for the right person. The stored `lead_id` tells
 * whose device it is, the token who has logged in now.
 */
import {setTokens} from '#/services/authenticator';
import {KovaStore} from '#/services/kovaStore';
import {navigationRef} from '#/state/navigationRef';
import {issue} from '../../../local-service/session';
import {openParkedLink, receiveLink} from './links';
import {followPush} from './pushTaps';
import './store';

const LINK = 'kovantra://go/accounts';
const byLink = (link: string) => receiveLink(link);
const byPush = (link: string) => followPush({push_from: 'moengage', gcm_webUrl: link} as never, true);

// `LEAD1` must match the stored `lead-1`. In the last case `is_logged_in` is false, so the stored
// id binds the link to nobody and `lead-4` gets it.
test.each([
  ['a link waits for the app’s owner', byLink, true, 'lead-1', LINK, 'accounts'],
  ['the owner’s id may come without hyphens', byLink, true, 'LEAD1', LINK, 'accounts'],
  ['a link for the owner opens for nobody else', byLink, true, 'lead-4', LINK, undefined],
  ['a push waits for the app’s owner', byPush, true, 'lead-1', LINK, 'accounts'],
  ['a push for the owner opens for nobody else', byPush, true, 'lead-4', LINK, undefined],
  ['without an owner it waits for anybody', byLink, false, 'lead-4', `${LINK}?from=impersonate`, 'accounts'],
])('%s', async (_case, arrive, is_logged_in, person, link, opened) => {
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  const navigate = jest.spyOn(navigationRef, 'navigate').mockReset();
  setTokens();
  await KovaStore.update({is_logged_in, user: {lead_id: 'lead-1'}});
  await arrive(link);
  expect(navigate).toHaveBeenCalledWith('root', expect.objectContaining({screen: 'authentication'}));
  // Forgets the call for the login screen, so that below only a call by `openParkedLink` counts.
  navigate.mockClear();

  setTokens(issue('access_token', person));
  openParkedLink();
  expect((navigate.mock.lastCall as unknown[] | undefined)?.[1]).toEqual(
    opened && expect.objectContaining({screen: opened}),
  );
});

test('a link that arrives while a login loads its data waits for home', async () => {
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  const navigate = jest.spyOn(navigationRef, 'navigate').mockReset();
  // The token is there already, yet the link must wait until `openParkedLink` is called.
  setTokens(issue('access_token', 'lead-1'));
  await receiveLink(LINK);
  expect(navigate).not.toHaveBeenCalled();
  openParkedLink();
  expect(navigate).toHaveBeenCalledWith('redirect', {screen: 'accounts'});
});
