import {createSlice, isPending, isRejected, type Reducer} from '@reduxjs/toolkit';
import {createAnswerThunk, holdsAnyList} from '#/services/requestThunk';
import {
  getFYInvestmentBreakUp,
  investmentJourneyData,
  type JourneyPoint,
  type JourneyYear,
} from './investmentJourneyApi';

export const ApiStatus = {
  requestInitiated: 'REQUEST_INITIATED',
  responseReceived: 'RESPONSE_RECIEVED',
  responseFailed: 'RESPONSE_FAILED',
} as const;

type InvestmentJourneyState = {
  journeyData: JourneyPoint[];
  journeyDataPresent: boolean;
  journeyBreakUpData: JourneyYear[];
  journeyBreakUpDataPresent: boolean;
  loading: boolean;
  /** The request for the years has failed. The request for the curve doesn't change this. */
  hasBreakUpFailed: boolean;
  /** The status of the request, for years or curve, that changed last. */
  apiStatus: (typeof ApiStatus)[keyof typeof ApiStatus];
};

const initialState: InvestmentJourneyState = {
  journeyData: [],
  journeyDataPresent: false,
  journeyBreakUpData: [],
  journeyBreakUpDataPresent: false,
  hasBreakUpFailed: false,
  loading: false,
  apiStatus: ApiStatus.requestInitiated,
};

/** How the mutual funds that are held through Kovantra grew, with what made them grow. */
export const fetchInvestmentJourney = createAnswerThunk(
  'investmentJourney/fetch',
  investmentJourneyData,
  holdsAnyList,
);

/** The same funds year by year. */
export const fetchFYInvestmentJourneyBreakup = createAnswerThunk(
  'financialYearinvestmentJourneyBreakup/fetch',
  getFYInvestmentBreakUp,
  holdsAnyList,
);

const requests = [fetchInvestmentJourney, fetchFYInvestmentJourneyBreakup] as const;

const slice = createSlice({
  name: 'investmentJourney',
  initialState,
  reducers: {invalidateStore: () => initialState},
  extraReducers: builder => {
    // An empty answer keeps the series that is there.
    builder.addCase(fetchInvestmentJourney.fulfilled, (state, {payload}) => {
      state.journeyDataPresent = !!payload.data?.length;
      if (payload.data?.length) state.journeyData = payload.data;
      state.loading = false;
      state.apiStatus = ApiStatus.responseReceived;
    });
    builder.addCase(fetchFYInvestmentJourneyBreakup.fulfilled, (state, {payload}) => {
      state.journeyBreakUpDataPresent = !!payload.data?.length;
      if (payload.data?.length) state.journeyBreakUpData = payload.data;
      state.hasBreakUpFailed = false;
      state.loading = false;
      state.apiStatus = ApiStatus.responseReceived;
    });
    builder.addCase(fetchFYInvestmentJourneyBreakup.rejected, state => {
      state.hasBreakUpFailed = true;
    });
    builder.addMatcher(isPending(...requests), state => {
      state.loading = true;
      state.apiStatus = ApiStatus.requestInitiated;
    });
    builder.addMatcher(isRejected(...requests), state => {
      state.loading = false;
      state.apiStatus = ApiStatus.responseFailed;
    });
  },
});

export const {invalidateStore} = slice.actions;
export const investmentJourneyReducer: Reducer<InvestmentJourneyState> = slice.reducer;
