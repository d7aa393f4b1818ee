import {BASE_URL} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {Http} from '#/services/http';
import type {Question, RiskScore, SurveySubmission} from './survey';

export type SurveyResult = {score?: RiskScore | null};

type Survey = {
  survey_type?: string;
  /** The questions are to be asked now; otherwise there is a result. */
  is_new?: boolean;
  survey?: Question[] | null;
  result?: SurveyResult;
};

const {path, service, version} = ApiEndpoints.surveys;
const client = () => new Http(BASE_URL.KOVANTRA_API_URL, '', {service, version});

export const getSurveyQuestionnaries = ({surveyType = '', retake}: {surveyType?: string; retake?: boolean}) =>
  client()
    .enableDevMock(() => import('#/mocks/survey').then(answers => answers.surveyMock))
    .httpGet<{data?: Survey} | null>(path, {survey_type: surveyType, ...(retake && {retake})});

export const postSurveyAnswers = ({surveyFormData}: {surveyFormData: SurveySubmission}) =>
  client()
    .enableDevMock(() => import('#/mocks/survey').then(answers => answers.surveyResultMock))
    .httpPost<{data?: SurveyResult} | null>(path, {}, surveyFormData);
