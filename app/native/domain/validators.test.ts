import {
  isNumberOnly,
  isValidDlNumber,
  isValidEmailFormat,
  isValidNumber,
  isValidPanNumber,
  validateBankDetails,
  validateCityOfBirth,
  validateEmail,
  validateEmailAddress,
  validateEmailDomain,
  validateEmailName,
  validateFullEmail,
  validateName,
  validatePANNumber,
  validatePan,
  validatePhoneNumber,
  validatePinCode,
} from './validators';

test.each([
  ['9876543210', undefined],
  ['', "Mobile number can't be blank"],
  [undefined, "Mobile number can't be blank"],
  ['987654321', 'Enter a valid mobile number'],
  ['98765432101', 'Enter a valid mobile number'],
  ['5876543210', 'Indian mobile number cannot start with numbers zero to five'],
  ['0876543210', 'Phone number must be a valid number'],
  ['+919876543', 'Phone number must be a valid number'],
  ['98765 4321', 'Phone number must be a valid number'],
])('mobile number %s', (text, message) => {
  expect(validatePhoneNumber(text)).toEqual(message ? {phoneNumber: message} : {});
});

test('a PAN, with and without families', () => {
  const invalid = {panNumber: 'Enter valid PAN number'};
  expect(validatePANNumber('')).toEqual({panNumber: 'Please enter pan number'});
  for (const [pan, alone, withFamilies] of [
    ['ABCPE1234F', {}, {}],
    ['abcpe1234f', {}, {}],
    ['ABCHE1234F', invalid, {}],
    ['ABCFE1234F', invalid, invalid],
    ['ABCPE1234FF', invalid, invalid],
  ] as const) {
    expect([validatePANNumber(pan), validatePANNumber(pan, true)]).toEqual([alone, withFamilies]);
  }
});

test('names and bank accounts', () => {
  for (const name of ['', undefined, 'Asha Rao']) expect(validateName(name)).toEqual({});
  for (const name of ['Asha 2', 'Dr. Rao', "O'Brien", 'José']) {
    expect(validateName(name)).toEqual({name: 'Name should have only Alphabets'});
    expect(validateCityOfBirth(name)).toEqual(validateName(name));
  }
  const accountNumber = 'Enter valid account number';
  const ifsc = 'Enter valid IFSC';
  expect(validateBankDetails({accountNumber: '123456789', ifsc: 'hdfc0A1b2C3'})).toEqual({});
  expect(validateBankDetails({accountNumber: '12345678', ifsc: 'HDFC1000123'})).toEqual({
    accountNumber,
    ifsc,
  });
  expect(validateBankDetails({accountNumber: '1'.repeat(19)})).toEqual({accountNumber});
  expect(validateBankDetails({ifsc: ''})).toEqual({ifsc});
});

test.each([
  ['asha@example.com', {}],
  ["Asha.O'Rao+funds@mail.my-bank.co.in", {}],
  ['', {email: 'Please enter email id'}],
  ['asha@example', {email: 'Enter a valid email'}],
  ['asha@@example.com', {email: 'Enter a valid email'}],
  ['asha..rao@example.com', {email: 'Enter a valid email'}],
  ['asha rao@example.com', {email: 'Enter a valid email'}],
  ['asha@-example.com', {email: 'Enter a valid email'}],
])('e-mail address %s', (text, messages) => {
  expect(validateEmail(text)).toEqual(messages);
});

test('an address is checked while it is typed', () => {
  const message = (text: string) => {
    const report = jest.fn();
    validateEmailAddress(text, report);
    expect(report).toHaveBeenCalledTimes(1);
    return report.mock.calls[0][0];
  };
  for (const text of [
    'a',
    'asha.rao',
    'asha@',
    'as%ha@',
    'asha@exa',
    'asha@example.',
    'asha@mail.example.com',
  ]) {
    expect([text, message(text)]).toEqual([text, '']);
  }
  for (const text of ['as%ha', 'asha@@', 'asha@x@y', 'asha@my-bank.com', 'asha@a.b.c.d', 'asha@a b1']) {
    expect([text, message(text)]).toEqual([text, 'Enter a valid email']);
  }
});

test.each([
  [
    'whole address',
    validateFullEmail,
    'a%b@my-bank.co.in a@b.com',
    'a@b a@b.c a@b.com.co.in a@b.c0m a@b@c.com',
  ],
  ['e-mail format', isValidEmailFormat, 'a%b@x.y.z.co a@-.com', 'a@b a@b..com a@@b.com a@b.c a!b@c.com'],
  ["an address's name", validateEmailName, 'a a.b+c_d-e', 'a%b a@b é'],
  ["an address's domain", validateEmailDomain, 'a a.b.c example. a.b.', 'a.b.c.d a.b.c. .com a-b.com a..b'],
  ['own PAN', isValidPanNumber, 'ABCPE1234F', 'abcpe1234f ABCPE1234 XABCPE1234F'],
  ['typed PAN', validatePan, 'A ab1', 'A-1 A_1'],
  ['Aadhaar digits', isValidNumber, '1234 9000', '0123 123 12345 12a4'],
  [
    'driving licence',
    isValidDlNumber,
    'MH12201912345 mh122019123456 MH1220191234567',
    'MH1220191234 M12201912345678',
  ],
  ['PIN code', validatePinCode, '560001 012345', '56000 5600012 56000a'],
  ['digits', isNumberOnly, '0 123 \b 12\b', '1a -1 1.5 ١'],
])('%s', (_, accepts, good, bad) => {
  expect(good.split(' ').filter(text => !accepts(text))).toEqual([]);
  expect(bad.split(' ').filter(accepts)).toEqual([]);
});

test('only the filter of typed PANs takes the empty text', () => {
  const checks = [
    validateFullEmail,
    isValidEmailFormat,
    validateEmailName,
    validateEmailDomain,
    isNumberOnly,
  ];
  expect(checks.filter(accepts => accepts(''))).toEqual([]);
  expect(validatePan('')).toBe(true);
});
