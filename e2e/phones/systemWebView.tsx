import {type Ref, useImperativeHandle} from 'react';
import {View} from 'react-native';

/** The methods that the app calls on the web view. A test plays the page's part, by firing the view's events. */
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
