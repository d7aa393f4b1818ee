/*
 * Serves the risk questionnaire and turns its answers into two levels, ability and willingness to
 * take risk. ask builds the questions once at load, and questionnaire sends them with the profile
 * already stored, if there is one. score averages the submitted answers and, once accepted, stores
 * the levels under 'user_properties', the entry type in which profileOf looks for them.
 */
import type {Household} from './model';
import {mergeUserData} from './plans';

type Option = {score: number; option: string; follow_up: object; option_id: string};
type Question = {
  question_id: string;
  question: string;
  description: string;
  options: Option[];
  selected_option?: object;
};

/**
 * An option's id is its position in the list, so reordering answers changes what a stored id
 * means. Ids repeat between questions. An answer without a further question gets an empty object
 * as follow_up.
 */
const ask = (
  question_id: string,
  question: string,
  answers: [option: string, score: number, next?: Question][],
) => ({
  options: answers.map(([option, score, next], index) => ({
    score,
    option,
    follow_up: next ?? {},
    option_id: String(index),
  })),
  question,
  description: '',
  question_id,
});

/**
 * Hangs on the 'Yes' of question 2. Its id reads as the number 2.1, which lets score count it
 * among the questions below 5.
 */
const loan = ask('2.1', 'How long will your home loan run?', [
  ['More than 15 years', 20],
  ['10 to 15 years', 40],
  ['5 to 10 years', 60],
  ['Less than 5 years or no loan', 80],
]);

/**
 * A higher score means more room for risk. The numbering matters: ids below 5 feed ability, those
 * from 5 on willingness, so a renumbered question may switch sides.
 */
const survey: Question[] = [
  ask('1', 'How regular are your investible inflows/income?', [
    ['Regular monthly Inflow', 80],
    ['Irregular Inflows', 60],
    ['No additional inflows', 20],
  ]),
  ask('2', 'Do you own a home?', [
    ['Yes', 80, loan],
    ['No', 20],
  ]),
  ask('3', 'How much of your yearly take-home income do you save?', [
    ['Less than 10%', 20],
    ['10% to 25%', 40],
    ['25% to 50%', 60],
    ['More than 50%', 80],
  ]),
  ask('4', 'How much of your take-home pay goes into EMIs?', [
    ['Less than 10%', 80],
    ['10% to 25%', 60],
    ['25% to 50%', 40],
    ['More than 50%', 20],
  ]),
  ask('5', 'How long have you invested in mutual funds and stocks?', [
    ['Never', 20],
    ['Less than 2 years', 40],
    ['2 to 5 years', 60],
    ['More than 5 years', 80],
    ['I have stopped investing', 20],
  ]),
  ask('6', 'How much of your money is in fixed deposits, PPF, NSC and the like?', [
    ['Less than 25%', 80],
    ['25% to 50%', 60],
    ['50% to 75%', 40],
    ['More than 75%', 20],
  ]),
  ask('7', 'How often do you check the value of your portfolio?', [
    ['Every day', 20],
    ['Every week', 40],
    ['Every month', 60],
    ['Rarely', 80],
  ]),
  ask('8', 'At which fall of your portfolio would you sell?', [
    ['10%', 20],
    ['20%', 40],
    ['30%', 60],
    ['40% or more', 80],
    ['I would not sell', 80],
  ]),
  ask('9', 'Which strategy suits you best?', [
    ['Keep my money safe, even if inflation is higher', 0],
    ['Beat inflation with small dips', 20],
    ['Grow steadily with some dips', 50],
    ['Grow well with dips of up to 30%', 70],
    ['Highest returns with dips of 30% to 60%', 100],
  ]),
];

type Profile = {ability: string; willingness: string};

/**
 * Undefined as long as no profile has been stored. The cast checks nothing about the shape of the
 * data.
 */
const profileOf = ({userData}: Household) =>
  userData.find(({type}) => type === 'user_properties')?.data.asset_allocation as Profile | undefined;

/**
 * A retake counts as new even when a profile is known, and the known result is still sent along.
 */
export function questionnaire(household: Household, isRetake: boolean) {
  const known = profileOf(household);
  return {
    survey_type: 'risk_profiler',
    survey,
    result: known
      ? {score: {ability: known.ability, willingness: known.willingness}, asset_allocation: {}}
      : {},
    last_submitted: [],
    is_new: isRetake || !known,
  };
}

type Submitted = {question_id?: string; selected_option?: {score?: number}};

/** Questions about income and savings tell how much risk somebody can bear, the later ones how much they like. */
export function score(household: Household, answers: Submitted[], isAccepted: boolean) {
  const level = (part: Submitted[]) => {
    // A question without a chosen option counts as 0 and pulls the mean down. Dividing by at least
    // 1 gives an empty part 0, thus 'LOW', rather than NaN.
    const mean =
      part.reduce((sum, {selected_option}) => sum + (selected_option?.score ?? 0), 0) / (part.length || 1);
    // Both bounds are inclusive: scores of 80, 60, 40 and 80 average 65 and give 'HIGH', while 60,
    // 60, 40 and 20 average 45 and give 'MEDIUM'.
    return mean >= 65 ? 'HIGH' : mean >= 40 ? 'MEDIUM' : 'LOW';
  };
  // A missing id becomes NaN, which isn't below 5, so that answer falls under willingness.
  const isAbility = ({question_id}: Submitted) => Number(question_id) < 5;
  const result = {
    ability: level(answers.filter(isAbility)),
    willingness: level(answers.filter(answer => !isAbility(answer))),
  };
  // Until accepted, the result is only a preview and the household stays unchanged.
  if (isAccepted)
    mergeUserData(household, [
      {type: 'user_properties', schema_version: '1', data: {asset_allocation: result}},
    ]);
  return result;
}
