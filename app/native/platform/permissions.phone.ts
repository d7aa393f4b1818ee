import {getPermissionsAsync, type NotificationPermissionsStatus} from 'expo-notifications';
import {Linking, Platform} from 'react-native';
import {notificationPermission, openDeviceSettings} from './permissions';

test('a refused permission is told apart from one that can’t be asked for again', async () => {
  const answers = [{canAskAgain: true}, {canAskAgain: false}, {canAskAgain: true, status: 'undetermined'}];
  const found: string[] = [];
  for (const answer of answers) {
    const refused = {granted: false, status: 'denied', ...answer} as NotificationPermissionsStatus;
    jest.mocked(getPermissionsAsync).mockResolvedValueOnce(refused);
    found.push(await notificationPermission());
  }
  expect(found).toEqual(['denied', 'blocked', 'undetermined']);
});

test('the way to the screen lock uses none of iOS’s private addresses', async () => {
  const own = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  const any = jest.spyOn(Linking, 'sendIntent').mockResolvedValue();
  await openDeviceSettings();
  expect(Platform.OS === 'ios' ? own : any).toHaveBeenCalledTimes(1);
  expect(Linking.openURL).not.toHaveBeenCalled();
});
