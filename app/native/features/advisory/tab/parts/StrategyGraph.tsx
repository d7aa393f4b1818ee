import {View} from 'react-native';
import {Circle, Path, Svg} from 'react-native-svg';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {AGGRESSIVE, BALANCED, GROWTH, MINIMUM, SAFE} from '#/domain/allocation';

const WIDTH = 334;
const HEIGHT = 160;
const STEPS = 40;

/** Draws an illustration, not real figures: the more a strategy grows, the more its line goes up and down. */
function lineOf(rise: number, swing: number, color: string) {
  const points = Array.from({length: STEPS + 1}, (_, step) => {
    const way = step / STEPS;
    const wave = Math.sin(step * 0.62) + 0.5 * Math.sin(step * 1.45);
    return {x: 4 + way * (WIDTH - 14), y: HEIGHT - 8 - rise * way ** 1.4 - swing * way * wave};
  });
  return {
    color,
    end: points[STEPS],
    d: `M${points.map(({x, y}) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}`,
  };
}

const LINES = Object.entries({
  [AGGRESSIVE]: lineOf(138, 11, baseColors.deep_cerise),
  [GROWTH]: lineOf(110, 7.5, baseColors.orange_600),
  [BALANCED]: lineOf(84, 4.5, baseColors.blue_600),
  [SAFE]: lineOf(58, 2, baseColors.green_600),
  [MINIMUM]: lineOf(36, 0, baseColors.medium_slate_blue),
});

/** The lines of all strategies, with the active one in colour. */
export function StrategyGraph({active}: {active: string}) {
  const line = LINES.find(([code]) => code === active)?.[1];
  return (
    <View aria-hidden testID={`strategy-graph-${active}`} style={{aspectRatio: WIDTH / HEIGHT}}>
      <Svg width="100%" height="100%" viewBox={`0 0 ${WIDTH} ${HEIGHT}`} fill="none">
        {LINES.map(([code, {d}]) => (
          <Path key={code} d={d} stroke={baseColors.gray_200} strokeWidth={1.5} strokeLinejoin="round" />
        ))}
        {line && (
          <>
            <Path
              d={line.d}
              stroke={line.color}
              strokeWidth={2.5}
              strokeLinejoin="round"
              strokeLinecap="round"
            />
            <Circle
              cx={line.end?.x}
              cy={line.end?.y}
              r={5}
              fill={line.color}
              stroke={baseColors.white}
              strokeWidth={2}
            />
          </>
        )}
      </Svg>
    </View>
  );
}
