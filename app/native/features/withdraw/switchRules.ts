import type {Dayjs} from 'dayjs';
import {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {fromIndianClock, indianClock} from '#/domain/indianTime';
import type {FundRecord, ListedFund} from '#/features/funds/records';
import {STP_OR_SWP_MONTHLY_DAYS, WHITELISTED_PLANS_FOR_STP, WHITELISTED_PLANS_FOR_SWITCH} from './constants';
import type {SwitchStartDate} from './records';

const {SWITCH, STP, SWP} = WITHDRAW_INTENT_TYPE;

/** The money goes into another fund, not to the bank. */
export const isTransfer = (intent: string) => intent === SWITCH || intent === STP;

export function getWhitelistedPlans(templateCode: string | undefined, intent: string) {
  const plans = intent === SWITCH ? WHITELISTED_PLANS_FOR_SWITCH : WHITELISTED_PLANS_FOR_STP;
  return Object.values(plans).includes(templateCode ?? '');
}

export const getSelectedFundDetails = (
  hits: readonly ListedFund[] | null | undefined,
  fundId: string | undefined,
) => hits?.find(({_source}) => _source.fund_id === fundId)?._source;

const TIME_UNITS: Partial<Record<string, string>> = {weekly: 'weeks', monthly: 'months', yearly: 'years'};

export function getTimeUnitForFrequencyDescription(installments: number, frequency: string) {
  const unit = TIME_UNITS[frequency.toLowerCase()];
  return unit ? `for ${installments} ${unit}` : '';
}

type EligibilityVerdict = {isEligible: boolean; disabledReason: string};

type Candidate = {
  selectedFund: FundRecord | undefined;
  instructionType: string;
  frequency: string;
  installments: number;
  day: string;
  /** Rupees held in the fund that pays. */
  availableWithdrawAmount?: number;
  isFundAlreadyAdded?: boolean;
  switchFromFundId?: string;
};

export function isFundEligibleForSWPOrSTP(candidate: Candidate): EligibilityVerdict {
  const disabledReason = objectionTo(candidate);
  return {isEligible: !disabledReason, disabledReason};
}

function objectionTo({selectedFund: fund, instructionType: name, installments, day, ...asked}: Candidate) {
  if (asked.isFundAlreadyAdded) return 'This fund already added to the cart';
  if (asked.switchFromFundId && asked.switchFromFundId === fund?.fund_id)
    return 'This fund has been selected for the transfer from';
  if (name !== STP && name !== SWP) return '';
  if (!(name === STP ? fund?.is_stp_allowed : fund?.is_swp_allowed))
    return `${name} is not allowed for this fund.`;

  const frequency = asked.frequency.toLowerCase();
  const terms = (name === STP ? fund?.stp : fund?.swp)?.[frequency === 'yearly' ? 'annual' : frequency];
  if (!terms) return `${name} is not allowed for the ${frequency} transfer`;
  const duration = getTimeUnitForFrequencyDescription(installments, frequency);
  if (installments < (terms.minimum_installments ?? 0)) return ` ${name} is not allowed ${duration}`;
  if (installments * (terms.min_amount ?? 0) > (asked.availableWithdrawAmount ?? Number.POSITIVE_INFINITY))
    return `Insufficient funds ${duration}`;
  // A single day may come without its list, and each as a text.
  if (frequency === 'monthly' && ![terms.days_of_month].flat().map(Number).includes(Number.parseInt(day, 10)))
    return `The selected day ${day} is not allowed for ${name}.`;
  return '';
}

/** Days that the fund house needs to set a plan up. */
const NOTICE = 6;

/**
 * The next such day that leaves enough notice, by India's calendar. In a shorter month it is the last day. Only for showing
 * it: an order takes the day that was shown.
 */
export function getSwitchStartDate(day: string): SwitchStartDate {
  const earliest = indianClock().startOf('day').add(NOTICE, 'day');
  const inMonthOf = (date: Dayjs) => date.date(Math.min(Number.parseInt(day, 10), date.daysInMonth()));
  const start = inMonthOf(inMonthOf(earliest).isBefore(earliest) ? earliest.add(1, 'month') : earliest);
  return {
    formatted: `${STP_OR_SWP_MONTHLY_DAYS[start.date() - 1]} ${start.format('MMMM [of] YYYY')}`,
    isoString: fromIndianClock(start).toISOString(),
  };
}
