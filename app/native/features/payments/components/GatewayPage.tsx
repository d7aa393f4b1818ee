import {type ReactNode, useRef, useState} from 'react';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {WebView} from '#/platform/webView';
import type {WebPage} from '#/platform/webViewTypes';
import {getTokens} from '#/services/authenticator';
import {AppConfig} from '#/services/config';
import {originOf, readMessage} from '#/services/webPages';
import {useBareHeader} from '../hooks/useBareHeader';

const OWN_ORIGIN = originOf(AppConfig.HOST_NAME);

type Props = {
  /** Taken once: a page in the middle of a payment is never loaded anew. */
  uri: string;
  /** What the page needs to begin, beside the session's tokens. */
  start: Record<string, unknown>;
  /** The `type` of a message of the service's own page. */
  onOutcome: (type: string) => void;
  /** The phone has ended the page, and nobody knows what came of it. */
  onGone: () => void;
  loading?: ReactNode;
};

/**
 * The service's page that leads to a bank and back. Banks' pages run in the same view: they get no token, and what they post
 * is ignored.
 */
export function GatewayPage({uri, start, onOutcome, onGone, loading}: Props) {
  const [address] = useState(uri);
  const page = useRef<WebPage>(null);
  const dataSent = useRef(false);
  useBareHeader(baseColors.bg);

  function begin(url: string) {
    if (dataSent.current || originOf(url) !== OWN_ORIGIN) return;
    dataSent.current = true;
    const {access_token, refresh_token} = getTokens();
    const message = JSON.stringify({
      authAccessToken: access_token,
      authRefreshToken: refresh_token,
      ...start,
    });
    setTimeout(() => page.current?.post(message, OWN_ORIGIN));
  }

  function receive(text: string, origin: string) {
    const type = origin === OWN_ORIGIN && readMessage(text)?.type;
    if (typeof type === 'string') onOutcome(type);
  }

  return (
    <SContainerView notchAreabackground={baseColors.bg}>
      <WebView
        ref={page}
        testID="gateway-page"
        style={atomicStyles.bgWhite}
        uri={address}
        onLoadEnd={begin}
        onMessage={receive}
        onGone={onGone}
        loading={loading}
      />
    </SContainerView>
  );
}
