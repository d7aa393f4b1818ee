import {useEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {InputClose} from '#/components/icons/InputClose';
import {PageLoading} from '#/components/PageLoading';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {financialPlanEvents} from '#/features/financial-plan/events';
import {getTheVideoEventContextNew} from '#/features/planner/videos';
import {onAppState} from '#/platform/appState';
import {WebView} from '#/platform/webView';
import type {WebPage} from '#/platform/webViewTypes';
import {
  forwardingScript,
  isWebAddress,
  landingAddress,
  landingPageScript,
  pauseScript,
  readMessage,
} from '#/services/webPages';
import {getParams} from '#/state/navigationRef';
import type {ScreenProps} from '#/state/routes';
import {BrokenPage} from '../BrokenPage';

/** The per cent of a video after which the next one is offered. */
const NEARLY_OVER = 90;

/** Plays a plan's video, and then the next one. */
export function VideoLandingPage(props: ScreenProps<'video_landing_page'>) {
  const {navigation} = props;
  const {uri, index = 0, videos, userInfo} = getParams(props);
  const view = useRef<WebPage>(null);
  const [position, setPosition] = useState(Number(index));
  const [video, setVideo] = useState(uri);
  const [isNearlyOver, setNearlyOver] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  // A link gives every value as a text.
  const next = Array.isArray(videos) ? videos[position + 1] : undefined;

  useEffect(() => onAppState(state => state === 'background' && view.current?.run(pauseScript)), []);

  function receive(text: string) {
    const {action, data} = readMessage(text) ?? {};
    const {_ev} = (data ?? {}) as {_ev?: number};
    if (action === 'VideoEvent' && Number(_ev) > NEARLY_OVER) setNearlyOver(true);
  }

  function play({link, rank}: {link: string; rank: number}) {
    financialPlanEvents.onClick.financialVideoClick({click_context: getTheVideoEventContextNew(rank)});
    setVideo(link);
    setPosition(position + 1);
    setNearlyOver(false);
  }

  const fit = () => view.current?.run(landingPageScript(userInfo));
  function loaded() {
    fit();
    view.current?.run(forwardingScript);
  }

  if (!isWebAddress(video) || hasFailed) return <BrokenPage onPress={() => navigation.navigate('home')} />;
  return (
    <View style={[atomicStyles.flexOne, atomicStyles.bgBlack800]}>
      <WebView
        ref={view}
        uri={landingAddress(video)}
        onLoadEnd={loaded}
        onNavigate={fit}
        onMessage={receive}
        onLoadError={() => setFailed(true)}
        loading={<PageLoading />}
      />
      <KvPressable
        role="button"
        aria-label="Close"
        testID="back-button"
        style={[styles.close, atomicStyles.bgWhite]}
        onPress={() => navigation.goBack()}
      >
        <InputClose />
      </KvPressable>
      {isNearlyOver && next && (
        <View style={styles.next}>
          <KvButton variant="secondary" onPress={() => play(next)}>
            Watch Next Video
          </KvButton>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  close: {
    position: 'absolute',
    left: 16,
    top: 32,
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
  },
  next: {position: 'absolute', bottom: 38, width: 200, alignSelf: 'center'},
});
