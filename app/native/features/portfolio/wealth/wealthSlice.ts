import {createSlice, isPending, isRejected, type PayloadAction, type Reducer} from '@reduxjs/toolkit';
import type {HttpOptions} from '#/services/client';
import {createAnswerThunk, holdsAnyList, holdsRecord} from '#/services/requestThunk';
import {type Awaited, latestAnswers} from '#/services/wantedAnswers';
import type {TransactionList} from '../transactionRecords';
import {
  closePlanOrGoalPutCall,
  type DailyValue,
  type DailyValueRequest,
  fetchDpvApi,
  getPlanStatus,
  type PlanTrack,
  setPlanTarget,
  transactionOfferingData,
  transferStatus,
  updateFeatureKeys,
  updateUserData,
} from './wealthApi';

const NO_INVESTMENTS = 'No Kovantra investments';
const SOMETHING_WENT_WRONG = 'Something went wrong';

type WealthState = {
  isLoading: boolean;
  dpvData: DailyValue[];
  /** The status of the plan that was asked about last. */
  goalTrackStatus: Partial<PlanTrack>;
  committedMonthlyData: TransactionList | null;
  kovantraDataNotFoundMsg: string;
  isApiFailing: boolean;
  /** Tells that the transfer forms were sent. */
  isEmailModalShow: boolean;
  isMFGraphChartLoading: boolean;
  isInvestorFilterApplied: boolean;
  isFundTypeFilterApplied: boolean;
  filterApplied: string;
  isFetchingGoalTrackStatus: boolean;
  selectedMemberId: string;
  awaited: Awaited;
};

const initialState: WealthState = {
  isLoading: false,
  dpvData: [],
  goalTrackStatus: {},
  committedMonthlyData: null,
  kovantraDataNotFoundMsg: NO_INVESTMENTS,
  isApiFailing: false,
  isEmailModalShow: false,
  isMFGraphChartLoading: false,
  isInvestorFilterApplied: false,
  isFundTypeFilterApplied: false,
  filterApplied: 'Kovantra',
  isFetchingGoalTrackStatus: false,
  selectedMemberId: '',
  awaited: {},
};

export const fetchDpv = createAnswerThunk(
  'wealth/dpv',
  ({payloadData, options}: {payloadData: DailyValueRequest; options?: HttpOptions}) =>
    fetchDpvApi(payloadData, options),
  holdsAnyList,
);
export const getTrackStatus = createAnswerThunk('wealth/trackStatus', getPlanStatus, holdsRecord);
export const getTransactionOffering = createAnswerThunk(
  'wealth/transactionoffering',
  transactionOfferingData,
  holdsRecord,
);
export const callSetPlanTarget = createAnswerThunk('wealth/callSetPlanTarget', setPlanTarget);
export const callUpdateUserData = createAnswerThunk('wealth/callUpdateUserData', updateUserData);
export const callUpdateFeatureKeys = createAnswerThunk('wealth/callUpdateFeatureKeys', updateFeatureKeys);
export const closePlanOrGoal = createAnswerThunk(
  'wealth/closePlanOrGoal',
  closePlanOrGoalPutCall,
  ({data}) => data.plan_id,
);
export const transferARN = createAnswerThunk('wealth/transferARN', transferStatus);

const slice = createSlice({
  name: 'wealth',
  initialState,
  reducers: {
    initialize(state) {
      state.dpvData = [];
    },
    setLoading(state, {payload}: PayloadAction<boolean>) {
      state.isLoading = payload;
    },
    /** Clears what belongs to one plan, before the next one is opened. */
    invalidate(state) {
      state.goalTrackStatus = {};
      state.isInvestorFilterApplied = false;
      state.isFundTypeFilterApplied = false;
      state.isFetchingGoalTrackStatus = false;
      state.selectedMemberId = '';
    },
    setEmailModal(state) {
      state.isEmailModalShow = false;
    },
    setInvestorFilterApplied(state, {payload}: PayloadAction<boolean>) {
      state.isInvestorFilterApplied = payload;
    },
    setFundTypeFilterApplied(state, {payload}: PayloadAction<boolean>) {
      state.isFundTypeFilterApplied = payload;
    },
    setFilterApplied(state, {payload}: PayloadAction<string>) {
      state.filterApplied = payload;
    },
    setSelectedMemberId(state, {payload}: PayloadAction<string>) {
      state.selectedMemberId = payload;
    },
  },
  extraReducers: builder => {
    builder.addCase(fetchDpv.pending, state => {
      state.isLoading = true;
      state.isMFGraphChartLoading = true;
    });
    builder.addCase(fetchDpv.fulfilled, (state, {payload}) => {
      state.dpvData = payload.data ?? [];
      if (!state.dpvData.length) state.kovantraDataNotFoundMsg = NO_INVESTMENTS;
      state.isApiFailing = false;
      state.isLoading = false;
      state.isMFGraphChartLoading = false;
    });
    builder.addCase(fetchDpv.rejected, state => {
      state.kovantraDataNotFoundMsg = SOMETHING_WENT_WRONG;
      state.isApiFailing = true;
      state.isLoading = false;
      state.isMFGraphChartLoading = false;
    });

    builder.addCase(getTrackStatus.pending, state => {
      state.isLoading = true;
      state.isFetchingGoalTrackStatus = true;
    });
    builder.addCase(getTrackStatus.fulfilled, (state, {payload}) => {
      state.goalTrackStatus = payload.data;
      state.isLoading = false;
      state.isFetchingGoalTrackStatus = false;
    });
    builder.addCase(getTrackStatus.rejected, state => {
      state.isLoading = false;
      state.isFetchingGoalTrackStatus = false;
    });

    builder.addCase(getTransactionOffering.fulfilled, (state, {payload}) => {
      state.isLoading = false;
      state.committedMonthlyData = payload.data;
    });
    builder.addCase(callSetPlanTarget.fulfilled, state => {
      state.isLoading = false;
    });

    builder.addCase(transferARN.pending, state => {
      state.isEmailModalShow = false;
    });
    builder.addCase(transferARN.fulfilled, state => {
      state.isEmailModalShow = true;
    });

    // A closed plan's screen goes on loading until the user's data is there anew.
    const plans = [getTransactionOffering, callSetPlanTarget, closePlanOrGoal] as const;
    builder.addMatcher(isPending(...plans), state => {
      state.isLoading = true;
    });
    builder.addMatcher(isRejected(...plans), state => {
      state.isLoading = false;
    });
  },
});

export const wealthActions = slice.actions;
export const wealthReducer: Reducer<WealthState> = latestAnswers(slice.reducer, [
  fetchDpv,
  getTrackStatus,
  getTransactionOffering,
]);
