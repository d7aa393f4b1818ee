import dayjs from 'dayjs';
import {getFormattedDate} from '#/domain/dates';
import {yearsToCollege} from '#/features/planner/child/requests';
import {DATE_FORMAT_YYYY_MM_DD} from '#/features/planner/constants';
import {type ChildInput, type ChildInputs, goalPlanActions} from '#/features/planner/goalPlansSlice';
import type {PlanTrack} from '#/features/portfolio/wealth/wealthApi';
import {dispatch} from '#/state/store';

const option = (word: string) => ({key: word, label: word, value: word, testID: word});
export const YES = option('Yes');
export const NO = option('No');

export const setInput = <Key extends keyof ChildInputs>(key: Key, value: ChildInputs[Key]) =>
  dispatch(goalPlanActions.setInputDetails({key, value} as ChildInput));

/** Stores the date of birth, and the plan's period: from today until the child goes to college. */
export function setDateOfBirth(date: string) {
  const today = dayjs();
  setInput('investmentStartDate', today.format(DATE_FORMAT_YYYY_MM_DD));
  setInput('investmentEndDate', today.add(yearsToCollege(date), 'year').format(DATE_FORMAT_YYYY_MM_DD));
  setInput('dob', getFormattedDate(date));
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
  if (dob && getFormattedDate(dob)) setDateOfBirth(dob);
  setHasSavings(recordedSavings(status) ? YES : NO, status);
}

/** The amount may be cleared, but 0 is ignored. */
export function setAmount(key: 'existingSavingAmount' | 'goalAmount', digits: string) {
  if (!digits || Number(digits) > 0) setInput(key, digits && String(Number(digits)));
}
