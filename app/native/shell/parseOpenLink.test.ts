/*
 * Checks how the text of a link is read into a screen's name and its data, before anything judges
 * whether it may open. A link has three outcomes here: a screen of the app, an outside address
 * handed back unchanged, or undefined when it can't be read. The last test follows what reading a
 * link tells analytics.
 */
import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {AppConfig, WEB_DOMAIN} from '#/services/config';
import {parseOpenLink} from './parseOpenLink';

// Jest lifts these mocks above the imports, so `parseOpenLink` already gets them when it loads.
jest.mock('#/services/analytics/productAnalytics', () => ({setAmplitudeUserProps: jest.fn()}));
// Two domains, so that the tests show which of them a rule uses.
jest.mock('#/services/config', () => ({
  AppConfig: {ORRINDALE_DOMAIN: 'https://content.example'},
  WEB_DOMAIN: 'https://web.example',
}));

const {ORRINDALE_DOMAIN: content} = AppConfig;
const json = (value: object) => encodeURIComponent(JSON.stringify(value));
/**
 * The path is null when a link names no screen; `judgeLink` takes that for home.
 */
const internal = (path: string | null, data: object = {}) => ({isInternal: true, path, data});
const page = (uri: string) => internal('landing_page', {uri, fromDeeplink: true});
const redirectData = {path: 'member_screen', params: {memberId: '1'}};

// Several cases differ in one detail only. The login link hands on its `redirectData` under the
// app's scheme, but not under the web domain. A blog page gets the web domain and `/terms` the
// content domain. In `next=a%26b&code=c=d` the escaped `&` stays within its value, while `code`
// ends at its second `=`.
test.each([
  ['kovantra://kovantra/calculator/tax', internal('tax_saving_calculator')],
  [`${WEB_DOMAIN}/plan/how-do-i-save-my-tax/?a=1`, internal('tax_saving_calculator')],
  [
    `${content}/plan/where-should-i-invest-my-money`,
    internal('financial_planner', {
      isPlanner: true,
      offeringTemplate: 'secure_growth',
      uri: `${content}/plans/start-growing-wealth`,
    }),
  ],
  [`${WEB_DOMAIN}/user/login?redirect_path=${json(redirectData)}`, internal('home_tab', {key: 'home_tab'})],
  [
    `kovantra://kovantra/user/login?redirect_path=${json(redirectData)}`,
    internal('home_tab', {redirectData, key: 'home_tab'}),
  ],
  ['kovantra://kovantra/invest', internal('invest', {key: 'invest'})],
  [
    'kovantra://kovantra/landing_page?next=a%26b&code=c=d',
    internal('landing_page', {next: 'a&b', code: 'c', uri: null, fromDeeplink: true}),
  ],
  ['kovantra://kovantra/blog/stay/', page(`${WEB_DOMAIN}/blog/stay`)],
  [`${content}/mf/fund?utm_source=x`, page(`${content}/mf/fund`)],
  [
    `kovantra://kovantra/redirect_page?path=invest_mf&params=${json({flow: 'sip'})}&redirect_path=${json(redirectData)}`,
    internal('invest_mf', {flow: 'sip', redirectData}),
  ],
  ['kovantra://kovantra/redirect_page', internal(null)],
  [
    `kovantra://kovantra/web_page?redirect_path=/terms&params=${json({a: 1})}`,
    internal('web_page', {path: `${content}/terms`, params: {a: 1}}),
  ],
  ['kovantra://go/accounts', internal('kovantra://go/accounts')],
  [`${WEB_DOMAIN}/app_link?deeplink=kovantra%3A%2F%2Fgo%2Faccounts`, internal('kovantra://go/accounts')],
])('%s opens a screen', (link, parsed) => {
  expect(parseOpenLink(link)).toEqual(parsed);
});

// `constructor` is a name that every plain object inherits, so a bare lookup in a table of
// calculators would find something under it.
test.each([
  'kovantra://kovantra/calculator/tax?a=1',
  'kovantra://kovantra/calculator/constructor',
  `${WEB_DOMAIN}/app_link?deeplink=https%3A%2F%2Fother.example`,
  'https://other.example/blog/x',
  '',
])('%s opens outside, as it came', link => {
  expect(parseOpenLink(link)).toEqual({isInternal: false, path: link, data: {}});
});

// Undefined differs from an outside address: `judgeLink` then opens nothing at all. The causes are
// a missing `deeplink`, a missing path, broken JSON and a broken percent escape, and none of them
// may throw.
test.each([
  `${WEB_DOMAIN}/app_link?weblink=x`,
  'kovantra://kovantra/web_page',
  'kovantra://kovantra/invest?redirect_path=%7Bnot',
  'kovantra://kovantra/landing_page?url=%E0%A4%A',
])('%s can’t be read, and stops nothing', link => {
  expect(parseOpenLink(link)).toBeUndefined();
});

test('the campaign deepest in the link is recorded, that of an outside address never', () => {
  const utm = (utm_source: string) => ({utm_source, utm_medium: 'mail'});
  const link = `kovantra://kovantra/redirect_page?path=x&utm_source=a&params=${json(utm('b'))}`;
  const recorded = {utm_source: 'b', utm_medium: 'mail', utm_campaign: '', utm_content: '', utm_term: ''};
  // The cases above used the same mock, and their calls would spoil the count at the end.
  jest.mocked(setAmplitudeUserProps).mockClear();
  parseOpenLink(link);
  expect(setAmplitudeUserProps).toHaveBeenLastCalledWith(recorded);
  parseOpenLink(`${link}&redirect_path=${json({path: 'y', params: utm('c')})}`);
  // The campaign `c` lies in the parameters of `redirect_path`, and wins over both `a` in the link
  // and `b` in its `params`.
  expect(setAmplitudeUserProps).toHaveBeenLastCalledWith({...recorded, utm_source: 'c'});
  parseOpenLink('https://other.example/?utm_source=d');
  // Still two calls, one for each of the app's own links: the outside address added none.
  expect(setAmplitudeUserProps).toHaveBeenCalledTimes(2);
});
