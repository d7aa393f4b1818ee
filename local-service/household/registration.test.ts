import {reset, type Visitor} from '../visitor';
import {householdFor} from './household';
import {acceptVideoCheck, isRefusal, openAccounts, register} from './registration';

/** Kabir has a name and nothing else. */
function begin() {
  const visitor = reset({} as Visitor);
  const household = householdFor(visitor, 'lead-2');
  const save = (...data: object[]) => register(visitor, household, {data}, '2026-12-26');
  const savePan = (member: object, account_number: string) => save({kind: 'pan', account_number}, member);
  return {household, save, savePan};
}

const kabir = {kind: 'member', id: 'member-kabir'};
const wife = {kind: 'member', first_name: 'Tara Nair', primary_member_relationship: 'wife'};

test('a PAN belongs to one person in the family, who may send it again', () => {
  const {savePan} = begin();
  expect([savePan(kabir, 'ABCPN7234K'), savePan(kabir, 'ABCPN7234K')].map(isRefusal)).toEqual([false, false]);
  expect(savePan(wife, 'ABCPN7234K')).toMatchObject({status: 422, error: {errors: [{code: 'CM0001'}]}});
});

test('contacts that the KYC agencies know for a PAN are sent only to its owner', () => {
  const {savePan} = begin();
  const answers = [savePan(kabir, 'ABCPE6666F'), savePan(wife, 'ABCPN7234K')];
  expect(answers.map(isRefusal)).toEqual([false, false]);
  expect(answers.map(answer => JSON.stringify(answer).includes('9800000066'))).toEqual([true, false]);
});

test('a bank account with an unknown branch is not saved', () => {
  const {household, save} = begin();
  const account = {kind: 'bank_account', account_number: '501001234', ifsc_code: 'XXXX0123456'};
  expect(save(kabir, account)).toMatchObject({status: 422});
  expect(household.members[0]?.bank_accounts).toEqual([]);
});

test('registration calls can’t replace the bank account, nominees or PAN of an open account, but can change the rest', () => {
  const {household, save} = begin();
  const account = {kind: 'bank_account', account_number: '501001234', ifsc_code: 'KNKB0000411'};
  save(kabir, {kind: 'pan', account_number: 'ABCPN7234K'}, account);
  const [member] = household.members;
  const open = structuredClone(Object.assign(member ?? {}, {account: {registration_status: 'activated'}}));
  for (const record of [
    {...account, account_number: '601001234'},
    {kind: 'nominee', items: []},
    {kind: 'pan', account_number: 'ABCPN7234L'},
  ])
    expect([save(kabir, record), save(record)]).toMatchObject([{status: 422}, {status: 422}]);
  expect(household.members).toEqual([open]);

  const signature = {kind: 'document', items: [{document_type: 'signature_for_kyc'}]};
  const passed = [
    account,
    signature,
    {kind: 'pan', account_number: 'ABCPN7234K'},
    {kind: 'user', name: 'Kabir'},
  ];
  expect(passed.map(record => isRefusal(save(kabir, record)))).toEqual(Array(4).fill(false));
});

test('an approved video KYC completes the registration, and keeps what was entered before', () => {
  const {household, savePan} = begin();
  savePan({...kabir, marital_status: 'married'}, 'ABCPE3333F');
  acceptVideoCheck(household, kabir.id, 'auto_approved');
  openAccounts(household);
  expect(household.members[0]).toMatchObject({
    account: {registration_status: 'activated'},
    bank_accounts: [{verified: true, status: 'approved'}],
    nominees: [{percentage: 100}],
    resident_type: 'resident',
    marital_status: 'married',
    pan: 'ABCPE3333F',
  });
});
