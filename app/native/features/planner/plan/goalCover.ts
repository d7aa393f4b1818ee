import {amountToString, numberIn} from '#/domain/amounts';
import {COUNT_NINETYFIVE} from '#/domain/numbers';
import {riskStatusTypes} from '../constants';
import type {GoalResult} from '../records';
import {getGoalEndYear} from './ages';
import {getGoalType} from './goalKinds';

type Goal = Pick<GoalResult, 'title'> & Partial<GoalResult>;

export type CoverChange = {goalTitle: string; goalCoveredBefore: string; goalCoveredAfter: string};
/** Has one key, the status of its goals. */
export type RiskGroup = Record<string, CoverChange[]>;

/** A cover that falls by this many points puts the goal at major risk. */
const MAJOR_FALL = 20;

/** In percent, with two decimals; a goal without an amount has no cover. */
export const getPercentageGoalCover = (future: number | undefined, shortfall: number | undefined) =>
  Math.abs(future ? ((future - numberIn(shortfall)) / future) * 100 : 0).toFixed(2);

/** How much of the goal today's wealth and SIPs reach, in percent. */
export const coverOf = (goal?: Goal) =>
  Number(
    getPercentageGoalCover(
      goal?.total_future_goal_amount_on_goal_date,
      goal?.total_shortfall_amount_on_goal_date,
    ),
  );

export const isCovered = (cover: number) => Math.round(cover) > COUNT_NINETYFIVE;

/** From the first day of its year on, a goal is met or it isn't: no SIP can help any more. */
export const isDue = (investmentEndDate = '') =>
  !!investmentEndDate && Number(getGoalEndYear(investmentEndDate)) <= new Date().getFullYear();

export const isMissed = (goal: Goal) => isDue(goal.investment_end_date) && !isCovered(coverOf(goal));

const wholeCoverOf = (goal?: Goal) => `${amountToString(coverOf(goal))}%`;

/** How much of the retirement goal is covered. */
export const getPercentageGoalCoverWithoutRealEstate = (goals: readonly Goal[]) =>
  `${coverOf(goals.find(({title}) => getGoalType(title) === 'retirement'))}%`;

export const getPercentageGoalCoverForWithdrawal = (goals?: readonly Goal[] | null) =>
  (goals ?? []).map(goal => `${wholeCoverOf(goal)} of ${goal.title}`);

/** How much a goal's cover has fallen, as a status. Empty if one of the covers is no number. */
export function retreiveGoalRisk(before: string, after: string) {
  const fall = Number.parseFloat(before) - Number.parseFloat(after);
  if (Number.isNaN(fall)) return '';
  if (fall === 0) return riskStatusTypes.noImpact;
  return fall < MAJOR_FALL ? riskStatusTypes.atSlightRisk : riskStatusTypes.atMajorRisk;
}

/** Adds the goal to the group of its status. */
function mapRiskStatusWithGoal(
  groups: RiskGroup[],
  status: string,
  goalTitle: string,
  goalCoveredBefore: string,
  goalCoveredAfter: string,
) {
  const change = {goalTitle, goalCoveredBefore, goalCoveredAfter};
  const changes = groups.find(group => status in group)?.[status];
  if (changes) changes.push(change);
  else groups.push({[status]: [change]});
}

/** What a scenario does to each goal, grouped by how much. */
export function calcualteGoalCoversAndRiskStatus(after: readonly Goal[], before: readonly Goal[]) {
  const groups: RiskGroup[] = [];
  for (const goal of after) {
    // "Home" is not to be compared with "Second Home".
    const earlier =
      before.find(({title}) => title === goal.title) ?? before.find(({title}) => title.includes(goal.title));
    const covers = [wholeCoverOf(earlier), wholeCoverOf(goal)] as const;
    mapRiskStatusWithGoal(groups, retreiveGoalRisk(...covers), goal.title, ...covers);
  }
  return groups;
}
