import {attribution} from '#/platform/vendors/attribution';
import type {CampaignLink} from '#/platform/vendors/vendors';
import {extractDeeplinkParams, extractParamsAndPath} from '#/state/linkTexts';
import {AppConfig, WEB_DOMAIN} from '../config';
import {isImpersonated} from '../impersonation';
import {KovaStore} from '../kovaStore';
import {openExternalLink} from './urls';

/** A campaign's values come from outside: they may open the app's own links, and nothing else. */
const isOwnLink = (link: string) => link.startsWith('kovantra://') || link.startsWith(`${WEB_DOMAIN}/`);

async function followCampaign({data}: CampaignLink) {
  const link = data?.deep_link_value;
  if (!data || !link || !isOwnLink(link)) return;
  const {params} = extractParamsAndPath(link);
  if ('project_genesis' in params) {
    // The linked screen reads the flag, so it is stored first. If the device can't store it, the link opens all the same.
    await KovaStore.update({project_genesis: params.project_genesis === 'true'}).catch(() => {});
    return openExternalLink(link);
  }
  const query = extractDeeplinkParams(data);
  return openExternalLink(query ? `${link}?${query}` : link);
}

export const initializeAppsFlyer = () => {
  if (isImpersonated()) return;
  attribution.start({
    devKey: AppConfig.APPS_FLYER_DEV_KEY,
    appId: AppConfig.APPS_FLYER_APP_ID,
    authorisationWait: 10,
    onDeepLink: followCampaign,
  });
};

export const logAppsFlyerEvent = (eventName: string, values: Record<string, unknown> = {}) => {
  if (!isImpersonated()) attribution.logEvent(eventName, values);
};

export const setAppsFlyerCustomerId = (id: string) => {
  if (!isImpersonated()) attribution.setCustomerId(id);
};

export const setAppsflyerUserData = (data: Record<string, unknown>) => attribution.setAdditionalData(data);

export const setAppsFlyerOneLinkID = (id: string, done?: () => void) => attribution.setInviteLinkId(id, done);
