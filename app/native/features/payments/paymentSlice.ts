import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import {AUTODEBIT} from '#/domain/investConstants';
import type {PaymentForm} from './paymentForm';

type PaymentState = {
  investmentInstructionForm: Partial<PaymentForm>;
  /** Every way to pay may be offered. */
  isAllPayModeAllowed: boolean;
  /** How the investor pays; "" until they choose, "schedule" for a debit from a mandate. */
  paymentType: string;
  paymentOption: string;
};

const initialState: PaymentState = {
  investmentInstructionForm: {},
  isAllPayModeAllowed: false,
  paymentType: '',
  paymentOption: '',
};

const slice = createSlice({
  name: 'payment',
  initialState,
  reducers: {
    /** Whoever opens the payment screens gives them this first. */
    initPaymentState(state, {payload}: PayloadAction<{data: PaymentForm; isAllPayModeAllowed?: boolean}>) {
      const {data, isAllPayModeAllowed = false} = payload;
      state.investmentInstructionForm = data;
      state.paymentOption = data.paymentType;
      state.paymentType = data.paymentType === AUTODEBIT ? 'schedule' : '';
      state.isAllPayModeAllowed = isAllPayModeAllowed;
    },
  },
});

export const paymentActions = slice.actions;
export const paymentReducer = slice.reducer;
