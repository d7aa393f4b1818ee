import {checkValidName} from './validName';

test.each([
  ['Asha', true],
  ['Asha Rao ', true],
  ['Asha_Rao', true],
  ['', false],
  [' Asha', false],
  ['Asha  Rao', false],
  ['Asha R.', false],
  ['José', false],
  ['Asha\tRao', false],
])('%j is a name: %s', (name, isValid) => expect(checkValidName(name)).toBe(isValid));
