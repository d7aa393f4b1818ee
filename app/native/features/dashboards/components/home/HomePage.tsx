import {useHeaderHeight} from '@react-navigation/elements';
import {useScrollToTop} from '@react-navigation/native';
import {LinearGradient} from 'expo-linear-gradient';
import {type ReactNode, useRef} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {useScrollDepth} from '#/components/useScrollDepth';
import {SCROLL_EVENT_THRESHOLD} from '#/domain/accountConstants';
import {KeyboardRoom} from '#/platform/keyboardRoom';
import {useIsAssisted} from '#/services/experiments';
import {MfZeroStateEvents} from '../../events';

type Props = {
  /** Shown on the page's coloured background. */
  hero: ReactNode;
  children: ReactNode;
};

const COLOURS = [
  baseColors.header_gradient_1,
  baseColors.header_gradient_2,
  baseColors.header_gradient_3,
] as const;

/** The layout of the home tab: `hero` at the top, and the sections below it. */
export function HomePage({hero, children}: Props) {
  const top = useHeaderHeight();
  const list = useRef<ScrollView>(null);
  useScrollToTop(list);
  const isAssisted = useIsAssisted();
  const measures = useScrollDepth(depth => {
    // The home of assisted customers isn't measured.
    if (!isAssisted) MfZeroStateEvents.onScroll.mfScroll(depth);
  });

  return (
    <LinearGradient colors={COLOURS} style={[atomicStyles.flexOne, {paddingTop: top}]}>
      <KeyboardRoom>
        <ScrollView
          {...measures}
          ref={list}
          bounces={false}
          keyboardShouldPersistTaps="handled"
          automaticallyAdjustKeyboardInsets
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={SCROLL_EVENT_THRESHOLD}
          contentContainerStyle={atomicStyles.flexGrowOne}
        >
          {hero}
          <View style={styles.sections}>{children}</View>
        </ScrollView>
      </KeyboardRoom>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  sections: {
    flexGrow: 1,
    gap: 32,
    paddingHorizontal: 12,
    paddingVertical: 24,
    backgroundColor: baseColors.bg,
  },
});
