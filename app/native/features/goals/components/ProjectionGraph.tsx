import {Fragment, type ReactNode} from 'react';
import {View} from 'react-native';
import {Circle, Line} from 'react-native-svg';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {TimeChart} from '#/components/primary/vantile/charts/TimeChart';
import {
  getColorForRecommendation,
  partitionDataByGlidepath,
  WITHDRAW,
} from '#/features/planner/child/glidePath';
import type {GlidePhase, ProjectionPoint} from '#/features/planner/records';
import {shortAmount, yearOf} from '../texts';

type Props = {
  projectionDetails: readonly ProjectionPoint[];
  glidePath?: readonly GlidePhase[];
  graphDescription?: ReactNode;
};

const PADDING = {top: 12, right: 20, bottom: 26, left: 64};

/** The future growth of a plan: a line, or with phases an area for each of them and one for the years at college. */
export function ProjectionGraph({projectionDetails, glidePath, graphDescription}: Props) {
  const [first, last] = [projectionDetails[0], projectionDetails.at(-1)];
  if (!first || !last) return null;
  const isFilled = !!glidePath?.length;
  const series = Object.entries(partitionDataByGlidepath(projectionDetails, glidePath)).map(
    ([key, points]) => ({
      key,
      isFilled,
      color: isFilled ? getColorForRecommendation(key) : baseColors.green_600,
      points: points.map(({date, wealth_before}) => ({x: date, y: wealth_before})),
    }),
  );
  // Two phases may have the same colour, so the end of each is marked.
  const ends = series.flatMap(({key, color, points}) =>
    key === WITHDRAW || points.length < 2 ? [] : points.slice(-1).map(end => ({key, color, end})),
  );
  return (
    <View testID="projection-graph" style={a.gap16}>
      <TimeChart
        height={220}
        padding={PADDING}
        label={`Projected to grow to ${shortAmount(last.wealth_before)} by ${yearOf(last.date)}`}
        series={series}
        formatValue={value => shortAmount(value, 1, true)}
        timeTicks={[...new Set([first.date, last.date])].map(date => ({
          x: Date.parse(date),
          text: yearOf(date),
        }))}
        markers={place =>
          ends.map(({key, color, end}) => {
            const {x, y} = place(end);
            return (
              <Fragment key={key}>
                {isFilled && (
                  <Line
                    x1={x}
                    x2={x}
                    y1={y}
                    y2={place({...end, y: 0}).y}
                    stroke={baseColors.white}
                    strokeWidth={1.5}
                  />
                )}
                <Circle cx={x} cy={y} r={4} fill={baseColors.white} stroke={color} strokeWidth={2} />
              </Fragment>
            );
          })
        }
      />
      {graphDescription}
    </View>
  );
}
