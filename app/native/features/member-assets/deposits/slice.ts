import {createSlice, type Reducer} from '@reduxjs/toolkit';
import type {HoldingRow} from '#/features/portfolio/wealth/udsRecords';
import {createAnswerThunk} from '#/services/requestThunk';
import {setterOf} from '#/state/setterOf';
import {
  followRecordRequests,
  initialRecordFlags,
  type RecordFlags,
  recordFlagReducers,
} from '../recordRequests';
import {
  addFixedDeposits,
  type Bank,
  deleteFixedDeposits,
  getFixedDepositFirms,
  type HoldingToDelete,
  updateFixedDeposits,
} from './api';

type FixedDepositState = RecordFlags & {
  firmList: Bank[];
  shouldShowUpdateOrDeleteModal: boolean;
  selectedFundForUpdate: HoldingRow | null;
};

const initialState: FixedDepositState = {
  ...initialRecordFlags,
  firmList: [],
  shouldShowUpdateOrDeleteModal: false,
  selectedFundForUpdate: null,
};

const filterDuplicateBanks = (banks: Bank[]) =>
  banks.filter(({bank_id}, index) => banks.findIndex(bank => bank.bank_id === bank_id) === index);

export const fetchFirmList = createAnswerThunk('fixedDeposit/getFirm', getFixedDepositFirms, Array.isArray);
export const addFixedDeposit = createAnswerThunk('fixedDeposit/addFixedDeposit', addFixedDeposits);
export const updateFixedDeposit = createAnswerThunk('fixedDeposit/updateFixedDeposit', updateFixedDeposits);
export const deleteFixedDeposit = createAnswerThunk(
  'fixedDeposit/deleteFixedDeposit',
  ({investor_id, instrument_id, source, kind}: HoldingToDelete) =>
    deleteFixedDeposits({api_version: '1.0', data: {items: [{investor_id, instrument_id, source, kind}]}}),
);

const set = setterOf<FixedDepositState>();

const slice = createSlice({
  name: 'fixedDeposit',
  initialState,
  reducers: {
    ...recordFlagReducers,
    toggleUpdateOrDeleteModal: set('shouldShowUpdateOrDeleteModal'),
    setSelectedFundForUpdate: set('selectedFundForUpdate'),
    invalidate: state => {
      state.isDeleted = false;
      state.isAddFailed = false;
    },
  },
  extraReducers: builder => {
    builder.addCase(fetchFirmList.pending, state => {
      state.isLoading = true;
    });
    builder.addCase(fetchFirmList.fulfilled, (state, {payload}) => {
      state.firmList = filterDuplicateBanks(payload);
      state.isLoading = false;
    });
    builder.addCase(fetchFirmList.rejected, state => {
      state.isLoading = false;
    });
    followRecordRequests(
      builder,
      {add: addFixedDeposit, update: updateFixedDeposit, remove: deleteFixedDeposit},
      {hidesFailedUpdate: true},
    );
  },
});

export const fixedDepositActions = slice.actions;
export const fixedDepositReducer: Reducer<FixedDepositState> = slice.reducer;
