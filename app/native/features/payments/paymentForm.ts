import {fromIndianClock, indianClock} from '#/domain/indianTime';
import {
  buildFundSplit,
  type FirstInstalmentDefaults,
  type InvestmentInstructionForm,
} from '#/domain/instructionForm';
import {IMMEDIATE, ONETIME, RECURRING} from '#/domain/investConstants';
import type {Schedule} from '#/features/offerings/investmentDates';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {dueDatesOf} from './dueDates';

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
  /** The day for which these dates were worked out. They hold on that day alone. */
  today?: string;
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

function buildInvestmentSchedule(form: InvestmentInstructionForm, start_date: string): ScheduleEntry[] {
  // Keys that are whole numbers come in rising order.
  const funds_split = Object.entries(buildFundSplit(form)).map(([id, share]) => ({
    fund_scheme: Number.parseInt(id, 10),
    amount: Number(share),
  }));
  const end_date = fromIndianClock(indianClock(start_date).add(11, 'month')).toJSON();
  return [{start_date, amount: form.amount, funds_split, end_date}];
}

/** The dates are those of the schedule that the last step has shown. */
export function initPaymentData(form: InvestmentInstructionForm, schedule: Schedule): PaymentForm {
  const {paymentType} = schedule;
  const data = {
    amount: form.amount,
    offeringCode: form.fundType,
    paymentType,
    initialPaymentType: paymentType,
    formType: form.formType,
    today: schedule.today,
    sipDate: schedule.isSIP ? schedule.nextSIPDate : schedule.scheduleDate,
    secondSipDate: schedule.secondSIPDate,
    duration: form.duration,
    instructionType: form.instructionType,
    annualIncrementRate: schedule.stepUp / 100,
    firstSipViaPgDetail: form.instructionForm.first_sip_installment_via_pg_defaults,
    minOneTimeScheduleDate: form.instructionForm.min_one_time_date,
    retain_stepup_date: schedule.keepsStepUpDay,
  };
  const {start = schedule.today} = dueDatesOf(data, paymentType, true) ?? {};
  return {...data, fundSplits: buildInvestmentSchedule(form, start)};
}

/** Pays now for a transaction that was to be paid later, or failed. */
export const createInstructionForm = ({amount, instruction_type}: TransactionRecord): PaymentForm => ({
  amount: Number(amount),
  paymentType: IMMEDIATE,
  instructionType: instruction_type === 'One Time' ? ONETIME : RECURRING,
});
