import type {AuditPlan, ExitLoadEntry, FundIdentifiers, FundUUID, RebalanceInfo} from './records';

/** A share in percent as text: without decimals above 1, otherwise with two. */
export function getNormalizedPercentage(part: number, whole: number | null | undefined): string {
  if (!whole) return '0';
  const percentage = (part / whole) * 100;
  return percentage.toFixed(percentage > 1 ? 0 : 2);
}

/** The latest of some days (YYYY-MM-DD). */
export const getNearestDate = (dates: readonly string[]) =>
  dates
    .map(date => date.slice(0, 10))
    .sort()
    .at(-1) ?? null;

export const getFundUUID = (record: FundIdentifiers | null | undefined): FundUUID =>
  record?.fund_uuid || record?.catalogue_fund_id || record?.fund_id || undefined;

export const sumOf = <Item>(items: readonly Item[], amountOf: (item: Item) => number) =>
  items.reduce((sum, item) => sum + amountOf(item), 0);

export const plansOf = ({external, offerings}: Pick<RebalanceInfo, 'external' | 'offerings'>): AuditPlan[] =>
  external ? [external] : Object.values(offerings ?? {});

/** All exits, selected or not. */
export const exitFundsOf = (info: Pick<RebalanceInfo, 'external' | 'offerings'>) =>
  plansOf(info).flatMap(({exitFunds}) => exitFunds);

export const exitLoadKey = (folioNumber: string, fundCode: string) => `${folioNumber}|${fundCode}`;

/** A folio often holds several funds of its house, each with its own exit load. */
export const exitLoadOf = (
  {exitLoad}: Pick<RebalanceInfo, 'exitLoad'>,
  {folioNumber, fundCode}: {folioNumber: string; fundCode: string},
): ExitLoadEntry | undefined => exitLoad[exitLoadKey(folioNumber, fundCode)] ?? exitLoad[folioNumber];
