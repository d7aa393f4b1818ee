import {
  createSlice,
  isAsyncThunkAction,
  isRejected,
  type PayloadAction,
  type Reducer,
} from '@reduxjs/toolkit';
import type {AllocationStrategy} from '#/domain/allocation';
import {createAnswerThunk} from '#/services/requestThunk';
import {type Awaited, ownAnswers} from '#/services/wantedAnswers';
import {
  type BenchmarkSeries,
  benchmarkDataFormatter,
  getReturnRate,
  isCustomAllocation,
  STRATEGY_NAME_DESCRIPTIONS,
} from './allocation';
import {
  type AllocationToSave,
  fetchAssetAllocations,
  fetchSelectedAssetAllocations,
  getInflationBenchMark,
  setUserAssetAllocation,
} from './assetAllocationApi';

type AssetAllocationState = {
  /** The step of the activation wizard. */
  currentStep: string;
  isLoading: boolean;
  /** The answer to a request from before `invalidate` is another plan's, and is dropped. */
  awaited: Awaited;
  /** What the service has saved for the plan. */
  selectedAssetAllocation: AllocationStrategy | null;
  /** The member whose strategy that is: each has their own. */
  savedFor: string | null;
  /** The strategy under view, which a confirmation saves. */
  currentSelectedAllocation: AllocationStrategy | null;
  assetAllocationStrategies: AllocationStrategy[];
  customAllocation: AllocationStrategy | null;
  isDetailedView: boolean;
  /** The investor has a strategy, which a newly loaded list doesn't replace. */
  isAllocationSelected: boolean;
  /** Loads of the list or the benchmark that failed in a row. */
  assetAllocationApiRetryCount: number;
  inflationBenchmarkGraphData: BenchmarkSeries;
};

const initialState: AssetAllocationState = {
  currentStep: '',
  isLoading: false,
  awaited: {},
  selectedAssetAllocation: null,
  savedFor: null,
  currentSelectedAllocation: null,
  assetAllocationStrategies: [],
  customAllocation: null,
  isDetailedView: false,
  isAllocationSelected: false,
  assetAllocationApiRetryCount: 0,
  inflationBenchmarkGraphData: {},
};

export const getAssetAllocation = createAnswerThunk(
  'asset-allocation/getAssetAllocation',
  fetchAssetAllocations,
  ({data}) => Array.isArray(data ?? []),
);

export const getSelectedAssetAllocation = createAnswerThunk(
  'asset-allocation/getSelectedAssetAllocation',
  fetchSelectedAssetAllocations,
  body => typeof body === 'object' && body,
);

type Choice = {
  selectedAssetAllocation: AllocationToSave;
  investor_uuid: string | null;
  offeringTemplate: string;
};

/** `offeringTemplate` holds the plan's own code. */
export const setUserSelectedAssetAllocation = createAnswerThunk(
  'asset-allocation/setUserSelectedAssetAllocation',
  ({selectedAssetAllocation, investor_uuid, offeringTemplate}: Choice) =>
    setUserAssetAllocation(selectedAssetAllocation, investor_uuid, offeringTemplate),
  ({data}) => data?.code,
);

const getInflationBenchMarkData = createAnswerThunk(
  'asset-allocation/getInflationBenchMark',
  getInflationBenchMark,
  ({data}) => Array.isArray(data?.benchmark_inflation ?? []),
);

const requests = [
  getAssetAllocation,
  getSelectedAssetAllocation,
  setUserSelectedAssetAllocation,
  getInflationBenchMarkData,
] as const;

/** An empty record means that none is saved. */
export const isStrategy = (
  record: Partial<AllocationStrategy> | null | undefined,
): record is AllocationStrategy => !!record?.code;

function takeSaved(state: AssetAllocationState, saved: AllocationStrategy, memberId: string | null = null) {
  state.savedFor = memberId;
  state.selectedAssetAllocation = getReturnRate(saved, state.assetAllocationStrategies);
  state.currentSelectedAllocation = state.selectedAssetAllocation;
}

const customEntry = (saved: AllocationStrategy) => ({...STRATEGY_NAME_DESCRIPTIONS.custom, ...saved});
const placeOf = ({meta}: AllocationStrategy) => meta?.order ?? Number.MAX_SAFE_INTEGER;

function putCustom({assetAllocationStrategies: list}: AssetAllocationState, entry: AllocationStrategy) {
  const place = list.findIndex(isCustomAllocation);
  list[place < 0 ? list.length : place] = entry;
}

const slice = createSlice({
  name: 'asset-allocation-activation',
  initialState,
  reducers: {
    invalidate: () => initialState,
    invalidateAllocationStrategies(state) {
      state.assetAllocationStrategies = [];
      state.isAllocationSelected = false;
    },
    invalidateInflationBenchmarkGraphData(state) {
      state.inflationBenchmarkGraphData = {};
    },
    changeAssetAllocationWizardStep(state, {payload}: PayloadAction<string>) {
      state.currentStep = payload;
    },
    setIsDetailedView(state, {payload}: PayloadAction<boolean>) {
      state.isDetailedView = payload;
    },
    /** Puts a strategy under view; nothing is saved. */
    setSelectedAssetAllocation(
      state,
      {payload}: PayloadAction<Partial<AllocationStrategy> | null | undefined>,
    ) {
      if (isStrategy(payload))
        state.currentSelectedAllocation = getReturnRate(payload, state.assetAllocationStrategies);
    },
    setCustomAssetAllocation(state, {payload}: PayloadAction<AllocationStrategy>) {
      state.customAllocation = payload;
      putCustom(state, payload);
    },
    setIsAllocationSelected(state, {payload}: PayloadAction<boolean>) {
      state.isAllocationSelected = payload;
    },
  },
  extraReducers: builder => {
    builder.addCase(getAssetAllocation.fulfilled, (state, {payload}) => {
      const all = payload.data ?? [];
      // An empty list would be asked for again without end.
      state.assetAllocationApiRetryCount = all.length ? 0 : state.assetAllocationApiRetryCount + 1;
      const saved = state.selectedAssetAllocation;
      const enabled = all.filter(strategy => strategy.meta?.enabled_for_growth_strategy);
      if (saved && isCustomAllocation(saved)) enabled.push(customEntry(saved));
      const list = [...(enabled.length ? enabled : all)].sort((a, b) => placeOf(a) - placeOf(b));
      state.assetAllocationStrategies = list;
      if (saved) state.selectedAssetAllocation = getReturnRate(saved, list);
      const current = state.isAllocationSelected
        ? state.currentSelectedAllocation
        : list.find(({recommended}) => recommended);
      state.currentSelectedAllocation = current ? getReturnRate(current, list) : null;
    });

    builder.addCase(getSelectedAssetAllocation.fulfilled, (state, {payload: {data}, meta}) => {
      if (!isStrategy(data)) return;
      takeSaved(state, data, meta.arg.currentInvestorId);
      state.isAllocationSelected = true;
      // The list is the same whichever of the two came first.
      if (isCustomAllocation(data) && state.assetAllocationStrategies.length)
        putCustom(state, customEntry(data));
    });

    builder.addCase(setUserSelectedAssetAllocation.fulfilled, (state, {payload: {data}, meta}) => {
      if (!isStrategy(data)) return;
      takeSaved(state, data, meta.arg.investor_uuid);
      if (!isCustomAllocation(data))
        state.assetAllocationStrategies = state.assetAllocationStrategies.filter(
          one => !isCustomAllocation(one),
        );
    });

    builder.addCase(getInflationBenchMarkData.fulfilled, (state, {payload}) => {
      const series = payload.data?.benchmark_inflation ?? [];
      state.assetAllocationApiRetryCount = series.length ? 0 : state.assetAllocationApiRetryCount + 1;
      state.inflationBenchmarkGraphData = benchmarkDataFormatter(series);
    });

    builder.addMatcher(isRejected(getAssetAllocation, getInflationBenchMarkData), state => {
      state.assetAllocationApiRetryCount += 1;
    });
    builder.addMatcher(isAsyncThunkAction(...requests), state => {
      state.isLoading = Object.keys(state.awaited).length > 0;
    });
  },
});

export const assetAllocationActions = {
  ...slice.actions,
  getAssetAllocation,
  getSelectedAssetAllocation,
  setUserSelectedAssetAllocation,
  getInflationBenchMarkData,
};
export const assetAllocationReducer: Reducer<AssetAllocationState> = ownAnswers(slice.reducer, requests);
