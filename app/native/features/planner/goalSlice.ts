import {
  createSlice,
  isAsyncThunkAction,
  isFulfilled,
  type PayloadAction,
  type Reducer,
} from '@reduxjs/toolkit';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';
import {createAnswerThunk, createRequestThunk} from '#/services/requestThunk';
import {ownAnswers} from '#/services/wantedAnswers';
import {setterOf} from '#/state/setterOf';
import {createGoalPlanApi, getGoalSummary, modifyGoalPlanApi, type Replan} from './api';
import {STEP_PLANNING, STEP_SUMMARY} from './goalConstants';
import type {GoalDetails} from './goalDetails';
import {type GoalPlannerLabels, getGoalPlannerLabels} from './goalLabels';
import type {GoalSummaryResult} from './records';
import {GOAL_SLICES, noteLoading, type SharedState, sharedReducers, sharedState} from './sliceParts';

/** The state of the goal wizard. */
type GoalState = SharedState & {
  currentStep: typeof STEP_PLANNING | typeof STEP_SUMMARY;
  goalDetails: Partial<OfferingDetails>;
  title: string;
  name: string | null;
  amount: string;
  /** Years to the goal. */
  duration: number;
  existingSavings: string;
  plannerLabels: Partial<GoalPlannerLabels>;
  childCrorepatiAge: string;
  goalSummaryDetails: Partial<GoalSummaryResult>;
};

const initialState: GoalState = {
  ...sharedState,
  // Until the wizard knows its template.
  isLoading: true,
  currentStep: STEP_PLANNING,
  goalDetails: {},
  title: '',
  name: null,
  amount: '',
  duration: 5,
  existingSavings: '',
  plannerLabels: {},
  childCrorepatiAge: '18',
  goalSummaryDetails: {},
};

export const getGoalSummaryDetails = createRequestThunk('goal/summaryDetails', async (goal: GoalDetails) => ({
  response: await getGoalSummary(goal),
}));
export const callCreateGoalPlanApi = createAnswerThunk('goal/createGoalPlan', createGoalPlanApi);
export const callModifyGoalPlanApi = createAnswerThunk(
  'goal/modifyGoalPlan',
  ({payload, offeringCode}: Replan) => modifyGoalPlanApi(payload, offeringCode),
);

const requests = [getGoalSummaryDetails, callCreateGoalPlanApi, callModifyGoalPlanApi] as const;

const set = setterOf<GoalState>();

const slice = createSlice({
  name: GOAL_SLICES,
  initialState,
  reducers: {
    ...sharedReducers,
    invalidate: () => initialState,
    setCurrentStep: set('currentStep'),
    setGoalTitle: set('title'),
    setGoalName: set('name'),
    setGoalAmount: set('amount'),
    setGoalDuration: set('duration'),
    setChildCrorepatiAge: set('childCrorepatiAge'),
    setGoalExistingSavings: set('existingSavings'),
    setGoalPlannerLabels(state, {payload: template}: PayloadAction<string>) {
      state.plannerLabels = getGoalPlannerLabels(template) ?? {};
      state.name = '';
      state.isLoading = false;
    },
    setGoalDetails(state, {payload}: PayloadAction<Partial<OfferingDetails>>) {
      state.goalDetails = payload;
      state.isLoading = false;
    },
  },
  extraReducers: builder => {
    builder.addCase(getGoalSummaryDetails.fulfilled, (state, action) => {
      state.goalSummaryDetails = action.payload.response.data.data;
      state.currentStep = STEP_SUMMARY;
    });
    builder.addMatcher(isFulfilled(callCreateGoalPlanApi, callModifyGoalPlanApi), (state, action) => {
      state.offeringCode = action.payload.data.offering;
    });
    builder.addMatcher(isAsyncThunkAction(...requests), noteLoading);
  },
});

export const goalActions = slice.actions;
export const goalReducer: Reducer<GoalState> = ownAnswers(slice.reducer, requests);
