/*
 * Turns the fund's returns into one row per period, from six months up to the time since launch. A
 * return of 12.5 reads "12.50 %"; a missing or zero one gets no row.
 */
import type {FundRecord} from '#/features/funds/records';
import {FactRow} from './FactRow';

const RETURNS = [
  ['return_6month', '6M CAGR'],
  ['return_1year', '1Y Growth'],
  ['return_3year', '3Y Growth'],
  ['return_5year', '5Y Growth'],
  ['return_10year', '10Y Growth'],
  ['return_since_launch', 'Since Launch'],
] as const;

export const FundReturns = ({factSheetData: fund}: {factSheetData: FundRecord}) =>
  RETURNS.filter(([field]) => fund[field]).map(([field, label]) => (
    <FactRow key={field} label={label} value={`${Number(fund[field]).toFixed(2)} %`} />
  ));
