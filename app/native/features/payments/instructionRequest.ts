import {startOfIndianDay} from '#/domain/indianTime';
import {
  AUTODEBIT,
  CHANGE_PORTFOLIO,
  FREQUENCY_MONTHLY,
  FREQUENCY_ONETIME,
  IMMEDIATE,
  RECURRING,
} from '#/domain/investConstants';
import {FUND_TYPES} from '#/domain/offeringConstants';
import {getInvestmentStartDate} from '#/features/offerings/investmentDates';
import {INVEST_DURATION, INVESTMENT_INSTRUCTION_TYPE} from './constants';
import type {PaymentForm, ScheduleEntry} from './paymentForm';
import type {OrderPassword} from './records';

export type InstructionInput = {
  investmentInstructionForm: PaymentForm;
  investor_id: string;
  /** Empty where there was no password step. */
  nominee_compliance_otp?: Partial<OrderPassword>;
  /** Of the instruction that is changed. */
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

const isAutomatic = (paymentType?: string) => paymentType?.toLowerCase() === AUTODEBIT;

/** A missing date is this moment. */
const instantOf = (date?: string | Date) => getInvestmentStartDate(false, undefined, date, undefined);

/** Where every way to pay is offered, the one that is chosen may move the day. */
function scheduleDateOf(form: PaymentForm, isAllPayModeAllowed: boolean) {
  const {instructionType, initialPaymentType, paymentType, sipDate} = form;
  if (!isAllPayModeAllowed) return sipDate;
  if (instructionType === RECURRING)
    return paymentType === IMMEDIATE ? form.firstSipViaPgDetail?.start_date : sipDate;
  if (!initialPaymentType) return sipDate;
  if (!isAutomatic(paymentType)) return startOfIndianDay();
  return isAutomatic(initialPaymentType) ? sipDate : form.minOneTimeScheduleDate;
}

function datesOf(form: PaymentForm, isAllPayModeAllowed: boolean) {
  const {paymentType, initialPaymentType, fundSplits = []} = form;
  const isSip = form.instructionType === RECURRING;
  const date = instantOf(scheduleDateOf(form, isAllPayModeAllowed));
  const isMoved = isAllPayModeAllowed && !(isAutomatic(initialPaymentType) && isAutomatic(paymentType));
  return {
    start_date: getInvestmentStartDate(isSip, paymentType, date, form.firstSipViaPgDetail),
    ...(isSip &&
      !isAutomatic(paymentType) && {
        sip_start_date: isAllPayModeAllowed ? instantOf(form.secondSipDate) : date,
      }),
    funds_splits: fundSplits.slice(0, 1).map(entry => (isMoved ? {...entry, start_date: date} : entry)),
  };
}

/** The body that creates an instruction, or changes one. */
export function buildInstructionRequest(input: InstructionInput): InstructionRequest {
  const {investmentInstructionForm: form, nominee_compliance_otp: password, instructionId = ''} = input;
  const {duration = 0, annualIncrementRate = 0, offeringCode} = form;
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
      annual_investment_increment_rate: isSip && duration > INVEST_DURATION ? annualIncrementRate : 0,
      ...datesOf(form, !!input.isAllPayModeAllowed),
      ...(intent && {intent}),
      ...(!!instructionId && {retain_stepup_date: isSip && !!form.retain_stepup_date}),
    },
  };
}
