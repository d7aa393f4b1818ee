import {StackActions} from '@react-navigation/native';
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
  const {navigation, route} = props;
  const {uri} = getParams(props);
  useOnMount(() => {
    if (!isWebAddress(uri)) navigation.navigate('home');
  });
  /** Takes only this page away, also from below another one. The plan's page then asks whether it is paid. */
  const leave = () =>
    navigation.dispatch({...StackActions.pop(), source: route.key, target: navigation.getState().key});
  return (
    <SContainerView noHeaderMargin notchAreabackground={baseColors.white}>
      {isWebAddress(uri) && (
        <WebView uri={uri} onGone={leave} loading={<ActivityIndicator style={atomicStyles.flexOne} />} />
      )}
    </SContainerView>
  );
}
