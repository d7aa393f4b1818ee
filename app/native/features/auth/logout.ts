import {alertOverRestart} from '#/platform/alert';
import {restartApp} from '#/platform/restart';
import {setImpersonated} from '#/services/impersonation';
import {KovaStore, KovaStoreGetAsync} from '#/services/kovaStore';
import {forgetPerson, NO_PAYMENTS, NOBODY} from './device';
import {logins} from './logins';

/** Ends the session on this device. All that is the person's own goes, the choices about the device stay. */
export async function logout(reason: 'relogin' | 'profile' = 'relogin') {
  logins.cancel();
  setImpersonated(false);
  const forgotten = forgetPerson();
  const {is_logged_in} = await KovaStoreGetAsync();
  if (is_logged_in && reason === 'relogin') await alertOverRestart('Session expired. Please login.');
  // After an expired session the same person may log in again at once, and must not pay twice for what is under way.
  const payments = reason === 'profile' && NO_PAYMENTS;
  const clear = () => KovaStore.update({...NOBODY, ...payments, is_logged_in: false, app_intro_shown: false});
  // A device that couldn't read or write a moment ago gets a second chance. The session ends all the same.
  await clear()
    .catch(clear)
    .catch(KovaStore.dropToken)
    .catch(() => {});
  await forgotten;
  restartApp();
}
