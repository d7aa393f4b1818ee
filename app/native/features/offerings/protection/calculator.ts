import {humanizeAmount} from '#/components/primary/vantile/helpers';
import {thinSpace} from '#/domain/offeringConstants';

export const fiveLakhAmount = 5_00_000;

export const FIVE_LAKHS = '5 L';
const TEN_LAKHS = '10 L';
export const FIVE_YEARS = '5 Years';
const TEN_YEARS = '10 Years';
export const AMOUNT_OPTIONS = [FIVE_LAKHS, TEN_LAKHS] as const;
export const YEAR_OPTIONS = [FIVE_YEARS, TEN_YEARS] as const;
export type AmountLabel = (typeof AMOUNT_OPTIONS)[number];
export type YearsLabel = (typeof YEAR_OPTIONS)[number];

const FD = 'fd';
const PPG = 'ppg';

export const RETURNS = {label: 'Returns', eventLabel: 'ppg vs fd gains'};
export const TAXES = {label: 'Taxes', eventLabel: 'ppg vs fd tax'};
export const FD_VS_PPG_TABS = [RETURNS, TAXES];

/** Rupees; what is deducted is negative. */
type Outcome = {
  invested: number;
  years: number;
  returns: number;
  net_gains: number;
  /** Tax deducted at source. */
  upfont_tax_loss: number;
  maturity_amount: number;
  withdrawal_tax: number;
  net_gains_percentage: string;
  total_tax: number;
};

type Comparison = {
  [FD]: Outcome & {expected_fd_rate: string};
  [PPG]: Outcome & {more_returns: string; less_taxes: string};
};

/** Published figures, each rounded by itself: they don't follow from one another. */
export const PPG_CALCULATOR: Record<`${AmountLabel}:${YearsLabel}`, Comparison> = {
  '5 L:5 Years': {
    [FD]: {
      invested: 5_00_000,
      years: 5,
      returns: 1_92_200,
      net_gains: 1_22_200,
      upfont_tax_loss: -20_000,
      maturity_amount: 1_81_000,
      withdrawal_tax: -38_500,
      net_gains_percentage: '24%',
      expected_fd_rate: '6.5%',
      total_tax: 59_000,
    },
    [PPG]: {
      invested: 5_00_000,
      years: 5,
      returns: 2_24_100,
      net_gains: 1_79_900,
      upfont_tax_loss: 0,
      maturity_amount: 2_24_100,
      withdrawal_tax: -44_200,
      net_gains_percentage: '36%',
      more_returns: '10%',
      less_taxes: '24%',
      total_tax: 44_200,
    },
  },
  '5 L:10 Years': {
    [FD]: {
      invested: 5_00_000,
      years: 10,
      returns: 4_47_000,
      net_gains: 3_07_000,
      upfont_tax_loss: -47_000,
      maturity_amount: 4_47_000,
      withdrawal_tax: -93_000,
      net_gains_percentage: '61%',
      expected_fd_rate: '6.5%',
      total_tax: 1_40_000,
    },
    [PPG]: {
      invested: 5_00_000,
      years: 10,
      returns: 7_32_700,
      net_gains: 5_65_000,
      upfont_tax_loss: 0,
      maturity_amount: 6_70_000,
      withdrawal_tax: -1_05_000,
      net_gains_percentage: '112%',
      more_returns: '35%',
      less_taxes: '25%',
      total_tax: 1_05_500,
    },
  },
  '10 L:5 Years': {
    [FD]: {
      invested: 10_00_000,
      years: 5,
      returns: 3_61_300,
      net_gains: 2_44_300,
      upfont_tax_loss: -39_000,
      maturity_amount: 3_61_000,
      withdrawal_tax: -78_000,
      net_gains_percentage: '24%',
      expected_fd_rate: '6.5%',
      total_tax: 1_17_000,
    },
    [PPG]: {
      invested: 10_00_000,
      years: 5,
      returns: 4_48_000,
      net_gains: 3_60_000,
      upfont_tax_loss: 0,
      maturity_amount: 4_48_000,
      withdrawal_tax: -88_000,
      net_gains_percentage: '36%',
      more_returns: '10%',
      less_taxes: '25%',
      total_tax: 88_000,
    },
  },
  '10 L:10 Years': {
    [FD]: {
      invested: 10_00_000,
      years: 10,
      returns: 8_93_400,
      net_gains: 6_13_900,
      upfont_tax_loss: -93_000,
      maturity_amount: 8_93_000,
      withdrawal_tax: -1_86_500,
      net_gains_percentage: '61%',
      expected_fd_rate: '6.5%',
      total_tax: 2_80_000,
    },
    [PPG]: {
      invested: 10_00_000,
      years: 10,
      returns: 14_65_400,
      net_gains: 12_90_700,
      upfont_tax_loss: 0,
      maturity_amount: 13_39_000,
      withdrawal_tax: -2_10_400,
      net_gains_percentage: '112%',
      more_returns: '35%',
      less_taxes: '25%',
      total_tax: 2_10_400,
    },
  },
};

/** "10 Years" is "10Y". */
export const yearsCode = (years: YearsLabel) => `${Number.parseInt(years, 10)}Y`;
export const amountCode = (amount: AmountLabel) => amount.replace(' ', '');

export const outcomeVerb = (isTaxTab: boolean) => (isTaxTab ? 'you will pay' : 'would yield');

/** Without the rupee sign, and without the decimals of a whole number: "20 K", but "38.50 K". */
export function displayHumanizedAmount(amount: number) {
  const {value, unit} = humanizeAmount(amount);
  const number = Number(value);
  return `${Number.isInteger(number) ? number : number.toFixed(2)}${thinSpace}${unit}`;
}
