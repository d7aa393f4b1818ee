import {createSlice, type Reducer} from '@reduxjs/toolkit';
import {getTransactions} from '#/features/transactions/transactionsSlice';
import {createAnswerThunk, holdsRecord} from '#/services/requestThunk';
import {getAdvisoryLayout, getSipAdvisoryDetails} from './api';
import type {AdvisoryLayout, SipAdvisoryDetails, SipBucket} from './records';

type AdvisoryTabState = {
  /** True while the first layout or the first SIP details are loading. */
  isLoading: boolean;
  isLayoutRendered: boolean;
  layout: AdvisoryLayout;
  sipDetails: SipAdvisoryDetails;
  /** Set whenever transactions are loaded, as that happens after every change of a SIP. */
  areSipDetailsOld: boolean;
};

const NO_SIPS: SipBucket = {fund_ids: [], count: 0, amount: 0};

const initialState: AdvisoryTabState = {
  isLoading: false,
  isLayoutRendered: false,
  layout: {user_persona: '', widgets: []},
  areSipDetailsOld: false,
  sipDetails: {
    isInitial: true,
    last_investment_date: '',
    last_sip_date: '',
    last_sip_amount: 0,
    current_value: 0,
    streak_info: {current_sip_streak: 0, longest_sip_streak: 0, longest_sip_streak_kv: 0},
    sip_health: {
      total_monthly_sip_amount: 0,
      monthly_sip_amount_in_bad_funds: 0,
      bad_fund_count: 0,
      not_recommended: NO_SIPS,
      neutral: NO_SIPS,
      top_ranked: NO_SIPS,
      recommended: NO_SIPS,
      not_reviewed_or_allowed: NO_SIPS,
    },
  },
};

export const getAdvisoryLayoutDetails = createAnswerThunk(
  'advisory-tab/getAdvisoryLayout',
  getAdvisoryLayout,
  ({widgets}) => Array.isArray(widgets),
);

export const getAdvisorySipDetails = createAnswerThunk(
  'advisory-tab/getInflationBenchMark',
  getSipAdvisoryDetails,
  holdsRecord,
);

const slice = createSlice({
  name: 'advisory-tab',
  initialState,
  reducers: {},
  extraReducers: builder => {
    // If there already is a layout, load the new one without showing the loader.
    builder.addCase(getAdvisoryLayoutDetails.pending, state => {
      if (state.layout.widgets.length) return;
      state.isLayoutRendered = false;
      state.isLoading = true;
    });
    builder.addCase(getAdvisoryLayoutDetails.fulfilled, (state, {payload}) => {
      state.layout = payload;
      state.isLayoutRendered = true;
      state.isLoading = false;
    });
    builder.addCase(getAdvisoryLayoutDetails.rejected, state => {
      state.isLayoutRendered = false;
      state.isLoading = false;
    });
    builder.addCase(getAdvisorySipDetails.pending, state => {
      if (state.sipDetails.isInitial) state.isLoading = true;
      state.areSipDetailsOld = false;
    });
    builder.addCase(getAdvisorySipDetails.fulfilled, (state, {payload}) => {
      state.sipDetails = payload.data;
      state.isLoading = false;
    });
    builder.addCase(getAdvisorySipDetails.rejected, state => {
      state.isLoading = false;
    });
    builder.addCase(getTransactions.fulfilled, state => {
      state.areSipDetailsOld = !state.sipDetails.isInitial;
    });
  },
});

export const advisoryTabReducer: Reducer<AdvisoryTabState> = slice.reducer;
