import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native';
import {Gesture} from 'react-native-gesture-handler';
import {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';

/** Lets a finger push a sheet down and away, once its content is scrolled to the top. */
export function useDragDown(onClose: () => void) {
  const scrolled = useSharedValue(0);
  const start = useSharedValue(0);
  const offset = useSharedValue(0);

  const scroll = Gesture.Native();
  const drag = Gesture.Pan()
    .activeOffsetY(8)
    .failOffsetX([-16, 16])
    .simultaneousWithExternalGesture(scroll)
    .onStart(({translationY}) => start.set(translationY))
    .onUpdate(({translationY}) => {
      if (scrolled.get() > 0) start.set(translationY);
      offset.set(Math.max(0, translationY - start.get()));
    })
    .onEnd(({velocityY}) => {
      const isLetGo = offset.get() > 120 || (offset.get() > 0 && velocityY > 800);
      if (isLetGo) scheduleOnRN(onClose);
      else offset.set(withTiming(0, {duration: 150}));
    });

  const dragged = useAnimatedStyle(() => ({transform: [{translateY: offset.get()}]}));
  const onScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) =>
    scrolled.set(event.nativeEvent.contentOffset.y);
  return {drag, dragged, scroll, onScroll};
}
