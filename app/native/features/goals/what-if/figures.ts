import {numberIn, roundDownToClosestHundred, roundDownToClosestThousand, unbroken} from '#/domain/amounts';
import {firstMember} from '#/domain/members';
import {DEFAULT_PLAN_RETIRE_UNTIL} from '#/features/planner/constants';
import {calculateCurrentAge, getGoalEndYear} from '#/features/planner/plan/ages';
import {getStoredAnswers} from '#/features/planner/plan/answers';
import {getPercentageGoalCoverWithoutRealEstate} from '#/features/planner/plan/goalCover';
import {getGoalType} from '#/features/planner/plan/goalKinds';
import {
  calculateMaxMonthlySavings,
  getCurrentSIP,
  getDeclaredWealth,
  getTotalEMI,
  getTrackedValue,
  getWealthInKovantra,
} from '#/features/planner/plan/savings';
import type {GoalResult} from '#/features/planner/records';
import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {getState} from '#/state/store';
import {shortAmount} from '../texts';
import {FULLY_MET_USER, NON_POTENTIAL_USER, POTENTIAL_USER} from './constants';
import type {Segment} from './records';

/** The planning service's answer: the additional SIP that is needed, and the status of the goals. */
export type Outcome = {requiredSIP: number; goals: GoalResult[]};

/** An amount for use in a sentence. No line breaks inside it. */
export const displayed = (amount: number | string | undefined) => unbroken(shortAmount(amount, 2, true));

/** The investor's current figures from the store. */
export function readFigures() {
  const state = getState();
  const answers = getStoredAnswers(state) ?? {};
  const {first_name, date_of_birth} = firstMember(state) ?? {};
  const trackedRealEstate = getTrackedValue(INSTRUMENT_PRODUCT_GROUP.REAL_ESTATE);
  const realEstate = numberIn(answers.externalRealEstate) + trackedRealEstate;
  const wealthWithoutRealEstate = getDeclaredWealth(answers) + getWealthInKovantra() - realEstate;
  const locked =
    getTrackedValue(INSTRUMENT_PRODUCT_GROUP.GOVERNMENT_SAVINGS) +
    numberIn(answers.externalOtherProvidentFunds);
  return {
    answers,
    firstName: first_name,
    isKnown: !!first_name && !!date_of_birth,
    age: calculateCurrentAge(date_of_birth) ?? 0,
    plannedAge: numberIn(answers.retirement?.label),
    savingsPotential: calculateMaxMonthlySavings(state, answers),
    currentSIP: roundDownToClosestHundred(getCurrentSIP(state)),
    trackedWealth: numberIn(aggregateWealth({}).current_value),
    trackedRealEstate,
    realEstate,
    wealthWithoutRealEstate,
    // Rounded, because adding up paise can leave a tiny rest instead of 0.
    unlockedWealth: Math.round(wealthWithoutRealEstate - locked),
  };
}

export function segmentOf(requiredSIP: number, savingsPotential: number): Segment {
  if (requiredSIP === 0) return FULLY_MET_USER;
  return savingsPotential > requiredSIP ? POTENTIAL_USER : NON_POTENTIAL_USER;
}

export const retirementIn = (goals: GoalResult[]) =>
  goals.find(({title}) => getGoalType(title) === 'retirement');

/** The values that the scripts can use for any outcome. */
export function outcomeValues({requiredSIP, goals}: Outcome) {
  const {answers, currentSIP, savingsPotential, realEstate, wealthWithoutRealEstate} = readFigures();
  const retirement = retirementIn(goals);
  const emi = getTotalEMI(answers.homeLoan?.amount, answers.carLoan?.amount, answers.otherLoans?.amount);
  return {
    planUntil: answers.planRetireUntil ?? DEFAULT_PLAN_RETIRE_UNTIL,
    goalAmount: displayed(retirement?.total_future_goal_amount_on_goal_date),
    retirementYear: getGoalEndYear(retirement?.investment_end_date ?? ''),
    goalCoveredPercentWithoutRealEstate: getPercentageGoalCoverWithoutRealEstate(goals),
    currentSIP: displayed(currentSIP),
    requiredSIP: displayed(currentSIP + requiredSIP),
    additionalNewSIP: displayed(requiredSIP),
    additionalSavingsPotential: displayed(roundDownToClosestThousand(savingsPotential)),
    totalEMI: emi > 0 ? displayed(emi) : 0,
    realEstateValue: displayed(realEstate),
    totalCurrentWealthWithoutRealEstate: displayed(wealthWithoutRealEstate),
  };
}
