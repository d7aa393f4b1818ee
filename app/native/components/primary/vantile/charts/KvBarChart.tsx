import {scaleLinear} from 'd3-scale';
import {useState} from 'react';
import {View} from 'react-native';
import {G, Line, Path, Svg, Text} from 'react-native-svg';
import {atomicStyles} from '../atomicStyles';
import {TypographyColors, textStyles} from '../typography';

type Bar = {x: string; y: number; fill: string};

/** Parts without a colour aren't drawn. */
type AxisStyle = {axis?: string; grid?: string; tickLabels?: string};

/** `labelShift` moves a label down from its place above the bar. */
type BarStyle = {fill?: string; labelColor?: string; labelSize?: number; labelShift?: number};

type Props = {
  graphicData: readonly Bar[];
  /** One for each bar. */
  label?: readonly string[];
  height: number;
  /** Without it, the chart takes the width of its row. */
  width?: number;
  /** The lowest and the highest value; from zero to the highest bar without it. */
  domain?: [number, number];
  tickFormat?: (name: string) => string;
  xAxisStyle?: Omit<AxisStyle, 'grid'>;
  yAxisStyle?: Omit<AxisStyle, 'tickLabels'>;
  barStyle?: (bar: Bar, index: number) => BarStyle;
  /** The distances from the chart's edges to the middles of its outer bars. */
  domainPadding?: [left: number, right: number];
  barWidth?: number;
  cornerRadius?: number;
};

const TEXT_ROOM = 28;
const {fontFamily} = textStyles.KvSize15Weight520;

/** A few values side by side, as bars with round tops. */
export function KvBarChart({
  graphicData,
  label,
  height,
  width: ownWidth,
  domain,
  tickFormat = String,
  xAxisStyle = {},
  yAxisStyle = {},
  barStyle,
  domainPadding: [left, right] = [35, 40],
  barWidth = 48,
  cornerRadius = 10,
}: Props) {
  const [rowWidth, setRowWidth] = useState(0);
  const width = ownWidth ?? rowWidth;
  const floor = height - (xAxisStyle.tickLabels ? TEXT_ROOM : 1);
  const x = scaleLinear([0, graphicData.length - 1], [left, width - right]);
  const y = scaleLinear(domain ?? [0, Math.max(0, ...graphicData.map(bar => bar.y)) || 1], [
    floor,
    label ? TEXT_ROOM : 0,
  ]).clamp(true);

  return (
    <View
      role="img"
      aria-label={graphicData.map((bar, index) => `${bar.x} ${label?.[index] ?? bar.y}`).join(', ')}
      style={[atomicStyles.alignItemsCenter, {height}]}
      onLayout={({nativeEvent}) => setRowWidth(nativeEvent.layout.width)}
    >
      {width > 0 && (
        <Svg width={width} height={height}>
          {!!yAxisStyle.grid &&
            y
              .ticks(4)
              .map(tick => <Line key={tick} x2={width} y1={y(tick)} y2={y(tick)} stroke={yAxisStyle.grid} />)}
          {!!yAxisStyle.axis && <Line y2={floor} stroke={yAxisStyle.axis} />}
          {!!xAxisStyle.axis && <Line x2={width} y1={floor} y2={floor} stroke={xAxisStyle.axis} />}
          {graphicData.map((bar, index) => {
            const style = barStyle?.(bar, index) ?? {};
            return (
              <G key={bar.x} x={x(index)} fontFamily={fontFamily} textAnchor="middle">
                <Path d={barPath(barWidth, y(bar.y), floor, cornerRadius)} fill={style.fill ?? bar.fill} />
                <Text
                  y={y(bar.y) - 10 + (style.labelShift ?? 0)}
                  fontSize={style.labelSize ?? 14}
                  fill={style.labelColor ?? TypographyColors.bold}
                >
                  {label?.[index]}
                </Text>
                {!!xAxisStyle.tickLabels && (
                  <Text y={floor + 20} fontSize={14} fill={xAxisStyle.tickLabels}>
                    {tickFormat(bar.x)}
                  </Text>
                )}
              </G>
            );
          })}
        </Svg>
      )}
    </View>
  );
}

/** A bar around x = 0; the corners of a low one are less round. */
function barPath(width: number, top: number, floor: number, cornerRadius: number) {
  const side = width / 2;
  const r = Math.min(cornerRadius, side, floor - top);
  const corner = `a${r} ${r} 0 0 1`;
  return `M${-side} ${floor}V${top + r}${corner} ${r} ${-r}H${side - r}${corner} ${r} ${r}V${floor}Z`;
}
