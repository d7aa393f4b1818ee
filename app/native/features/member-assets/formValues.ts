import dayjs from 'dayjs';
import {DD_MMM_YYYY, formatDate, getFormattedDate} from '#/domain/dates';
import type {
  Amount,
  HoldingRow,
  InsurancePolicyRow,
  LiabilityAccountRow,
} from '#/features/portfolio/wealth/udsRecords';
import type {RootState} from '#/state/store';
import {LIFE_INSURANCE_MAPPING} from './insurance/constants';

// The values with which the forms open when a record is changed

type Day = string | null | undefined;

export const PROPERTY_DATE_FORMAT = 'DD MMM YYYY';

/** The service sends "5000.0000" for what was typed as 5000. */
export const asTyped = (amount: Amount) => (amount || amount === 0 ? String(Number(amount)) : '');
const wholeRupees = (amount: Amount) => asTyped(amount) && String(Math.round(Number(amount)));
export const wholeYears = (start: Day, end: Day) =>
  start && end ? String(dayjs(end).diff(start, 'year')) : '';

export const propertyValues = (row: HoldingRow) => ({
  propertyName: row.instrument_name ?? '',
  purchasePrice: wholeRupees(row.cost_value),
  currentValue: wholeRupees(row.current_value),
  purchaseYear: formatDate(row.instrument_start_date, 'YYYY') ?? '',
  propertyId: row.instrument_id ?? null,
  lastUpdatedDate: formatDate(row.record_date?.slice(0, 10), PROPERTY_DATE_FORMAT) ?? '',
});

export const loanValues = (row: LiabilityAccountRow) => ({
  loanProvider: row.name ?? '',
  loanAmount: asTyped(row.disbursed_amount),
  liabilityType: row.product?.toLowerCase() ?? '',
  startDate: getFormattedDate(row.start_date),
  endDate: getFormattedDate(row.end_date),
  emiAmount: asTyped(row.emi_amount) || '0',
  interestRate: asTyped(row.interest_rate) || '0',
  lastUpdatedDate: formatDate(row.record_date, DD_MMM_YYYY) ?? '',
  loanDuration: wholeYears(row.start_date, row.end_date),
});

const profileOf = ({insurance}: RootState, row: InsurancePolicyRow) =>
  insurance.insuranceProfile?.data?.profiles?.find(({investor_id}) => investor_id === row.member_id);

function profileValues(state: RootState, row: InsurancePolicyRow) {
  const fields = profileOf(state, row)?.fields;
  return {
    annual_income: fields?.annual_income?.value ?? '',
    age: fields?.current_age?.value ?? '',
    dependentIncome: fields?.dependents_income?.value ?? '',
    dependents: fields?.dependents_number?.value ?? '',
    lastUpdatedDate: formatDate(row.record_date, DD_MMM_YYYY) ?? '',
  };
}

export const epfValues = (state: RootState, row: InsurancePolicyRow) => ({
  ...profileValues(state, row),
  activeContributor: Number(row.cover_amount) === 0 ? 'no' : 'yes',
  profileId: profileOf(state, row)?.id,
});

export const insurerOf = ({insurance}: RootState, row: InsurancePolicyRow) =>
  insurance.insuranceProviders.find(({insurer_name}) => insurer_name === row.insurer_name);

export function lifeValues(state: RootState, row: InsurancePolicyRow) {
  const insurer = insurerOf(state, row);
  const isCovered = (name: string) =>
    row.annotations?.recommended_riders?.find(({rider}) => rider === name)?.is_covered ?? false;
  const due = row.premium_payment_date;
  return {
    ...profileValues(state, row),
    selectedInsuranceProvider: {
      key: String(insurer?.insurer_id ?? ''),
      label: row.insurer_name ?? '',
      title: row.insurer_name ?? '',
    },
    // A policy that isn't in the catalogue has an id that begins with "other_".
    selectedProductId: row.instrument_id?.startsWith('other_') ? 'others' : (row.instrument_id ?? ''),
    lifeInsuranceType: LIFE_INSURANCE_MAPPING[row.product ?? ''] ?? '',
    lifeCoverAmount: asTyped(row.cover_amount),
    policyStartDate: row.start_date ?? '',
    policyMaturityDate: row.maturity_date ?? '',
    isCriticalIllness: isCovered('critical_illness'),
    isAccidentalDisabilityRider: isCovered('accidental_disability'),
    isAccidentalCoverageRider: isCovered('accidental_coverage'),
    policyFrequency: row.premium_frequency?.toLowerCase() ?? '',
    premiumDueDate: due ?? '',
    paymentTenure: asTyped(row.annotations?.premium_tenure),
    premiumAmount: asTyped(row.premium_amount),
    isDueOnEndMonth: !!due && dayjs(due).date() === dayjs(due).daysInMonth(),
    isTillMaturity: String(row.annotations?.premium_till_maturity) === 'true',
    maxTenure: wholeYears(row.start_date, row.maturity_date),
  };
}
