import {numberIn} from '#/domain/amounts';
import type {RootState} from '#/state/store';
import {CHILD_EDUCATION, CURRENT_YEAR, TYPES_OF_KEY_GOALS} from '../constants';
import {SPROUTEL_MATURITY_AGE} from '../goalConstants';
import type {Answer, PlanAnswers} from '../records';
import {getStoredPlan} from './answers';
import {getGoalType} from './goalKinds';

type Place = 'kidOneDetails' | 'kidTwoDetails';

const goalTypes = {
  kidOneDetails: TYPES_OF_KEY_GOALS.OLDER_KID_EDUCATION,
  kidTwoDetails: TYPES_OF_KEY_GOALS.YOUNGER_KID_EDUCATION,
};

function nameAndAge({kidOneDetails: older, kidTwoDetails: younger}: PlanAnswers, place: Place) {
  const [name = '', age] =
    place === 'kidOneDetails'
      ? [older?.olderKidName, older?.olderKidAge]
      : [younger?.youngerKidName, younger?.youngerKidAge];
  return {name, age};
}

/** The year of a child's college that was saved with the plan. */
function plannedYear(state: RootState, name: string, goalType: string) {
  const goals = getStoredPlan(state)?.api_payload?.goals;
  const goal = (Array.isArray(goals) ? goals : []).find(
    ({title, goal_type = goalType}) =>
      goal_type === goalType && getGoalType(title) === CHILD_EDUCATION && title.startsWith(`${name}'s `),
  );
  return Number.parseInt(goal?.outflow?.first_date ?? '', 10) || undefined;
}

/**
 * A child of these answers. An age that has just been told counts from this year. A stored one is that of the day on which it
 * was told: the child has grown since, and its college stays in the year for which it was planned.
 */
export function childIn(state: RootState, answers: PlanAnswers, place: Place) {
  const {name, age} = nameAndAge(answers, place);
  const goalType = goalTypes[place];
  // Merged answers hold the stored record itself. An age that was typed anew is another record, even if it is equal.
  const isStored = answers[place] === getStoredPlan(state)?.form_data?.[place];
  const planned = isStored ? plannedYear(state, name, goalType) : undefined;
  const collegeYear = planned ?? CURRENT_YEAR + SPROUTEL_MATURITY_AGE - numberIn(age);
  const ageNow: Answer | undefined = planned ? CURRENT_YEAR + SPROUTEL_MATURITY_AGE - planned : age;
  return {name, goalType, collegeYear, age: ageNow};
}
