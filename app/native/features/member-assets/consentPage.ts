import {getTokens} from '#/services/authenticator';
import {isServicePage, originOf, serviceOrigins} from '#/services/webPages';

const store = (values: Record<string, string | undefined>) =>
  Object.entries(values)
    .map(([key, value]) => `sessionStorage.setItem(${JSON.stringify(key)}, ${JSON.stringify(value ?? '')});`)
    .join('');

/** The script that fills the consent page's session storage. Only the service's own pages get the tokens. */
export function consentPageScript(address: string) {
  const inApp = {isReactNativeWebView: 'true'};
  if (!isServicePage(address)) return {scriptBefore: store(inApp), scriptOrigins: [originOf(address)]};
  const {access_token, refresh_token} = getTokens();
  return {
    scriptBefore: store({...inApp, authAccessToken: access_token, authRefreshToken: refresh_token}),
    scriptOrigins: serviceOrigins,
  };
}
