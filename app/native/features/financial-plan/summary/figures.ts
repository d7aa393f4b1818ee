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

/** A plan can't be computed without the date of birth. */
export const hasPlan = (state: RootState) =>
  Object.keys(getStoredPlan(state)?.api_payload ?? {}).length > 0 && !!getDateOfBirth(state);

export function getMaxMonthlySavings(state: RootState) {
  const answers = getStoredAnswers(state);
  return answers ? calculateMaxMonthlySavings(state, answers) : 0;
}

/** The videos only cover retirement and college, and only suit people who don't spend more than they earn. */
export const canHaveVideos = (state: RootState) =>
  getMaxMonthlySavings(state) >= 0 && !constructCustomGoals(state).length;

export const planStatus = (requiredSIP: number) => (requiredSIP === 0 ? PLAN_FULLY_MET : PLAN_NOT_MET);

/** Compares the SIP that the plan needs with what can be saved and with the current SIPs, and says what to do. */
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
    /** 0 if it makes no sense to suggest a smaller SIP. */
    minimumSIP: isWorthOffering ? minimumSIP : 0,
    isSuccessCardVisible: ownSIP >= requiredSIP && spare === 0,
    hasMoneyToSpare,
    amountToInvest: hasMoneyToSpare ? spare : requiredSIP,
  };
}

/** True if no further SIP is needed, and no goal was missed. */
export const isPlanMet = ({financialVideoPlans: {requiredSIP, goalDetails}}: RootState) =>
  requiredSIP === 0 && !goalDetails.some(isMissed);

export function getAdvice(state: RootState) {
  const {requiredSIP, goalDetails} = state.financialVideoPlans;
  const advice = adviceFor(requiredSIP, getMaxMonthlySavings(state), getSIPInKovantra(state));
  return {...advice, isSuccessCardVisible: advice.isSuccessCardVisible && !goalDetails.some(isMissed)};
}

export type Advice = ReturnType<typeof getAdvice>;
