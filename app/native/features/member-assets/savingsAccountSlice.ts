import {createSlice, type Reducer} from '@reduxjs/toolkit';
import type {HoldingRow} from '#/features/portfolio/wealth/udsRecords';
import {createRequestThunk} from '#/services/requestThunk';
import {setterOf} from '#/state/setterOf';
import {getAccountAggregatorLink} from './savingsAccountApi';

type SavingsAccountState = {
  isLoading: boolean;
  isAdded: boolean;
  isAddFailed: boolean;
  /** The page for the consent that was requested last. */
  redirectionUrl: string;
  selectedAccount: HoldingRow | null;
};

const forgotten = {isLoading: false, isAddFailed: false, redirectionUrl: '', selectedAccount: null};
const initialState: SavingsAccountState = {...forgotten, isAdded: false};

export const fetchAccountAggregatorLink = createRequestThunk(
  'savingsAccount/getAccountAggregatorLink',
  getAccountAggregatorLink,
);

const set = setterOf<SavingsAccountState>();

const slice = createSlice({
  name: 'savingsAccount',
  initialState,
  reducers: {
    invalidate: state => ({...state, ...forgotten}),
    setSelectedAccount: set('selectedAccount'),
    setIsAdded: set('isAdded'),
    setIsAddfailed: set('isAddFailed'),
    setIsLoading: set('isLoading'),
  },
  extraReducers: builder => {
    builder.addCase(fetchAccountAggregatorLink.pending, state => {
      state.isLoading = true;
      state.redirectionUrl = '';
    });
    builder.addCase(fetchAccountAggregatorLink.fulfilled, (state, {payload}) => {
      state.isLoading = false;
      state.redirectionUrl = payload.data?.data?.attributes?.redirection_url ?? '';
    });
    builder.addCase(fetchAccountAggregatorLink.rejected, state => {
      state.isLoading = false;
    });
  },
});

export const savingsAccountActions = slice.actions;
export const savingsAccountReducer: Reducer<SavingsAccountState> = slice.reducer;
