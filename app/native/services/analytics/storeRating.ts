import {appState} from '#/platform/appState';
import {deviceOS, osVersion} from '#/platform/os';
import {askForReview, isReviewOffered} from '#/platform/storeReview';
import {APP_STORE_HOST, APP_STORE_ID, PACKAGE_IDENTIFIER, PLAY_STORE_HOST} from '../config';

/** Asks for a rating in the system's own dialog, if it has one to show. */
export async function initiateStoreRating({cb}: {cb?: (answer: 'completed' | 'not complete') => void} = {}) {
  try {
    if (!(await isReviewOffered()) || appState() !== 'active') return;
    const isTaken = await askForReview();
    cb?.(isTaken ? 'completed' : 'not complete');
  } catch {
    // The investor needn't know that the rating dialog failed.
  }
}

const playStoreUrl = `${PLAY_STORE_HOST}/store/apps/details?id=${PACKAGE_IDENTIFIER}&hl=en`;
const appStoreUrl = `itms-apps://${APP_STORE_HOST}/in/app/apple-store/id${APP_STORE_ID}?mt=8`;

export const generateAppStoreUrl = () => (deviceOS() === 'ios' ? appStoreUrl : playStoreUrl);

/** The store's page on which the app can be rated. */
export const generateStoreRatingUrl = () => {
  const opensReview = deviceOS() === 'ios' && Number.parseInt(osVersion(), 10) >= 11;
  return opensReview ? `${appStoreUrl}&action=write-review` : generateAppStoreUrl();
};

/** What web pages inside the app may load, or hand to other apps. */
export const getAllowedOrigin = ['http://*', 'https://*', 'intent://*', 'tel:*', 'mailto:*', 'sms:*'];
