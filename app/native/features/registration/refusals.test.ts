/*
 * Checks how readPanRefusal turns the service's refusal of a PAN into a screen mode with messages,
 * into 'goOn', or into nothing. The table compares with toMatchObject, so a row names only the
 * properties it cares about.
 */
import {readPanRefusal} from './refusals';

/**
 * The number is given both as status and as the error's code. readPanRefusal decides by the code
 * in the body alone.
 */
const read = (
  code: number,
  ...errors: {code?: string; reason?: string; message?: string; location?: string}[]
) => readPanRefusal({status: code, data: {error: {code, errors}}});

test.each([
  [
    'of several reasons the duplicate PAN counts',
    read(422, {code: 'CM0002'}, {code: 'CM0001'}),
    {mode: 'pan', problems: {isDuplicate: true}},
  ],
  ['an Indian number is asked for', read(422, {code: 'CM0002'}), {mode: 'indian'}],
  ['a number abroad is asked for', read(422, {code: 'CM0003'}), {mode: 'overseas', problems: {}}],
  [
    "a country's code is refused",
    read(422, {code: 'CM0003', location: '/data/contacts/0/region_code'}),
    {mode: 'overseas', problems: {isd: 'Enter valid ISD Code'}},
  ],
  ['another reason is told', read(422, {message: 'No such member'}), {problems: {date: 'No such member'}}],
  [
    'the date of birth is wrong',
    read(400, {reason: 'InvalidDateOfBirth', message: 'Not the one on the PAN'}),
    {problems: {date: 'Not the one on the PAN'}},
  ],
  ['a bad request says nothing', read(400), {problems: {date: 'Something went wrong'}}],
])('%s', (_, refusal, expected) => expect(refusal).toMatchObject(expected));

test('an unclear answer of the agency stops nobody, and other failures have a screen of their own', () => {
  // This code lets the user go on only with a 400; with a 422 it would end in the general message.
  expect(read(400, {code: 'CM0004'})).toBe('goOn');
  expect(read(500)).toBeUndefined();
  expect(readPanRefusal({})).toBeUndefined();
});
