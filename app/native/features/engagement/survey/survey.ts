export const SURVEY_QUESTIONNARIES = 'survey_questionnaries';
export const SURVEY_RESULTS = 'survey_results';

/** The only survey there is. */
export const RISK_PROFILER = 'risk-profiler';
export const SURVEY_TYPE_FROM_PATH = {[RISK_PROFILER]: 'risk_profiler'} as const;
export const SURVEY_NAME = {[RISK_PROFILER]: 'Risk Profiler'} as const;

type Empty = Record<string, never>;

export type SelectedOption = {
  option_id: string;
  option: string;
  score: number;
  /** A further question that this answer opens. */
  follow_up: Question | Empty;
};

export type Question = {
  question_id: string;
  question: string;
  description: string;
  options: SelectedOption[];
  selected_option?: SelectedOption | Empty;
};

/** A question as it goes back: what was chosen, without what was asked. */
type SurveyAnswer = {question_id: string; description: string; selected_option?: object};

export type SurveySubmission = {
  survey_type: string;
  survey_answer: SurveyAnswer[];
  /** The investor agrees to the profile that came of the answers. */
  acceptance: boolean;
};

/** Each level is "HIGH", "MEDIUM" or "LOW". */
export type RiskScore = {ability?: string; willingness?: string};

/** A record with something in it: the service sends empty ones in place of none. */
export const filled = <Value extends object>(value: Value | Empty | null | undefined) =>
  value && Object.keys(value).length ? (value as Value) : undefined;

export const getOptionIndex = (options: SelectedOption[], optionId: string | number) =>
  options.findIndex(({option_id}) => option_id === optionId);

/** The list with the answer to one question replaced; nothing when it has no such question. */
export const getFormattedSurveyAnswers = (
  answers: Question[],
  {question_id, selected_option}: Pick<Question, 'question_id' | 'selected_option'>,
) =>
  answers.some(answer => answer.question_id === question_id)
    ? answers.map(answer => (answer.question_id === question_id ? {...answer, selected_option} : answer))
    : undefined;

const withoutQuestion = ({question, options, ...answer}: Question): SurveyAnswer => answer;

export const getSurveyAnswersInFormat = (answers: Question[]) =>
  answers.map(asked => {
    const selected = filled(asked.selected_option);
    const followUp = filled(selected?.follow_up);
    const answer = withoutQuestion(asked);
    return followUp
      ? {...answer, selected_option: {...selected, follow_up: withoutQuestion(followUp)}}
      : answer;
  });

export const getSurveyFormData = (
  survey_answer: SurveyAnswer[],
  survey_type: string,
  acceptance: boolean,
): SurveySubmission => ({survey_type, survey_answer, acceptance});

/** The column of the grid that shows a profile. */
const ABILITY_HML: Record<string, number> = {HIGH: 2, MEDIUM: 1, LOW: 0};
/** The first cell of its row. */
const WILLINGNESS_HML: Record<string, number> = {HIGH: 0, MEDIUM: 3, LOW: 6};

/** The profile's cell of nine, counted row by row. Without a profile -1, with an incomplete one no number. */
export function calculateGridIndex(score: RiskScore) {
  if (!filled(score)) return -1;
  const {ability = '', willingness = ''} = score;
  return (ABILITY_HML[ability] ?? Number.NaN) + (WILLINGNESS_HML[willingness] ?? Number.NaN);
}

export const ABILITY_HML_CONTENT: Record<string, string> = {
  HIGH: 'You have an appetite to take on higher risks. Your portfolio can absorb high market fluctuations.',
  MEDIUM:
    'You have an appetite to take on some risks. Your portfolio can absorb temporary market fluctuations.',
  LOW: 'You have an appetite to take on low risk assets only. Your portfolio needs a cushion from high market fluctuations.',
};

export const WILLINGNESS_HML_CONTENT: Record<string, string> = {
  HIGH: "You are a risk taker! You don't shy away from taking on higher risks, if there’s a possibility of higher rewards.",
  MEDIUM:
    'You prefer a balanced approach to risk taking. You tend to add fixed income assets to your portfolio as well.',
  LOW: 'You are a safe player! You prefer safeguarding your money, instead of going after returns.',
};
