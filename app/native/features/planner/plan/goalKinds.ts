import {CHILD_EDUCATION, COLLEGE, CUSTOM, RETIREMENT} from '../constants';

type Dated = {title?: string; investment_end_date?: string};

const RETIREMENT_KIND = RETIREMENT.toLowerCase() as 'retirement';

/** The service keeps no kind: the titles that the app gives hold one of two words, in lower case. */
export function getGoalType(title: string | undefined) {
  if (title?.includes(RETIREMENT_KIND)) return RETIREMENT_KIND;
  return title?.includes(COLLEGE.toLowerCase()) ? CHILD_EDUCATION : CUSTOM;
}

export const isCustomGoal = ({title}: Dated) => getGoalType(title) === CUSTOM;

/** Retirement and the children's college come first; within both kinds, the earliest. */
export const categorizeAndSortGoals = <Goal extends Dated>(goals: readonly Goal[]) =>
  [...goals].sort(
    (one, other) =>
      Number(isCustomGoal(one)) - Number(isCustomGoal(other)) ||
      (one.investment_end_date ?? '').localeCompare(other.investment_end_date ?? ''),
  );

export const getKeyGoalsAndCustomGoalsMaxThreeGoals = <Goal extends Dated>(goals: readonly Goal[]) =>
  categorizeAndSortGoals(goals).slice(0, 3);

/** The title of a goal of the investor's own ends with its kind: "Europe Vacation". */
export function extractFirstNameAndLastName(title: string) {
  const words = title.match(/[\p{L}\p{M}\p{N}]+(?:['’]\p{L}+)?/gu) ?? [];
  return {remainingWords: words.slice(0, -1).join(' '), lastWord: words.at(-1)};
}

export const mapSuffixForCustomGoal = (kind: string | undefined) =>
  ['Emergency', 'Home', 'Vacation'].find(known => known === kind);

const placeholders = new Map([
  ['Emergency', 'Ex: Medical'],
  ['Home', 'Ex: Downpayment for'],
  ['Vacation', 'Ex: Europe'],
  ['Custom', 'Ex: My Dream car'],
]);

export const mapPlaceHolderForCustomGoal = (kind: string) => placeholders.get(kind);
