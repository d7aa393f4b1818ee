import {useImperativeHandle, useRef, useState} from 'react';
import {Linking, StyleSheet, View} from 'react-native';
import {WebView as SystemView} from 'react-native-webview';
import {KeyboardRoom} from './keyboardRoom';
import {deliverFromPage} from './ownLinks';
import {decodePageMessage} from './pageMessages';
import type {WebViewProps} from './webViewTypes';

/** Reads the address as the app did when it judged it: from "https://ours\@theirs" iOS itself would open "theirs". */
function addressOf(uri: string) {
  try {
    return new URL(uri).href;
  } catch {
    return '';
  }
}

const originOf = (url: string) => /^https?:\/\/[^/?#]+/.exec(url)?.[0] ?? '';

/**
 * Runs a script on pages of these origins alone. On Android other sites get its text too, when their own scripts have begun
 * already: nothing is called here that a page can replace, as that could answer for us, or read the text of its caller.
 */
function onlyOn(origins: string[], script: string) {
  const isOurs = origins.map(origin => `location.origin === ${JSON.stringify(origin)}`).join(' || ');
  return `if (${isOurs || false}) {${script}}true`;
}

/** Turns an "intent:" link, which names its real scheme at the end, into one that other apps understand. */
const forOthers = (url: string) =>
  url.replace(
    /^intent:(.*?)#Intent;(?:.*;)?scheme=([^;]+);.*$/,
    (_link, rest, scheme) => `${scheme}:${rest}`,
  );

/** A page that was loaded anew and is ended again so soon is too much for the phone: it would be loaded without end. */
const LEAST_LIFE = 10_000;

/** A web page inside the app. Links to other apps go to the system. */
export function WebView(props: WebViewProps) {
  const [replacedAt, setReplacedAt] = useState(0);
  function replace() {
    if (Date.now() - replacedAt > LEAST_LIFE) setReplacedAt(Date.now());
    else props.onLoadError?.();
  }
  // By a new view, as Android's can't load any more.
  return <Page key={replacedAt} {...props} onGone={props.onGone ?? replace} />;
}

function Page(props: WebViewProps) {
  const {ref, scriptBefore, scriptOrigins = [], onMessage, loading, testID, style} = props;
  const uri = addressOf(props.uri);
  const view = useRef<SystemView>(null);
  const address = useRef(uri);
  const canGoBack = useRef(false);
  const [isLoaded, setIsLoaded] = useState(false);

  useImperativeHandle(ref, () => ({
    run: script => view.current?.injectJavaScript(`${script};true`),
    post(text, origin) {
      if (originOf(address.current) === origin) view.current?.postMessage(text);
    },
    reload: () => view.current?.reload(),
    goBack() {
      if (canGoBack.current) view.current?.goBack();
      return canGoBack.current;
    },
  }));

  if (!originOf(uri)) return null;
  return (
    <KeyboardRoom style={style} testID={testID}>
      <SystemView
        ref={view}
        source={{uri}}
        incognito={props.isPrivate}
        mixedContentMode="never"
        allowsInlineMediaPlayback
        mediaPlaybackRequiresUserAction={false}
        originWhitelist={['*']}
        injectedJavaScriptBeforeContentLoaded={scriptBefore && onlyOn(scriptOrigins, scriptBefore)}
        onShouldStartLoadWithRequest={({url}) => {
          if (/^(https?|about):/.test(url)) return true;
          const link = forOthers(url);
          // Through the system these would come back as if the investor had opened them.
          if (/^(kovantra|https?):/i.test(link)) deliverFromPage(link);
          else Linking.openURL(link).catch(() => {});
          return false;
        }}
        onMessage={({nativeEvent}) =>
          onMessage?.(decodePageMessage(nativeEvent.data), originOf(nativeEvent.url))
        }
        onLoadStart={({nativeEvent}) => {
          address.current = nativeEvent.url;
          props.onLoadStart?.(nativeEvent.url);
        }}
        onLoadEnd={({nativeEvent}) => {
          setIsLoaded(true);
          props.onLoadEnd?.(nativeEvent.url);
        }}
        onError={() => props.onLoadError?.()}
        onContentProcessDidTerminate={() => props.onGone?.()}
        onRenderProcessGone={() => props.onGone?.()}
        onNavigationStateChange={state => {
          address.current = state.url;
          canGoBack.current = state.canGoBack;
          props.onNavigate?.(state.url);
        }}
      />
      {!isLoaded && loading && <View style={StyleSheet.absoluteFill}>{loading}</View>}
    </KeyboardRoom>
  );
}
