/*
 * Checks the request builders, input checks and readers of the registration against one real
 * store. The pick lists are loaded once, and a primary Indian member living abroad is put back
 * before each test, because builders and readers take the member and the codes from that store. A
 * test that needs another member answers again before it calls them. Most expectations are
 * therefore about the pair of stored records and given arguments, not about the arguments alone.
 */
import {store} from '#/shell/store';
import {answerRegistration} from '#/testing/answerRegistration';
import {NOMINEE_DOCUMENT_TYPE} from './constants';
import {customValidate} from './customValidate';
import {getProviderKey, passCorrectKraStatus, readFailureReason} from './kycVendor';
import {
  getBankAccounts,
  getBankAccountsDetails,
  getResidency,
  getResidencyCodes,
  setPayloadEntities,
} from './readers';
import type {NomineeEntry, RegistrationRecord} from './records';
import {
  createFatcaDetailsPayload,
  createNomineePayload,
  getFileExtension,
  getFileExtensionSafe,
  getPanKeyboardType,
  isdValidate,
  kycDetailsCallHelper,
  openInvestAccountCallHelper,
  overseasMobileNumberValidate,
  validateNomineeDetails,
} from './requests';
import {callPickList} from './slice';

/**
 * A code is its label in lower case, so "Son" must come out as "son" wherever a payload is
 * expected to hold a code.
 */
const list = (kind: string, ...labels: string[]) => ({
  kind,
  items: labels.map(label => ({code: label.toLowerCase(), label})),
});
/**
 * The applicability decides which members are offered the account, while the bank's own residency
 * gives the key: "nre" becomes "nre:savings" with the label "NRE".
 */
const accountType = (citizenship: string, resident: string, bank: string) => ({
  code: `${bank}:savings`,
  label: bank.toUpperCase(),
  applicability: {member_citizenship_type: citizenship, member_resident_type: resident},
  meta: {bank_account_type: 'savings', bank_account_resident_type: bank},
});

const answer = (...records: RegistrationRecord[]) => answerRegistration(records);

// Once is enough for the lists, since no test below replaces them. The fulfilled action is
// dispatched directly, so no request is made.
beforeAll(() => {
  const items = [
    list('nominee_relationship', 'Wife', 'Son'),
    list('guardian_relationship', 'Mother'),
    list('gender', 'Female', 'Male'),
    list('country', 'India', 'France'),
    {
      kind: 'bank_account_type',
      items: [
        accountType('indian', 'non_resident', 'nre'),
        accountType('indian', 'resident', 'ri'),
        accountType('oci', 'resident', 'nro'),
      ],
    },
  ];
  store.dispatch(callPickList.fulfilled({data: {items}}, ''));
});
// Some tests store other members, and the store outlives them. Without this reset their records
// would decide what later tests read.
beforeEach(() =>
  answer({
    kind: 'member',
    id: 'm1',
    is_primary: true,
    citizenship_type: 'indian',
    resident_type: 'non_resident',
  }),
);

/**
 * A complete minor whose document is the PAN. Tests spread it and change single fields; isMinor is
 * a flag of its own, so setting it to false turns the entry into an adult's without touching the
 * date of birth or the guardian.
 */
const nominee: NomineeEntry = {
  fullName: 'Ravi Rao',
  relationshipWithAccHolder: 'Son',
  dob: 'Jan 05, 2015',
  percentageAllocation: 100,
  nomineeEmail: 'ravi@example.com',
  nomineeMobile: '9000000009',
  gender: 'Male',
  selectedDocumentType: NOMINEE_DOCUMENT_TYPE[0],
  nomineePAN: 'ABCPR1234R',
  dl: '',
  aadhar: '1234',
  address: '4 Hill Road',
  pincode: '400050',
  city: ['Mumbai'],
  selectedCity: {label: 'Mumbai', value: 'Mumbai', key: 'Mumbai'},
  stateName: 'Maharashtra',
  countryAddress: 'India',
  isMinor: true,
  guardianName: 'Asha Rao',
  relationshipWithNominee: 'Mother',
};

test('the PAN is saved with the number that the service asked for, on the member who is named', () => {
  const save = (...numbers: string[]) =>
    openInvestAccountCallHelper('ABCPA1234A', 'Mar 10, 1990', ...numbers);
  // Empty numbers count as not given, so no contact follows. The id comes from the stored member,
  // and the picker's date is rewritten from "Mar 10, 1990" to "1990-03-10".
  expect(save('', '', '')).toEqual({
    api_version: '1.0',
    context: 'Save PAN',
    method: 'registrations.put',
    data: [
      {kind: 'pan', account_number: 'ABCPA1234A'},
      {kind: 'member', date_of_birth: '1990-03-10', id: 'm1'},
    ],
  });
  const contact = (region_code: string, communication_id: string) => ({
    kind: 'contact',
    items: [{region_code, contact_type: 'mobile_number', communication_id}],
  });
  expect(save('44', '7700900000').data[2]).toEqual(contact('44', '7700900000'));
  // With both numbers present the Indian one wins, and its region code 91 replaces the 44 that was
  // passed.
  expect(save('44', '7700900000', '9000000002').data[2]).toEqual(contact('91', '9000000002'));
  // A country's code without a number makes no contact, which leaves the PAN and the member.
  expect(save('44').data).toHaveLength(2);
  // A member named by the caller goes before the stored m1.
  expect(save('', '', '', 'm2').data[1]).toMatchObject({id: 'm2'});
});

test('the primary member’s KYC details go to the login too, with an address only when one is missing', () => {
  const give = () =>
    kycDetailsCallHelper(
      'Asha',
      'indian',
      'resident',
      'individual',
      'Female',
      undefined,
      'service',
      'm1',
      'Ravi',
      'IN',
      '4 Hill Road',
      '400050',
      'Mumbai',
      'Maharashtra',
    ).data;
  // The stored member is primary, hence the user entry. No record of missing fields is stored, so
  // the address arguments are left out of the request.
  expect(give().map(({kind}) => kind)).toEqual(['member', 'user']);
  expect(give()[0]).toMatchObject({gender: 'female', marital_status: undefined, first_name: 'Asha'});
  const addresses = [{address_type: 'resident'}];
  // The client leaves an empty entry out, so that the addresses may come first.
  for (const items of [[{member: []}, {addresses}], [{addresses}]]) {
    // Here m2 isn't marked as primary, so the user entry goes away, while the missing resident
    // address brings the address entry in. Both positions of the addresses in the list have to be
    // found.
    answer({kind: 'member', id: 'm2'}, {kind: 'missing_required_fields', items});
    expect(give().map(({kind}) => kind)).toEqual(['member', 'address']);
  }
  // The country is a constant of the builder. It equals the nationality argument here, but doesn't
  // come from it.
  expect(give()[1]).toMatchObject({items: [{pincode: '400050', city_name: 'Mumbai', country_name: 'IN'}]});
});

test('nominees are sent in the codes of the service, and none at all as a declaration', () => {
  // "Friend" isn't among the stored relationships, so its code falls back to an empty text. The
  // second document type moves the identifier from the PAN to the licence number.
  const friend = {
    ...nominee,
    isMinor: false,
    relationshipWithAccHolder: 'Friend',
    selectedDocumentType: NOMINEE_DOCUMENT_TYPE[1],
    dl: 'MH0120110012345',
  };
  const {data} = createNomineePayload([nominee, friend], true);
  expect(data[1]).toMatchObject({
    items: [
      {
        relationship: 'son',
        dob: '2015-01-05',
        identifier_type: 'pan',
        identifier: 'ABCPR1234R',
        gender: 'male',
        city: 'Mumbai',
        nominee_in_soa: true,
        guardian_name: 'Asha Rao',
        guardian_relationship: 'mother',
      },
      {relationship: '', identifier_type: 'driving_licence', identifier: 'MH0120110012345'},
    ],
  });
  // The friend still carries the guardian's name from the spread, so this shows that isMinor alone
  // decides whether it is sent.
  expect((data[1] as unknown as {items: object[]}).items[1]).not.toHaveProperty('guardian_name');
  expect(data[2]).toEqual({kind: 'product_account', no_nomination: false});
  // The first entry, the member, is cut off. An empty list must still be sent together with
  // no_nomination, so that the two agree.
  expect(createNomineePayload([], false).data.slice(1)).toEqual([
    {kind: 'nominee', items: []},
    {kind: 'product_account', no_nomination: true},
  ]);
});

test('tax residencies are sent as codes, and somebody exposed and related as exposed', () => {
  // With both flags set, being exposed outranks being related to somebody exposed.
  const both = {isPoliticallyExposed: true, isRelatedToPoliticallyExposed: true};
  expect(createFatcaDetailsPayload(both, [{country: 'France', tpin: 'F1'}]).data).toEqual([
    {
      kind: 'member',
      id: 'm1',
      fatca_details: {kind: 'fatca_details', political_status: 'politically_exposed'},
    },
    {kind: 'tax_detail', items: [{country: 'france', tpin: 'F1'}]},
  ]);
});

const investor = {name: 'Meera Rao', pan: 'ABCPM1234M'};
const adult = {...nominee, isMinor: false};
// Each row gives the entry and the full set of messages. The investor's row has an empty
// relationship as well, yet expects no message for it: a clash of names ends the check before the
// constraints run, while the PAN is compared separately. The row of 41 letters is refused for an
// adult only.
test.each<[string, NomineeEntry, Record<string, string[]>]>([
  ['fine', nominee, {}],
  [
    'empty',
    {...nominee, fullName: '', guardianName: '', relationshipWithAccHolder: ''},
    {
      name: ['Name cannot be blank'],
      relationship: ['Please select a relationship'],
      guardian_name: ['Guardian name cannot be blank'],
    },
  ],
  [
    'the investor, typed differently',
    {...adult, fullName: 'meera  RAO', relationshipWithAccHolder: '', nomineePAN: 'abcpm1234m'},
    {
      nomineePAN: ["Nominee PAN cannot be the same as investor's PAN."],
      name: ["Nominee's name cannot be same as the investor's name."],
    },
  ],
  [
    'named like guardian and investor',
    {...nominee, fullName: 'Meera Rao', guardianName: 'Meera Rao'},
    {guardian_name: ["Nominee's name cannot be same as the guardian's name."]},
  ],
  ['long', {...adult, fullName: 'a'.repeat(41)}, {name: ['Name should not be greater than 40 characters']}],
  ['long, a minor', {...nominee, fullName: 'a'.repeat(41)}, {}],
  ['with digits', {...adult, fullName: 'Ravi 2'}, {name: ['Please enter a valid name']}],
])('a nominee who is %s', (_, entry, messages) => {
  // toEqual makes an unexpected message fail too, so a row also proves that the other fields are
  // accepted.
  expect(validateNomineeDetails(entry, [], investor)).toEqual(messages);
});

test('amounts come in multiples, and texts are left alone', () => {
  // The same three rules apply to each amount: present, a whole number from 100 up, and a multiple
  // of 100.
  const check = (amount: unknown) =>
    customValidate(
      {amount},
      {
        amount: {
          presence: {},
          numericality: {onlyInteger: true, greaterThanOrEqualTo: 100},
          custom: {multipleOf: 100},
        },
      },
    ).amount;
  // The number 150 leaves 50 over and is refused, while the text '150' passes because the multiple
  // is checked for numbers only. 50 breaks two rules and gets both messages. 1.5 is told about the
  // integer but not about the minimum, and null gets the blank message alone.
  expect([500, '150', 150, 50, 1.5, Number.NaN, null].map(check)).toEqual([
    undefined,
    undefined,
    ['Amount must be multiple of 100'],
    ['Amount must be greater than or equal to 100', 'Amount must be multiple of 100'],
    ['Amount must be an integer', 'Amount must be multiple of 100'],
    ['Amount is not a number', 'Amount must be multiple of 100'],
    ["Amount can't be blank"],
  ]);
});

test('a residency becomes three codes, and they become it again', () => {
  for (const label of [
    'Resident Individual',
    'Foreign National',
    'Non Resident Indian',
    'Person of Indian Origin',
  ]) {
    // The label must survive the way to codes and back, as the codes are what is stored and the
    // label is what is shown.
    const {entity_type, citizenship_type, resident_type} = setPayloadEntities(label);
    expect(getResidency(entity_type, citizenship_type, resident_type)).toBe(label);
  }
  expect(getResidency('individual', 'pio_oci', 'non_resident')).toBe('Person of Indian Origin');
  // A combination that belongs to no label gives an empty text, not the nearest label.
  expect(getResidency('individual', 'foreign_national', 'resident')).toBe('');
  // The member stored before each test is Indian and non-resident, so of the three accounts only
  // the NRE one applies.
  expect(getBankAccounts()).toEqual([
    {key: 'nre:savings', label: 'NRE', bank_account_type: 'savings', resident_type: 'nre'},
  ]);
});

// The registration writes "pio_oci", the profile may say "oci" as the list does.
test.each([
  ['pio_oci', 'resident', ['nro:savings']],
  ['oci', 'resident', ['nro:savings']],
  ['pio_oci', 'non_resident', []],
  ['foreign_national', 'resident', []],
])('%s, %s may link %j', (citizenship, resident, keys) =>
  expect(getBankAccountsDetails(citizenship, resident).map(({key}) => key)).toEqual(keys),
);

test('numbers as they are typed, and the kind of a picked file', () => {
  // These run on unfinished input, so an empty field has to pass. A leading zero, a fourth digit
  // or a letter is refused.
  expect(['', '1', '999', '01', '1234', '1a'].map(isdValidate)).toEqual([
    true,
    true,
    true,
    false,
    false,
    false,
  ]);
  // Fifteen digits are the longest accepted number, and the sixteenth is refused.
  expect(['', '1'.repeat(15), '1'.repeat(16), '012'].map(overseasMobileNumberValidate)).toEqual([
    true,
    true,
    false,
    false,
  ]);
  // The lengths are 4, 5, 8 and 9: digits are expected from the sixth character to the ninth, and
  // the keyboard follows what comes next.
  expect(['ABCP', 'ABCPA', 'ABCPA123', 'ABCPA1234'].map(getPanKeyboardType)).toEqual([
    'default',
    'number-pad',
    'number-pad',
    'default',
  ]);
  // Only the part after the last dot counts, in lower case, and a name without a dot has no
  // extension.
  expect(['a.b.PDF', 'cheque'].map(getFileExtension)).toEqual(['pdf', '']);
  // Each file lacks one more source: a type without a name, a name without an extension, a type
  // without a slash, so that the nested name must do, and nothing at all.
  const files = [
    {type: 'image/jpeg'},
    {fileName: 'cheque', type: 'image/HEIC'},
    {type: 'unknown', file: {fileName: 'x.png'}},
    {},
  ];
  expect(files.map(getFileExtensionSafe)).toEqual(['jpg', 'heic', 'png', '']);
});

// A record that is not available has no agency to name, so the third row expects NA although a
// provider is passed.
test.each([
  ['on_hold', 'CVLKRA', 'modify_with_doc', 'CVLKRA'],
  ['incomplete', 'NDML', 'interop_modification', 'NDML'],
  ['not_available', 'CVLKRA', 'new', 'NA'],
])('the vendor hears of a record that is %s at %s', (status, provider, kraStatus, kraAgency) => {
  expect([passCorrectKraStatus(status, provider), getProviderKey(status, provider)]).toEqual([
    kraStatus,
    kraAgency,
  ]);
});

// The text ends at the second separator, so "again" belongs to neither part.
test("the vendor's reason begins with its key", () => {
  expect(readFailureReason('pan_match - Names differ - again')).toEqual({
    key: 'pan_match',
    text: 'Names differ',
  });
});

// Without an answer the known codes stay as they are. An answer fills in for a member with only a
// citizenship, but a member whose three codes are known keeps them: the third stays a resident
// Indian in spite of the label.
test.each([
  [{citizenship_type: 'indian'}, '', {citizenship_type: 'indian'}],
  [{citizenship_type: 'indian'}, 'Non Resident Indian', ['individual', 'indian', 'non_resident']],
  [['individual', 'indian', 'resident'], 'Person of Indian Origin', ['individual', 'indian', 'resident']],
])('a member with %j who answers "%s" is filed as %j', (known, label, filed) => {
  // An array stands for the three codes in the order entity, citizenship, residency. An object is
  // passed through, which allows a member with some codes absent.
  const codes = (given: object) => {
    if (!Array.isArray(given)) return given;
    const [entity_type, citizenship_type, resident_type] = given;
    return {entity_type, citizenship_type, resident_type};
  };
  answer({kind: 'member', id: 'm1', ...codes(known)});
  expect(getResidencyCodes(label)).toEqual(codes(filed));
});
