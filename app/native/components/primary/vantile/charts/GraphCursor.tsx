import {bisector} from 'd3-array';
import {type ReactNode, useRef, useState} from 'react';
import {StyleSheet, View, type ViewProps, type ViewStyle} from 'react-native';
import {baseColors} from '../baseColors';
import {KvTypographyBase} from '../KvTypographyBase';
import {useArrowKeys} from '../sliders/useArrowKeys';
import {TypographyColors} from '../typography';
import type {GraphPoint} from './graphShapes';

/** Styles of the lines of text beside the cursor: the first, the second and all others. */
const graphLabelStyles = {
  dateLabelStyle: {fontSize: 12, fontFamily: 'Inter V', color: TypographyColors.weak},
  valueLabelStyle: {fontSize: 14, fontFamily: 'Inter V', color: TypographyColors.high_contrast},
  textStyle: {fontSize: 12, fontFamily: 'Inter V', color: TypographyColors.weak},
};
const {dateLabelStyle, valueLabelStyle, textStyle} = graphLabelStyles;

type Props<Datum> = {
  points: readonly GraphPoint<Datum>[];
  width: number;
  labelFormatter?: (point: {datum: Datum}) => string;
  /** The graph itself: it isn't drawn again while the cursor moves. */
  children: ReactNode;
};

export function GraphCursor<Datum>({points, width, labelFormatter, children}: Props<Datum>) {
  const [place, setPlace] = useState<number>();
  const touchedAt = useRef(0);
  const point = place === undefined ? undefined : points[place];
  // While nobody points at one, a screen reader is told the last.
  const told = point ?? points.at(-1);
  const lines =
    (told && labelFormatter?.(told))
      ?.split('\n')
      .map(text => text.trim())
      .filter(Boolean) ?? [];

  const follow = (x: number) => setPlace(bisector<GraphPoint<Datum>, number>(({x}) => x).center(points, x));
  const step = (direction: number) =>
    setPlace(Math.min(Math.max((place ?? points.length) + direction, 0), points.length - 1));
  const keys = useArrowKeys(step);
  const leave = () => setPlace(undefined);
  function lift() {
    touchedAt.current = Date.now();
    leave();
  }
  const mouse = useHover(x => {
    // A browser also reports a finger's tap as a move of the mouse.
    if (Date.now() - touchedAt.current > 1000) follow(x);
  }, leave);

  return (
    <View
      {...keys}
      {...mouse}
      accessible
      accessibilityRole="adjustable"
      aria-label="Chart"
      aria-valuetext={lines.join(', ')}
      accessibilityActions={[{name: 'increment'}, {name: 'decrement'}]}
      onAccessibilityAction={event => step(event.nativeEvent.actionName === 'increment' ? 1 : -1)}
      tabIndex={0}
      onBlur={leave}
      onStartShouldSetResponder={() => true}
      onResponderGrant={({nativeEvent}) => follow(nativeEvent.locationX)}
      onResponderMove={({nativeEvent}) => follow(nativeEvent.locationX)}
      onResponderRelease={lift}
      onResponderTerminate={lift}
      style={styles.surface}
    >
      <View style={styles.untouchable}>{children}</View>
      {point && <View style={[styles.cursor, {left: point.x}]} />}
      {point && lines.length > 0 && (
        <View style={[styles.row, {width}]}>
          <View style={{flexBasis: point.x + 8, flexShrink: 1}} />
          <View style={styles.label}>
            {lines.map((text, line) => (
              <KvTypographyBase key={line} {...([dateLabelStyle, valueLabelStyle][line] ?? textStyle)}>
                {text}
              </KvTypographyBase>
            ))}
          </View>
        </View>
      )}
    </View>
  );
}

/** Only the browser's views know the mouse. */
const useHover = (move: (x: number) => void, leave: () => void) =>
  ({
    onMouseMove: (event: {nativeEvent: {offsetX: number}}) => move(event.nativeEvent.offsetX),
    onMouseLeave: leave,
  }) as ViewProps;

const styles = StyleSheet.create({
  surface: {
    userSelect: 'none',
    // Moves along the graph are the cursor's, the others scroll the page; phones don't know the property.
    ...({touchAction: 'pan-y'} as ViewStyle),
  },
  untouchable: {pointerEvents: 'none'},
  cursor: {
    position: 'absolute',
    top: 0,
    bottom: 30,
    width: 1,
    backgroundColor: baseColors.gray_500,
    pointerEvents: 'none',
  },
  row: {position: 'absolute', top: 0, flexDirection: 'row', pointerEvents: 'none'},
  label: {
    flexShrink: 0,
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: baseColors.gray_100,
    backgroundColor: baseColors.white,
  },
});
