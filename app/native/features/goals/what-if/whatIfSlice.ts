import {createSlice, type PayloadAction, type Reducer} from '@reduxjs/toolkit';
import type {GoalResult} from '#/features/planner/records';
import {createPlanningThunk} from '#/features/planner/sliceParts';
import {type Awaited, latestAnswers} from '#/services/wantedAnswers';
import {WHAT_IF_TYPE_FP_CREATION} from './constants';
import type {ChatPrompt, WhatIfType} from './records';

type WhatIfState = {
  isLoading: boolean;
  awaited: Awaited;
  whatIfType: WhatIfType;
  prompts: ChatPrompt[];
  /** `requiredSIP` and `goalDetails` answer the latest request. */
  isProjectionUpdated: boolean;
  /** The plan was saved from the chat. */
  isPlanUpdated: boolean;
  requiredSIP: number;
  goalDetails: GoalResult[];
  shouldShowStories: boolean;
};

const initialState: WhatIfState = {
  isLoading: false,
  awaited: {},
  whatIfType: '',
  prompts: [],
  isProjectionUpdated: false,
  isPlanUpdated: false,
  requiredSIP: 0,
  goalDetails: [],
  shouldShowStories: false,
};

export const getRecommendedSIPAmountForWhatIf = createPlanningThunk(
  'whatif/getRecommendedSIPAmountForWhatIf',
);

const slice = createSlice({
  name: 'whatif',
  initialState,
  reducers: {
    invalidateWhatIf: () => initialState,
    setWhatIfType(state, {payload}: PayloadAction<WhatIfType>) {
      state.whatIfType = payload;
    },
    /** Adds to the prompts that are there. */
    setPrompts(state, {payload}: PayloadAction<ChatPrompt | ChatPrompt[]>) {
      state.prompts.push(...[payload].flat());
    },
    setIsPlanUpdated(state, {payload}: PayloadAction<boolean>) {
      state.isPlanUpdated = payload;
    },
    setContextualWhatIf(state, _: PayloadAction<boolean>) {
      state.whatIfType = WHAT_IF_TYPE_FP_CREATION;
    },
    setShouldShowStories(state, {payload}: PayloadAction<boolean>) {
      state.shouldShowStories = payload;
    },
  },
  extraReducers: builder => {
    builder.addCase(getRecommendedSIPAmountForWhatIf.pending, state => {
      state.isLoading = true;
      state.isProjectionUpdated = false;
    });
    builder.addCase(getRecommendedSIPAmountForWhatIf.fulfilled, (state, {payload}) => {
      const {min_monthly_investment, goals} = payload.response.data.data;
      state.requiredSIP = min_monthly_investment.amount;
      state.goalDetails = goals;
      state.isProjectionUpdated = true;
      state.isLoading = false;
    });
    builder.addCase(getRecommendedSIPAmountForWhatIf.rejected, state => {
      state.isLoading = false;
    });
  },
});

export const whatIfActions = slice.actions;
export const whatIfReducer: Reducer<WhatIfState> = latestAnswers(slice.reducer, [
  getRecommendedSIPAmountForWhatIf,
]);
