import {amountWithComma, inWords} from '#/domain/amounts';
import {FUND_TYPES} from '#/domain/offeringConstants';
import {
  DEFAULT_GOAL_AMOUNT_FOR_LIFESTYLE_GOALS,
  MAX_TENURE_FOR_GOALS,
  MAXIMUM_GOAL_AMOUNT,
  MINIMUM_GOAL_AMOUNT,
  ONE_CRORE,
  ROUND_OF_TO_THOUSANDS,
} from '#/features/planner/goalConstants';
import {goalDate} from '#/features/planner/goalDate';
import type {PlanTrack} from '#/features/portfolio/wealth/wealthApi';
import type {GoalWizardParams} from '../params';
import {upperFirst, yearOf} from '../texts';

/** Shown below an amount: an error, or else the amount in words. */
type Verdict = {error?: string; words?: string};

const rupees = (amount: number) => amountWithComma(amount, {withSymbol: true});
const spelt = (digits: string): Verdict => ({words: upperFirst(inWords(digits))});

const CRORE_GOALS: string[] = [FUND_TYPES.CROREPATI, FUND_TYPES.CHILD_CROREPATI];

export function getSuggestMsg(templateCode: string, digits: string): Verdict {
  const minimum = CRORE_GOALS.includes(templateCode) ? ONE_CRORE : MINIMUM_GOAL_AMOUNT;
  const amount = Number(digits);
  if (!digits) return {};
  if (amount < minimum) return {error: `Minimum goal amount ${rupees(minimum)}`};
  if (amount % 100) return {error: 'Amount should be in multiples of 100'};
  if (amount > MAXIMUM_GOAL_AMOUNT) return {error: `Maximum goal amount ${rupees(MAXIMUM_GOAL_AMOUNT)}`};
  return spelt(digits);
}

export function judgeSavings(digits: string): Verdict {
  if (Number(digits) > MAXIMUM_GOAL_AMOUNT) return {error: `Maximum amount ${rupees(MAXIMUM_GOAL_AMOUNT)}`};
  return digits ? spelt(digits) : {};
}

/** A number from the route's parameters; undefined if it isn't valid. */
function figureIn(value: unknown) {
  const figure = Math.round(Number(value));
  return figure > 0 && Number.isSafeInteger(figure) ? figure : undefined;
}

type Opening = {templateCode: string; userName?: string | null; replannedName?: string};

/** The wizard's initial values. */
export function openingValues(params: GoalWizardParams, {templateCode, userName, replannedName}: Opening) {
  const given = figureIn(params.amount);
  const years = Number.parseInt(String(params.duration), 10);
  let amount = templateCode === FUND_TYPES.LIFESTYLE_GOALS ? DEFAULT_GOAL_AMOUNT_FOR_LIFESTYLE_GOALS : given;
  if (given && replannedName !== undefined)
    amount = Math.ceil(Number(params.amount) / ROUND_OF_TO_THOUSANDS) * ROUND_OF_TO_THOUSANDS;
  return {
    amount: String(amount ?? ONE_CRORE),
    existingSavings: String(figureIn(params.existingSavings) ?? ''),
    name: replannedName ?? upperFirst(String(params.name || (given && userName) || '')),
    duration: Number.isNaN(years) ? undefined : Math.min(MAX_TENURE_FOR_GOALS, Math.max(1, years)),
  };
}

export const yearAfter = (years: number) => new Date().getFullYear() + years;

/** The years from today, or the day of the plan that is planned again, if that lies in the same year. */
export function dueIn(years: number, status: Partial<PlanTrack> = {}) {
  const planned = goalDate(status);
  return planned && yearOf(planned) === String(yearAfter(years)) ? planned : years;
}
