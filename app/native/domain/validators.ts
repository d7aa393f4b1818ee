type Text = string | null | undefined;
type Rule = {passes: (text: string) => boolean; message: string};

/** The message of the first rule that a field breaks, under the field's name; an empty record when all is well. */
type Messages<Field extends string> = {[Name in Field]?: string};

const matches = (pattern: RegExp) => (text: string) => pattern.test(text);

/** A missing value passes every rule: whether a field must be filled is checked apart, by the `missing` message of `check`. */
const firstMessage = (rules: Rule[], value: Text) =>
  value == null ? undefined : rules.find(({passes}) => !passes(value))?.message;

function check<Field extends string>(
  field: Field,
  rules: Rule[],
  value: Text,
  missing?: string,
): Messages<Field> {
  const message = missing && !value ? missing : firstMessage(rules, value);
  return (message ? {[field]: message} : {}) as Messages<Field>;
}

const PHONE_RULES = [
  {passes: matches(/^-?(0|[1-9]\d*)$/), message: 'Phone number must be a valid number'},
  {passes: (text: string) => text.length === 10, message: 'Enter a valid mobile number'},
  {
    passes: matches(/^[6-9]\d{9}$/),
    message: 'Indian mobile number cannot start with numbers zero to five',
  },
];

const INVALID_EMAIL = 'Enter a valid email';
const EMAIL_RULES = [
  {
    passes: matches(
      /^[\w!#$%&'*+/=?^`{|}~-]+(\.[\w!#$%&'*+/=?^`{|}~-]+)*@([a-z\d]([a-z\d-]*[a-z\d])?\.)+[a-z]{2,}$/i,
    ),
    message: INVALID_EMAIL,
  },
];

const PAN_MESSAGE = 'Enter valid PAN number';
const PAN_RULES = [{passes: matches(/^[a-z]{3}P[a-z]\d{4}[a-z]$/i), message: PAN_MESSAGE}];
/** Also the PAN of a Hindu undivided family. */
const FAMILY_PAN_RULES = [{passes: matches(/^[a-z]{3}[PH][a-z]\d{4}[a-z]$/i), message: PAN_MESSAGE}];

const NAME_RULES = [{passes: matches(/^[a-z\s]*$/i), message: 'Name should have only Alphabets'}];
const ACCOUNT_NUMBER_RULES = [{passes: matches(/^\d{9,18}$/), message: 'Enter valid account number'}];
const IFSC_RULES = [{passes: matches(/^[a-z]{4}0[a-z\d]{6}$/i), message: 'Enter valid IFSC'}];

export const validatePhoneNumber = (phoneNumber: Text) =>
  check('phoneNumber', PHONE_RULES, phoneNumber, "Mobile number can't be blank");

export const validateEmail = (email: Text) => check('email', EMAIL_RULES, email, 'Please enter email id');

export const validatePANNumber = (pan: Text, isFamilyAllowed = false) =>
  check('panNumber', isFamilyAllowed ? FAMILY_PAN_RULES : PAN_RULES, pan, 'Please enter pan number');

export const validateName = (name: Text) => check('name', NAME_RULES, name);
export const validateCityOfBirth = (city: Text) => check('name', NAME_RULES, city);

/** A field that isn't given isn't checked. */
export const validateBankDetails = ({accountNumber, ifsc}: {accountNumber?: Text; ifsc?: Text}) => ({
  ...check('accountNumber', ACCOUNT_NUMBER_RULES, accountNumber),
  ...check('ifsc', IFSC_RULES, ifsc),
});

/** Checks an address while it is typed: half of one is fine. */
export function validateEmailAddress(text: string, report: (message: string) => void) {
  const [name = '', domain, ...rest] = text.split('@');
  const isValid =
    domain === undefined
      ? validateEmailName(name)
      : rest.length === 0 && (domain === '' || validateEmailDomain(domain));
  report(isValid ? '' : INVALID_EMAIL);
}

export const validateEmailName = matches(/^[a-z\d._+-]+$/i);

/** Also half a domain, such as one that ends in a dot. */
export const validateEmailDomain = (domain: string) =>
  domain.split('.').length !== 4 &&
  /^[a-z\d]+(\.[a-z\d]+){0,2}[^\d.!@#$%^&*()+,\-/:;<=_|'>?~\\"`]*\.?$/i.test(domain);

export const validateFullEmail = matches(/^[a-z\d._%+-]+@[a-z\d-]+(\.[a-z]{2,}){1,2}$/i);

export const isValidEmailFormat = (email: Text) =>
  /^[a-z\d._%+-]+@[a-z\d.-]+\.[a-z]{2,}$/i.test(email ?? '') && !/@.*\.\./.test(email ?? '');

export const isValidPanNumber = matches(/^[A-Z]{5}\d{4}[A-Z]$/);

/** What may be typed into a PAN's field. */
export const validatePan = matches(/^[a-z\d]*$/i);

/** The last four digits of an Aadhaar number. */
export const isValidNumber = matches(/^[1-9]\d{3}$/);

export const isValidDlNumber = matches(/^[a-z]{2}\d{11,13}$/i);

export const validatePinCode = matches(/^\d{6}$/);

/** Digits, or the character that some keyboards send for the backspace key. */
export const isNumberOnly = matches(/^[\d\b]+$/);
