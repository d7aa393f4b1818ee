import {Fragment, type ReactNode} from 'react';
import {useFirstPaint} from '#/components/useFirstPaint';

type Props<Row> = {rows: readonly Row[]; renderRow: (row: Row) => ReactNode};

const PORTION = 10;

/** Draws the first rows at once and the others a few at a time, so that a sheet with hundreds of rows opens quickly. */
export function GrowingList<Row>({rows, renderRow}: Props<Row>) {
  const isPainted = useFirstPaint();
  return (
    <>
      {rows.slice(0, PORTION).map((row, place) => (
        <Fragment key={place}>{renderRow(row)}</Fragment>
      ))}
      {isPainted && rows.length > PORTION && <GrowingList rows={rows.slice(PORTION)} renderRow={renderRow} />}
    </>
  );
}
