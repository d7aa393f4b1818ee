import {createSlice, isRejected, type PayloadAction} from '@reduxjs/toolkit';
import {LAST_FOUR_DIGITS} from '#/domain/numbers';
import type {SavedVpa} from '#/features/portfolio/paymentRecords';
import {createAnswerThunk} from '#/services/requestThunk';
import {type Awaited, ownAnswers} from '#/services/wantedAnswers';
import {checkVpaApi, createVpaApi, getUpiStatusApi} from '../api';
import {isMiddlewarePath} from '../gatewayLinks';
import {
  isUpiSettled,
  MAX_VPA_CHECKS,
  UPI_ARCHIVED,
  UPI_ARCHIVED_ERROR,
  UPI_COMPLETED,
  UPI_EXPIRED,
  UPI_GENERAL_ERROR,
  UPI_REJECTED,
  UPI_VPA_INVALID_ERROR,
} from './constants';

const initialState = {
  awaited: {} as Awaited,
  isLoading: false,
  paymentStatus: null as string | null,
  vpaStatusChecks: 0,
  bankAccountNumber: '',
  savedUPI: {isInitVpaAvailable: false, payerAddress: '', vpaUUID: ''},
  newUPI: {
    payerAddress: '',
    vpaStatusLink: null as string | null,
    vpaUUID: '',
    isVpaCreated: false,
    /** The verification has ended, well or badly. */
    isVpaValidated: false,
    isVpaValid: false,
    /** It has ended because the app gave up. */
    shouldChecksVpaStatusOverflow: false,
    error: '',
  },
};

export const callCreateVpaApi = createAnswerThunk('payment/createVpaApi', createVpaApi, ({data}) =>
  isMiddlewarePath(data.status_link),
);
export const checkVpa = createAnswerThunk('payment/checkVpaApi', checkVpaApi, ({data}) => data.status);
export const callCheckUPIPayment = createAnswerThunk(
  'payment/getUpiStatusApi',
  getUpiStatusApi,
  ({data}) => data,
);

/** What to say of an address with this status: empty for a good one, nothing while it isn't settled. */
const verdictOn = (status: string, bankAccountNumber: string) =>
  ({
    [UPI_COMPLETED]: '',
    [UPI_REJECTED]: UPI_VPA_INVALID_ERROR,
    [UPI_EXPIRED]: UPI_GENERAL_ERROR,
    [UPI_ARCHIVED]: `${UPI_ARCHIVED_ERROR} ${bankAccountNumber.slice(LAST_FOUR_DIGITS)}`,
  })[status];

const slice = createSlice({
  name: 'upiPayment',
  initialState,
  reducers: {
    /** Tells of the investor's bank account, and offers the address that was used last if there is one. */
    init(state, {payload}: PayloadAction<Partial<SavedVpa> & {bankAccountNumber?: string}>) {
      const {id = '', account = '', bankAccountNumber = ''} = payload;
      state.savedUPI = {isInitVpaAvailable: id !== '', payerAddress: account, vpaUUID: id};
      state.bankAccountNumber = bankAccountNumber;
      // A slow answer about an address that was given up mustn't take the place of the next one.
      state.awaited = {};
      state.isLoading = false;
    },
    updatePayerAddress(state, {payload}: PayloadAction<string>) {
      state.newUPI.payerAddress = payload;
    },
    clearErrorMsg(state) {
      state.newUPI.error = '';
    },
    invalidate: () => initialState,
  },
  extraReducers: builder => {
    builder.addCase(callCreateVpaApi.pending, state => {
      state.isLoading = true;
      state.vpaStatusChecks = 0;
      state.newUPI.shouldChecksVpaStatusOverflow = false;
      state.newUPI.isVpaValidated = false;
    });
    builder.addCase(callCreateVpaApi.fulfilled, (state, {payload: {data}}) => {
      state.isLoading = false;
      state.newUPI.vpaStatusLink = data.status_link;
      state.newUPI.vpaUUID = data.status_link.replace('/api/vpas/', '');
      state.newUPI.payerAddress = data.payer_address || state.newUPI.payerAddress;
      state.newUPI.isVpaCreated = true;
    });

    builder.addCase(checkVpa.pending, state => {
      state.isLoading = true;
    });
    builder.addCase(checkVpa.fulfilled, (state, {payload: {data}}) => {
      const {newUPI} = state;
      const verdict = verdictOn(data.status, state.bankAccountNumber);
      state.vpaStatusChecks += 1;
      if (verdict === undefined && state.vpaStatusChecks < MAX_VPA_CHECKS) return;
      state.isLoading = false;
      newUPI.shouldChecksVpaStatusOverflow = verdict === undefined;
      newUPI.isVpaValidated = true;
      newUPI.isVpaValid = verdict === '';
      newUPI.error = verdict ?? UPI_GENERAL_ERROR;
      if (newUPI.isVpaValid && data.payer_address) newUPI.payerAddress = data.payer_address;
    });

    // Several questions may be open at once: a slow answer mustn't replace the final status.
    builder.addCase(callCheckUPIPayment.fulfilled, (state, {payload: {data}}) => {
      if (!isUpiSettled(state.paymentStatus)) state.paymentStatus = data.status ?? null;
    });

    builder.addMatcher(isRejected(callCreateVpaApi, checkVpa), state => {
      state.isLoading = false;
    });
  },
});

export const upiPaymentActions = slice.actions;
export const upiPaymentReducer = ownAnswers(slice.reducer, [callCreateVpaApi, checkVpa, callCheckUPIPayment]);
