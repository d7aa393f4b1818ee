import {useState} from 'react';
import {WhatsappGreen} from '#/components/icons/WhatsappGreen';
import {SwitchCard} from '#/components/primary/vantile/choices/SwitchCard';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {notificationPreferencesAction} from '#/features/profile/notificationPreferencesSlice';
import {KIND} from '#/features/registration/constants';
import {callUpdateRegistrationDetails} from '#/features/registration/slice';
import {useAppDispatch, useAppSelector} from '#/state/store';

/** Asks for updates on WhatsApp. Who has them already doesn't see it. */
export function WhatsappSwitch() {
  const dispatch = useAppDispatch();
  const preferences = useAppSelector(state => state.user.userDetailsResponse?.preferences) ?? {};
  const {email_subscription = false, sms_subscription = false, whatsapp_subscription = false} = preferences;
  const [wasMoved, setMoved] = useState(false);
  /** Where the investor has put the switch, until that is saved or refused. */
  const [chosen, setChosen] = useState<boolean>();
  if (whatsapp_subscription && !wasMoved) return null;

  async function save(isOn: boolean) {
    setMoved(true);
    setChosen(isOn);
    const request = {
      api_version: '1.0',
      data: [
        {
          kind: KIND.USER,
          name: '',
          preferences: {email_subscription, sms_subscription, whatsapp_subscription: isOn},
        },
      ],
    };
    const answer = await dispatch(callUpdateRegistrationDetails(request));
    if (callUpdateRegistrationDetails.fulfilled.match(answer)) {
      dispatch(
        notificationPreferencesAction.setNotificationPreferencesToastMessage(
          ' Notification preferences updated',
        ),
      );
      await dispatch(callUserDetails());
    }
    setChosen(undefined);
  }

  return (
    <SwitchCard
      testID="switch-whatsapp-pref"
      icon={<WhatsappGreen />}
      label="Get updates on Whatsapp"
      enabled={chosen ?? whatsapp_subscription}
      onToggle={save}
    />
  );
}
