import {useState} from 'react';
import {GoHome} from '#/components/GoHome';
import {Loader} from '#/components/overlay/Loader';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {SOURCES} from '#/features/portfolio/wealth/aggregationKeys';
import {filterInvestments} from '#/features/portfolio/wealth/holdings';
import {WebView} from '#/platform/webView';
import type {ScreenProps} from '#/state/routes';
import {type RootState, useAppSelector} from '#/state/store';
import {isBrokerPage, mayReportLogin} from '../importing/broker';

/** Whether the active member logs in again, and nobody else in the family has linked an account. */
function isOwnRenewed({uds, user}: RootState) {
  const linked = filterInvestments(uds.investmentList, {source: SOURCES.ZERODHA_STOCK});
  return linked.length > 0 && linked.every(({member_id}) => member_id === user.activeMember?.id);
}

/** The broker's login. It opens no other page, and accepts messages from no other. */
export function LoginWebView({route: {params}}: ScreenProps<'zerodha_login_view'>) {
  // The broker may still know whoever logged in last, and their stocks would come under this name.
  const [isPrivate] = useState(!useAppSelector(isOwnRenewed));
  if (typeof params?.onMessage !== 'function' || !isBrokerPage(params.webviewUrl)) return <GoHome />;
  return (
    <SContainerView>
      <WebView
        testID="broker-login"
        uri={params.webviewUrl}
        isPrivate={isPrivate}
        loading={<Loader isLoaderShown noHeight />}
        onMessage={(text, origin) => {
          if (mayReportLogin(origin)) params.onMessage(text);
        }}
      />
    </SContainerView>
  );
}
