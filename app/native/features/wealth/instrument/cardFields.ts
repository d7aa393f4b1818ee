import {amountWithComma} from '#/domain/amounts';
import {DD_MMMM_YYYY, formatDate} from '#/domain/dates';
import {INSURANCE_NAME_LIMIT, INSURANCE_NAME_MAX_LENGTH} from '#/domain/numbers';
import {changeUndescoreToWord, roundOffByPrecision} from '#/domain/utilities';
import type {Question} from '#/features/member-assets/confirmRemoval';
import {InsuranceDeleteAlertData} from '#/features/member-assets/insurance/constants';
import {GOVT_SCHEME_DELETE_ALERT_DATA} from '#/features/member-assets/schemes/constants';
import {
  INSTRUMENT_PRODUCT_GROUP,
  INSURANCE_PRODUCT_GROUP,
  SOURCES,
} from '#/features/portfolio/wealth/aggregationKeys';
import type {Amount} from '#/features/portfolio/wealth/udsRecords';
import {classOf, type Holding, isLoan} from '../holdings/rows';

/** The details on a holding's card, in this order. The keys come from `cardKeyConstant`. */
export type CardData = Record<string, string | number>;

/** A row with the value false isn't shown. */
type Rows = Record<string, string | number | false | null | undefined>;

const {BANK_ACCOUNTS, GOVERNMENT_SAVINGS, MUTUAL_FUNDS, REAL_ESTATE, STOCKS} = INSTRUMENT_PRODUCT_GROUP;

const STOCK_SOURCES: Record<string, string> = {
  [SOURCES.CAS_STAOCK]: 'NSDL',
  [SOURCES.ZERODHA_STOCK]: 'Zerodha',
};

const LONG_DATE = 'D MMMM, YYYY';
const SHORT_DATE = 'DD MMM YYYY';

const rupees = (amount: Amount) =>
  amountWithComma(Number(amount ?? 0), {withSymbol: true, withSpace: true, precision: 0});

/** False if nothing was gained or lost. A loss of a few paise is shown as "₹ 0" and not as "- ₹ 0". */
function gain(amount: Amount) {
  const value = Number(amount ?? 0);
  const text = rupees(Math.abs(value));
  return !!value && (value < 0 && text !== rupees(0) ? `- ${text}` : text);
}

function toTwoDigits(rate: number) {
  const wholeDigits = rate ? Math.floor(Math.log10(Math.abs(rate))) + 1 : 1;
  return String(roundOffByPrecision(rate, Math.max(2 - wholeDigits, 0)));
}

function investmentRows(holding: Holding, group: string | null | undefined): Rows {
  const {maturity_amount, interest_rate, maturity_date} = holding.annotations ?? {};
  const stockSource = STOCK_SOURCES[holding.source ?? ''];
  const units = Number(holding.units);
  return {
    cost_value: !!holding.cost_value && rupees(holding.cost_value),
    maturity_amount: !!maturity_amount && rupees(maturity_amount),
    interest_rate: !!interest_rate && toTwoDigits(Number(interest_rate)),
    issuer_name: holding.issuer_name,
    total_gains: group !== GOVERNMENT_SAVINGS && gain(holding.total_gain_loss),
    unrealised_gain_loss:
      group !== GOVERNMENT_SAVINGS && group !== REAL_ESTATE && gain(holding.unrealised_gain_loss),
    units: units > 1 && amountWithComma(units, {withSpace: true, precision: stockSource ? 3 : 0}),
    xirr: Number(holding.xirr),
    instrument_id: holding.instrument_account_number,
    maturity_date: formatDate(maturity_date, DD_MMMM_YYYY),
    instrument_start_date:
      (group === MUTUAL_FUNDS || group === STOCKS) && formatDate(holding.instrument_start_date, LONG_DATE),
    record_date: formatDate(holding.record_date, LONG_DATE),
    source: stockSource,
  };
}

const loanRows = (loan: Holding): Rows => ({
  disbursed_amount: rupees(loan.disbursed_amount),
  emi_amount: rupees(loan.emi_amount),
  emi_frequency: changeUndescoreToWord(loan.emi_frequency) || '-',
  interest_rate: loan.interest_rate ? `${loan.interest_rate} %` : '-',
  start_date: formatDate(loan.start_date, SHORT_DATE) ?? '-',
  end_date: formatDate(loan.end_date, SHORT_DATE) ?? '-',
});

function insuranceRows(policy: Holding): Rows {
  const {premium_completion_date, premium_tenure, premium_till_maturity, recommended_riders} =
    policy.annotations ?? {};
  const name = policy.instrument_name || '-';
  return {
    instrument_name:
      name.length > INSURANCE_NAME_LIMIT ? `${name.slice(0, INSURANCE_NAME_MAX_LENGTH)}...` : name,
    premium_amount: rupees(policy.premium_amount),
    premium_frequency: changeUndescoreToWord(policy.premium_frequency) || '-',
    start_date: formatDate(policy.start_date, SHORT_DATE),
    maturity_date: formatDate(policy.maturity_date, SHORT_DATE),
    product: changeUndescoreToWord(policy.product),
    premium_completion_date: formatDate(premium_completion_date, SHORT_DATE),
    premium_tenure: !!premium_tenure && `${premium_tenure} ${Number(premium_tenure) > 1 ? 'Years' : 'Year'}`,
    premium_till_maturity: String(premium_till_maturity) === 'true' && 'Yes',
    ...Object.fromEntries(
      (recommended_riders ?? []).map(({rider, is_covered}) => [rider, is_covered ? 'Yes' : 'No']),
    ),
  };
}

const ROWS = {investment: investmentRows, loan: loanRows, insurance: insuranceRows};

/** Empty for a group that the app doesn't know. */
export function getCardFilterData(holding: Holding, group: string | null | undefined): CardData {
  const kind = classOf(group);
  if (kind === 'investment' && group && !Object.hasOwn(INSTRUMENT_PRODUCT_GROUP, group)) return {};
  return Object.fromEntries(
    Object.entries(ROWS[kind](holding, group)).filter(([, value]) => value),
  ) as CardData;
}

const DELETE_LOAN = {
  title: 'Delete Account?',
  message:
    'Your loan linked to this account will be removed from your Kovantra net worth.Do you want to continue?',
};

const DELETE_QUESTIONS: Record<string, Question> = {
  [REAL_ESTATE]: {
    title: 'Delete Property?',
    message:
      'Your real estate property will be removed from your Kovantra net worth. Do you want to continue?',
  },
  [GOVERNMENT_SAVINGS]: GOVT_SCHEME_DELETE_ALERT_DATA,
  [BANK_ACCOUNTS]: {
    title: 'Delete Account?',
    message:
      'Your fixed deposit linked to this account will be removed from your Kovantra total wealth.Do you want to continue?',
  },
  [INSURANCE_PRODUCT_GROUP.LIFE_INSURANCE]: InsuranceDeleteAlertData,
  [INSURANCE_PRODUCT_GROUP.PF_LINKED_INSURANCE]: InsuranceDeleteAlertData,
};

/** The question before deleting a holding; undefined if this group's holdings can't be deleted. */
export const getInfo = (group: string | null | undefined) =>
  isLoan(group) ? DELETE_LOAN : DELETE_QUESTIONS[group ?? ''];
