import {extent} from 'd3-array';
import {scaleLinear} from 'd3-scale';
import {area, line} from 'd3-shape';
import {Fragment, type ReactNode, useId, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import Svg, {Line, LinearGradient, Path, Stop, Text} from 'react-native-svg';
import {baseColors} from '../baseColors';
import {TypographyColors, textStyles} from '../typography';
import {useEased} from '../useEased';

/** `x` is a time in any unit that all points share. */
type TimePoint = {x: number; y: number};

type TimeSeries = {
  points: readonly TimePoint[];
  color: string;
  /** Fills the area between the line and the time axis. */
  isFilled?: boolean;
  /** The filling fades to this colour at its foot. */
  fadesTo?: string;
};

type Props = {
  series: readonly TimeSeries[];
  height: number;
  /** What a screen reader says of the picture. */
  label: string;
  /** Around the plot; the axes' labels stand in it. */
  padding?: {top: number; right: number; bottom: number; left: number};
  /** With it there is a value axis, and a grid line at each of its labels. */
  formatValue?: (value: number) => string;
  timeTicks?: readonly {x: number; text: string}[];
  /** The foot of the plot is zero, and not the lowest value. */
  startsAtZero?: boolean;
  /** How long the lines take to rise when they are first drawn and when their points change; with 0 they stand at once. */
  duration?: number;
  /** Draws above the lines; `place` tells where a point lies on the canvas. */
  markers?: (place: (point: TimePoint) => TimePoint) => ReactNode;
  /** Like `markers`, but for views, which can be pressed and hold texts. */
  overlay?: (place: (point: TimePoint) => TimePoint, width: number) => ReactNode;
};

const ROOM_FOR_AXES = {top: 10, right: 16, bottom: 26, left: 50};
/** Labels are rounded: with steps finer than they are, the line at 10.5 would be called 11. */
const tickCount = (range: number[], format: (value: number) => string) =>
  [4, 3, 2].find(count => {
    const labels = scaleLinear(range, [0, 1])
      .nice(count)
      .ticks(count)
      .map(value => format(value));
    return new Set(labels).size === labels.length;
  }) ?? 1;

const tickText = {
  fill: TypographyColors.weak,
  fontFamily: textStyles.KvSize12Weight400.fontFamily,
  fontSize: 12,
};

/** Several values over the same time, as wide as its container. */
export function TimeChart(props: Props) {
  const {
    series,
    height,
    label,
    padding = ROOM_FOR_AXES,
    formatValue,
    timeTicks = [],
    duration,
    startsAtZero,
    markers,
    overlay,
  } = props;
  const [width, setWidth] = useState(0);
  const all = series.flatMap(({points}) => points);
  const [first = 0, last = 0] = extent(all, point => point.x);
  const [least = 0, most = 0] = extent([...all.map(point => point.y), ...(startsAtZero ? [0] : [])]);
  const foot = height - padding.bottom;
  const x = scaleLinear([first, last], [padding.left, width - padding.right]);
  const values = scaleLinear([least, most], [foot, padding.top]);
  const count = formatValue && tickCount([least, most], formatValue);
  const y = count ? values.copy().nice(count) : values;
  const place = (point: TimePoint) => ({x: x(point.x), y: y(point.y)});
  // If several ticks have the same label even so, only the first is drawn.
  const valueTicks = (count ? y.ticks(count) : [])
    .map(value => ({y: y(value), text: formatValue?.(value)}))
    .filter((tick, index, ticks) => tick.text !== ticks[index - 1]?.text);
  const isDrawn = width > 0 && all.length > 0;

  return (
    <View style={{height}} onLayout={event => setWidth(event.nativeEvent.layout.width)}>
      <View role="img" aria-label={label} style={StyleSheet.absoluteFill}>
        {isDrawn && (
          <Svg width={width} height={height} fill="none">
            {valueTicks.map(tick => (
              <Fragment key={tick.text}>
                <Line x1={padding.left} x2={width} y1={tick.y} y2={tick.y} stroke={baseColors.gray_200} />
                <Text {...tickText} x={padding.left - 8} y={tick.y + 4} textAnchor="end">
                  {tick.text}
                </Text>
              </Fragment>
            ))}
            {timeTicks.map(tick => (
              <Text key={tick.x} {...tickText} x={x(tick.x)} y={foot + 20} textAnchor="middle">
                {tick.text}
              </Text>
            ))}
            {series.map((one, index) => (
              <Curve
                key={`${index} ${one.points.length} ${one.points.at(-1)?.y}`}
                {...one}
                points={one.points.map(place)}
                foot={foot}
                duration={duration}
              />
            ))}
            {markers?.(place)}
          </Svg>
        )}
      </View>
      {isDrawn && overlay?.(place, width)}
    </View>
  );
}

function Curve({
  points,
  color,
  isFilled,
  fadesTo,
  foot,
  duration,
}: TimeSeries & {foot: number; duration?: number}) {
  const [risen = 1] = useEased([1], {from: [0], duration, isStill: duration === 0});
  const gradient = useId();
  const top = ({y}: TimePoint) => foot + (y - foot) * risen;
  return (
    <>
      {!!fadesTo && (
        <LinearGradient id={gradient} x1={0} y1={0} x2={0} y2={1}>
          <Stop offset={0} stopColor={color} />
          <Stop offset={1} stopColor={fadesTo} />
        </LinearGradient>
      )}
      {isFilled && (
        <Path
          d={area<TimePoint>(({x}) => x, foot, top)(points) ?? undefined}
          fill={fadesTo ? `url(#${gradient})` : color}
        />
      )}
      <Path
        d={line<TimePoint>(({x}) => x, top)(points) ?? undefined}
        stroke={color}
        strokeWidth={2}
        strokeLinejoin="round"
      />
    </>
  );
}
