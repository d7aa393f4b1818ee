import {useRef, useState} from 'react';
import {View} from 'react-native';
import {PageLoading} from '#/components/PageLoading';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {useStepBack} from '#/components/useStepBack';
import {financialPlanEvents} from '#/features/financial-plan/events';
import {deviceOS} from '#/platform/os';
import {shareText} from '#/platform/share';
import {WebView} from '#/platform/webView';
import type {WebPage} from '#/platform/webViewTypes';
import {openExternalLink} from '#/services/analytics/urls';
import {
  isWebAddress,
  landingAddress,
  landingPageScript,
  pauseScript,
  readMessage,
  serviceOrigins,
} from '#/services/webPages';
import {setModalData} from '#/state/contactUsSlice';
import {getParams} from '#/state/navigationRef';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch} from '#/state/store';
import {BrokenPage} from '../BrokenPage';
import {exitOf} from '../exitOf';
import {judgeLink} from '../linkGate';
import {openOverPage} from '../links';

/** A web page inside the app: an article, a fund, a plan, an agreement to sign. */
export function LandingPage(props: ScreenProps<'landing_page'>) {
  const {navigation} = props;
  const {uri, userInfo, ctaLabel, ctaDeepLink, clickContext} = getParams(props);
  const dispatch = useAppDispatch();
  const view = useRef<WebPage>(null);
  const [unreachable, setUnreachable] = useState<string>();
  const address = isWebAddress(uri) && landingAddress(uri);
  // The phone's back key, too.
  useStepBack({left: 'close', onBack: exitOf(props)});
  const fit = () => view.current?.run(landingPageScript(userInfo));

  function receive(text: string, origin: string) {
    const message = serviceOrigins.includes(origin) && readMessage(text);
    if (!message) return;
    const {type, deeplink, title, shareUrl, shareOptions, dataset} = message;
    if (type === 'SHARE_LINK') {
      if (title && shareUrl) shareText(`${title} : ${shareUrl}`, String(title), shareOptions as object);
    } else if (type === 'SHOW_CONTACT_MODAL') {
      if (dataset) dispatch(setModalData({...(dataset as object), isOpen: true}));
    } else if (typeof deeplink === 'string') {
      const verdict = judgeLink(deeplink);
      const isForBrowser = type === 'BROWSER_LINK' && verdict.screen && isWebAddress(deeplink);
      openOverPage(isForBrowser ? {outside: deeplink} : verdict, navigation);
    }
  }

  function invest(link: string) {
    financialPlanEvents.onClick.financialPlanVideoInvestClick({click_context: clickContext});
    view.current?.run(pauseScript);
    openExternalLink(link);
  }

  if (!address || address === unreachable)
    return <BrokenPage isUnderHeader onPress={() => navigation.navigate('home')} />;
  return (
    <SContainerView noHeaderMargin notchAreabackground={baseColors.white}>
      <WebView
        ref={view}
        uri={address}
        onLoadEnd={fit}
        onNavigate={fit}
        onMessage={receive}
        onLoadError={() => setUnreachable(address)}
        loading={<PageLoading />}
      />
      {ctaLabel && ctaDeepLink && (
        <View
          style={[
            atomicStyles.px10,
            atomicStyles.mt10,
            deviceOS() === 'ios' ? atomicStyles.pb18 : atomicStyles.pb28,
          ]}
        >
          <KvButton onPress={() => invest(ctaDeepLink)}>Invest now</KvButton>
        </View>
      )}
    </SContainerView>
  );
}
