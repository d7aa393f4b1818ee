import {type ReactNode, use, useLayoutEffect} from 'react';
import {Pressable, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {GestureDetector, GestureHandlerRootView, type PanGesture} from 'react-native-gesture-handler';
import Animated, {type AnimatedStyle, css} from 'react-native-reanimated';
import {noteFinger, noteOpened} from '#/components/primary/vantile/buttons/useIntendedPress';
import {useFocusTrap} from '#/platform/focusTrap';
import {isMotionReduced} from '#/platform/reducedMotion';
import {IsLeaving, LEAVING} from './Lingering';
import {useKeyboard} from './useKeyboard';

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

/** What every sheet does: it rises over its backdrop, keeps the focus, stands on the keyboard, and goes when it is dragged down and on a press beside it. */
export function SheetFrame({onClose, label, backdrop, drag, dragged, style, children}: Props) {
  const isLeaving = use(IsLeaving);
  const layer = useFocusTrap(!isLeaving);
  const keyboard = useKeyboard();
  // A second tap on a row isn't meant for the button that lay below it.
  useLayoutEffect(() => (isLeaving ? undefined : noteOpened()), [isLeaving]);
  return (
    <GestureHandlerRootView style={[styles.fill, isLeaving && styles.deaf]}>
      <View
        ref={layer}
        {...(isLeaving ? gone : {role: 'dialog', 'aria-modal': true})}
        aria-label={label}
        tabIndex={-1}
        onTouchStart={noteFinger}
        style={[styles.layer, {paddingBottom: keyboard.height}]}
      >
        <Animated.View style={[styles.fill, !isMotionReduced() && (isLeaving ? fade : appear)]}>
          {backdrop}
          <Pressable role="button" aria-label="Close" tabIndex={-1} style={styles.fill} onPress={onClose} />
        </Animated.View>
        <GestureDetector gesture={drag}>
          <Animated.View style={!isMotionReduced() && (isLeaving ? sink : rise)}>
            <Animated.View style={[style, styles.movable, dragged]}>{children}</Animated.View>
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
const leave = {animationDuration: LEAVING, animationFillMode: 'forwards'} as const;
const fade = {...leave, animationName: css.keyframes({to: {opacity: 0}})};
const sink = {...leave, animationName: css.keyframes({to: {transform: [{translateY: '100%'}]}})};

/** A sheet on its way out is only a picture: no key or screen reader reaches it. */
const gone = {'aria-hidden': true, inert: true};

const styles = StyleSheet.create({
  fill: StyleSheet.absoluteFill,
  deaf: {pointerEvents: 'none'},
  // The browser needn't paint anew what a finger moves; phones don't know the property.
  movable: {willChange: 'transform'} as ViewStyle,
  // In the browser the layer around it lets presses through to the app, and what it holds would inherit that.
  layer: {flex: 1, justifyContent: 'flex-end', pointerEvents: 'auto', outlineStyle: 'solid', outlineWidth: 0},
});
