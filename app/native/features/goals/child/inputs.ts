import {getFormattedDate} from '#/domain/dates';
import {calculateAge} from '#/domain/finance';
import {indianClock} from '#/domain/indianTime';
import {DATE_FORMAT_YYYY_MM_DD} from '#/features/planner/constants';
import {SPROUTEL_MATURITY_AGE} from '#/features/planner/goalConstants';
import {goalDate} from '#/features/planner/goalDate';
import {type ChildInput, type ChildInputs, goalPlanActions} from '#/features/planner/goalPlansSlice';
import type {PlanTrack} from '#/features/portfolio/wealth/wealthApi';
import {dispatch} from '#/state/store';

const option = (word: string) => ({key: word, label: word, value: word, testID: word});
export const YES = option('Yes');
export const NO = option('No');

export const setInput = <Key extends keyof ChildInputs>(key: Key, value: ChildInputs[Key]) =>
  dispatch(goalPlanActions.setInputDetails({key, value} as ChildInput));

/**
 * Stores the date of birth, and the plan's period: from today until the child goes to college. With the date of birth that a
 * plan was made for it keeps its own day: counted from today, that could fall into another year.
 */
export function setDateOfBirth(date: string, status: Partial<PlanTrack> = {}) {
  const dob = getFormattedDate(date);
  const isPlanned = dob === getFormattedDate(status.meta?.child_plan_v3?.dob);
  const today = indianClock();
  const counted = today.add(SPROUTEL_MATURITY_AGE - calculateAge(date), 'year');
  const day = (isPlanned && goalDate(status)) || counted.format(DATE_FORMAT_YYYY_MM_DD);
  setInput('investmentStartDate', today.format(DATE_FORMAT_YYYY_MM_DD));
  setInput('investmentEndDate', day);
  setInput('dob', dob);
}

function recordedSavings(status?: Partial<PlanTrack>) {
  const entries = status?.financial_planner_request_meta?.current_portfolio;
  const amount = Math.round(Number(entries?.find(({type}) => type === 'existingSaving')?.amount));
  return amount > 0 ? String(amount) : '';
}

/** When a plan is changed, "Yes" restores the savings that are stored with it. */
export function setHasSavings(answer: ChildInputs['isExistingSavingExists'], status?: Partial<PlanTrack>) {
  setInput('existingSavingAmount', answer.key === YES.key ? recordedSavings(status) : '');
  setInput('isExistingSavingExists', answer);
}

export function fillFromPlan(status: Partial<PlanTrack>) {
  const {name = '', dob} = status.meta?.child_plan_v3 ?? {};
  setInput('name', name);
  if (dob && getFormattedDate(dob)) setDateOfBirth(dob, status);
  setHasSavings(recordedSavings(status) ? YES : NO, status);
}

/** The amount may be cleared, but 0 is ignored. */
export function setAmount(key: 'existingSavingAmount' | 'goalAmount', digits: string) {
  if (!digits || Number(digits) > 0) setInput(key, digits && String(Number(digits)));
}
