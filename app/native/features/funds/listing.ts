import {ONETIME, RETURN_1Y_CAGR, RETURN_3Y_CAGR} from '#/domain/investConstants';
import type {RootState} from '#/state/store';
import type {FundRecord, FundSearchAnswer, ListedFund} from './records';

export const isOneTimeInstruction = (type: string | undefined) => type === ONETIME;

export const schemeIdOf = (fund: FundRecord) =>
  fund.ostra_fund_scheme?.fund_scheme_id ?? fund.ostra_fund_scheme_id;

export const logoOf = ({amc_icon, amc_logo}: Pick<FundRecord, 'amc_icon' | 'amc_logo'>) =>
  amc_icon || amc_logo;

export const percentText = (percent: number | null | undefined) =>
  percent ? `${Number(percent).toFixed(2)}%` : '-';

/** The return that stands for a fund: over three years, or over one while it is younger. */
export const headlineReturn = ({return_3year, return_1year}: FundRecord) =>
  return_3year
    ? {label: RETURN_3Y_CAGR, percent: return_3year}
    : {label: RETURN_1Y_CAGR, percent: return_1year ?? 0};

/** Frozen here, so that the store doesn't walk through every field of fifty large records. */
export const listedFunds = ({data}: FundSearchAnswer): ListedFund[] =>
  (data?.items ?? []).map(_source => Object.freeze({_source}));

/** The service's order can shift between two pages, which would bring a fund a second time. */
export function withNextPage(shown: ListedFund[], page: ListedFund[]) {
  const known = new Set(shown.map(({_source}) => _source.fund_id));
  return [...shown, ...page.filter(({_source}) => !_source.fund_id || !known.has(_source.fund_id))];
}

/** Whether an account's channel takes orders in a fund. */
export const isProviderAllowedToInvest = (
  providers: readonly string[] | undefined,
  {providerName}: Pick<RootState['user'], 'providerName'>,
) => !!providerName && !!providers?.includes(providerName.toUpperCase());

/** A fund under the names by which the invest wizard knows it. */
export const transformToV1 = (fund?: FundRecord | null) => ({
  id: fund?.ostra_fund_scheme_id,
  code: fund?.ostra_fund_scheme?.fund_scheme_code,
  amc_logo_url: fund?.amc_icon,
  amc_name: fund?.amc_name,
  asset_class: fund?.asset_class,
  asset_class_code: fund?.asset_class_code,
  sub_asset_class: fund?.sub_asset_class,
  sub_asset_class_code: fund?.sub_asset_class_code,
  latest_nav: fund?.nav,
  latest_nav_date: fund?.nav_date,
  return1d: fund?.return_1day,
  return1y: fund?.return_1year,
  return3m: fund?.return_3month,
  return3y: fund?.return_3year,
  return5y: fund?.return_5year,
  return6m: fund?.return_6month,
  return10y: fund?.return_10year,
  name: fund?.name,
  lumpsum_order_allowed: fund?.is_one_time_investment_allowed,
  sip_order_allowed: fund?.is_sip_allowed,
  slug: fund?.fund_slug,
  first_investment_amount: fund?.min_initial_investment_amount,
  sid_url: fund?.sid_url,
  sia_url: fund?.sia_url,
  portfolio_disclosure_url: fund?.portfolio_disclosure_url,
  kim_url: fund?.kim_url,
  factsheet_url: fund?.factsheet_url,
  investment_in_multiples_of: fund?.min_investment_multiples,
  max_sip_amount: fund?.sip?.monthly?.max_amount,
  min_sip_amount: fund?.sip?.monthly?.min_amount,
});

export type FundRecordV1 = ReturnType<typeof transformToV1>;
