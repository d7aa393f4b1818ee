import {extent} from 'd3-array';
import {scaleLinear, scaleTime} from 'd3-scale';
import {area, line} from 'd3-shape';
import dayjs from 'dayjs';

export type GraphPoint<Datum> = {datum: Datum; x: number; y: number; y0: number};

type Options<Datum> = {
  data: readonly Datum[];
  fields: {x: keyof Datum; y: keyof Datum; y0?: keyof Datum};
  width: number;
  height: number;
  /** Room after the last value. */
  domainPadding: number;
  selectedRange?: string;
};

const TOP = 10;
const BOTTOM = 30;
/** The room that a month and its year take, and the least one between two of them. */
const TICK_WIDTH = 58;
const TICK_GAP = 12;

/** A date, in any form that days can be read from, or a year alone. */
const timeOf = (value: unknown) =>
  typeof value === 'number' && value < 10_000 ? new Date(value, 0) : dayjs(value as string).toDate();

/** Where a graph's points, lines and dates lie on a canvas. */
export function graphShapes<Datum>({
  data,
  fields,
  width,
  height,
  domainPadding,
  selectedRange,
}: Options<Datum>) {
  const values = data
    .map(datum => ({
      datum,
      time: timeOf(datum[fields.x]),
      value: Number(datum[fields.y]),
      low: fields.y0 && Number(datum[fields.y0]),
    }))
    .filter(({time, value}) => Number.isFinite(time.getTime()) && Number.isFinite(value))
    .sort((one, other) => one.time.getTime() - other.time.getTime());
  const [least = 0, most = 0] = extent(values.flatMap(({value, low = value}) => [value, low]));
  // The line stands a little above the axis; a level one runs through the middle.
  const room = (most - least) * 0.15 || Math.abs(most) * 0.1 || 1;
  const lowest = least >= 0 ? Math.max(least - room, 0) : least - room;
  const highest = most > least ? most : most + room;

  const [first = new Date(), last = first] = extent(values, ({time}) => time);
  const x = scaleTime([first, last], [0, width - domainPadding]);
  const y = scaleLinear([lowest, highest], [height - BOTTOM, TOP]);
  type Point = GraphPoint<Datum>;
  const points: Point[] = values.map(({datum, time, value, low = lowest}) => ({
    datum,
    x: x(time),
    y: y(value),
    y0: y(low),
  }));

  const shift = selectedRange === '3M' || selectedRange === '1Y' ? 12 : 4;
  const ticks: {x: number; text: string}[] = [];
  for (const date of x.ticks(selectedRange === '3M' ? 3 : 5)) {
    const tick = {x: x(date) + shift, text: dayjs(date).format('MMM YYYY')};
    const before = ticks.at(-1);
    const isFree = !before || (before.text !== tick.text && tick.x - before.x >= TICK_WIDTH + TICK_GAP);
    if (isFree && tick.x + TICK_WIDTH <= width) ticks.push(tick);
  }

  const lineAt = (height: 'y' | 'y0') =>
    line<Point>(
      ({x}) => x,
      point => point[height],
    )(points) ?? undefined;
  const fillUpTo = (height: 'y' | 'y0', floor: (point: Point) => number) =>
    area<Point>(
      ({x}) => x,
      floor,
      point => point[height],
    )(points) ?? undefined;
  return {
    points,
    ticks,
    line: lineAt('y'),
    fill: fillUpTo('y', ({y0}) => y0),
    lowLine: lineAt('y0'),
    lowFill: fillUpTo('y0', () => height - BOTTOM),
  };
}
