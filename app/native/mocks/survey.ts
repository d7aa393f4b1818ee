/**
 * Builds a risk questionnaire, the answers last given to it and the two kinds of result. `ask`
 * turns short tuples into questions and numbers the options by their place; a follow-up is a whole
 * question nested in an option. `surveyMock` derives the last answers from those same questions,
 * so ids and scores agree.
 */
type Empty = Record<string, never>;

/**
 * `follow_up` is an empty object when there is none, and that is truthy: look for a `question_id`
 * inside it instead.
 */
type Option = {score: number; option: string; follow_up: Question | Empty; option_id: string};

type Question = {
  options: Option[];
  question: string;
  description: string;
  question_id: string;
  /**
   * The first two questions of `survey` carry it, as an empty object; on the others the key is
   * absent.
   */
  selected_option?: Empty;
};

/**
 * Because `option_id` is the place in the list, reordering options changes their ids and also what
 * `lastChoices` points at.
 */
const ask = (
  question_id: string,
  question: string,
  options: [option: string, score: number, followUp?: Question][],
): Question => ({
  options: options.map(([option, score, follow_up = {}], index) => ({
    score,
    option,
    follow_up,
    option_id: String(index),
  })),
  question,
  description: '',
  question_id,
});

/**
 * Reached only through 'Yes' in question 2. It isn't an entry of `survey` itself, so
 * `last_submitted` has no answer for it.
 */
const homeLoan = ask('2.1', 'How long will your home loan run?', [
  ['More than 15 years', 20],
  ['10 to 15 years', 40],
  ['5 to 10 years', 60],
  ['Less than 5 years or no loan', 80],
]);

const survey = [
  {
    ...ask('1', 'How regular are your investible inflows/income?', [
      ['Regular monthly Inflow', 80],
      ['Irregular Inflows', 60],
      ['No additional inflows', 20],
    ]),
    selected_option: {},
  },
  {
    ...ask('2', 'Do you own a home?', [
      ['Yes', 80, homeLoan],
      ['No', 20],
    ]),
    selected_option: {},
  },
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

/** Irregular income and no home of one's own; of every other question the first option. */
const lastChoices: Record<string, number> = {1: 1, 2: 1};

export const surveyMock = {
  data: {
    survey_type: 'risk_profiler',
    survey,
    result: {score: {}, asset_allocation: {}},
    last_submitted: survey.map(({question_id, options}) => {
      // Question '1' finds 1, which is 'Irregular Inflows' with score 60. Question '3' isn't
      // listed and falls back to 0, 'Less than 10%' with score 20.
      const index = lastChoices[question_id] ?? 0;
      // The score is read from the chosen option, not repeated. An index past the last option
      // would leave it undefined.
      return {
        question_id,
        selected_option: {option_id: String(index), score: options[index]?.score, follow_up: {}},
      };
    }),
    is_new: true,
  },
};

/**
 * `allocation` is fixed at 50, so the shares add up to 100 only with exactly two baskets.
 */
const basket = (basket_code: string, basket_name: string, sub_asset_class_code: string) => ({
  count: 2,
  version: 2,
  allocation: 50,
  basket_code,
  basket_name,
  asset_class_code: 'equity',
  sub_asset_class_code,
});

/** The service answers with one of the two. */
export const surveyResultMock = {
  HML_VALUES: {data: {survey_type: 'risk_profiler', score: {ability: 'LOW', willingness: 'MEDIUM'}}},
  ALLOCATION_DATA: {
    data: {
      survey_type: 'risk_profiler',
      asset_allocation: {
        code: 'active',
        baskets_allocation: [
          basket('LC_EQ_001', 'Large Cap Equity', 'large_cap'),
          basket('DIV_EQ_001', 'Diversified Equity', 'diversified'),
        ],
      },
    },
  },
};
