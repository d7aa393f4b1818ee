import dayjs from 'dayjs';
import {EMAIL, INDIA_REGIONAL_CODE, MOBILE_NUMBER} from '#/domain/accountConstants';
import {getFormattedDate} from '#/domain/dates';
import {PRODUCTS} from '#/domain/investConstants';
import {getAllMembersSelector, getProductAccounts} from '#/domain/members';
import {getRemoteValue} from '#/services/remoteConfig';
import {getState} from '#/state/store';
import {
  AGE_PROOF_DOCUMENT_TYPE_LIST,
  BANK_DOCUMENT_TYPE_LIST,
  DEFAULT_USER_NAME,
  KIND,
  KYC_APPROVED,
  KYC_UNDER_PROCESS,
  MIN_AGE_TO_BE_MAJOR,
  REGISTRATION_STATUS,
} from './constants';
import {HYPERVERGE_KYC_REMOTE_CONFIG_KEY} from './kycVendor';
import {
  getIsPrimaryMember,
  getMissingFields,
  getRegistrationData,
  getRegistrationStatus,
  shouldResumeRegistration,
} from './readers';
import type {Contact} from './records';

// What the member being registered has done already. Each call reads the service's last answer.

const getMember = () => getRegistrationData(KIND.MEMBER);

export const isRegistrationComplete = () => getRegistrationStatus() === REGISTRATION_STATUS.ACTIVATED;
/** How far the member's accounts are. They may have several, as non-residents do. */
const getAccountStatuses = () =>
  getProductAccounts(
    PRODUCTS.MF,
    getAllMembersSelector(getState()).filter(({id}) => id === getMember()?.id),
  ).map(({registration_status}) => registration_status ?? '');
const hasOpenAccount = () => getAccountStatuses().includes(REGISTRATION_STATUS.ACTIVATED);

/** Whether there is somebody to fill in a form for: their registration has begun, and isn't complete yet. */
export const canFillIn = () =>
  Boolean(getMember()?.id) &&
  !isRegistrationComplete() &&
  (!hasOpenAccount() || getAccountStatuses().some(shouldResumeRegistration));
/**
 * Bank account and nominees are the same for all accounts of a member. Once one of these is open, they change by the profile's
 * requests, which ask for a password; the registration of another one only fills in what is missing.
 */
export const canAddBankAccount = () => !hasOpenAccount() || !isBankAccountAvailable();
export const canAddNominees = () => !hasOpenAccount() || !isNomineeDetailsAvailable();

export const isActivationUnderProcess = (registrationStatus: string) =>
  registrationStatus === REGISTRATION_STATUS.IN_PROGRESS;
export const isRegistrationInProgress = () => getState().signUp.isSignupInProgress;
export const isSignupCompleted = () => {
  const {isAccountCreated, isProfileCreated} = getState().signUp;
  return isAccountCreated || isProfileCreated;
};
export const isMandateCompleted = () => getState().signUp.isMandateCreated;
export const isSignUpState = () => getState().signUp.signupState === 'signup';
export const isFamilyMemberFlow = () => Boolean(getState().user.isFamilyMember);

// KYC and personal data

export function isKycCompleted() {
  const status = getMember()?.kyc_status;
  const isFetched = Boolean(getRegistrationData(KIND.PAN)?.kyc_details_fetched_at);
  if (status !== KYC_UNDER_PROCESS && !(status === KYC_APPROVED && isFetched)) return false;
  return !isVendorKycDue();
}

/** With the vendor's KYC switched on, the PAN step stays due until the vendor's screens have moved the registration on. */
const isVendorKycDue = () =>
  Boolean(getRemoteValue(HYPERVERGE_KYC_REMOTE_CONFIG_KEY, 'boolean')) &&
  Boolean(getIsPrimaryMember()) &&
  getRegistrationStatus() === REGISTRATION_STATUS.INITIATED &&
  isEmailVerified();

/** A group that the service doesn't mention is missing as a whole; a complete one comes as an empty list. */
export const isMissingIn = (group: string, field: string) =>
  getMissingFields(group)?.[group]?.includes(field) ?? true;

export const isKycDetailsComplete = () =>
  !['first_name', 'gender', 'citizenship_type', 'resident_type', 'marital_status', 'nationality'].some(
    field => getMissingFields(KIND.MEMBER).includes(field),
  ) &&
  !isMissingIn(KIND.FATCA_DETAILS, 'father_or_spouse_name') &&
  !isMissingIn(KIND.PROFESSIONAL_DETAILS, 'occupation');

export const isBasicDetailsComplete = () =>
  !isMissingIn(KIND.PROFESSIONAL_DETAILS, 'annual_income') &&
  !isMissingIn(KIND.FATCA_DETAILS, 'source_of_wealth') &&
  !getMissingFields(KIND.BIRTH_PLACE)?.[KIND.BIRTH_PLACE]?.length;

export function isFatcaDetailsComplete() {
  const {fatca_details, tax_residence_country, tax_account_number} = getMember() ?? {};
  return Boolean(fatca_details?.political_status && tax_residence_country && tax_account_number);
}

export function isNameAvailable() {
  const name = getMember()?.first_name;
  return Boolean(name) && name !== DEFAULT_USER_NAME;
}

// Age and guardian

/**
 * Whether somebody born on this day is a minor. A form's empty field stands for the member being registered. With
 * `isDisplayFormat` false the date is the service's, and nobody counts as a minor without one.
 */
export function isMinorAccount(dateOfBirth?: string | null, isDisplayFormat = true) {
  const day = dateOfBirth && isDisplayFormat ? getFormattedDate(dateOfBirth) : dateOfBirth;
  const born = dayjs(day || (isDisplayFormat && getMember()?.date_of_birth) || '');
  const today = dayjs();
  const hadBirthday = today.format('MMDD') >= born.format('MMDD');
  return born.isValid() && today.year() - born.year() - (hadBirthday ? 0 : 1) < MIN_AGE_TO_BE_MAJOR;
}

export const getIsAgeGreaterThan18 = () => !isMinorAccount(getMember()?.date_of_birth, false);

export function isGuardianAndRelationRequired() {
  const {guardian_id, guardian_relation} = getMember() ?? {};
  return isMinorAccount() && !guardian_id && !guardian_relation;
}

export const isBirthCertificateRequired = () =>
  isDiscrepant(KIND.BIRTH_CERTIFICATE) ||
  !getRegistrationData(KIND.DOCUMENT)?.items?.some(({document_type}) =>
    AGE_PROOF_DOCUMENT_TYPE_LIST.includes(document_type ?? ''),
  );

/** The service has an objection to this document or account. */
const isDiscrepant = (subject: string) =>
  Boolean(
    getRegistrationData(KIND.PRODUCT_ACCOUNT)?.discrepancies?.some(
      discrepancy => discrepancy.subject === subject,
    ),
  );

// Contacts

const getContacts = () => getRegistrationData(KIND.CONTACT)?.items ?? [];
const isIndianMobile = ({contact_type, region_code}: Contact) =>
  contact_type === MOBILE_NUMBER && region_code === INDIA_REGIONAL_CODE;
const isEmail = ({contact_type}: Contact) => contact_type === EMAIL;

const getPrimary = (isKind: (contact: Contact) => boolean) =>
  getContacts().find(contact => isKind(contact) && contact.is_primary);
const getFromKyc = (isKind: (contact: Contact) => boolean) =>
  getContacts().find(contact => isKind(contact) && contact.source === KIND.KYC)?.communication_id;

export const isMobileNumberAvailable = () => Boolean(getPrimary(isIndianMobile));
export const isMobileNumberVerified = () => Boolean(getPrimary(isIndianMobile)?.verified_at);
export const getIndianMobileNumber = () => getPrimary(isIndianMobile)?.communication_id ?? '';
/** There are several to choose from, and the investor hasn't chosen yet. */
export const hasMultipleMobileContact = () =>
  getContacts().filter(isIndianMobile).length > 1 && !getState().signUp.isMobileContactSelected;
export const getKycMobileContact = () => getFromKyc(isIndianMobile);

export const isEmailAvailable = () => Boolean(getPrimary(isEmail));
export const isEmailVerified = () => Boolean(getPrimary(isEmail)?.verified_at);
export const getUserEmail = () => getPrimary(isEmail)?.communication_id ?? '';
export const hasMultipleEmailContact = () =>
  getContacts().filter(isEmail).length > 1 && !getState().signUp.isEmailContactSelected;
export const getKycEmailContact = () => getFromKyc(isEmail);

export const hasMultipleContact = () => hasMultipleEmailContact() || hasMultipleMobileContact();

// Bank, nominee and documents

const getFirstBankAccount = () => getRegistrationData(KIND.BANK_ACCOUNT)?.items?.[0];

export const isBankAccountAvailable = () => Boolean(getFirstBankAccount());
export const isBankVerificationSuccessful = () => Boolean(getFirstBankAccount()?.verified);
export const isBankVerifiedForMandateFlow = isBankVerificationSuccessful;
const isBankDocumentDiscrepant = () => isDiscrepant(KIND.BANK_ACCOUNT);
/** A document handed in for the account will do until the service objects to it. */
export const isBankVerified = () =>
  isBankVerificationSuccessful() ||
  (BANK_DOCUMENT_TYPE_LIST.includes(getRegistrationData(KIND.DOCUMENT)?.items?.[0]?.document_type ?? '') &&
    !isBankDocumentDiscrepant());

/** The service's nominees count only as long as the investor hasn't changed the list. */
export const isNomineeDetailsAvailable = () =>
  Boolean(getRegistrationData(KIND.NOMINEE)?.items?.length) && !getState().signUp.areNomineesUnsaved;

export const isPioCardAdded = () =>
  !getRegistrationData(KIND.USER)?.blockers?.some(
    ({name}) => name === 'member_document_pio_oci_card_document_not_available',
  );
export const isPioCardDiscrepant = () => isDiscrepant(KIND.PIO_OCI_CARD);
