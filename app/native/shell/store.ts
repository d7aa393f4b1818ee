import {combineReducers, configureStore, type Middleware, type UnknownAction} from '@reduxjs/toolkit';
import {advisoryTabReducer} from '#/features/advisory/advisoryTabSlice';
import {riaReducer} from '#/features/advisory/riaSlice';
import {portfolioAuditReducer} from '#/features/audit/slice';
import {authReducer} from '#/features/auth/slice';
import {notificationsReducer} from '#/features/engagement/inbox/notificationsSlice';
import {eventSurveyReducer} from '#/features/engagement/survey/eventSurveySlice';
import {surveyReducer} from '#/features/engagement/survey/surveySlice';
import {externalInvestmentReducer} from '#/features/external-assets/externalInvestmentSlice';
import {fixedDepositReducer} from '#/features/external-assets/fixed-deposit/slice';
import {govtSchemeReducer} from '#/features/external-assets/govt-scheme/slice';
import {insuranceReducer} from '#/features/external-assets/insurance/slice';
import {liabilityReducer} from '#/features/external-assets/liability/slice';
import {moveInvestmentReducer} from '#/features/external-assets/moveInvestmentSlice';
import {realEstateReducer} from '#/features/external-assets/real-estate/slice';
import {savingsAccountReducer} from '#/features/external-assets/savingsAccountSlice';
import {diyReducer} from '#/features/fund-research/diySlice';
import {factSheetReducer} from '#/features/fund-research/factSheetSlice';
import {searchFundReducer} from '#/features/fund-research/searchFundSlice';
import {watchlistReducer} from '#/features/fund-research/watchlistSlice';
import {investMfReducer} from '#/features/invest/investMfSlice';
import {assetAllocationReducer} from '#/features/offerings/strategies/assetAllocationSlice';
import {mandateReducer} from '#/features/payments/mandate/slice';
import {otpReducer} from '#/features/payments/otpSlice';
import {paymentReducer} from '#/features/payments/paymentSlice';
import {upiPaymentReducer} from '#/features/payments/upi/slice';
import {financialVideoPlansReducer} from '#/features/planner/financialVideoPlansSlice';
import {formReducer} from '#/features/planner/formSlice';
import {goalPlansReducer} from '#/features/planner/goalPlansSlice';
import {goalReducer} from '#/features/planner/goalSlice';
import {whatIfReducer} from '#/features/planner/whatIfSlice';
import {investmentJourneyReducer} from '#/features/portfolio/insights/investmentJourneySlice';
import {userReducer} from '#/features/portfolio/user/userSlice';
import {udsReducer} from '#/features/portfolio/wealth/udsSlice';
import {wealthReducer} from '#/features/portfolio/wealth/wealthSlice';
import {documentDownloadReducer} from '#/features/profile/documentDownloadSlice';
import {notificationPreferencesReducer} from '#/features/profile/notificationPreferencesSlice';
import {passwordReducer} from '#/features/profile/passwordSlice';
import {profileSendOtpReducer} from '#/features/profile/profileSendOtpSlice';
import {referralReducer} from '#/features/profile/referralSlice';
import {signUpReducer} from '#/features/registration/slice';
import {statementsReducer} from '#/features/transactions/statementsSlice';
import {transactionsReducer} from '#/features/transactions/transactionsSlice';
import {filterSortReducer} from '#/features/wealth/slice';
import {withdrawMfReducer} from '#/features/withdraw/slice';
import {featureFlagsReducer} from '#/services/featureFlagsSlice';
import {nocoDbReducer} from '#/services/nocoDbSlice';
import {appStateReducer} from '#/state/appStateSlice';
import {contactUsReducer} from '#/state/contactUsSlice';
import {loaderReducer} from '#/state/loaderSlice';
import {changePerson} from '#/state/person';
import {bindStore} from '#/state/store';

const slices = combineReducers({
  diyReducer,
  assetAllocation: assetAllocationReducer,
  auth: authReducer,
  factSheet: factSheetReducer,
  investMf: investMfReducer,
  loader: loaderReducer,
  nocoDb: nocoDbReducer,
  otp: otpReducer,
  payment: paymentReducer,
  searchFund: searchFundReducer,
  survey: surveyReducer,
  upiPayment: upiPaymentReducer,
  user: userReducer,
  uds: udsReducer,
  withdrawMf: withdrawMfReducer,
  referral: referralReducer,
  statements: statementsReducer,
  realEstate: realEstateReducer,
  externalInvestment: externalInvestmentReducer,
  portfolioAudit: portfolioAuditReducer,
  notificationPreferences: notificationPreferencesReducer,
  profileSendOtp: profileSendOtpReducer,
  password: passwordReducer,
  mandate: mandateReducer,
  fixedDeposit: fixedDepositReducer,
  liability: liabilityReducer,
  goal: goalReducer,
  goalPlans: goalPlansReducer,
  financialVideoPlans: financialVideoPlansReducer,
  form: formReducer,
  govtScheme: govtSchemeReducer,
  notifications: notificationsReducer,
  signUp: signUpReducer,
  insurance: insuranceReducer,
  transactions: transactionsReducer,
  featureFlags: featureFlagsReducer,
  wealth: wealthReducer,
  moveInvestment: moveInvestmentReducer,
  appState: appStateReducer,
  eventSurvey: eventSurveyReducer,
  contactUs: contactUsReducer,
  whatIf: whatIfReducer,
  advisoryTab: advisoryTabReducer,
  ria: riaReducer,
  documentDownload: documentDownloadReducer,
  savingsAccount: savingsAccountReducer,
  investmentJourney: investmentJourneyReducer,
  filterSortReducer,
  watchlist: watchlistReducer,
});

/** The next person finds nothing of the one before, but what they typed to log in. */
const reducer = (state: Partial<RootState> | undefined, action: UnknownAction) =>
  slices(
    state && changePerson.match(action)
      ? {auth: state.auth, loader: state.loader, appState: state.appState}
      : state,
    action,
  );

/** Drops answers that the person before had asked for. */
const dropLateAnswers: Middleware = () => {
  const running = new Set<string>();
  const abandoned = new Set<string>();
  return next => action => {
    if (changePerson.match(action)) {
      for (const id of running) abandoned.add(id);
      running.clear();
    }
    const {requestId, requestStatus} = (action as {meta?: Record<string, string>}).meta ?? {};
    if (requestId && requestStatus === 'pending') running.add(requestId);
    else if (requestId) {
      running.delete(requestId);
      if (abandoned.delete(requestId)) return action;
    }
    return next(action);
  };
};

export const setupStore = (preloadedState: Partial<RootState> = {}) =>
  configureStore({
    reducer,
    preloadedState,
    middleware: standard => standard({serializableCheck: false}).concat(dropLateAnswers),
  });

export type RootState = ReturnType<typeof slices>;
export type AppStore = ReturnType<typeof setupStore>;

export const store = setupStore();
bindStore(store);
