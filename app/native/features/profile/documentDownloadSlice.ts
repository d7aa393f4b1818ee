import {createSlice, isAnyOf, isFulfilled, isPending, isRejected, type PayloadAction} from '@reduxjs/toolkit';
import {RESEND_OTP_EXCEED_MESSAGE} from '#/domain/investConstants';
import {MAX_NOMINEE_OTP_COUNT} from '#/domain/numbers';
import {ChangeRequestSteps} from '#/domain/offeringConstants';
import {checkErrorForSendOTPViaMW} from '#/features/offerings/gates';
import {createRequestThunk} from '#/services/requestThunk';
import {
  type ChangeRequestAnswer,
  changeRequest,
  confirmRMActionAPI,
  createChangeRequest,
  downloadDocument,
} from './changeRequests/managerApi';

const requests = {
  pingDonwloadDocument: createRequestThunk('donwloadDocument/pingDownloadDocument', downloadDocument),
  changeRequestAPI: createRequestThunk('donwloadDocument/changeRequestAPI', changeRequest),
  confirmRMAction: createRequestThunk('donwloadDocument/confirmRMAction', confirmRMActionAPI),
  createChangeRequestByRM: createRequestThunk(
    'donwloadDocument/createChangeRequestByRM',
    createChangeRequest,
  ),
};
const {pingDonwloadDocument, changeRequestAPI, confirmRMAction, createChangeRequestByRM} = requests;
const all = [pingDonwloadDocument, changeRequestAPI, confirmRMAction, createChangeRequestByRM] as const;

type Step = (typeof ChangeRequestSteps)[keyof typeof ChangeRequestSteps];

const slice = createSlice({
  name: 'documentDownload',
  initialState: {
    isLoading: true,
    error: '' as string | undefined,
    /** The answer to the last question about a request, or to its approval. */
    response: {} as ChangeRequestAnswer,
    documentURL: null as string | null,
    isOTPVerified: false,
    inProgressOTPVerification: false,
    otpStatusErrorMessage: null as string | null,
    step: ChangeRequestSteps.STATUS as Step,
    /** Wrong one-time passwords since the app started. */
    otpStatusErrorMessageCount: 0,
  },
  reducers: {
    setStep(state, {payload}: PayloadAction<Step>) {
      state.step = payload;
    },
  },
  extraReducers: builder =>
    builder
      .addCase(pingDonwloadDocument.fulfilled, (state, {payload}) => {
        const {errors, body} = payload.data ?? {};
        if (errors || !body) state.error = errors?.[0];
        else if (body.success) state.documentURL = body.url ?? null;
        else state.error = body.error;
      })
      .addCase(changeRequestAPI.fulfilled, (state, {payload}) => {
        state.response = payload.data;
      })
      .addCase(changeRequestAPI.rejected, (state, {payload}) => {
        const first = (payload?.data as ChangeRequestAnswer | undefined)?.errors?.[0];
        const reason = typeof first === 'string' ? first : undefined;
        const {ref, msg} = checkErrorForSendOTPViaMW(reason?.toLowerCase(), payload?.status);
        if (ref !== 'otp') {
          state.error = reason;
          return;
        }
        state.otpStatusErrorMessageCount += 1;
        state.error =
          state.otpStatusErrorMessageCount > MAX_NOMINEE_OTP_COUNT ? RESEND_OTP_EXCEED_MESSAGE : msg;
      })
      .addMatcher(isPending(...all), state => {
        state.isLoading = true;
      })
      .addMatcher(isAnyOf(isFulfilled(...all), isRejected(...all)), state => {
        state.isLoading = false;
      }),
});

export const documentDownloadActions = {...slice.actions, ...requests};
export const documentDownloadReducer = slice.reducer;
