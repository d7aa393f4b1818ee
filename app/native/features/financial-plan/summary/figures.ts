import {MIN_THOUSAND_AMOUNT} from '#/components/primary/vantile/constants';
import {roundDownToClosestThousand} from '#/domain/amounts';
import {firstMember} from '#/domain/members';
import {PLAN_FULLY_MET, PLAN_NOT_MET} from '#/features/planner/constants';
import {getStoredAnswers, getStoredPlan} from '#/features/planner/plan/answers';
import {isMissed} from '#/features/planner/plan/goalCover';
import {constructCustomGoals} from '#/features/planner/plan/requestGoals';
import {
  calculateMaxMonthlySavings,
  calculateMinimumSIP,
  getSIPInKovantra,
} from '#/features/planner/plan/savings';
import type {RootState} from '#/state/store';

export const getCustomerName = (state: RootState) => firstMember(state)?.first_name ?? '';
export const getDateOfBirth = (state: RootState) => firstMember(state)?.date_of_birth;

/** Without a date of birth a plan can't be computed. */
export const hasPlan = (state: RootState) =>
  Object.keys(getStoredPlan(state)?.api_payload ?? {}).length > 0 && !!getDateOfBirth(state);

export function getMaxMonthlySavings(state: RootState) {
  const answers = getStoredAnswers(state);
  return answers ? calculateMaxMonthlySavings(state, answers) : 0;
}

/** The videos know only of retirement and college, and of somebody who spends no more than comes in. */
export const canHaveVideos = (state: RootState) =>
  getMaxMonthlySavings(state) >= 0 && !constructCustomGoals(state).length;

export const planStatus = (requiredSIP: number) => (requiredSIP === 0 ? PLAN_FULLY_MET : PLAN_NOT_MET);

/** What the plan asks of the investor, by the SIP that it needs, what can be saved, and the SIPs that run here. */
export function adviceFor(requiredSIP: number, maxMonthlySavings: number, ownSIP: number) {
  const minimumSIP = calculateMinimumSIP(requiredSIP, maxMonthlySavings);
  const isWorthOffering = [requiredSIP, minimumSIP, Math.abs(requiredSIP - minimumSIP)].every(
    amount => amount >= MIN_THOUSAND_AMOUNT,
  );
  const spare = roundDownToClosestThousand(maxMonthlySavings);
  const hasMoneyToSpare = requiredSIP === 0 && maxMonthlySavings > MIN_THOUSAND_AMOUNT;
  return {
    requiredSIP,
    maxMonthlySavings,
    /** 0 when there is no smaller start to offer. */
    minimumSIP: isWorthOffering ? minimumSIP : 0,
    isSuccessCardVisible: ownSIP >= requiredSIP && spare === 0,
    hasMoneyToSpare,
    amountToInvest: hasMoneyToSpare ? spare : requiredSIP,
  };
}

/** No further SIP is needed, and no goal has fallen due without its money. */
export const isPlanMet = ({financialVideoPlans: {requiredSIP, goalDetails}}: RootState) =>
  requiredSIP === 0 && !goalDetails.some(isMissed);

export function getAdvice(state: RootState) {
  const {requiredSIP, goalDetails} = state.financialVideoPlans;
  const advice = adviceFor(requiredSIP, getMaxMonthlySavings(state), getSIPInKovantra(state));
  return {...advice, isSuccessCardVisible: advice.isSuccessCardVisible && !goalDetails.some(isMissed)};
}

export type Advice = ReturnType<typeof getAdvice>;
