import type {Fund} from './funds';

const title = (code: string) =>
  code
    .split('_')
    .map(word => (word === 'US' ? word : word[0] + word.slice(1).toLowerCase()))
    .join(' ')
    .replace('And', '&');

const days = Array.from({length: 28}, (_, index) => index + 1);

export const LARGEST_ORDER = 999_999_999;

/** A fund as orders and forms describe it. */
export const scheme = (fund: Fund) => ({
  id: fund.id,
  fund_id: fund.uuid,
  fund_uuid: fund.uuid,
  code: fund.code,
  name: fund.name,
  web_link: '',
  additional_investment_amount: fund.minimum,
  first_investment_amount: fund.minimum,
  investment_in_multiples_of: 100,
  asset_class: {name: title(fund.assetClass), code: fund.assetClass},
  sub_asset_class: {name: title(fund.subAssetClass), code: fund.subAssetClass},
  logo_url: logoOf(fund),
  taxability: fund.assetClass === 'EQUITY' || fund.assetClass === 'HYBRID' ? 'equity' : 'non_equity',
  amc_code: fund.house.code,
  min_sip_amount: fund.minimum,
  sip_allowed_dates: days,
  stp_allowed_dates: [1, 10, 20],
  max_sip_amount: LARGEST_ORDER.toFixed(1),
  sip_max_amount: LARGEST_ORDER,
  fund_level_recommendation: fund.rating,
  fund_type_id: fund.subAssetClass === 'TAX_SAVING' ? 3 : fund.assetClass === 'DEBT' ? 2 : 1,
  lumpsum_order_allowed: true,
  sip_order_allowed: true,
  sip_amount_multiple: 100,
  min_withdrawal_amount: '500.0',
  investable: isOpen(fund),
});

/** Every house has a small picture of its own. */
export const logoOf = ({house}: Fund) => `/cdn/houses/${house.slug}.png`;

/** The worst funds take no new money. */
export const isOpen = ({rating}: Fund) => rating > 1;

/** Funds below 4 stars are due for a change. */
export const isHealthy = ({rating}: Fund) => rating >= 4;
