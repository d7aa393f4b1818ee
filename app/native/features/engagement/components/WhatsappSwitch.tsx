import {useState} from 'react';
import {WhatsappGreen} from '#/components/icons/WhatsappGreen';
import {SwitchCard} from '#/components/primary/vantile/choices/SwitchCard';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {preferencesIn, savePreferences} from '#/features/profile/preferences';
import {quietly} from '#/services/quietly';
import {useAppDispatch, useAppSelector} from '#/state/store';

/** Asks for updates on WhatsApp. Investors who have them already don't see it. */
export function WhatsappSwitch() {
  const dispatch = useAppDispatch();
  const preferences = preferencesIn(useAppSelector(state => state.user.userDetailsResponse?.preferences));
  const [wasMoved, setMoved] = useState(false);
  /** Where the investor has put the switch, until the profile says so too, or the service refuses. */
  const [chosen, setChosen] = useState<boolean>();
  if (!preferences || (preferences.whatsapp_subscription && !wasMoved)) return null;

  async function save(isOn: boolean) {
    if (!preferences) return;
    setMoved(true);
    setChosen(isOn);
    const isSaved = await savePreferences({...preferences, whatsapp_subscription: isOn});
    const isStale =
      isSaved && callUserDetails.rejected.match(await quietly(() => dispatch(callUserDetails())));
    if (!isStale) setChosen(undefined);
  }

  return (
    <SwitchCard
      testID="switch-whatsapp-pref"
      icon={<WhatsappGreen />}
      label="Get updates on Whatsapp"
      enabled={chosen ?? preferences.whatsapp_subscription}
      onToggle={save}
    />
  );
}
