import {fromIndianClock, indianClock} from '#/domain/indianTime';
import {
  buildFundSplit,
  type FirstInstalmentDefaults,
  type InvestmentInstructionForm,
  stepUpRateOf,
} from '#/domain/instructionForm';
import {IMMEDIATE, ONETIME, RECURRING} from '#/domain/investConstants';
import {getUsersAmountTotal} from '#/features/offerings/amounts';
import {getInvestmentStartDate} from '#/features/offerings/investmentDates';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';

export type ScheduleEntry = {
  start_date: string;
  amount: number;
  funds_split: {fund_scheme: number; amount: number}[];
  end_date: string;
};

/** What the investor has chosen, as the payment screens need it. Paying for a transaction needs the first three alone. */
export type PaymentForm = {
  /** Rupees, of one instalment if there are several. */
  amount: number;
  /** "IMMEDIATE" or "automatic"; it follows the way to pay that is chosen. */
  paymentType: string;
  /** "recurring" or "onetime". */
  instructionType: string;
  offeringCode?: string;
  /** The payment type with which the invest wizard handed over. */
  initialPaymentType?: string;
  formType?: string;
  /** The day of a one-time investment, or of a SIP's next instalment. */
  sipDate?: string;
  secondSipDate?: string;
  /** Months. */
  duration?: number;
  /** A fraction. */
  annualIncrementRate?: number;
  firstSipViaPgDetail?: FirstInstalmentDefaults;
  fundSplits?: ScheduleEntry[];
  minOneTimeScheduleDate?: string;
  /** A changed SIP goes on stepping up on its old anniversary. */
  retain_stepup_date?: boolean;
};

function buildInvestmentSchedule(form: InvestmentInstructionForm): ScheduleEntry[] {
  const {instructionType, paymentType, sipDate, firstSipViaPgDetail, amount} = form;
  const start_date = getInvestmentStartDate(
    instructionType === RECURRING,
    paymentType,
    sipDate,
    firstSipViaPgDetail,
  );
  // Keys that are whole numbers come in rising order.
  const funds_split = Object.entries(buildFundSplit(form)).map(([id, share]) => ({
    fund_scheme: Number.parseInt(id, 10),
    amount: Number(share),
  }));
  const end_date = fromIndianClock(indianClock(start_date).add(11, 'month')).toJSON();
  return [{start_date, amount, funds_split, end_date}];
}

export function initPaymentData(form: InvestmentInstructionForm): PaymentForm {
  const {amount, instructionForm} = form;
  const annualIncrementRate = stepUpRateOf(form);
  return {
    amount,
    offeringCode: form.fundType,
    paymentType: form.paymentType,
    initialPaymentType: form.initialPaymentType,
    formType: form.formType,
    sipDate: form.sipDate,
    secondSipDate: form.secondSipDate,
    duration: form.duration,
    instructionType: form.instructionType,
    annualIncrementRate,
    firstSipViaPgDetail: form.firstSipViaPgDetail,
    fundSplits: buildInvestmentSchedule(form),
    minOneTimeScheduleDate: instructionForm.min_one_time_date,
    retain_stepup_date:
      getUsersAmountTotal(instructionForm.user_orders) === amount && annualIncrementRate > 0,
  };
}

/** Pays now for a transaction that was to be paid later, or failed. */
export const createInstructionForm = ({amount, instruction_type}: TransactionRecord): PaymentForm => ({
  amount: Number(amount),
  paymentType: IMMEDIATE,
  instructionType: instruction_type === 'One Time' ? ONETIME : RECURRING,
});
