import {GoHome} from '#/components/GoHome';
import {Loader} from '#/components/overlay/Loader';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {WebView} from '#/platform/webView';
import type {ScreenProps} from '#/state/routes';
import {isBrokerPage, mayReportLogin} from '../importing/broker';

/** The broker's login. It opens no other page, and accepts messages from no other. */
export function LoginWebView({route: {params}}: ScreenProps<'zerodha_login_view'>) {
  if (typeof params?.onMessage !== 'function' || !isBrokerPage(params.webviewUrl)) return <GoHome />;
  return (
    <SContainerView>
      <WebView
        testID="broker-login"
        uri={params.webviewUrl}
        // The broker may still know whoever logged in last on this phone, and their stocks would come under this name.
        isPrivate
        loading={<Loader isLoaderShown noHeight />}
        onMessage={(text, origin) => {
          if (mayReportLogin(origin)) params.onMessage(text);
        }}
      />
    </SContainerView>
  );
}
