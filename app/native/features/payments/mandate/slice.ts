/*
 * Holds the state of the mandate wizard: the option that was chosen, whether it is registered or
 * raised, the step shown, and two loaders. Request thunks fetch the details, instructions and
 * status, and their answers are worked in by the extra reducers, partly through choose, enter and
 * openPage. Two matchers then raise and lower the loaders for the requests in `loads`. The
 * exported reducer is wrapped by ownAnswers, which gets the same requests and the form's e-mail.
 */
import {createSlice, isAnyOf, type PayloadAction} from '@reduxjs/toolkit';
import {AMOUNT_TEN_LAKH} from '#/domain/numbers';
import {getPaymentGatewayDetailsForSip} from '#/features/portfolio/api';
import type {MandateDetails, MandateOption} from '#/features/portfolio/paymentRecords';
import {AppConfig} from '#/services/config';
import {vetAnswer} from '#/services/http';
import {createRequestThunk} from '#/services/requestThunk';
import {type Awaited, ownAnswers} from '#/services/wantedAnswers';
import {setterOf} from '#/state/setterOf';
import {
  bseEMandateDetail,
  bseEMandateInstructions,
  bseEMandateStatus,
  eMandateDetail,
  eMandateInstructions,
  mandateCreateOrder,
  sendPmandateForm,
  upgradeMandateLimit,
} from './api';
import {
  EMAIL_SENT_SUCCESSFULLY,
  FAILED,
  MandateIntent,
  type MandateStep,
  STEP_EMANDATE_WEBVIEW,
  STEP_INTRO,
  STEP_STATUS,
  TYPE_UPIMANDATE,
} from './constants';
import {evaluateMandate, findPreferredMandate} from './evaluation';
import type {MandateGatewayOrder, MandateRegistration} from './records';

/**
 * The part of the state that a caller may pass to init. A field left out of the payload keeps its
 * value, except flow and intent, which go back to null and SET.
 */
type Opening = {
  flow: string | null;
  intent: MandateIntent;
  isPartOfInvestmentFlow: boolean;
  webviewInitiationURL: string;
  /** UPI Autopay goes straight to the checkout. */
  hideIntro: boolean;
  /** Set for accounts on an exchange, whose limit can't be raised here. */
  isAdvisory: boolean;
};

type MandateState = Opening & {
  /**
   * Its type comes from the module whose ownAnswers wraps the reducer; init empties it for a new
   * run.
   */
  awaited: Awaited;
  /** A call runs, or nothing has been chosen yet. */
  isLoading: boolean;
  /** The loader covers the whole app. */
  isWaiting: boolean;
  currentStep: MandateStep;
  /**
   * enter appends here, while the return to the intro after getEMandateDetail changes currentStep
   * alone.
   */
  steps: MandateStep[];
  mandateType: string | null;
  provider: string | null;
  /** The option that was chosen. */
  availableMandateTypes: Partial<MandateOption>;
  userPreferredMandateType: string | null;
  emandateDetails: Partial<MandateRegistration>;
  emandateUrl: string | null;
  mandateUpgradeURL: string | null;
  mandateStatus: string | null;
  isEmailSent: boolean;
  toastMessage: string;
  isRetry: boolean;
  /**
   * Set together with initRPFlow. A new order request lowers that flag but leaves the previous
   * data here until its own answer comes.
   */
  razorPayData: MandateGatewayOrder | null;
  initRPFlow: boolean;
  upgradeMaxAmount: number;
};

const initialState: MandateState = {
  awaited: {},
  isLoading: true,
  isWaiting: false,
  currentStep: STEP_INTRO,
  steps: [],
  intent: MandateIntent.SET,
  flow: null,
  isPartOfInvestmentFlow: false,
  webviewInitiationURL: '',
  hideIntro: false,
  isAdvisory: false,
  mandateType: null,
  provider: null,
  availableMandateTypes: {},
  userPreferredMandateType: null,
  emandateDetails: {},
  emandateUrl: null,
  mandateUpgradeURL: null,
  mandateStatus: null,
  isEmailSent: false,
  toastMessage: '',
  isRetry: false,
  razorPayData: null,
  initRPFlow: false,
  upgradeMaxAmount: AMOUNT_TEN_LAKH,
};

/**
 * Puts the answer under the key `response`, which the fulfilled cases below take out of their
 * payload.
 */
const request = <Response, Argument>(name: string, send: (argument: Argument) => Promise<Response>) =>
  createRequestThunk(`mandate/${name}`, async (argument: Argument) => ({response: await send(argument)}));

export const getMandateDetails = request('mandateDetails', async (investor: {currentInvestorId: string}) =>
  vetAnswer(await getPaymentGatewayDetailsForSip(investor), ({data}) => data),
);
export const getEMandateDetail = request('eMandateDetail', eMandateDetail);
export const getBseEMandateDetail = request('bseEMandateDetail', bseEMandateDetail);
export const getEMandateInstructions = request('eMandateInstructions', eMandateInstructions);
export const getBseEMandateInstructions = request('bseEMandateInstructions', bseEMandateInstructions);
export const getBseEMandateStatus = request('bseEMandateStatus', bseEMandateStatus);
export const sendPmandateFormEmail = request('pMandateForm', sendPmandateForm);
export const rpMandateCreateOrder = request('rpMandateCreateOrder', mandateCreateOrder);
export const eMandateUpgradeLimit = request('eMandateUpgradeLimit', upgradeMandateLimit);

/** Requests during which the wizard shows its loader. */
const loads = [
  getMandateDetails,
  getEMandateDetail,
  getBseEMandateDetail,
  getEMandateInstructions,
  getBseEMandateInstructions,
  getBseEMandateStatus,
  rpMandateCreateOrder,
  eMandateUpgradeLimit,
];

/** Settles what to register, or through what to raise the limit. */
function choose(state: MandateState, details?: MandateDetails | null) {
  // Null or undefined details become an empty object, so the limit is undefined and the
  // registration branch is taken.
  const {mandate_max_amount: limit, registrable_mandates, upgradable_mandates} = details ?? {};
  state.isLoading = false;
  // Written as a negated comparison so that a missing limit, which becomes NaN, counts as no
  // mandate just as null and 0 do. A limit of 50_000 goes on to the upgrade.
  if (!(Number(limit) > 0)) {
    const option = findPreferredMandate(registrable_mandates, state.userPreferredMandateType);
    state.availableMandateTypes = option ?? {};
    state.provider = option?.provider ?? null;
    state.mandateType = option?.type ?? null;
    return;
  }
  // The checkout needs a registration, and an upgrade has none.
  const upgrades = upgradable_mandates?.filter(({type}) => type !== TYPE_UPIMANDATE);
  const {isExceeding, type} = evaluateMandate({...details, upgradable_mandates: upgrades});
  // Only isLoading has changed by now: the option, provider, type and intent keep their earlier
  // values.
  if (!isExceeding || state.isAdvisory) return;
  const option = findPreferredMandate(upgrades, state.userPreferredMandateType);
  // The present limit travels along with the option. If no option was found, the spread adds
  // nothing and the limit stands alone.
  state.availableMandateTypes = {...option, default_mandate_limit: limit};
  state.intent = MandateIntent.UPGRADE;
  // An upgrade takes its provider from the existing registration, where a new mandate takes it
  // from the option.
  state.provider = details?.registered_provider ?? null;
  state.mandateType = type;
}

/**
 * Moves the wizard on and ends both loaders. The step is appended without looking at the last one,
 * so entering the same step twice lists it twice.
 */
function enter(state: MandateState, step: MandateStep) {
  state.isLoading = false;
  state.isWaiting = false;
  state.steps.push(step);
  state.currentStep = step;
}

/**
 * With MOCK_PAYMENT on, the gateway's address is ignored and the webview gets the app's own
 * callback address.
 */
function openPage(state: MandateState, url: string) {
  enter(state, STEP_EMANDATE_WEBVIEW);
  state.emandateUrl = AppConfig.MOCK_PAYMENT
    ? AppConfig.HOST_NAME + AppConfig.NATIVE_APP_E_MANDATE_CALLBACK_PATH
    : url;
}

const set = setterOf<MandateState>();

const slice = createSlice({
  name: 'mandate',
  initialState,
  reducers: {
    /** Keeps what the caller has chosen, but drops a registration: the invest wizard may have made it for another member. */
    init: (state, {payload}: PayloadAction<Partial<Opening>>) => ({
      ...state,
      ...payload,
      awaited: {},
      emandateDetails: {},
      flow: payload.flow ?? null,
      intent: payload.intent ?? MandateIntent.SET,
      isLoading: false,
    }),
    setMandateDetails(state, {payload}: PayloadAction<MandateDetails>) {
      choose(state, payload);
      // Sets the loader both ways, whereas the fetched details further down can only lower it.
      state.isWaiting = state.mandateType === TYPE_UPIMANDATE;
    },
    setMandateStatus(state, {payload}: PayloadAction<string>) {
      state.mandateStatus = payload;
      state.isWaiting = false;
    },
    setStep: set('currentStep'),
    setIsLoading: set('isLoading'),
    setIntent: set('intent'),
    setIsRetry: set('isRetry'),
    setToastMessage: set('toastMessage'),
    setUpgradeMaxAmount: set('upgradeMaxAmount'),
    setUserPreferredMandateType: set('userPreferredMandateType'),
    // Brings isLoading back to true, as nothing has been chosen then.
    invalidate: () => initialState,
  },
  extraReducers: builder => {
    builder.addCase(getMandateDetails.fulfilled, (state, {payload: {response}}) => {
      choose(state, response.data.data.mandate_details);
      // For Autopay the loader stays as it was, so it doesn't drop between this answer and the
      // requests that follow.
      if (state.mandateType !== TYPE_UPIMANDATE) state.isWaiting = false;
    });
    builder.addCase(getEMandateDetail.fulfilled, (state, {payload: {response}}) => {
      // Autopay without an intro keeps both loaders up. The order's answer later lowers isLoading,
      // and setMandateStatus or a failed request lowers isWaiting. In every other case the wizard
      // shows the intro.
      const goesOn = state.mandateType === TYPE_UPIMANDATE && state.hideIntro;
      state.emandateDetails = response.data;
      state.isWaiting = goesOn;
      state.isLoading = goesOn;
      if (!goesOn) state.currentStep = STEP_INTRO;
    });
    // The registration lies one `data` deeper here than in getEMandateDetail, and neither the step
    // nor isWaiting is touched.
    builder.addCase(getBseEMandateDetail.fulfilled, (state, {payload: {response}}) => {
      state.emandateDetails = response.data.data;
      state.isLoading = false;
    });
    builder.addCase(getEMandateInstructions.fulfilled, (state, {payload: {response}}) =>
      openPage(state, response.data.payment_gateway_url),
    );
    builder.addCase(getBseEMandateInstructions.fulfilled, (state, {payload: {response}}) =>
      openPage(state, response.data.data.authentication_url),
    );
    // This failure gets a step of its own, so the investor sees a status. The rejected matcher
    // still runs afterwards, but both loaders are down already.
    builder.addCase(getBseEMandateInstructions.rejected, state => {
      state.mandateStatus = FAILED;
      enter(state, STEP_STATUS);
    });
    builder.addCase(getBseEMandateStatus.fulfilled, (state, {payload: {response}}) => {
      // `||` also catches an empty text, so an answer without a usable status counts as failed.
      state.mandateStatus = response.data?.data?.status || FAILED;
      state.isLoading = false;
    });
    // The e-mail isn't among `loads`: sending it moves no loader, and only the toast and
    // isEmailSent tell how it went. A failure leaves isEmailSent as it was.
    builder.addCase(sendPmandateFormEmail.fulfilled, state => {
      state.toastMessage = EMAIL_SENT_SUCCESSFULLY;
      state.isEmailSent = true;
    });
    builder.addCase(sendPmandateFormEmail.rejected, state => {
      state.toastMessage = 'Some issue, Try after sometime';
    });
    builder.addCase(rpMandateCreateOrder.pending, state => {
      state.isWaiting = true;
      // Lowered first, so that each new order turns the flag from false to true again.
      state.initRPFlow = false;
    });
    // The loader stays until the checkout has ended.
    builder.addCase(rpMandateCreateOrder.fulfilled, (state, {payload: {response}}) => {
      state.razorPayData = response.data;
      state.isLoading = false;
      state.initRPFlow = true;
    });
    builder.addCase(eMandateUpgradeLimit.pending, state => {
      state.isWaiting = true;
    });
    builder.addCase(eMandateUpgradeLimit.fulfilled, (state, {payload: {response}}) => {
      // Keeps the gateway's address even with MOCK_PAYMENT on, when emandateUrl gets the callback
      // instead.
      state.mandateUpgradeURL = response.data.payment_gateway_url;
      openPage(state, state.mandateUpgradeURL);
    });

    // Redux Toolkit wants matchers added after the cases, and runs them after the case for the
    // same action. For a pending eMandateUpgradeLimit, isWaiting goes up first, then isLoading.
    builder.addMatcher(isAnyOf(...loads.map(({pending}) => pending)), state => {
      state.isLoading = true;
    });
    builder.addMatcher(isAnyOf(...loads.map(({rejected}) => rejected)), state => {
      state.isLoading = false;
      state.isWaiting = false;
    });
  },
});

export const mandateActions = slice.actions;
/**
 * The e-mail request is added here because it shows no loader and so isn't in `loads`.
 */
export const mandateReducer = ownAnswers(slice.reducer, [...loads, sendPmandateFormEmail]);
