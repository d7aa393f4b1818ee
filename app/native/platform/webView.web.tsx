import {useEffect, useEffectEvent, useImperativeHandle, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {deliverFromPage} from './ownLinks';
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

  const page = () => windowOf(frame.current);
  // With `eval`, as the phone's own view does it: there may be no element yet that could carry a script.
  const run = (script: string) => (page() as typeof globalThis | null)?.eval(script);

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
    if (event.data.startsWith('kovantra://')) deliverFromPage(event.data);
    else props.onMessage?.(event.data, event.origin);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  // The frame's pages stay in the browser's history, where each would swallow a press of its back button.
  useEffect(() => () => window.history.pushState(null, ''), []);

  const begin = useEffectEvent(() => {
    if (scriptBefore && scriptOrigins.includes(page()?.location.origin ?? '')) run(scriptBefore);
  });
  useEffect(() => {
    // Right after "pagehide" the next page is there, but has run nothing yet.
    const watch = () =>
      page()?.addEventListener('pagehide', () =>
        setTimeout(() => {
          begin();
          watch();
        }),
      );
    watch();
  }, []);

  const load = useEffectEvent(() => {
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

/** The page's window, when the browser lets us reach it. */
function windowOf(frame: HTMLIFrameElement | null) {
  try {
    return frame?.contentWindow?.document ? frame.contentWindow : null;
  } catch {
    return null;
  }
}
