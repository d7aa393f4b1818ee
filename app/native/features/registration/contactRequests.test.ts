import {getState} from '#/state/store';
import {localService} from '#/testing/localService';
import {isContactTaken} from './contactRequests';

const {enter} = localService({share: true});

test('a contact is taken only if its owner is somebody else, and only the owner’s password counts', async () => {
  await enter('lead-3');
  const isTaken = (id: string) => isContactTaken({id, isMobile: !id.includes('@')});
  expect(await isTaken('9000000003')).toBe(false);
  expect(await isTaken('begun@example.com')).toBe(false);
  expect(await isTaken('9811100009')).toBe(false);
  expect(await isTaken('9000000001')).toBe(true);
  expect(getState().user.hasCredentials).toBe(false);

  await enter('lead-1');
  expect(await isTaken('9000000001')).toBe(false);
  expect(getState().user.hasCredentials).toBe(true);
});
