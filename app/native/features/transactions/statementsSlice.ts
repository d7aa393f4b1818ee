import {createSlice, isFulfilled, isPending, isRejected, type PayloadAction} from '@reduxjs/toolkit';
import {HTTPStatusCodes} from '#/services/client';
import {createAnswerThunk, holdsAnyList} from '#/services/requestThunk';
import {type Awaited, latestAnswers} from '#/services/wantedAnswers';
import {
  emailCapitalGains,
  emailFundHoldings,
  emailTaxStatements,
  emailTransactionHistory,
  getCapitalGains,
  getFundHoldings,
  getTaxStatements,
  getTransactionHistory,
} from './statements/api';

/** Each is also its page's title. */
export const StatementsPages = {
  TRANSACTION_HISTORY_STATEMENT: 'Transaction History',
  FUND_HOLDINGS_STATEMENT: 'Fund Holdings',
  TAX_STATEMENT: 'Tax Saving (ELSS)',
  CAPITAL_GAINS: 'Capital Gains',
} as const;
export type StatementsPage = (typeof StatementsPages)[keyof typeof StatementsPages];

export const API_STATUS = {
  /** A load is due, or running. */
  REQUEST_INITIATED: 'REQUEST_INITIATED',
  RESPONSE_RECIEVED: 'RESPONSE_RECIEVED',
  RESPONSE_FAILED: 'RESPONSE_FAILED',
} as const;

export const EMAIL_STATUS = {
  NOT_INITIATED: 'NOT_INITIATED',
  INITIATED: 'INITIATED',
  SENT: 'SENT',
  FAILED: 'FAILED',
} as const;

export type StatementsState = {
  currentPage: StatementsPage | '';
  isLoading: boolean;
  transactionHistoryPresent: boolean;
  fundHoldingsPresent: boolean;
  /** The first and the last. A financial year is named after the one in which it begins. */
  capitalGainsYears: number[];
  taxStatementYears: number[];
  apiStatus: keyof typeof API_STATUS;
  emailStatus: keyof typeof EMAIL_STATUS;
  /** Answers for another account, or for a visit that has ended, are dropped. */
  awaited: Awaited;
};

const nothingLoaded = {
  isLoading: false,
  transactionHistoryPresent: false,
  fundHoldingsPresent: false,
  capitalGainsYears: [],
  taxStatementYears: [],
  apiStatus: API_STATUS.REQUEST_INITIATED,
  emailStatus: EMAIL_STATUS.NOT_INITIATED,
  awaited: {},
};

const initialState: StatementsState = {
  ...nothingLoaded,
  currentPage: StatementsPages.TRANSACTION_HISTORY_STATEMENT,
};

export const fetchTransactionHistory = createAnswerThunk(
  'statements/transactionHistory',
  getTransactionHistory,
  holdsAnyList,
);
export const fetchFundHoldings = createAnswerThunk(
  'statements/fundHoldings',
  getFundHoldings,
  body => body.data,
);
export const fetchCapitalGains = createAnswerThunk('statements/capitalGains', getCapitalGains, body =>
  [body.starting_financial_year, body.ending_financial_year].every(Number.isInteger),
);
export const fetchTaxStatementYears = createAnswerThunk('statements/taxStatements', getTaxStatements, body =>
  (body ?? []).every(Number.isInteger),
);

export const sendEmailTransactionHistory = createAnswerThunk(
  'statements/emailTransactionHistory',
  emailTransactionHistory,
);
export const sendEmailFundHoldings = createAnswerThunk('statements/emailFundHoldings', emailFundHoldings);
export const sendEmailCapitalGains = createAnswerThunk('statements/emailCapitalGains', emailCapitalGains);
export const sendEmailTaxStatements = createAnswerThunk('statements/emailTaxStatements', emailTaxStatements);

const loads = [
  fetchTransactionHistory,
  fetchFundHoldings,
  fetchCapitalGains,
  fetchTaxStatementYears,
] as const;
const emails = [
  sendEmailTransactionHistory,
  sendEmailFundHoldings,
  sendEmailCapitalGains,
  sendEmailTaxStatements,
] as const;

const slice = createSlice({
  name: 'statements',
  initialState,
  reducers: {
    /** Begins a visit to the statements. */
    changePage: (_, {payload}: PayloadAction<{page: StatementsPage}>) => ({
      ...nothingLoaded,
      currentPage: payload.page,
    }),
    /** Ends the visit. */
    invalidate: (): StatementsState => ({...nothingLoaded, currentPage: ''}),
    /** Begins anew for another account, of which nothing is known yet. */
    resetApiStatus: ({currentPage}) => ({...nothingLoaded, currentPage}),
    resetEmailStaus(state) {
      state.emailStatus = EMAIL_STATUS.NOT_INITIATED;
    },
  },
  extraReducers: builder => {
    builder.addMatcher(isPending(...loads), state => {
      state.isLoading = true;
      state.apiStatus = API_STATUS.REQUEST_INITIATED;
    });
    builder.addMatcher(isFulfilled(...loads), (state, action) => {
      state.isLoading = false;
      state.apiStatus = API_STATUS.RESPONSE_RECIEVED;
      if (fetchTransactionHistory.fulfilled.match(action))
        state.transactionHistoryPresent = action.payload.data.length > 0;
      else if (fetchFundHoldings.fulfilled.match(action))
        state.fundHoldingsPresent = !!action.payload.data.holdings?.length;
      else if (fetchCapitalGains.fulfilled.match(action))
        state.capitalGainsYears = [
          action.payload.starting_financial_year,
          action.payload.ending_financial_year,
        ];
      else state.taxStatementYears = action.payload ?? [];
    });
    builder.addMatcher(isRejected(...loads), state => {
      state.isLoading = false;
      state.apiStatus = API_STATUS.RESPONSE_FAILED;
    });

    builder.addMatcher(isPending(...emails), state => {
      state.emailStatus = EMAIL_STATUS.INITIATED;
    });
    builder.addMatcher(isFulfilled(...emails), state => {
      state.emailStatus = EMAIL_STATUS.SENT;
    });
    builder.addMatcher(isRejected(...emails), (state, action) => {
      // Only a refusal means that there is nothing to send: a manager's request is blocked, and others get lost.
      const isRefused = action.payload?.status === HTTPStatusCodes.UNPROCESSABLE_ENTITY;
      state.emailStatus = isRefused ? EMAIL_STATUS.FAILED : EMAIL_STATUS.NOT_INITIATED;
    });
  },
});

export const statementsActions = slice.actions;
export const statementsReducer = latestAnswers(slice.reducer, [loads, emails]);
