import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import {HTTPStatusCodes} from '#/services/client';
import {createRequestThunk} from '#/services/requestThunk';
import {fetchAllTransactions, initiatePayNowTransaction, type TransactionList} from './api';

type TransactionsState = {
  /** Null until they were loaded once. */
  allTransactions: TransactionList['data'] | null;
  isWaitingForTransactions: boolean;
  isTransactionsAPIfailed: boolean;
  shouldRefereshTransactions: boolean;
  isTransactionDetailsLoading: boolean;
  /** The service has accepted that the investor pays now. */
  canInvestNow: boolean;
  selectedTransactionId: string;
  payNowSource: string;
};

const initialState: TransactionsState = {
  allTransactions: null,
  isWaitingForTransactions: false,
  isTransactionsAPIfailed: false,
  shouldRefereshTransactions: false,
  isTransactionDetailsLoading: false,
  canInvestNow: false,
  selectedTransactionId: '',
  payNowSource: '',
};

/** The transactions to come and under way; those done lie in the investment history. */
export const getTransactions = createRequestThunk(
  'transaction/getTransactions',
  async (options: {isHandledErrorStatusCodes?: boolean}) => (await fetchAllTransactions(options)).data,
);

export const initiatePayNow = createRequestThunk('transaction/initiatePayment', initiatePayNowTransaction);

const slice = createSlice({
  name: 'transaction',
  initialState,
  reducers: {
    setShouldRefereshTransactions(state, {payload}: PayloadAction<boolean>) {
      state.shouldRefereshTransactions = payload;
    },
    setSelectTransactionId(state, {payload}: PayloadAction<string>) {
      state.selectedTransactionId = payload;
    },
    setPayNowSource(state, {payload}: PayloadAction<string>) {
      state.payNowSource = payload;
    },
    invalidate(state) {
      state.canInvestNow = false;
      state.selectedTransactionId = '';
      state.payNowSource = '';
    },
  },
  extraReducers: builder => {
    builder.addCase(getTransactions.pending, state => {
      state.isWaitingForTransactions = true;
      state.isTransactionsAPIfailed = false;
    });
    builder.addCase(getTransactions.fulfilled, (state, {payload}) => {
      state.allTransactions = payload.data;
      state.isWaitingForTransactions = false;
      state.shouldRefereshTransactions = false;
    });
    builder.addCase(getTransactions.rejected, state => {
      state.isWaitingForTransactions = false;
      state.isTransactionsAPIfailed = true;
    });
    builder.addCase(initiatePayNow.fulfilled, (state, {payload}) => {
      if (payload.status === HTTPStatusCodes.NO_CONTENT) state.canInvestNow = true;
      state.isTransactionDetailsLoading = false;
    });
    builder.addCase(initiatePayNow.rejected, state => {
      state.isTransactionDetailsLoading = false;
    });
  },
});

export const transactionActions = slice.actions;
export const transactionsReducer = slice.reducer;
