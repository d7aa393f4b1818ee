import * as Notifications from 'expo-notifications';
import {Linking, PermissionsAndroid, Platform} from 'react-native';
import type {PermissionStatus} from './recorder';

export type {PermissionStatus};

function read({
  granted,
  canAskAgain,
  status,
  ios,
}: Notifications.NotificationPermissionsStatus): PermissionStatus {
  if (ios?.status === Notifications.IosAuthorizationStatus.PROVISIONAL) return 'provisional';
  if (granted) return 'granted';
  if (status === 'undetermined') return 'undetermined';
  return canAskAgain ? 'denied' : 'blocked';
}

/** "blocked" can only be changed in the phone's settings. */
export const notificationPermission = async (): Promise<PermissionStatus> =>
  read(await Notifications.getPermissionsAsync());

export const askForNotifications = async (wanted: {badge: boolean}): Promise<PermissionStatus> =>
  read(
    await Notifications.requestPermissionsAsync({
      ios: {allowAlert: true, allowSound: true, allowBadge: wanted.badge},
    }),
  );

/** Reading files on Android before version 13; elsewhere nobody is asked. */
export async function askForStorage(): Promise<PermissionStatus> {
  if (Platform.OS !== 'android' || Number(Platform.Version) >= 33) return 'granted';
  const answer = await PermissionsAndroid.request('android.permission.READ_EXTERNAL_STORAGE');
  return answer === 'never_ask_again' ? 'blocked' : answer;
}

/** The app's page in the phone's settings. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();

/** The phone's settings, where a screen lock is set up. iOS lets an app open its own page of them only. */
export const openDeviceSettings = (): Promise<void> =>
  Platform.OS === 'android' ? Linking.sendIntent('android.settings.SETTINGS') : Linking.openSettings();
