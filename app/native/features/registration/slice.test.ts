import {store} from '#/shell/store';
import * as api from './api';
import {NOMINEE_DOCUMENT_TYPE} from './constants';
import type {NomineeEntry} from './records';
import {callKycStatus, callPickList, callUpdateRegistrationDetails, signUpActions} from './slice';

jest.mock('./api');
const {registrationPickList, updateRegistrationDetails, kycStatus} = jest.mocked(api);

const {dispatch} = store;
const state = () => store.getState().signUp;
const request = {api_version: '1.0', data: []};
const member = {kind: 'member', id: 'm1'} as const;
const nominee = {fullName: ' Ravi ', guardianName: 'Asha\t', selectedDocumentType: NOMINEE_DOCUMENT_TYPE[0]};

beforeEach(() => {
  dispatch(signUpActions.invalidate());
  dispatch(signUpActions.setMemberId(member.id));
});

test('a refused write keeps the last good answer and everything typed', async () => {
  updateRegistrationDetails.mockResolvedValueOnce({data: {data: [member]}, status: 200});
  await dispatch(callUpdateRegistrationDetails(request));
  dispatch(signUpActions.setNomineeDetails([nominee as NomineeEntry]));
  dispatch(signUpActions.setTaxResidency({country: 'France', tpin: 'F1'}));

  const refusal = {error: {code: 422, errors: [{code: 'CM0001'}]}};
  updateRegistrationDetails.mockRejectedValueOnce({data: refusal, status: 422});
  const refused = dispatch(callUpdateRegistrationDetails(request));
  expect(state().isLoading).toBe(true);
  expect(await refused).toMatchObject({
    type: 'registration/updateRegistrationDetails/rejected',
    payload: {data: refusal, status: 422},
  });
  expect(state()).toMatchObject({
    isLoading: false,
    registrationResponse: [member],
    registrationErrors: refusal,
    nomineeList: [{fullName: ' Ravi', guardianName: 'Asha'}],
    taxResidency: [{country: 'France'}],
  });

  // No answer at all
  updateRegistrationDetails.mockRejectedValueOnce(new Error('Network Error'));
  await dispatch(callUpdateRegistrationDetails(request));
  expect(state()).toMatchObject({isLoading: false, registrationResponse: [member], registrationErrors: {}});
});

test('answers about other members, and late ones to an earlier registration, are ignored', async () => {
  const answers: ((...records: object[]) => void)[] = [];
  updateRegistrationDetails.mockImplementation(
    () => new Promise(resolve => answers.push((...data) => resolve({data: {data}, status: 200} as never))),
  );
  const write = (context?: string) => dispatch(callUpdateRegistrationDetails({...request, context}));
  const investor = {kind: 'member', id: 'investor'};
  const known = () => [state().memberId, state().registrationResponse];

  // The investor's own preferences, while a relative is being registered
  const preferences = write();
  answers.shift()?.(investor);
  await preferences;
  expect(known()).toEqual(['m1', []]);

  // Two answers about the member before, which come once the next registration has begun
  const late = [write('Add bank account details'), write('Polling for registration status')];
  dispatch(signUpActions.invalidate());
  const added = write('Add an Investor');
  for (const answer of answers.splice(0, 2)) answer(member);
  await Promise.all(late);
  expect(known()).toEqual(['', []]);
  answers.shift()?.({kind: 'member', id: 'm2'});
  await added;
  expect(known()).toEqual(['m2', [{kind: 'member', id: 'm2'}]]);

  // Contacts alone tell nothing about a member.
  const contacts = write();
  answers.shift()?.({kind: 'contact', items: []});
  await contacts;
  expect(known()).toEqual(['m2', [{kind: 'member', id: 'm2'}]]);
});

test('the next registration begins afresh, with the pick lists and the way back', async () => {
  const items = [{code: 'IN', label: 'India'}];
  registrationPickList.mockResolvedValueOnce({
    data: {data: {items: [{kind: 'country', items}]}},
    status: 200,
  });
  await dispatch(callPickList());
  registrationPickList.mockRejectedValueOnce({status: 500});
  await dispatch(callPickList());
  const found = {kind: 'kyc', status: 'approved'} as const;
  kycStatus.mockResolvedValueOnce({data: {data: found}, status: 200});
  await dispatch(callKycStatus({} as never));
  dispatch(signUpActions.setInitialRoute({name: 'accounts'}));
  dispatch(signUpActions.setMandateParams({investorId: 'i1'}));
  dispatch(signUpActions.setRetryCount(2));
  dispatch(signUpActions.setTaxResidency({country: 'France', tpin: 'F1'}));
  dispatch(signUpActions.handleFileChange({fileName: 'cheque.pdf'}));

  dispatch(signUpActions.invalidate());
  expect(state()).toMatchObject({
    filterPicklist: [{kind: 'country', value: items}],
    kycStatusResponse: found,
    initialRoute: {name: 'accounts'},
    mandateParams: {investorId: 'i1', productAccountId: '', flow: ''},
    retryCount: 0,
    taxResidency: [],
    uploadedFile: {},
  });
});

test('nobody is exposed and related at once, and income at home needs no tax residencies', () => {
  const toggle = (key: Parameters<typeof signUpActions.toggleFatcaOptions>[0]['key'], value?: boolean) =>
    dispatch(signUpActions.toggleFatcaOptions({key, value}));
  const options = () => Object.values(state().enabledFatcaOptions);
  toggle('isPoliticallyExposed', true);
  toggle('isRelatedToPoliticallyExposed', true);
  expect(options()).toEqual([false, true, false]);
  toggle('isPoliticallyExposed');
  expect(options()).toEqual([false, true, false]);
  toggle('isPoliticallyExposed', true);
  expect(options()).toEqual([true, false, false]);

  dispatch(signUpActions.setTaxResidency({country: 'France', tpin: 'F1'}));
  toggle('isGettingIncomeOutsideIndia', true);
  dispatch(signUpActions.deleteTaxResident(7));
  expect(state().taxResidency).toHaveLength(1);
  toggle('isGettingIncomeOutsideIndia', false);
  expect(state().taxResidency).toEqual([]);
});

test("the vendor's reason outlives a result without one", () => {
  const set = (result: Parameters<typeof signUpActions.setHypervergeCallbackStatus>[0]) =>
    dispatch(signUpActions.setHypervergeCallbackStatus(result));
  set({
    hypervergeCallbackStatus: 'auto_declined',
    shouldHypervergeDeclineModalOpen: true,
    failureReason: 'name - no',
  });
  set({shouldHypervergeDeclineModalOpen: false, failureReason: ''});
  expect(state().hypervergeCallback).toEqual({
    hypervergeCallbackStatus: 'auto_declined',
    shouldHypervergeDeclineModalOpen: false,
    failureReason: 'name - no',
  });
});
