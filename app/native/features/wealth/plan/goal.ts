import dayjs from 'dayjs';
import {formatDate, readDate} from '#/domain/dates';
import {INVEST_FLOWS, ONETIME, RECURRING} from '#/domain/investConstants';
import {AMOUNT_ONE_LAKH, MIN_GOAL_ON_TRACK_SCORE, MONTHS_IN_YEAR} from '#/domain/numbers';
import type {InvestParams} from '#/features/offerings/nextRoutes';
import {isPPG} from '#/features/offerings/principalProtection';
import {MAX_TENURE_FOR_GOALS} from '#/features/planner/goalConstants';
import {goalDate} from '#/features/planner/goalDate';
import type {PlanTrack} from '#/features/portfolio/wealth/wealthApi';
import {investMoreParams} from '../product/productRules';

export type GoalStatus = Partial<PlanTrack>;

/** The plan to invest in. */
type PlanCodes = {offeringCode: string; offeringTemplate: string | undefined};

const DAYS_IN_YEAR = 365.2425;

const today = () => dayjs().startOf('day');
const endOf = ({investment_end_date}: GoalStatus) => readDate(investment_end_date ?? '');

export const isOnTrack = ({on_track_score}: GoalStatus) => Number(on_track_score) >= MIN_GOAL_ON_TRACK_SCORE;
export const trackLabel = (status: GoalStatus) => (isOnTrack(status) ? 'On track' : 'Off track');

export const endYear = (status: GoalStatus) => formatDate(goalDate(status), 'YYYY');

/** The amount that is missing to the recommended SIP. Undefined if nothing is missing, or if the current SIPs aren't known. */
export function shortfallSip(status: GoalStatus | undefined, scheduled: number | undefined) {
  const missing = Math.round(Number(status?.recommended_monthly_investment_amount) - Number(scheduled));
  return missing > 0 ? missing : undefined;
}

const NOTHING = '0';

/** The time until the goal is due, in years and months of average length. */
export function remainingDuration({outflows}: GoalStatus) {
  const days = readDate(outflows?.[0]?.date ?? '').diff(today(), 'day');
  const all = Math.floor((days * MONTHS_IN_YEAR) / DAYS_IN_YEAR);
  if (!(all > 0)) return NOTHING;
  const count = (number: number, unit: string) =>
    number ? [`${number} ${unit}${number > 1 ? 's' : ''}`] : [];
  return [...count(Math.floor(all / MONTHS_IN_YEAR), 'yr'), ...count(all % MONTHS_IN_YEAR, 'month')].join(
    ', ',
  );
}

/** True if there is no time left for a SIP. Without the date of the goal, the end date of its status is used. */
export function hasEnded(status: GoalStatus) {
  const hasNoTime = status.outflows?.[0]?.date
    ? remainingDuration(status) === NOTHING
    : !endOf(status).isAfter(today()) && endOf(status).isValid();
  return hasNoTime || Number(endYear(status)) < today().year();
}

const withinTenure = (years: number) =>
  Number.isNaN(years) ? undefined : Math.min(years, MAX_TENURE_FOR_GOALS);

/** Counted by the calendar, so that planning again begins with the goal's own year. */
export const calendarYearsLeft = (status: GoalStatus) =>
  withinTenure(Number(endYear(status)) - today().year());

/** For the button at the bottom. If a goal is off track but can still be reached, the missing SIP is suggested. */
export function footerParams(
  {offeringCode, offeringTemplate}: PlanCodes,
  status: GoalStatus | undefined,
  shortfall: number | undefined,
): InvestParams {
  const params = investMoreParams(offeringCode, offeringTemplate);
  if (!status || isOnTrack(status) || hasEnded(status)) return params;
  return {
    ...params,
    from: INVEST_FLOWS.FIX_OFF_TRACK,
    ...(shortfall && {amount: shortfall, instructionType: isPPG(offeringCode) ? ONETIME : RECURRING}),
  };
}

export const goalInvestParams = (plan: PlanCodes, more: InvestParams): InvestParams => ({
  flow: INVEST_FLOWS.INVEST,
  from: INVEST_FLOWS.FIX_OFF_TRACK,
  title: 'Invest',
  ...plan,
  ...more,
});

export type Advice = 'SIP' | 'OTI';

export const adviceParams = (
  plan: PlanCodes,
  advice: Advice,
  status: GoalStatus,
  shortfall: number | undefined,
) =>
  goalInvestParams(plan, {
    amount: advice === 'SIP' ? shortfall : AMOUNT_ONE_LAKH,
    instructionType: advice === 'SIP' ? RECURRING : ONETIME,
    duration: endOf(status).isValid() ? endOf(status).diff(today(), 'month') : undefined,
  });
