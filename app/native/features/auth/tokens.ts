import {setAppsFlyerCustomerId} from '#/services/analytics/attribution';
import {setMoEngageUserId} from '#/services/analytics/marketing';
import {setAmplitudeUserId} from '#/services/analytics/productAnalytics';
import {Authenticator} from '#/services/authenticator';
import {KovaStore} from '#/services/kovaStore';
import {firebaseApp} from '#/services/remoteConfig';
import type {IsCurrent} from '#/state/guard';
import type {PKCECodeChallenge} from './pkce';

/** Trades a login's refresh token for the token that logs in again at later starts. Never rejects. */
export function storeLongLivedToken(
  refresh_token: string,
  pair: PKCECodeChallenge | undefined,
  onFailure: () => void,
  isCurrent: IsCurrent,
): Promise<void> {
  return new Authenticator()
    .getLongLivedToken({code_verifier: pair?.codeVerifier, refresh_token})
    .then(answer => {
      if (!isCurrent()) return;
      const token = answer.data?.[0]?.attributes.long_lived_token;
      if (!token) return onFailure();
      // A device that can't write still has it for this run.
      KovaStore.update({long_lived_token: token}).catch(() => {});
    }, onFailure);
}

/** Tells crash reports and the analytics services whom the app serves. */
export function trackUser(leadId?: string | null, properties: Record<string, unknown> = {}) {
  if (!leadId) return;
  const firebase = firebaseApp();
  firebase?.crashlytics.setUserId(leadId);
  firebase?.analytics.setUserId(leadId);
  setAmplitudeUserId(leadId, properties);
  setMoEngageUserId(leadId);
  setAppsFlyerCustomerId(leadId);
}
