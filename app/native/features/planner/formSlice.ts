/*
 * Collects the answers of the planning questionnaire, mostly with one plain setter for each field.
 * Two kinds of action do more: the setters made by setLast can also mark the questionnaire as
 * complete, and setKidsDetails depends on the number of kids stored before it.
 */
import {createSlice, type PayloadAction, type Reducer} from '@reduxjs/toolkit';
import {AppConfig, NATIVE_PLATFORM, WEB_PLATFORM} from '#/services/config';
import {setterOf} from '#/state/setterOf';
import type {Answer, Answers, OlderKid, YoungerKid} from './records';

/**
 * Serves both as the initial state and as the state after invalidateStore. The details of the kids
 * are missing here on purpose of the type: they are optional, and a reset removes them.
 */
export const BLANK_ANSWERS: Answers = {
  isAllDataUpdated: false,
  member: {name: '', dob: ''},
  retirement: {key: '', label: '', subLabel: ''},
  kidsCount: {},
  college: {},
  monthlyIncomeAfterTax: '',
  includeSpouseIncome: false,
  spouseIncomeAfterTax: '',
  otherAnnualIncome: '',
  monthlyExpense: '',
  oneTimeYearlyExpense: '',
  homeLoan: {amount: '', maturity: ''},
  carLoan: {amount: '', maturity: ''},
  otherLoans: {amount: '', maturity: ''},
  monthlySIP: '',
  externalMutualFund: '',
  externalStock: '',
  externalOtherProvidentFunds: '',
  externalRealEstate: '',
  externalFixedDeposits: '',
  bankSavings: '',
  includeRealEstate: {key: '0', label: 'No', sublabel: ''},
  currentStep: 1,
  totalSteps: 18,
  customGoalDetail: {
    goal: {amount: 0},
    title: '',
    total_future_goal_amount_on_goal_date: 0,
    total_shortfall_amount_on_goal_date: 0,
    investment_end_date: '',
    id: 0,
  },
  totalIncome: 0,
  totalExpense: 0,
  totalPortfolio: 0,
  addMoreInvestmentsClicked: false,
  addMoreIncomeClicked: false,
  addMoreExpenseClicked: false,
  maritalStatus: '',
  childCount: 0,
  healthInsurance: {whos_covering: [], whos_included: []},
};

const set = setterOf<Answers>();

/** The amount with which the questionnaire ends on that platform. */
const setLast =
  (field: 'externalRealEstate' | 'bankSavings', platform: string) =>
  (state: Answers, {payload}: PayloadAction<Answer>) => {
    state[field] = payload;
    // The amount itself is not checked, so even an empty one completes the form. On the web
    // externalRealEstate does this and bankSavings is merely stored; on the native platform it is
    // the other way round. On any other platform value neither sets the flag, and a later change
    // of an amount never clears it.
    if (AppConfig.PLATFORM_TYPE === platform) state.isAllDataUpdated = true;
  };

const slice = createSlice({
  name: 'form',
  initialState: BLANK_ANSWERS,
  reducers: {
    invalidateStore: () => BLANK_ANSWERS,
    setRetirement: set('retirement'),
    setkidsCount: set('kidsCount'),
    // One object is stored as the first kid whatever the count is. A pair is stored only if the
    // key of kidsCount equals 2, as a number or as text; otherwise it is ignored entirely. In a
    // blank form the key is undefined, which Number turns into NaN, so setkidsCount has to be
    // dispatched before a pair.
    setKidsDetails(state, {payload}: PayloadAction<OlderKid | [OlderKid, YoungerKid]>) {
      if (!Array.isArray(payload)) state.kidOneDetails = payload;
      else if (Number(state.kidsCount.key) === 2) [state.kidOneDetails, state.kidTwoDetails] = payload;
    },
    setCollege: set('college'),
    setMonthlyIncome: set('monthlyIncomeAfterTax'),
    setIncludeSpouseIncome: set('includeSpouseIncome'),
    setSpouseIncome: set('spouseIncomeAfterTax'),
    setOtherAnnualIncome: set('otherAnnualIncome'),
    setMonthlyExpense: set('monthlyExpense'),
    setOneTimeYearlyExpense: set('oneTimeYearlyExpense'),
    setHomeLoan: set('homeLoan'),
    setCarLoan: set('carLoan'),
    setOtherLoan: set('otherLoans'),
    setMonthlySIP: set('monthlySIP'),
    setExternalMutualFund: set('externalMutualFund'),
    setExternalStocks: set('externalStock'),
    setExternalOtherProvidentFunds: set('externalOtherProvidentFunds'),
    setExternalFixedDeposits: set('externalFixedDeposits'),
    setExternalRealEstateCheck: set('includeRealEstate'),
    setExternalRealEstateAmount: setLast('externalRealEstate', WEB_PLATFORM),
    setBankSavings: setLast('bankSavings', NATIVE_PLATFORM),
    setIsAllDataUpdated: set('isAllDataUpdated'),
    stepProgress: set('currentStep'),
    stepSkipProgress: set('totalSteps'),
    setCustomGoalDetails: set('customGoalDetail'),
    setMaritalStatus: set('maritalStatus'),
    setChildCount: set('childCount'),
    setHealthInsuranceDetails: set('healthInsurance'),
  },
});

export const formActions = slice.actions;
export const formReducer: Reducer<Answers> = slice.reducer;
