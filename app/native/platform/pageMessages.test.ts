import {decodePageMessage} from './pageMessages';

const message = '{"type":"success","link":"a%20b"}';

test.each([
  [encodeURIComponent(encodeURIComponent(message)), message],
  [message, message],
  ['%257B%25E0', '%257B%25E0'],
])('a page’s message %s reads %s', (text, read) => expect(decodePageMessage(text)).toBe(read));
