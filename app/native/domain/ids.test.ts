import {isSameId} from './ids';

test.each([
  ['0b0e0f3c-9b1f-4d7e-8a52-0f6f5a9d1c11', '0B0E0F3C9B1F4D7E8A520F6F5A9D1C11', true],
  ['lead-1', 'lead-11', false],
  ['', '', false],
  [undefined, undefined, false],
  ['-', '', false],
])('%s and %s name the same person: %s', (one, other, isSame) => {
  expect(isSameId(one, other)).toBe(isSame);
});
