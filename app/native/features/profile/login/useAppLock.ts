import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {userActions} from '#/features/portfolio/user/userSlice';
import {biometricSensor, confirmIdentity} from '#/platform/biometrics';
import {openDeviceSettings} from '#/platform/permissions';
import {KovaStore, KovaStoreGetAsync} from '#/services/kovaStore';
import {useOnMount} from '#/state/hooks';
import {dispatch, useAppSelector} from '#/state/store';
import {useGuard} from '#/state/useGuard';
import {profileEvents} from '../events';

const moveSwitch = (isOn: boolean) => void dispatch(userActions.setUserAppLockSetting(isOn));

/** Whether the phone has a lock of its own; one that can't tell hasn't. */
const checkAppLock = () => biometricSensor().then(Boolean, () => false);

const isStored = () =>
  KovaStoreGetAsync().then(
    ({is_biometric_enabled}) => is_biometric_enabled === true,
    () => false,
  );

/** The app lock's switch. It moves at the tap; the device's record changes only once that is confirmed. */
export function useAppLock() {
  const guard = useGuard({inBackground: true});
  const showSuccess = useSuccessToast();
  const isOn = useAppSelector(({user}) => user.userAppLockSetting);

  useOnMount(() => {
    const isCurrent = guard.begin();
    Promise.all([isStored(), checkAppLock()]).then(
      answers => isCurrent() && moveSwitch(answers.every(Boolean)),
    );
  });

  const store = (status: boolean) =>
    KovaStore.update({is_biometric_enabled: status}).then(
      () => {
        moveSwitch(status);
        showSuccess(status ? 'App Lock set successfully' : 'App Lock removed');
        profileEvents.onLoadPersonalInfo('Personal Information Updated', {updated_info: 'app lock', status});
      },
      () => moveSwitch(!status),
    );

  async function toggle(isWanted: boolean) {
    const isCurrent = guard.begin();
    moveSwitch(isWanted);
    if (!isWanted)
      return KvAlert({
        title: 'Do you want to turn off login through App Lock?',
        message:
          'This will disable login through App Lock on this device. You can turn it back on at any time.',
        rejectText: 'No',
        handleReject: () => moveSwitch(true),
        acceptText: 'Yes',
        // A push may have locked the app while the question was open.
        handleAccept: () => isCurrent() && store(false),
      });

    const isAvailable = await checkAppLock();
    if (!isCurrent()) return;
    if (!isAvailable)
      return KvAlert({
        title: 'Enable App Lock',
        message: 'Please enable app lock on your device and provide permission to Kovantra app for security.',
        rejectText: 'Cancel',
        handleReject: () => moveSwitch(false),
        acceptText: 'Go to Settings',
        handleAccept() {
          moveSwitch(false);
          openDeviceSettings();
        },
      });

    const isOwner = await confirmIdentity('Enable App lock').catch(() => false);
    if (isOwner && isCurrent()) store(true);
    else moveSwitch(false);
  }
  return [isOn, toggle] as const;
}
