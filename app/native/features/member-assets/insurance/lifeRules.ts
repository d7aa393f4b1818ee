import type {Dayjs} from 'dayjs';
import {readDate} from '#/domain/dates';
import {MAX_INSURANCE_COVER_AMOUNT} from '#/domain/numbers';
import {addYears} from '../addYears';
import type {Owner} from '../owner';
import {LIFE_INSURANCE_STEP} from './constants';
import type {InsuranceBody} from './records';
import type {InsuranceState, LifeInsuranceFields} from './slice';

/** The product id of a policy that isn't in the catalogue. */
const OTHERS = 'others';

export const isCoverTooHigh = ({lifeCoverAmount}: InsuranceState) =>
  Number(lifeCoverAmount) > MAX_INSURANCE_COVER_AMOUNT;

export const isPeriodReversed = ({policyStartDate, policyMaturityDate}: InsuranceState) =>
  !!policyMaturityDate && policyMaturityDate <= policyStartDate;

/** Whether the current step is complete. An update can be sent from either step, so it checks the main values of both. */
export function isStepComplete(form: InsuranceState) {
  const hasCover = Number(form.lifeCoverAmount) > 0 && !isCoverTooHigh(form);
  const hasPeriod = !!form.policyStartDate && !!form.policyMaturityDate && !isPeriodReversed(form);
  if (!hasCover || !hasPeriod) return false;
  return form.currentStep === LIFE_INSURANCE_STEP.INSURANCE_DETAILS
    ? !!form.selectedProductId && !!form.lifeInsuranceType && (!form.insuranceId || !!form.premiumAmount)
    : [form.premiumAmount, form.paymentTenure, form.premiumDueDate, form.policyFrequency].every(Boolean);
}

export const hasPolicyInput = (form: InsuranceState) =>
  form.currentStep !== LIFE_INSURANCE_STEP.INSURANCE_DETAILS ||
  [
    form.selectedInsuranceProvider.key,
    form.selectedProductId,
    form.lifeInsuranceType,
    form.lifeCoverAmount,
    form.policyStartDate,
    form.policyMaturityDate,
  ].some(Boolean);

const AMOUNTS = ['lifeCoverAmount', 'paymentTenure', 'premiumAmount'] as const;
const CHOICES = [
  // The insurer is an object that is created anew at each choice, so choosing the same one again counts as a change.
  'selectedInsuranceProvider',
  'selectedProductId',
  'lifeInsuranceType',
  'policyStartDate',
  'policyMaturityDate',
  'isCriticalIllness',
  'isAccidentalDisabilityRider',
  'isAccidentalCoverageRider',
  'policyFrequency',
  'premiumDueDate',
  'isDueOnEndMonth',
  'isTillMaturity',
] as const;

export const isPolicyChanged = (form: InsuranceState, saved?: LifeInsuranceFields) =>
  !saved ||
  AMOUNTS.some(field => Number(saved[field] ?? 0) !== Number(form[field] ?? 0)) ||
  CHOICES.some(field => (saved[field] || '') !== (form[field] || ''));

/** The next premium is due within a year, and before the policy matures, unless it has matured already. */
export function latestDueDate(today: Dayjs, maturityDate: string) {
  const [inAYear, maturity] = [today.add(1, 'year'), readDate(maturityDate)];
  if (maturity.isBefore(today)) return today;
  return maturity.isBefore(inAYear) ? maturity : inAYear;
}

const getPremiumCompletionDate = ({policyStartDate, paymentTenure}: InsuranceState) =>
  addYears(policyStartDate, Number(paymentTenure));

const termsOf = (form: InsuranceState) => ({
  insured_amount: Number(form.lifeCoverAmount),
  start_date: form.policyStartDate,
  maturity_date: form.policyMaturityDate,
  premium_frequency: form.policyFrequency,
  premium_amount: Number(form.premiumAmount),
  premium_payment_date: form.premiumDueDate,
  premium_completion_date: getPremiumCompletionDate(form),
  premium_on_month_end: form.isDueOnEndMonth,
  additional_params: {
    life_insurance_type: form.lifeInsuranceType,
    recommended_riders: {
      critical_illness: form.isCriticalIllness,
      accidental_coverage: form.isAccidentalCoverageRider,
      accidental_disability: form.isAccidentalDisabilityRider,
    },
    // Undefined for an insurer that isn't in the list, which keeps the saved one.
    insurer_id: Number(form.selectedInsuranceProvider.key) || undefined,
    premium_tenure: form.paymentTenure,
    premium_till_maturity: form.isTillMaturity,
    recommended_coverage: 0,
    all_premiums_paid: null,
  },
});

export function addPolicyBody(form: InsuranceState, {leadID, member}: Owner): InsuranceBody {
  const {key, title} = form.selectedInsuranceProvider;
  const isOther = form.selectedProductId === OTHERS;
  return {
    external_insurance: {
      ...termsOf(form),
      insurer_name: title,
      product_id: isOther ? `other_${key}` : form.selectedProductId,
      insurance_type: 'LIFE_INSURANCE',
      pan_number: member.masked_pan ?? '',
      customer_id: leadID,
      is_other_insurance: isOther,
      investor_id: member.id,
    },
  };
}

export const updatePolicyBody = (form: InsuranceState, id: string): InsuranceBody => ({
  external_insurance: {...termsOf(form), id},
});
