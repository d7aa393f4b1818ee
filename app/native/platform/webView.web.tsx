import {useEffect, useEffectEvent, useImperativeHandle, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {openUrl} from './links';
import type {WebViewProps} from './webViewTypes';

const originOf = (url: string) => /^https?:\/\/[^/?#]+/.exec(url)?.[0] ?? '';

/**
 * A web page inside the app. Pages post to `window.ReactNativeWebView ?? window.parent`; a link of the app's own scheme that
 * they post is followed.
 */
export function WebView(props: WebViewProps) {
  const {ref, uri, scriptBefore, scriptOrigins = [], loading, testID, style} = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const [isLoaded, setIsLoaded] = useState(false);

  /** The page's window, when the browser lets us reach it. */
  const page = () => {
    try {
      return frame.current?.contentWindow?.document ? frame.current.contentWindow : null;
    } catch {
      return null;
    }
  };
  const run = (script: string) => {
    const target = page()?.document;
    const element = target?.createElement('script');
    if (!target || !element) return;
    element.textContent = script;
    target.documentElement.append(element);
    element.remove();
  };

  useImperativeHandle(ref, () => ({
    run,
    post: (text, origin) => frame.current?.contentWindow?.postMessage(text, origin),
    reload() {
      if (frame.current) frame.current.src = uri;
    },
    goBack: () => false,
  }));

  const receive = useEffectEvent((event: MessageEvent) => {
    if (event.source !== frame.current?.contentWindow || typeof event.data !== 'string') return;
    if (event.data.startsWith('kovantra://')) openUrl(event.data);
    else props.onMessage?.(event.data, event.origin);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  const load = useEffectEvent(() => {
    // The empty page shares the app's origin, and so its session storage: what is put there now, the page finds.
    if (scriptBefore && scriptOrigins.includes(originOf(uri)) && originOf(uri) === window.location.origin)
      run(scriptBefore);
    props.onLoadStart?.(uri);
    if (frame.current) frame.current.src = uri;
  });
  useEffect(() => {
    if (originOf(uri)) load();
  }, [uri]);

  const loaded = () => {
    const url = page()?.location.href ?? uri;
    if (url === 'about:blank') return;
    setIsLoaded(true);
    props.onLoadEnd?.(url);
    props.onNavigate?.(url);
  };

  return (
    <View style={[{flex: 1}, style]} testID={testID}>
      <iframe ref={frame} title="Web page" onLoad={loaded} style={{flex: 1, border: 0, width: '100%'}} />
      {!isLoaded && loading && <View style={StyleSheet.absoluteFill}>{loading}</View>}
    </View>
  );
}
