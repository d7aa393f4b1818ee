import {useIsFocused} from '@react-navigation/native';
import {useEffect} from 'react';
import {initiateStoreRating} from '#/services/analytics/storeRating';
import {RATING_PROMPT_LEAD_IDS} from '#/services/config';
import {KovaStore, KovaStoreGetAsync} from '#/services/kovaStore';
import {getState} from '#/state/store';

/** Asks some customers to rate the app, once each. */
export function useRatingPrompt() {
  const isFocused = useIsFocused();
  useEffect(() => {
    // If the device can't tell whether the customer was asked before, don't ask.
    if (isFocused) askForRating().catch(() => {});
  }, [isFocused]);
}

async function askForRating() {
  if (!RATING_PROMPT_LEAD_IDS.includes(getState().user.leadID)) return;
  const {appRatingPopUpShown} = await KovaStoreGetAsync();
  if (appRatingPopUpShown) return;
  initiateStoreRating();
  await KovaStore.update({appRatingPopUpShown: true});
}
