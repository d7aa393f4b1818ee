import {LinearGradient} from 'expo-linear-gradient';
import {type ReactNode, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvTypographyBase} from '#/components/primary/vantile/KvTypographyBase';
import {KvSize16Weight520, TypographyColors, textStyles} from '#/components/primary/vantile/typography';
import {useColumnSize} from '#/platform/column';
import {placeMarkers} from '../figures';

type Which = 'first' | 'second';

type Props = {gradientColor: readonly [string, string, ...string[]]} & Record<
  `${Which}ToolTipIcon`,
  ReactNode
> &
  Record<`${Which}ToolTip${'Title' | 'Description'}`, string> &
  Record<`${Which}ToolTipPosition`, number>;

const MARKER = 22;
const LABEL = 116;
const POINTER = 10;
/** The height until it is measured. Large letters need more. */
const LABEL_HEIGHT = 58;
/** How far a label may extend beyond the ends of the track. */
const OVERHANG = 8;

/** Shows two values on one track, each with a label. If the labels would overlap, the second is placed below. */
export function ProgressBar(props: Props) {
  const width = useColumnSize().width - 64;
  const [labelHeight, setLabelHeight] = useState(LABEL_HEIGHT);
  const fit = (height: number) => setLabelHeight(known => Math.max(known, height));
  const {firstLeft, secondLeft, ...places} = placeMarkers(
    props.firstToolTipPosition,
    props.secondToolTipPosition,
    width,
  );
  const within = (left: number) => Math.min(Math.max(left, -OVERHANG), width - LABEL + OVERHANG);
  // On a narrow phone the labels overlap sooner.
  const areClose = places.areClose || within(secondLeft - 80) - within(firstLeft - 8) < LABEL + 4;
  return (
    <View style={[styles.row, {marginTop: labelHeight + 14}, areClose && {marginBottom: labelHeight + 10}]}>
      <LinearGradient
        colors={props.gradientColor}
        start={{x: 0, y: 0}}
        end={{x: 1, y: 0}}
        style={styles.track}
      />
      {[firstLeft, secondLeft].map((left, place) => (
        <View key={place} style={[styles.marker, {left}]}>
          <View style={styles.ring} />
        </View>
      ))}
      <Label
        icon={props.firstToolTipIcon}
        value={props.firstToolTipPosition}
        lines={[props.firstToolTipTitle, props.firstToolTipDescription]}
        left={within(firstLeft - (areClose ? 85 : 8))}
        marker={firstLeft}
        onHeight={fit}
      />
      <Label
        icon={props.secondToolTipIcon}
        value={props.secondToolTipPosition}
        lines={[props.secondToolTipTitle, props.secondToolTipDescription]}
        left={within(secondLeft - 80)}
        marker={secondLeft}
        isBelow={areClose}
        onHeight={fit}
      />
    </View>
  );
}

type LabelProps = {
  icon: ReactNode;
  value: number;
  lines: string[];
  left: number;
  marker: number;
  isBelow?: boolean;
  onHeight: (height: number) => void;
};

const Label = ({icon, value, lines, left, marker, isBelow, onHeight}: LabelProps) => (
  <View
    style={[styles.label, {left}, isBelow ? styles.below : styles.above]}
    onLayout={({nativeEvent}) => onHeight(nativeEvent.layout.height)}
  >
    <View
      style={[
        styles.pointer,
        {left: marker - left + (MARKER - POINTER) / 2},
        isBelow ? styles.up : styles.down,
      ]}
    />
    <View style={[a.flexRowVerticalCenter, a.gap4]}>
      {icon}
      <KvSize16Weight520>{value}</KvSize16Weight520>
    </View>
    <View>
      {lines.map(line => (
        <KvTypographyBase
          key={line}
          {...textStyles.KvSize10Weight520}
          line={13}
          textTransform="uppercase"
          color={TypographyColors.weak}
        >
          {line}
        </KvTypographyBase>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {height: 25, justifyContent: 'center'},
  track: {height: 12, borderRadius: 10},
  marker: {
    position: 'absolute',
    top: 1.5,
    padding: 3,
    borderRadius: MARKER / 2,
    backgroundColor: baseColors.white,
  },
  ring: {width: 16, height: 16, borderRadius: 8, borderWidth: 5, borderColor: baseColors.black},
  label: {
    position: 'absolute',
    width: LABEL,
    gap: 3,
    padding: 8,
    borderRadius: 10,
    backgroundColor: baseColors.gray_50,
  },
  above: {bottom: 33},
  below: {top: 33},
  pointer: {
    position: 'absolute',
    width: POINTER,
    height: POINTER,
    backgroundColor: baseColors.gray_50,
    transform: [{rotate: '45deg'}],
  },
  up: {top: -POINTER / 2},
  down: {bottom: -POINTER / 2},
});
