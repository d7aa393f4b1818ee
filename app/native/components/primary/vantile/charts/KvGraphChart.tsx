import {useId, useState} from 'react';
import {processColor, View} from 'react-native';
import {LinearGradient, Path, Stop, Svg, Text} from 'react-native-svg';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {TypographyColors} from '../typography';
import {GraphCursor} from './GraphCursor';
import {graphShapes} from './graphShapes';

type Props<Datum> = {
  chartData?: readonly Datum[];
  /** The colour of the main line. It also picks the gradient under the line. */
  graphColor?: string;
  /** The fields with the time, the value and, for a band, the lower value. */
  xaxis_data: keyof Datum;
  yaxis_data: keyof Datum;
  y0axis_data?: keyof Datum;
  showAxis?: boolean;
  /** What the cursor says about a point, in lines. */
  labelFormatter?: (point: {datum: Datum}) => string;
  /** Room after the last value. */
  domainPadding?: number;
  gradientStartColor?: string;
  gradientEndColor?: string;
  height?: number;
  selectedRange?: string;
};

const {
  graph_gain_gradient_color_start: gainStart,
  graph_gain_gradient_color_end: gainEnd,
  graph_loss_gradient_color_start: lossStart,
  graph_loss_gradient_color_end: lossEnd,
} = baseColors;

/** A value over time. A finger, the mouse or the arrow keys move a cursor along it. */
export function KvGraphChart<Datum>({
  chartData,
  graphColor = baseColors.green_600,
  xaxis_data,
  yaxis_data,
  y0axis_data,
  showAxis = false,
  labelFormatter,
  domainPadding = 25,
  gradientStartColor,
  gradientEndColor,
  height = 300,
  selectedRange,
}: Props<Datum>) {
  const id = useId();
  const [width, setWidth] = useState(0);
  if (!chartData) return null;

  const isGain = graphColor === baseColors.green_600;
  const {points, ticks, line, fill, lowLine, lowFill} = graphShapes({
    data: chartData,
    fields: {x: xaxis_data, y: yaxis_data, y0: y0axis_data},
    width,
    height,
    domainPadding,
    selectedRange,
  });
  return (
    <View
      style={[atomicStyles.bgWhite, {height}]}
      onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}
    >
      {width > 0 && (
        <GraphCursor points={points} width={width} labelFormatter={labelFormatter}>
          <Svg width={width} height={height} fill="none">
            <Fade id={`${id}y0Stroke`} from={[baseColors.oldLace, 0.6]} to={[baseColors.oldLace, 0.7]} />
            <Fade
              id={`${id}defaultStroke`}
              from={[gradientStartColor ?? (isGain ? gainStart : lossStart), 0.2]}
              to={[gradientEndColor ?? (isGain ? gainEnd : lossEnd), 1]}
            />
            {y0axis_data && (
              <>
                <Path d={lowFill} fill={`url(#${id}y0Stroke)`} />
                <Path d={lowLine} stroke={baseColors.gradient_1_color_end_1} strokeWidth={2} />
              </>
            )}
            <Path d={fill} fill={`url(#${id}defaultStroke)`} />
            <Path d={line} stroke={graphColor} strokeWidth={2} strokeLinejoin="round" />
            {showAxis &&
              ticks.map(({x, text}) => (
                <Text
                  key={text}
                  x={x}
                  y={height - 10}
                  fill={TypographyColors.high_contrast}
                  fontFamily="Inter V"
                  fontSize={12}
                >
                  {text}
                </Text>
              ))}
          </Svg>
        </GraphCursor>
      )}
    </View>
  );
}

type ColorStop = [color: string, opacity: number];

/** Phones ignore the alpha of a stop's colour, so it goes into the stop's opacity. */
function stop([color, opacity]: ColorStop) {
  const argb = Number(processColor(color));
  return {
    stopColor: `#${(argb & 0xffffff).toString(16).padStart(6, '0')}`,
    stopOpacity: (opacity * (argb >>> 24)) / 255,
  };
}

/** A gradient from top to bottom. */
const Fade = ({id, from, to}: {id: string; from: ColorStop; to: ColorStop}) => (
  <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
    <Stop offset="0%" {...stop(from)} />
    <Stop offset="100%" {...stop(to)} />
  </LinearGradient>
);
