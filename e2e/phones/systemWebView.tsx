import {type Ref, useImperativeHandle} from 'react';
import {View} from 'react-native';

/** What the app asks of the system's web view. A test plays the page, by firing the view's events. */
export const webView = {
  postMessage: jest.fn<void, [text: string]>(),
  injectJavaScript() {},
  reload() {},
  goBack() {},
};

export function WebView({ref, ...props}: {ref: Ref<typeof webView>}) {
  useImperativeHandle(ref, () => webView);
  return <View {...props} testID="system-web-view" />;
}
