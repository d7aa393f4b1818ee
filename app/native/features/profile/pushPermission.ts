import {notificationPermission} from '#/platform/permissions';

/** Whether the phone lets the app notify; one that can't tell doesn't. */
export const checkPushNotificationPermissions = () =>
  notificationPermission().then(
    status => status === 'granted',
    () => false,
  );
