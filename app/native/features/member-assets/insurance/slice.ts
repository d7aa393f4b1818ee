import {createSlice, isAnyOf, type PayloadAction, type Reducer} from '@reduxjs/toolkit';
import {createAnswerThunk} from '#/services/requestThunk';
import {type Awaited, latestAnswers} from '#/services/wantedAnswers';
import {setterOf} from '#/state/setterOf';
import {getState} from '#/state/store';
import {
  customerQuery,
  followRecordRequests,
  initialRecordFlags,
  type RecordFlags,
  recordFlagReducers,
} from '../recordRequests';
import {
  addExternalInsurance,
  createInsuranceProfile,
  deleteExternalInsurance,
  getInsuranceProducts,
  getInsuranceProfile,
  getInsuranceProviders,
  updateExternalInsurance,
} from './api';
import type {InsuranceBody, InsuranceProduct, InsuranceProfiles, Insurer} from './records';

type InsurerChoice = {key: string; label: string; title?: string};

const emptyPolicy = {
  selectedInsuranceProvider: {key: '', label: ''} as InsurerChoice,
  /** The product's official number (UIN), or "others". */
  selectedProductId: '',
  lifeInsuranceType: '',
  lifeCoverAmount: '',
  policyStartDate: '',
  policyMaturityDate: '',
  isCriticalIllness: false,
  isAccidentalDisabilityRider: false,
  isAccidentalCoverageRider: false,
  policyFrequency: '',
  premiumDueDate: '',
  /** How many years the premiums are paid for. */
  paymentTenure: '',
  premiumAmount: '',
  isDueOnEndMonth: false,
  isTillMaturity: false,
  /** Whole years from start to maturity. */
  maxTenure: '',
};

const emptyInsured = {annualIncome: '', age: '18', dependents: '0', dependentIncome: '', lastUpdatedDate: ''};

/** The names of these fields in the profile. */
type Insured = Omit<typeof emptyInsured, 'annualIncome'> & {annual_income: string};
export type EpfFields = Insured & {activeContributor: string};
export type LifeInsuranceFields = Insured & typeof emptyPolicy;

export type InsuranceState = RecordFlags &
  typeof emptyInsured &
  typeof emptyPolicy & {
    /** "yes" or "no": whether the member is paying into the provident fund now. */
    activeContributor: string;
    /** The policy that the forms update; null for a new one. */
    insuranceId: string | null;
    insuranceProfile: InsuranceProfiles;
    currentStep: 'insurance_details' | 'premium_details';
    insuranceProviders: Insurer[];
    /** Null until they have come. */
    currentProductList: InsuranceProduct[] | null;
    /** The insurer whose products were requested last; null if they didn't come. */
    productListInsurerId: number | null;
    isEpfInsuranceAdded: boolean;
    awaited: Awaited;
  };

const initialState: InsuranceState = {
  ...initialRecordFlags,
  ...emptyInsured,
  ...emptyPolicy,
  activeContributor: '',
  insuranceId: null,
  insuranceProfile: {},
  currentStep: 'insurance_details',
  insuranceProviders: [],
  currentProductList: null,
  productListInsurerId: null,
  isEpfInsuranceAdded: false,
  awaited: {},
};

const activeMemberKey = (): string => `${getState().user.leadID}-${getState().user.activeMember?.id}`;

export const callGetInsuranceProvider = createAnswerThunk(
  'get/insuranceProvider',
  getInsuranceProviders,
  Array.isArray,
);
export const callGetInsuranceProduct = createAnswerThunk(
  'get/insuranceProduct',
  (insurerId: number) => getInsuranceProducts({filter: {insurer_id: [insurerId]}, from: 0, size: 1000}),
  body => Array.isArray(body.results ?? []),
);
export const callCreateProfile = createAnswerThunk('create/profile', createInsuranceProfile);
export const callGetProfile = createAnswerThunk(
  'get/profile',
  () =>
    getInsuranceProfile({
      customer_id: activeMemberKey(),
      product: 'insurance',
      provider: 'external_insurance',
    }),
  body => Array.isArray(body.data?.profiles ?? []),
);
export const callAddExternalInsurance = createAnswerThunk(
  'add/externalInsurance',
  ({data}: {data: InsuranceBody}) => addExternalInsurance({data, params: customerQuery()}),
);
export const callUpdateExternalInsurance = createAnswerThunk(
  'update/externalInsurance',
  (update: {insuranceId: string; data: InsuranceBody}) =>
    updateExternalInsurance({...update, params: customerQuery()}),
);
export const callDeleteExternalInsurance = createAnswerThunk(
  'delete/externalInsurance',
  (insuranceId: string) => deleteExternalInsurance({insuranceId, params: customerQuery()}),
);

const set = setterOf<InsuranceState>();
const noRecord = {...emptyInsured, insuranceId: null, isDeleted: false, isAddFailed: false};

const fill = <Fields extends Insured>(state: InsuranceState, {annual_income, ...fields}: Fields) => {
  Object.assign(state, fields, {annualIncome: annual_income});
};

const slice = createSlice({
  name: 'insurance',
  initialState,
  reducers: {
    ...recordFlagReducers,
    setAnnualIncome: set('annualIncome'),
    setAge: set('age'),
    setDependants: set('dependents'),
    setDependentIncome: set('dependentIncome'),
    setActiveContributor: set('activeContributor'),
    setInsuranceId: set('insuranceId'),
    setCurrentStep: set('currentStep'),
    setInsuranceProvider: set('selectedInsuranceProvider'),
    setSelectedProductId: set('selectedProductId'),
    setLifeInsuranceType: set('lifeInsuranceType'),
    setLifeCoverAmount: set('lifeCoverAmount'),
    setPolicyStartDate: set('policyStartDate'),
    setPolicyMaturityDate: set('policyMaturityDate'),
    setCriticalIllness: set('isCriticalIllness'),
    setAccidentalDisability: set('isAccidentalDisabilityRider'),
    setAccidentalCoverage: set('isAccidentalCoverageRider'),
    setPolicyFrequency: set('policyFrequency'),
    setPolicyDueDate: set('premiumDueDate'),
    setPolicyTenure: set('paymentTenure'),
    setPremiumAmount: set('premiumAmount'),
    setTillMaturity: set('isTillMaturity'),
    setDueOnEndMonth: set('isDueOnEndMonth'),
    setMaxTenure: set('maxTenure'),
    setIsEpfInsuranceAdded: set('isEpfInsuranceAdded'),
    updateEpfState: (state, {payload}: PayloadAction<EpfFields>) => fill(state, payload),
    updateLifeInsuranceState: (state, {payload}: PayloadAction<LifeInsuranceFields>) => fill(state, payload),
    invalidateEpf: state => ({...state, ...noRecord, activeContributor: ''}),
    invalidateLifeInsurance: (state): InsuranceState => ({
      ...state,
      ...noRecord,
      ...emptyPolicy,
      age: '0',
      currentStep: 'insurance_details',
      currentProductList: null,
      productListInsurerId: null,
    }),
  },
  extraReducers: builder => {
    builder.addCase(callGetInsuranceProvider.fulfilled, (state, {payload}) => {
      state.insuranceProviders = payload;
    });
    // Never offer one insurer's products for another, even if their answers come late.
    builder.addCase(callGetInsuranceProduct.pending, (state, {meta}) => {
      if (state.productListInsurerId !== meta.arg) state.currentProductList = null;
      state.productListInsurerId = meta.arg;
    });
    builder.addCase(callGetInsuranceProduct.fulfilled, (state, {payload, meta}) => {
      if (state.productListInsurerId === meta.arg) state.currentProductList = payload.results ?? [];
    });
    builder.addCase(callGetInsuranceProduct.rejected, (state, {meta}) => {
      if (state.productListInsurerId === meta.arg) state.productListInsurerId = null;
    });
    builder.addCase(callGetProfile.fulfilled, (state, {payload}) => {
      state.insuranceProfile = payload;
    });
    builder.addCase(callCreateProfile.pending, state => {
      state.isLoading = true;
    });
    followRecordRequests(
      builder,
      {
        add: callAddExternalInsurance,
        update: callUpdateExternalInsurance,
        remove: callDeleteExternalInsurance,
      },
      {loadsWhileSaving: true},
    );
    builder.addMatcher(isAnyOf(callCreateProfile.fulfilled, callCreateProfile.rejected), state => {
      state.isLoading = false;
    });
  },
});

export const insuranceActions = slice.actions;
// A late answer about another member must not fill this member's form.
export const insuranceReducer: Reducer<InsuranceState> = latestAnswers(slice.reducer, [callGetProfile]);
