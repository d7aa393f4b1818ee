/*
 * Shows slides in a horizontal list that snaps to one slide at a time, optionally endless, playing
 * by itself or with dots. Positions are counted in places, which include the copies of an endless
 * carousel, while callers deal in indexes into `data`. Each scroll event moves the animated
 * offset, updates the nearest place and feeds the rest check; that check alone sets the active
 * slide. An endless carousel that rests on a copy jumps unseen to the original.
 */
import {
  type ComponentRef,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import {Gesture, GestureDetector, GestureHandlerRootView} from 'react-native-gesture-handler';
import {useColumnSize} from '#/platform/column';
import {nativeDriver} from '#/platform/nativeDriver';
import {isMotionReduced} from '#/platform/reducedMotion';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {mouseDrag} from '../mouseDrag';
import {useScrollRest} from '../useScrollRest';

type CarouselEntry<Item> = {item: Item; index: number};

/** Moves a carousel from outside. */
type CarouselHandle = {
  /**
   * Counts slides without the copies, from 0.
   */
  snapToItem: (index: number, animated?: boolean) => void;
  snapToNext: (animated?: boolean) => void;
  snapToPrev: (animated?: boolean) => void;
};

type Props<Item> = {
  ref?: Ref<CarouselHandle>;
  data?: readonly Item[];
  /**
   * `activeIndex` is the slide that last came to rest, not the one passing by during a drag.
   */
  renderItem: (entry: CarouselEntry<Item>, activeIndex: number) => ReactNode;
  itemWidthValue: number;
  customSliderWidth?: number;
  /** The style of each slide. */
  sliderStyle?: StyleProp<ViewStyle>;
  containerCustomStyle?: StyleProp<ViewStyle>;
  contentContainerCustomStyle?: StyleProp<ViewStyle>;
  inactiveSlideScale?: number;
  inactiveSlideOpacity?: number;
  /** Without effect: the slides are few, and always stand in a plain scroll container. */
  hasScrollView?: boolean;
  /**
   * Takes effect from two slides on.
   */
  isLoop?: boolean;
  /**
   * Read at mounting only; later changes don't move the carousel.
   */
  firstItem?: number;
  shouldAutoplay?: boolean;
  autoplayInterval?: number;
  shouldLockScrollWhileSnapping?: boolean;
  /**
   * Called during the scroll whenever another slide becomes the nearest, so one long drag may call
   * it several times.
   */
  onBeforeSnapToItem?: (index: number) => void;
  /**
   * Called once the carousel rests on a slide other than the active one.
   */
  onSnapToItem?: (index: number) => void;
  hasPagination?: boolean;
  paginationContainerStyle?: StyleProp<ViewStyle>;
  dotContainerStyle?: StyleProp<ViewStyle>;
};

/** Copies of the slides at either end of an endless carousel. */
const COPIES = 2;

/** Cards side by side that come to rest one by one. */
export function PagedCarousel<Item>(props: Props<Item>) {
  // The hooks live in `Slides`, so a list that becomes empty unmounts them, and a refilled one
  // starts at `firstItem` again.
  return props.data?.length ? <Slides {...props} data={props.data} /> : null;
}

function Slides<Item>({
  ref,
  data,
  renderItem,
  itemWidthValue,
  customSliderWidth,
  sliderStyle = atomicStyles.mr12,
  containerCustomStyle,
  contentContainerCustomStyle,
  inactiveSlideScale = 0.9,
  inactiveSlideOpacity = 0.7,
  isLoop = false,
  firstItem = 0,
  shouldAutoplay = false,
  autoplayInterval = 3000,
  shouldLockScrollWhileSnapping = false,
  onBeforeSnapToItem,
  onSnapToItem,
  hasPagination = false,
  paginationContainerStyle,
  dotContainerStyle,
}: Props<Item> & {data: readonly Item[]}) {
  const column = useColumnSize().width;
  const width = customSliderWidth ?? column;
  const count = data.length;
  const copies = isLoop && count > 1 ? COPIES : 0;
  const places = Array.from({length: count + 2 * copies}, (_, place) => place);
  // Turns a place into an index. Adding `COPIES * count` keeps the dividend from going negative:
  // with three endless slides, place 0 gives (0 - 2 + 6) % 3 = 1, and places 0 to 6 show 1, 2, 0,
  // 1, 2, 0, 1.
  const indexOf = (place: number) => (place - copies + COPIES * count) % count;
  const {
    marginHorizontal = 0,
    marginLeft = marginHorizontal,
    marginRight = marginHorizontal,
  } = StyleSheet.flatten(sliderStyle) ?? {};
  // The distance between two slides' starts: a width of 300 with a right margin of 12 gives 312.
  // Margins must be numbers, as a percentage would become NaN and spoil each position.
  const pitch = itemWidthValue + Number(marginLeft) + Number(marginRight);

  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const [active, setActive] = useState(firstItem);
  const [isSnapping, setIsSnapping] = useState(false);
  // Starts at the first slide's position, so that its scale and opacity are right before any
  // scroll event.
  const [offset] = useState(() => new Animated.Value((firstItem + copies) * pitch));
  /** Which slide lies at the start right now, copies included. */
  const nearest = useRef(firstItem + copies);
  // A ref, as a touch needs no new render.
  const isHeld = useRef(false);

  const jumpTo = (place: number) => list.current?.scrollTo({x: place * pitch, animated: false});
  // An animated move may lock scrolling until the rest check below lifts the lock; a plain jump
  // doesn't lock.
  function snapTo(place: number, animated = true) {
    setIsSnapping(animated);
    list.current?.scrollTo({x: place * pitch, animated});
  }
  // An endless carousel runs on into its copies. Otherwise the step wraps round: from the last of
  // three, (2 + 1 + 3) % 3 leads back to 0.
  const turn = (direction: number, animated?: boolean) =>
    snapTo(copies ? nearest.current + direction : (nearest.current + direction + count) % count, animated);
  useImperativeHandle(ref, () => ({
    snapToItem: (index, animated) => snapTo(index + copies, animated),
    snapToNext: animated => turn(1, animated),
    snapToPrev: animated => turn(-1, animated),
  }));

  // Sees the latest render without restarting the timer. A turn that falls due while a finger is
  // down is skipped, not made up for.
  const advance = useEffectEvent(() => {
    if (!isHeld.current) turn(1);
  });
  useEffect(() => {
    if (!shouldAutoplay || count < 2 || isMotionReduced()) return;
    const timer = setInterval(() => advance(), autoplayInterval);
    return () => clearInterval(timer);
  }, [shouldAutoplay, autoplayInterval, count]);

  // Moves past the leading copies before the first paint. The same jump follows each change of the
  // content's size, which keeps the slide in place when the pitch changes.
  const showFirst = useEffectEvent(() => jumpTo(nearest.current));
  useLayoutEffect(() => showFirst(), []);

  const rest = useScrollRest(x => {
    // With a pitch of 312, an offset of 625 is 1 away from place 2 and counts as rest; 700 is 76
    // away and doesn't.
    const place = Math.round(x / pitch);
    // Between two slides the carousel isn't at rest: a finger holds it there.
    if (Math.abs(x - place * pitch) > 2) return;
    setIsSnapping(false);
    const index = indexOf(place);
    // The copy looks like its original, so a jump without animation goes unnoticed and leaves room
    // to scroll on in either direction.
    if (place !== index + copies) jumpTo(index + copies);
    if (index === active) return;
    setActive(index);
    onSnapToItem?.(index);
  });
  function follow({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) {
    const {x} = nativeEvent.contentOffset;
    // Clamped, because a list that bounces reports offsets beyond its ends.
    const place = Math.min(Math.max(Math.round(x / pitch), 0), places.length - 1);
    // Compares indexes, not places, so the jump from a copy to its original isn't reported. It has
    // to run before `nearest` is overwritten.
    if (indexOf(place) !== indexOf(nearest.current)) onBeforeSnapToItem?.(indexOf(place));
    nearest.current = place;
    rest(x);
  }

  const onScroll = useScrollInto(offset, follow);

  // Full size at its own place, `inactive` from one pitch away on. For place 2 and a pitch of 312,
  // the offsets 312, 624 and 936 give 0.9, 1 and 0.9, and 780 gives 0.95.
  const aside = (place: number, inactive: number) =>
    offset.interpolate({
      inputRange: [place - 1, place, place + 1].map(at => at * pitch),
      outputRange: [inactive, 1, inactive],
      extrapolate: 'clamp',
    });
  const isPlain = inactiveSlideScale === 1 && inactiveSlideOpacity === 1;
  return (
    <View>
      <GestureHandlerRootView>
        <GestureDetector gesture={Gesture.Native().disallowInterruption(true)} touchAction="manipulation">
          <Animated.ScrollView
            {...mouseDrag}
            ref={list}
            horizontal
            role="group"
            aria-label={`${active + 1} of ${count}`}
            tabIndex={0}
            disableIntervalMomentum
            snapToInterval={pitch}
            decelerationRate={0.9}
            scrollEnabled={!(shouldLockScrollWhileSnapping && isSnapping)}
            showsHorizontalScrollIndicator={false}
            scrollEventThrottle={16}
            onScroll={onScroll}
            onContentSizeChange={() => jumpTo(nearest.current)}
            onTouchStart={() => {
              isHeld.current = true;
            }}
            onTouchEnd={() => {
              isHeld.current = false;
            }}
            style={[{width}, styles.slider, containerCustomStyle]}
            // The last slide comes to rest at the start too.
            contentContainerStyle={[{paddingRight: Math.max(width - pitch, 0)}, contentContainerCustomStyle]}
          >
            {places.map(place => {
              // Copies share their original's index, so the place serves as key, and screen
              // readers are given the original alone.
              const index = indexOf(place);
              const item = data[index];
              return (
                <View key={place} aria-hidden={place !== index + copies} style={styles.stop}>
                  <Animated.View
                    style={[
                      {width: itemWidthValue},
                      sliderStyle,
                      !isPlain && {
                        opacity: aside(place, inactiveSlideOpacity),
                        transform: [{scale: aside(place, inactiveSlideScale)}],
                      },
                    ]}
                  >
                    {item !== undefined && renderItem({item, index}, active)}
                  </Animated.View>
                </View>
              );
            })}
          </Animated.ScrollView>
        </GestureDetector>
      </GestureHandlerRootView>
      {hasPagination && count > 1 && (
        <View style={[styles.dots, paginationContainerStyle]}>
          {data.map((_, index) => (
            <View key={index} style={dotContainerStyle}>
              <View style={[styles.dot, index === active && styles.activeDot]} />
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

/** Moves `offset` with a list, past the script where the device can, and tells `listener`. */
const useScrollInto = (
  offset: Animated.Value,
  listener: (event: NativeSyntheticEvent<NativeScrollEvent>) => void,
) => Animated.event([{nativeEvent: {contentOffset: {x: offset}}}], {useNativeDriver: nativeDriver, listener});

/**
 * `flexGrow: 0` undoes a scroll view's default growth, so that the list doesn't take up spare
 * height.
 */
const styles = StyleSheet.create({
  // A browser snaps by these, to the next card in a fling's way; phones don't know the properties.
  slider: {
    flexGrow: 0,
    maxWidth: '100%',
    userSelect: 'none',
    ...({scrollSnapType: 'x mandatory'} as ViewStyle),
  },
  stop: {flexDirection: 'row', ...({scrollSnapAlign: 'start', scrollSnapStop: 'always'} as ViewStyle)},
  dots: {flexDirection: 'row', justifyContent: 'center', paddingVertical: 12},
  dot: {
    width: 10,
    height: 3,
    borderRadius: 20,
    marginHorizontal: 2,
    marginTop: 3,
    backgroundColor: baseColors.gray_300,
  },
  activeDot: {backgroundColor: baseColors.gray_700},
});
