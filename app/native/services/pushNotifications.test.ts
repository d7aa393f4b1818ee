/*
 * Sends messages through the recorded push platform and checks where each ends up: on the screen,
 * in the chat or with the tap handler. The service has to be initialised before `deliver`, as that
 * is what registers the receiver, and the recorder's events are then filtered by call.
 */
import {device, events} from '#/platform/recorder';
import {initNotificationService, type Tap} from './pushNotifications';

jest.mock('#/services/experiments', () => ({getIsAssistedServiceChannel: () => false}));

const deliver = (data: object, rest = {}) =>
  (globalThis as unknown as {kovantra: {push: (data: object, rest: object) => unknown}}).kovantra.push(
    data,
    rest,
  );
const shown = () =>
  events
    .filter(({service, call}) => service === 'push' && call === 'show')
    .map(({args}) => args[0] as object);

beforeEach(() => {
  // Emptied in place, because the array is shared with the recorder.
  events.length = 0;
  device.os = 'android';
});

test('data messages are shown, chat goes to the chat, taps to the app', async () => {
  const taps: Tap[] = [];
  await initNotificationService(tap => taps.push(tap));

  await deliver({gcm_title: 'Hello', gcm_alert: 'There', notificationId: 7});
  // Without a title, Android shows nothing.
  await deliver({body: 'no title'});
  await deliver({source: 'freshchat_user'});
  await deliver({push_from: 'moengage', gcm_webUrl: 'kovantra://go/explore'}, {userInteraction: true});

  // The numeric id has become a text, and the channel is the default one because the message names
  // none.
  expect(shown()).toMatchObject([{id: '7', title: 'Hello', body: 'There', channelId: 'Default'}]);
  expect(events.filter(({call}) => call === 'showMessage')).toHaveLength(1);
  expect(taps).toMatchObject([{gcm_webUrl: 'kovantra://go/explore', userInteraction: true}]);
});

test('on iOS the system has shown what came from the cloud itself', async () => {
  device.os = 'ios';
  await initNotificationService();
  // This id marks a message that iOS has displayed already, so only the next one is shown.
  await deliver({'gcm.message_id': '1', gcm_title: 'Seen'});
  await deliver({gcm_title: 'New'});
  expect(shown()).toMatchObject([{title: 'New'}]);
  // Both deliveries reset the badge, even the one that isn't shown again.
  expect(events.filter(({call}) => call === 'setBadge')).toHaveLength(2);
});
