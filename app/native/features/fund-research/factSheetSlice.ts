import {type AsyncThunk, createSlice, type PayloadAction} from '@reduxjs/toolkit';
import {
  type FirstGeneration,
  getAdviosryCatagoryOpinion,
  getAdviosryOpinions,
  getAmcBySlug,
  getFundFactSheet,
  getFundFactSheetByCode,
  getFundFactSheetByIdV2,
  getFundFactSheetBySlugV2,
  getFundHistoricalNav,
  getFundHistoricalNavV2,
  searchFundFactSheet,
} from '#/features/funds/api';
import type {
  AdvisoryOpinions,
  CategoryOpinion,
  FundHouse,
  FundRecord,
  NavPoint,
} from '#/features/funds/records';
import type {HttpOptions} from '#/services/client';
import {createRequestThunk, type RequestConfig} from '#/services/requestThunk';
import {type Awaited, latestAnswers} from '#/services/wantedAnswers';

const getFactSheet = createRequestThunk(
  'fund/getFactSheet',
  (key: {fundSlug: string} | {fundCode: string}) =>
    'fundSlug' in key ? getFundFactSheet({fund_slug: key.fundSlug}) : getFundFactSheetByCode(key.fundCode),
);

const getFactSheetV2 = createRequestThunk(
  'fund/getFactSheetV2',
  (key: {fundSlug: string} | {fundId: string}) =>
    'fundSlug' in key ? getFundFactSheetBySlugV2(key.fundSlug) : getFundFactSheetByIdV2(key.fundId),
);

export const getFactSheetSearchV2 = createRequestThunk('fund/getFactSheetSearchV2', searchFundFactSheet);
const getHistoricalNav = createRequestThunk('fund/getHistoricalNav', getFundHistoricalNav);
export const getHistoricalNavV2 = createRequestThunk('fund/getHistoricalNavV2', getFundHistoricalNavV2);
export const getAdvisoryOpinions = createRequestThunk('fund/getAdvisoryOpinions', () =>
  getAdviosryOpinions(),
);

export const getAmc = createRequestThunk(
  'fund/amcDetails',
  (house: {amcSlug: string; handleApiErrors?: HttpOptions['handledErrorStatusCodes']}) =>
    getAmcBySlug(house.amcSlug, house.handleApiErrors),
);

export const getAdvisoryCatagoryOpinions = createRequestThunk(
  'fund/getAdviosryCatagoryOpinion',
  (fund: Pick<FundRecord, 'fund_recommendation_rating'>) =>
    getAdviosryCatagoryOpinion(fund.fund_recommendation_rating),
);

const ALL_LOADING = {
  isLoading: true,
  isNavDataLoading: true,
  isAdvisoryOpinionsLoading: true,
  isAmcDetailsLoading: true,
  isAdvisoryCatagoryOpinionsLoading: true,
};

type Flag = keyof typeof ALL_LOADING;

type FactSheetState = typeof ALL_LOADING & {
  fundData: FirstGeneration | null;
  fundDataV2?: FundRecord | null;
  historicalNav?: FirstGeneration;
  historicalNavV2?: NavPoint[];
  advisoryOpinions: AdvisoryOpinions | null;
  amcDetails?: FundHouse | null;
  advisoryCatagoryOpinions?: CategoryOpinion[];
  /** The latest requests. Answers for another fund or range are ignored. */
  awaited: Awaited;
};

const initialState: FactSheetState = {
  isLoading: true,
  isNavDataLoading: false,
  isAdvisoryOpinionsLoading: false,
  isAmcDetailsLoading: false,
  isAdvisoryCatagoryOpinionsLoading: false,
  fundData: null,
  fundDataV2: null,
  historicalNav: {},
  historicalNavV2: [],
  advisoryOpinions: null,
  amcDetails: null,
  advisoryCatagoryOpinions: [],
  awaited: {},
};

const ifList = <Item>(list: Item[] | undefined) => (Array.isArray(list) ? list : undefined);

const slice = createSlice({
  name: 'factSheet',
  initialState,
  reducers: {
    invalidate: () => ({...initialState, ...ALL_LOADING}),
    setLoading(state, {payload}: PayloadAction<boolean>) {
      state.isLoading = payload;
    },
  },
  extraReducers(builder) {
    const follow = <Answer, Argument>(
      request: AsyncThunk<{data: Answer; status: number}, Argument, RequestConfig>,
      flag: Flag,
      keep: (body: Answer | undefined) => Partial<FactSheetState>,
    ) =>
      builder
        .addCase(request.pending, state => {
          state[flag] = true;
        })
        .addCase(request.fulfilled, (state, {payload}) => {
          Object.assign(state, keep(payload.data), {[flag]: false});
        })
        .addCase(request.rejected, state => {
          state[flag] = false;
          // Otherwise the chart would show the range before under the new one's name.
          if (flag === 'isNavDataLoading') state.historicalNavV2 = [];
        });

    follow(getFactSheet, 'isLoading', body => ({fundData: body}));
    follow(getFactSheetV2, 'isLoading', body => ({fundDataV2: body?.data}));
    follow(getFactSheetSearchV2, 'isLoading', body => ({fundDataV2: body?.data?.items?.[0]}));
    follow(getHistoricalNav, 'isNavDataLoading', body => ({historicalNav: body?.data}));
    follow(getHistoricalNavV2, 'isNavDataLoading', body => ({historicalNavV2: ifList(body?.data?.navs)}));
    follow(getAdvisoryOpinions, 'isAdvisoryOpinionsLoading', body => ({advisoryOpinions: body}));
    follow(getAmc, 'isAmcDetailsLoading', body => ({amcDetails: body?.data}));
    follow(getAdvisoryCatagoryOpinions, 'isAdvisoryCatagoryOpinionsLoading', body => ({
      advisoryCatagoryOpinions: ifList(body?.data),
    }));
  },
});

export const factSheetActions = slice.actions;
export const factSheetReducer = latestAnswers(slice.reducer, [
  [getFactSheet, getFactSheetV2, getFactSheetSearchV2],
  [getHistoricalNav, getHistoricalNavV2],
  getAdvisoryOpinions,
  getAmc,
  getAdvisoryCatagoryOpinions,
]);
