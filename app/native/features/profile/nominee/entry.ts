import {AADHAR_LENGTH, MAX_DL_LENGTH, PAN_LENGTH, PHONE_LENGTH} from '#/domain/accountConstants';
import {formateDateForDatePicker, getFormattedDate} from '#/domain/dates';
import {isValidDlNumber, isValidPanNumber} from '#/domain/validators';
import {NATIONALITY} from '#/features/registration/constants';
import {validateEmail, validateNumber} from '#/features/registration/contactPatterns';
import {isMinorAccount} from '#/features/registration/status';
import {getNomineeRelationship} from '../changeRequests/pickLists';
import type {NomineeChangeRecord} from '../changeRequests/records';

/** One nominee, as the form edits them. */
export type NomineeFormEntry = {
  nomineeName: string;
  selectedRelationship: {key: string; label?: string};
  /** As the date picker shows it. */
  nomineeDob: string;
  panNumber: string;
  guardianName: string;
  gender: string;
  address: string;
  percentage: number;
  email: string;
  phone_number: string;
  identifier_type: string;
  identifier: string;
  pincode: string;
  city: string;
  state: string;
  country: string;
  nominee_in_soa: boolean;
  /** Only what was typed is tested: the service may hand out a number masked. */
  error: Partial<Record<'nomineeNameError' | 'identifierError' | 'phoneNumberError' | 'email', string>>;
};

export const DOCUMENT_TYPES = [
  {key: 'pan', label: 'PAN', maxLength: PAN_LENGTH},
  {key: 'aadhar', label: 'Last 4 digits of Aadhar', maxLength: AADHAR_LENGTH},
  {key: 'dl', label: 'Driving License Number', maxLength: MAX_DL_LENGTH},
];

export const documentTypeOf = (key: string) => DOCUMENT_TYPES.find(type => type.key === key);

type StoredNominee = Record<string, unknown>;

function entryOf(nominee: StoredNominee, relationshipLabel?: string): NomineeFormEntry {
  const text = (field: string) => String(nominee[field] ?? '');
  return {
    nomineeName: text('full_name'),
    selectedRelationship: {key: text('relationship'), label: relationshipLabel},
    nomineeDob: formateDateForDatePicker(text('date_of_birth')),
    panNumber: text('pan_number'),
    guardianName: text('guardian_name'),
    gender: text('gender'),
    address: text('address'),
    percentage: Number(nominee.percentage) || 0,
    email: text('email'),
    phone_number: text('phone_number'),
    // The registration's word for a driving licence isn't this form's.
    identifier_type: text('identifier_type').replace('driving_licence', 'dl'),
    identifier: text('identifier'),
    pincode: text('pincode'),
    city: text('city'),
    state: '',
    country: text('country'),
    nominee_in_soa: Boolean(nominee.nominee_in_soa),
    error: {},
  };
}

export const formatNomineeList = (nominees: readonly StoredNominee[]) =>
  nominees.map(nominee => entryOf(nominee, getNomineeRelationship(String(nominee.relationship))));
export const blankEntry = () => entryOf({});

const bare = (name: string) => name.replace(/\s/g, '').toLowerCase();
export const isNameSameAsInvestor = (name: string, investor?: string | null) =>
  bare(name) !== '' && bare(name) === bare(investor ?? '');

export const emailMessage = (text: string) => (validateEmail(text) ? '' : 'Enter a valid email');

export const mobileMessage = (text: string) =>
  text.length === PHONE_LENGTH && validateNumber(text) ? '' : 'Invalid mobile number';

/** A document's number as the field shows it, and what is wrong with it. */
export function testIdentifier(type: string, typed: string) {
  if (type === 'pan') {
    const identifier = typed.replace(/\s/g, '.').toUpperCase();
    return {identifier, message: isValidPanNumber(identifier) ? '' : 'Invalid PAN Number'};
  }
  if (type === 'aadhar')
    return {identifier: typed, message: /^\d{4}$/.test(typed) ? '' : 'Invalid Aadhar Number'};
  return {identifier: typed, message: type === 'dl' && !isValidDlNumber(typed) ? 'Invalid DL Number' : ''};
}

export const isMinorNominee = ({nomineeDob}: NomineeFormEntry) =>
  nomineeDob !== '' && isMinorAccount(nomineeDob);

function isFieldValidationFailing(entry: NomineeFormEntry) {
  const required = [
    entry.nomineeName,
    entry.selectedRelationship.key,
    entry.nomineeDob,
    entry.gender,
    entry.address,
    entry.pincode,
    entry.state,
    entry.city,
    entry.email,
    entry.phone_number,
    documentTypeOf(entry.identifier_type)?.key ?? '',
    entry.identifier,
  ];
  return required.some(text => !text.trim()) || Object.values(entry.error).some(Boolean);
}

export const disableCta = (entry: NomineeFormEntry) =>
  isFieldValidationFailing(entry) || (isMinorNominee(entry) && !entry.guardianName.trim());

export function recordOf(entry: NomineeFormEntry, isOnStatements: boolean): NomineeChangeRecord {
  const {percentage, address, pincode, city, state, email, phone_number, identifier, identifier_type} = entry;
  const guardian_name = entry.guardianName.trim();
  return {
    full_name: entry.nomineeName,
    relationship: entry.selectedRelationship.key,
    dob: getFormattedDate(entry.nomineeDob),
    gender: entry.gender.toLowerCase(),
    percentage,
    address,
    pincode,
    city,
    state,
    country: entry.country || NATIONALITY.INDIA,
    email,
    phone_number,
    identifier,
    identifier_type,
    nominee_in_soa: entry.nominee_in_soa || isOnStatements,
    ...(guardian_name && {guardian_name}),
  };
}
