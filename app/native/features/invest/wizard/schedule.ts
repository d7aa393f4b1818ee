import {indianClock} from '#/domain/indianTime';
import type {InvestmentInstructionForm} from '#/domain/instructionForm';
import {AUTODEBIT, IMMEDIATE, RECURRING} from '#/domain/investConstants';
import {getInvestmentInfo, type InvestmentDates} from '#/features/offerings/investmentDates';
import type {ScheduleChoice} from '../investMfSlice';
import type {WizardParams} from '../params';
import {isModification, isShortInvest} from './whatNext';

export const LAST_SIP_DAY = 28;
export const LARGEST_STEP_UP = 25;

/** When and how the money moves. The last step shows this record, and hands the same one to the payment. */
export type Schedule = InvestmentDates & {
  isSIP: boolean;
  paymentType: string;
  /** A SIP's first instalment comes before those on its day. */
  isFirstPaidToday: boolean;
  /** Whole percent. */
  stepUp: number;
};

type Circumstances = {params: WizardParams; isNseUser: boolean; isNSEorBSE: boolean};

export function scheduleOf(
  form: InvestmentInstructionForm,
  choice: ScheduleChoice,
  {params, isNseUser, isNSEorBSE}: Circumstances,
): Schedule {
  const {payment_type: usualPayment = AUTODEBIT, min_one_time_date: earliest} = form.instructionForm;
  const isToday = isNseUser || isShortInvest(params);

  if (form.instructionType !== RECURRING) {
    const paymentType = choice.oneTimePayment ?? (isModification(params) && !isToday ? AUTODEBIT : IMMEDIATE);
    const wanted = choice.oneTimeDate ?? form.date;
    const date = !wanted || (earliest && Date.parse(wanted) < Date.parse(earliest)) ? earliest : wanted;
    const {scheduleDate} = getInvestmentInfo(form, date, date, paymentType, isNSEorBSE);
    return {isSIP: false, paymentType, isFirstPaidToday: false, stepUp: 0, scheduleDate};
  }

  const isFromLink = params.source === 'deeplink';
  const hasDay = !isFromLink && (isModification(params) || isShortInvest(params));
  const givenDay = hasDay && form.date ? indianClock(form.date).date() : 1;
  const day = choice.sipDay ?? String(givenDay <= LAST_SIP_DAY ? givenDay : 1);
  const paymentType = isToday ? IMMEDIATE : usualPayment;
  const datesFor = (type: string) => getInvestmentInfo(form, day, undefined, type, isNSEorBSE);
  const dates = datesFor(paymentType);
  const percent = Math.min(Math.max(Math.round(form.annualIncrementRate * 100), 0), LARGEST_STEP_UP);
  return {
    ...dates,
    // Where the service names no earliest second instalment, that of any SIP holds.
    nextSIPDate: dates.nextSIPDate ?? datesFor(AUTODEBIT).nextSIPDate,
    isSIP: true,
    paymentType,
    isFirstPaidToday: paymentType === IMMEDIATE || isFromLink,
    stepUp: isNSEorBSE ? 0 : percent,
  };
}
