import {bindStore, type RootState} from '#/state/store';
import {
  accountOf,
  checkMandateActive,
  filterArchivedMember,
  getAccountTypeByMemberId,
  getAllMemberContactDetails,
  getAllMemberDetails,
  getAllMemberProductId,
  getAllMembersSelector,
  getFeatureKeysData,
  getGenesisWebData,
  getMaskedBankAccountNumber,
  getMemberById,
  getMemberDetailById,
  getMemberName,
  getProductAccounts,
  getProductBankAccountDetails,
  getTwoLetterName,
  getUserDataType,
  getUserLeadId,
  isMinorMember,
  isMultiInvestorAccount,
  isUSCanadaUser,
  isUserDataAvailable,
} from './members';

const members = [
  {
    id: 'asha',
    display_name: 'Asha Rao',
    display_name_labels: ['A', 'B'],
    status: 'active',
    product_accounts: [
      {id: 'asha-mf', product_type: 'MF'},
      {id: 'asha-fd', product_type: 'FD'},
    ],
  },
  {
    id: 'ravi',
    status: 'active',
    product_accounts: [
      {id: 'ravi-mf', product_type: 'MF'},
      {id: 'ravi-new', product_type: 'MF'},
    ],
  },
  {id: 'old', status: 'archived'},
];

const memberDetailsResponse = {
  asha: {
    id: 'asha',
    date_of_birth: '1980-01-01',
    tax_details: [{country: 'IN'}, {country: 'CA'}],
    contacts: [
      {contact_type: 'email', communication_id: 'asha@example.com'},
      {contact_type: 'email', communication_id: 'second@example.com'},
    ],
  },
  ravi: {id: 'ravi', date_of_birth: `${new Date().getFullYear() - 10}-01-01`, contacts: []},
};

const joint = {
  operating_instruction_type: 'anyone_or_survivor',
  bank_accounts: [
    {status: 'pending', resident_type: 'nro'},
    {status: 'approved', resident_type: 'nre', verified: true, bank_name: 'First Bank'},
  ],
};

const stateOf = (user: object, uds: object = {}) => ({user, uds}) as RootState;

const family = stateOf({
  userDetailsResponse: {members},
  memberDetailsResponse,
  productAccountDetailsResponse: {
    'asha-mf': {member_id: 'asha', ...joint},
    'ravi-mf': {member_id: 'ravi', ...joint},
    'nro-mf': {member_id: 'nro', bank_accounts: [{status: 'approved', resident_type: 'nro'}]},
    'nro-second': {id: 'nro-second', member_id: 'nro', ...joint},
    'plain-mf': {member_id: 'plain'},
  },
});
const nobody = stateOf({
  userDetailsResponse: null,
  memberDetailsResponse: null,
  productAccountDetailsResponse: {},
});

const run = (state: RootState) => bindStore({getState: () => state} as never);

test('members and their accounts are found in the state', () => {
  expect(getAllMembersSelector(family)).toBe(members);
  expect(getMemberDetailById(family, 'ravi')).toBe(members[1]);
  expect(getAllMemberDetails(family)).toEqual(Object.values(memberDetailsResponse));
  expect(getAllMemberContactDetails(family)).toEqual({
    asha: {memberId: 'asha', email: 'asha@example.com', mobileNumber: null},
  });
  expect(getProductBankAccountDetails(family, 'asha-mf')?.bank_name).toBe('First Bank');
  expect(accountOf(family, 'asha', 'asha-mf')?.bank_accounts).toHaveLength(2);
  expect(accountOf(family, 'ravi', 'ravi-new')).toEqual({id: 'ravi-new', product_type: 'MF'});
  // Another member's, a deposit's, none.
  for (const id of ['ravi-mf', 'asha-fd', undefined]) expect(accountOf(family, 'asha', id)).toBeUndefined();
});

test('before the user is loaded there is nobody, and screens see the same empty answer each time', () => {
  expect(getAllMembersSelector(nobody)).toEqual([]);
  expect(getAllMembersSelector(nobody)).toBe(getAllMembersSelector(nobody));
  expect(getAllMemberDetails(nobody)).toEqual([]);
  expect(getAllMemberContactDetails(nobody)).toEqual({});
  expect([getMemberDetailById(nobody, 'asha'), getProductBankAccountDetails(nobody, 'x')]).toEqual([
    undefined,
    undefined,
  ]);
  run(nobody);
  expect([isUSCanadaUser('asha'), isMinorMember('asha'), isMultiInvestorAccount()]).toEqual([
    false,
    false,
    false,
  ]);
  expect([getAccountTypeByMemberId(''), getAccountTypeByMemberId('asha')]).toEqual(['', undefined]);
});

test("the user's data is there once all parts of a login's load have come", () => {
  const loaded = {meJsonResponse: {}, userData: null, leadID: 'lead-1', featureKeysData: {attributes: {}}};
  const isThere = (user: object, leadID = 'lead-1') =>
    isUserDataAvailable(stateOf({...loaded, ...user}, {leadID}));
  expect(isThere({})).toBe(true);
  expect(isThere({}, '')).toBe(false);
  for (const missing of [{leadID: ''}, {meJsonResponse: null}, {featureKeysData: {}}])
    expect(isThere(missing)).toBe(false);

  run(stateOf({leadID: 'lead-1'}));
  expect([getUserLeadId(), getUserLeadId(stateOf({leadID: 'lead-2'}))]).toEqual(['lead-1', 'lead-2']);
});

test('whether a member may buy a fund is read from the running store', () => {
  run(family);
  expect(['asha', 'ravi', 'stranger'].map(isUSCanadaUser)).toEqual([true, false, false]);
  expect(['asha', 'ravi', 'stranger'].map(isMinorMember)).toEqual([false, true, false]);
  expect(isMultiInvestorAccount()).toBe(true);
  run(stateOf({userDetailsResponse: {members: members.slice(1)}}));
  expect(isMultiInvestorAccount()).toBe(false);
});

test.each([
  ['asha', 'A, B', 'NRE - JOINT - A, B'],
  ['ravi', 'NRE - JOINT', 'NRE - JOINT'],
  ['nro', 'NRO', 'NRO'],
  ['plain', undefined, ''],
])("%s's kind of account", (memberId, label, profileLabel) => {
  run(family);
  expect([getAccountTypeByMemberId(memberId), getAccountTypeByMemberId(memberId, 'Profile')]).toEqual([
    label,
    profileLabel,
  ]);
});

test('two accounts of one member are told apart', () => {
  run(family);
  expect(getAccountTypeByMemberId('nro', '', 'nro-second')).toBe('NRE - JOINT');
});

test('members, names and accounts are found in lists of members, and nothing in a missing list', () => {
  expect(getMemberById(members, 'ravi')).toBe(members[1]);
  expect([getMemberById(members, 'x'), getMemberById(null, 'ravi')]).toEqual([null, null]);
  expect([
    getMemberName(members, 'asha'),
    getMemberName(members, 'ravi'),
    getMemberName(null, 'asha'),
  ]).toEqual(['Asha Rao', '', '']);
  expect(getProductAccounts('MF', members).map(({id}) => id)).toEqual(['asha-mf', 'ravi-mf', 'ravi-new']);
  expect(getAllMemberProductId(members)).toEqual(['asha-mf', 'asha-fd', 'ravi-mf', 'ravi-new']);
  expect([getProductAccounts('MF', undefined), getAllMemberProductId(null)]).toEqual([[], []]);

  const user = {id: 'user', members};
  expect(filterArchivedMember(user)).toEqual({id: 'user', members: members.slice(0, 2)});
  expect(user.members).toHaveLength(3);
});

test('small questions to single records', () => {
  const entry = {type: 'user_properties'};
  expect([
    getUserDataType([{type: 'other'}, entry, {...entry}], 'user_properties'),
    getUserDataType(null, 'x'),
  ]).toEqual([entry, undefined]);

  const account = {bank_name: 'First Bank', masked_account_number: 'XXXXXX1234'};
  expect([account, {masked_account_number: '1234'}, {}, null].map(getMaskedBankAccountNumber)).toEqual([
    'First Bank 1234',
    '',
    '',
    '',
  ]);

  const mandates = [
    {mandate_max_amount: 1},
    {skip_mandate: true, mandate_max_amount: 0},
    {mandate_max_amount: 0},
    null,
  ];
  expect(mandates.map(checkMandateActive)).toEqual([true, true, false, false]);

  const names = ['Asha Rao', 'asha devi rao', 'ravi', 'r', '', null];
  expect(names.map(getTwoLetterName)).toEqual(['AR', 'AD', 'RA', 'R', 'KV', 'KV']);

  const features = {attributes: {flags: [{key: 'genesis_web', value: true}]}};
  expect([features, {}, null].map(getGenesisWebData)).toEqual([true, undefined, false]);
  expect(getFeatureKeysData(features, 'assisted_service')).toBeUndefined();
});
