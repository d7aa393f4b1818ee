/*
 * Builds the requests that save each step of the registration, and checks or describes the input
 * that goes into them. The builders only return an object and leave the sending to their caller.
 * Labels shown on screen become the service's codes through codeOf, and dates go through
 * getFormattedDate. Several functions read the current member, the pick lists or the missing
 * fields from the shared store when they are called, so these must be loaded by then.
 */
import {INDIA_REGIONAL_CODE, MOBILE_NUMBER} from '#/domain/accountConstants';
import {getFormattedDate} from '#/domain/dates';
import {PRODUCTS} from '#/domain/investConstants';
import {getAllMembersSelector, getProductAccounts} from '#/domain/members';
import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {hasUserName} from '#/services/loginSession';
import {getState} from '#/state/store';
import {
  ADDRESS_TYPE,
  KIND,
  PAN_FIRST_FIVE_CHARACTERS,
  PAN_FIRST_NINE_CHARACTERS,
  PICKLIST_KIND,
  POLITICAL_STATUS,
  REGISTRATION_STATUS,
} from './constants';
import {type Constraints, customValidate} from './customValidate';
import {codeOf} from './pickLists';
import {getIsPrimaryMember, getMemberId, getResidency, isAddressTypeAvailable} from './readers';
import type {NomineeEntry, PickedFile, RegistrationUpdateRequest, TaxResidencyEntry} from './records';
import {isMinorAccount, isMobileNumberAvailable, isMobileNumberVerified} from './status';

/**
 * Without a method the key is absent from the request instead of being undefined, since spreading
 * undefined adds nothing.
 */
const request = (
  context: string,
  data: RegistrationUpdateRequest['data'],
  method?: string,
): RegistrationUpdateRequest => ({api_version: '1.0', context, ...(method && {method}), data});

// Requests

export function openInvestAccountCallHelper(
  pan: string,
  /** As the date picker shows it. */
  dateOfBirth: string,
  isdCode?: string,
  overseasNumber?: string,
  indianNumber?: string,
  memberId?: string,
) {
  // Both kinds of number share this shape, with the country's code kept apart from the number
  // itself.
  const mobile = (region_code: string, communication_id: string) => ({
    kind: KIND.CONTACT,
    items: [{region_code, contact_type: MOBILE_NUMBER, communication_id}],
  });
  // An empty memberId falls back to the stored member as well, because of || instead of ??.
  const data: RegistrationUpdateRequest['data'] = [
    {kind: KIND.PAN, account_number: pan},
    {kind: KIND.MEMBER, date_of_birth: getFormattedDate(dateOfBirth), id: memberId || getMemberId()},
  ];
  // At most one number is sent. The Indian one goes first, and an overseas number needs its
  // country's code: "44" with no number adds nothing.
  if (indianNumber) data.push(mobile(INDIA_REGIONAL_CODE, indianNumber));
  else if (isdCode && overseasNumber) data.push(mobile(isdCode, overseasNumber));
  return request('Save PAN', data, 'registrations.put');
}

/**
 * The arguments go by position and nearly all are plain texts, so the compiler doesn't notice two
 * that are swapped. The five optional ones are used only if an address is due.
 */
export function kycDetailsCallHelper(
  name: string,
  citizenshipType: string | undefined,
  residentType: string | undefined,
  entityType: string | undefined,
  gender: string | undefined,
  maritalStatus: string | undefined,
  occupation: string | undefined,
  memberId: string,
  fatherOrSpouseName: string | undefined,
  nationality: string | undefined,
  premises?: string,
  pinCode?: string,
  city?: string,
  state?: string,
) {
  // Gender and marital status are sent in lower case without a look at the pick lists. When one
  // isn't given it stays undefined.
  const data: RegistrationUpdateRequest['data'] = [
    {
      kind: KIND.MEMBER,
      id: memberId,
      first_name: name,
      citizenship_type: citizenshipType,
      resident_type: residentType,
      nationality,
      entity_type: entityType,
      fatca_details: {kind: KIND.FATCA_DETAILS, father_or_spouse_name: fatherOrSpouseName},
      gender: gender?.toLowerCase(),
      marital_status: maritalStatus?.toLowerCase(),
      professional_details: {kind: KIND.PROFESSIONAL_DETAILS, occupation},
    },
  ];
  // The primary member's name is the name of the login too. This asks the store about the current
  // member and doesn't look at the memberId passed in.
  if (getIsPrimaryMember()) data.push({kind: KIND.USER, name});
  // The address goes along only while the service reports the resident address as missing.
  // Otherwise the values given for it are dropped.
  if (isAddressTypeAvailable(ADDRESS_TYPE.RESIDENT))
    data.push({
      kind: KIND.ADDRESS,
      items: [
        {
          address_label: ADDRESS_TYPE.ADDRESS_LABEL,
          address_type: ADDRESS_TYPE.RESIDENT,
          premises,
          pincode: pinCode,
          city_name: city,
          state_name: state,
          country_name: ADDRESS_TYPE.COUNTRY_NAME,
        },
      ],
    });
  return request('Add Kyc details', data);
}

/**
 * Shares fatca_details and professional_details with kycDetailsCallHelper, but fills other fields
 * of them: the source of wealth and the income here, the parent or spouse and the occupation
 * there.
 */
export const basicDetailsCallHelper = (
  countryOfBirth: string | undefined,
  sourceOfWealth: string | undefined,
  incomeBracket: string | undefined,
  memberId: string,
  cityOfBirth: string,
) =>
  request('Add Basic details', [
    {
      kind: KIND.MEMBER,
      id: memberId,
      fatca_details: {kind: KIND.FATCA_DETAILS, source_of_wealth: sourceOfWealth},
      professional_details: {kind: KIND.PROFESSIONAL_DETAILS, annual_income_bracket: incomeBracket},
      birth_place: {city: cityOfBirth, country: countryOfBirth, kind: KIND.BIRTH_PLACE},
    },
  ]);

/** An empty list says that the investor nominates nobody. */
export const createNomineePayload = (nominees: NomineeEntry[], isNomineeInStatement: boolean) =>
  request('Add Nominee', [
    {kind: KIND.MEMBER, id: getMemberId()},
    {kind: KIND.NOMINEE, items: nominees.map(nominee => nomineeItem(nominee, isNomineeInStatement))},
    {kind: KIND.PRODUCT_ACCOUNT, no_nomination: nominees.length === 0},
  ]);

/**
 * A label that the pick list doesn't have becomes an empty text, so "Friend" without an entry is
 * sent as ''. The guardian's fields are added for a minor only; for an adult they are absent even
 * if the entry still holds a guardian from before.
 */
const nomineeItem = (nominee: NomineeEntry, isNomineeInStatement: boolean) => ({
  full_name: nominee.fullName,
  relationship: codeOf(PICKLIST_KIND.NOMINEE_RELATIONSHIP, nominee.relationshipWithAccHolder) ?? '',
  percentage: nominee.percentageAllocation,
  dob: getFormattedDate(nominee.dob),
  nominee_in_soa: isNomineeInStatement,
  email: nominee.nomineeEmail,
  phone_number: nominee.nomineeMobile,
  identifier_type: getNomineeIdentifierType(nominee),
  identifier: getNomineeIdentifierNumber(nominee),
  gender: codeOf(PICKLIST_KIND.GENDER, nominee.gender) ?? '',
  address: nominee.address,
  pincode: nominee.pincode,
  city: nominee.selectedCity?.value,
  state: nominee.stateName,
  country: nominee.countryAddress,
  ...(nominee.isMinor && {
    guardian_name: nominee.guardianName,
    guardian_relationship:
      codeOf(PICKLIST_KIND.GUARDIAN_NOMINEE_RELATIONSHIP, nominee.relationshipWithNominee) ?? '',
  }),
});

/**
 * The items hold nothing but percentages, so their order is all that connects them with the
 * nominees. Keep the list in the order it was given.
 */
export const createNomineePercentageAllocation = (nominees: NomineeEntry[]) =>
  request('Add nominee with percentage allocation', [
    {kind: KIND.MEMBER, id: getMemberId()},
    {kind: KIND.NOMINEE, items: nominees.map(nominee => ({percentage: nominee.percentageAllocation}))},
  ]);

export function createFatcaDetailsPayload(
  options: {isPoliticallyExposed: boolean; isRelatedToPoliticallyExposed: boolean},
  taxResidencies: TaxResidencyEntry[],
) {
  // The two flags end up in one status. Being exposed oneself outranks a relation, so this value
  // counts only if the first flag is off.
  const related = options.isRelatedToPoliticallyExposed
    ? POLITICAL_STATUS.RELATED
    : POLITICAL_STATUS.NOT_APPLICABLE;
  const political_status = options.isPoliticallyExposed ? POLITICAL_STATUS.EXPOSED : related;
  // A country's code is passed on as codeOf gives it, without the empty text that stands in for an
  // unknown label of a nominee.
  return request('PEP and Tax residency', [
    {
      kind: KIND.MEMBER,
      id: getMemberId(),
      fatca_details: {kind: KIND.FATCA_DETAILS, political_status},
    },
    {
      kind: KIND.TAX_DETAIL,
      items: taxResidencies.map(({country, tpin}) => ({
        country: codeOf(PICKLIST_KIND.COUNTRY, country),
        tpin,
      })),
    },
  ]);
}

// Members and users

export const hasUserProfile = () => hasUserName() && isMobileNumberAvailable() && isMobileNumberVerified();

/**
 * Looks only at its arguments, not at the store. One single contact has to be a mobile number,
 * Indian and primary: a primary number abroad beside a secondary Indian one gives false.
 */
export const hasPanAndMobileNumber = (
  member?: {masked_pan?: string | null},
  user?: {
    contacts?: {contact_type: string; region_code?: string | null; is_primary?: boolean | null}[] | null;
  } | null,
) =>
  Boolean(member?.masked_pan) &&
  Boolean(
    user?.contacts?.some(
      ({contact_type, region_code, is_primary}) =>
        contact_type === MOBILE_NUMBER && region_code === INDIA_REGIONAL_CODE && is_primary,
    ),
  );

/** The activated accounts of grown-up members: one of them may act for a minor. */
export function getAccountForGuardian() {
  // The filter runs once over the accounts of all members, and the loop below then picks each
  // member's own from the result.
  const activated = getProductAccounts(PRODUCTS.MF, getAllMembersSelector(getState())).filter(
    ({registration_status}) => registration_status === REGISTRATION_STATUS.ACTIVATED,
  );
  // A minor gives an empty list, which flatMap removes, and an adult gives one entry for each
  // activated account: adults with one and two accounts make three entries. The residency label is
  // set after the spread, so it replaces any resident_type of the account. Without loaded members
  // the result is empty.
  return Object.entries(getState().user.memberDetailsResponse ?? {}).flatMap(([memberId, member]) =>
    isMinorAccount(member.date_of_birth, false)
      ? []
      : activated
          .filter(({member_id}) => member_id === memberId)
          .map(account => ({
            ...account,
            resident_type: getResidency(member.entity_type, member.citizenship_type, member.resident_type),
            profile_image: member.profile_image,
          })),
  );
}

// Nominees

const LETTERS = /^[a-z ]+$/i;
/**
 * The caret keeps the field's name from being put before the message, so the text appears exactly
 * as written.
 */
const required = (message: string) => ({presence: {message: `^${message}`}});
const relationship = required('Please select a relationship');
/**
 * Shared by adults and minors. The pattern takes only the letters a to z and spaces, so "Ravi 2"
 * fails, and so does a name with a dot or an accent.
 */
const name = {
  ...required('Name cannot be blank'),
  format: {pattern: LETTERS, message: '^Please enter a valid name'},
};

/**
 * The length message has no caret, so the field's name is put before it: "Name should not be
 * greater than 40 characters".
 */
const nomineeConstraints: Constraints = {
  name: {...name, length: {maximum: 40, message: 'should not be greater than 40 characters'}},
  relationship,
};
/**
 * A minor needs a guardian as well, and has no limit on the length of the name.
 */
const minorNomineeConstraints: Constraints = {
  name,
  relationship,
  guardian_name: {
    ...required('Guardian name cannot be blank'),
    format: {pattern: LETTERS, message: '^Please enter a valid guardian name'},
  },
};

/**
 * All spaces go, also those inside, so "meera  RAO" equals "Meera Rao". The default covers
 * undefined but not null, which a caller has to replace first.
 */
const normalised = (text = '') => text.replace(/\s/g, '').toLowerCase();

/** The messages of each field, empty when the nominee can be saved. Someone can't nominate themselves. */
export function validateNomineeDetails(
  nominee: NomineeEntry,
  _nominees: NomineeEntry[],
  investor: {name?: string | null; pan?: string | null},
): Record<string, string[]> {
  const {fullName, relationshipWithAccHolder, guardianName, nomineePAN, isMinor} = nominee;
  // An empty PAN is never compared, so leaving it out can't count as a match. Letters are compared
  // without regard to case.
  const isSamePan = nomineePAN && nomineePAN.toLowerCase() === investor.pan?.toLowerCase();
  // The PAN's message and those for the names use different keys, so neither overwrites the other
  // and both can appear at once.
  return {
    ...(isSamePan && {nomineePAN: ["Nominee PAN cannot be the same as investor's PAN."]}),
    ...checkNames(),
  };

  // Stops at the first clash of names and returns that message alone; the constraints run only
  // when there is none. An invalid relationship is therefore told only after the clash is gone.
  function checkNames() {
    const own = normalised(fullName);
    // This comes before the comparison with the investor, so a minor who shares a name with both
    // gets the guardian's message. Blank names skip both comparisons and reach the constraints,
    // which say that the name is missing.
    if (own && isMinor && own === normalised(guardianName))
      return {guardian_name: ["Nominee's name cannot be same as the guardian's name."]};
    if (own && own === normalised(investor.name ?? ''))
      return {name: ["Nominee's name cannot be same as the investor's name."]};
    // The guardian's name is passed for adults too, but their constraints have no rule for it.
    return customValidate(
      {name: fullName, relationship: relationshipWithAccHolder, guardian_name: guardianName},
      isMinor ? minorNomineeConstraints : nomineeConstraints,
    );
  }
}

/**
 * Compares with ===, which suits texts. A field that holds an array or object would differ between
 * two copies with equal content.
 */
const agreeIn = (fields: (keyof NomineeEntry)[]) => (a: NomineeEntry, b: NomineeEntry) =>
  fields.every(field => a[field] === b[field]);

/**
 * The share, the city and the guardian aren't compared, so an entry whose percentageAllocation has
 * changed is still found as the same nominee.
 */
const hasSameDetails = agreeIn([
  'fullName',
  'nomineePAN',
  'relationshipWithAccHolder',
  'dob',
  'nomineeEmail',
  'nomineeMobile',
  'gender',
  'dl',
  'aadhar',
  'address',
  'pincode',
]);

/** Whether two entries are the same nominee, for finding one in the list. */
export const nomineeDetailCondition = (a: NomineeEntry, b: NomineeEntry) =>
  hasSameDetails(a, b) && a.selectedDocumentType?.key === b.selectedDocumentType?.key;
/**
 * Leaves out the document, the contact data and the address, so minors who differ only in those
 * count as the same.
 */
export const minorNomineeDetailCondition = agreeIn([
  'guardianName',
  'fullName',
  'relationshipWithAccHolder',
  'relationshipWithNominee',
  'dob',
]);

/**
 * The licence is also the answer when no document is selected. getNomineeIdentifierNumber falls
 * back to dl for the same reason, and the two must change together or a number would be sent under
 * the wrong type.
 */
function getNomineeIdentifierType({selectedDocumentType}: NomineeEntry) {
  if (selectedDocumentType?.key === 'nomineePAN') return 'pan';
  return selectedDocumentType?.key === 'aadhar' ? 'aadhar' : 'driving_licence';
}
/**
 * The key of a document type is also the name of the field with its number: the key nomineePAN
 * reads nominee.nomineePAN.
 */
const getNomineeIdentifierNumber = (nominee: NomineeEntry) =>
  nominee[nominee.selectedDocumentType?.key ?? 'dl'];

// Inputs

/** A PAN's middle characters are digits. An iPhone changes the open keyboard only if the field has `returnKeyType="done"`. */
export const getPanKeyboardType = (pan = '') =>
  pan.length >= PAN_FIRST_FIVE_CHARACTERS && pan.length < PAN_FIRST_NINE_CHARACTERS
    ? 'number-pad'
    : 'default';

/**
 * Accepts unfinished input, the empty text included, so a pass doesn't mean that a number is
 * complete. A leading zero is refused at once.
 */
export const overseasMobileNumberValidate = (text: string) => /^(?!0)\d{0,15}$/.test(text);
export const isdValidate = (text: string) => /^(?!0)\d{0,3}$/.test(text);

// Files

export const getFileExtension = (fileName: string) => /\.([^.]*)$/.exec(fileName)?.[1]?.toLowerCase() ?? '';

/**
 * The nested file counts only when it is an object; any other value has no name to read.
 */
const nestedName = ({file}: PickedFile) => (typeof file === 'object' ? file.fileName : undefined);

/** Pickers don't always tell a file's name, so its type has to do then. */
export const getFileExtensionSafe = (picked: PickedFile) => {
  const {fileName = '', type = ''} = picked;
  // For "image/jpeg" this gives "jpg", so a type and a file name lead to the same extension. A
  // type without a slash, such as "unknown", gives undefined and leaves the choice to the nested
  // name.
  const subtype = /^[^/]+\/(.+)$/.exec(type.toLowerCase())?.[1]?.replace('jpeg', 'jpg');
  // The file's own name goes before its type, and the nested name comes last. An extension that
  // isn't found is an empty text, which || passes over and ?? would keep.
  return getFileExtension(fileName) || subtype || getFileExtension(nestedName(picked) ?? '');
};

/**
 * Empty names are passed over like absent ones, so the result is never empty and can be shown as
 * it is.
 */
export const getFileNameSafe = (picked: PickedFile) =>
  picked.fileName || nestedName(picked) || picked.name || 'Unknown file';

export const setSignUpMandateUserProperty = () => setAmplitudeUserProps({exp_mandate_in_signup: false});
