import {numberIn} from '#/domain/amounts';
import {COUNT_HUNDRED, MIN_AGE_KID_FINANCIAL_PLAN, NUMBER_40} from '#/domain/numbers';
import {validateName} from '#/domain/validators';
import {
  CHILD_EDUCATION,
  CREATE_NEW_GOAL,
  CURRENT_YEAR,
  MAX_HOLDING_VALUE,
  MIN_CUSTOM_GOAL_AMOUNT,
} from '#/features/planner/constants';
import {isCovered, isDue} from '#/features/planner/plan/goalCover';
import {
  extractFirstNameAndLastName,
  getGoalType,
  mapSuffixForCustomGoal,
} from '#/features/planner/plan/goalKinds';
import type {OpenedGoal, PlanAnswers} from '#/features/planner/records';

export function goalStatus(cover: number, endDate: string) {
  const isGood = isCovered(cover);
  if (isDue(endDate)) return {isGood, label: Math.round(cover) === COUNT_HUNDRED ? 'Met' : 'Not Met'};
  return {isGood, label: isGood ? 'ON TRACK' : 'OFF TRACK'};
}

export const childOf = (title: string) => title.split("'s")[0] ?? '';

export const shownName = (title: string) =>
  getGoalType(title) === CHILD_EDUCATION ? `${childOf(title)}'s Education` : title;

// Checks of what was typed

export const isName = (text: string) => !validateName(text).name;

export const goalNameError = (name: string) =>
  /[Rr]etirement|[Cc]ollege/.test(name) || mapSuffixForCustomGoal(name.trim())
    ? 'Goal name cannot be similar to default goals'
    : '';

export function goalAmountError(amount: number) {
  if (amount >= MAX_HOLDING_VALUE) return 'Goal amount should be less than 1,00,00,00,000';
  return amount < MIN_CUSTOM_GOAL_AMOUNT ? 'Goal amount must be greater than 1L' : '';
}

export function goalYearsError(years: string) {
  if (!years) return 'Goal year cannot be empty';
  if (Number(years) < 1) return 'Minimum goal year should be 1';
  return Number(years) > NUMBER_40 ? 'Goal year should be less than 41' : '';
}

export function childAgeError(age: string) {
  if (!age) return 'Age cannot be empty';
  return Number(age) > MIN_AGE_KID_FINANCIAL_PLAN ? 'Age should be less than 16' : '';
}

// Goals that the investor has named

/** A goal without a kind gets two spaces instead. */
export const customGoalTitle = (name: string, kind: string) =>
  `${name.trim()} ${kind === CREATE_NEW_GOAL ? ' ' : kind}`;

export const kindOfCustomGoal = (title: string) =>
  mapSuffixForCustomGoal(extractFirstNameAndLastName(title).lastWord) ?? CREATE_NEW_GOAL;

/** The values of a saved goal for the fields of its sheet. */
export function customGoalFields({title, goal, investment_end_date = ''}: OpenedGoal) {
  const endYear = Number.parseInt(investment_end_date, 10);
  const hasKind = kindOfCustomGoal(title) !== CREATE_NEW_GOAL;
  return {
    name: hasKind ? extractFirstNameAndLastName(title).remainingWords : title.trim(),
    amount: numberIn(goal.amount),
    years: endYear ? String(Math.max(0, endYear - CURRENT_YEAR + 1)) : '',
  };
}

// A child's goal

/** Without an age or a college, those of the plan stay. */
export type Child = {name: string; age?: number; collegeKey?: string};

/** Where the saved answers contain this child. */
export function findChild({kidOneDetails: older, kidTwoDetails: younger}: PlanAnswers, name: string) {
  if (older?.olderKidName === name) return {nameKey: 'olderKidName', place: 'kidOneDetails'} as const;
  if (younger?.youngerKidName === name) return {nameKey: 'youngerKidName', place: 'kidTwoDetails'} as const;
}

/**
 * Where a child belongs in these answers: a new one becomes the younger one if there is one child already, and otherwise the
 * older one. Whoever is in the plan by now isn't new. Undefined if the plan has no place for a new child, or not this child.
 */
export function placeOf(answers: PlanAnswers, name: string, isNew: boolean) {
  const key = numberIn(answers.kidsCount?.key);
  const kids = key === 1 || key === 2 ? key : 0;
  const known = findChild(answers, name)?.nameKey;
  if (known && kids >= (known === 'olderKidName' ? 1 : 2)) return {nameKey: known, isNew: false};
  if (isNew && kids < 2) return {nameKey: kids ? 'youngerKidName' : 'olderKidName', isNew} as const;
}
