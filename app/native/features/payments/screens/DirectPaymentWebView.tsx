import {ActivityIndicator} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {WebView} from '#/platform/webView';
import {isWebAddress} from '#/services/webPages';
import {useOnMount} from '#/state/hooks';
import {getParams} from '#/state/navigationRef';
import type {ScreenProps} from '#/state/routes';

/** A checkout page that another feature got from the service. It gets no data from the app, and what it posts is ignored. */
export function DirectPaymentWebView(props: ScreenProps<'direct_payment_page'>) {
  const {uri} = getParams(props);
  useOnMount(() => {
    if (!isWebAddress(uri)) props.navigation.navigate('home');
  });
  return (
    <SContainerView noHeaderMargin notchAreabackground={baseColors.white}>
      {isWebAddress(uri) && (
        <WebView uri={uri} loading={<ActivityIndicator style={atomicStyles.flexOne} />} />
      )}
    </SContainerView>
  );
}
