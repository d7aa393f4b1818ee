import {fromIndianClock, indianClock} from '#/domain/indianTime';
import {canStepUp, type InvestmentInstructionForm} from '#/domain/instructionForm';
import {AUTODEBIT, IMMEDIATE, RECURRING} from '#/domain/investConstants';
import {getUsersAmountTotal} from '#/features/offerings/amounts';
import {getInvestmentInfo, type Schedule} from '#/features/offerings/investmentDates';
import type {ScheduleChoice} from '../investMfSlice';
import type {WizardParams} from '../params';
import {isModification, isShortInvest} from './whatNext';

export const LAST_SIP_DAY = 28;
export const LARGEST_STEP_UP = 25;

type Circumstances = {params: WizardParams; isNSEorBSE: boolean};

const instantOf = (date?: string) => date && new Date(date).toISOString();
const laterBy = (date: string, unit: 'month' | 'year') =>
  fromIndianClock(indianClock(date).add(1, unit)).toISOString();

/** Where the service names no earliest second instalment, it comes a month after the first. */
function withSecond(form: InvestmentInstructionForm): InvestmentInstructionForm {
  const {first_sip_installment_via_pg_defaults: given} = form.instructionForm;
  const minimum_next_investment_date = given?.minimum_next_investment_date || laterBy(form.loadedOn, 'month');
  const first_sip_installment_via_pg_defaults = {...given, minimum_next_investment_date};
  return {...form, instructionForm: {...form.instructionForm, first_sip_installment_via_pg_defaults}};
}

/**
 * A changed SIP goes on with its next instalment, so that no month is paid for twice, and a skipped one not at all. What falls
 * due today is still collected. Another day than the proposed one may come before that instalment, in the same month.
 */
function withNext(form: InvestmentInstructionForm, isProposedDay: boolean): InvestmentInstructionForm {
  const {min_recurring_date: earliest, last_transaction_date: known} = form.instructionForm;
  const instalment = known ? indianClock(known) : undefined;
  if (!earliest || !instalment?.isValid()) return form;
  const today = indianClock(form.loadedOn);
  let next = instalment;
  for (let months = 1; !next.isAfter(today, 'day'); months++) next = instalment.add(months, 'month');
  const start = fromIndianClock(isProposedDay ? next : next.startOf('month')).toISOString();
  const min_recurring_date = Date.parse(start) > Date.parse(earliest) ? start : earliest;
  return {...form, instructionForm: {...form.instructionForm, min_recurring_date}};
}

/** The SIP's own day, if every month has it. */
function usualDay({date, instructionForm}: InvestmentInstructionForm, params: WizardParams) {
  // The earliest day that the service takes may be later in the month; it moves the first instalment alone.
  const given = isModification(params) ? (instructionForm.last_transaction_date ?? date) : date;
  const hasDay = isModification(params) || isShortInvest(params);
  const day = hasDay && params.source !== 'deeplink' && given ? indianClock(given).date() : 1;
  return String(day <= LAST_SIP_DAY ? day : 1);
}

function oneTimeSchedule(
  form: InvestmentInstructionForm,
  choice: ScheduleChoice,
  {params, isNSEorBSE}: Circumstances,
): Schedule {
  const {min_one_time_date: earliest, last_transaction_date: due} = form.instructionForm;
  // What falls due today is still collected: with another day it would be paid twice.
  const isDebited = isModification(params) && !params.isUnpaid;
  const isTooLate = isDebited && !!due && !indianClock(due).isAfter(indianClock(form.loadedOn), 'day');
  const paymentType = choice.oneTimePayment ?? (isModification(params) ? AUTODEBIT : IMMEDIATE);
  const wanted = choice.oneTimeDate ?? form.date;
  const date = !wanted || (earliest && Date.parse(wanted) < Date.parse(earliest)) ? earliest : wanted;
  const isToday = paymentType !== AUTODEBIT;
  const dates = isTooLate ? undefined : getInvestmentInfo(form, date, date, paymentType, isNSEorBSE);
  return {
    today: form.loadedOn,
    isSIP: false,
    paymentType,
    isFirstPaidToday: false,
    stepUp: 0,
    keepsStepUpDay: false,
    scheduleDate: isToday ? form.loadedOn : instantOf(dates?.scheduleDate),
  };
}

export function scheduleOf(
  form: InvestmentInstructionForm,
  choice: ScheduleChoice,
  circumstances: Circumstances,
): Schedule {
  if (form.instructionType !== RECURRING) return oneTimeSchedule(form, choice, circumstances);

  const {params, isNSEorBSE} = circumstances;
  const record = form.instructionForm;
  // A running SIP stays with its mandate, and an exchange takes none that is paid by hand.
  const isByMandate = isModification(params) || isNSEorBSE;
  const paymentType = isByMandate
    ? AUTODEBIT
    : isShortInvest(params)
      ? IMMEDIATE
      : (record.payment_type ?? AUTODEBIT);
  const proposedDay = usualDay(form, params);
  const day = choice.sipDay ?? proposedDay;
  const running = withNext(withSecond(form), day === proposedDay);
  const dates = getInvestmentInfo(running, day, undefined, paymentType, isNSEorBSE);
  const nextSIPDate = instantOf(dates.nextSIPDate);

  const percent = Math.min(Math.max(Math.round(form.annualIncrementRate * 100), 0), LARGEST_STEP_UP);
  const stepUp = isNSEorBSE || !canStepUp(form) ? 0 : percent;
  const anniversary = indianClock(params.nextSipIncrementDate || undefined);
  // The amount on the screen is that of the next instalment. If that one falls due in the step-up's month or later, a new
  // year begins with it.
  const keepsStepUpDay =
    isModification(params) &&
    stepUp > 0 &&
    !!params.nextSipIncrementDate &&
    !!nextSIPDate &&
    anniversary.isAfter(indianClock(nextSIPDate).endOf('month')) &&
    getUsersAmountTotal(record.user_orders) === form.amount;
  return {
    today: form.loadedOn,
    sipDate: day,
    nextSIPDate,
    secondSIPDate: instantOf(dates.secondSIPDate),
    isSIP: true,
    paymentType,
    isFirstPaidToday: paymentType === IMMEDIATE,
    stepUp,
    keepsStepUpDay,
    stepUpFrom: keepsStepUpDay
      ? fromIndianClock(anniversary).toISOString()
      : nextSIPDate && laterBy(nextSIPDate, 'year'),
  };
}
