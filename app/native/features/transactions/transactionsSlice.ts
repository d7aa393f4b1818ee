import {createSlice, isRejected, type PayloadAction, type Reducer} from '@reduxjs/toolkit';
import {RESEND_OTP_EXCEED_MESSAGE} from '#/domain/investConstants';
import {MAX_NOMINEE_OTP_COUNT} from '#/domain/numbers';
import {checkErrorForSendOTPViaMW} from '#/features/offerings/gates';
import type {InvestmentHistoryRecord, TransactionRecord} from '#/features/portfolio/transactionRecords';
import {HTTPStatusCodes} from '#/services/client';
import {IS_PRODUCTION} from '#/services/config';
import {ApiEndpoints} from '#/services/endpoints';
import {
  createAnswerThunk,
  createRequestThunk,
  holdsAnyList,
  holdsLists,
  type RequestFailure,
} from '#/services/requestThunk';
import {type Awaited, latestAnswers} from '#/services/wantedAnswers';
import {
  cancelOrSkipInstruction,
  fetchAllTransactions,
  fetchTransactionDetails,
  initiatePayNowTransaction,
  type PendingTransactions,
  retryTransaction,
} from './api';
import {OTP} from './constants';
import {getTransactionHistory} from './statements/api';

type RetryErrors = {
  otpError?: string;
  isRetryFailure?: boolean;
  path?: string;
  response?: string;
  isProdEnv?: boolean;
};

type TransactionsState = {
  /** Null until they were loaded once. */
  allTransactions: PendingTransactions | null;
  /** The details that were loaded last, by whichever screen. */
  transaction: TransactionRecord | null;
  /** The pages loaded so far. */
  investmentHistory: InvestmentHistoryRecord[] | null;
  currentPage: number;
  isWaitingForTransactions: boolean;
  isTransactionsAPIfailed: boolean;
  isWaitingForHistory: boolean;
  isFetchingMoreData: boolean;
  /** The history's next page couldn't be loaded. */
  isNextPageLost: boolean;
  shouldRefereshTransactions: boolean;
  isTransactionDetailsLoading: boolean;
  /** Tells of the last cancellation or skip that went through. */
  toastMessage: string;
  showCancelledSurvey: boolean;
  showWithdrawSurvey: boolean;
  /** Who is beginning a payment; there is one at a time. */
  payNowSource: string;
  isRetryStatusLoading: boolean;
  errors: RetryErrors;
  /** Wrong one-time passwords on retries, as long as the app runs. */
  otpStatusErrorMessageCount: number;
  awaited: Awaited;
};

const initialState: TransactionsState = {
  allTransactions: null,
  transaction: null,
  investmentHistory: null,
  currentPage: 1,
  isWaitingForTransactions: false,
  isTransactionsAPIfailed: false,
  isWaitingForHistory: false,
  isFetchingMoreData: false,
  isNextPageLost: false,
  shouldRefereshTransactions: false,
  isTransactionDetailsLoading: false,
  toastMessage: '',
  showCancelledSurvey: false,
  showWithdrawSurvey: false,
  payNowSource: '',
  isRetryStatusLoading: false,
  errors: {},
  otpStatusErrorMessageCount: 0,
  awaited: {},
};

/** The transactions to come and under way; those done lie in the investment history. */
export const getTransactions = createAnswerThunk(
  'transaction/getTransactions',
  fetchAllTransactions,
  holdsLists('transactions'),
);

export const getInvestmentHistory = createAnswerThunk(
  'transaction/getInvestmentHistory',
  getTransactionHistory,
  holdsAnyList,
);

export const getTransaction = createAnswerThunk(
  'transaction/transactionDetails',
  fetchTransactionDetails,
  body => body.id && body.instruction,
);

export const cancelOrSkipTransaction = createRequestThunk(
  'transaction/cancelOrSkipTransaction',
  cancelOrSkipInstruction,
);

export const initiatePayNow = createRequestThunk('transaction/initiatePayment', initiatePayNowTransaction);

export const retry = createAnswerThunk(
  'transaction/retryTransaction',
  retryTransaction,
  body => body.data.transaction_id,
);

type Refusal = {description?: unknown};

const errorsOf = (failure?: RequestFailure) =>
  (failure?.data as {errors?: Refusal | Refusal[]} | undefined)?.errors;

const descriptionOf = (failure?: RequestFailure) => String([errorsOf(failure)].flat()[0]?.description ?? '');

/** Why the service refused an order, in its own words. Empty if it didn't refuse, as when its answer was lost. */
export const refusalOf = (failure?: RequestFailure, otherwise = 'Something went wrong') =>
  failure?.status === HTTPStatusCodes.UNPROCESSABLE_ENTITY ? descriptionOf(failure) || otherwise : '';

function takeRetryFailure(state: TransactionsState, failure?: RequestFailure) {
  const errors = errorsOf(failure);
  const description = descriptionOf(failure);
  const {msg, ref} = checkErrorForSendOTPViaMW(description.toLowerCase(), failure?.status);
  if (ref === OTP) {
    state.otpStatusErrorMessageCount += 1;
    state.errors.otpError =
      state.otpStatusErrorMessageCount > MAX_NOMINEE_OTP_COUNT ? RESEND_OTP_EXCEED_MESSAGE : msg;
  } else
    state.errors = {
      path: ApiEndpoints.retry.path,
      response: JSON.stringify(errors),
      isProdEnv: IS_PRODUCTION,
      isRetryFailure: true,
    };
}

function endHistoryLoad(state: TransactionsState) {
  state.isWaitingForHistory = false;
  state.isFetchingMoreData = false;
}

function forgetHistory(state: TransactionsState) {
  state.currentPage = 1;
  state.isNextPageLost = false;
  state.investmentHistory = null;
  state.awaited[getInvestmentHistory.typePrefix] = undefined;
  endHistoryLoad(state);
}

const slice = createSlice({
  name: 'transaction',
  initialState,
  reducers: {
    initialize(state) {
      forgetHistory(state);
      state.allTransactions = null;
    },
    initializeInvestmentHistory: forgetHistory,
    updateCurrentPage(state, {payload}: PayloadAction<{page: number}>) {
      state.currentPage = payload.page;
    },
    setShouldRefereshTransactions(state, {payload}: PayloadAction<boolean>) {
      state.shouldRefereshTransactions = payload;
    },
    /** What is shown may no longer hold: each screen loads it anew while it is in front. */
    outdate(state) {
      state.shouldRefereshTransactions = true;
      state.transaction = null;
    },
    setCancelledSurvey(state, {payload}: PayloadAction<boolean>) {
      state.showCancelledSurvey = payload;
    },
    setWithdrawSurvey(state, {payload}: PayloadAction<boolean>) {
      state.showWithdrawSurvey = payload;
    },
    setPayNowSource(state, {payload}: PayloadAction<string>) {
      state.payNowSource = payload;
    },
    invalidate(state) {
      state.payNowSource = '';
    },
    invalidateInstructionErrors(state) {
      state.errors = {};
    },
  },
  extraReducers: builder => {
    builder.addCase(getTransactions.pending, (state, {meta}) => {
      // Until it has its answer, a question in the background changes neither a list that is shown nor the place of a missing one.
      if (meta.arg.isInBackground && (state.allTransactions || state.isTransactionsAPIfailed)) return;
      state.isWaitingForTransactions = true;
      state.isTransactionsAPIfailed = false;
    });
    builder.addCase(getTransactions.fulfilled, (state, {payload, meta}) => {
      state.allTransactions = payload.data;
      state.isWaitingForTransactions = false;
      state.isTransactionsAPIfailed = false;
      // In the background it may have been asked for before the change.
      if (!meta.arg.isInBackground) state.shouldRefereshTransactions = false;
    });
    builder.addCase(getTransactions.rejected, (state, {meta}) => {
      state.isWaitingForTransactions = false;
      // In the background it says nothing about a list that is there, also if that is empty.
      if (meta.arg.isInBackground && state.allTransactions) return;
      state.isTransactionsAPIfailed = true;
      if (!meta.arg.isInBackground) state.shouldRefereshTransactions = false;
    });

    builder.addCase(getInvestmentHistory.pending, state => {
      state.isWaitingForHistory = state.currentPage === 1;
      state.isFetchingMoreData = state.currentPage !== 1;
      state.isNextPageLost = false;
    });
    builder.addCase(getInvestmentHistory.fulfilled, (state, {payload}) => {
      if (state.currentPage === 1 || !state.investmentHistory) state.investmentHistory = [];
      state.investmentHistory.push(...payload.data);
      state.shouldRefereshTransactions = false;
      endHistoryLoad(state);
    });
    builder.addCase(getInvestmentHistory.rejected, (state, {meta}) => {
      const {investmentHistory: shown, isFetchingMoreData} = state;
      state.isNextPageLost = isFetchingMoreData;
      // What is shown stays. The page after it comes next, and none is left out or shown twice.
      if (shown?.length) state.currentPage = Math.ceil(shown.length / (meta.arg.page_size ?? shown.length));
      endHistoryLoad(state);
    });

    builder.addCase(getTransaction.pending, state => {
      state.isTransactionDetailsLoading = true;
    });
    builder.addCase(getTransaction.fulfilled, (state, {payload}) => {
      state.transaction = payload;
      state.isTransactionDetailsLoading = false;
    });
    builder.addCase(getTransaction.rejected, state => {
      state.isTransactionDetailsLoading = false;
    });

    builder.addCase(cancelOrSkipTransaction.fulfilled, (state, {payload, meta}) => {
      const list = state.allTransactions;
      if (list) list.transactions = list.transactions.filter(({id}) => id !== meta.arg.transactionId);
      state.toastMessage = payload.isCancelAll ? 'Transaction Cancelled' : 'SIP Skipped';
    });

    builder.addCase(retry.pending, state => {
      state.isRetryStatusLoading = true;
      state.errors = {isRetryFailure: false};
    });
    builder.addCase(retry.fulfilled, state => {
      state.isRetryStatusLoading = false;
    });
    builder.addCase(retry.rejected, (state, {payload}) => {
      state.isRetryStatusLoading = false;
      takeRetryFailure(state, payload);
    });

    // What was refused was offered by an outdated record: its page loads it anew.
    builder.addMatcher(isRejected(cancelOrSkipTransaction, initiatePayNow), state => {
      state.transaction = null;
    });
  },
});

export const transactionActions = slice.actions;
export const transactionsReducer: Reducer<TransactionsState> = latestAnswers(slice.reducer, [
  getTransactions,
  getInvestmentHistory,
  getTransaction,
]);
