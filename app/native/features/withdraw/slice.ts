import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import type {OfferingTemplate} from '#/features/portfolio/user/userRecords';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';

/** The plan that is withdrawn from; the list of plans hands over its template's name and facts alone. */
export type WithdrawOffering = Partial<OfferingDetails & OfferingTemplate> & {code: string};

type WithdrawState = {selectedOffering: WithdrawOffering | null};

const initialState: WithdrawState = {selectedOffering: null};

const slice = createSlice({
  name: 'withdrawMf',
  initialState,
  reducers: {
    setSelectedOffering(state, {payload}: PayloadAction<WithdrawOffering | null>) {
      state.selectedOffering = payload;
    },
  },
});

export const withdrawActions = slice.actions;
export const withdrawMfReducer = slice.reducer;
