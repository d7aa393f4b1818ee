import type {ReactNode} from 'react';
import {Pressable, ScrollView, StyleSheet, View} from 'react-native';
import Animated, {FadeIn, SlideInDown} from 'react-native-reanimated';
import {SheetLayer} from '#/components/overlay/SheetLayer';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {useDeviceInsets} from '#/components/primary/vantile/layout/useScreenInsets';
import {useFocusTrap} from '#/platform/focusTrap';

type Props = {
  isOpen: boolean;
  /** What a screen reader calls it. */
  label: string;
  testID?: string;
  /** A press beside it or on the back key closes it; without this, only its own buttons do. */
  onDismiss?: () => void;
  children: ReactNode;
};

/** How a step ended. It covers its screen. */
export const ResultSheet = ({isOpen, ...panel}: Props) => (
  <SheetLayer isShown={isOpen} onBack={panel.onDismiss}>
    <Panel {...panel} />
  </SheetLayer>
);

function Panel({label, testID, onDismiss, children}: Omit<Props, 'isOpen'>) {
  const layer = useFocusTrap();
  const {bottom} = useDeviceInsets();
  return (
    <View
      ref={layer}
      role="dialog"
      aria-modal
      aria-label={label}
      tabIndex={-1}
      testID={testID}
      style={styles.layer}
    >
      <Animated.View
        entering={FadeIn.duration(200)}
        style={[StyleSheet.absoluteFill, atomicStyles.bgBlack400]}
      >
        {onDismiss && (
          <Pressable
            role="button"
            aria-label="Close"
            tabIndex={-1}
            style={atomicStyles.flexOne}
            onPress={onDismiss}
          />
        )}
      </Animated.View>
      <Animated.View entering={SlideInDown.duration(250)} style={styles.panel}>
        <ScrollView
          bounces={false}
          contentContainerStyle={[atomicStyles.px20, atomicStyles.pt32, {paddingBottom: bottom + 28}]}
        >
          {children}
        </ScrollView>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    pointerEvents: 'auto',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  panel: {
    maxHeight: '92%',
    backgroundColor: baseColors.white,
    borderTopLeftRadius: 13,
    borderTopRightRadius: 13,
  },
});
