import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {AppConfig, WEB_DOMAIN} from '#/services/config';

type Data = Record<string, unknown>;

/** A route of the app with its parameters, or an address that opens outside. */
type ParsedLink = {isInternal: boolean; path: string | null; data: Data};

const {ORRINDALE_DOMAIN} = AppConfig;

const starts = (text: string, ...beginnings: string[]) => beginnings.some(start => text.startsWith(start));
const onSite = (...paths: string[]) => paths.flatMap(path => [ORRINDALE_DOMAIN + path, WEB_DOMAIN + path]);

function getQueryVariable(link: string, wanted: string) {
  const query = link.includes('?') ? link.slice(link.indexOf('?') + 1) : link;
  for (const piece of query.split('&')) {
    const [key = '', value = ''] = piece.split('=');
    if (decodeURIComponent(key) === wanted) return decodeURIComponent(value);
  }
  return null;
}

const getRecord = (link: string, key: string): Data => JSON.parse(getQueryVariable(link, key) || '{}') ?? {};

/** The data that a link carries for its screen; without any the key is left out. */
function getRedirectData(link: string) {
  const redirectData = getRecord(link, 'redirect_path');
  return Object.keys(redirectData).length ? {redirectData} : {};
}

const slugs = {
  'how-do-i-save-my-tax': 'tax',
  'where-should-i-invest-my-money': 'investment',
  'how-should-i-save-for-my-childrens-education': 'education',
  'how-am-i-doing-for-my-retirement': 'retirement',
};

const education = ['indian_education', 'plans/premier-education'] as const;
const retirement = ['financial_freedom', 'plans/dunmere'] as const;

/** The template of each plan that the site describes, and its page. */
const plans: Record<string, readonly [offeringTemplate: string, page: string]> = {
  investment: ['secure_growth', 'plans/start-growing-wealth'],
  education,
  premier_education: education,
  global_graduate: ['overseas_education', 'plans/global-graduate'],
  crorepati: ['crorepati', 'plans/talvio'],
  emergency_money: ['emergency_fund', 'plans/emergency-money'],
  retirement,
  dunmere: retirement,
  skylen: ['lifestyle_goals', 'plans/skylen'],
  sproutel: ['child_crorepati', 'plans/sproutel'],
};

function parsePlan(link: string): ParsedLink | undefined {
  let slug = link;
  for (const start of ['kovantra://kovantra/calculator/', ...onSite('/plan/')])
    slug = slug.replaceAll(start, '');
  for (const [long, short] of Object.entries(slugs)) slug = slug.replaceAll(long, short);

  if (slug === 'tax') return {isInternal: true, path: 'tax_saving_calculator', data: {}};
  if (slug === 'wealthcheckup') return {isInternal: true, path: 'wealth_checkup', data: {}};
  if (!Object.hasOwn(plans, slug)) return undefined;
  const [offeringTemplate, page] = plans[slug] ?? [];
  const data = {isPlanner: true, offeringTemplate, uri: `${ORRINDALE_DOMAIN}/${page}`};
  return {isInternal: true, path: 'financial_planner', data};
}

function parseWebPage(link: string): ParsedLink {
  const params = getRecord(link, 'params');
  const address = getQueryVariable(link, 'redirect_path');
  if (!address) throw new Error('The link names no page.');
  const page = {path: `${ORRINDALE_DOMAIN}/${address.replace(/^\//, '')}`, params};
  return params.isLoginRequired
    ? {isInternal: true, path: 'invest', data: {redirectData: {path: 'web_page', params: page}}}
    : {isInternal: true, path: 'web_page', data: page};
}

/** What a link asks for; undefined for an address that the app doesn't know. */
function classify(link: string): ParsedLink | undefined {
  const isAbout = (...paths: string[]) =>
    starts(link, ...onSite(...paths), ...paths.map(path => `kovantra://kovantra${path}`));
  const internal = (path: string | null, data: Data) => ({isInternal: true, path, data});

  if (starts(link, ...onSite('/plan'), 'kovantra://kovantra/calculator')) return parsePlan(link);
  if (isAbout('/user/login')) return internal('home_tab', {...getRedirectData(link), key: 'home_tab'});
  if (isAbout('/invest')) return internal('invest', {...getRedirectData(link), key: 'invest'});
  if (link.startsWith('kovantra://kovantra/landing_page'))
    return internal('landing_page', {
      next: getQueryVariable(link, 'next'),
      code: getQueryVariable(link, 'code'),
      uri: getQueryVariable(link, 'url'),
      fromDeeplink: true,
    });
  if (starts(link, ...onSite('/mf', '/author', '/blog')))
    return internal('landing_page', {uri: link, fromDeeplink: true});
  if (link.startsWith('kovantra://kovantra/redirect_page'))
    return internal(getQueryVariable(link, 'path'), {...getRedirectData(link), ...getRecord(link, 'params')});
  if (link.startsWith('kovantra://kovantra/web_page')) return parseWebPage(link);
  if (link.startsWith('kovantra://')) return internal(link, {});
  return undefined;
}

function normalise(link: string) {
  let text = link.replace(/^kovantra:\/\/kovantra\/blog\//, `${WEB_DOMAIN}/blog/`);
  if (!text.startsWith('kovantra://')) text = text.replace(/\?.*$/s, '');
  return text.replace(/\/$/, '');
}

/** The campaign that brought the investor here: what lies deeper in the link counts for more. */
function recordCampaign(link: string, data: Data) {
  const ofLink = (key: string) => getQueryVariable(link, key);
  const of = (record: unknown) => (key: string) => (record as Data | undefined)?.[key];
  const redirectData = data.redirectData as Data | undefined;
  const source = [ofLink, of(data), of(redirectData), of(redirectData?.params)].findLast(read => {
    const name = read('utm_source');
    return typeof name === 'string' && name;
  });
  if (!source) return;
  const keys = ['utm_source', 'utm_medium', 'utm_campaign', 'utm_content', 'utm_term'];
  setAmplitudeUserProps(Object.fromEntries(keys.map(key => [key, source(key) ?? ''])));
}

/** Reads a link of a message or a web page; undefined when it can't be read. */
export function parseOpenLink(link: string): ParsedLink | undefined {
  try {
    const isAppLink = link.startsWith(`${WEB_DOMAIN}/app_link`);
    const wrapped = isAppLink ? getQueryVariable(link, 'deeplink') : link;
    if (wrapped === null) return undefined;
    const isOurs =
      isAppLink ||
      starts(
        wrapped,
        ...onSite('/blog', '/mf', '/author', '/plan'),
        `${WEB_DOMAIN}/user/login`,
        'kovantra://',
      );
    const text = isOurs ? normalise(wrapped) : wrapped;
    const parsed = classify(text);
    if (!parsed) return {isInternal: false, path: link, data: {}};
    recordCampaign(text, parsed.data);
    return parsed;
  } catch {
    return undefined;
  }
}
