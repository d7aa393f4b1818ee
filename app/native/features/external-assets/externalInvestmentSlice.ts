import {createSlice, isAnyOf, type PayloadAction, type Reducer} from '@reduxjs/toolkit';
import {HTTPStatusCodes} from '#/services/client';
import {createAnswerThunk, createRequestThunk, holdsRecord, reasonOf} from '#/services/requestThunk';
import {setterOf} from '#/state/setterOf';
import {getState} from '#/state/store';
import {
  accountStatementRequest,
  addCASEmailAccount,
  casRequest,
  casRequestOtp,
  clearCASAccount,
  createStockProfileStatus,
  createZerodhaAuthURL,
  getAccountStatementStatus,
  getCASStatementStatus,
  getPresignedUrl,
  getStockProfileStatus,
  unlinkZerodhaStockStatus,
  uploadCASFile,
} from './importing/api';
import {ADD_EMAIL, CAS_GENERATED, isMaskedPan, ZERODHA_PROVIDER_ID} from './importing/constants';
import {filterAndSortList} from './importing/filterAndSortList';
import type {
  BrokerLogin,
  CasRequestFields,
  CasType,
  MailAnswer,
  PickedHolding,
  SavedStockProfile,
  StatementAnswer,
  StatementFile,
  StatementList,
} from './importing/records';

const {SUCCESS, BAD_REQUEST} = HTTPStatusCodes;
const TOO_MANY_REQUESTS = 429;

/** By member id. */
type Notices = Record<string, boolean>;

type ExternalInvestmentState = {
  /** True while the list of statements loads. It also says how many imports are left. */
  isLoading: boolean;
  externalAccountData: ReturnType<typeof filterAndSortList> | null;
  /** The row that was tapped in a wealth list, for the instrument's summary. */
  externalInvestmentData: PickedHolding;

  uploadedFile: Partial<StatementFile>;
  uploadedFileError: string;
  uploadedFilePassword: string;
  uploadFileType: CasType | '';
  /** The password of the NSDL statement. */
  panNumber: string;
  /** The NSDL statement replaces an earlier one. */
  isCheckUpdate: boolean;

  currentStep: typeof ADD_EMAIL | typeof CAS_GENERATED;
  currentAddedEmail: MailAnswer | null;

  stockProfileData: {data?: {profiles?: SavedStockProfile[]}};
  zerodhaPathUrl: string | null;
  /** The broker's account is already linked, and is only read again. */
  isCheckUpdateOrLinkZerodha: boolean;

  /** The id of the latest request to MF Central. Answers to others are ignored. */
  awaitedCasRequest: string;
  /** While this is set, the one-time password is asked for. */
  casRequestOtpRef: string;
  casOtpError: string;
  casRequestError: string;
  errorCode: number;
  mfcentralCasAttemptsLeft: string | undefined;
  newPanNumber: string;
  communicationId: string;

  // Each of these opens a sheet on the page of its member, no matter when that page is opened.
  isLinkZerodhaSuccess: Notices;
  isMFAdded: Notices;
  isStocksAdded: Notices;
  isNewMemberAdded: Notices;
  /** Opens a sheet on any member's page. */
  isLinkPanEnabled: boolean;
};

const NO_UPLOAD = {
  uploadedFile: {},
  uploadedFileError: '',
  uploadedFilePassword: '',
  currentStep: ADD_EMAIL,
  currentAddedEmail: null,
} as const;

const NO_CAS_ERROR = {casOtpError: '', casRequestError: '', errorCode: SUCCESS};
const NO_CAS_REQUEST = {
  ...NO_CAS_ERROR,
  awaitedCasRequest: '',
  casRequestOtpRef: '',
  mfcentralCasAttemptsLeft: '',
};

const initialState: ExternalInvestmentState = {
  isLoading: false,
  ...NO_UPLOAD,
  ...NO_CAS_REQUEST,
  externalAccountData: null,
  externalInvestmentData: {},
  uploadFileType: '',
  panNumber: '',
  isCheckUpdate: false,
  stockProfileData: {},
  zerodhaPathUrl: '',
  isCheckUpdateOrLinkZerodha: false,
  newPanNumber: '',
  communicationId: '',
  isLinkZerodhaSuccess: {},
  isMFAdded: {},
  isStocksAdded: {},
  isNewMemberAdded: {},
  isLinkPanEnabled: false,
};

const activeMemberId = () => getState().user.activeMember?.id ?? '';
const holdsStatement = (body: StatementAnswer) => body.account_statement_request?.status;

export const getAccountStatement = createAnswerThunk<StatementList>(
  'externalInvestment/accountStatement',
  () => getAccountStatementStatus({customer_id: getState().user.leadID}),
  body => !!body && typeof body === 'object' && Array.isArray(body.details ?? []),
);

/** Resolves with the answer's body and status. */
export const clearCASAccountStatement = createRequestThunk(
  'externalInvestment/clearCASAccountStatement',
  clearCASAccount,
);

export const addCASEmail = createAnswerThunk(
  'externalInvestment/addCASEmail',
  addCASEmailAccount,
  body => body.cas_request,
);

export const getPresignUrl = createAnswerThunk(
  'externalInvestment/getPresignUrl',
  getPresignedUrl,
  body => body.presign_url?.upload_url,
);

export const putCASFile = createRequestThunk('externalInvestment/putCASFile', uploadCASFile);

export const getAccountRequest = createAnswerThunk(
  'externalInvestment/getAccountRequest',
  accountStatementRequest,
  holdsStatement,
);

export const refreshAccountRequest = createAnswerThunk(
  'externalInvestment/refreshAccountRequest',
  getCASStatementStatus,
  holdsStatement,
);

export const getStockProfiles = createAnswerThunk('externalInvestment/stockProfiles', getStockProfileStatus);

export const createStockProfiles = createAnswerThunk(
  'externalInvestment/createStockProfiles',
  createStockProfileStatus,
  ({data}) => data.profile?.id,
);

/** Unlinks the active member's broker account. */
export const deleteStockProfile = createRequestThunk('externalInvestment/unlinkZerodhaStock', () =>
  unlinkZerodhaStockStatus({
    customer_id: getState().user.leadID,
    investor_id: activeMemberId(),
    providerId: ZERODHA_PROVIDER_ID,
  }),
);

/** Lets MF Central send its one-time password. If the PAN is masked, the active member's id is sent instead. */
export const callCasRequest = createAnswerThunk(
  'externalInvestment/callCasRequest',
  ({pan_number, ...contact}: CasRequestFields) => {
    const investor = isMaskedPan(pan_number) ? {member_id: activeMemberId()} : {pan_number};
    return casRequest(
      {api_version: '3.0', data: {kind: 'CASRequest', ...investor, ...contact}},
      {handledErrorStatusCodes: [BAD_REQUEST, TOO_MANY_REQUESTS], dontReportToSentry: [TOO_MANY_REQUESTS]},
    );
  },
  ({data}) => data?.client_ref_no || data?.error,
);

export const callCasOtp = createAnswerThunk(
  'externalInvestment/callCasOtp',
  (confirmation: {otp: string; client_ref_no: string}) =>
    casRequestOtp(
      {api_version: '3.0', data: {kind: 'CASRequestOTP', ...confirmation}},
      {handledErrorStatusCodes: [BAD_REQUEST], dontReportToSentry: [BAD_REQUEST]},
    ),
  body => holdsRecord(body) && !body.data?.error,
);

const sets = setterOf<ExternalInvestmentState>();

type Notice = 'isLinkZerodhaSuccess' | 'isMFAdded' | 'isStocksAdded' | 'isNewMemberAdded';
const marks =
  (notice: Notice) =>
  (
    state: ExternalInvestmentState,
    {payload: {memberId, isDue}}: PayloadAction<{memberId: string; isDue: boolean}>,
  ) => {
    state[notice][memberId] = isDue;
  };

const slice = createSlice({
  name: 'externalInvestment',
  initialState,
  reducers: {
    setExternalInvestmentData: sets('externalInvestmentData'),

    setUploadedFile: sets('uploadedFile'),
    setUploadedFilePassword: sets('uploadedFilePassword'),
    setUploadedFileError: sets('uploadedFileError'),
    setUploadType: sets('uploadFileType'),
    setCheckUpload: sets('isCheckUpdate'),
    setCurrentStep: sets('currentStep'),
    clearUploadedFileData: state => void Object.assign(state, NO_UPLOAD),
    handleNsdlFileChange(state, {payload}: PayloadAction<StatementFile>) {
      state.uploadedFileError = '';
      state.uploadedFile = payload;
    },
    handlePanNumberChange: sets('panNumber'),
    resetUploadedNsdl(state) {
      state.uploadedFile = {};
      state.panNumber = '';
    },

    setZerodhaURL(state, {payload}: PayloadAction<BrokerLogin>) {
      state.zerodhaPathUrl = createZerodhaAuthURL(payload);
      state.isCheckUpdateOrLinkZerodha = false;
    },
    resetZerodhaURL(state) {
      state.zerodhaPathUrl = null;
    },
    setZerodhaURLForUpdate(state) {
      state.isCheckUpdateOrLinkZerodha = true;
    },

    invalidatedCasRef: state => void Object.assign(state, NO_CAS_REQUEST),
    resetCasError: state => void Object.assign(state, NO_CAS_ERROR),
    setNewPanNumber: sets('newPanNumber'),
    setCommunicationId: sets('communicationId'),

    setLinkZerodhaSuccessValue: marks('isLinkZerodhaSuccess'),
    setIsMFAdded: marks('isMFAdded'),
    setIsStocksAdded: marks('isStocksAdded'),
    setIsNewMemberAdded: marks('isNewMemberAdded'),
    setIsLinKPanEnabled: sets('isLinkPanEnabled'),
  },
  extraReducers: builder => {
    builder.addCase(getAccountStatement.fulfilled, (state, {payload}) => {
      state.externalAccountData = filterAndSortList(payload);
      state.mfcentralCasAttemptsLeft = payload.mfcentral_cas_attempts_left?.toString();
    });
    builder.addCase(addCASEmail.fulfilled, (state, {payload}) => {
      state.currentAddedEmail = payload;
      state.currentStep = CAS_GENERATED;
    });
    builder.addCase(getStockProfiles.fulfilled, (state, {payload}) => {
      state.stockProfileData = payload;
    });

    // Only the answer to the latest request counts. A late one would ask the next member for this member's one-time password.
    builder.addCase(callCasRequest.pending, (state, {meta}) => {
      Object.assign(state, NO_CAS_ERROR, {awaitedCasRequest: meta.requestId});
    });
    builder.addCase(callCasRequest.fulfilled, (state, {payload: {data}, meta}) => {
      if (state.awaitedCasRequest !== meta.requestId) return;
      if (data?.error?.code === BAD_REQUEST) state.errorCode = BAD_REQUEST;
      if (data?.error) state.casRequestError = reasonOf({data}, '');
      state.casRequestOtpRef = data?.client_ref_no ?? '';
    });
    builder.addCase(callCasRequest.rejected, (state, {payload, meta}) => {
      if (state.awaitedCasRequest === meta.requestId) state.casRequestError = reasonOf(payload, '');
    });
    // Only clear the request if it is still the same: another one may be waiting for its password by now.
    builder.addCase(callCasOtp.fulfilled, (state, {meta}) => {
      if (state.casRequestOtpRef === meta.arg.client_ref_no) Object.assign(state, NO_CAS_REQUEST);
    });
    builder.addCase(callCasOtp.rejected, (state, {payload, meta}) => {
      if (state.casRequestOtpRef === meta.arg.client_ref_no) state.casOtpError = reasonOf(payload, '');
    });

    builder.addCase(getAccountStatement.pending, state => {
      state.isLoading = true;
    });
    builder.addMatcher(isAnyOf(getAccountStatement.fulfilled, getAccountStatement.rejected), state => {
      state.isLoading = false;
    });
  },
});

export const externalInvestmentActions = slice.actions;
export const externalInvestmentReducer: Reducer<ExternalInvestmentState> = slice.reducer;
