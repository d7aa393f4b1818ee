import {type ReactNode, startTransition, useEffect, useEffectEvent, useRef, useState} from 'react';
import {View} from 'react-native';
import {useColumnSize} from '#/platform/column';
import {onPageMove} from './pageMoves';

type Props<Row> = {
  rows: readonly Row[];
  /** The height that a row is taken to have until it has been drawn. */
  rowHeight: number;
  keyOf: (row: Row, place: number) => string;
  renderRow: (row: Row, place: number) => ReactNode;
};

/** The rows that are drawn, and the room of those before and after them. */
type Span = {first: number; end: number; above: number; below: number};

/** Drawn beyond both edges of the screen, in screen heights. */
const MARGIN = 0.75;
/** So many rows at the top are drawn even while the list lies below the screen. */
const LEAST_ROWS = 3;

/** The rows of these heights that reach into a stretch of the list. */
export function spanOf(heights: readonly number[], from: number, to: number): Span {
  const span = {first: 0, end: 0, above: 0, below: 0};
  let top = 0;
  heights.forEach((height, place) => {
    if (top + height <= from) {
      span.first = span.end = place + 1;
      span.above += height;
    } else if (top < to || place < LEAST_ROWS) span.end = place + 1;
    else span.below += height;
    top += height;
  });
  return span;
}

/**
 * A long list that is only one section of a scrolling page, and so can't be a FlashList: it draws the rows near the screen,
 * and keeps the room of the others. The page tells of its moves with `pageMoved`.
 */
export function VisibleRows<Row>({rows, rowHeight, keyOf, renderRow}: Props<Row>) {
  const list = useRef<View>(null);
  const measured = useRef(new Map<string, number>());
  const screenHeight = useColumnSize().height;
  const [{first, end, above, below}, setSpan] = useState<Span>({
    first: 0,
    end: LEAST_ROWS,
    above: 0,
    below: 0,
  });

  const follow = useEffectEvent(() =>
    list.current?.measureInWindow((_left, top, width) => {
      // In the browser a covered screen has no size.
      if (!width) return;
      const heights = rows.map((row, place) => measured.current.get(keyOf(row, place)) ?? rowHeight);
      const next = spanOf(heights, -top - screenHeight * MARGIN, -top + screenHeight * (1 + MARGIN));
      startTransition(() => setSpan(span => (isSame(span, next) ? span : next)));
    }),
  );
  useEffect(() => onPageMove(() => follow()), []);
  useEffect(() => {
    if (rows.length) follow();
  }, [rows]);

  return (
    <View ref={list} collapsable={false} style={rows.length > 0 && {paddingTop: above, paddingBottom: below}}>
      {rows.slice(first, end).map((row, offset) => {
        const key = keyOf(row, first + offset);
        return (
          <View
            key={key}
            onLayout={({nativeEvent: {layout}}) => {
              if (layout.height) measured.current.set(key, layout.height);
            }}
          >
            {renderRow(row, first + offset)}
          </View>
        );
      })}
    </View>
  );
}

const isSame = (one: Span, other: Span) =>
  one.first === other.first &&
  one.end === other.end &&
  one.above === other.above &&
  one.below === other.below;
