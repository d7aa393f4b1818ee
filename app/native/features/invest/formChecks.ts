import type {FundEntry, InvestmentInstructionForm} from '#/domain/instructionForm';
import {MORE_OPTIONS, RECURRING} from '#/domain/investConstants';
import {isPPG} from '#/features/offerings/principalProtection';
import {type Constraints, customValidate} from '#/features/registration/customValidate';

type Form = InvestmentInstructionForm;

const LARGEST_AMOUNT = 10_000_000;
const PRINCIPAL_PROTECTION = {least: 500_000, step: 100_000};
const DIRECT_SIP_MONTHS = 12;

const isNewFund = ({instructionForm}: Form, id: number) =>
  !!instructionForm.new_funds?.some(
    ({fund_scheme, fund_split, type}) =>
      fund_scheme?.id === id && (fund_split ? fund_split.new_fund : type === 'Modify'),
  );

/** Whether a SIP opens a folio with less than the fund asks for as a first purchase. */
const isDirectSip = (form: Form) =>
  form.instructionType === RECURRING &&
  form.funds.some(fund => isNewFund(form, fund.id) && fund.amount < (fund.first_investment_amount ?? 0));

function leastAmount(form: Form) {
  const {instructionForm: record, customFundSelection} = form;
  if (form.instructionType === RECURRING) return record.min_recurring_amount;
  if (isPPG(record.fund_type)) return PRINCIPAL_PROTECTION.least;
  if (form.formType !== MORE_OPTIONS || !customFundSelection.length) return record.min_one_time_amount;
  const leastOf = (fund: FundEntry) =>
    (isNewFund(form, fund.id) ? fund.first_investment_amount : fund.additional_investment_amount) ?? 0;
  return customFundSelection.reduce((sum, fund) => sum + leastOf(fund), 0);
}

const wholeAmount = (least: number | undefined, most: number, step?: number): Constraints[string] => ({
  numericality: {onlyInteger: true, greaterThanOrEqualTo: least, lessThanOrEqualTo: most},
  custom: step ? {multipleOf: step} : undefined,
});

/** The messages of "amount" and "duration", first rule first; an empty record when all is well. */
function validate(form: Form) {
  const {instructionForm: record, amount, duration} = form;
  const step = isPPG(record.fund_type) ? PRINCIPAL_PROTECTION.step : record.min_multiples_of_amount;
  const months = {onlyInteger: true, greaterThanOrEqualTo: isDirectSip(form) ? DIRECT_SIP_MONTHS : 1};
  return customValidate(
    {amount, duration},
    {
      amount: {presence: {}, ...wholeAmount(leastAmount(form), LARGEST_AMOUNT, step)},
      ...(form.instructionType === RECURRING && {duration: {presence: {}, numericality: months}}),
    },
  );
}

export const getErrorMessage = (form: Form, field: 'amount' | 'duration') => validate(form)[field]?.[0];

/** The amount needn't be a multiple of the step: the recommendation rounds it. */
export const isAmountInRange = (form: Form) =>
  form.amount >= (leastAmount(form) ?? 1) && form.amount <= LARGEST_AMOUNT;

/** What is wrong with an amount for one fund, or "". Without an amount the fund's own is tested. */
export function getFundAmountError({instructionType}: Form, fund: FundEntry, amount?: number) {
  const isSip = instructionType === RECURRING;
  const least = isSip
    ? fund.min_sip_amount || fund.sip_min_amount || 0
    : fund.min_investment || fund.first_investment_amount;
  const limit = (isSip && Number(fund.sip_max_amount || fund.max_sip_amount)) || LARGEST_AMOUNT;
  const most = Math.min(limit, LARGEST_AMOUNT);
  const rules = wholeAmount(Number(least), most, Number(fund.investment_in_multiples_of));
  return customValidate({amount: amount || fund.amount}, {amount: rules}).amount?.[0] ?? '';
}
