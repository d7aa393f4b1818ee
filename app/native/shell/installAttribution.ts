import {deviceOS} from '#/platform/os';
import {installReferrer} from '#/platform/vendors/installReferrer';
import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {getUrlParameter} from '#/services/analytics/urls';

const utmKeys = ['utm_source', 'utm_medium', 'utm_campaign', 'utm_content', 'utm_term'];
const googleKeys = ['gclid', 'pcampaignid', 'gref'];

/** Which campaign an install came from, by the text that the store kept of its link. */
export function readReferrer(text: string) {
  const of = (key: string) => getUrlParameter(text, key);
  if (of('utm_source')) return Object.fromEntries(utmKeys.map(key => [`install_${key}`, of(key) ?? '']));
  const medium = googleKeys.find(of);
  if (medium) return {install_utm_source: 'google', install_utm_medium: medium};
  if (of('fbclid')) return {install_utm_source: 'facebook'};
  return {install_utm_source: 'google-play', utm_medium: 'unattributed'};
}

/** Tells product analytics where this install came from. */
export async function noteInstall() {
  if (deviceOS() === 'ios') {
    setAmplitudeUserProps({install_utm_source: 'app-store', utm_medium: 'unattributed'});
    return;
  }
  try {
    const text = decodeURIComponent(await installReferrer());
    setAmplitudeUserProps({...readReferrer(text), install_referrer: text});
  } catch {
    // Without a referrer there is nothing to tell.
  }
}
