import {Easing, StyleSheet, View} from 'react-native';
import {Circle, Line, Polyline, Svg} from 'react-native-svg';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {AllocationBar} from '#/components/primary/vantile/charts/AllocationBar';
import {Dot} from '#/components/primary/vantile/Dot';
import {
  KvSize12Weight400,
  KvSize15Weight520,
  KvSize16Weight520,
  KvSize18Weight600,
  KvSize38Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {AssetClassColors} from '#/domain/allocation';
import {useProgress} from './useProgress';

const {white, white500, white700} = TypographyColors;
const LOSS = '#FF5C66';

/** Progress between two moments of an animation, from 0 to 1. */
const between = (progress: number, from: number, to: number) =>
  Math.max(0, Math.min(1, (progress - from) / (to - from)));

const SWINGS = [120, 96, 128, 70, 104, 40, 88, 62, 146, 112, 150, 84, 118, 30, 76, 18];
const STEP = 22;

/** The word "Volatile" shakes while a line of prices is drawn below it. */
export function VolatileAnimation() {
  const progress = useProgress(3000, Easing.linear);
  const at = progress * (SWINGS.length - 1);
  const passed = SWINGS.slice(0, Math.floor(at) + 1);
  const last = passed.at(-1) ?? 0;
  const next = SWINGS[passed.length] ?? last;
  const tip = {x: at * STEP, y: last + (next - last) * (at % 1)};
  return (
    <View role="img" aria-label="Volatile" style={a.gap16}>
      <View style={[a.flexRow, a.justifyContentCenter, a.py12]}>
        {[...'Volatile'].map((letter, place) => (
          <View
            key={place}
            style={{transform: [{translateY: Math.sin(at * 1.6 + place * 1.3) * 10 * (1 - progress)}]}}
          >
            <KvSize38Weight600 isParagraph color={baseColors.orange_light}>
              {letter}
            </KvSize38Weight600>
          </View>
        ))}
      </View>
      <Svg width="100%" height={170} viewBox="0 0 360 170" preserveAspectRatio="xMinYMid meet" fill="none">
        {[25, 65, 105, 145].map(y => (
          <Line key={y} x2={1000} y1={y} y2={y} stroke={baseColors.gray_800} strokeDasharray="3 5" />
        ))}
        <Polyline
          points={[...passed.map((y, place) => `${place * STEP},${y}`), `${tip.x},${tip.y}`].join(' ')}
          stroke={baseColors.orange_light}
          strokeWidth={3}
          strokeLinejoin="round"
        />
        <Circle cx={tip.x} cy={tip.y} r={6} fill={next > last ? LOSS : baseColors.green_500} />
      </Svg>
    </View>
  );
}

const EXAMPLE_LAKHS = 10;
const FALL = 0.3;

/** Three portfolios of the same value fall: the more equity, the further. */
export function GreaterPotentialLossesAnimation() {
  const progress = useProgress(2000, undefined, 400);
  return (
    <View style={[a.flexOne, a.gap16, styles.example]}>
      <View style={[a.flexOne, a.flexRow, a.gap16]}>
        {[50, 70, 100].map(equity => {
          const lost = equity * FALL * progress;
          return (
            <View key={equity} style={[a.flexOne, a.gap12]}>
              <KvSize18Weight600 textAlign="center" color={LOSS}>{`-${lost.toFixed(0)}%`}</KvSize18Weight600>
              <View style={styles.column}>
                <View style={[styles.remainder, {height: `${100 - lost}%`}]}>
                  <KvSize15Weight520 textAlign="center" color={white}>
                    {`₹ ${(EXAMPLE_LAKHS * (1 - lost / 100)).toFixed(1)} L`}
                  </KvSize15Weight520>
                </View>
              </View>
              <KvSize12Weight400 textAlign="center" color={white700}>{`${equity}% equity`}</KvSize12Weight400>
            </View>
          );
        })}
      </View>
      <KvSize12Weight400 textAlign="center" color={white500}>
        {`What is left of ₹ ${EXAMPLE_LAKHS} L`}
      </KvSize12Weight400>
    </View>
  );
}

const CLASSES = [
  {name: 'Equity', color: AssetClassColors.equity},
  {name: 'Debt', color: AssetClassColors.debt},
  {name: 'Gold', color: AssetClassColors.precious_metals},
];

/** Only an illustration; the real shares come from the service. */
const MIXES = {'Active Growth': [70, 20, 10], 'Balanced Growth': [50, 40, 10], 'Safe Growth': [30, 60, 10]};

/** Growth strategies appear one after the other, each with its asset mix. */
export function AssetAllocationStrategiesAnimation() {
  const progress = useProgress(2000, Easing.linear);
  return (
    <View style={[a.gap12, a.alignSelfStretch]}>
      {Object.entries(MIXES).map(([name, mix], place) => {
        const shown = between(progress, place * 0.25, place * 0.25 + 0.35);
        return (
          <View
            key={name}
            style={[
              a.cardContainer,
              a.bgdarkCharcoal,
              a.gap12,
              {opacity: shown, transform: [{translateY: 20 * (1 - shown)}]},
            ]}
          >
            <KvSize16Weight520 color={white}>{name}</KvSize16Weight520>
            <AllocationBar
              blockHeight={10}
              data={mix.map((percentage, part) => ({percentage, color: CLASSES[part]?.color}))}
            />
          </View>
        );
      })}
      <View style={[a.flexRow, a.justifyContentCenter, a.gap16, {opacity: between(progress, 0.7, 1)}]}>
        {CLASSES.map(({name, color}) => (
          <View key={name} style={[a.flexRowVerticalCenter, a.gap6]}>
            <Dot size={8} color={color} />
            <KvSize12Weight400 color={white700}>{name}</KvSize12Weight400>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  example: {maxHeight: 380, alignSelf: 'stretch'},
  column: {
    flex: 1,
    justifyContent: 'flex-end',
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: 'rgba(245, 36, 49, 0.3)',
  },
  remainder: {paddingTop: 14, backgroundColor: baseColors.gray_700},
});
