import {useEffect, useState} from 'react';
import {
  type ImageSourcePropType,
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import {InputCloseSmall} from '#/components/icons/InputCloseSmall';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {useScreenInsets} from '#/components/primary/vantile/layout/useScreenInsets';
import {LAST_STORY_SCREEN_INDEX, SCREEN_SPLIT_NUMBER} from '#/domain/numbers';
import {onKeyboardHide, onKeyboardShow} from '#/platform/keyboard';
import {registrationEvents} from '#/services/analytics/registrationEvents';
import type {BarStyle} from './ProgressBarItem';
import {ProgressBarView} from './ProgressBarView';
import {type StoryPage, StoryView} from './StoryView';

type Props = {
  visible: boolean;
  /** The texts of each page; there are as many pages as pictures. */
  content: StoryPage[];
  images: ImageSourcePropType[];
  /** A press beyond this page leads back to the first one. */
  lastStoryScreenIndex?: number;
  /** Whether the pages turn by themselves: unless told, as long as no keyboard is open. */
  enableProgress?: boolean;
  /** Milliseconds for each page. */
  duration?: number;
  barStyle?: BarStyle;
  /** After the last page has had its time. */
  onComplete?: () => void;
  onClose?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  progressView?: {width?: number};
};

/** Pages that turn by themselves, or at a press on the right or left half. */
export function StoryContainer({
  visible,
  content,
  images,
  lastStoryScreenIndex,
  enableProgress,
  duration = 5000,
  barStyle,
  onComplete,
  onClose,
  containerStyle,
  imageStyle,
  progressView,
}: Props) {
  // One past the last page once all have had their time; that page stays.
  const [position, setPosition] = useState(0);
  const [isKeyboardOpen, setKeyboardOpen] = useState(false);
  const {top} = useScreenInsets();
  const page = Math.min(position, images.length - 1);
  const last = Math.min(lastStoryScreenIndex || LAST_STORY_SCREEN_INDEX, images.length - 1);

  useEffect(() => {
    registrationEvents.introScreen.onLoad('Intro PV');
  }, []);
  useEffect(() => onKeyboardShow(() => setKeyboardOpen(true)), []);
  useEffect(() => onKeyboardHide(() => setKeyboardOpen(false)), []);

  if (!visible) return <View />;
  return (
    <View style={[containerStyle ?? styles.frame, {paddingTop: top}]}>
      <View style={[StyleSheet.absoluteFill, atomicStyles.flexRow]}>
        <Pressable
          role="button"
          aria-label="Previous page"
          style={styles.half}
          onPress={() => setPosition(page > 0 ? page - 1 : last)}
        />
        <Pressable
          role="button"
          aria-label="Next page"
          style={styles.half}
          onPress={() => setPosition(page < last ? page + 1 : 0)}
        />
      </View>
      <View style={[styles.bars, {width: progressView?.width ?? '100%'}]}>
        <ProgressBarView
          enableProgress={enableProgress ?? !isKeyboardOpen}
          images={images}
          duration={duration}
          barStyle={barStyle}
          progressIndex={position}
          onChange={index => {
            setPosition(index);
            if (index === images.length) onComplete?.();
          }}
        />
        {onClose && (
          <Pressable
            role="button"
            aria-label="Close"
            testID="back-button"
            hitSlop={12}
            style={atomicStyles.pr12}
            onPress={onClose}
          >
            <InputCloseSmall />
          </Pressable>
        )}
      </View>
      <View style={styles.page}>
        <StoryView images={images} content={content} progressIndex={page} imageStyle={imageStyle} />
      </View>
    </View>
  );
}

// What lies over the two halves lets their presses through.
const styles = StyleSheet.create({
  frame: {width: '100%', height: '100%'},
  half: {width: `${100 / SCREEN_SPLIT_NUMBER}%`},
  bars: {flexDirection: 'row', alignItems: 'center', paddingVertical: 20, pointerEvents: 'box-none'},
  page: {flex: 1, pointerEvents: 'none'},
});
