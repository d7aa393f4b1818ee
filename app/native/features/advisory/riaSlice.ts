/*
 * Keeps the loading flag of the checkout's address and the errors of a move to direct funds. The
 * address itself isn't stored here; it is the result of the thunk. Errors arrive as `CloneError`
 * lists, and wrong OTPs are counted across dispatches until `invalidateStore` resets everything.
 */
import {createSlice, type PayloadAction, type Reducer} from '@reduxjs/toolkit';
import {RESEND_OTP_EXCEED_MESSAGE} from '#/domain/investConstants';
import {chargebeeURLApi} from '#/features/portfolio/api';
import {createAnswerThunk} from '#/services/requestThunk';
import {CloneErrorReference} from './constants';
import type {CheckoutRequest, CloneError} from './records';

type RiaState = {
  /** True while the checkout's address is loading. */
  isLoading: boolean;
  errorsMessageV2: string[];
  /**
   * Clearing the messages doesn't lower this count.
   */
  otpStatusErrorMessageCount: number;
  isCTADisabled: boolean;
};

const initialState: RiaState = {
  isLoading: false,
  errorsMessageV2: [],
  otpStatusErrorMessageCount: 0,
  isCTADisabled: false,
};

const WRONG_OTPS_ALLOWED = 3;

export const getChargebeeCheckoutURL = createAnswerThunk(
  'ria/getChargebeeURL',
  (request: CheckoutRequest) => chargebeeURLApi(request),
  ({data}) => data.attributes.url,
);

const slice = createSlice({
  name: 'ria',
  initialState,
  reducers: {
    setErrorsMessageV2(state, {payload}: PayloadAction<CloneError[]>) {
      for (const {message, reference} of payload) {
        // Read before the count goes up: the first three wrong OTPs find counts of 0, 1 and 2 and
        // leave the button enabled. The fourth finds 3, disables it and replaces the messages with
        // the one about resending.
        const isLocked = state.otpStatusErrorMessageCount >= WRONG_OTPS_ALLOWED;
        const isWrongOtp = reference === CloneErrorReference.OTP;
        if (isWrongOtp) state.otpStatusErrorMessageCount += 1;
        state.isCTADisabled = isWrongOtp ? isLocked : !!reference;
        if (isLocked) state.errorsMessageV2 = [RESEND_OTP_EXCEED_MESSAGE];
        else if (!message && !reference) state.errorsMessageV2 = [];
        else state.errorsMessageV2 = [...state.errorsMessageV2, message].filter(text => text.trim());
      }
    },
    invalidateStore: () => initialState,
  },
  extraReducers: builder => {
    builder.addCase(getChargebeeCheckoutURL.pending, state => {
      state.isLoading = true;
    });
    // Matches success and failure alike, so the flag can't stay true after an error. Redux Toolkit
    // requires matchers to come after the `addCase` calls.
    builder.addMatcher(getChargebeeCheckoutURL.settled, state => {
      state.isLoading = false;
    });
  },
});

export const {setErrorsMessageV2, invalidateStore} = slice.actions;
export const riaReducer: Reducer<RiaState> = slice.reducer;
