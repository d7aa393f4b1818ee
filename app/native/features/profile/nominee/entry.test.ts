import dayjs from 'dayjs';
import {freshStore} from '#/testing/freshStore';
import {blankEntry, disableCta, formatNomineeList, isNameSameAsInvestor, testIdentifier} from './entry';

beforeEach(() => void freshStore());

test.each([
  ['pan', 'abcpl1958m', 'ABCPL1958M', ''],
  ['pan', 'abcp 1958m', 'ABCP.1958M', 'Invalid PAN Number'],
  ['aadhar', '0123', '0123', ''],
  ['aadhar', '12a4', '12a4', 'Invalid Aadhar Number'],
  ['dl', 'mh12345678901', 'mh12345678901', ''],
  ['dl', 'MH12345678901234', 'MH12345678901234', 'Invalid DL Number'],
])('the %s %s', (type, typed, identifier, message) =>
  expect(testIdentifier(type, typed)).toEqual({identifier, message}),
);

test('investors can’t name themselves, however they write the name', () => {
  expect(isNameSameAsInvestor(' LATA  nair', 'Lata Nair')).toBe(true);
  expect(isNameSameAsInvestor('', null)).toBe(false);
});

const stored = {
  full_name: 'Leela',
  relationship: 'mother',
  date_of_birth: '1958-03-12',
  gender: 'female',
  address: '1, Hill Road',
  pincode: '411001',
  city: 'Pune',
  email: 'leela@example.com',
  phone_number: '9000000099',
  identifier_type: 'pan',
  identifier: 'ABCPL1958M',
};
const lastYear = dayjs().subtract(1, 'year').format('YYYY-MM-DD');

test.each([
  ['an adult', {}, false],
  ['a nominee without a number', {identifier: null}, true],
  ['an address of blanks', {address: '  '}, true],
  ['a driving licence as the registration wrote it', {identifier_type: 'driving_licence'}, false],
  ['an unknown kind of document', {identifier_type: 'passport'}, true],
  ['a minor alone', {date_of_birth: lastYear}, true],
  ['a minor with a guardian', {date_of_birth: lastYear, guardian_name: 'Ravi'}, false],
])('saving %s', (_case, change, isDisabled) => {
  const [entry = blankEntry()] = formatNomineeList([{...stored, ...change}]);
  expect(disableCta({...entry, state: 'Maharashtra'})).toBe(isDisabled);
});
