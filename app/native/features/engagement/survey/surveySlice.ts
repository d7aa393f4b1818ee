import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import {createAnswerThunk, holdsRecord} from '#/services/requestThunk';
import {
  getSurveyFormData,
  type Question,
  SURVEY_QUESTIONNARIES,
  SURVEY_RESULTS,
  type SurveySubmission,
} from './survey';
import {getSurveyQuestionnaries, postSurveyAnswers, type SurveyResult} from './surveyApi';

const getSurveyQuestions = createAnswerThunk('survey/getQuestions', getSurveyQuestionnaries, holdsRecord);

type Answers = {
  updatedAnswers: SurveySubmission['survey_answer'];
  surveyType: string;
  /** False to have the answers assessed, true to agree to what came of it. */
  isUserAcceptedConsent: boolean;
};

const postAnswer = createAnswerThunk(
  'survey/postAnswer',
  ({updatedAnswers, surveyType, isUserAcceptedConsent}: Answers) => {
    const surveyFormData = getSurveyFormData(updatedAnswers, surveyType, isUserAcceptedConsent);
    return postSurveyAnswers({surveyFormData});
  },
  holdsRecord,
);

const initialState = {
  step: '' as '' | typeof SURVEY_QUESTIONNARIES | typeof SURVEY_RESULTS,
  isLoading: true,
  surveyType: '',
  surveyQuestions: [] as Question[],
  /** The questions with what the investor has chosen so far. */
  surveyAnswers: [] as Question[],
  surveyResults: {} as SurveyResult,
  shouldRetakeSurvey: false,
  isUserAcceptedConsent: false,
  /** From 0. */
  questionNo: 0,
};

const slice = createSlice({
  name: 'survey',
  initialState,
  reducers: {
    invalidate: () => initialState,
    updateSurveyAnswers(state, {payload}: PayloadAction<Question[]>) {
      state.surveyAnswers = payload;
    },
    changeSurveyWizardStep(state, {payload}: PayloadAction<typeof state.step>) {
      state.step = payload;
    },
    setRetakeSurvey(state, {payload}: PayloadAction<boolean>) {
      state.shouldRetakeSurvey = payload;
    },
    setQuestionNo(state, {payload}: PayloadAction<number>) {
      state.questionNo = payload;
    },
  },
  extraReducers: builder =>
    builder
      .addCase(getSurveyQuestions.pending, state => {
        state.isLoading = true;
      })
      .addCase(getSurveyQuestions.fulfilled, (state, {payload}) => {
        const {survey_type = '', is_new: isNew = false, survey, result} = payload?.data ?? {};
        state.isLoading = false;
        state.surveyType = survey_type;
        state.shouldRetakeSurvey = false;
        if (isNew) {
          state.step = SURVEY_QUESTIONNARIES;
          state.questionNo = 0;
          state.surveyQuestions = survey ?? [];
          state.surveyAnswers = survey ?? [];
        } else {
          state.step = SURVEY_RESULTS;
          Object.assign(state.surveyResults, result);
          state.isUserAcceptedConsent = true;
        }
      })
      .addCase(getSurveyQuestions.rejected, state => {
        state.isLoading = false;
      })
      .addCase(postAnswer.pending, (state, {meta}) => {
        state.isUserAcceptedConsent = meta.arg.isUserAcceptedConsent;
        state.isLoading = true;
      })
      .addCase(postAnswer.fulfilled, (state, {payload}) => {
        state.isLoading = false;
        Object.assign(state.surveyResults, payload?.data);
      })
      .addCase(postAnswer.rejected, state => {
        state.isLoading = false;
        state.isUserAcceptedConsent = false;
      }),
});

export const surveyActions = {...slice.actions, getSurveyQuestions, postAnswer};
export const surveyReducer = slice.reducer;
