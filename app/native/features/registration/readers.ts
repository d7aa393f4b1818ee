import {INDIA_REGIONAL_CODE, MOBILE_NUMBER} from '#/domain/accountConstants';
import {getAllMembersSelector} from '#/domain/members';
import type {IsCurrent} from '#/state/guard';
import {getState} from '#/state/store';
import {
  CITIZENSHIP_TYPE,
  ENTITY_TYPE,
  KIND,
  NATIONALITY,
  NRI_BANK_ACCOUNT_TYPE,
  PIO_OCI_BANK_ACCOUNT_TYPE,
  REGISTRATION_STATUS,
  RESIDENCY_TYPE,
  RESIDENT_TYPE,
  RI_BANK_ACCOUNT_TYPE,
} from './constants';
import {
  type MissingField,
  type PickListItem,
  type RegistrationRecord,
  recordIn,
  type TaxResidencyEntry,
} from './records';

// Small questions to the store as it is now: to the member being registered, the pick lists and the user's record

export const getRegistrationData = <Kind extends RegistrationRecord['kind']>(kind: Kind) =>
  recordIn(getState().signUp.registrationResponse, kind);

const getMember = () => getRegistrationData(KIND.MEMBER);

export const getRegistrationStatus = () =>
  getRegistrationData(KIND.PRODUCT_ACCOUNT)?.registration_status ?? '';
/** The member being registered. Writes about other members don't change it. */
export const getMemberId = () => getState().signUp.memberId;
/** Taken before an `await`: holds until the registration is about somebody else. */
export function guardMember(): IsCurrent {
  const id = getMemberId();
  return () => getMemberId() === id;
}
export const getIsPrimaryMember = () => getMember()?.is_primary;

/** The service lists missing fields and missing addresses apart. Either list may be absent, so that their places tell nothing. */
const getMissing = () => getRegistrationData(KIND.MISSING_REQUIRED_FIELDS)?.items ?? [];

/** For "member" the whole list of missing fields, for a nested record its entry in that list. */
export function getMissingFields(kind: typeof KIND.MEMBER): MissingField[];
export function getMissingFields(kind: string): Record<string, string[]> | undefined;
export function getMissingFields(kind: string) {
  const missing = getMissing().find(({member}) => member)?.member ?? [];
  return kind === KIND.MEMBER
    ? missing
    : missing.find(field => typeof field === 'object' && field !== null && kind in field);
}

/** The service still needs this address. */
export const isAddressTypeAvailable = (addressType: string) =>
  getMissing().some(({addresses}) => addresses?.some(({address_type}) => address_type === addressType));

export const getIndianMobileContactDetails = () =>
  getRegistrationData(KIND.CONTACT)?.items?.find(
    ({region_code, contact_type}) => region_code === INDIA_REGIONAL_CODE && contact_type === MOBILE_NUMBER,
  );

const isIndividual = (citizenship: string, resident?: string) => {
  const member = getMember();
  return (
    member?.entity_type === ENTITY_TYPE.INDIVIDUAL &&
    member.citizenship_type === citizenship &&
    (!resident || member.resident_type === resident)
  );
};
export const isNRI = () => isIndividual(CITIZENSHIP_TYPE.INDIAN, RESIDENT_TYPE.NON_RESIDENT);
export const isPIO = () => isIndividual(CITIZENSHIP_TYPE.PIO_OCI);
export const isResidentIndian = () => isIndividual(CITIZENSHIP_TYPE.INDIAN, RESIDENT_TYPE.RESIDENT);

export const shouldResumeRegistration = (status: string) =>
  status === REGISTRATION_STATUS.INITIATED || status === REGISTRATION_STATUS.DISCREPANT;

export type Relative = {first_name: string; date_of_birth?: string | null};

const namesakesOf = (person: Relative) =>
  getAllMembersSelector(getState()).filter(
    ({is_primary, first_name, date_of_birth}) =>
      !is_primary &&
      first_name?.toLowerCase() === person.first_name.toLowerCase() &&
      date_of_birth === person.date_of_birth,
  );

/** The id of the relative with this name and birthday whose registration is still open, or an empty text. */
export const findAdded = (person: Relative) =>
  namesakesOf(person).find(({product_accounts}) =>
    (product_accounts ?? []).every(
      ({registration_status: status}) => !status || shouldResumeRegistration(status),
    ),
  )?.id ?? '';

/** Whether the service has taken over the registration of the relative with this name and birthday. */
export const isRegistered = (person: Relative) => namesakesOf(person).length > 0 && !findAdded(person);

/** The service has taken over: there is nothing left for the investor to fill in. */
export const shouldRedirectToCompletionModal = () => {
  const status = getRegistrationStatus();
  return status !== '' && !shouldResumeRegistration(status);
};

/** How far the registration of an investment account is, and where to go on with it. */
export function getSignupStatus(productAccountId: string) {
  const account = getAllMembersSelector(getState())
    .flatMap(({product_accounts}) => product_accounts ?? [])
    .find(({id}) => id === productAccountId);
  const registrationStatus = account?.registration_status ?? '';
  return {
    redirectTo: 'complete_registration' as const,
    memberId: account?.member_id ?? '',
    registrationStatus,
    isRegistrationCompleted: registrationStatus === REGISTRATION_STATUS.ACTIVATED,
    isRegistrationInProgress: registrationStatus === REGISTRATION_STATUS.IN_PROGRESS,
  };
}

export const isMemberPresent = () => getAllMembersSelector(getState()).length > 0;

export const getFilteredPickList = (kind: string) =>
  getState().signUp.filterPicklist.find(group => group.kind === kind)?.value;

export const formatPickList = (items: PickListItem[] = []) =>
  items.map(({code, label}) => ({key: code, label}));

export const getBankAccounts = () =>
  getBankAccountsDetails(getMember()?.citizenship_type, getMember()?.resident_type);

/** Persons of Indian origin are "pio_oci" in the registration, but "oci" in the list of account types. */
const accountHolder = (citizenship?: string | null) =>
  citizenship === 'oci' ? CITIZENSHIP_TYPE.PIO_OCI : citizenship;

/** The types of bank account that such a member may link. */
export function getBankAccountsDetails(citizenship_type?: string | null, resident_type?: string | null) {
  return (getFilteredPickList(KIND.BANK_ACCOUNT_TYPE) ?? [])
    .filter(
      ({applicability}) =>
        accountHolder(applicability?.member_citizenship_type) === accountHolder(citizenship_type) &&
        applicability?.member_resident_type === resident_type,
    )
    .map(({code, label, meta}) => ({
      key: code,
      label,
      bank_account_type: meta?.bank_account_type,
      resident_type: meta?.bank_account_resident_type,
    }));
}

export function getBankAccountTypes(citizenshipType?: string, residentType?: string) {
  if (citizenshipType === CITIZENSHIP_TYPE.PIO_OCI) return PIO_OCI_BANK_ACCOUNT_TYPE;
  return citizenshipType === CITIZENSHIP_TYPE.INDIAN && residentType === RESIDENT_TYPE.NON_RESIDENT
    ? NRI_BANK_ACCOUNT_TYPE
    : RI_BANK_ACCOUNT_TYPE;
}

/** Countries that can't be chosen again as a tax residency. */
export const filterTaxAddedCountryList = (taxResidencies: TaxResidencyEntry[] = []): string[] => [
  NATIONALITY.INDIA,
  ...taxResidencies.map(({country}) => country),
];

/** The service knows a residency by its citizenship and resident type. */
const RESIDENCY_CODES = {
  [RESIDENCY_TYPE.RESIDENT_INDIVIDUAL]: [CITIZENSHIP_TYPE.INDIAN, RESIDENT_TYPE.RESIDENT],
  [RESIDENCY_TYPE.FOREIGN_NATIONAL]: [CITIZENSHIP_TYPE.FOREIGN_NATIONAL, RESIDENT_TYPE.NON_RESIDENT],
  [RESIDENCY_TYPE.NON_RESIDENT_INDIAN]: [CITIZENSHIP_TYPE.INDIAN, RESIDENT_TYPE.NON_RESIDENT],
  [RESIDENCY_TYPE.PERSON_OF_INDIAN_ORIGIN]: [CITIZENSHIP_TYPE.PIO_OCI, RESIDENT_TYPE.RESIDENT],
} as const;
type Residency = keyof typeof RESIDENCY_CODES;

/** The codes of a residency's label; any label that isn't known counts as a person of Indian origin. */
export function setPayloadEntities(label: string) {
  const [citizenship_type, resident_type] =
    RESIDENCY_CODES[label as Residency] ?? RESIDENCY_CODES[RESIDENCY_TYPE.PERSON_OF_INDIAN_ORIGIN];
  return {entity_type: ENTITY_TYPE.INDIVIDUAL, citizenship_type, resident_type};
}

/**
 * The codes to send with an answer about the residency. The record's own are kept if it has all of them, or nothing was
 * chosen.
 */
export function getResidencyCodes(label: string) {
  const {entity_type, citizenship_type, resident_type} = getMember() ?? {};
  const isKnown = entity_type && citizenship_type && resident_type;
  if (label && !isKnown) return setPayloadEntities(label);
  return {
    entity_type: entity_type || undefined,
    citizenship_type: citizenship_type || undefined,
    resident_type: resident_type || undefined,
  };
}

/** The label of a member's codes, or an empty text. */
export function getResidency(
  entityType?: string | null,
  citizenshipType?: string | null,
  residentType?: string | null,
) {
  if (entityType !== ENTITY_TYPE.INDIVIDUAL) return '';
  if (citizenshipType === CITIZENSHIP_TYPE.PIO_OCI) return RESIDENCY_TYPE.PERSON_OF_INDIAN_ORIGIN;
  const match = Object.entries(RESIDENCY_CODES).find(
    ([, [citizenship, resident]]) => citizenship === citizenshipType && resident === residentType,
  );
  return match?.[0] ?? '';
}
