import type {Answers, HealthInsurance, PlanAnswers} from '#/features/planner/records';
import {
  EMPLOYER,
  HOW_MUCH_COVERED,
  INSURANCE_SURVEY_RESULTS_LOADER,
  MARITAL_STATUS,
  PERSONAL,
  SINGLE,
  type SurveyStep,
  WHOS_COVERING_EXPENSE,
  WHOS_INCLUDED,
} from './constants';

export type SurveyAnswers = Pick<Answers, 'maritalStatus' | 'childCount' | 'healthInsurance'>;

/** The props of every question: the answers so far, and a function that adds its own and goes on. */
export type StepProps = {answers: SurveyAnswers; onCTAClick: (changes: Partial<SurveyAnswers>) => void};

export const surveyAnswersIn = ({
  maritalStatus,
  childCount,
  healthInsurance,
}: PlanAnswers = {}): SurveyAnswers => ({
  maritalStatus: maritalStatus ?? '',
  childCount: childCount ?? 0,
  healthInsurance: {whos_covering: [], whos_included: [], ...healthInsurance},
});

/** The questions to ask. Without insurance no others follow, and a single person isn't asked who else is covered. */
function pathOf({maritalStatus, healthInsurance}: SurveyAnswers): SurveyStep[] {
  const ofCover: SurveyStep[] =
    maritalStatus === SINGLE ? [HOW_MUCH_COVERED] : [WHOS_INCLUDED, HOW_MUCH_COVERED];
  return [
    MARITAL_STATUS,
    WHOS_COVERING_EXPENSE,
    ...(healthInsurance.whos_covering.length ? ofCover : []),
    INSURANCE_SURVEY_RESULTS_LOADER,
  ];
}

export function stepBeside(step: SurveyStep, direction: 1 | -1, answers: SurveyAnswers) {
  const path = pathOf(answers);
  return path[path.indexOf(step) + direction] ?? MARITAL_STATUS;
}

export const COVER_OPTIONS = [
  {key: EMPLOYER, label: 'I have only employer insurance', sources: [EMPLOYER]},
  {key: PERSONAL, label: 'I have only personal insurance', sources: [PERSONAL]},
  {key: 'both', label: 'I have both', sources: [EMPLOYER, PERSONAL]},
  {key: 'none', label: "I don't have health insurance", sources: []},
];

export const NO_INSURANCE: HealthInsurance = {
  oldest_age: 0,
  whos_covering: [],
  whos_included: [],
  coverage: 0,
};
