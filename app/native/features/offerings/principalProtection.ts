import type {FundsSplitAnswer} from '#/domain/instructionForm';
import {PRINCIPAL_PROTECTION} from '#/domain/offeringConstants';
import {ASSET_HOST} from '#/services/config';

/** The plan for residents alone; its twin for the US follows the usual rules. */
export const isPPG = (code: string | null | undefined) => code === PRINCIPAL_PROTECTION;

const SPLIT_DATE = '2023-01-10T18:30:00Z';

const FUNDS = [
  {
    id: 10597,
    name: 'UTI Money Market Fund (G)',
    investment_in_multiples_of: 500,
    logo_url: `${ASSET_HOST}/assets/amc/icon/uti.png`,
    amc_code: 'UTI',
    fund_level_recommendation: 5,
    isin: 'INF789F01PX8',
  },
  {
    id: 23827,
    name: 'HDFC Money Market fund (G)',
    investment_in_multiples_of: 100,
    logo_url: `${ASSET_HOST}/assets/amc/icon/hdfc.png`,
    amc_code: '0C00009534',
    fund_level_recommendation: 4,
    isin: 'INF179KB1HR5',
  },
];

const schemeOf = (fund: (typeof FUNDS)[number]) => ({
  ...fund,
  code: String(fund.id),
  web_link: '',
  additional_investment_amount: 500,
  first_investment_amount: 500,
  taxability: 'non_equity',
  min_sip_amount: 5000,
  max_sip_amount: 999_999_999,
  lumpsum_order_allowed: true,
  sip_order_allowed: true,
  investable: true,
  invested: false,
  invested_in_other_offering: false,
  retain_top_ranked: false,
  asset_class: {name: 'Debt', code: 'DEBT'},
  sub_asset_class: {name: 'Money Market', code: 'money market'},
});

/** The service isn't asked for this plan's split: half goes into each of two money-market funds. */
export const generateFundSplitForPPG = (amount: number): FundsSplitAnswer => ({
  data: [
    {
      funds_splits: [
        {
          start_date: SPLIT_DATE,
          end_date: SPLIT_DATE,
          funds_split: FUNDS.map(fund => ({
            fund_scheme: schemeOf(fund),
            fund_split: {onetime: amount / 2, new_fund: true, min_investment: 500},
          })),
        },
      ],
      other_funds: [],
      offering: PRINCIPAL_PROTECTION,
    },
  ],
});
