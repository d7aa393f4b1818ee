import {useRef, useState} from 'react';
import {View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {SwitchCard} from '#/components/primary/vantile/choices/SwitchCard';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {KvSize14Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {usePreferencesToast} from '#/features/engagement/inbox/usePreferencesToast';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {onAppState} from '#/platform/appState';
import {apiLevel, deviceOS} from '#/platform/os';
import {askForNotifications, openAppSettings} from '#/platform/permissions';
import {quietly} from '#/services/quietly';
import {PERMISSION_MSG_NOTIFICATIONS, PERMISSION_TITLE} from '#/services/uploads';
import {createAttempts, guardPerson} from '#/state/guard';
import {useOnMount} from '#/state/hooks';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {PageIntro} from '../components/PageIntro';
import {
  EMAIL_NOTIFICATIONS,
  PUSH_NOTIFICATIONS,
  SMS_NOTIFICATIONS,
  WHATSAPP_NOTIFICATIONS,
} from '../constants';
import {profileEvents} from '../events';
import {notificationPreferencesAction} from '../notificationPreferencesSlice';
import {type Preferences, preferencesIn, savePreferences} from '../preferences';
import {checkPushNotificationPermissions} from '../pushPermission';

const SWITCH_ID_PREFIX = 'switch-preference-';

const CHANNELS = [
  ['email_subscription', EMAIL_NOTIFICATIONS, 'Keep a record of all your investments and recommendations'],
  ['sms_subscription', SMS_NOTIFICATIONS, 'For important alerts that need your immediate action'],
  ['whatsapp_subscription', WHATSAPP_NOTIFICATIONS, 'Never miss important alerts and recommendations'],
] as const;

/** Up to this one Android asks nobody: only its settings switch notifications. */
const LAST_LEVEL_WITHOUT_QUESTION = 32;

const {setPushNotification} = notificationPreferencesAction;

export function NotificationPreferences() {
  const [preferences, choose] = usePreferences();
  const [hasFailed, setFailed] = useState(false);
  usePreferencesToast();
  const load = () => reloadProfile().then(isLoaded => setFailed(!isLoaded));
  useOnMount(() => {
    load();
    profileEvents.common.onLoad('Notification Preferences PV');
    // Somebody who comes from the inbox hasn't passed the profile, which asks the phone.
    checkPushNotificationPermissions().then(isAllowed => dispatch(setPushNotification(isAllowed)));
    return onAppState(state => state === 'active' && readPermission());
  });

  return (
    <AppLayout title="Notification Preferences">
      <PageIntro>Choose how you wish to be notified.</PageIntro>
      <View style={a.gap12}>
        <PushSwitch />
        {!preferences && hasFailed && <FailedLoad what="your preferences" onRetry={load} />}
        {CHANNELS.map(([name, label, description], place) => (
          <SwitchCard
            key={name}
            testID={`${SWITCH_ID_PREFIX}${place + 1}`}
            label={label}
            description={description}
            enabled={preferences?.[name]}
            isDisabled={!preferences}
            onToggle={isOn => preferences && choose({...preferences, [name]: isOn})}
          />
        ))}
      </View>
      <View style={[a.mtAuto, a.pt24, a.px20]}>
        <KvSize14Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
          Can't turn off transactional messages. They are required for investment updates.
        </KvSize14Weight440>
      </View>
    </AppLayout>
  );
}

const reloadProfile = async () =>
  callUserDetails.fulfilled.match(await quietly(() => dispatch(callUserDetails())));

/** What the switches show: what was chosen last until it is saved or refused, and otherwise the profile. */
function usePreferences() {
  const saved = useAppSelector(({user}) => user.userDetailsResponse?.preferences);
  const [chosen, setChosen] = useState<Preferences>();
  const [attempts] = useState(() => createAttempts());
  const turn = useRef(Promise.resolve(false));

  async function choose(preferences: Preferences) {
    const isLatest = attempts.begin();
    const isSamePerson = guardPerson();
    setChosen(preferences);
    // One after the other, so that the service ends with the last.
    turn.current = turn.current.then(() => isSamePerson() && savePreferences(preferences));
    const isSaved = await turn.current;
    const isStale = isSaved && !(await reloadProfile());
    if (isLatest() && !isStale) setChosen(undefined);
  }
  return [chosen ?? preferencesIn(saved), choose] as const;
}

async function readPermission() {
  const isAllowed = await checkPushNotificationPermissions();
  if (isAllowed !== getState().notificationPreferences.pushNotification)
    profileEvents.common.onLoad('Notification Preferences Updated', {push_channel: isAllowed});
  dispatch(setPushNotification(isAllowed));
}

async function changePermission() {
  const canAsk = deviceOS() === 'android' && apiLevel() > LAST_LEVEL_WITHOUT_QUESTION;
  if (!canAsk || (await checkPushNotificationPermissions())) return openAppSettings();
  const answer = await askForNotifications({badge: false});
  await readPermission();
  if (answer === 'blocked')
    KvAlert({
      title: PERMISSION_TITLE,
      message: PERMISSION_MSG_NOTIFICATIONS,
      acceptText: 'Settings',
      handleAccept: openAppSettings,
      rejectText: 'Dismiss',
    });
}

/** Only the phone's settings can move this switch. */
function PushSwitch() {
  const isAllowed = useAppSelector(({notificationPreferences}) => notificationPreferences.pushNotification);
  const [taps, setTaps] = useState(0);
  return (
    <SwitchCard
      // A switch stays where it was tapped. Made anew, it shows what the phone allows.
      key={taps}
      testID={`${SWITCH_ID_PREFIX}0`}
      label={PUSH_NOTIFICATIONS}
      description="Get timely reminders and updates"
      enabled={isAllowed}
      onToggle={() => {
        setTaps(taps + 1);
        changePermission().catch(() => {});
      }}
    />
  );
}
