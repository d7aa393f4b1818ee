import {useEffect, useState} from 'react';
import {Animated, Image, StyleSheet, View} from 'react-native';
import {Portal} from 'react-native-teleport';
import {imageAssets} from '#/components/imageAssets';
import {useCover} from '#/components/overlay/cover';
import {KvSize20Weight600} from '#/components/primary/vantile/typography';
import {useBackPress} from '#/platform/backPress';
import {columnSize} from '#/platform/column';
import {useFocusTrap} from '#/platform/focusTrap';
import {nativeDriver} from '#/platform/nativeDriver';
import {onNetwork, refreshNetwork} from '#/platform/network';
import {NoInternet} from './NoInternet';

const warmServerError = () => import('./screens/ServerError').catch(() => {});

/** Lies over every screen for as long as the device knows that it isn't connected. */
export function OfflineCover() {
  const [isOffline, setOffline] = useState(false);
  const tell = (online: boolean | null) => setOffline(online === false);
  useEffect(() => onNetwork(tell), []);
  useEffect(() => {
    // Load the error screen ahead: once the network is lost, the browser can't fetch it any more.
    const timer = setTimeout(warmServerError, 500);
    return () => clearTimeout(timer);
  }, []);
  if (!isOffline) return <Ahead />;
  return (
    <Portal hostName="overlay" style={StyleSheet.absoluteFill}>
      <Cover onRetry={() => refreshNetwork().then(tell)} />
    </Portal>
  );
}

/** In the browser the picture and the title's face have to be there before the network goes. */
const Ahead = () => (
  <View aria-hidden style={styles.ahead}>
    <Image source={imageAssets.flyingFailed} />
    <KvSize20Weight600>.</KvSize20Weight600>
  </View>
);

function Cover({onRetry}: {onRetry: () => void}) {
  const layer = useFocusTrap();
  useCover();
  const [offset] = useState(() => new Animated.Value(columnSize().height));
  useEffect(() => {
    Animated.timing(offset, {toValue: 0, duration: 250, useNativeDriver: nativeDriver}).start();
  }, [offset]);
  useBackPress(() => {
    onRetry();
    return true;
  }, 'cover');
  return (
    <Animated.View
      ref={layer}
      role="dialog"
      aria-modal
      tabIndex={-1}
      style={[StyleSheet.absoluteFill, styles.cover, {transform: [{translateY: offset}]}]}
    >
      <NoInternet onPress={onRetry} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  ahead: {position: 'absolute', width: 0, height: 0, overflow: 'hidden'},
  cover: {pointerEvents: 'auto', outlineStyle: 'solid', outlineWidth: 0},
});
