import {createSlice, type PayloadAction, type Reducer} from '@reduxjs/toolkit';
import {createAnswerThunk} from '#/services/requestThunk';
import {setterOf} from '#/state/setterOf';
import {
  customerQuery,
  followRecordRequests,
  initialRecordFlags,
  type RecordFlags,
  recordFlagReducers,
} from '../recordRequests';
import {
  type AddLiabilityBody,
  addLiability,
  deleteLiability,
  type UpdateLiabilityBody,
  updateLiability,
} from './api';

const emptyLoan = {
  /** In capitals if it was chosen in the form, in lower case if it comes from a record. */
  liabilityType: '',
  loanProvider: '',
  loanAmount: '',
  startDate: '',
  /** In whole years. */
  loanDuration: '',
  endDate: '',
  emiAmount: '',
  interestRate: '',
  lastUpdatedDate: '',
};

export type LoanFields = typeof emptyLoan;

/** `liabilityId` is the loan that the form updates; null for a new one. */
type LiabilityState = RecordFlags & LoanFields & {liabilityId: string | null};

const initialState: LiabilityState = {...initialRecordFlags, ...emptyLoan, liabilityId: null};

export const callAddLiability = createAnswerThunk('add/liability', (body: AddLiabilityBody) =>
  addLiability(body, customerQuery()),
);
export const callUpdateLiability = createAnswerThunk('update/liability', (body: UpdateLiabilityBody) =>
  updateLiability(body, customerQuery()),
);
export const callDeleteLiability = createAnswerThunk('delete/liability', (id: string) =>
  deleteLiability(id, customerQuery()),
);

const set = setterOf<LiabilityState>();

const slice = createSlice({
  name: 'liability',
  initialState,
  reducers: {
    ...recordFlagReducers,
    setLoanProvider: set('loanProvider'),
    setLoanAmount: set('loanAmount'),
    setLiabilityType: set('liabilityType'),
    setEndDate: set('endDate'),
    setLoanDuration: set('loanDuration'),
    setLiabilityId: set('liabilityId'),
    setLiabilityStartDate: set('startDate'),
    setLiabilityEmi: set('emiAmount'),
    setLiabilityInterestRate: set('interestRate'),
    updateLiabilityState: (state, {payload}: PayloadAction<LoanFields>) => ({...state, ...payload}),
    invalidate: state => ({...state, ...emptyLoan, liabilityId: null, isDeleted: false, isAddFailed: false}),
  },
  extraReducers: builder =>
    followRecordRequests(builder, {
      add: callAddLiability,
      update: callUpdateLiability,
      remove: callDeleteLiability,
    }),
});

export const liabilityActions = slice.actions;
export const liabilityReducer: Reducer<LiabilityState> = slice.reducer;
