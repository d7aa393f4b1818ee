import type {Dayjs} from 'dayjs';
import {type DateLike, MONTH_NAMES_CHART} from '#/domain/dates';
import {indianClock, startOfIndianDay} from '#/domain/indianTime';
import type {InstructionRecord, InvestmentInstructionForm} from '#/domain/instructionForm';
import {AUTODEBIT, ONETIME, RECURRING} from '#/domain/investConstants';

type MaybeDate = DateLike | null | undefined;

/** When the money of an investment moves. The dates are instants: show them with `formatInIndia`. */
export type InvestmentDates = {
  /** The day of a one-time payment. */
  scheduleDate?: string;
  /** The day of the month. */
  sipDate?: string;
  /** The first instalment to be collected. */
  nextSIPDate?: string;
  /** The instalment after a first one that is paid now. */
  secondSIPDate?: string;
};

/**
 * When and how the money moves. The last step shows this record, the payment offers its ways by it, and the order is sent
 * with it: no date is worked out a second time.
 */
export type Schedule = InvestmentDates & {
  /** The day on which the service was asked for its earliest dates, and on which they hold. */
  today: string;
  isSIP: boolean;
  paymentType: string;
  /** A SIP's first instalment is paid today, and the others on the SIP's day. */
  isFirstPaidToday: boolean;
  /** Whole percent. */
  stepUp: number;
  /** A changed SIP goes on stepping up on its old anniversary. */
  keepsStepUpDay: boolean;
  stepUpFrom?: string;
};

/** The day for which dates were shown is over in India: some may have passed, and the bank needs its notice anew. */
export const isOutdated = (today?: string) => !!today && Date.parse(today) !== startOfIndianDay().valueOf();

/** Days by which the exchanges' first instalment follows the mandate's earliest. */
const EXCHANGE_DAYS = 2;

const clockOf = (date: MaybeDate) => (date ? indianClock(date) : undefined);
const laterOf = (one: Dayjs, other: Dayjs) => (one.isAfter(other) ? one : other);

/** The wanted day, moved on month by month until the service accepts it. None without a readable minimum. */
function getPossibleInvestmentDate(wanted: Dayjs | undefined, minimum: Dayjs | undefined) {
  if (!wanted?.isValid() || !minimum?.isValid()) return undefined;
  let candidate = wanted;
  while (candidate.diff(minimum, 'day') < 0) candidate = candidate.add(1, 'month');
  return candidate.format('ddd MMM DD YYYY HH:mm:ss [GMT+0530]');
}

/** A SIP isn't debited on the day for which its first instalment is paid by hand. Late in the day that is tomorrow. */
function earliestSecond({first_sip_installment_via_pg_defaults: viaGateway}: InstructionRecord) {
  const earliest = clockOf(viaGateway?.minimum_next_investment_date);
  const first = laterOf(indianClock(viaGateway?.start_date || undefined), indianClock());
  return earliest && laterOf(earliest, first.startOf('day').add(1, 'day'));
}

export function getInvestmentInfo(
  {instructionType, instructionForm}: Pick<InvestmentInstructionForm, 'instructionType' | 'instructionForm'>,
  sipDay: MaybeDate,
  oneTimeDate: MaybeDate,
  paymentType: string | undefined,
  isNSEorBSE: boolean,
): InvestmentDates {
  const isScheduled = paymentType === AUTODEBIT;

  if (instructionType === RECURRING) {
    const viaMandate = instructionForm.first_sip_installment_via_mandate_defaults;
    const earliest = isNSEorBSE
      ? indianClock(viaMandate?.minimum_next_investment_date || undefined).add(EXCHANGE_DAYS, 'day')
      : earliestSecond(instructionForm);
    const from = (minimum: Dayjs | undefined) =>
      getPossibleInvestmentDate(sipDay ? minimum?.startOf('month').date(Number(sipDay)) : undefined, minimum);
    const secondSIPDate = from(earliest);
    return {
      sipDate: sipDay ? String(sipDay) : undefined,
      nextSIPDate: isScheduled ? from(clockOf(instructionForm.min_recurring_date)) : secondSIPDate,
      secondSIPDate,
    };
  }

  const day = clockOf(sipDay)?.date();
  const sipDate = day ? String(day) : undefined;
  if (instructionType !== ONETIME) return {sipDate};
  return {
    sipDate,
    scheduleDate: isScheduled
      ? getPossibleInvestmentDate(clockOf(oneTimeDate), clockOf(instructionForm.min_one_time_date))
      : startOfIndianDay().toISOString(),
  };
}

/** For the leaf of a calendar: 5 and "JAN". */
export function getDayAndMonth(date: DateLike) {
  const clock = indianClock(date);
  return {day: clock.date(), month: MONTH_NAMES_CHART[clock.month()] ?? ''};
}
