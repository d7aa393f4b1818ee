import * as Notifications from 'expo-notifications';
import {Platform} from 'react-native';
import {configurePush, createChannel, launchNotification, pushToken} from './push';

const phone = jest.mocked(Notifications);

const tapOn = (trigger: object | null, data: object | null) =>
  ({notification: {request: {trigger, content: {data}}}}) as Notifications.NotificationResponse;

test('a tap hands on the message’s fields, wherever the system keeps them', async () => {
  const onMessage = jest.fn();
  configurePush({onToken() {}, onMessage});
  const hear = phone.addNotificationResponseReceivedListener.mock.lastCall?.[0];
  const data = {app_extra: {moe_deeplink: 'kovantra://go/notifications'}};

  for (const tap of [
    tapOn({type: 'push', payload: data}, null),
    tapOn({type: 'push'}, data),
    tapOn(null, data),
  ]) {
    onMessage.mockClear();
    hear?.(tap);
    expect(onMessage.mock.calls).toMatchObject([[{data, userInteraction: true}]]);
    phone.getLastNotificationResponse.mockReturnValueOnce(tap);
    expect(await launchNotification()).toEqual({data, userInteraction: true});
  }
});

test('a channel of high importance is one for the package too, which numbers importance differently', async () => {
  await createChannel({id: 'Default', name: 'Default', description: '', importance: 4, vibrate: true});
  expect(phone.setNotificationChannelAsync.mock.calls.map(([, {importance}]) => importance)).toEqual(
    Platform.OS === 'android' ? [Notifications.AndroidImportance.HIGH] : [],
  );
});

test('a build without Firebase has no token, and never loads the package that would throw', async () => {
  expect(await pushToken()).toBe('');
});
