import type {ReactNode} from 'react';
import type {FundKey, FundRecord} from '../records';

export type FactsheetRequest = FundKey & {
  /** `footer` is asked for its element once the fund is loaded. */
  options?: {footer?: ((fund: FundRecord) => ReactNode) | null};
};

type Host = (request: FactsheetRequest | undefined) => void;

let host: Host | undefined;

/** For the one component that draws the factsheet. */
export function hostFactsheet(show: Host) {
  host = show;
  return () => {
    if (host === show) host = undefined;
  };
}

/** Opens a fund's factsheet over whatever screen is in front. */
export const showMFFactsheet = (request: FactsheetRequest) => host?.(request);

export const hideMFFactsheet = () => host?.(undefined);
