import {baseColors} from '#/components/primary/vantile/baseColors';
import {changeUndescoreToWord, getPercentage} from '#/domain/utilities';
import {ASSET_CLASS_MAPPINGS, type AssetClassDetails} from '#/features/portfolio/insights/insightConstants';
import type {WealthConstraint} from '#/features/portfolio/wealth/aggregateWealth';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import type {WealthRow} from '#/features/portfolio/wealth/udsRecords';

const {MUTUAL_FUNDS} = INSTRUMENT_PRODUCT_GROUP;

/** What the wealth figures are asked for. */
export const FILTERS = {
  assetClass: {asset_class: true},
  assetClassWithProductGroup: {asset_class: true, product_group: true},
  assetClassWithMf: {asset_class: true, product_group: MUTUAL_FUNDS},
  assetClassWithMfSubClass: {asset_class: true, sub_asset_class: true, product_group: MUTUAL_FUNDS},
} satisfies Record<string, WealthConstraint>;

/** Amounts by asset class and label, which is made of the field's value. */
export function segregateAssets(rows: readonly WealthRow[], field: 'product_group' | 'sub_asset_class') {
  const classes: Record<string, Record<string, number>> = {};
  for (const row of rows) {
    const assetClass = row.asset_class ?? '';
    const label = changeUndescoreToWord(row[field]) ?? '';
    classes[assetClass] ??= {};
    classes[assetClass][label] = (classes[assetClass][label] ?? 0) + Number(row.current_value ?? 0);
  }
  return classes;
}

export const calculatePercentages = <Row extends Pick<WealthRow, 'current_value'>>(
  rows: readonly Row[],
  total: number | string,
) => rows.map(row => ({...row, percentage: getPercentage(row.current_value ?? 0, total, 1)}));

export const getAssetClassDetails = (assetClass: string | null | undefined): AssetClassDetails =>
  ASSET_CLASS_MAPPINGS[assetClass ?? ''] ?? {
    title: assetClass?.replaceAll('_', ' ') ?? '',
    description: '',
    color: baseColors.gray_600,
  };

/** The class to show first: equity, else the first one that is worth something. */
export function getAssetValue(rows: readonly WealthRow[]) {
  const owned = rows.filter(({current_value}) => Number(current_value) > 0);
  const row = owned.find(({asset_class}) => asset_class === 'EQUITY') ?? owned[0];
  return {assetName: row?.asset_class, assetValue: row?.current_value};
}
