import {appState} from '#/platform/appState';
import {chat} from '#/platform/vendors/chat';
import {getState} from '#/state/store';
import {AppConfig} from '../config';
import {isImpersonated} from '../impersonation';
import {logAmplitudeEvent} from './productAnalytics';

const failed = (error: unknown) =>
  logAmplitudeEvent('Something Went Wrong Error', {
    error_message: 'fresh_chat_failure',
    error_log: error,
    app_state: appState(),
  });

let isStarted = false;

function start() {
  if (isStarted) return;
  isStarted = true;
  chat.start({
    appId: AppConfig.FRESHCHAT_APP_ID,
    appKey: AppConfig.FRESHCHAT_APP_KEY,
    domain: AppConfig.FRESHCHAT_DOMAIN,
    themeName: 'CustomThemeFC',
  });
}

export const freshChatApp = {
  initFreshChat() {
    if (isImpersonated()) return;
    start();
    freshChatApp.setupUserFreshchat();
  },
  /** Once the customer is known their questions carry name and id. */
  setupUserFreshchat() {
    const {leadID, userDetailsResponse} = getState().user;
    chat.setUser({firstName: userDetailsResponse?.name ?? '', externalId: leadID ?? ''}, failed);
    chat.identify(leadID ?? '', failed);
  },
  setUserProperties: (properties: Record<string, unknown>) => chat.setUserProperties(properties, failed),
  /** Whether a push message belongs to the chat, which may not have started yet: a reply wakes an app that was ended. */
  isChatMessage(data: Record<string, unknown>) {
    if (!isImpersonated()) start();
    return chat.isChatMessage(data);
  },
  openFreshChatFaqs() {
    if (isImpersonated()) return;
    start();
    logAmplitudeEvent('FAQ Click');
    chat.showFaqs();
  },
  showConversations() {
    if (isImpersonated()) return;
    start();
    chat.showConversations();
  },
  /** The next person on this device must not read the previous one's chat. */
  clearFreshChatUser() {
    if (isImpersonated()) return;
    start();
    chat.resetUser();
  },
};
