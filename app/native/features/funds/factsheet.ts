import type {ReactNode} from 'react';
import type {FundKey, FundRecord} from './records';

export type FactsheetRequest = FundKey & {
  /** `footer` is asked for its element once the fund is loaded. */
  options?: {footer?: ((fund: FundRecord) => ReactNode) | null};
};

type Host = (request: FactsheetRequest | undefined) => void;

let host: Host | undefined;

/** Called by the one component that draws the factsheet. */
export function hostFactsheet(draw: Host) {
  host = draw;
  return () => {
    if (host === draw) host = undefined;
  };
}

let changes = 0;

function show(request?: FactsheetRequest) {
  changes += 1;
  host?.(request);
}

/** Opens a fund's factsheet over whatever screen is in front. */
export const showMFFactsheet = (request: FactsheetRequest) => show(request);

export const hideMFFactsheet = () => show();

/** Taken before a wait: tells afterwards whether the same factsheet is still open. */
export function guardFactsheet() {
  const before = changes;
  return () => changes === before;
}
