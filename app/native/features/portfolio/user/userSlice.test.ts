import {setupStore} from '#/shell/store';
import {
  callInvestmentAccountDetails,
  callMeJson,
  callUserDetails,
  generateFinancialPlanVideo,
  updateFinancialPlanProperties,
  updateUserData,
  updateUserDetails,
} from './userActions';
import type {FinancialData, Member, ProductAccountDetails, UserDataEntry, UserDetails} from './userRecords';
import {isOwnId, userActions} from './userSlice';

const member = (id: string, rest: Partial<Member> = {}): Member => ({id, status: 'active', ...rest});
const mobile = {contact_type: 'mobile_number', communication_id: '9000000001', is_primary: true};
const email = {contact_type: 'email', communication_id: 'asha@example.com', is_primary: true};

const start = () => {
  const {dispatch, getState} = setupStore();
  return {
    dispatch,
    user: () => getState().user,
    profile: (profile: Partial<UserDetails>) =>
      dispatch(callUserDetails.fulfilled({data: {id: 'user', lead_id: 'lead', ...profile}}, '')),
    me: (user_data: UserDataEntry[] | undefined, financial_data?: FinancialData) =>
      dispatch(callMeJson.fulfilled({user_data: user_data && {data: user_data}, financial_data}, '')),
    account: (account: ProductAccountDetails) =>
      dispatch(callInvestmentAccountDetails.fulfilled({data: account}, '', account.id)),
  };
};

test('the profile tells who is reached where, and by which channel they are served', () => {
  const {user, profile} = start();
  profile({
    contacts: [{...mobile, communication_id: 'old', is_primary: false}, email, mobile],
    members: [member('ravi'), member('asha', {is_primary: true})],
    subscription: {fee_mode: 'distribution', service_channel: 'assisted'},
  });
  expect(user()).toMatchObject({
    leadID: 'lead',
    phoneNumber: '9000000001',
    mobileContact: mobile,
    emailContact: email,
    memberDetails: {id: 'asha'},
    activeMember: {id: 'ravi'},
    isDistribution: true,
    isAdvisory: false,
    isAssistedServiceChannel: true,
  });
  profile({});
  expect(user()).toMatchObject({phoneNumber: null, emailContact: null, isDistribution: false});
});

test.each([
  ['beside the profile', {}, {sms_subscription: true}],
  ['inside it', {preferences: {sms_subscription: true}}, undefined],
])('the preferences are found %s', (_place, inside, preferences) => {
  const {user, dispatch} = start();
  const data = {id: 'user', lead_id: 'lead', ...inside};
  dispatch(callUserDetails.fulfilled({data, preferences}, ''));
  expect(user().userDetailsResponse?.preferences).toEqual({sms_subscription: true});
});

test('the active member stays by their id, and is gone when they were archived', () => {
  const {user, profile, dispatch} = start();
  profile({members: [member('asha'), member('ravi')]});
  dispatch(userActions.setActiveMember(member('ravi')));
  profile({members: [member('asha'), member('ravi', {first_name: 'Ravi'})]});
  expect(user().activeMember).toEqual(member('ravi', {first_name: 'Ravi'}));
  profile({members: [member('asha'), member('ravi', {status: 'archived'})]});
  expect(user().activeMember).toBeUndefined();
  expect(user().userDetailsResponse?.members).toEqual([member('asha')]);
  dispatch(userActions.invalidate());
  profile({members: [member('asha', {status: 'archived', is_primary: true})]});
  expect(user()).toMatchObject({memberDetails: null, userDetailsResponse: {members: []}});
  expect(user().activeMember).toBe(undefined);
});

test.each([
  ['nse', true, false, true],
  ['wms_nse', true, false, true],
  ['bse', false, true, true],
  ['winsoft', false, false, false],
  [undefined, false, false, false],
])('an account with %s', (provider_name, isNseUser, isBseUser, isNSEorBSE) => {
  const {user, dispatch, profile} = start();
  const account = {id: 'account', member_id: 'asha', provider_name, registration_status: 'activated'};
  dispatch(userActions.setSelectedProductAccount(account));
  profile({members: []});
  const told = {isNseUser, isBseUser, isNSEorBSE, registrationStatus: 'activated'};
  expect(user()).toMatchObject({...told, selectedProductAccount: account, currentInvestorId: 'asha'});
  dispatch(userActions.invalidateCurrentInvestor());
  expect(user()).toMatchObject({...told, selectedProductAccount: null, currentInvestorId: ''});
  dispatch(userActions.setSelectedProductAccount(null));
  expect(user()).toMatchObject({isNSEorBSE: false, providerName: null, registrationStatus: ''});
});

test('accounts are kept beside each other, named by their approved bank account', () => {
  const {user, account} = start();
  const bank = {status: 'approved', bank_name: 'Ostrel Bank', masked_account_number: 'XXXXXX4321'};
  account({id: 'one', bank_accounts: [{...bank, status: 'rejected'}, bank]});
  expect(user().approvedBankAccount).toEqual(bank);
  account({id: 'two', bank_accounts: [{...bank, status: 'rejected'}]});
  account({id: 'three'});
  expect(user().productAccountDetailsResponse).toMatchObject({
    one: {maskedAccountNumber: 'Ostrel Bank 4321', bankName: 'Ostrel Bank'},
    two: {maskedAccountNumber: '', bankName: ''},
    three: {maskedAccountNumber: '', bankName: ''},
  });
  expect(user().approvedBankAccount).toBeUndefined();
});

test('an instruction draft is gone when the service has none, an offering draft stays', () => {
  const {user, me} = start();
  me([
    {type: 'offering_draft', data: {plan: 1}},
    {type: 'instruction_draft', data: {amount: 2}},
  ]);
  expect(user()).toMatchObject({offeringDraft: {plan: 1}, instructionDraft: {amount: 2}});
  me(undefined);
  expect(user()).toMatchObject({offeringDraft: {plan: 1}, instructionDraft: {amount: 2}, userData: null});
  me([]);
  expect(user()).toMatchObject({offeringDraft: {plan: 1}, instructionDraft: {}});
});

test.each<[FinancialData | undefined, boolean]>([
  [{video_link: 'https://video', video_status: 'pending'}, true],
  [{video_link: 'https://video', video_status: 'rejected'}, false],
  [{video_link: ' ', video_status: 'done'}, false],
  [{video_link: 'https://video'}, false],
  [undefined, false],
])('a plan with %j has a video: %s', (plan, hasVideo) => {
  const {user, me} = start();
  me([], plan && {...plan, videos_list: [{id: 1}]});
  expect(user().hasGeneratedVideoInCurrentFlowSession).toBe(hasVideo);
  expect(user().videosList).toEqual(plan ? [{id: 1}] : []);
});

test('what is written takes the place of what was read', () => {
  const {user, me, dispatch} = start();
  const entry = {type: 'user_properties', data: {milestone: 5}};
  const written = {type: 'user_properties' as const, data: {milestone: 5}};
  // Before the first load there is no record to put it into.
  dispatch(updateUserData.fulfilled([entry], '', written));
  expect(user()).toMatchObject({userData: [entry], meJsonResponse: null});
  me(undefined, {video_link: 'https://video', video_status: 'done'});
  dispatch(updateUserData.fulfilled([entry], '', written));
  expect(user().meJsonResponse?.user_data).toEqual({data: [entry]});

  const plan = {form_data: {age: 40}};
  dispatch(updateFinancialPlanProperties.fulfilled(plan, '', {property: 'financial_data', value: plan}));
  expect(user()).toMatchObject({
    meJsonResponse: {financial_data: plan},
    isFinancialDataUpdated: true,
    hasGeneratedVideoInCurrentFlowSession: false,
  });
  const response = {status: 200, data: {data: {videos_list: [{id: 2}]}}};
  dispatch(generateFinancialPlanVideo.fulfilled({response}, '', {}));
  expect(user()).toMatchObject({
    isVideoGenerated: true,
    hasGeneratedVideoInCurrentFlowSession: true,
    videosList: [{id: 2}],
  });
});

test('the investor’s own ids are known in either form, and a missing one is nobody’s', () => {
  const user = {userDetailsResponse: {id: 'user-1', lead_id: 'lead1'}, leadID: 'lead1'};
  expect(['USER1', 'lead-1', 'lead-2', '', undefined].map(id => isOwnId(user, id))).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
  expect(isOwnId({userDetailsResponse: null, leadID: ''}, '')).toBe(false);
});

const refusal = {error: {code: 422, errors: [{message: 'This number is taken'}]}};

test.each([
  [422, refusal, 'This number is taken'],
  [422, {}, 'Something went wrong'],
  [400, refusal, 'This number is taken'],
  [500, refusal, "We were unable to verify your OTP. Please try again by clicking 'Resend OTP'."],
  [503, refusal, ''],
  [undefined, undefined, ''],
])('a profile update refused with %s and %j says "%s"', (status, data, message) => {
  const {user, dispatch} = start();
  const update = {api_version: '1.0', method: 'users.put', lang: 'en', data: []};
  dispatch(updateUserDetails.pending('', update));
  expect(user().isProfileLoading).toBe(true);
  dispatch(updateUserDetails.rejected(null, '', update, {status, data}));
  expect(user()).toMatchObject({
    isProfileLoading: false,
    userUpdateErrorMessage: message,
    hasApiError: message !== '',
  });
});
