import type {Dayjs} from 'dayjs';
import {type DateLike, MONTH_NAMES_CHART, readDate} from '#/domain/dates';
import {indianClock, startOfIndianDay} from '#/domain/indianTime';
import type {FirstInstalmentDefaults, InvestmentInstructionForm} from '#/domain/instructionForm';
import {AUTODEBIT, ONETIME, RECURRING} from '#/domain/investConstants';

type MaybeDate = DateLike | null | undefined;

/** When the money of an investment moves. The dates are instants: show them with `formatInIndia`. */
export type InvestmentDates = {
  /** Of a one-time payment. */
  scheduleDate?: string;
  /** The day of the month. */
  sipDate?: string;
  /** The first instalment to be collected. */
  nextSIPDate?: string;
  /** The instalment after a first one that is paid now. */
  secondSIPDate?: string;
};

/** Days by which the exchanges' first instalment follows the mandate's earliest. */
const EXCHANGE_DAYS = 2;

const clockOf = (date: MaybeDate) => (date ? indianClock(date) : undefined);

/** The wanted day, moved on month by month until the service accepts it. None without a readable minimum. */
function getPossibleInvestmentDate(wanted: Dayjs | undefined, minimum: Dayjs | undefined) {
  if (!wanted?.isValid() || !minimum?.isValid()) return undefined;
  let candidate = wanted;
  while (candidate.diff(minimum, 'day') < 0) candidate = candidate.add(1, 'month');
  return candidate.format('ddd MMM DD YYYY HH:mm:ss [GMT+0530]');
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
    const {
      first_sip_installment_via_mandate_defaults: viaMandate,
      first_sip_installment_via_pg_defaults: viaGateway,
    } = instructionForm;
    const earliest = isNSEorBSE
      ? indianClock(viaMandate?.minimum_next_investment_date || undefined).add(EXCHANGE_DAYS, 'day')
      : clockOf(viaGateway?.minimum_next_investment_date);
    const wanted = sipDay ? indianClock().startOf('day').date(Number(sipDay)) : undefined;
    const secondSIPDate = getPossibleInvestmentDate(wanted, earliest);
    return {
      sipDate: sipDay ? String(sipDay) : undefined,
      nextSIPDate: isScheduled
        ? getPossibleInvestmentDate(wanted, clockOf(instructionForm.min_recurring_date))
        : secondSIPDate,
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

/** A SIP whose first instalment is paid now starts when the service says. Empty for an unreadable date. */
export function getInvestmentStartDate(
  isSip: boolean,
  paymentType: string | null | undefined,
  chosenDate: MaybeDate,
  firstInstalment: FirstInstalmentDefaults | null | undefined,
) {
  const isChosen = !isSip || paymentType?.toLowerCase() === AUTODEBIT;
  const start = readDate((isChosen ? chosenDate : firstInstalment?.start_date) ?? Date.now());
  return start.isValid() ? start.toISOString() : '';
}

/** For the leaf of a calendar: 5 and "JAN". */
export function getDayAndMonth(date: DateLike) {
  const clock = indianClock(date);
  return {day: clock.date(), month: MONTH_NAMES_CHART[clock.month()] ?? ''};
}
