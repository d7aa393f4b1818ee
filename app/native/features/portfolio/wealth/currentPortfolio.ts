import {roundOffByPrecision} from '#/domain/utilities';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from './aggregationKeys';
import {GS_PRODUCT_UDS, GS_PRODUCTS} from './schemeCodes';
import type {Amount, HoldingRow} from './udsRecords';

export type CurrentPortfolioEntry = {
  type: 'fixedDeposits' | 'stocks' | 'mutualFunds' | 'govtSchemes';
  /** Whole rupees. */
  amount: number;
  /** The yearly return, as a fraction. */
  return_rate: number;
};

// Expected returns, in percent a year
const MARKET_RATE = 10.2;
const PENSION_EQUITY_RATE = 10;
const PENSION_DEBT_RATE = 6;
const SCHEME_RATES: Record<string, number> = {
  [GS_PRODUCTS.EPF]: MARKET_RATE,
  [GS_PRODUCTS.PPF]: 7.1,
  [GS_PRODUCTS.GPF]: 7.1,
  [GS_PRODUCTS.SSY]: 7.6,
  [GS_PRODUCTS.SCSS]: 7.6,
  [GS_PRODUCTS.NSC]: 6.8,
  [GS_PRODUCT_UDS.NSC]: 6.8,
};
const PENSION_EQUITY = 'Scheme E - Equity';

/** Adds an entry to the list. */
function productLevelReturnRate(
  list: CurrentPortfolioEntry[],
  type: CurrentPortfolioEntry['type'],
  amount: Amount,
  ratePercent: Amount,
) {
  list.push({
    type,
    amount: Math.trunc(Number(amount ?? 0)),
    return_rate: roundOffByPrecision(Number(ratePercent) / 100, 6),
  });
}

/** What the holdings are expected to earn. Funds held through Kovantra are left out, as the service knows them. */
export function currentPortfolio(holdings?: readonly HoldingRow[] | null) {
  const list: CurrentPortfolioEntry[] = [];
  const add = (type: CurrentPortfolioEntry['type'], amount: Amount, ratePercent: Amount) =>
    productLevelReturnRate(list, type, amount, ratePercent);
  for (const {product_group, product, managed_by, current_value, annotations} of holdings ?? []) {
    switch (product_group) {
      case INSTRUMENT_PRODUCT_GROUP.BANK_ACCOUNTS:
        // Savings accounts have no rate, and are left out.
        if (annotations?.interest_rate) add('fixedDeposits', current_value, annotations.interest_rate);
        break;
      case INSTRUMENT_PRODUCT_GROUP.STOCKS:
        add('stocks', current_value, MARKET_RATE);
        break;
      case INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS:
        if (managed_by === MANAGED_BY.NON_KOVANTRA) add('mutualFunds', current_value, MARKET_RATE);
        break;
      case INSTRUMENT_PRODUCT_GROUP.GOVERNMENT_SAVINGS: {
        const rate = SCHEME_RATES[product ?? ''];
        if (rate) add('govtSchemes', current_value, rate);
        if (product === GS_PRODUCTS.NPS_ONE || product === GS_PRODUCTS.NPS_TWO)
          for (const share of annotations?.asset_allocation ?? []) {
            const isEquity = share.asset_class_name === PENSION_EQUITY;
            add('govtSchemes', share.current_value, isEquity ? PENSION_EQUITY_RATE : PENSION_DEBT_RATE);
          }
      }
    }
  }
  return list;
}
