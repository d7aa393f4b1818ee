import {formatDate} from '#/domain/dates';
import {
  EXTRA_COVER_FOR_INSURANCE,
  INCOME_MULTIPLIER_FOR_INSURANCE,
  INCOME_THRESHOLD_FOR_INSURANCE,
  MIN_AGE_FOR_INSURANCE,
} from '#/domain/numbers';
import type {Owner} from '../owner';
import type {InsuranceBody, InsuranceProfileBody} from './records';
import type {EpfFields, InsuranceState} from './slice';

type Answers = Pick<
  InsuranceState,
  'annualIncome' | 'age' | 'dependents' | 'dependentIncome' | 'activeContributor'
>;

const YEARLY_PREMIUM = 75;

export const getInsuredAmount = ({activeContributor, annualIncome}: Answers) =>
  activeContributor === 'no'
    ? 0
    : Math.min(Number(annualIncome) * INCOME_MULTIPLIER_FOR_INSURANCE, INCOME_THRESHOLD_FOR_INSURANCE) +
      EXTRA_COVER_FOR_INSURANCE;

export const isEpfComplete = ({annualIncome, age, dependents, dependentIncome, activeContributor}: Answers) =>
  !!annualIncome &&
  (Number(dependents) > 0 ? !!dependentIncome : !!dependents) &&
  !!activeContributor &&
  Number(age) >= MIN_AGE_FOR_INSURANCE;

export const hasEpfInput = ({annualIncome, age, dependents, activeContributor}: Answers) =>
  !!annualIncome || age !== '18' || dependents !== '0' || !!activeContributor;

const differs = (saved: string | undefined, held: string | undefined) =>
  Number(saved ?? 0) !== Number(held ?? 0);

export const isEpfChanged = (answers: Answers, saved?: EpfFields) =>
  !saved ||
  differs(saved.annual_income, answers.annualIncome) ||
  differs(saved.age, answers.age) ||
  differs(saved.dependents, answers.dependents) ||
  differs(saved.dependentIncome, answers.dependentIncome) ||
  saved.activeContributor !== answers.activeContributor;

export const profileBody = (answers: Answers, {leadID, member}: Owner): InsuranceProfileBody => ({
  data: {
    profile: {
      customer_id: `${leadID}-${member.id}`,
      pan_number: member.masked_pan ?? '',
      product: 'insurance',
      provider: 'external_insurance',
      date_of_birth: member.date_of_birth ?? '',
      annual_income: answers.annualIncome,
      current_age: answers.age,
      dependents_number: answers.dependents,
      dependents_income: Number(answers.dependents) ? answers.dependentIncome : '0',
      recommended_coverage: '0',
      recommended_installments: '0',
    },
  },
});

function termsOf(answers: Answers) {
  const today = formatDate(new Date(), 'YYYY-MM-DD') ?? '';
  return {
    insured_amount: getInsuredAmount(answers),
    start_date: today,
    maturity_date: today,
    premium_frequency: 'yearly',
    premium_amount: YEARLY_PREMIUM,
    premium_payment_date: today,
    premium_completion_date: today,
    premium_on_month_end: false,
    additional_params: {
      active_epf_contributor: answers.activeContributor,
      annual_income: Number(answers.annualIncome),
    },
  };
}

export const addEpfBody = (answers: Answers, {leadID, member}: Owner): InsuranceBody => ({
  external_insurance: {
    ...termsOf(answers),
    product_id: 'GOIEDLIFI',
    insurance_type: 'PF_LINKED_INSURANCE',
    pan_number: member.masked_pan ?? '',
    customer_id: leadID,
    investor_id: member.id,
  },
});

export const updateEpfBody = (answers: Answers, id: string, profile_id?: string): InsuranceBody => ({
  external_insurance: {...termsOf(answers), id, profile_id},
});
