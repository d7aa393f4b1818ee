import {Hono} from 'hono';
import {store} from '#/shell/store';
import {api} from '../../../../service/api';
import {issue} from '../../../../service/session';
import {type Visit, visit} from '../../../../service/visitor';
import {updateRegistrationDetails} from './api';
import {NOMINEE_DOCUMENT_TYPE} from './constants';
import {getMemberId} from './readers';
import type {NomineeEntry, RegistrationUpdateRequest} from './records';
import {
  basicDetailsCallHelper,
  createFatcaDetailsPayload,
  createNomineePayload,
  kycDetailsCallHelper,
  openInvestAccountCallHelper,
} from './requests';
import {callUpdateRegistrationDetails, signUpActions} from './slice';
import {registrationStepper} from './steps';

jest.mock('./api');
jest.mock('#/services/remoteConfig', () => ({getRemoteValue: () => undefined}));

const service = new Hono<Visit>().use(visit).route('/', api);

test('the service and the steps agree from the first screen to an open account', async () => {
  const first = await service.request('/service/calls');
  const headers = {
    Cookie: first.headers.get('Set-Cookie')?.split(';')[0] ?? '',
    Authorization: `Bearer ${issue('access_token', 'lead-2')}`,
    'Content-Type': 'application/json',
  };
  jest.mocked(updateRegistrationDetails).mockImplementation(async request => {
    const body = JSON.stringify(request);
    const answer = await service.request('/main/user-accounts/v1/registrations', {
      method: 'PUT',
      headers,
      body,
    });
    return {data: await answer.json(), status: answer.status};
  });

  let opened = '';
  const currentNavigation = {navigate: (route: string) => (opened = route)} as never;
  const stepAfter = async (request: RegistrationUpdateRequest) => {
    await store.dispatch(callUpdateRegistrationDetails(request));
    registrationStepper.init({currentRoute: 'complete_registration', currentNavigation});
    registrationStepper.nextRoute();
    return opened;
  };
  const read = () => ({
    api_version: '1.0',
    context: 'Polling for registration status',
    data: [{kind: 'member', id: getMemberId()}],
  });

  expect(await stepAfter({api_version: '1.0', data: [{kind: 'member'}]})).toBe('get_started');
  store.dispatch(signUpActions.setIsSignupInProgress(true));
  expect(await stepAfter(read())).toBe('open_invest_account');
  expect(await stepAfter(openInvestAccountCallHelper('ABCPN7234K', 'Jan 01, 1990'))).toBe('kyc_details');
  const id = getMemberId();
  expect(
    await stepAfter(
      kycDetailsCallHelper(
        'Kabir',
        'indian',
        'resident',
        'individual',
        'Male',
        'single',
        'doctor',
        id,
        'Mohan',
        'IN',
      ),
    ),
  ).toBe('basic_details');
  expect(await stepAfter(basicDetailsCallHelper('IN', 'salary', 'five_to_ten', id, 'Kochi'))).toBe(
    'fatca_info_form',
  );
  const fatca = createFatcaDetailsPayload(
    {isPoliticallyExposed: false, isRelatedToPoliticallyExposed: false},
    [{country: 'India', tpin: 'ABCPN7234K'}],
  );
  expect(await stepAfter(fatca)).toBe('add_bank_account');
  const bank = {kind: 'bank_account', account_number: '50100123456', ifsc_code: 'KNKB0000411'};
  expect(await stepAfter({api_version: '1.0', data: [{kind: 'member', id}, bank]})).toBe('add_nominee');
  const nominee = {fullName: 'Meera', dob: 'Jan 01, 1992', selectedDocumentType: NOMINEE_DOCUMENT_TYPE[0]};
  // The bank has answered by now, which opens the account.
  store.dispatch(signUpActions.setIsAccountCreated(true));
  expect(await stepAfter(createNomineePayload([nominee as NomineeEntry], true))).toBe(
    'signup_completion_modal',
  );
});
