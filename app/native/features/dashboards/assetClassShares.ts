import {wealthRows} from '#/features/portfolio/wealth/aggregateWealth';

/** The shares of equity, debt and gold in what the family owns besides real estate, in whole percent. */
export function getAssetClassPercentages() {
  const rows = wealthRows({asset_class: true});
  const sum = (counts: (assetClass: unknown) => boolean) =>
    rows
      .filter(({asset_class}) => counts(asset_class))
      .reduce((total, {current_value}) => total + Number(current_value), 0) || 0;
  const total = sum(assetClass => assetClass !== 'REAL_ESTATE') || 1;
  const share = (wanted: string) => Math.round((sum(assetClass => assetClass === wanted) / total) * 100);
  return {
    equityPercent: share('EQUITY'),
    equityDebt: share('DEBT'),
    equityGold: share('PRECIOUS_METALS'),
  };
}
