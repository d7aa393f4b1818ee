import {useState} from 'react';
import type {NativeScrollEvent, NativeSyntheticEvent, ViewStyle} from 'react-native';
import {Gesture} from 'react-native-gesture-handler';
import {Easing, useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {useColumnSize} from '#/platform/column';

/** Lets a finger push a sheet down and away, once its content is scrolled to the top. */
export function useDragDown(onClose: () => void) {
  const [isAtTop, setIsAtTop] = useState(true);
  const {height} = useColumnSize();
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
      if (!isLetGo) return offset.set(withTiming(0, {duration: 150}));
      // The sheet moves on from where the finger let go, and `onClose` is called once it is out of sight.
      offset.set(
        withTiming(height, {duration: 150, easing: Easing.linear}, isGone => {
          if (isGone) scheduleOnRN(onClose);
        }),
      );
    });

  const dragged = useAnimatedStyle(() => ({transform: [{translateY: offset.get()}]}));
  function onScroll({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) {
    const {y} = nativeEvent.contentOffset;
    scrolled.set(y);
    setIsAtTop(y <= 0);
  }
  // At the top a browser mustn't scroll when a finger moves down, as that moves the sheet; phones don't know the property.
  const content = {touchAction: isAtTop ? 'pan-x pan-down' : 'auto'} as ViewStyle;
  return {drag, dragged, scroll, onScroll, content};
}
