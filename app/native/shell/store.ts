import {combineReducers, type UnknownAction} from '@reduxjs/toolkit';
import {advisoryTabReducer} from '#/features/advisory/advisoryTabSlice';
import {riaReducer} from '#/features/advisory/riaSlice';
import {portfolioAuditReducer} from '#/features/audit/slice';
import {authReducer} from '#/features/auth/slice';
import {notificationsReducer} from '#/features/engagement/inbox/notificationsSlice';
import {eventSurveyReducer} from '#/features/engagement/survey/eventSurveySlice';
import {surveyReducer} from '#/features/engagement/survey/surveySlice';
import {externalInvestmentReducer} from '#/features/external-assets/externalInvestmentSlice';
import {moveInvestmentReducer} from '#/features/external-assets/moving/slice';
import {factSheetReducer} from '#/features/fund-research/factSheetSlice';
import {searchFundReducer} from '#/features/fund-research/searchFundSlice';
import {watchlistReducer} from '#/features/fund-research/watchlistSlice';
import {diyReducer} from '#/features/funds/diySlice';
import {whatIfReducer} from '#/features/goals/what-if/whatIfSlice';
import {investMfReducer} from '#/features/invest/investMfSlice';
import {fixedDepositReducer} from '#/features/member-assets/deposits/slice';
import {insuranceReducer} from '#/features/member-assets/insurance/slice';
import {liabilityReducer} from '#/features/member-assets/loans/slice';
import {realEstateReducer} from '#/features/member-assets/property/slice';
import {savingsAccountReducer} from '#/features/member-assets/savingsAccountSlice';
import {govtSchemeReducer} from '#/features/member-assets/schemes/slice';
import {assetAllocationReducer} from '#/features/offerings/strategies/assetAllocationSlice';
import {mandateReducer} from '#/features/payments/mandate/slice';
import {otpReducer} from '#/features/payments/otpSlice';
import {paymentReducer} from '#/features/payments/paymentSlice';
import {upiPaymentReducer} from '#/features/payments/upi/slice';
import {financialVideoPlansReducer} from '#/features/planner/financialVideoPlansSlice';
import {formReducer} from '#/features/planner/formSlice';
import {goalPlansReducer} from '#/features/planner/goalPlansSlice';
import {goalReducer} from '#/features/planner/goalSlice';
import {investmentJourneyReducer} from '#/features/portfolio/insights/investmentJourneySlice';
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
import {contactUsReducer} from '#/state/contactUsSlice';
import {changePerson} from '#/state/person';
import {createStore, startSlices, startStore} from './startStore';

const slices = combineReducers({
  ...startSlices,
  diyReducer,
  assetAllocation: assetAllocationReducer,
  auth: authReducer,
  factSheet: factSheetReducer,
  investMf: investMfReducer,
  otp: otpReducer,
  payment: paymentReducer,
  searchFund: searchFundReducer,
  survey: surveyReducer,
  upiPayment: upiPaymentReducer,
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
  wealth: wealthReducer,
  moveInvestment: moveInvestmentReducer,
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

/** When another person logs in, everything is dropped but the login's own fields, the loader and the app's state. */
const reducer = (state: Partial<RootState> | undefined, action: UnknownAction) =>
  slices(
    state && changePerson.match(action)
      ? {auth: state.auth, loader: state.loader, appState: state.appState}
      : state,
    action,
  );

export const setupStore = (preloadedState: Partial<RootState> = {}) => createStore(reducer, preloadedState);

export type RootState = ReturnType<typeof slices>;
export type AppStore = ReturnType<typeof setupStore>;

/** The start's store, which has all its slices from the moment that this module is loaded. */
export const store = startStore as unknown as AppStore;
store.replaceReducer(reducer);
