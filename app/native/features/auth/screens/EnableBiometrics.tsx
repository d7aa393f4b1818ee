import {imageAssets} from '#/components/imageAssets';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {biometricSensor, confirmIdentity} from '#/platform/biometrics';
import {notificationPermission, openDeviceSettings} from '#/platform/permissions';
import {KovaStore, KovaStoreGetAsync} from '#/services/kovaStore';
import {useOnFocus, useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useOnePress} from '#/state/useGuard';
import {checkNameOnLogin, navigateToHome} from '../afterLogin';
import {Offer} from '../components/Offer';
import {authEvents} from '../events';

/** Offers to lock the app behind the phone's own check. */
export function EnableBiometrics({navigation}: ScreenProps<'enable_biometrics'>) {
  useOnMount(() => {
    authEvents.enableBiometrics.onLoad('Enable Biometric PV');
    biometricSensor().catch(() => navigateToHome(navigation));
  });
  // Opened by a link or the back key, this would turn off a lock that is on. Only the profile's switch does that.
  useOnFocus(() => {
    KovaStoreGetAsync().then(record => record.is_biometric_enabled && navigateToHome(navigation));
  });

  async function goOn() {
    if ((await notificationPermission()) === 'undetermined') navigation.navigate('enable_notifications');
    else checkNameOnLogin(navigation);
  }

  async function keep(is_biometric_enabled: boolean) {
    // When the device can't write, the question comes again at the next login.
    await KovaStore.update({is_biometric_enabled}).catch(() => {});
    await goOn();
  }

  const [confirm, isPrompting] = useOnePress(() => confirmIdentity('Enable App lock').then(keep, goOn));

  // Read at each press, as the phone's settings may have been changed since.
  const enable = async () =>
    (await biometricSensor().catch(() => ''))
      ? KvAlert({
          title: 'Do you want to allow “Kovantra” to use App lock?',
          message: 'This will be used for quick and secure access to your account.',
          rejectText: 'Don’t Allow',
          handleReject: goOn,
          acceptText: 'Allow',
          handleAccept: confirm,
        })
      : KvAlert({
          title: 'Change your settings',
          message: 'Update your biometric settings to enable App lock in Kovantra',
          rejectText: 'Cancel',
          acceptText: 'Go to Settings',
          handleAccept: openDeviceSettings,
        });

  return (
    <Offer
      title="Enable App lock for quick access?"
      text="App lock is a convenient and a secure method to access your Kovantra account."
      picture={imageAssets.enableFaceId}
      buttonActions={[
        {
          label: 'Enable App lock',
          testID: 'button-enable-biometrics',
          disabled: isPrompting,
          onPress: enable,
        },
        {
          label: 'Ask me later',
          variant: 'tertiary',
          testID: 'button-enable-biometrics-later',
          onPress: () => keep(false),
        },
      ]}
    />
  );
}
