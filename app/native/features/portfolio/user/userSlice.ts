import {
  createSlice,
  isFulfilled,
  isPending,
  isRejected,
  type PayloadAction,
  type Reducer,
} from '@reduxjs/toolkit';
import {
  ADVISORY_FEE_MODE,
  AgreementStatus,
  ASSISTED_SERVICE_CHANNEL,
  DISTRIBUTION_FEE_MODE,
  EMAIL,
  INSTRUCTION_DRAFT,
  MOBILE_NUMBER,
  OFFERING_DRAFT,
} from '#/domain/accountConstants';
import {isSameId} from '#/domain/ids';
import {
  exchangeOf,
  filterArchivedMember,
  getMaskedBankAccountNumber,
  getUserDataType,
} from '#/domain/members';
import {type RequestFailure, reasonOf} from '#/services/requestThunk';
import type {UserSyncDetails} from '../api';
import {processFinancialVideoAndListData} from './planVideos';
import {
  callCloneMember,
  callCloneMemberV2,
  callInvestmentAccountDetails,
  callMeJson,
  callMemberDetails,
  callRmCustomerLink,
  callUserActionItems,
  callUserDetails,
  callUserSync,
  checkForPassword,
  generateFinancialPlanVideo,
  getAdvisoryAgreementDetails,
  getAdvisoryAgreementStatus,
  getFeatureKeys,
  getMemberResponse,
  updateFinancialPlanProperties,
  updateUserData,
  updateUserDetails,
  updateUserProperties,
} from './userActions';
import type {
  ActionItem,
  BankAccount,
  ChecklistItem,
  Contact,
  FeatureKeys,
  FinancialData,
  Member,
  MemberDetails,
  MeRecord,
  OfferingTemplate,
  PlanVideo,
  ProductAccount,
  StoredAccountDetails,
  UserDataEntry,
  UserDetails,
  UserOffering,
} from './userRecords';

const OTP_NOT_VERIFIED = "We were unable to verify your OTP. Please try again by clicking 'Resend OTP'.";

type UserState = {
  /** One flag for all loads that somebody waits for: the first one that ends sets it to false. */
  isLoading: boolean;
  isFinancialDataUpdated: boolean;
  isUserUpdated: boolean;
  isProfileLoading: boolean;
  meJsonResponse: MeRecord | null;
  userDetailsResponse: UserDetails | null;
  contactDetails: Contact[] | null;
  phoneNumber: string | null;
  leadID: string;
  memberDetailsResponse: Record<string, MemberDetails> | null;
  productAccountDetailsResponse: Record<string, StoredAccountDetails>;
  selectedProductAccount: ProductAccount | null;
  providerName: string | null;
  selectedProductAccountId: string | null;
  isNseUser: boolean;
  isBseUser: boolean;
  isNSEorBSE: boolean;
  isAdvisory: boolean;
  isAssistedServiceChannel: boolean;
  isDistribution: boolean;
  currentInvestorId: string | null;
  offerings: OfferingTemplate[] | null;
  bankAccountsLink: string;
  userOfferings: UserOffering[] | null;
  userData: UserDataEntry[] | null;
  financial_data: FinancialData | null;
  offeringDraft: Record<string, unknown>;
  instructionDraft: Record<string, unknown>;
  userInvestedPlans: unknown;
  /** Empty before the first profile, absent when the member is gone from it. */
  activeMember: Partial<Member> | undefined;
  /** The primary member. */
  memberDetails: Member | null;
  emailContact: Contact | null;
  mobileContact: Contact | null;
  hasCredentials: boolean;
  hasApiError: boolean;
  userUpdateToastMessage: string;
  userUpdateErrorMessage: string;
  userAppLockSetting: boolean;
  bankAccountNumber: string;
  /** The approved bank account of the account that was loaded last. */
  approvedBankAccount: BankAccount | undefined;
  memberIdResponse: Partial<MemberDetails>;
  registrationStatus: string;
  selectedProductAccountMemberId: string;
  isFamilyMember: boolean;
  /** The to-dos, or the failure if none have ever come. */
  userActionItems: ActionItem[] | RequestFailure;
  userWealthCheckList: ChecklistItem[];
  isProductAccountApiFailed: boolean;
  featureKeysData: FeatureKeys | null;
  hasGeneratedVideoInCurrentFlowSession: boolean;
  videosList: PlanVideo[];
  isVideoGenerated: boolean;
  userSyncDetails: UserSyncDetails;
  rmCustomerLink: string | null;
};

/** What `invalidate` forgets. */
const forgotten = {
  meJsonResponse: null,
  userDetailsResponse: null,
  contactDetails: null,
  phoneNumber: null,
  memberDetailsResponse: null,
  productAccountDetailsResponse: {},
  selectedProductAccount: null,
  providerName: null,
  selectedProductAccountId: null,
  isNseUser: false,
  isBseUser: false,
  isNSEorBSE: false,
  isAdvisory: false,
  isAssistedServiceChannel: false,
  isDistribution: false,
  currentInvestorId: null,
  offerings: null,
  bankAccountsLink: '',
  userOfferings: null,
  userData: null,
  offeringDraft: {},
  instructionDraft: {},
  memberDetails: null,
  emailContact: null,
  mobileContact: null,
  hasApiError: false,
  userUpdateToastMessage: '',
  userUpdateErrorMessage: '',
  userAppLockSetting: false,
  bankAccountNumber: '',
  registrationStatus: '',
  selectedProductAccountMemberId: '',
  isFamilyMember: false,
  featureKeysData: null,
  hasGeneratedVideoInCurrentFlowSession: false,
  videosList: [],
  isVideoGenerated: false,
  userSyncDetails: {},
  rmCustomerLink: null,
} satisfies Partial<UserState>;

const initialState: UserState = {
  ...forgotten,
  isLoading: false,
  isFinancialDataUpdated: false,
  isUserUpdated: false,
  isProfileLoading: false,
  leadID: '',
  financial_data: null,
  userInvestedPlans: null,
  activeMember: {},
  hasCredentials: false,
  approvedBankAccount: {},
  memberIdResponse: {},
  userActionItems: {},
  userWealthCheckList: [],
  isProductAccountApiFailed: true,
  featureKeysData: {},
};

/** Actions that set and clear `isLoading`, beside what they store. */
const loads = [
  callMeJson,
  callUserDetails,
  callMemberDetails,
  callInvestmentAccountDetails,
  checkForPassword,
  callCloneMember,
  callCloneMemberV2,
  // `getAdvisoryAgreementStatus` has the same type, and is covered by this too.
  getAdvisoryAgreementDetails,
  updateFinancialPlanProperties,
  getMemberResponse,
  callUserSync,
  callRmCustomerLink,
  getFeatureKeys,
] as const;

const primaryContact = (contacts: Contact[], type: string) =>
  contacts.find(({is_primary, contact_type}) => is_primary && contact_type === type) ?? null;

/** Whether this id is the investor's own. Logins are checked by the user's id, which isn't the account's. */
export const isOwnId = (
  {userDetailsResponse, leadID}: Pick<UserState, 'userDetailsResponse' | 'leadID'>,
  id: string | undefined,
) => isSameId(id, userDetailsResponse?.id) || isSameId(id, leadID);

const slice = createSlice({
  name: 'user',
  initialState,
  reducers: {
    invalidate: state => ({...state, ...forgotten}),
    setLoading(state, {payload}: PayloadAction<boolean>) {
      state.isLoading = payload;
    },
    setUserWealthChecklist(state, {payload}: PayloadAction<ChecklistItem[]>) {
      state.userWealthCheckList = payload;
    },
    /** The details of the chosen account stay until another one is chosen, even if the accounts are loaded anew. */
    setSelectedProductAccount(state, {payload}: PayloadAction<Partial<ProductAccount> | null | undefined>) {
      const {id, member_id, registration_status} = payload ?? {};
      state.selectedProductAccount = (payload as ProductAccount | undefined) ?? null;
      state.selectedProductAccountId = id ?? null;
      Object.assign(state, exchangeOf(payload));
      state.currentInvestorId = member_id ?? null;
      state.registrationStatus = registration_status ?? '';
    },
    setInvestedPlans(state, {payload}: PayloadAction<unknown>) {
      state.userInvestedPlans = payload;
    },
    setActiveMember(state, {payload}: PayloadAction<Member>) {
      state.activeMember = payload;
    },
    setProfileLoading(state, {payload}: PayloadAction<boolean>) {
      state.isProfileLoading = payload;
    },
    /** For a change whose answer was lost, once the profile shows that it was taken. */
    setUserUpdated(state) {
      state.isUserUpdated = true;
    },
    setUserUpdateToastMessage(state, {payload}: PayloadAction<string>) {
      state.userUpdateToastMessage = payload;
      if (!payload) state.hasApiError = false;
    },
    setUserAppLockSetting(state, {payload}: PayloadAction<boolean>) {
      state.userAppLockSetting = payload;
    },
    invalidateCurrentInvestor(state) {
      state.selectedProductAccount = null;
      state.currentInvestorId = '';
    },
    setIsFamilyMember(state, {payload}: PayloadAction<boolean>) {
      state.isFamilyMember = payload;
    },
    setFinancialDataUpdated(state, {payload}: PayloadAction<boolean>) {
      state.isFinancialDataUpdated = payload;
    },
    setProductAccountApiFailed(state, {payload}: PayloadAction<boolean>) {
      state.isProductAccountApiFailed = payload;
    },
    invalidateProductAccountDetailsResponse(state) {
      state.productAccountDetailsResponse = {};
    },
    setHasGeneratedVideoInCurrentFlowSession(state, {payload}: PayloadAction<boolean>) {
      state.hasGeneratedVideoInCurrentFlowSession = payload;
    },
  },
  extraReducers: builder => {
    builder.addCase(callMeJson.fulfilled, (state, {payload}) => {
      const {offering_data, user_offerings, user_data, financial_data} = payload;
      state.meJsonResponse = payload;
      state.offerings = offering_data ?? null;
      state.userOfferings = user_offerings ?? null;
      state.userData = user_data?.data ?? null;
      const videos = processFinancialVideoAndListData(financial_data);
      state.hasGeneratedVideoInCurrentFlowSession = videos.setHasGeneratedVideoFlagTo;
      state.videosList = videos.newVideosList;
      if (!state.userData) return;
      const offeringDraft = getUserDataType(state.userData, OFFERING_DRAFT);
      if (offeringDraft) state.offeringDraft = offeringDraft.data ?? {};
      state.instructionDraft = getUserDataType(state.userData, INSTRUCTION_DRAFT)?.data ?? {};
    });

    builder.addCase(callUserDetails.fulfilled, (state, {payload: {data, preferences}}) => {
      const contacts = data.contacts ?? [];
      // The service gives the preferences beside the profile or inside it.
      const user = filterArchivedMember({...data, preferences: data.preferences ?? preferences});
      const members = user.members ?? [];
      const activeId = state.activeMember?.id;
      state.userDetailsResponse = user;
      state.contactDetails = contacts;
      state.leadID = data.lead_id;
      state.memberDetails = members.find(({is_primary}) => is_primary) ?? null;
      state.emailContact = primaryContact(contacts, EMAIL);
      state.mobileContact = primaryContact(contacts, MOBILE_NUMBER);
      state.phoneNumber = state.mobileContact?.communication_id || null;
      state.activeMember = activeId ? members.find(({id}) => id === activeId) : members[0];
      state.isAdvisory = data.subscription?.fee_mode === ADVISORY_FEE_MODE;
      state.isDistribution = data.subscription?.fee_mode === DISTRIBUTION_FEE_MODE;
      state.isAssistedServiceChannel = data.subscription?.service_channel === ASSISTED_SERVICE_CHANNEL;
    });

    // Whoever has signed isn't asked to sign again, even if the profile isn't loaded anew.
    builder.addCase(getAdvisoryAgreementStatus.fulfilled, (state, {payload}) => {
      for (const {member_id, status, signed_at} of payload.data) {
        const member = state.userDetailsResponse?.members?.find(({id}) => id === member_id);
        if (member && signed_at && status === AgreementStatus.signed)
          member.advisory_agreement_signed_at ??= signed_at;
      }
    });

    builder.addCase(callMemberDetails.fulfilled, (state, {payload: {data}}) => {
      state.memberDetailsResponse = {...state.memberDetailsResponse, [data.id]: data};
    });
    builder.addCase(getMemberResponse.fulfilled, (state, {payload: {data}}) => {
      state.memberIdResponse = data;
    });

    builder.addCase(callInvestmentAccountDetails.pending, state => {
      state.isProductAccountApiFailed = true;
    });
    builder.addCase(callInvestmentAccountDetails.fulfilled, (state, {payload: {data}}) => {
      const approved = data.bank_accounts?.find(({status}) => status === 'approved');
      state.approvedBankAccount = approved;
      state.productAccountDetailsResponse[data.id] = {
        ...data,
        maskedAccountNumber: getMaskedBankAccountNumber(approved),
        bankName: approved?.bank_name ?? '',
      };
      state.isProductAccountApiFailed = false;
    });

    builder.addCase(checkForPassword.fulfilled, (state, {payload: {data}}) => {
      // The contact that was asked about may be somebody else's.
      const own = data.find(({id}) => isOwnId(state, id));
      if (own) state.hasCredentials = own.attributes?.has_credential ?? false;
    });

    builder.addCase(updateUserDetails.pending, state => {
      state.hasApiError = false;
      state.isProfileLoading = true;
      state.userUpdateErrorMessage = '';
    });
    builder.addCase(updateUserDetails.fulfilled, state => {
      state.isUserUpdated = true;
      state.isProfileLoading = false;
      state.hasApiError = false;
      state.userUpdateErrorMessage = '';
    });
    builder.addCase(updateUserDetails.rejected, (state, {payload}) => {
      state.isProfileLoading = false;
      const status = payload?.status;
      if (status !== 422 && status !== 500 && status !== 400) return;
      state.hasApiError = true;
      state.userUpdateErrorMessage = status === 500 ? OTP_NOT_VERIFIED : reasonOf(payload);
    });

    builder.addCase(updateUserProperties.fulfilled, (state, {payload}) => {
      if (state.meJsonResponse?.user_data) state.meJsonResponse.user_data.data = payload;
    });
    builder.addCase(updateUserData.fulfilled, (state, {payload}) => {
      if (state.meJsonResponse)
        state.meJsonResponse.user_data = {...state.meJsonResponse.user_data, data: payload};
      state.userData = payload;
    });
    builder.addCase(updateFinancialPlanProperties.fulfilled, (state, {payload}) => {
      // The saved plan has no video yet.
      state.hasGeneratedVideoInCurrentFlowSession = false;
      if (state.meJsonResponse) state.meJsonResponse.financial_data = payload || {};
      state.isFinancialDataUpdated = true;
    });

    builder.addCase(callUserSync.fulfilled, (state, {payload: {data}}) => {
      state.userSyncDetails = data.attributes;
    });
    builder.addCase(callRmCustomerLink.fulfilled, (state, {payload: {data}}) => {
      state.rmCustomerLink = data.link;
    });
    builder.addCase(callUserActionItems.fulfilled, (state, {payload}) => {
      state.userActionItems = payload;
    });
    builder.addCase(callUserActionItems.rejected, (state, {payload = {}}) => {
      // A failure says nothing about the to-dos that are known.
      if (!Array.isArray(state.userActionItems)) state.userActionItems = payload;
    });
    builder.addCase(getFeatureKeys.fulfilled, (state, {payload: {data}}) => {
      state.featureKeysData = data;
    });

    builder.addCase(generateFinancialPlanVideo.pending, state => {
      state.isVideoGenerated = false;
    });
    builder.addCase(generateFinancialPlanVideo.rejected, state => {
      state.isVideoGenerated = false;
    });
    builder.addCase(generateFinancialPlanVideo.fulfilled, (state, {payload: {response}}) => {
      state.hasGeneratedVideoInCurrentFlowSession = true;
      const videos = response.data?.data?.videos_list;
      if (!videos) return;
      state.videosList = videos;
      state.isVideoGenerated = true;
    });

    builder.addMatcher(isPending(...loads), (state, {meta}) => {
      // It covers screens, and nobody waits for a quiet load.
      if (!meta.isQuiet) state.isLoading = true;
    });
    builder.addMatcher(isFulfilled(...loads), state => {
      state.isLoading = false;
    });
    builder.addMatcher(isRejected(...loads), state => {
      state.isLoading = false;
    });
  },
});

export const userActions = slice.actions;
export const userReducer: Reducer<UserState> = slice.reducer;
