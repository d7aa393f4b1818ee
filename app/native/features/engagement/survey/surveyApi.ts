import {call} from '#/services/call';
import {ApiEndpoints} from '#/services/endpoints';
import type {Question, RiskScore, SurveySubmission} from './survey';

export type SurveyResult = {score?: RiskScore | null};

type Survey = {
  survey_type?: string;
  /** The questions are to be asked now; otherwise there is a result. */
  is_new?: boolean;
  survey?: Question[] | null;
  result?: SurveyResult;
};

export const getSurveyQuestionnaries = ({surveyType = '', retake}: {surveyType?: string; retake?: boolean}) =>
  call.get<{data?: Survey} | null>(ApiEndpoints.surveys, {
    query: {survey_type: surveyType, ...(retake && {retake})},
    canned: () => import('#/mocks/survey').then(answers => answers.surveyMock),
  });

export const postSurveyAnswers = ({surveyFormData}: {surveyFormData: SurveySubmission}) =>
  call.post<{data?: SurveyResult} | null>(ApiEndpoints.surveys, {
    body: surveyFormData,
    canned: () => import('#/mocks/survey').then(answers => answers.surveyResultMock),
  });
