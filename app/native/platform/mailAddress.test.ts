import {mailAddress} from './mailAddress';

test('what a person typed stays text: it adds no recipient and cuts nothing off', () => {
  const address = mailAddress({to: 'a+b@example.com', subject: 'Q&A?', body: 'Hi&bcc=x@example.com\n100% ₹'});
  const url = new URL(address);
  expect(decodeURIComponent(url.pathname)).toBe('a+b@example.com');
  expect([...url.searchParams]).toEqual([
    ['subject', 'Q&A?'],
    ['body', 'Hi&bcc=x@example.com\n100% ₹'],
  ]);
});
