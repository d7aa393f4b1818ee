import {callUserDetails} from '#/features/portfolio/user/userActions';
import {userActions} from '#/features/portfolio/user/userSlice';
import {getRemoteValue} from '#/services/remoteConfig';
import {store} from '#/shell/store';
import {answerRegistration} from '#/testing/answerRegistration';
import {outcomeOf} from './kycOutcome';
import type {RecordOf, RegistrationRecord} from './records';
import {signUpActions} from './slice';
import {canAddBankAccount, canAddNominees, canFillIn, isMinorAccount} from './status';
import {registrationStepper} from './steps';

jest.mock('#/services/remoteConfig', () => ({getRemoteValue: jest.fn()}));

const opened: [name: string, params?: object][] = [];
const currentNavigation = {
  navigate: (...route: [string, object?]) => opened.push(route),
} as never;

const mobile = {contact_type: 'mobile_number', region_code: '91', communication_id: '9000000002'};
const email = {contact_type: 'email', communication_id: 'new@example.com'};
const verified = {is_primary: true, verified_at: '2026-01-05T10:00:00Z'};

const member: RecordOf<'member'> = {
  kind: 'member',
  id: 'm1',
  is_primary: true,
  first_name: 'Asha',
  date_of_birth: '1990-03-10',
  entity_type: 'individual',
  citizenship_type: 'indian',
  resident_type: 'resident',
  kyc_status: 'approved',
  fatca_details: {political_status: 'not_applicable'},
  tax_residence_country: 'IN',
  tax_account_number: 'ABCPA1234A',
};
const pan: RegistrationRecord = {
  kind: 'pan',
  account_number: 'ABCPA1234A',
  kyc_details_fetched_at: '2026-01-05T10:00:00Z',
};
const contacts = (...items: object[]) => ({kind: 'contact', items}) as RegistrationRecord;
const bank = (verified: boolean | null): RegistrationRecord => ({kind: 'bank_account', items: [{verified}]});
const documents = (...types: string[]): RegistrationRecord => ({
  kind: 'document',
  items: types.map(document_type => ({document_type})),
});
const nominee: RegistrationRecord = {kind: 'nominee', items: [{}]};
const account = (registration_status: string, ...discrepancies: string[]): RegistrationRecord => ({
  kind: 'product_account',
  registration_status,
  discrepancies: discrepancies.map(subject => ({subject})),
});
const missing = (...fields: (string | Record<string, string[]>)[]): RegistrationRecord => ({
  kind: 'missing_required_fields',
  items: [{member: fields}, {addresses: []}],
});
const nothingMissing = missing({fatca_details: []}, {professional_details: []});

/** An adult resident who has given everything. */
const complete = [
  contacts({...mobile, ...verified}, {...email, ...verified}),
  member,
  pan,
  bank(true),
  documents(),
  nominee,
  account('initiated'),
  nothingMissing,
];

const answer = (records: RegistrationRecord[]) => answerRegistration(records);

function next(currentRoute: string | {route: string; params?: object} = 'get_started') {
  registrationStepper.init({currentRoute, currentNavigation});
  registrationStepper.nextRoute();
  return opened.at(-1);
}

beforeEach(() => {
  jest.useFakeTimers({now: new Date('2026-03-10T12:00:00+05:30')});
  store.dispatch(signUpActions.invalidate());
  store.dispatch(signUpActions.setIsSignupInProgress(true));
  store.dispatch(userActions.setIsFamilyMember(false));
  jest.mocked(getRemoteValue).mockReturnValue(undefined as never);
});
afterEach(() => jest.useRealTimers());

test('somebody new is asked for what is missing, step by step, and then goes home', () => {
  store.dispatch(signUpActions.setIsSignupInProgress(false));
  const wanted = missing('gender', {fatca_details: ['father_or_spouse_name', 'source_of_wealth']});
  let records = [
    contacts({...mobile, ...verified}),
    {...member, kyc_status: null, fatca_details: null},
    wanted,
  ];
  answer(records);
  expect(next('complete_registration')).toEqual(['get_started', undefined]);
  store.dispatch(signUpActions.setIsSignupInProgress(true));

  const handedIn: [RegistrationRecord[], string][] = [
    [[], 'open_invest_account'],
    [[pan, account('initiated'), {...member, fatca_details: null}], 'kyc_details'],
    [
      [missing({fatca_details: ['source_of_wealth']}, {professional_details: ['annual_income']})],
      'basic_details',
    ],
    [[nothingMissing], 'fatca_info_form'],
    [[member], 'add_bank_account'],
    [[bank(null)], 'add_nominee'],
    [[nominee], 'verify_bank_account'],
    [[documents('bank_cheque')], 'enter_mobile_number'],
    [[contacts({...mobile, ...verified}, {...email, ...verified})], 'home'],
  ];
  for (const [given, step] of handedIn) {
    records = [...records.filter(({kind}) => !given.some(record => record.kind === kind)), ...given];
    answer(records);
    expect([step, next()?.[0]]).toEqual([step, step]);
  }
  expect(opened.at(-1)).toEqual(['home', {screen: 'home_tab'}]);

  store.dispatch(signUpActions.setIsAccountCreated(true));
  expect(next()?.[0]).toBe('signup_completion_modal');
  // The sheet gives its navigation but no route, so the walk goes on after it.
  registrationStepper.init({currentNavigation});
  registrationStepper.nextRoute();
  expect(opened.at(-1)?.[0]).toBe('home');
});

const minor = {
  ...member,
  date_of_birth: '2008-03-11',
  guardian_id: 'm0',
  kyc_status: null,
  first_name: 'User',
};
const abroad = {...member, resident_type: 'non_resident'};

test.each<[string, RegistrationRecord[], string]>([
  ['taken over by the service', [account('in_progress'), missing('gender')], 'signup_completion_modal'],
  ['activated', [account('activated')], 'signup_completion_modal'],
  ['discrepant: goes on', [account('discrepant'), missing('gender')], 'kyc_details'],
  ['KYC approved but never fetched', [{kind: 'pan', account_number: 'ABCPA1234A'}], 'open_invest_account'],
  ['KYC under way', [{...member, kyc_status: 'under_process'}, {kind: 'pan'}], 'home'],
  ['groups not mentioned by the service', [missing()], 'kyc_details'],
  ['no name but the first one', [{...member, first_name: 'User'}], 'enter_name'],
  [
    'a birth place to tell',
    [missing({fatca_details: []}, {professional_details: []}, {birth_place: ['city']})],
    'basic_details',
  ],
  ['two numbers', [contacts({...mobile, ...verified}, mobile, {...email, ...verified})], 'choose_contact'],
  [
    'a second number overseas',
    [contacts({...mobile, ...verified}, {...mobile, region_code: '44'}, {...email, ...verified})],
    'home',
  ],
  ['two numbers of a non-resident', [abroad, contacts({...mobile, ...verified}, mobile)], 'home'],
  [
    'an unverified number of a non-resident',
    [abroad, contacts({...mobile, is_primary: true})],
    'enter_mobile_number',
  ],
  [
    'an unverified e-mail',
    [contacts({...mobile, ...verified}, {...email, is_primary: true})],
    'enter_mobile_number',
  ],
  [
    'a cheque that the service objects to',
    [bank(false), documents('bank_cheque'), account('discrepant', 'bank_account')],
    'verify_bank_account',
  ],
  [
    'a cheque behind another document',
    [bank(false), documents('pan_card', 'bank_cheque')],
    'verify_bank_account',
  ],
  ['a minor without a guardian', [{...minor, guardian_id: null}], 'add_family_member'],
  [
    'a minor whose guardian is known by relation',
    [{...minor, guardian_id: null, guardian_relation: 'mother'}],
    'minor_details',
  ],
  [
    'a minor with a certificate',
    [minor, documents('birth_certificate'), missing('gender'), {kind: 'nominee', items: []}, contacts()],
    'home',
  ],
  [
    'a minor whose certificate was refused',
    [minor, documents('birth_certificate'), account('discrepant', 'birth_certificate')],
    'minor_details',
  ],
])('next step: %s', (_, changes, step) => {
  answer(complete.map(record => changes.find(({kind}) => kind === record.kind) ?? record));
  expect(next()?.[0]).toBe(step);
});

test('while a child is registered, a relative without a date of birth doesn’t count as a minor', () => {
  answer([minor]);
  expect([isMinorAccount(), isMinorAccount(''), isMinorAccount(null, false)]).toEqual([true, true, false]);
});

test('an approved KYC opens an account for Indians alone', () => {
  const found = (changes: object) => {
    answer([{...member, ...changes}]);
    return outcomeOf('approved') === 'found';
  };
  expect([{nationality: 'IN'}, {nationality: 'India'}, {}].map(found)).toEqual([true, true, true]);
  expect([{nationality: 'US'}, {citizenship_type: 'foreign_national'}].map(found)).toEqual([false, false]);
});

test('a family member comes first, a choice of contacts is asked once', () => {
  answer([...complete.slice(1), contacts({...mobile, ...verified}, mobile, {...email, ...verified})]);
  store.dispatch(userActions.setIsFamilyMember(true));
  expect(next('complete_registration')?.[0]).toBe('add_family_member');
  store.dispatch(userActions.setIsFamilyMember(false));
  expect(next()?.[0]).toBe('choose_contact');
  store.dispatch(signUpActions.setMobileContactSelected(true));
  expect(next()?.[0]).toBe('home');
  store.dispatch(signUpActions.setMobileContactSelected(false));
});

test("the vendor's KYC keeps the PAN step due until it has moved the registration on", () => {
  jest.mocked(getRemoteValue).mockReturnValue(true as never);
  const stepWith = (...changes: RegistrationRecord[]) => {
    answer(complete.map(record => changes.find(({kind}) => kind === record.kind) ?? record));
    return next()?.[0];
  };
  expect(stepWith()).toBe('open_invest_account');
  expect(stepWith(account('discrepant'))).toBe('home');
  expect(stepWith({...member, is_primary: false})).toBe('home');
  expect(stepWith(contacts({...mobile, ...verified}, email))).toBe('enter_mobile_number');
});

test('parameters of the route that began the walk go along to every step', () => {
  answer(complete.filter(({kind}) => kind !== 'nominee' && kind !== 'bank_account'));
  const params = {isFamilyMember: true};
  expect(next({route: 'open_invest_account', params})).toEqual(['add_bank_account', params]);
  registrationStepper.nextRoute();
  expect(opened.at(-1)).toEqual(['add_nominee', params]);
});

test.each([
  ['Mar 10, 2008', true, false],
  ['Mar 11, 2008', true, true],
  ['2008-03-10', false, false],
  ['2008-03-11', false, true],
  ['not a day', false, false],
  ['', true, false],
])('born %s is a minor: %s %s', (dateOfBirth, isDisplayFormat, isMinor) => {
  expect(isMinorAccount(dateOfBirth, isDisplayFormat)).toBe(isMinor);
});

const OPEN = 'activated';
const BEGUN = 'initiated';
test.each<[string, string[], RegistrationRecord[], boolean[]]>([
  ['a first account', [BEGUN], [account(BEGUN), bank(true), nominee], [true, true, true]],
  [
    'a second account, with all of the first one’s',
    [OPEN, BEGUN],
    [account(BEGUN), bank(true), nominee],
    [true, false, false],
  ],
  ['a second account, without', [OPEN, 'discrepant'], [account('discrepant')], [true, true, true]],
  ['a first account that was opened elsewhere', [OPEN], [account(BEGUN)], [false, true, true]],
  ['an account that is open by now', [OPEN, BEGUN], [account(OPEN)], [false, true, true]],
])('%s: whether the forms open, and those for bank and nominees', (_what, statuses, records, open) => {
  const product_accounts = statuses.map((registration_status, at) => ({
    id: `a${at}`,
    member_id: 'm1',
    product_type: 'MF',
    registration_status,
  }));
  const data = {id: 'u1', lead_id: 'l1', members: [{id: 'm1', status: 'active', product_accounts}]};
  store.dispatch(callUserDetails.fulfilled({data}, ''));
  answer([member, ...records]);
  expect([canFillIn(), canAddBankAccount(), canAddNominees()]).toEqual(open);
});
