/*
 * Fixed answers for signing up: a KYC token, a bank branch, a KYC status, the pick lists of the
 * forms and two registration records. `entries` and `accountTypes` expand short lists into coded
 * options, while `registration` lays the given details over a nearly blank member. Pick lists and
 * record sections alike are told apart by their `kind`. PAN and birth dates come from the `family`
 * records.
 */
import {countries, fatcaCountries} from './countries';
import {contact, family} from './family';
import {hexId, uuid} from './records';

/**
 * Repeats the 12-character text and cuts it at exactly `length`: 36 gives three full repeats, 171
 * gives fourteen and then 'not'.
 */
const filler = (length: number) => ''.padEnd(length, 'not-a-token-');

/**
 * Three parts joined by dots have the outline of a JWT, and with 'Bearer ' the token is 444
 * characters long. The parts hold no JSON, so code that tries to read claims from it will fail.
 */
export const kycTokenMock = {
  data: {
    status: 'success',
    token: `Bearer ${[36, 228, 171].map(filler).join('.')}`,
    session_id: uuid(0x711),
  },
  id: hexId(0x712),
  context: null,
  method: 'token.get',
  api_version: '1.0.0',
};

export const bankDetailsMock = {
  api_version: '1.0.0',
  context: null,
  data: {
    bank_name: 'DECCAN PEOPLES BANK',
    branch_city: 'PUNE',
    branch_name: 'SHIVAJINAGAR',
    kind: 'bank_branch',
  },
  id: hexId(0x713),
  method: 'bank_branch.get',
};

export const kycStatusMock = {
  api_version: '1.0',
  context: 'string',
  data: {kind: 'kyc', pan: family.holder.pan, status: 'approved'},
};

/** Entries whose codes are their labels in small letters. */
const entries = (...labels: string[]) =>
  labels.map(label => ({code: label.toLowerCase().replaceAll(' ', '_'), label}));

/**
 * Each key is the resident type and the account type joined by a colon, which `accountTypes`
 * splits again. As `codes` is typed by these keys, a code without a label doesn't compile.
 */
const accountLabels = {
  'resident:savings': 'Savings',
  'resident:current': 'Current',
  'nro:savings': 'NRO',
  'nre:savings': 'NRE',
};

/** The accounts that a member may have. */
const accountTypes = (citizenship: string, residence: string, codes: (keyof typeof accountLabels)[]) =>
  codes.map(code => {
    // Every key has exactly one colon, so both parts are there. A key without one would leave
    // `bank_account_type` undefined, and the types may not warn of it.
    const [bank_account_resident_type, bank_account_type] = code.split(':');
    // The same code comes back for several groups: 'nro:savings' is listed four times, for example
    // for Indian non-residents and for OCI residents. A code is therefore no unique key; filter by
    // `applicability` first.
    return {
      applicability: {member_citizenship_type: citizenship, member_resident_type: residence},
      code,
      label: accountLabels[code],
      meta: {bank_account_resident_type, bank_account_type},
    };
  });

/**
 * `entries` derives codes from labels, so 'Grand Father' becomes 'grand_father', and rewording a
 * label changes its code. Options whose code can't be had that way are written out: 'Aadhaar Card
 * (UID)' would otherwise end up as 'aadhaar_card_(uid)'.
 */
export const pickListMock = {
  api_version: '1.0.0',
  context: null,
  data: {
    items: [
      {items: countries, kind: 'country'},
      {items: fatcaCountries, kind: 'fatca_country'},
      {items: entries('Single', 'Married', 'Other'), kind: 'marital_status'},
      {
        items: entries(
          'Mother',
          'Father',
          'Wife',
          'Son',
          'Daughter',
          'Sister',
          'Grand Father',
          'Niece',
          'Friend',
          'Nephew',
          'Aunt',
          'Brother',
          'Uncle',
          'Husband',
          'Grand Mother',
          'Grand Daughter',
          'Grand Son',
        ),
        kind: 'nominee_relationship',
      },
      {
        items: [
          {code: 'aadhaar_card', label: 'Aadhaar Card (UID)'},
          ...entries(
            'Driving License',
            'Gas Bill',
            'Voter ID Card',
            'Passport',
            'Electricity Bill',
            'Landline Bill',
          ),
        ],
        kind: 'address_labels',
      },
      {
        items: [
          ...accountTypes('indian', 'resident', ['resident:savings', 'resident:current']),
          ...accountTypes('indian', 'non_resident', ['nro:savings', 'nre:savings']),
          ...accountTypes('oci', 'resident', ['resident:savings', 'resident:current', 'nro:savings']),
          ...accountTypes('oci', 'non_resident', ['nro:savings', 'nre:savings']),
          ...accountTypes('indian', 'mariner', ['resident:savings', 'resident:current', 'nro:savings']),
        ],
        kind: 'bank_account_type',
      },
      {items: entries('Cancelled Cheque', 'Bank Statement'), kind: 'bank_account_proof'},
      {
        items: entries('Resident', 'NRI', 'Non Resident', 'NRE', 'NRO', 'Mariner'),
        kind: 'resident_type',
      },
      {
        items: entries(
          'Ancestral Property',
          'Business Income',
          'Gift',
          'Others',
          'Prize Money',
          'Rental Income',
          'Royalty',
          'Salary',
        ),
        kind: 'source_of_wealth',
      },
      {
        items: entries(
          'Agriculturist',
          'Business',
          'Doctor',
          'Forex Dealer',
          'Government Service',
          'Housewife',
          'Others',
          'Private Sector Service',
          'Professional',
          'Public Sector Service',
          'Retired',
          'Service',
          'Student',
        ),
        kind: 'occupation',
      },
      {
        items: [
          {code: 'below_one', label: 'Less than 1 Lakh'},
          {code: 'one_to_five', label: '1 - 5 Lacs'},
          {code: 'five_to_ten', label: '5 - 10 Lacs'},
          {code: 'ten_to_twenty_five', label: '10 - 25 Lacs'},
          {code: 'twenty_five_to_hundred', label: '25 Lacs - 1 Crore'},
          {code: 'above_hundred', label: 'More than 1 Crore'},
        ],
        kind: 'income_bracket',
      },
    ],
    kind: 'pick_list',
  },
  id: hexId(0x714),
  method: 'pick_lists.get',
};

/**
 * Has no `verified_at` key. The full record adds one in a copy, while the record with missing
 * fields uses this object as it is.
 */
const primaryEmail = {communication_id: contact.email, contact_type: 'email', is_primary: true};

/**
 * `own` is spread last, so a caller could override `is_primary` with it; neither call does.
 */
const mobile = (communication_id: string, own: object) => ({
  communication_id,
  contact_type: 'mobile_number',
  is_primary: true,
  ...own,
});

type Known = {
  /**
   * The first of four ids in a row: user, lead, member and the answer itself. 0x720 takes up 0x720
   * to 0x723, so the numbers of two records must lie at least four apart.
   */
  number: number;
  contacts: object[];
  /**
   * With null the 'pan' section stays in the list and only its `account_number` is null.
   */
  pan: string | null;
  dateOfBirth: string;
  /** What of the member is filled in; nothing at first. */
  member?: object;
  /**
   * Kept apart from `member` because it sits inside `professional_details`. `member` is spread
   * over the top level only, so passing that block there would replace it whole and drop its other
   * keys.
   */
  occupation?: string;
};

/**
 * An empty section still names its `kind`, so a lookup by kind finds a list without items, not
 * undefined.
 */
const none = (kind: string) => ({items: [], kind});

/** All that is on record of someone who registers. */
const registration = ({number, contacts, pan, dateOfBirth, member, occupation}: Known) => ({
  api_version: '1.0',
  context: 'string',
  data: [
    {id: uuid(number), kind: 'user', lead_id: uuid(number + 1), name: 'User'},
    {items: contacts, kind: 'contact'},
    {
      birth_place: {country: null, state: null, city: null},
      citizenship_type: null,
      date_of_birth: dateOfBirth,
      display_name: 'User',
      entity_type: 'individual',
      fatca_details: {
        networth: null,
        networth_on_date: null,
        source_of_wealth: null,
        other_source_of_wealth: null,
        market_experience: null,
        mother_maiden_name: null,
        father_or_spouse_name: null,
        political_status: 'not_applicable',
      },
      first_name: 'User',
      gender: null,
      id: uuid(number + 2),
      is_primary: false,
      kind: 'member',
      kyc_status: 'not_available',
      last_name: '',
      marital_status: null,
      middle_name: '',
      nationality: null,
      professional_details: {
        education: null,
        occupation: occupation ?? null,
        designation: null,
        company_name: null,
        industry: null,
        annual_income: null,
        annual_income_bracket: null,
      },
      profile_image: null,
      resident_type: null,
      salutation_title: null,
      ...member,
    },
    none('address'),
    none('bank_account'),
    {account_number: pan, kind: 'pan'},
    none('document'),
    none('tax_detail'),
  ],
  id: hexId(number + 3),
});

/**
 * A largely filled-in member with KYC approved. What `member` leaves out keeps the blank defaults,
 * such as the null `nationality`. 'date' merely marks a contact as verified and can't be parsed as
 * a day; the number from 'kyc' has null there instead.
 */
export const updateRegistrationMock = registration({
  number: 0x720,
  contacts: [
    {...primaryEmail, verified_at: 'date'},
    mobile(contact.mobile, {verified_at: 'date', region_code: '91'}),
    mobile('9000000102', {verified_at: null, region_code: '91', source: 'kyc'}),
  ],
  pan: family.spouse.pan,
  dateOfBirth: family.spouse.dateOfBirth,
  member: {
    citizenship_type: 'pio_oci',
    display_name: 'Test',
    first_name: 'Test',
    gender: 'female',
    kyc_status: 'approved',
    marital_status: 'married',
    resident_type: 'resident',
  },
  occupation: 'service',
});

/**
 * Without `member` and `occupation` the defaults stand: gender, citizenship, marital status,
 * resident type and occupation are null, and `kyc_status` is 'not_available'. There is no mobile
 * number among the contacts either.
 */
export const updateRegistrationWithMissingFieldsMock = registration({
  number: 0x730,
  contacts: [primaryEmail],
  pan: family.brother.pan,
  dateOfBirth: family.brother.dateOfBirth,
});
