import {createSlice, type PayloadAction} from '@reduxjs/toolkit';

/** Each is also its page's title. */
export const StatementsPages = {
  TRANSACTION_HISTORY_STATEMENT: 'Transaction History',
  FUND_HOLDINGS_STATEMENT: 'Fund Holdings',
  TAX_STATEMENT: 'Tax Saving (ELSS)',
  CAPITAL_GAINS: 'Capital Gains',
} as const;
export type StatementsPage = (typeof StatementsPages)[keyof typeof StatementsPages];

export const EMAIL_STATUS = {
  NOT_INITIATED: 'NOT_INITIATED',
  INITIATED: 'INITIATED',
  SENT: 'SENT',
  FAILED: 'FAILED',
} as const;

const slice = createSlice({
  name: 'statements',
  initialState: {
    currentPage: StatementsPages.TRANSACTION_HISTORY_STATEMENT as StatementsPage | '',
    emailStatus: EMAIL_STATUS.NOT_INITIATED as keyof typeof EMAIL_STATUS,
  },
  reducers: {
    /** Begins a visit to the statements. */
    changePage(state, {payload}: PayloadAction<{page: StatementsPage}>) {
      state.currentPage = payload.page;
      state.emailStatus = EMAIL_STATUS.NOT_INITIATED;
    },
  },
});

export const statementsActions = slice.actions;
export const statementsReducer = slice.reducer;
