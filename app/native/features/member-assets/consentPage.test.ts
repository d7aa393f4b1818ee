import {setTokens} from '#/services/authenticator';
import {serviceOrigins} from '#/services/webPages';
import {consentPageScript} from './consentPage';

test('only the service’s own consent page gets the tokens', () => {
  setTokens('secret-access', 'secret-refresh');
  expect(consentPageScript('https://aggregator.example/consent').scriptBefore).not.toContain('secret');
  const own = consentPageScript(`${serviceOrigins[0]}/consent`);
  expect(own.scriptBefore).toMatch(/secret-access.*secret-refresh/);
  expect(own.scriptOrigins).toEqual(serviceOrigins);
});
