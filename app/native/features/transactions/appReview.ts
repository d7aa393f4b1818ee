import dayjs from 'dayjs';
import {NO_OF_DAYS, TOAST_MESSAGE_TIMEOUT} from '#/domain/numbers';
import {initiateStoreRating} from '#/services/analytics/storeRating';
import {KovaStore, KovaStoreGetAsync} from '#/services/kovaStore';

/** Asks for a rating after the first order that is scheduled, and then after an investment at most once a month. */
export async function renderAppReview(flow?: string) {
  const {appRatingPopUpDate: last} = await KovaStoreGetAsync();
  if (last && !(flow === 'invest' && dayjs().diff(last, 'day') > NO_OF_DAYS)) return;
  // Rejects if the device can't store the date: then nobody is asked.
  await KovaStore.update({appRatingPopUpDate: new Date().toISOString()});
  setTimeout(() => initiateStoreRating(), TOAST_MESSAGE_TIMEOUT);
}
