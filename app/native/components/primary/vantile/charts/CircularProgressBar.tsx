import {arc} from 'd3-shape';
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {G, Path, Svg} from 'react-native-svg';
import {atomicStyles} from '../atomicStyles';
import {KvSize15Weight440, KvSize20Weight600, TypographyColors} from '../typography';
import {useEased} from '../useEased';

type Props = {
  /** Percentages. */
  currentValue: number;
  requiredValue?: number;
  radius: number;
  strokeWidth: number;
  /** How long the arcs wait before they grow, in milliseconds. */
  delay?: number;
  currentValueActiveColor?: string;
  requiredValueActiveColor?: string;
  inActiveStrokeColor?: string;
  progressBarIcon?: ReactNode;
  textPrefixIcon?: ReactNode;
  title?: string;
  subTitle?: string;
  targetText?: string;
  statusText?: string;
};

/** How much of what is needed is there: one arc over the other. */
export function CircularProgressBar({
  currentValue,
  requiredValue,
  radius,
  strokeWidth,
  delay = 0,
  currentValueActiveColor,
  requiredValueActiveColor = currentValueActiveColor,
  inActiveStrokeColor,
  progressBarIcon,
  textPrefixIcon,
  title,
  subTitle,
  targetText,
  statusText,
}: Props) {
  const [required, current] = useEased([requiredValue || currentValue, currentValue], {from: [0, 0], delay});
  const upTo = (percent = 0) =>
    arc()({
      innerRadius: radius - strokeWidth,
      outerRadius: radius,
      startAngle: 0,
      endAngle: (percent / 100) * 2 * Math.PI,
    }) ?? undefined;
  return (
    <View>
      <View style={[atomicStyles.bgWhite, atomicStyles.alignItemsCenter]}>
        <View
          role="progressbar"
          aria-label={subTitle}
          aria-valuemin={0}
          aria-valuemax={100}
          aria-valuenow={Math.round(currentValue)}
          style={[atomicStyles.justifyContentCenter, {width: 2 * radius, height: 2 * radius}]}
        >
          <Svg width={2 * radius} height={2 * radius} style={[styles.ring]}>
            <G x={radius} y={radius}>
              <Path d={upTo(100)} fill={inActiveStrokeColor} />
              <Path d={upTo(required)} fill={requiredValueActiveColor} />
              <Path d={upTo(current)} fill={currentValueActiveColor} />
            </G>
          </Svg>
          {progressBarIcon && <View style={styles.icon}>{progressBarIcon}</View>}
          <View style={styles.title}>
            {textPrefixIcon}
            <View style={atomicStyles.pt4}>
              <KvSize20Weight600>{title}</KvSize20Weight600>
            </View>
          </View>
          <KvSize15Weight440 textAlign="center" color={TypographyColors.weak}>
            {subTitle}
          </KvSize15Weight440>
        </View>
      </View>
      {targetText && (
        <View style={styles.target}>
          <KvSize15Weight440 color={TypographyColors.weak}>{targetText}</KvSize15Weight440>
          {statusText && <KvSize15Weight440 color={TypographyColors.weak}>{statusText}</KvSize15Weight440>}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: {position: 'absolute'},
  icon: {position: 'absolute', top: 5, left: '48%', marginBottom: 2},
  title: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginBottom: 5},
  target: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-evenly', gap: 12, marginTop: 20},
});
