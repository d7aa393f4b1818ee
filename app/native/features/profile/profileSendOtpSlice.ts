import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import {createRequestThunk} from '#/services/requestThunk';
import {type ProfileOtpRequest, profileSendOtpApi} from './api';

/** A refusal tells what is wrong with the contact. */
export const callProfileSendOtp = createRequestThunk('user/sendOtp', (request: ProfileOtpRequest) =>
  profileSendOtpApi(request).then(({data}) => data),
);

const slice = createSlice({
  name: 'otp',
  initialState: {
    isLoading: false,
    otpMessage: '',
    /** The transaction of the last code that was sent. It is named when the code is verified. */
    otpTransactionId: '',
  },
  reducers: {
    setLoading(state, {payload}: PayloadAction<boolean>) {
      state.isLoading = payload;
    },
  },
  extraReducers: builder =>
    builder
      .addCase(callProfileSendOtp.pending, state => {
        state.isLoading = true;
      })
      .addCase(callProfileSendOtp.fulfilled, (state, {payload}) => {
        state.isLoading = false;
        state.otpTransactionId = payload?.data?.otp?.txn_id ?? state.otpTransactionId;
      })
      .addCase(callProfileSendOtp.rejected, state => {
        state.isLoading = false;
      }),
});

export const otpActions = slice.actions;
export const profileSendOtpReducer = slice.reducer;
