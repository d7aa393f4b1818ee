import {useLayoutEffect, useRef} from 'react';
import {GoHome} from '#/components/GoHome';
import {PageLoading} from '#/components/PageLoading';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';
import {canOpenUrl} from '#/platform/links';
import {deliverFromPage} from '#/platform/ownLinks';
import {WebView} from '#/platform/webView';
import type {WebPage} from '#/platform/webViewTypes';
import type {ScreenProps} from '#/state/routes';
import {useAppSelector, useRead} from '#/state/store';
import {
  CONTENT_ORIGIN,
  calculatorAddress,
  investButtonsScript,
  linkIn,
  sessionScript,
} from '../calculatorPage';

/** Shows a calculator of the website, with the investor logged in. */
export function Calculators({navigation, route: {params = {}}}: ScreenProps<'calculators'>) {
  const {title, deeplink} = params;
  const view = useRef<WebPage>(null);
  const address = useAppSelector(({user}) =>
    calculatorAddress(params, user.memberDetails?.display_name, user.emailContact?.communication_id),
  );
  const session = useRead(sessionScript);

  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: () => (
        <KvSize16Weight520 keepsSize truncate={1}>
          {title}
        </KvSize16Weight520>
      ),
    });
  }, [navigation, title]);

  function receive(message: string, origin: string) {
    const link = linkIn(message, origin);
    if (!link) return;
    canOpenUrl(link).then(
      canOpen => canOpen && deliverFromPage(link),
      () => navigation.goBack(),
    );
  }

  if (!address) return <GoHome />;
  return (
    <SContainerView notchAreabackground={baseColors.white}>
      <WebView
        ref={view}
        uri={address}
        scriptBefore={session}
        scriptOrigins={[CONTENT_ORIGIN]}
        onLoadEnd={() => view.current?.run(investButtonsScript(deeplink))}
        onMessage={receive}
        loading={<PageLoading />}
      />
    </SContainerView>
  );
}
