import {useRef, useState} from 'react';
import {GoHome} from '#/components/GoHome';
import {Loader} from '#/components/overlay/Loader';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {WebView} from '#/platform/webView';
import type {WebPage as Page} from '#/platform/webViewTypes';
import {getTokens} from '#/services/authenticator';
import {
  addQueryParams,
  isWebAddress,
  plainPageScript,
  readMessage,
  serviceOrigins,
  webPageScript,
} from '#/services/webPages';
import {useOnMount} from '#/state/hooks';
import {getParams} from '#/state/navigationRef';
import type {ScreenProps} from '#/state/routes';
import {BrokenPage} from '../BrokenPage';
import {judgeScreen} from '../linkGate';
import {openOverPage} from '../links';

/** A page of the service's site, for some of which one must be logged in. */
export function WebPage(props: ScreenProps<'web_page'>) {
  const {navigation} = props;
  const {redirectData, ...own} = getParams(props);
  const {path, params}: typeof own = {...own, ...redirectData?.params};
  const {access_token} = getTokens();
  const needsLogin = params?.isLoginRequired === true;
  const view = useRef<Page>(null);
  const [hasFailed, setFailed] = useState(false);

  useOnMount(() => {
    if (needsLogin && !access_token) navigation.reset({index: 0, routes: [{name: 'home'}]});
  });

  function receive(text: string, origin: string) {
    const message = serviceOrigins.includes(origin) && readMessage(text);
    if (!message) return;
    const name = String(message.stack ?? 'invest');
    openOverPage(judgeScreen({name, params: {redirectData: message}}), navigation);
  }

  if (!isWebAddress(path)) return <BrokenPage isUnderHeader onPress={() => navigation.navigate('home')} />;
  // Under another screen, too, a page is loaded again if the phone has ended it.
  if (hasFailed) return <GoHome />;
  return (
    <SContainerView noHeaderMargin notchAreabackground={baseColors.white}>
      <WebView
        ref={view}
        uri={addQueryParams(path, params)}
        scriptBefore={webPageScript(needsLogin ? access_token : undefined)}
        scriptOrigins={serviceOrigins}
        onLoadEnd={() => view.current?.run(plainPageScript)}
        onMessage={receive}
        onLoadError={() => setFailed(true)}
        loading={<Loader />}
      />
    </SContainerView>
  );
}
