import type {FundHouse} from '#/features/funds/records';
import {filterInvestmentHoldingData} from '#/features/portfolio/wealth/aggregateWealth';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import type {HoldingRow} from '#/features/portfolio/wealth/udsRecords';

export type TransferFundRow = {
  /** The fund's code as it is listed, which may have letters. */
  fundCode: string;
  /** The code as a number; 0 if it has letters. */
  fundId: number;
  folioNumber: string;
  exitAmount: number;
  currentValue: number;
  amcImage: string;
  fundName: string;
  /** The data doesn't say whose folio this is. Only the investor knows. */
  isUnclaimed?: boolean;
};

/** Funds that are held through another distributor. */
export const OUTSIDE_FUNDS = {
  managed_by: MANAGED_BY.NON_KOVANTRA,
  product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS,
};

/** Direct plans have no distributor, so there is none to change. */
const isDirect = ({fundName}: TransferFundRow) => fundName.toLowerCase().includes('direct');

/** A member's outside folios, and those that may be theirs, largest first. Empty without a member. */
export function splitTransferFunds(
  holdings: readonly HoldingRow[] | null | undefined,
  memberId: string | undefined,
  fundHouses: readonly FundHouse[],
) {
  const own = filterInvestmentHoldingData(OUTSIDE_FUNDS, holdings).filter(
    ({member_id}) => memberId && (!member_id || member_id === memberId),
  );
  const rows = own.map((holding): TransferFundRow => {
    const fundCode = String(holding.instrument_id);
    return {
      ...(!holding.member_id && {isUnclaimed: true}),
      fundCode,
      fundId: /^\d+$/.test(fundCode) ? Number(fundCode) : 0,
      folioNumber: holding.instrument_account_number ?? '',
      exitAmount: Number(holding.current_value),
      currentValue: Number(holding.current_value),
      amcImage: fundHouses.find(({amc_code}) => amc_code === holding.issuer_id)?.amc_icon ?? '',
      fundName: holding.instrument_name ?? '',
    };
  });
  return {movable: rows.filter(row => !isDirect(row)), notMovable: rows.filter(isDirect)};
}

export const transferRowId = ({folioNumber, fundCode}: TransferFundRow) => `${folioNumber}-${fundCode}`;

export const totalOf = (rows: readonly TransferFundRow[]) =>
  rows.reduce((sum, {exitAmount}) => sum + exitAmount, 0);

/** The investor's choices: the last one for each card, in the order in which they were made. */
export type Ticks = readonly {id: string; isTicked: boolean}[];

export const withTick = (ticks: Ticks, id: string, isTicked: boolean): Ticks => [
  ...ticks.filter(tick => tick.id !== id),
  {id, isTicked},
];

/**
 * The ticked funds. All funds that are known to be the member's are ticked at first. One that is ticked again
 * moves to the end.
 */
export const tickedFunds = (movable: readonly TransferFundRow[], ticks: Ticks) => [
  ...movable.filter(row => !row.isUnclaimed && !ticks.some(({id}) => id === transferRowId(row))),
  ...ticks.flatMap(({id, isTicked}) => (isTicked ? movable.filter(row => transferRowId(row) === id) : [])),
];
