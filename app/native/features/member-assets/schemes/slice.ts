import {
  createSlice,
  isFulfilled,
  isPending,
  isRejected,
  type PayloadAction,
  type Reducer,
} from '@reduxjs/toolkit';
import {GS_TYPES, NPS_CONSTANTS, type SchemeKey} from '#/features/portfolio/wealth/schemeCodes';
import type {Amount, HoldingRow} from '#/features/portfolio/wealth/udsRecords';
import {createAnswerThunk} from '#/services/requestThunk';
import {setterOf} from '#/state/setterOf';
import {
  deleteGovtSchemeStatus,
  getGovtSchemeStatus,
  submitGovtSchemeStatus,
  updateGovtSchemeStatus,
} from './api';
import {getSelectedSchemeName, parseGSfundData, type SchemeEntry} from './catalogue';

/** For each asset class of the pension scheme, the field that holds its amount, in the order in which they are sent. */
export const NPS_AMOUNT_FIELDS = [
  [NPS_CONSTANTS.EQUITY, 'equitySchemeAmount'],
  [NPS_CONSTANTS.SECURITY, 'govtSecuritiesAmount'],
  [NPS_CONSTANTS.DEBT, 'corporateDebtAmount'],
  [NPS_CONSTANTS.ALTERNATIVE, 'alternativeInvestmentFundsAmount'],
] as const;

type NpsAmounts = Record<(typeof NPS_AMOUNT_FIELDS)[number][1], number>;
type Allocation = readonly {asset_class_name: string; current_value: Amount}[] | null | undefined;

export type GovtSchemeState = NpsAmounts & {
  /** True even before the first request. */
  isLoadingGs: boolean;
  govtSchemeList: SchemeEntry[];
  amountInvested: number | string;
  gsFundID: number | null;
  gsFundName: string;
  gsTierType: string | null;
  gsSchemeId: SchemeKey;
  radioSelectGovtScheme: {key: SchemeKey; label: string};
  selectedSchemeName: string;
  /** Empty for a new record. */
  govtSchemeInstrumentId: string;
  selectedProduct: string;
  activeSchemeForUpdate: HoldingRow | null;
  /** "NaN" if the holding has no rate. */
  nscInterestRate: number | string;
  nscDates: {startDate: string; maturityDate: string};
  isAddedGs: boolean;
  isUpdatedGs: boolean;
  isDeletedGs: boolean;
  isOpenGsModal: boolean;
  isGsFailed: boolean;
};

const noAmounts: NpsAmounts = {
  equitySchemeAmount: 0,
  govtSecuritiesAmount: 0,
  corporateDebtAmount: 0,
  alternativeInvestmentFundsAmount: 0,
};

const emptyEntry = {
  ...noAmounts,
  amountInvested: 0,
  gsFundID: null,
  gsFundName: '',
  gsSchemeId: '',
  selectedSchemeName: '',
  govtSchemeInstrumentId: '',
  selectedProduct: '',
  activeSchemeForUpdate: null,
  nscInterestRate: 0,
  nscDates: {startDate: '', maturityDate: ''},
  isOpenGsModal: false,
  isGsFailed: false,
};

const initialState: GovtSchemeState = {
  ...emptyEntry,
  isLoadingGs: true,
  govtSchemeList: [],
  gsTierType: null,
  radioSelectGovtScheme: {key: '', label: ''},
  isAddedGs: false,
  isUpdatedGs: false,
  isDeletedGs: false,
};

export const getGovtSchemeList = createAnswerThunk(
  'govtScheme/schemeList',
  getGovtSchemeStatus,
  Array.isArray,
);
export const submitGovtScheme = createAnswerThunk('addGovtScheme/submit', submitGovtSchemeStatus);
export const updateGovtScheme = createAnswerThunk('addGovtScheme/update', updateGovtSchemeStatus);
export const deleteGovtSchemes = createAnswerThunk('addGovtScheme/delete', deleteGovtSchemeStatus);

const requests = [getGovtSchemeList, submitGovtScheme, updateGovtScheme, deleteGovtSchemes] as const;

function takeAllocation(state: NpsAmounts, allocation: Allocation) {
  for (const {asset_class_name, current_value} of allocation ?? []) {
    const field = NPS_AMOUNT_FIELDS.find(([label]) => label === asset_class_name)?.[1];
    if (field) state[field] = Number(current_value) || 0;
  }
}

function takeTerm(state: GovtSchemeState, {instrument_start_date, annotations}: HoldingRow) {
  state.nscDates = {startDate: instrument_start_date ?? '', maturityDate: annotations?.maturity_date ?? ''};
  state.nscInterestRate = Number(annotations?.interest_rate ?? Number.NaN).toFixed(2);
}

const set = setterOf<GovtSchemeState>();

const slice = createSlice({
  name: 'govtScheme',
  initialState,
  reducers: {
    setAmount: set('amountInvested'),
    setGovtSchemeInstrumentId: set('govtSchemeInstrumentId'),
    setSelectedProduct: set('selectedProduct'),
    setFundName: set('gsFundName'),
    setNscDates: set('nscDates'),
    setGovtSchemeModal: set('isOpenGsModal'),
    setIsAdded: set('isAddedGs'),
    setIsUpdated: set('isUpdatedGs'),
    setIsDeletedGs: set('isDeletedGs'),
    changeSchemeAmount: (state, {payload}: PayloadAction<{key: string; value: string | number}>) => {
      takeAllocation(state, [{asset_class_name: payload.key, current_value: payload.value}]);
      state.amountInvested = NPS_AMOUNT_FIELDS.reduce((sum, [, field]) => sum + state[field], 0);
    },
    /** Takes a key such as "2-Tier 1". */
    setSchemeDetails: (state, {payload}: PayloadAction<string>) => {
      const [id = '', tier = null] = payload.split('-');
      state.gsSchemeId = id;
      state.gsTierType = tier;
    },
    /** Takes the fund's name and id, joined by a hyphen. The name may contain hyphens too. */
    setFundDetails: (state, {payload}: PayloadAction<string>) => {
      const [, name = payload, id] = /^(.*)-(\d+)$/.exec(payload) ?? [];
      state.gsFundName = name;
      state.gsFundID = id ? Number(id) : null;
    },
    selectGovtScheme: (state, {payload}: PayloadAction<GovtSchemeState['radioSelectGovtScheme']>) => {
      const {key} = payload;
      const isPension = key === GS_TYPES.NPS_ONE || key === GS_TYPES.NPS_TWO;
      state.radioSelectGovtScheme = payload;
      state.selectedSchemeName = getSelectedSchemeName(key, state.govtSchemeList);
      state.gsSchemeId = isPension ? GS_TYPES.NPS : key;
      if (isPension)
        state.gsTierType = key === GS_TYPES.NPS_ONE ? NPS_CONSTANTS.NPS_ONE : NPS_CONSTANTS.NPS_TWO;
    },
    /** A slider passes a list. */
    setNscInterestRate: (state, {payload}: PayloadAction<number | string | number[]>) => {
      state.nscInterestRate = Array.isArray(payload) ? (payload[0] ?? 0) : payload;
    },
    setActiveSchemeForUpdate: (state, {payload}: PayloadAction<HoldingRow>) => {
      state.activeSchemeForUpdate = payload;
      state.govtSchemeInstrumentId = payload.instrument_id ?? '';
      state.selectedProduct = payload.product ?? '';
      state.isOpenGsModal = true;
    },
    setAssetAllocation: (state, {payload}: PayloadAction<Allocation>) => takeAllocation(state, payload),
    setNscDetailsForUpdate: (state, {payload}: PayloadAction<HoldingRow>) => takeTerm(state, payload),
    setUpdateGSForUpdate: (state, {payload}: PayloadAction<HoldingRow>) => {
      state.isOpenGsModal = false;
      state.amountInvested = Math.round(Number(payload.current_value ?? payload.cost_value)) || 0;
      state.gsFundName = payload.issuer_name ?? '';
      takeTerm(state, payload);
      takeAllocation(state, payload.annotations?.asset_allocation);
    },
    invalidate: state => {
      Object.assign(state, emptyEntry);
      state.gsTierType = '';
      state.radioSelectGovtScheme.key = '';
    },
  },
  extraReducers: builder => {
    builder.addCase(getGovtSchemeList.fulfilled, (state, {payload}) => {
      state.govtSchemeList = parseGSfundData(payload);
      // A holding can be opened for an update before the catalogue has loaded.
      state.selectedSchemeName ||= getSelectedSchemeName(
        state.radioSelectGovtScheme.key,
        state.govtSchemeList,
      );
    });
    builder.addCase(submitGovtScheme.fulfilled, state => {
      Object.assign(state, noAmounts);
    });
    builder.addCase(deleteGovtSchemes.fulfilled, state => {
      state.isDeletedGs = true;
    });
    builder.addMatcher(isPending(...requests), state => {
      state.isLoadingGs = true;
    });
    builder.addMatcher(isFulfilled(...requests), state => {
      state.isLoadingGs = false;
    });
    builder.addMatcher(isRejected(...requests), state => {
      state.isLoadingGs = false;
      state.isGsFailed = true;
    });
  },
});

export const govtSchemesActions = slice.actions;
export const {changeSchemeAmount, setSchemeDetails, setFundDetails, selectGovtScheme} = slice.actions;
export const govtSchemeReducer: Reducer<GovtSchemeState> = slice.reducer;
