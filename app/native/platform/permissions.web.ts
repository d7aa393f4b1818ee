import {device, type PermissionStatus, record} from './recorder';

export type {PermissionStatus};

const ask = (name: keyof typeof device.permissions): PermissionStatus => {
  record('permissions', 'ask', name);
  if (device.permissions[name] === 'undetermined' || device.permissions[name] === 'denied')
    device.permissions[name] = device.permissionAnswer;
  return device.permissions[name];
};

/** "blocked" can only be changed in the phone's settings. */
export const notificationPermission = async (): Promise<PermissionStatus> => device.permissions.notifications;

export const askForNotifications = async (_wanted: {badge: boolean}): Promise<PermissionStatus> =>
  ask('notifications');

/** Reading files on Android before version 13; elsewhere nobody is asked. */
export const askForStorage = async (): Promise<PermissionStatus> =>
  device.os === 'android' && device.apiLevel < 33 ? ask('storage') : 'granted';

/** The app's page in the phone's settings. */
export const openAppSettings = async (): Promise<void> => record('permissions', 'openAppSettings');

/** The phone's settings themselves, where a screen lock is set up. */
export const openDeviceSettings = async (): Promise<void> => record('permissions', 'openDeviceSettings');
