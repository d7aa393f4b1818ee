import {createSlice, isAnyOf, nanoid, type PayloadAction, type Reducer} from '@reduxjs/toolkit';
import {RTA} from '#/domain/accountConstants';
import {
  AUTODEBIT,
  IMMEDIATE,
  PAYMENT_METHOD_UPI,
  PAYMENT_PROVIDER_RAZORPAY,
  RESEND_OTP_EXCEED_MESSAGE,
  SAVED_UPI,
  SCHEDULE_PAYMENT,
} from '#/domain/investConstants';
import {MAX_NOMINEE_OTP_COUNT} from '#/domain/numbers';
import {PaymentSteps} from '#/domain/offeringConstants';
import {checkErrorForSendOTPViaMW} from '#/features/offerings/gates';
import {getPaymentGatewayDetailsForSip} from '#/features/portfolio/api';
import type {PaymentDetails} from '#/features/portfolio/paymentRecords';
import {OTP} from '#/features/transactions/constants';
import {AppConfig, IS_PRODUCTION} from '#/services/config';
import {vetAnswer} from '#/services/http';
import {createAnswerThunk, createRequestThunk, type RequestFailure} from '#/services/requestThunk';
import {type Awaited, ownAnswers} from '#/services/wantedAnswers';
import {guardPerson} from '#/state/guard';
import {getState} from '#/state/store';
import type {Exchange} from './account';
import {editInstructionsApi, initiatePaymentsApi, instructionsApi, type PaymentStart} from './api';
import {
  getPaymentGatewayDetails,
  getPaymentTransactionId,
  isCheckout,
  isMiddlewarePath,
  PAYMENT_CALLBACK_URL,
  toInitiationLink,
} from './gatewayLinks';
import {buildInstructionRequest, type InstructionInput} from './instructionRequest';
import type {PaymentForm} from './paymentForm';
import type {GatewayAttributes, Initiation, InstructionAnswer, PaymentGatewayDetails} from './records';
import {keepUpiRequest, type UpiRequest} from './upi/requests';

export type PaymentStep = keyof typeof PaymentSteps;

export const hasPaymentBegun = (step: PaymentStep) =>
  step === PaymentSteps.UPI_POLL || step === PaymentSteps.NATIVE_PAYMENT_GATEWAY_WEBVIEW;

type InstructionErrors = {
  otpError?: string;
  isInstructionFailure?: boolean;
  isModifyFailure?: boolean;
  path?: string;
  response?: string;
  isProdEnv?: boolean;
};

export type PaymentState = {
  /** Identifies the run; empty between two runs. */
  runId: string;
  awaited: Awaited;
  isLoading: boolean;
  step: PaymentStep;
  investmentInstructionForm: Partial<PaymentForm>;
  /** Every way to pay may be offered. */
  isAllPayModeAllowed: boolean;
  /** How the investor pays; "" until they choose, "schedule" for a debit from a mandate. */
  paymentType: string;
  /** The form's payment type: "IMMEDIATE" or "automatic". */
  paymentOption: string;
  paymentsDetails: PaymentDetails;
  paymentGatewayDetails: PaymentGatewayDetails;
  investmentSuccessData: InstructionAnswer;
  /** The order stands, and is to be paid now. */
  shouldInitiatePG: boolean;
  instructionId: string | null;
  transactionId: string | null;
  /** The transaction of the changed instruction. */
  newTransactionId: string;
  initiatePaymentResponse: Initiation;
  upiPollUrl: string;
  /** The address that the request went to, and when. */
  upiPayer: string;
  upiRequestedAt: number;
  razorpayDetail: GatewayAttributes | null;
  rpCallbackUrl: string | null;
  errors: InstructionErrors;
  /** Wrong one-time passwords in this run. */
  otpStatusErrorMessageCount: number;
};

const initialState: PaymentState = {
  runId: '',
  awaited: {},
  isLoading: false,
  step: PaymentSteps.PAYMENT_MODES,
  investmentInstructionForm: {},
  isAllPayModeAllowed: false,
  paymentType: '',
  paymentOption: '',
  paymentsDetails: {},
  paymentGatewayDetails: {},
  investmentSuccessData: {},
  shouldInitiatePG: false,
  instructionId: null,
  transactionId: null,
  newTransactionId: '',
  initiatePaymentResponse: {},
  upiPollUrl: '',
  upiPayer: '',
  upiRequestedAt: 0,
  razorpayDetail: null,
  rpCallbackUrl: null,
  errors: {},
  otpStatusErrorMessageCount: 0,
};

export const callPaymentDetails = createAnswerThunk(
  'payment/getPaymentDetails',
  getPaymentGatewayDetailsForSip,
  ({data}) => Array.isArray(data.immediate_payment_options) || data.mandate_details,
);

export const callInstructionsApi = createAnswerThunk(
  'payment/instructionsApi',
  (input: InstructionInput) => instructionsApi(buildInstructionRequest(input)),
  ({data}) => data.instruction_id || data.transaction_id || data.payment_instructions_link,
);

export const editInstruction = createAnswerThunk(
  'payment/editInstructionsApi',
  (input: InstructionInput) => editInstructionsApi(buildInstructionRequest(input)),
  ({data}) => data.new_instruction,
);

/** Whether a request goes to the investor's UPI address. With the registrars UPI is paid on the gateway's page. */
export const isUpiRequest = (method: string, providerName: string | null) =>
  method === SAVED_UPI || (method === PAYMENT_METHOD_UPI && providerName !== RTA);

/** Where the wizard goes on once a payment has begun; undefined if the answer lacks what that step needs. */
function roadOf(answer: Initiation, method: string, exchange: Exchange): Partial<PaymentState> | undefined {
  const {payment_gateway_attributes: attributes, payment_details: details} = answer;
  const onPage = (initiatePaymentResponse: Initiation) => ({
    initiatePaymentResponse,
    step: PaymentSteps.NATIVE_PAYMENT_GATEWAY_WEBVIEW,
    isLoading: false,
  });
  if (!isUpiRequest(method, exchange.providerName)) {
    if (!attributes?.payment_provider) return undefined;
    // The loader stays until the checkout has ended.
    return isCheckout(attributes) ? {razorpayDetail: attributes} : onPage(answer);
  }
  if (exchange.isNseUser) {
    const payment_gateway_url = details?.nse_upi?.payment_gateway_url;
    return payment_gateway_url ? onPage({payment_gateway_attributes: {payment_gateway_url}}) : undefined;
  }
  const link = (exchange.isBseUser ? details?.bse_upi : details?.upi)?.status_link;
  if (!isMiddlewarePath(link)) return undefined;
  return {upiPollUrl: AppConfig.LANTERNA_HOST_URL + link, step: PaymentSteps.UPI_POLL, isLoading: false};
}

export const callInitiatePaymentsApi = createRequestThunk(
  'payment/initiatePaymentsApi',
  async ({exchange, method, ...start}: PaymentStart & {exchange: Exchange; method: string}) => {
    const isSamePerson = guardPerson();
    const {savedUPI, newUPI} = getState().upiPayment;
    const upiPayer = (method === SAVED_UPI ? savedUPI : newUPI).payerAddress;
    const answer = vetAnswer(await initiatePaymentsApi(start), ({data}) => roadOf(data, method, exchange));
    const road = roadOf(answer.data.data, method, exchange);
    if (!road?.upiPollUrl) return road;
    const request = {upiPollUrl: road.upiPollUrl, upiPayer, upiRequestedAt: Date.now()};
    // Even if the wizard has been left meanwhile, the investor's UPI app asks for the money.
    if (isSamePerson()) keepUpiRequest(start.transactionID, request);
    return {...road, ...request};
  },
);

const errorsOf = (failure?: RequestFailure) =>
  (failure?.data as {errors?: {description?: unknown}[]} | undefined)?.errors;

/** Counts a wrong password, and tells whether the refusal was one. */
function takeWrongPassword(state: PaymentState, failure?: RequestFailure) {
  const description = String(errorsOf(failure)?.[0]?.description ?? '').toLowerCase();
  const {msg, ref} = checkErrorForSendOTPViaMW(description, failure?.status);
  if (ref !== OTP) return false;
  state.otpStatusErrorMessageCount += 1;
  state.errors.otpError =
    state.otpStatusErrorMessageCount > MAX_NOMINEE_OTP_COUNT ? RESEND_OTP_EXCEED_MESSAGE : msg;
  return true;
}

function afterCheckout(state: PaymentState, query = '') {
  state.rpCallbackUrl = `${PAYMENT_CALLBACK_URL}?provider=${PAYMENT_PROVIDER_RAZORPAY}${query}`;
  state.isLoading = false;
  state.step = PaymentSteps.NATIVE_PAYMENT_GATEWAY_WEBVIEW;
}

type Start = {
  data: PaymentForm;
  isAllPayModeAllowed?: boolean;
  /** Sent earlier, and still open: the run goes on with it. */
  upiRequest?: UpiRequest;
};

const requests = [callPaymentDetails, callInstructionsApi, editInstruction, callInitiatePaymentsApi];

const slice = createSlice({
  name: 'payment',
  initialState,
  reducers: {
    /** Must be dispatched before the payment screens are opened. */
    initPaymentState: {
      prepare: (start: Start) => ({payload: {...start, runId: nanoid()}}),
      reducer: (
        _,
        {payload: {data, isAllPayModeAllowed, upiRequest, runId}}: PayloadAction<Start & {runId: string}>,
      ) => ({
        ...initialState,
        runId,
        investmentInstructionForm: data,
        paymentOption: data.paymentType,
        paymentType: data.paymentType === AUTODEBIT ? SCHEDULE_PAYMENT : '',
        isAllPayModeAllowed: !!isAllPayModeAllowed,
        ...(upiRequest && {...upiRequest, step: PaymentSteps.UPI_POLL}),
      }),
    },
    updatePaymentType(state, {payload}: PayloadAction<{paymentMethod: string; paymentType: string}>) {
      state.paymentType = payload.paymentMethod;
      state.paymentOption = payload.paymentType;
      state.investmentInstructionForm.paymentType = payload.paymentType;
    },
    changePaymentStep(state, {payload}: PayloadAction<PaymentStep>) {
      state.step = payload;
    },
    setLoading(state, {payload}: PayloadAction<boolean>) {
      state.isLoading = payload;
    },
    onRazorpayPaymentSuccess: state =>
      afterCheckout(state, `&p_id=${encodeURIComponent(state.razorpayDetail?.payment_id ?? '')}`),
    onRazorpayPaymentFailure: state => afterCheckout(state),
    invalidateInstructionErrors(state) {
      state.errors = {};
    },
    invalidate: () => initialState,
  },
  extraReducers: builder => {
    builder.addCase(callPaymentDetails.fulfilled, (state, {payload: {data}}) => {
      state.paymentsDetails = data;
      state.paymentGatewayDetails = getPaymentGatewayDetails({
        ...data,
        amount: state.investmentInstructionForm.amount,
      });
      state.isLoading = false;
    });

    builder.addCase(callInstructionsApi.pending, state => {
      state.errors.otpError = '';
      state.errors.isInstructionFailure = false;
      state.shouldInitiatePG = false;
    });
    // The loader stays: the payment or the way to the transaction follows.
    builder.addCase(callInstructionsApi.fulfilled, (state, {payload: {data}}) => {
      const link = data.payment_instructions_link;
      state.transactionId = data.transaction_id || getPaymentTransactionId(link, null);
      state.shouldInitiatePG = state.investmentInstructionForm.paymentType === IMMEDIATE;
      if (state.shouldInitiatePG) {
        state.investmentSuccessData = data;
        state.paymentGatewayDetails.initiate_link = link && toInitiationLink(link);
      } else state.instructionId = data.instruction_id ?? null;
    });
    builder.addCase(callInstructionsApi.rejected, (state, {payload}) => {
      if (takeWrongPassword(state, payload)) return;
      state.errors = {
        path: 'advisory/v5/instructions',
        response: JSON.stringify(errorsOf(payload)),
        isProdEnv: IS_PRODUCTION,
        isInstructionFailure: true,
      };
    });

    builder.addCase(editInstruction.pending, state => {
      state.errors.otpError = '';
      state.errors.isModifyFailure = false;
    });
    builder.addCase(editInstruction.fulfilled, (state, {payload: {data}}) => {
      state.newTransactionId = data.new_instruction?.transaction_id ?? '';
      state.isLoading = false;
    });
    builder.addCase(editInstruction.rejected, (state, {payload}) => {
      if (!takeWrongPassword(state, payload)) state.errors = {isModifyFailure: true};
    });

    builder.addCase(callInitiatePaymentsApi.fulfilled, (state, {payload}) => {
      Object.assign(state, payload);
    });

    builder.addMatcher(isAnyOf(...requests.map(({pending}) => pending)), state => {
      state.isLoading = true;
    });
    builder.addMatcher(isAnyOf(...requests.map(({rejected}) => rejected)), state => {
      state.isLoading = false;
    });
  },
});

export const paymentActions = slice.actions;
export const paymentReducer: Reducer<PaymentState> = ownAnswers(slice.reducer, requests);
