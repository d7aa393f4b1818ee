import {numberIn} from '#/domain/amounts';
import {subtractOneMonth} from '#/domain/dates';
import {MONTHS_IN_YEAR} from '#/domain/numbers';
import type {RootState} from '#/state/store';
import {
  DEFAULT_EXPENSE_AFTER_RETIRE,
  DEFAULT_PLAN_RETIRE_UNTIL,
  PREMIER_COLLEGE_AMOUNT,
  PREMIER_COLLEGE_IN_INDIA,
  PREMIER_COLLEGE_LABEL,
  PREMIUM_COLLEGE_ABROAD,
  PREMIUM_COLLEGE_AMOUNT,
  PREMIUM_COLLEGE_LABEL,
  REPUTED_COLLEGE_AMOUNT,
  REPUTED_COLLEGE_IN_INDIA,
  REPUTED_COLLEGE_LABEL,
  TYPES_OF_KEY_GOALS,
} from '../constants';
import {AssetAllocationReturnRates} from '../liveRates';
import type {Answer, Option, PlanAnswers, RequestGoal} from '../records';
import {getRetirementYearAndDate} from './ages';
import {getStoredPlan} from './answers';
import {childIn} from './children';
import {isCustomGoal} from './goalKinds';

const GOAL_INFLATION = 0.05;

export type CustomGoalDetails = {
  title: string;
  customGoalAmount: Answer;
  /** The goal's year. */
  goalEndDate: number;
  /** The id of the goal that is edited. */
  id?: number;
  /** The id for a goal with a new title, fixed before the first save: a repeated one must not add the goal twice. */
  newId?: number;
  isEditFlow?: boolean;
};

export type GoalOptions = {
  isOnlyKeyGoals?: boolean;
  isOnlyCustomGoals?: boolean;
  isCustomGoalFlow?: boolean;
  customGoalDetails?: CustomGoalDetails;
  aiData?: {goals?: {goal_name: string; amount: Answer; date: Answer}[]};
};

export function getChildGoalAmount(college?: Partial<Option>) {
  if (college?.label === PREMIUM_COLLEGE_LABEL) return PREMIUM_COLLEGE_AMOUNT;
  return college?.label === PREMIER_COLLEGE_LABEL ? PREMIER_COLLEGE_AMOUNT : REPUTED_COLLEGE_AMOUNT;
}

export function getCollegeLabel(label?: string) {
  if (label === REPUTED_COLLEGE_LABEL) return REPUTED_COLLEGE_IN_INDIA;
  return label === PREMIER_COLLEGE_LABEL ? PREMIER_COLLEGE_IN_INDIA : PREMIUM_COLLEGE_ABROAD;
}

const plain = (title?: string) => title?.trim().toLowerCase();

/** 0 when no goal has that title. */
const findGoalIdByTitle = (goals: readonly RequestGoal[], title: string) =>
  goals.find(goal => plain(goal.title) === plain(title))?.id ?? 0;

let lastId = 0;

/** The time, and never the same twice: goals are edited and deleted by their ids. */
export function newGoalId() {
  lastId = Math.max(lastId + 1, Date.now());
  return lastId;
}

/** A goal that is paid at once, on the first day of its year. */
export const getGoalObj = (
  title: string,
  amount: Answer,
  year: Answer,
  id = 0,
  isWithoutInflation = false,
  goalType?: string,
  priority = 'Medium',
): RequestGoal => ({
  id: id || newGoalId(),
  title,
  priority,
  outflow: {first_date: `${year}-01-01`, per_year: '1', inflation_rate: 0, total_years: '1'},
  goal: {amount: numberIn(amount), on_date: null, inflation_rate: isWithoutInflation ? 0 : GOAL_INFLATION},
  future_annual_contribution: '0',
  investment_end_date: `${numberIn(year) - 1}-12-01`,
  kovantra_portfolio_return_rate: AssetAllocationReturnRates.KOVANTRA_PORTFOLIO_RETURN_RATE,
  ...(goalType && {goal_type: goalType}),
});

/** Their ids are numbers of the app's own, though the service may keep them as texts. Another one stays as it is. */
function getStoredGoals(state: RootState): RequestGoal[] {
  const goals = getStoredPlan(state)?.api_payload?.goals;
  return Array.isArray(goals)
    ? goals.map(goal => (goal.id ? {...goal, id: Number(goal.id) || goal.id} : goal))
    : [];
}

/** Goals of the investor's own live only in the stored request, and are carried on as they are. */
export const constructCustomGoals = (state: RootState) => getStoredGoals(state).filter(isCustomGoal);

function retirementGoal(state: RootState, answers: PlanAnswers): RequestGoal {
  const {retirementDate} = getRetirementYearAndDate(state, answers);
  const age = numberIn(answers.retirement?.key);
  const expenses = MONTHS_IN_YEAR * numberIn(answers.monthlyExpense) + numberIn(answers.oneTimeYearlyExpense);
  const share = numberIn(answers.expenseAfterRetire ?? DEFAULT_EXPENSE_AFTER_RETIRE);
  const years = numberIn(answers.planRetireUntil ?? DEFAULT_PLAN_RETIRE_UNTIL) - age;
  return {
    title: `Your retirement at ${age}`,
    priority: 'Low',
    outflow: {
      first_date: retirementDate,
      per_year: '1',
      inflation_rate: GOAL_INFLATION,
      total_years: String(years),
    },
    goal: {amount: (expenses * share) / 100, on_date: null, inflation_rate: GOAL_INFLATION},
    future_annual_contribution: '0',
    investment_end_date: subtractOneMonth(retirementDate),
    kovantra_portfolio_return_rate: AssetAllocationReturnRates.KOVANTRA_PORTFOLIO_RETURN_RATE,
    goal_type: TYPES_OF_KEY_GOALS.RETIREMENT,
  };
}

/** Retirement, then the children's college. */
function constructKeyGoals(state: RootState, answers: PlanAnswers) {
  const {kidsCount, college} = answers;
  const collegeOf = (place: 'kidOneDetails' | 'kidTwoDetails') => {
    const {name, goalType, collegeYear} = childIn(state, answers, place);
    const title = `${name}'s ${getCollegeLabel(college?.label)}`;
    const id = findGoalIdByTitle(getStoredGoals(state), title);
    return getGoalObj(title, getChildGoalAmount(college), collegeYear, id, false, goalType);
  };
  const kids = numberIn(kidsCount?.key);
  const goals = [retirementGoal(state, answers)];
  if (kids === 1 || kids === 2) goals.push(collegeOf('kidOneDetails'));
  if (kids === 2) goals.push(collegeOf('kidTwoDetails'));
  return goals;
}

/** Adds a goal, or changes one, which then comes last. A changed goal keeps its id as long as it keeps its title. */
function updateCustomGoalOrCreateNewCustomGoal(
  goals: readonly RequestGoal[],
  {title, customGoalAmount, goalEndDate, id, newId = newGoalId(), isEditFlow}: CustomGoalDetails,
) {
  const edited = goals.filter(goal => goal.id === newId || (isEditFlow && goal.id === id));
  return [
    ...goals.filter(goal => !edited.includes(goal)),
    getGoalObj(title, customGoalAmount, goalEndDate, findGoalIdByTitle(edited, title) || newId, true),
  ];
}

export function constructGoals(state: RootState, answers: PlanAnswers, options: GoalOptions) {
  const {aiData, isOnlyKeyGoals, isOnlyCustomGoals, isCustomGoalFlow, customGoalDetails} = options;
  if (Array.isArray(aiData?.goals))
    return aiData.goals.map(({goal_name, amount, date}) =>
      getGoalObj(
        goal_name,
        amount,
        date,
        0,
        true,
        undefined,
        goal_name?.includes('retirement') ? 'Low' : 'Medium',
      ),
    );
  if (isOnlyKeyGoals) return constructKeyGoals(state, answers);
  const stored = constructCustomGoals(state);
  const custom =
    isCustomGoalFlow && customGoalDetails
      ? updateCustomGoalOrCreateNewCustomGoal(stored, customGoalDetails)
      : stored;
  return isOnlyCustomGoals ? custom : [...constructKeyGoals(state, answers), ...custom];
}
