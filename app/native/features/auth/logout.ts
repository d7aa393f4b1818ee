import {alert} from '#/platform/alert';
import {restartApp} from '#/platform/restart';
import {setImpersonated} from '#/services/impersonation';
import {KovaStore, KovaStoreGetAsync} from '#/services/kovaStore';

/** Ends the session on this device. All that is the person's own goes, the choices about the device stay. */
export async function logout(reason: 'relogin' | 'profile' = 'relogin') {
  setImpersonated(false);
  const {is_logged_in} = await KovaStoreGetAsync();
  if (is_logged_in && reason === 'relogin') alert('Session expired. Please login.');
  const clear = () =>
    KovaStore.update({
      is_logged_in: false,
      user: null,
      mw_user: null,
      long_lived_token: null,
      app_intro_shown: false,
      project_genesis: null,
      moveToKovantraData: {},
      watchlistedFund: [],
    });
  // A device that couldn't read or write a moment ago gets a second chance; the app restarts all the same.
  await clear()
    .catch(clear)
    .catch(() => {});
  restartApp();
}
