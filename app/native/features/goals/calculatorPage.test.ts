import {runInNewContext} from 'node:vm';
import {setTokens} from '#/services/authenticator';
import {
  CONTENT_ORIGIN,
  calculatorAddress,
  investButtonsScript,
  linkIn,
  sessionScript,
} from './calculatorPage';

const HOSTILE = `'"); throw new Error(); //`;

/** Runs the app's scripts on a page of this origin, and returns what they have stored there. */
function runAt(origin: string) {
  const left: Record<string, string> = {};
  const keep = (name: string, value: string) => Object.assign(left, {[name]: value});
  runInNewContext(sessionScript() + investButtonsScript(HOSTILE), {
    location: {origin},
    sessionStorage: {setItem: keep},
    document: {querySelectorAll: () => [{setAttribute: keep}]},
    setTimeout: (run: () => void) => run(),
  });
  return left;
}

test('only the site’s own pages get the tokens and the link, both unchanged', () => {
  setTokens(HOSTILE, 'refresh');
  expect(runAt(CONTENT_ORIGIN)).toEqual({
    authorization: HOSTILE,
    refresh_token: 'refresh',
    'data-deeplink': HOSTILE,
  });
  expect(runAt('https://example.com')).toEqual({});
  expect(runAt(`${CONTENT_ORIGIN}.example.com`)).toEqual({});
});

test('no slug leads out of the calculators’ folder, and a name arrives complete', () => {
  const address = new URL(calculatorAddress({slug: '../x?y', type: 'embed'}, 'A & B') ?? '');
  expect(address.pathname).toBe('/site/block/..%2Fx%3Fy');
  expect(Object.fromEntries(address.searchParams)).toEqual({
    name: 'A & B',
    email: '',
    kv_app_session: 'true',
    deeplink: '',
  });
  expect([calculatorAddress({slug: '..'}), calculatorAddress({})]).toEqual([undefined, undefined]);
});

test('only links from the site are followed, and only into the app', () => {
  const asks = (deeplink: unknown) => JSON.stringify({deeplink});
  const own = asks(encodeURIComponent('kovantra://go/accounts'));
  expect(linkIn(own, CONTENT_ORIGIN)).toBe('kovantra://go/accounts');
  expect(linkIn(own, 'https://example.com')).toBeUndefined();
  for (const message of [asks('https://example.com/'), asks('tel:1'), asks('%'), asks(1), 'no record'])
    expect(linkIn(message, CONTENT_ORIGIN)).toBeUndefined();
});
