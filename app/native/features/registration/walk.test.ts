import {Hono} from 'hono';
import {store} from '#/shell/store';
import {api} from '../../../../local-service/api';
import {issue} from '../../../../local-service/session';
import {type Visit, visit} from '../../../../local-service/visitor';
import {updateRegistrationDetails} from './api';
import {ADD_INVESTOR_CONTEXT, NOMINEE_DOCUMENT_TYPE} from './constants';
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
import {isRegistrationComplete} from './status';
import {registrationStepper} from './steps';

jest.mock('./api');
jest.mock('#/services/remoteConfig', () => ({getRemoteValue: () => undefined}));

const service = new Hono<Visit>().use(visit).route('/', api);

const write = (context: string, ...data: RegistrationUpdateRequest['data']) => ({
  api_version: '1.0',
  context,
  data,
});
const member = () => ({kind: 'member', id: getMemberId()});
const paper = (document_type: string) => write('', member(), {kind: 'document', items: [{document_type}]});
const nominee = {fullName: 'Meera', dob: 'Jan 01, 1992', selectedDocumentType: NOMINEE_DOCUMENT_TYPE[0]};

/** What each screen sends. */
const SCREENS: Record<string, (account: string) => RegistrationUpdateRequest> = {
  get_started() {
    store.dispatch(signUpActions.setIsSignupInProgress(true));
    return write('', member());
  },
  minor_details: () => paper('birth_certificate'),
  open_invest_account: () => openInvestAccountCallHelper('ABCPN7234K', 'Jan 01, 1990'),
  kyc_details: () =>
    kycDetailsCallHelper(
      'Kabir',
      'indian',
      'resident',
      'individual',
      'Male',
      'single',
      'doctor',
      getMemberId(),
      'Mohan',
      'IN',
    ),
  basic_details: () => basicDetailsCallHelper('IN', 'salary', 'five_to_ten', getMemberId(), 'Kochi'),
  fatca_info_form: () =>
    createFatcaDetailsPayload({isPoliticallyExposed: false, isRelatedToPoliticallyExposed: false}, [
      {country: 'India', tpin: 'ABCPN7234K'},
    ]),
  add_bank_account: account_number =>
    write('', member(), {kind: 'bank_account', account_number, ifsc_code: 'KNKB0000411'}),
  add_nominee: () => createNomineePayload([nominee as NomineeEntry], true),
  verify_bank_account: () => paper('passbook'),
};

const ADULT = [
  'open_invest_account',
  'kyc_details',
  'basic_details',
  'fatca_info_form',
  'add_bank_account',
  'add_nominee',
];
const relative = {first_name: 'Kabir', primary_member_relationship: 'son'};
const child = {
  ...relative,
  date_of_birth: `${new Date().getFullYear() - 5}-01-01`,
  guardian_id: 'member-anita',
};

// The bank confirms no account that ends in 0000.
test.each([
  ['an adult', 'lead-2', {}, '50100123456', ADULT],
  [
    'a relative without a confirmed account',
    'lead-1',
    relative,
    '50100120000',
    [...ADULT, 'verify_bank_account'],
  ],
  [
    'a child without a confirmed account',
    'lead-1',
    child,
    '50100120000',
    ['minor_details', 'add_bank_account', 'verify_bank_account'],
  ],
])(
  'the service and the steps agree from the first screen to an open account for %s',
  async (_, lead, person, account, steps) => {
    const first = await service.request('/service/calls');
    const headers = {
      Cookie: first.headers.get('Set-Cookie')?.split(';')[0] ?? '',
      Authorization: `Bearer ${issue('access_token', lead)}`,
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

    const opened: string[] = [];
    const currentNavigation = {navigate: (route: string) => opened.push(route)} as never;
    const stepAfter = async (request: RegistrationUpdateRequest) => {
      await store.dispatch(callUpdateRegistrationDetails(request));
      registrationStepper.init({currentRoute: 'complete_registration', currentNavigation});
      registrationStepper.nextRoute();
    };

    store.dispatch(signUpActions.invalidate());
    await stepAfter(write(ADD_INVESTOR_CONTEXT, {kind: 'member', ...person}));
    for (const step of ['get_started', ...steps]) {
      expect(opened.at(-1)).toBe(step);
      await stepAfter(SCREENS[step]?.(account) as RegistrationUpdateRequest);
    }
    // No step is left; the service takes the papers when it is asked how things stand.
    await stepAfter(write('Polling for registration status', member()));
    expect(opened.slice(-2)).toEqual(['home', 'signup_completion_modal']);
    await service.request('/main/user-accounts/v1/users/profile', {headers});
    await stepAfter(write('', member()));
    expect(isRegistrationComplete()).toBe(true);
  },
);
