import {type INSTRUCTION_DRAFT, USER_PROPERTIES, type USER_PROPERTIES_KEY} from '#/domain/accountConstants';
import {isRefusal} from '#/services/client';
import {quietly} from '#/services/quietly';
import {
  createAnswerThunk,
  createRequestThunk,
  holdsList,
  holdsRecord,
  type RequestFailure,
} from '#/services/requestThunk';
import {dispatch, getState} from '#/state/store';
import {
  advisoryAgreementDetailsApi,
  advisoryAgreementStatusApi,
  checkUserHasCredentials,
  cloneMemberDetailsApi,
  cloneMemberDetailsApiV2,
  financialPlanVideoGenerateAPI,
  getFeatureKeysApi,
  investmentAccountDetailsApi,
  type MemberClone,
  memberDetailsApi,
  memberResponseApi,
  rmCustomerLinkApi,
  syncDeviceTokenApi,
  type UserUpdate,
  updateFinancialPlanPropertiesApi,
  updateUserDetailsApi,
  updateUserPropertiesApi,
  userActionItemsApi,
  userDetailsApi,
  userMeJsonApi,
  userSyncApi,
} from '../api';
import type {ActionItem, FinancialData} from './userRecords';

type PropertyKey = (typeof USER_PROPERTIES_KEY)[keyof typeof USER_PROPERTIES_KEY];

export const callMeJson = createAnswerThunk('user/meJson', userMeJsonApi, me =>
  Array.isArray(me.offering_data ?? me.user_offerings),
);
/** Rejected with status 404 when nobody has this login yet. */
export const callUserDetails = createAnswerThunk(
  'user/userDetails',
  userDetailsApi,
  ({data}) => data.lead_id,
);
export const callMemberDetails = createAnswerThunk(
  'user/memberDetails',
  memberDetailsApi,
  ({data}) => data.id,
);
export const getMemberResponse = createAnswerThunk(
  'user/memberIdResponse',
  memberResponseApi,
  ({data}) => data.id,
);
export const callInvestmentAccountDetails = createAnswerThunk(
  'user/investmentAccountDetails',
  investmentAccountDetailsApi,
  ({data}) => data.id,
);
export const checkForPassword = createAnswerThunk(
  'user/checkForPassword',
  checkUserHasCredentials,
  holdsList,
);
export const updateUserDetails = createAnswerThunk('users/updateDetails', (change: UserUpdate) =>
  updateUserDetailsApi(change).catch((failure: RequestFailure) => {
    // Without a refusal the change may stand, and the profile must not show the contact from before.
    if (!('error' in failure) && !isRefusal(failure.status)) quietly(() => dispatch(callUserDetails()));
    throw failure;
  }),
);
export const callCloneMember = createAnswerThunk('user/cloneMember', cloneMemberDetailsApi);
export const getAdvisoryAgreementDetails = createAnswerThunk(
  'user/advisoryAgreement',
  advisoryAgreementDetailsApi,
  holdsList,
);
export const getAdvisoryAgreementStatus = createAnswerThunk(
  'user/advisoryAgreement',
  advisoryAgreementStatusApi,
  holdsList,
);
export const getFeatureKeys = createAnswerThunk('user/feature', getFeatureKeysApi, holdsRecord);
export const syncDeviceToken = createAnswerThunk('user/syncDeviceToken', syncDeviceTokenApi);
export const callUserSync = createAnswerThunk('user/callUserSync', userSyncApi, ({data}) => data.attributes);
export const callRmCustomerLink = createAnswerThunk(
  'user/callRmCustomerLink',
  rmCustomerLinkApi,
  ({data}) => data.link,
);

/** Is fulfilled with the refusal when the service tells why the member can't be moved: it has `errors`. */
export const callCloneMemberV2 = createRequestThunk('user/cloneMemberv2', async (member: MemberClone) => {
  try {
    return (await cloneMemberDetailsApiV2(member)).data;
  } catch (failure) {
    const refusal = (failure as RequestFailure).data?.error;
    if (refusal?.code === 422) return refusal;
    throw failure;
  }
});

export const callUserActionItems = createRequestThunk(
  'user/userActionItems',
  async (query: {data: object}): Promise<ActionItem[]> =>
    (await userActionItemsApi(query)).data?.data?.actions ?? [],
);

const writeUserData = async (type: string, data: Record<string, unknown>) => {
  const entry = {type, schema_version: '1', data};
  const answer = await updateUserPropertiesApi({
    data: {user: {user_data: {data: [entry]}}},
    leadId: getState().user.leadID,
  });
  return answer.data;
};

export const updateUserProperties = createRequestThunk(
  'users/updateProperties',
  ({property, value}: {property: PropertyKey; value: unknown}) =>
    writeUserData(USER_PROPERTIES, {[property]: value}),
);

export const updateUserData = createRequestThunk(
  'users/updateUserData',
  ({type, data}: {type: typeof INSTRUCTION_DRAFT | typeof USER_PROPERTIES; data: Record<string, unknown>}) =>
    // Saved on the side: a failure must not replace the investment's screen by the error page.
    quietly(() => writeUserData(type, data)),
);

export const updateFinancialPlanProperties = createRequestThunk(
  'users/updateFinancialProperties',
  async ({property, value}: {property: PropertyKey; value: FinancialData}) => {
    const answer = await updateFinancialPlanPropertiesApi({
      data: {user: {[property]: value}},
      leadId: getState().user.leadID,
    });
    return answer.data;
  },
);

export const generateFinancialPlanVideo = createRequestThunk(
  'user/generateFinancialPlanVideo',
  async (body: object) => ({response: await financialPlanVideoGenerateAPI(body)}),
);
