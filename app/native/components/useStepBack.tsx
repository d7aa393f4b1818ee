import {useFocusEffect, useNavigation} from '@react-navigation/native';
import {useLayoutEffect, useRef, useState} from 'react';
import {onBackPress} from '#/platform/backPress';
import {header} from './header';

type Options = {
  /** What the header's button does in place of leaving the screen. */
  onBack?: () => void;
  /** What the phone's back key does, if not the same as the header's button; "leave" leaves it to the navigation. */
  onDeviceBack?: (() => void) | 'leave';
  left?: 'back' | 'close' | 'none';
  /** Allows the back swipe, which leaves the whole screen. By default a step with an `onBack` of its own doesn't allow it. */
  canSwipe?: boolean;
};

/** The way back from the step that a screen shows: the header's button, the phone's back key and the swipe. */
export function useStepBack({
  onBack,
  onDeviceBack = onBack,
  left = 'back',
  canSwipe = !onBack,
}: Options = {}) {
  const navigation = useNavigation();
  const back = useLatest(() => (onBack ? onBack() : navigation.goBack()));

  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: header({left, onLeft: back}).headerLeft,
      // `undefined` keeps the platform's default.
      gestureEnabled: canSwipe ? undefined : false,
    });
  }, [navigation, back, left, canSwipe]);

  useFocusEffect(
    useBackKey(() => {
      if (typeof onDeviceBack !== 'function') return false;
      onDeviceBack();
      return true;
    }),
  );
}

/** For `useFocusEffect`: while the screen is in front, the phone's back key does this and nothing else. */
export const useDeviceBackHandler = (onBack: () => void) =>
  useBackKey(() => {
    onBack();
    return true;
  });

/** Always the same callback: a new one would listen anew, and be asked before a sheet that has opened since. */
function useBackKey(handle: () => boolean) {
  const press = useLatest(handle);
  const [listen] = useState(() => () => onBackPress(press));
  return listen;
}

/** Returns the same function for the component's life. It calls the `act` of the last drawing. */
function useLatest<Result>(act: () => Result) {
  const latest = useRef(act);
  useLayoutEffect(() => {
    latest.current = act;
  });
  const [stable] = useState(() => () => latest.current());
  return stable;
}
