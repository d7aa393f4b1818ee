import {type ComponentRef, useEffect, useEffectEvent, useRef, useState} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import {currencyFormatter} from '#/domain/amounts';
import {useColumnSize} from '#/platform/column';
import {baseColors} from '../baseColors';
import {KvTypographyBase} from '../KvTypographyBase';
import {mouseDrag} from '../mouseDrag';
import {sideOffset} from '../sideOffset';
import {textStyles} from '../typography';
import {useScrollRest} from '../useScrollRest';
import {RulerPickerItem} from './RulerPickerItem';
import {calculateCurrentValue} from './rulerValues';
import {useArrowKeys} from './useArrowKeys';

type FontSize = {fontSize?: number};

export type RulerPickerProps = {
  min: number;
  max: number;
  step?: number;
  /** Lies under the line at first, and again when the number of ticks changes. */
  initialValue?: number;
  fractionDigits?: number;
  height?: number;
  gapBetweenSteps?: number;
  stepWidth?: number;
  shortStepHeight?: number;
  longStepHeight?: number;
  shortStepColor?: string;
  longStepColor?: string;
  indicatorColor?: string;
  indicatorHeight?: number;
  decelerationRate?: 'normal' | 'fast' | number;
  /** Stand before and after the value above the line. */
  prefix?: string;
  unit?: string;
  valueTextStyle?: FontSize;
  prefixTextStyle?: FontSize;
  unitTextStyle?: FontSize;
  hideIndicatorValue?: boolean;
  onValueChange?: (value: string) => void;
  /** The ruler moves there whenever this changes. */
  valueToBeScrolled?: number;
  /** Reported in place of `max`. */
  totalPortfolioValue?: number;
  testId?: string;
  /** The amount as a screen reader tells it, if it isn't the one under the line. */
  'aria-valuetext'?: string;
};

/**
 * Ticks are drawn in groups of ten: those on the screen and a few groups before and after. A group left behind is used again
 * ahead.
 */
const TEN = 10;
const TENS_ASIDE = 3;

export function RulerPicker({
  min,
  max,
  step = 1,
  initialValue = min,
  fractionDigits = 1,
  height = 500,
  gapBetweenSteps = 10,
  stepWidth = 2,
  shortStepHeight = 20,
  longStepHeight = 40,
  shortStepColor = 'lightgray',
  longStepColor = 'darkgray',
  indicatorColor = 'black',
  indicatorHeight = 80,
  decelerationRate = 'normal',
  prefix,
  unit,
  valueTextStyle,
  prefixTextStyle,
  unitTextStyle,
  hideIndicatorValue = false,
  onValueChange,
  valueToBeScrolled = 0,
  totalPortfolioValue,
  testId,
  'aria-valuetext': text,
}: RulerPickerProps) {
  const column = useColumnSize().width;
  const [width, setWidth] = useState(column);
  const [value, setValue] = useState('0');
  const [firstTen, setFirstTen] = useState(0);
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  /** Where the ruler was last sent. It may stay there, even between two ticks. */
  const aim = useRef({x: 0, isReached: true});
  const reported = useRef(0);
  const isHeld = useRef(false);

  const pitch = stepWidth + gapBetweenSteps;
  const ticks = Math.max(Math.floor((max - min) / step) + 1, 0);
  const tensOnScreen = Math.ceil(width / pitch / TEN);
  const tensDrawn = tensOnScreen + 2 * TENS_ASIDE;
  const from = Math.max(firstTen - TENS_ASIDE, 0);

  const tickAt = (x: number) => Math.min(Math.max(Math.round(x / pitch), 0), ticks - 1);
  function scrollTo(x: number, animated: boolean) {
    aim.current = {x, isReached: !animated};
    list.current?.scrollTo({x, animated});
  }

  const turnTo = useEffectEvent((amount: number) =>
    scrollTo(((Math.min(Math.max(amount, min), max) - min) / step) * pitch, true),
  );
  useEffect(() => turnTo(valueToBeScrolled), [valueToBeScrolled]);

  const isNear = (x: number, other: number) => Math.abs(x - other) < 1;
  const offset = () => sideOffset(list.current, reported.current);
  const rest = useScrollRest(x => {
    // Don't move the ruler under a finger, nor back to a place that it has left since.
    if (isHeld.current || !isNear(x, offset())) return;
    const tick = tickAt(x) * pitch;
    if (aim.current.isReached && !isNear(x, aim.current.x) && !isNear(x, tick)) scrollTo(tick, true);
  });

  function follow({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) {
    const {x} = nativeEvent.contentOffset;
    reported.current = x;
    const current = calculateCurrentValue(x, stepWidth, gapBetweenSteps, min, max, step, fractionDigits);
    setValue(current);
    setFirstTen(Math.floor(x / pitch / TEN));
    onValueChange?.(totalPortfolioValue && Number(current) === max ? `${totalPortfolioValue}` : current);
    if (isNear(x, aim.current.x)) aim.current.isReached = true;
    rest(x);
  }

  function hold() {
    isHeld.current = true;
    // A finger stops a ruler on its way.
    aim.current.isReached = true;
  }
  function letGo() {
    isHeld.current = false;
    rest(offset());
  }

  const nudge = (direction: number) => scrollTo(tickAt(offset() + direction * pitch) * pitch, false);
  const keys = useArrowKeys(nudge);

  const fontSize = valueTextStyle?.fontSize ?? 14;
  return (
    <View
      {...keys}
      accessible
      accessibilityRole="adjustable"
      aria-label="Amount"
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={Number(value)}
      aria-valuetext={text ?? [prefix, currencyFormatter(Number(value)), unit].filter(Boolean).join(' ')}
      accessibilityActions={[{name: 'increment'}, {name: 'decrement'}]}
      onAccessibilityAction={event => nudge(event.nativeEvent.actionName === 'increment' ? 1 : -1)}
      tabIndex={0}
      testID={testId}
      onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}
      style={[styles.picker, {width: column, height}]}
    >
      <ScrollView
        {...mouseDrag}
        ref={list}
        horizontal
        tabIndex={-1}
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        decelerationRate={decelerationRate}
        snapToInterval={pitch}
        scrollEventThrottle={16}
        onScroll={follow}
        // Android may drop the last position of a glide.
        onMomentumScrollEnd={follow}
        onTouchStart={hold}
        onTouchEnd={letGo}
        onTouchCancel={letGo}
        onContentSizeChange={() => scrollTo(Math.floor((initialValue - min) / step) * pitch, false)}
        style={styles.ticks}
        contentContainerStyle={{width: width + (ticks - 1) * pitch}}
      >
        {Array.from({length: tensDrawn}, (_, place) => {
          // The group that this place shows now: as the ruler moves, places are used again in turn.
          const ten = from + ((((place - from) % tensDrawn) + tensDrawn) % tensDrawn);
          return (
            <View key={place} style={[styles.ten, {left: (width - stepWidth) / 2 + ten * TEN * pitch}]}>
              {Array.from({length: Math.min(Math.max(ticks - ten * TEN, 0), TEN)}, (_, tick) => (
                <RulerPickerItem
                  key={tick}
                  index={ten * TEN + tick}
                  isLast={ten * TEN + tick === ticks - 1}
                  {...{min, step, stepWidth, gapBetweenSteps}}
                  {...{shortStepHeight, longStepHeight, shortStepColor, longStepColor}}
                />
              ))}
            </View>
          );
        })}
      </ScrollView>
      <View style={[styles.indicator, {top: height / 2 - fontSize}]}>
        <View style={[styles.valueRow, {height: fontSize, transform: [{translateY: -fontSize / 2}]}]}>
          {!hideIndicatorValue && (
            <View style={styles.pill}>
              {prefix && <Unit size={prefixTextStyle?.fontSize}>{prefix}</Unit>}
              <Unit size={fontSize}>{currencyFormatter(Number(value))}</Unit>
              {unit && <Unit size={unitTextStyle?.fontSize}>{unit}</Unit>}
            </View>
          )}
        </View>
        <View style={{width: stepWidth, height: indicatorHeight, backgroundColor: indicatorColor}} />
      </View>
    </View>
  );
}

/** What stands in the pill above the line; `size` is the height of its line. */
const Unit = ({size = 14, children}: {size?: number; children: string}) => (
  <KvTypographyBase {...textStyles.KvSize14Weight520} line={size} color={baseColors.white}>
    {children}
  </KvTypographyBase>
);

const styles = StyleSheet.create({
  picker: {maxWidth: '100%', overflow: 'hidden', userSelect: 'none'},
  // The browser needn't lay out the page for what moves in here; phones don't know the property.
  ticks: {...StyleSheet.absoluteFill, ...({contain: 'strict'} as ViewStyle)},
  ten: {position: 'absolute', top: '50%', flexDirection: 'row'},
  indicator: {position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'none'},
  valueRow: {alignItems: 'center', justifyContent: 'center'},
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderRadius: 100,
    backgroundColor: baseColors.gray_800,
  },
});
