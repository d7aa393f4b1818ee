import type {ReactNode} from 'react';
import {Pressable, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {GestureDetector, GestureHandlerRootView, type PanGesture} from 'react-native-gesture-handler';
import Animated, {type AnimatedStyle, css, FadeOut, SlideOutDown} from 'react-native-reanimated';
import {useBackPress} from '#/platform/backPress';
import {useFocusTrap} from '#/platform/focusTrap';
import {isMotionReduced} from '#/platform/reducedMotion';
import {useKeyboardHeight} from './useKeyboardHeight';

type Props = {
  onClose: () => void;
  /** What a screen reader calls the sheet. */
  label?: string;
  backdrop: ReactNode;
  drag: PanGesture;
  dragged: AnimatedStyle<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** What every sheet does: it rises over its backdrop, keeps the focus, stands on the keyboard, and goes when it is dragged down, on a press beside it and on the phone's back button. */
export function SheetFrame({onClose, label, backdrop, drag, dragged, style, children}: Props) {
  const layer = useFocusTrap();
  const keyboardHeight = useKeyboardHeight();
  useBackPress(() => {
    onClose();
    return true;
  });
  return (
    <GestureHandlerRootView style={styles.fill}>
      <View
        ref={layer}
        role="dialog"
        aria-modal
        aria-label={label}
        tabIndex={-1}
        style={[styles.layer, {paddingBottom: keyboardHeight}]}
      >
        <Animated.View exiting={FadeOut.duration(200)} style={[styles.fill, !isMotionReduced() && appear]}>
          {backdrop}
          <Pressable role="button" aria-label="Close" tabIndex={-1} style={styles.fill} onPress={onClose} />
        </Animated.View>
        <GestureDetector gesture={drag}>
          <Animated.View exiting={SlideOutDown.duration(200)} style={!isMotionReduced() && rise}>
            <Animated.View style={[style, dragged]}>{children}</Animated.View>
          </Animated.View>
        </GestureDetector>
      </View>
    </GestureHandlerRootView>
  );
}

// Not by `entering`: in a browser that hides the sheet at first, and no field in it could take the focus.
const appear = {animationName: css.keyframes({from: {opacity: 0}}), animationDuration: 200};
const rise = {
  animationName: css.keyframes({from: {transform: [{translateY: '100%'}]}}),
  animationDuration: 250,
};

const styles = StyleSheet.create({
  fill: StyleSheet.absoluteFill,
  // In the browser the layer lets presses through to the app, and what stands in it inherits that.
  layer: {flex: 1, justifyContent: 'flex-end', pointerEvents: 'auto', outlineStyle: 'solid', outlineWidth: 0},
});
