import {createSlice, isAsyncThunkAction, type PayloadAction, type Reducer} from '@reduxjs/toolkit';
import {createAnswerThunk} from '#/services/requestThunk';
import {ownAnswers} from '#/services/wantedAnswers';
import {
  createGoalPlanApi,
  getFinancialPlanningDetails,
  getGoalSummaryForCustomGoalAmount,
  getProjectionDetails,
  modifyGoalPlanApi,
  type Replan,
} from './api';
import {
  type BandAnswer,
  type BandFigures,
  removeDuplicateAndExtraDates,
  sanitizePossibilityApiResponse,
  sanitizeRecommendedPlanDetailsForCusotmGoal,
  transformGoalsDetails,
} from './child/answers';
import {type PlanBand, RECOMMEDED_PLAN_BANDS} from './goalConstants';
import type {ProjectionPoint} from './records';
import {GOAL_SLICES, noteLoading, type SharedState, sharedReducers, sharedState} from './sliceParts';

export type ChildInputs = {
  name: string;
  dob: string;
  isExistingSavingExists: {key: string; label: string; value: string};
  existingSavingAmount: string;
  /** The amount of a goal of the investor's own. */
  goalAmount: string;
  investmentStartDate: string;
  investmentEndDate: string;
};

export type ChildInput = {[Key in keyof ChildInputs]: {key: Key; value: ChildInputs[Key]}}[keyof ChildInputs];

/** The state of a child's plan. */
type GoalPlansState = SharedState &
  Partial<ChildInputs> &
  Pick<ChildInputs, 'isExistingSavingExists'> & {
    bandType?: PlanBand;
    /** The sheet on a band's costs tells of extracurricular pursuits, and not of college. */
    showExtraCurricularPursuitsModal: boolean;
    planRecommendedDetails: BandFigures;
    planDetails: Record<string, Partial<BandAnswer>>;
    isPlanModified: boolean;
    /** One point a year. */
    projectionDetails: ProjectionPoint[];
  };

const initialState: GoalPlansState = {
  ...sharedState,
  showExtraCurricularPursuitsModal: false,
  planRecommendedDetails: {bandOne: {}, bandTwo: {}, bandThree: {}, customGoal: {}},
  planDetails: {bandOne: {}, bandTwo: {}, bandThree: {}},
  isExistingSavingExists: {key: 'No', label: 'No', value: 'No'},
  isPlanModified: false,
  projectionDetails: [],
};

export const getRecommendedSIPAmount = createAnswerThunk(
  'goalPlans/getRecommendedSipAmount',
  getFinancialPlanningDetails,
  ({data}) => data.goals.length && data.goals.every(goal => Number.isFinite(goal.monthly_investment)),
);
export const getRecommendedSIPForCustomGoalAmount = createAnswerThunk(
  'goalPlans/summaryDetails',
  getGoalSummaryForCustomGoalAmount,
);
export const callCreateGoalPlanApi = createAnswerThunk('goalPlans/createGoalPlan', createGoalPlanApi);
export const callModifyGoalPlanApi = createAnswerThunk(
  'goalPlans/modifyGoalPlan',
  ({payload, offeringCode}: Replan) => modifyGoalPlanApi(payload, offeringCode),
);
export const callProjectionApi = createAnswerThunk('goalPlans/getProjectionDetails', getProjectionDetails);

const requests = [
  getRecommendedSIPAmount,
  getRecommendedSIPForCustomGoalAmount,
  callCreateGoalPlanApi,
  callModifyGoalPlanApi,
  callProjectionApi,
] as const;

const slice = createSlice({
  name: GOAL_SLICES,
  initialState,
  reducers: {
    ...sharedReducers,
    invalidate: () => initialState,
    /** Drops the figures when the inputs have changed, until those for the new ones come. */
    forgetFigures(state) {
      state.planRecommendedDetails = initialState.planRecommendedDetails;
      state.planDetails = initialState.planDetails;
      state.bandType = undefined;
      state.awaited = {};
      state.isLoading = false;
    },
    forgetProjection(state) {
      state.projectionDetails = [];
    },
    setShowExtraCurricularPursuitsModal(state, {payload}: PayloadAction<boolean>) {
      state.showExtraCurricularPursuitsModal = payload;
    },
    setInputDetails(state, {payload: {key, value}}: PayloadAction<ChildInput>) {
      Object.assign(state, {[key]: value});
    },
    setBandType(state, {payload}: PayloadAction<PlanBand>) {
      state.bandType = payload;
    },
  },
  extraReducers: builder => {
    builder.addCase(getRecommendedSIPAmount.fulfilled, (state, action) => {
      const {goals, min_monthly_investment} = action.payload.data;
      for (const [band, answer] of Object.entries(transformGoalsDetails(goals, min_monthly_investment))) {
        sanitizePossibilityApiResponse(band as PlanBand, answer.goals, state.planRecommendedDetails);
        state.planDetails[band] = answer;
      }
    });
    builder.addCase(getRecommendedSIPForCustomGoalAmount.fulfilled, (state, action) => {
      const band = RECOMMEDED_PLAN_BANDS.COUSTOM_GOAL;
      sanitizeRecommendedPlanDetailsForCusotmGoal(band, action.payload.data, state.planRecommendedDetails);
    });
    builder.addCase(callCreateGoalPlanApi.fulfilled, (state, action) => {
      state.offeringCode = action.payload.data.offering;
    });
    builder.addCase(callModifyGoalPlanApi.fulfilled, state => {
      state.isPlanModified = true;
    });
    builder.addCase(callProjectionApi.fulfilled, (state, action) => {
      state.projectionDetails = removeDuplicateAndExtraDates(
        action.payload.data,
        state.investmentEndDate ?? '',
      );
    });
    builder.addMatcher(isAsyncThunkAction(...requests), noteLoading);
  },
});

export const goalPlanActions = slice.actions;
export const goalPlansReducer: Reducer<GoalPlansState> = ownAnswers(slice.reducer, requests);
