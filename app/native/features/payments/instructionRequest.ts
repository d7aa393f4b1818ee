import {canStepUp} from '#/domain/instructionForm';
import {CHANGE_PORTFOLIO, FREQUENCY_MONTHLY, FREQUENCY_ONETIME, RECURRING} from '#/domain/investConstants';
import {FUND_TYPES} from '#/domain/offeringConstants';
import {INVESTMENT_INSTRUCTION_TYPE} from './constants';
import {dueDatesOf} from './dueDates';
import type {PaymentForm, ScheduleEntry} from './paymentForm';
import type {OrderPassword} from './records';

export type InstructionInput = {
  investmentInstructionForm: PaymentForm;
  investor_id: string;
  /** Empty where there was no password step. */
  nominee_compliance_otp?: Partial<OrderPassword>;
  /** The id of the instruction that is changed; empty for a new one. */
  instructionId?: string;
  offeringTemplate?: string;
  isAllPayModeAllowed?: boolean;
  updateRecommendation?: boolean;
  isFinancialPlanInstruction?: boolean;
};

export type InstructionRequest = {
  investor_id: string;
  offering?: string;
  offering_template_code?: string;
  type: typeof INVESTMENT_INSTRUCTION_TYPE;
  /** Empty for a new one. */
  id: string;
  instruction: {
    nominee_compliance_otp: Partial<OrderPassword>;
    investment_otp: Partial<OrderPassword>;
    is_bse_sip: false;
    form_type?: string;
    installments?: number;
    start_date: string;
    sip_start_date?: string;
    payment_type: string;
    frequency: string;
    annual_investment_increment_rate: number;
    funds_splits: ScheduleEntry[];
    intent?: string;
    retain_stepup_date?: boolean;
  };
};

const instantOf = (date: string) => new Date(date).toISOString();

function datesOf(form: PaymentForm, isAllPayModeAllowed: boolean) {
  const due = dueDatesOf(form, form.paymentType, isAllPayModeAllowed);
  // The screen doesn't let anybody choose this way.
  if (!due) throw new Error('This way to pay doesn’t fit the chosen dates');
  const start_date = instantOf(due.start);
  return {
    start_date,
    ...(due.next && {sip_start_date: instantOf(due.next)}),
    funds_splits: (form.fundSplits ?? []).slice(0, 1).map(entry => ({...entry, start_date})),
  };
}

/** The body that creates an instruction, or changes one. */
export function buildInstructionRequest(input: InstructionInput): InstructionRequest {
  const {investmentInstructionForm: form, nominee_compliance_otp: password, instructionId = ''} = input;
  const {annualIncrementRate = 0, offeringCode} = form;
  const isSip = form.instructionType === RECURRING;
  const intent = input.isFinancialPlanInstruction
    ? FUND_TYPES.FINANCIAL_PLAN
    : input.updateRecommendation && CHANGE_PORTFOLIO;
  return {
    investor_id: input.investor_id,
    offering: offeringCode,
    offering_template_code: input.offeringTemplate || offeringCode,
    type: INVESTMENT_INSTRUCTION_TYPE,
    id: instructionId,
    instruction: {
      nominee_compliance_otp: {...password},
      investment_otp: {...password},
      is_bse_sip: false,
      form_type: form.formType,
      installments: isSip ? form.duration : 1,
      payment_type: form.paymentType.toLowerCase(),
      frequency: isSip ? FREQUENCY_MONTHLY : FREQUENCY_ONETIME,
      annual_investment_increment_rate: canStepUp(form) ? annualIncrementRate : 0,
      ...datesOf(form, !!input.isAllPayModeAllowed),
      ...(intent && {intent}),
      ...(!!instructionId && {retain_stepup_date: isSip && !!form.retain_stepup_date}),
    },
  };
}
