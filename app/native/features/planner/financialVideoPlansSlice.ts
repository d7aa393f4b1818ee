/*
 * Keeps the results of the planning service for the financial plan: the SIP the whole plan needs,
 * and the separate SIPs of three playgrounds. Four thunks ask for them, and the extra reducers
 * sort each answer into its own field. The main request and the playgrounds have separate loading
 * flags, so trying out figures does not mark the plan itself as loading. The exported reducer is
 * the slice's wrapped in latestAnswers, which is given the main request and the playgrounds as two
 * groups; use that one in the store, not slice.reducer.
 */
import {createSlice, type Reducer} from '@reduxjs/toolkit';
import type {PlanVideo} from '#/features/portfolio/user/userRecords';
import {type Awaited, latestAnswers} from '#/services/wantedAnswers';
import {setterOf} from '#/state/setterOf';
import type {GoalResult} from './records';
import {createPlanningThunk} from './sliceParts';

type FinancialPlanState = {
  isLoading: boolean;
  /** A playground's request is under way, or the last one failed. */
  isSkeletonLoading: boolean;
  /**
   * This type comes from wantedAnswers and hides TypeScript's built-in Awaited within this module.
   */
  awaited: Awaited;
  isGoalCreated: boolean;
  isGoalDeleted: boolean;
  requiredSIP: number;
  /** Empty until the planning service has answered: `requiredSIP` says nothing then. */
  goalDetails: GoalResult[];
  /** While set, the plan's answers are those for a SIP capped at what can be saved, and go to the list below. */
  isRequiredSIPGreaterThanMaxMonthlySavings: boolean;
  reqSipGreaterThanMaxMonthlySavingsGoalDetails: GoalResult[];
  isReadyToGeneratePayloadForVideo: boolean;
  /**
   * Null until the first answer arrives, which keeps "not asked yet" apart from a SIP of 0.
   */
  retirementPlayGroundSIP: number | null;
  childPlayGroundSIP: number | null;
  customGoalSIP: number | null;
  /** The sheet "Choose a Goal" is open. */
  showCustomGoalOption: boolean;
  addGoalSelectedOption: string;
  videosList?: PlanVideo[];
};

const initialState: FinancialPlanState = {
  isLoading: false,
  isSkeletonLoading: false,
  awaited: {},
  isGoalCreated: false,
  isGoalDeleted: false,
  requiredSIP: 0,
  goalDetails: [],
  isRequiredSIPGreaterThanMaxMonthlySavings: false,
  reqSipGreaterThanMaxMonthlySavingsGoalDetails: [],
  isReadyToGeneratePayloadForVideo: false,
  retirementPlayGroundSIP: null,
  childPlayGroundSIP: null,
  customGoalSIP: null,
  showCustomGoalOption: false,
  addGoalSelectedOption: '',
};

export const getRecommendedSIPAmount = createPlanningThunk('financialVideoPlans/getRecommendedSipAmount');
export const getRecommendedSIPAmountPlayGround = createPlanningThunk(
  'financialVideoPlans/getRecommendedSIPAmountPlayGround',
);
export const getRecommendedSIPAmountChildPlayGround = createPlanningThunk(
  'financialVideoPlans/getRecommendedSIPAmountChildPlayGround',
);
export const getRecommendedSIPAmountCustomGoals = createPlanningThunk(
  'financialVideoPlans/getRecommendedSIPAmountCustomGoals',
);

/**
 * The constant assertion keeps every pair a tuple with a literal field name; without it
 * state[field] below would not type-check. A new playground needs a line here and a nullable field
 * in the state.
 */
const playgrounds = [
  [getRecommendedSIPAmountPlayGround, 'retirementPlayGroundSIP'],
  [getRecommendedSIPAmountChildPlayGround, 'childPlayGroundSIP'],
  [getRecommendedSIPAmountCustomGoals, 'customGoalSIP'],
] as const;

const set = setterOf<FinancialPlanState>();

const slice = createSlice({
  name: 'financialPlan',
  initialState,
  reducers: {
    // Returning the initial object replaces the whole state, including awaited, and drops
    // videosList, which has no initial value.
    invalidateFinancialPlan: () => initialState,
    setIsGoalCreated: set('isGoalCreated'),
    setIsGoalDeleted: set('isGoalDeleted'),
    setIsRequiredSIPGreaterThanMaxMonthlySavings: set('isRequiredSIPGreaterThanMaxMonthlySavings'),
    setIsReadyToGeneratePayloadForVideo: set('isReadyToGeneratePayloadForVideo'),
    setAddCustomGoalOption: set('showCustomGoalOption'),
    setCustomGoalOption: set('addGoalSelectedOption'),
    setVideosList: set('videosList'),
  },
  extraReducers: builder => {
    builder.addCase(getRecommendedSIPAmount.pending, state => {
      state.isLoading = true;
    });
    builder.addCase(getRecommendedSIPAmount.fulfilled, (state, {payload}) => {
      const {min_monthly_investment, goals} = payload.response.data.data;
      // The flag is read when the answer arrives, not when the request is sent, so it has to be
      // set before then. Say the first answer asks for 50,000: it goes to requiredSIP and
      // goalDetails. With the flag set, the next answer fills only the capped list, and
      // requiredSIP stays at 50,000 for comparison.
      if (state.isRequiredSIPGreaterThanMaxMonthlySavings) {
        state.reqSipGreaterThanMaxMonthlySavingsGoalDetails = goals;
      } else {
        state.requiredSIP = min_monthly_investment.amount;
        state.goalDetails = goals;
      }
      state.isLoading = false;
      state.isReadyToGeneratePayloadForVideo = true;
    });
    // Only the loading flag is cleared; figures from an earlier answer stay in place.
    builder.addCase(getRecommendedSIPAmount.rejected, state => {
      state.isLoading = false;
    });

    // After a failure the placeholder stays: the figure before belongs to other inputs.
    for (const [request, field] of playgrounds) {
      builder.addCase(request.pending, state => {
        state.isSkeletonLoading = true;
      });
      builder.addCase(request.fulfilled, (state, {payload}) => {
        state[field] = payload.response.data.data.min_monthly_investment.amount;
        state.isSkeletonLoading = false;
      });
    }
  },
});

export const financialPlanActions = slice.actions;
export const financialVideoPlansReducer: Reducer<FinancialPlanState> = latestAnswers(slice.reducer, [
  getRecommendedSIPAmount,
  playgrounds.map(([request]) => request),
]);
