import type {ReactNode} from 'react';
import {Pressable, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {GestureDetector, GestureHandlerRootView, type PanGesture} from 'react-native-gesture-handler';
import Animated, {
  type AnimatedStyle,
  FadeIn,
  FadeOut,
  SlideInDown,
  SlideOutDown,
} from 'react-native-reanimated';
import {useBackPress} from '#/platform/backPress';
import {useFocusTrap} from '#/platform/focusTrap';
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
        <Animated.View entering={FadeIn.duration(200)} exiting={FadeOut.duration(200)} style={styles.fill}>
          {backdrop}
          <Pressable role="button" aria-label="Close" tabIndex={-1} style={styles.fill} onPress={onClose} />
        </Animated.View>
        <GestureDetector gesture={drag}>
          <Animated.View entering={SlideInDown.duration(250)} exiting={SlideOutDown.duration(200)}>
            <Animated.View style={[style, dragged]}>{children}</Animated.View>
          </Animated.View>
        </GestureDetector>
      </View>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  fill: StyleSheet.absoluteFill,
  // In the browser the layer lets presses through to the app, and what stands in it inherits that.
  layer: {flex: 1, justifyContent: 'flex-end', pointerEvents: 'auto', outlineStyle: 'solid', outlineWidth: 0},
});
