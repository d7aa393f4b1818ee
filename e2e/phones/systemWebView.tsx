import {fireEvent} from '@testing-library/react-native';
import {type Ref, useImperativeHandle} from 'react';
import {Platform, View} from 'react-native';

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

/** Ends the page's process, as phones may do while the investor is in another app. */
export const endPage = (view: Parameters<typeof fireEvent>[0]) =>
  fireEvent(view, Platform.OS === 'ios' ? 'contentProcessDidTerminate' : 'renderProcessGone');
