import {arc, pie} from 'd3-shape';
import {Easing, StyleSheet, View} from 'react-native';
import {G, Path, Svg} from 'react-native-svg';
import {POINT_SEVEN} from '#/domain/numbers';
import {atomicStyles} from '../atomicStyles';
import type {Drawn} from '../drawn';
import {KvSize12Weight400, KvSize20Weight600, TypographyColors} from '../typography';
import {useEased} from '../useEased';

type Slice = {title: string; value: number};

type Props = {
  graphicData: readonly Slice[];
  /** The slices' colours, in their order. */
  graphicColor: readonly string[];
  innerRadius?: number;
  radius?: number;
  width?: number;
  height?: number;
  /** Degrees. */
  startAngle?: number;
  endAngle?: number;
  padAngle?: number;
  hideAnimation?: boolean;
  hideLabels?: boolean;
  /** With a text in the middle the slices have no other labels than these. */
  labels?: readonly string[] | ((slice: {datum: Slice; index: number}) => string);
  textInsideCircleEnabled?: boolean;
  text?: string | Drawn | (() => Drawn);
};

/** What a chart grows out of: one full ring. */
const fullRing = [0, 0, 100];
/** The canvas of a chart with a text in its middle, whatever its size on the screen. */
const CANVAS = 300;

/** Shares of a whole as a ring. */
export function KvDoughnutChart({
  graphicData,
  graphicColor,
  innerRadius = 40,
  radius = 60,
  width = 120,
  height = 120,
  startAngle = 0,
  endAngle = 360,
  padAngle = 2,
  hideAnimation = false,
  hideLabels = false,
  labels,
  textInsideCircleEnabled = false,
  text,
}: Props) {
  const values = useEased(
    graphicData.map(({value}) => value),
    {from: fullRing, duration: 1000, easing: Easing.inOut(Easing.exp), isStill: hideAnimation},
  );
  const slices = slicesOf(values, {startAngle, endAngle, padAngle});

  const canvas = textInsideCircleEnabled ? {width: CANVAS, height: CANVAS} : {width, height};
  const ring = (
    <Svg width={width} height={height} viewBox={`0 0 ${canvas.width} ${canvas.height}`}>
      <G x={canvas.width / 2} y={canvas.height / 2}>
        {slices.map(slice => (
          <Path
            key={slice.data.index}
            d={arc()({...slice, innerRadius, outerRadius: radius}) ?? undefined}
            fill={graphicColor[slice.data.index]}
          />
        ))}
      </G>
    </Svg>
  );
  const summary = {
    role: 'img',
    'aria-label': graphicData.map(({title, value}) => `${title} ${value}`).join(', '),
  } as const;

  function labelOf(index: number) {
    const datum = graphicData[index];
    if (!textInsideCircleEnabled) return hideLabels ? undefined : datum?.title;
    return typeof labels === 'function' ? datum && labels({datum, index}) : labels?.[index];
  }
  const scale = width / canvas.width;
  const names = slices.map(({startAngle, endAngle, data: {index}}) => (
    <Label
      key={index}
      angle={(startAngle + endAngle) / 2}
      radius={radius * scale}
      width={width}
      height={height}
    >
      {labelOf(index)}
    </Label>
  ));

  if (!textInsideCircleEnabled) {
    return (
      <View style={[atomicStyles.flexRow, atomicStyles.justifyContentCenter]}>
        <View {...summary} style={!hideLabels && atomicStyles.my20}>
          {ring}
          {names}
        </View>
      </View>
    );
  }
  return (
    <View style={[atomicStyles.centerAlign, atomicStyles.justifyContentCenter]}>
      <View {...summary}>
        {ring}
        {names}
      </View>
      <View
        style={[
          styles.middle,
          {width: width / 2, height: height / 2, borderRadius: innerRadius * POINT_SEVEN},
        ]}
      >
        <Middle>{text}</Middle>
      </View>
    </View>
  );
}

/** Where the slices lie. Empty ones are left out, with the gap that they would leave. */
function slicesOf(
  values: readonly number[],
  {startAngle, endAngle, padAngle}: Record<'startAngle' | 'endAngle' | 'padAngle', number>,
) {
  const radians = (degrees: number) => (degrees / 180) * Math.PI;
  const shown = values.map((value, index) => ({value, index})).filter(({value}) => value > 0);
  return pie<{value: number; index: number}>()
    .value(({value}) => value)
    .sort(null)
    .startAngle(radians(startAngle))
    .endAngle(radians(endAngle))
    .padAngle(shown.length > 1 ? radians(padAngle) : 0)(shown);
}

/** A slice's name, outside the ring. */
function Label({
  angle,
  radius,
  width,
  height,
  children,
}: Record<'angle' | 'radius' | 'width' | 'height', number> & {children?: string}) {
  if (!children) return null;
  const isLeft = Math.sin(angle) < 0;
  const aside = (radius + 8) * Math.abs(Math.sin(angle));
  return (
    <View
      style={[
        styles.label,
        {top: height / 2 - (radius + 8) * Math.cos(angle) - 6},
        isLeft ? {right: width / 2 + aside} : {left: width / 2 + aside},
      ]}
    >
      <KvSize12Weight400
        keepsSize
        truncate={1}
        textAlign={isLeft ? 'right' : 'left'}
        color={TypographyColors.weak}
      >
        {children}
      </KvSize12Weight400>
    </View>
  );
}

function Middle({children}: {children: Props['text']}) {
  if (typeof children === 'function') return children();
  if (typeof children !== 'string') return children;
  return (
    <KvSize20Weight600 textAlign="center" color={TypographyColors.bold}>
      {children}
    </KvSize20Weight600>
  );
}

const styles = StyleSheet.create({
  label: {position: 'absolute', width: 110},
  middle: {position: 'absolute', alignItems: 'center', justifyContent: 'center'},
});
