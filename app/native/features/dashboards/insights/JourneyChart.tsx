import {type ReactNode, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {TimeChart} from '#/components/primary/vantile/charts/TimeChart';
import {Dot} from '#/components/primary/vantile/Dot';
import {KvSize12Weight400, TypographyColors} from '#/components/primary/vantile/typography';
import {useEased} from '#/components/primary/vantile/useEased';
import {InsightEvents} from '../events';
import {type Journey, MILESTONE} from './journey';
import {MilestoneFlag} from './MilestoneFlag';

export const JOURNEY_CHART_HEIGHT = 280;

/** Leaves room at the top for flags and the tooltip. */
const PADDING = {top: 90, right: 10, bottom: 0, left: 10};
const RISE = 1000;
const TOOLTIP_WIDTH = 224;
const FLAG = {size: 22, left: 15, up: 43, labelWidth: 48};
const LETTER_WIDTH = 5.5;
const FLAG_LINES_END = 250;

const DOT_COLORS: Record<string, string | undefined> = {
  lumpsum: '#2196F3',
  one_time: '#2196F3',
  sip_increase: '#4CAF50',
  withdrawal: '#F44336',
};

/** `x` and `y` are positions on the canvas. */
type Marker = Journey['markers'][number];

/** The portfolio's value over time, with a mark for each decision and milestone. Holding a mark shows its tooltip. */
export function JourneyChart({curve, markers}: Pick<Journey, 'curve' | 'markers'>) {
  // The first tooltip is open at the start, to show that the marks can be pressed.
  const [selected, setSelected] = useState<number | undefined>(0);

  function select(index: number) {
    InsightEvents.onClick.portfolioJourneyChartClick();
    setSelected(index);
  }
  return (
    <TimeChart
      label="The portfolio's value over the last five years"
      series={[curve]}
      height={JOURNEY_CHART_HEIGHT}
      padding={PADDING}
      duration={RISE}
      startsAtZero
      overlay={(place, width) => {
        const placed = markers.map(marker => ({...marker, ...place(marker)}));
        const told = placed[selected ?? -1];
        return (
          <OnceRisen>
            {placed.map((marker, index) => (
              <CustomPoint
                key={index}
                {...marker}
                labelSide={labelSide(marker, placed, width)}
                onPressIn={() => select(index)}
                onPressOut={() => setSelected(undefined)}
              />
            ))}
            {told && <Tooltip {...told} width={width} />}
          </OnceRisen>
        );
      }}
    />
  );
}

/** Shows the marks only when the curve has nearly risen to its place, or they would hang in the air. */
function OnceRisen({children}: {children: ReactNode}) {
  const [opacity] = useEased([1], {from: [0], delay: RISE * 0.8, duration: RISE * 0.3});
  return <View style={[StyleSheet.absoluteFill, {opacity}]}>{children}</View>;
}

/** A milestone's label ends with its amount and unit. */
const amountOf = (label: string) => label.split(/\s+/).slice(-2).join(' ');

/** Puts a flag's amount on its right or else on its left. Between other flags it has no room, and only the tooltip shows it. */
function labelSide(flag: Marker, all: readonly Marker[], width: number) {
  const reach = amountOf(flag.label).length * LETTER_WIDTH + FLAG.left;
  const neighbours = all.filter(
    other => other !== flag && other.markerType === MILESTONE && Math.abs(other.y - flag.y) < FLAG.size / 2,
  );
  const isCrowded = (direction: number) =>
    neighbours.some(other => {
      const distance = (other.x - flag.x || all.indexOf(other) - all.indexOf(flag)) * direction;
      return distance > 0 && distance < reach;
    });
  if (flag.x + reach < width && !isCrowded(1)) return 'right';
  return flag.x > reach && !isCrowded(-1) ? 'left' : undefined;
}

type PointProps = Marker & {labelSide?: 'left' | 'right'; onPressIn: () => void; onPressOut: () => void};

function CustomPoint({x, y, label, date, markerType, labelSide, onPressIn, onPressOut}: PointProps) {
  const press = {role: 'button', 'aria-label': `${label}, ${date}`, onPressIn, onPressOut} as const;
  if (markerType !== MILESTONE)
    return (
      <KvPressable {...press} turnsOffPressOpactity style={[styles.disc, {left: x - 8, top: y - 8}]}>
        <Dot size={8} color={DOT_COLORS[markerType] ?? baseColors.black} />
      </KvPressable>
    );

  const foot = y - FLAG.up + FLAG.size;
  // At the chart's left edge the flag points to the other side, so that it isn't cut off.
  const isTurned = x < FLAG.left;
  const left = isTurned ? x - (FLAG.size - FLAG.left) : x - FLAG.left;
  return (
    <>
      <View style={[styles.line, {left: x - 0.5, top: foot, height: Math.max(y, FLAG_LINES_END) - foot}]} />
      <KvPressable {...press} style={[a.positionAbsolute, {left, top: y - FLAG.up}]}>
        <View style={isTurned && styles.turned}>
          <MilestoneFlag width={FLAG.size} height={FLAG.size} />
        </View>
        {labelSide && (
          <View
            style={[
              styles.amount,
              {left: labelSide === 'right' ? FLAG.size + (isTurned ? 1 : -2) : -FLAG.labelWidth},
            ]}
          >
            <KvSize12Weight400
              color={TypographyColors.black}
              textAlign={labelSide === 'right' ? 'left' : 'right'}
            >
              {amountOf(label)}
            </KvSize12Weight400>
          </View>
        )}
      </KvPressable>
    </>
  );
}

/** Shown at the top of the chart, away from the finger, with a line down to its mark. */
function Tooltip({x, y, label, date, markerType, width}: Marker & {width: number}) {
  const left = Math.max(4, Math.min(x + 30 - TOOLTIP_WIDTH / 2, width - TOOLTIP_WIDTH - 4));
  const end = y - (markerType === MILESTONE ? FLAG.up : 4);
  return (
    <>
      <View style={[styles.line, a.bgGray400, {left: x - 0.5, top: 0, height: end}]} />
      <View testID="journey-tooltip" style={[styles.tooltip, {left}]}>
        <KvSize12Weight400 isParagraph color={TypographyColors.bold}>
          {label}
        </KvSize12Weight400>
        <KvSize12Weight400 color={TypographyColors.weak}>{date}</KvSize12Weight400>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  turned: {transform: [{scaleX: -1}]},
  disc: {position: 'absolute', width: 16, height: 16, alignItems: 'center', justifyContent: 'center'},
  line: {position: 'absolute', width: 1, backgroundColor: baseColors.gray_200, pointerEvents: 'none'},
  amount: {position: 'absolute', top: 1, width: FLAG.labelWidth},
  tooltip: {
    position: 'absolute',
    top: 0,
    width: TOOLTIP_WIDTH,
    gap: 2,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: baseColors.gray_400,
    backgroundColor: baseColors.white,
    pointerEvents: 'none',
  },
});
