import {accountOf} from '#/domain/members';
import {shortInvestVariant} from '#/features/invest/shortInvest';
import {getState} from '#/state/store';
import {freshStore} from '#/testing/freshStore';
import {localService} from '#/testing/localService';
import {getAccountChoices} from './accountChoices';
import {getAlternateAccountForMember} from './alternateAccount';
import {
  checkErrorForSendOTPViaMW,
  investGate,
  isInvestAllowedForMember,
  shouldRedirectToNomineePageHelper,
} from './gates';

jest.mock('#/services/remoteConfig', () => ({
  ...jest.requireActual('#/services/remoteConfig'),
  getRCValue: () => 'variant_B',
}));

const service = localService();

test('who may invest, and else why not, is the same wherever it is asked', async () => {
  await service.enter('lead-barred');
  const ask = (isInvestDIY?: string) =>
    getAccountChoices({flow: 'invest', isInvestDIY}).map(({member, isOpen, disabled, reason}) => [
      member.first_name?.split(' ')[0],
      isOpen,
      disabled,
      isInvestAllowedForMember(member.id, `account-${member.id}`, isInvestDIY === 'true'),
      reason.split(' ')[0],
    ]);
  const others = [
    ['Tara', false, false, true, 'Registration'],
    ['Amal', false, true, false, 'New'],
  ];
  const [tara, amal] = others;
  expect(ask('true')).toEqual([
    ['Nikhil', true, false, true, ''],
    tara,
    ['Uma', true, false, true, ''],
    amal,
  ]);
  expect(ask('false')).toEqual(ask());
  expect(ask()).toEqual([['Nikhil', true, false, true, ''], tara, ['Uma', false, true, false, 'Fund'], amal]);
  expect(isInvestAllowedForMember('', 'account-member-nikhil', true)).toBe(false);
  expect(getAccountChoices({flow: 'track'}).some(({disabled}) => disabled)).toBe(false);
});

test('a registration that has just ended opens the gate before the profile knows of it', async () => {
  await service.enter('lead-barred');
  const state = getState();
  const account = accountOf(state, 'member-tara', 'account-member-tara');
  const records = [{kind: 'product_account' as const, id: 'a', registration_status: 'in_progress'}];
  const isOpen = (memberId: string) =>
    investGate({...state, signUp: {...state.signUp, memberId, registrationResponse: records}}, account, true)
      .isOpen;
  expect([isOpen('member-tara'), isOpen('member-uma')]).toEqual([true, false]);
});

test('the audit leaves a minor out', async () => {
  await service.enter('lead-1');
  expect(getAccountChoices({flow: 'portfolio_audit'}).map(({disabled}) => disabled)).toEqual([
    false,
    false,
    true,
  ]);
});

test.each([
  ['lead-4', 'variant_B'],
  ['lead-5', 'variant_B'],
  ['lead-1', ''],
  ['lead-3', ''],
  ['lead-6a', ''],
])('the shorter way is for a lone, registered investor without holdings here: %s', async (lead, variant) => {
  await service.enter(lead);
  expect(shortInvestVariant()).toBe(variant);
});

test.each([
  [{status: 'approved'}, {email_discrepant: true}, false, false],
  [{status: 'pending'}, {}, true, true],
  [{status: 'approved', city: ''}, {funds_status: [{invested: true}]}, true, true],
  [{status: 'approved', email: null}, {funds_status: [{invested: true}, {}]}, true, false],
  [{status: 'archived'}, {phone_number_discrepant: true}, true, false],
])('the nominee %j with %j: asked %s, may skip %s', (nominee, otp, showNomineeModal, canSkipNominee) => {
  const account = {id: 'a', nominees: [nominee], maskedAccountNumber: '', bankName: ''};
  freshStore({
    user: {productAccountDetailsResponse: {a: account}},
    otp: otp as ReturnType<typeof getState>['otp'],
  });
  expect(shouldRedirectToNomineePageHelper('a')).toEqual({showNomineeModal, canSkipNominee});
});

test('only a refusal of the password counts as a wrong one', () => {
  expect([422, 500].map(status => checkErrorForSendOTPViaMW('incorrect otp', status).ref)).toEqual([
    'otp',
    'other',
  ]);
});

test.each([
  [true, 'pan', 'regular', 'direct'],
  [false, 'pan', 'direct', 'regular'],
  [true, 'pan', 'direct', 'direct'],
  [true, null, 'regular', 'regular'],
])('subscribed %s, PAN %s: %s acts through %s', (isAdvisory, pan_hash, asked, acting) => {
  const membersOf = (pan: string | null, whose = '') =>
    Object.entries({regular: 'distribution', direct: 'advisory'}).map(([kind, fee_mode]) => {
      const id = whose + kind;
      return {id, fee_mode, pan_hash: pan, product_accounts: [{id: `of-${id}`}]};
    });
  const members = [...membersOf('another', 'relative-'), ...membersOf(pan_hash)];
  freshStore({user: {isAdvisory, userDetailsResponse: {id: 'u', lead_id: 'l', members}}});
  expect(getAlternateAccountForMember(asked)).toEqual({memberId: acting, productAccountId: `of-${acting}`});
});
