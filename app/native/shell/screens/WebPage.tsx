import {StackActions} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef} from 'react';
import {Loader} from '#/components/overlay/Loader';
import {SContainerView} from '#/components/primary/vantile/SContainerView';
import {WebView} from '#/platform/webView';
import type {WebPage as Page} from '#/platform/webViewTypes';
import {getTokens} from '#/services/authenticator';
import {getParams} from '#/state/navigationRef';
import type {ScreenProps} from '#/state/routes';
import {addQueryParams, readMessage, serviceOrigins, webPageScript} from '../webPages';

/** A page of the service's site, for some of which one must be logged in. */
export function WebPage(props: ScreenProps<'web_page'>) {
  const {navigation} = props;
  const {redirectData, ...own} = getParams(props);
  const {path, params}: typeof own = {...own, ...redirectData?.params};
  const {access_token} = getTokens();
  const needsLogin = params?.isLoginRequired === true;
  const script = webPageScript(needsLogin ? access_token : undefined);
  const view = useRef<Page>(null);

  const open = useEffectEvent(() => {
    if (needsLogin && !access_token) navigation.reset({index: 0, routes: [{name: 'home'}]});
  });
  useEffect(() => open(), []);

  function receive(text: string, origin: string) {
    const message = serviceOrigins.includes(origin) && readMessage(text);
    if (!message) return;
    navigation.dispatch(StackActions.push(String(message.stack ?? 'invest'), {redirectData: message}));
  }

  return (
    <SContainerView>
      <WebView
        ref={view}
        uri={addQueryParams(String(path), params)}
        scriptBefore={script}
        scriptOrigins={serviceOrigins}
        onLoadEnd={() => view.current?.run(script)}
        onMessage={receive}
        onLoadError={() => navigation.navigate('home')}
        loading={<Loader />}
      />
    </SContainerView>
  );
}
