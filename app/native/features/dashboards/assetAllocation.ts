import {baseColors} from '#/components/primary/vantile/baseColors';
import type {WealthRow} from '#/features/portfolio/wealth/udsRecords';
import {calculatePercentages, getAssetClassDetails, segregateAssets} from './insights/assetClasses';

const greatestFirst = (one: {amount: number}, other: {amount: number}) => other.amount - one.amount;

/** Drawn as a grey ring where there are no assets. The amount is too small to be listed. */
export const NO_ASSETS = {title: 'zeroState', amount: 0.1, color: baseColors.gray_lighter};

/** Each asset class in percent of the total. */
export function getShares(rows: readonly WealthRow[], total: number) {
  const shares = calculatePercentages(total > 0 ? rows : [], total)
    .filter(({percentage}) => percentage > 0)
    .map(({asset_class, percentage}) => ({...getAssetClassDetails(asset_class), amount: percentage}));
  return shares.length ? shares.sort(greatestFirst) : [NO_ASSETS];
}

/** For each asset class that is worth something, its parts in rupees. */
export const getBreakdown = (rows: readonly WealthRow[], field: 'product_group' | 'sub_asset_class') =>
  Object.entries(segregateAssets(rows, field))
    .map(([code, amounts]) => {
      const parts = Object.entries(amounts).map(([label, amount]) => ({label: label || 'Other', amount}));
      return {
        ...getAssetClassDetails(code),
        amount: parts.reduce((sum, {amount}) => sum + amount, 0),
        breakdown: parts.filter(({amount}) => amount).sort(greatestFirst),
      };
    })
    .filter(({amount}) => amount > 0)
    .sort(greatestFirst);
