import {
  createSlice,
  isAnyOf,
  isFulfilled,
  isPending,
  isRejected,
  type PayloadAction,
  type Reducer,
} from '@reduxjs/toolkit';
import {createAnswerThunk, holdsLists} from '#/services/requestThunk';
import {type Awaited, latestAnswers} from '#/services/wantedAnswers';
import {fundStatusApi, instructionsOtpApi} from './api';
import type {FundStatus, OrderPassword} from './records';
import {showNomineeOtp} from './rules';

type OtpState = {
  isLoading: boolean;
  /** Names the password that was sent last. */
  otpTransactionId: string;
  otpChannel: string;
  emailOrPhoneForOtp: string;
  /** The investment must be confirmed by a password. */
  showNomineeOtp: boolean;
  nomineeFundStatus: FundStatus[];
  funds_status: FundStatus[];
  /** Where the service would send that password. */
  otpCommunicatios: {email?: string | null; phone?: string | null};
  email_discrepant: boolean;
  phone_number_discrepant: boolean;
  awaited: Awaited;
};

const initialState: OtpState = {
  isLoading: false,
  otpTransactionId: '',
  otpChannel: '',
  emailOrPhoneForOtp: '',
  showNomineeOtp: false,
  nomineeFundStatus: [],
  funds_status: [],
  otpCommunicatios: {},
  email_discrepant: false,
  phone_number_discrepant: false,
  awaited: {},
};

export const callFundStatus = createAnswerThunk('payment/fundStatus', fundStatusApi, body =>
  // This answer comes without a wrapper.
  holdsLists('funds_status')({data: body}),
);

// A password that was sent counts as sent, even if the answer doesn't name it.
export const callNomineeInstructionsOtp = createAnswerThunk('payment/investNomineeOTP', instructionsOtpApi);
export const callInstructionsOtp = createAnswerThunk('payment/instructionsOtp', instructionsOtpApi);

export const awaitsFundStatus = ({otp}: {otp: OtpState}) => !!otp.awaited[callFundStatus.typePrefix];

/** The typed digits, with what the service needs to find the password that it sent. */
export const orderPasswordOf = (state: OtpState, typed: string, otp_scope: string): OrderPassword => ({
  otp: Number(typed),
  otp_scope,
  otp_channel: state.otpChannel,
  txn_id: state.otpTransactionId,
  contact_detail: state.emailOrPhoneForOtp,
});

const sends = [callNomineeInstructionsOtp, callInstructionsOtp] as const;

const slice = createSlice({
  name: 'otp',
  initialState,
  reducers: {
    setOtpChannel(state, {payload}: PayloadAction<string>) {
      state.otpChannel = payload;
    },
    setEmailOrPhoneForOtp(state, {payload}: PayloadAction<string>) {
      state.emailOrPhoneForOtp = payload;
    },
    setLoading(state, {payload}: PayloadAction<boolean>) {
      state.isLoading = payload;
    },
  },
  extraReducers: builder => {
    builder.addCase(callFundStatus.fulfilled, (state, {payload}) => {
      state.isLoading = false;
      state.nomineeFundStatus = payload.funds_status;
      state.funds_status = payload.funds_status;
      state.showNomineeOtp = showNomineeOtp(payload);
      state.otpCommunicatios = {email: payload.email, phone: payload.phone_number};
      state.email_discrepant = !!payload.email_discrepant;
      state.phone_number_discrepant = !!payload.phone_number_discrepant;
    });
    builder.addCase(callNomineeInstructionsOtp.fulfilled, (state, {payload}) => {
      state.otpTransactionId = payload?.txn_id ?? '';
    });
    builder.addCase(callInstructionsOtp.fulfilled, (state, {payload}) => {
      // A password that is sent again may keep its name.
      state.otpTransactionId = payload?.txn_id || state.otpTransactionId;
    });

    builder.addMatcher(isPending(callFundStatus, ...sends), state => {
      state.isLoading = true;
    });
    builder.addMatcher(isAnyOf(isFulfilled(...sends), isRejected(callFundStatus, ...sends)), state => {
      state.isLoading = false;
    });
  },
});

export const otpActions = slice.actions;
export const {setOtpChannel, setEmailOrPhoneForOtp, setLoading} = slice.actions;
export const otpReducer: Reducer<OtpState> = latestAnswers(slice.reducer, [callFundStatus, sends]);
