import {createSlice, isAnyOf, type PayloadAction} from '@reduxjs/toolkit';
import {createAnswerThunk, holdsList, holdsRecord} from '#/services/requestThunk';
import {setterOf} from '#/state/setterOf';
import {
  kycStatus,
  registrationPickList,
  rmCustomerRegistrationDetails,
  updateRegistrationDetails,
} from './api';
import {ADD_INVESTOR_CONTEXT, INITIAL_RETRY_COUNT, KIND, RESUME_CONTEXT} from './constants';
import {
  type InitialRoute,
  type KycLookup,
  type NomineeEntry,
  type PickedFile,
  type PickListGroup,
  type RegistrationErrors,
  type RegistrationRecord,
  type RegistrationUpdateRequest,
  recordIn,
  type TaxResidencyEntry,
} from './records';

export const callPickList = createAnswerThunk('registration/pickList', registrationPickList, ({data}) =>
  Array.isArray(data.items),
);
/** The one write of registration, which screens all over the app use. */
export const callUpdateRegistrationDetails = createAnswerThunk(
  'registration/updateRegistrationDetails',
  updateRegistrationDetails,
  holdsList,
);
const callRmCustomerRegistrationDetails = createAnswerThunk(
  'registration/rmCustomerRegistrationDetails',
  (request: {data: RegistrationUpdateRequest; lead_id: string; auth_user_id: string}) =>
    rmCustomerRegistrationDetails(request.data, request.lead_id, request.auth_user_id),
  holdsList,
);
export const callKycStatus = createAnswerThunk('registration/kycStatus', kycStatus, holdsRecord);

type FatcaOption = 'isPoliticallyExposed' | 'isRelatedToPoliticallyExposed' | 'isGettingIncomeOutsideIndia';

/** What a registration collects; the next one begins without it. */
const ofOneRegistration = {
  isKycStatusLoading: false,
  /** Whom it is about. Empty for somebody new, until the service has added them. */
  memberId: '',
  /** The writes that were sent since it began; an answer to any other comes too late. */
  writes: [] as string[],
  /** The last answer about that member: all their records. */
  registrationResponse: [] as RegistrationRecord[],
  registrationErrors: {} as RegistrationErrors,
  searchKey: '',
  taxResidency: [] as TaxResidencyEntry[],
  enabledFatcaOptions: {
    isPoliticallyExposed: false,
    isRelatedToPoliticallyExposed: false,
    isGettingIncomeOutsideIndia: false,
  } as Record<FatcaOption, boolean>,
  nomineeList: [] as NomineeEntry[],
  /** The list was changed since the service last took it. */
  areNomineesUnsaved: false,
  uploadedFile: {} as PickedFile,
  uploadedFileError: '',
  uploadedDobFile: {} as PickedFile,
  uploadedDobFileError: '',
  retryCount: INITIAL_RETRY_COUNT,
  isAccountCreated: false,
  isProfileCreated: false,
  isMinor: false,
  isSignupInProgress: false,
  signupState: '',
  currentStep: 0,
  bankAccountNumber: '',
  isMandateCreated: false,
};

type Write = RegistrationUpdateRequest | {data: RegistrationUpdateRequest; lead_id: string};

/** Whether the answer to this write tells whom the registration is about, if that isn't known yet. */
const tellsMember = (write: Write) => {
  const {context} = 'lead_id' in write ? write.data : write;
  return context === ADD_INVESTOR_CONTEXT || context === RESUME_CONTEXT;
};

const initialState = {
  ...ofOneRegistration,
  filterPicklist: [] as PickListGroup[],
  /** Whether the lists are on their way, or the last load of them has failed. */
  pickListLoad: '' as '' | 'waits' | 'failed',
  isLoading: false,
  kycStatusResponse: undefined as KycLookup | undefined,
  initialRoute: {} as InitialRoute,
  isMobilePresentAlready: false,
  isEmailPresentAlready: false,
  isMobileContactSelected: false,
  isEmailContactSelected: false,
  onboardingRoute: '',
  userName: '',
  nomineeNavigationState: '',
  previousNavigationState: '',
  nomineeErrorState: [] as unknown[],
  mandateParams: {investorId: '', productAccountId: '', flow: ''},
  hypervergeCallback: {
    hypervergeCallbackStatus: '',
    shouldHypervergeDeclineModalOpen: false,
    failureReason: '',
  },
  hypervergeUserData: {
    dob: '',
    email: '',
    memberId: '',
    panNumber: '',
    name: '',
    skipSdkInit: false,
  },
};

type SignUpState = typeof initialState;

/** An action that does no more than keep its payload. */
const keep = setterOf<SignUpState>();

const slice = createSlice({
  name: 'registration',
  initialState,
  reducers: {
    invalidate: state => ({...state, ...ofOneRegistration}),
    restoreLists: (
      state,
      {
        payload,
      }: PayloadAction<
        Pick<SignUpState, 'nomineeList' | 'areNomineesUnsaved' | 'taxResidency' | 'enabledFatcaOptions'>
      >,
    ) => ({...state, ...payload}),

    setMemberId: keep('memberId'),
    setLoading: keep('isLoading'),
    setRetryCount: keep('retryCount'),
    setInitialRoute: keep('initialRoute'),
    setIsAccountCreated: keep('isAccountCreated'),
    setIsProfileCreated: keep('isProfileCreated'),
    setMobilePresentAlready: keep('isMobilePresentAlready'),
    setEmailPresentAlready: keep('isEmailPresentAlready'),
    setMobileContactSelected: keep('isMobileContactSelected'),
    setEmailContactSelected: keep('isEmailContactSelected'),
    setIsMinor: keep('isMinor'),
    setIsSignupInProgress: keep('isSignupInProgress'),
    setIsMandateCreated: keep('isMandateCreated'),
    setSignupState: keep('signupState'),
    setOnboardingRoute: keep('onboardingRoute'),
    setBankAccountNumber: keep('bankAccountNumber'),
    setUserName: keep('userName'),
    setNomineeNavigationState: keep('nomineeNavigationState'),
    setPreviousNavigationState: keep('previousNavigationState'),
    setCurrentStep: keep('currentStep'),
    setNomineeErrorState: keep('nomineeErrorState'),

    setTaxResidency(state, {payload}: PayloadAction<TaxResidencyEntry>) {
      state.taxResidency.push(payload);
    },
    setTaxResidencyList: keep('taxResidency'),
    updateTaxResident(
      state,
      {payload}: PayloadAction<{indexToBeUpdated: number; updatedTaxResidency: TaxResidencyEntry}>,
    ) {
      state.taxResidency[payload.indexToBeUpdated] = payload.updatedTaxResidency;
    },
    deleteTaxResident(state, {payload}: PayloadAction<number>) {
      state.taxResidency.splice(payload, 1);
    },
    toggleFatcaOptions(state, {payload: {key, value}}: PayloadAction<{key: FatcaOption; value?: boolean}>) {
      const options = state.enabledFatcaOptions;
      options[key] = Boolean(value);
      if (value && key === 'isPoliticallyExposed') options.isRelatedToPoliticallyExposed = false;
      if (value && key === 'isRelatedToPoliticallyExposed') options.isPoliticallyExposed = false;
      if (!value && key === 'isGettingIncomeOutsideIndia') state.taxResidency = [];
    },

    setAreNomineesUnsaved: keep('areNomineesUnsaved'),
    pushNomineeDetails(state, {payload}: PayloadAction<NomineeEntry>) {
      state.nomineeList.push(payload);
      state.areNomineesUnsaved = true;
    },
    setNomineeDetails(state, {payload}: PayloadAction<NomineeEntry[]>) {
      state.nomineeList = payload.map(nominee => ({
        ...nominee,
        fullName: nominee.fullName?.trimEnd(),
        guardianName: nominee.guardianName?.trimEnd(),
      }));
      state.areNomineesUnsaved = true;
    },
    updateNomineeDetails(
      state,
      {payload}: PayloadAction<{indexToBeUpdated: number; updatedNomineeDetails: NomineeEntry}>,
    ) {
      state.nomineeList[payload.indexToBeUpdated] = payload.updatedNomineeDetails;
      state.areNomineesUnsaved = true;
    },
    setNomineePercentageAllocation(state, {payload}: PayloadAction<number[]>) {
      for (const [index, nominee] of state.nomineeList.entries())
        nominee.percentageAllocation = payload[index];
    },

    handleFileChange(state, {payload}: PayloadAction<PickedFile>) {
      state.uploadedFile = payload;
      state.uploadedFileError = '';
    },
    handleFileUploadError: keep('uploadedFileError'),
    handleDobFileChange(state, {payload}: PayloadAction<PickedFile>) {
      state.uploadedDobFile = payload;
      state.uploadedDobFileError = '';
    },
    handleDobFileUploadError: keep('uploadedDobFileError'),
    resetUploadedDocument(state) {
      state.uploadedFile = {};
    },

    setMandateParams(state, {payload}: PayloadAction<Partial<SignUpState['mandateParams']>>) {
      Object.assign(state.mandateParams, payload);
    },
    setHypervergeCallbackStatus(
      {hypervergeCallback},
      {payload}: PayloadAction<Partial<SignUpState['hypervergeCallback']>>,
    ) {
      // An answer without a reason doesn't take back the one given before.
      const {failureReason} = hypervergeCallback;
      Object.assign(hypervergeCallback, payload, {failureReason: payload.failureReason || failureReason});
    },
    /** The navigator with which the vendor's screens were opened stays outside the store, which holds data only. */
    setHypervergeUserData(
      state,
      {payload}: PayloadAction<Partial<Omit<SignUpState['hypervergeUserData'], 'skipSdkInit'>>>,
    ) {
      const {dob = '', email = '', memberId = '', panNumber = '', name = ''} = payload;
      Object.assign(state.hypervergeUserData, {dob, email, memberId, panNumber, name});
    },
    setSkipHypervergeSdkInit(state, {payload}: PayloadAction<boolean>) {
      state.hypervergeUserData.skipSdkInit = payload;
    },
  },
  extraReducers: builder =>
    builder
      .addCase(callPickList.pending, state => {
        state.pickListLoad = 'waits';
      })
      .addCase(callPickList.fulfilled, (state, {payload}) => {
        state.pickListLoad = '';
        state.filterPicklist = (payload?.data?.items ?? []).map(({kind, items}) => ({kind, value: items}));
      })
      .addCase(callPickList.rejected, state => {
        state.pickListLoad = 'failed';
      })
      .addCase(callKycStatus.pending, state => {
        state.isKycStatusLoading = true;
      })
      .addCase(callKycStatus.fulfilled, (state, {payload}) => {
        state.kycStatusResponse = payload.data;
        state.isKycStatusLoading = false;
      })
      .addCase(callKycStatus.rejected, state => {
        state.isKycStatusLoading = false;
      })
      .addMatcher(
        isAnyOf(callUpdateRegistrationDetails.fulfilled, callRmCustomerRegistrationDetails.fulfilled),
        (state, {payload, meta}) => {
          // Screens all over the app write, about any member: only answers to this registration's writes, about its own
          // member, are kept.
          if (!state.writes.includes(meta.requestId)) return;
          const id = recordIn(payload.data, KIND.MEMBER)?.id ?? '';
          if (!state.memberId && tellsMember(meta.arg)) state.memberId = id;
          if (id && id === state.memberId) state.registrationResponse = payload.data;
        },
      )
      .addMatcher(
        isAnyOf(callUpdateRegistrationDetails.rejected, callRmCustomerRegistrationDetails.rejected),
        (state, {payload}) => {
          state.registrationErrors = payload?.data ?? {};
        },
      )
      .addMatcher(
        isAnyOf(callUpdateRegistrationDetails.pending, callRmCustomerRegistrationDetails.pending),
        (state, {meta}) => {
          state.writes.push(meta.requestId);
        },
      )
      .addMatcher(
        isAnyOf(
          callPickList.pending,
          callUpdateRegistrationDetails.pending,
          callRmCustomerRegistrationDetails.pending,
        ),
        state => {
          state.isLoading = true;
        },
      )
      .addMatcher(
        isAnyOf(
          callPickList.fulfilled,
          callPickList.rejected,
          callUpdateRegistrationDetails.fulfilled,
          callUpdateRegistrationDetails.rejected,
          callRmCustomerRegistrationDetails.fulfilled,
          callRmCustomerRegistrationDetails.rejected,
        ),
        state => {
          state.isLoading = false;
        },
      ),
});

export const signUpActions = slice.actions;
export const signUpReducer = slice.reducer;
