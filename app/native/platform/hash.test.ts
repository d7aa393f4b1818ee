import {createHash} from 'node:crypto';
import {sha256Base64} from './hash';

test.each([0, 3, 55, 56, 64, 119, 120, 1000])('the digest of %d letters is the standard one', length => {
  const text = 'aé₹'.repeat(length).slice(0, length);
  expect(sha256Base64(text)).toBe(createHash('sha256').update(text).digest('base64'));
});
