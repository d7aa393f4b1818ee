import {createSlice} from '@reduxjs/toolkit';
import type {HttpOptions} from '#/services/client';
import {createRequestThunk} from '#/services/requestThunk';
import {getExitRecommendations} from './api';
import {type RebalanceInfos, rebalanceInfos} from './recommendations';

export type DataState = 'NOT_FETCHED' | 'FETCHING' | 'FETCHED' | 'ERROR';

type AuditState = {
  isExitRecommendationsFetched: DataState;
  /** The version of the family's finances when the report was last asked for. */
  wealthVersion: number;
  /** The advice by investor, on funds held through Kovantra and on those held elsewhere. */
  internalRebalanceInfo: RebalanceInfos;
  externalRebalanceInfo: RebalanceInfos;
  /** YYYY-MM-DD */
  nextAuditOn: string;
  auditLock: {allActionsTaken: boolean; can_regenerate?: boolean};
};

const initialState: AuditState = {
  isExitRecommendationsFetched: 'NOT_FETCHED',
  wealthVersion: 0,
  internalRebalanceInfo: {},
  externalRebalanceInfo: {},
  nextAuditOn: '',
  auditLock: {allActionsTaken: false},
};

export const fetchExitRecommendations = createRequestThunk(
  'mutualFund/portfolioAudit/fetchExitRecommendations',
  async ({options}: {options?: HttpOptions; wealthVersion?: number}) =>
    (await getExitRecommendations(options)).data,
);

const slice = createSlice({
  name: 'mutualFund/portfolioAudit',
  initialState,
  reducers: {},
  extraReducers: builder => {
    builder.addCase(fetchExitRecommendations.pending, (state, {meta}) => {
      state.wealthVersion = meta.arg.wealthVersion ?? state.wealthVersion;
      state.isExitRecommendationsFetched = 'FETCHING';
    });
    builder.addCase(fetchExitRecommendations.rejected, state => {
      state.isExitRecommendationsFetched = 'ERROR';
    });
    builder.addCase(fetchExitRecommendations.fulfilled, (state, {payload}) => {
      state.internalRebalanceInfo = rebalanceInfos(payload, 'internal');
      state.externalRebalanceInfo = rebalanceInfos(payload, 'external');
      state.nextAuditOn = payload.next_audit_on ?? '';
      state.auditLock = {
        allActionsTaken: Boolean(payload.portfolio_audit?.all_actions_taken_on),
        can_regenerate: payload.portfolio_audit?.can_regenerate ?? true,
      };
      state.isExitRecommendationsFetched = 'FETCHED';
    });
  },
});

export const portfolioAuditReducer = slice.reducer;
