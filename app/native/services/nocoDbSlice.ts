/*
 * Keeps the feature switches that the service lists, by feature name, in the store. The thunk
 * fetches them in one request; its answer either replaces all records or, if it is a refusal,
 * leaves them alone and sets only the error. Until a list has arrived, the two built-in records
 * apply.
 */
import {createSlice, type Reducer} from '@reduxjs/toolkit';
import {call} from './call';
import {HTTP_ERROR_STATUS_CODE} from './client';
import {ApiEndpoints} from './endpoints';
import {createAnswerThunk} from './requestThunk';

type SwitchRecord = {
  Id: number;
  CreatedAt: string;
  UpdatedAt: string | null;
  enabled: boolean;
  /** If leads are listed, the switch is on for them alone. */
  meta?: {leads?: string[]; [key: string]: unknown} | null;
};

type NocoDbState = {
  records: Record<string, SwitchRecord>;
  error: string | null;
  lastFetchedAt: string | null;
  totalRows: number;
};

/** Refusals come with status 200: a `msg`, or an `error` with its `message`. */
type SwitchesAnswer = {
  list?: (SwitchRecord & {feature?: string | null})[];
  pageInfo?: {totalRows?: number};
  error?: unknown;
  message?: string;
  msg?: string;
};

/**
 * A single page: with more than 1000 switches, those beyond it would not be in the answer asked
 * for here.
 */
const fetchNocoDbRecords = () =>
  call.get<SwitchesAnswer>(ApiEndpoints.getConfigData, {
    query: {offset: 0, limit: 1000},
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
  });

/**
 * The check lets refusals through besides lists, so that the reducer can store the service's own
 * message.
 */
export const callFetchNocoDbRecords = createAnswerThunk(
  'nocoDb/fetchRecords',
  fetchNocoDbRecords,
  body => Array.isArray(body.list) || 'error' in body || 'msg' in body,
);

const initialState: NocoDbState = {
  records: {
    avoid_residual_plans: {
      Id: 1,
      CreatedAt: '2025-01-01',
      UpdatedAt: null,
      enabled: true,
      meta: {leads: []},
    },
    oti_schedule_date_allowed: {
      Id: 2,
      CreatedAt: '2025-02-02',
      UpdatedAt: null,
      enabled: true,
      meta: {leads: []},
    },
  },
  error: null,
  lastFetchedAt: null,
  totalRows: 2,
};

const slice = createSlice({
  name: 'nocoDb',
  initialState,
  reducers: {},
  extraReducers: builder => {
    builder.addCase(callFetchNocoDbRecords.fulfilled, (state, {payload}) => {
      // Comes before the records are touched, so the last good list, its count and its time
      // survive a refusal. `error` takes precedence over `msg`.
      if ('error' in payload || 'msg' in payload) {
        state.error = ('error' in payload ? payload.message : payload.msg) ?? null;
        return;
      }
      state.error = null;
      // Replaced rather than merged: a switch that is gone from the list, built-in ones included,
      // is gone from the store too.
      state.records = {};
      // Rows without a feature name are skipped, and of two rows with the same name the later one
      // stays.
      for (const {feature, Id, CreatedAt, UpdatedAt, enabled, meta} of payload.list ?? [])
        if (feature) state.records[feature] = {Id, CreatedAt, UpdatedAt, enabled, meta};
      state.totalRows = payload.pageInfo?.totalRows ?? 0;
      state.lastFetchedAt = new Date().toISOString();
    });
    // Only the error changes, so the switches known so far stay in force.
    builder.addCase(callFetchNocoDbRecords.rejected, state => {
      state.error = 'Network request failed';
    });
  },
});

export const nocoDbReducer: Reducer<NocoDbState> = slice.reducer;
