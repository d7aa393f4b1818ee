import {callUserDetails} from '#/features/portfolio/user/userActions';
import {KIND} from '#/features/registration/constants';
import {callUpdateRegistrationDetails} from '#/features/registration/slice';
import {isRefusal} from '#/services/client';
import {quietly} from '#/services/quietly';
import {guardPerson} from '#/state/guard';
import {asPress} from '#/state/presses';
import {dispatch} from '#/state/store';
import {notificationPreferencesAction} from './notificationPreferencesSlice';

export type Preferences = Record<
  'email_subscription' | 'sms_subscription' | 'whatsapp_subscription',
  boolean
>;

/** Undefined while they are unknown: all are saved together, and a guess would switch the others off. */
export const preferencesIn = (saved?: Record<string, boolean> | null): Preferences | undefined =>
  saved
    ? {
        email_subscription: saved.email_subscription ?? false,
        sms_subscription: saved.sms_subscription ?? false,
        whatsapp_subscription: saved.whatsapp_subscription ?? false,
      }
    : undefined;

/** Tells whether the service took them; the toast is then on its way, and the profile out of date. */
export async function savePreferences(preferences: Preferences) {
  const isSamePerson = guardPerson();
  const answer = await asPress(async () =>
    dispatch(
      callUpdateRegistrationDetails({api_version: '1.0', data: [{kind: KIND.USER, name: '', preferences}]}),
    ),
  );
  if (!isSamePerson()) return false;
  if (!callUpdateRegistrationDetails.fulfilled.match(answer)) {
    // Without a refusal they may be saved all the same.
    if (!isRefusal(answer.payload?.status)) await quietly(() => dispatch(callUserDetails()));
    return false;
  }
  dispatch(
    notificationPreferencesAction.setNotificationPreferencesToastMessage(' Notification preferences updated'),
  );
  return true;
}
