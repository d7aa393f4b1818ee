import {useNavigation} from '@react-navigation/native';
import {useRef} from 'react';
import {flash} from '#/platform/alert';
import {useBackPress} from '#/platform/backPress';
import {deviceOS} from '#/platform/os';
import {exitApp} from '#/platform/restart';
import {logPlotlineEvent} from '#/services/analytics/widgets';

/** Within this many milliseconds a second press leaves the app. */
const WINDOW = 2000;

/** On the home tab Android's back button leaves the app only when pressed twice, so that nobody leaves by accident. */
export function usePressAgainToExit() {
  const navigation = useNavigation();
  const warnedAt = useRef(Number.NEGATIVE_INFINITY);
  useBackPress(() => {
    if (deviceOS() !== 'android' || !navigation.isFocused()) return false;
    const now = performance.now();
    if (now - warnedAt.current < WINDOW) {
      exitApp();
      return true;
    }
    warnedAt.current = now;
    flash('Press again to exit');
    logPlotlineEvent('Back Intent Detected', {screen_name: 'mutual_funds'});
    return true;
  });
}
