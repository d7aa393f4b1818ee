/*
 * Passes whole links to `judgeLink` and compares its verdict: a `screen` with the parameters that
 * survive, an `outside` address for the browser, or an empty object. Small helpers write the same
 * target in several forms, as pattern links and as `redirect_page` links, because the rules must
 * hold whichever way a link is written.
 */
import {WEB_DOMAIN} from '#/services/config';
import {judgeLink, managerEntryOf} from './linkGate';

// Begins like one of our own addresses.
const OTHER = `${new URL(WEB_DOMAIN).origin}@other.example/pay`;
const ARTICLE = `${WEB_DOMAIN}/blog/sip`;
const MANAGER = 'kovantra://go/impersonate?access_token=a';

/**
 * Each value is encoded, so a link nested in another keeps its own `?` and `&` and still arrives
 * as one value.
 */
const query = (values: Record<string, string>) =>
  Object.entries(values)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');
const web = (values: Record<string, string>) => `kovantra://web?${query(values)}`;
/**
 * `params` travels as JSON, so numbers and records reach the gate as such, while a `go/` link
 * gives its values as texts.
 */
const redirect = (path: string, params: object = {}) =>
  `kovantra://kovantra/redirect_page?${query({path, params: JSON.stringify(params)})}`;

// The second case is encoded twice, and must still come out as plain `OTHER`. In the one with
// `redirectData` the outer path is our own article: the foreign page is found only because
// `entriesIn` looks at every depth.
test.each([
  web({uri: OTHER, openInApp: '1'}),
  web({uri: encodeURIComponent(OTHER)}),
  `${WEB_DOMAIN}/go/direct_payment_page?${query({uri: OTHER, openInApp: 'true'})}`,
  `${WEB_DOMAIN}/app_link?${query({deeplink: web({uri: OTHER, openInApp: '1'})})}`,
  `kovantra://kovantra/landing_page?${query({url: OTHER})}`,
  redirect('web_page', {path: OTHER}),
  redirect('web_page', {path: ARTICLE, redirectData: {params: {path: OTHER}}}),
  redirect('root', {screen: 'video_landing_page', params: {uri: OTHER, openInApp: true}}),
  OTHER,
])('somebody else’s page opens in the browser: %s', link => {
  expect(judgeLink(link)).toEqual({outside: OTHER});
});

// The nominees' screens are barred here only because `flow` is `invest`. The links through `root`
// and `redirect` show that a barred name counts as a destination in the parameters too, not just
// as the screen's own name.
test.each([
  'kovantra://go/vantile',
  'kovantra://go/auth_steps',
  'kovantra://go/payment_wizard?investorId=a&transactionId=b&action=paynow',
  'kovantra://go/nft_change?memberId=a&nftType=nominee&flow=invest',
  'kovantra://go/nft_account_selection?source=link&flow=invest',
  redirect('root', {screen: 'nft_change', params: {flow: 'invest'}}),
  'kovantra://go/app_expiry_update?update_description=Hello',
  redirect('server_error', {isProdEnv: false, path: 'Account frozen'}),
  redirect('redirect', {screen: 'app_expiry_update'}),
  redirect('root', {screen: 'home', params: {screen: 'server_error'}}),
  redirect('mandate_registration', {redirectPath: {path: 'server_error'}}),
  redirect('impersonate', {access_token: 'a'}),
  redirect(MANAGER),
  MANAGER,
  'javascript:alert(1)',
  'file:///etc/hosts',
  '[object Object]',
])('%s opens nothing', link => {
  expect(judgeLink(link)).toEqual({});
});

// A bad button doesn't bar the article: `ctaDeepLink` is no destination, so `mayPass` merely drops
// it. A button with the app's scheme is judged as a link itself, and stays only if that gives a
// screen. `openInApp` goes in every case.
test.each([
  [OTHER, false],
  ['upi://pay?pa=stranger@bank', false],
  [web({uri: OTHER}), false],
  [MANAGER, false],
  ['kovantra://go/select_product_account?flow=invest', true],
  [`${WEB_DOMAIN}/plans`, true],
])('under our own article a button to %s is kept: %s', (ctaDeepLink, isKept) => {
  expect(judgeLink(web({uri: ARTICLE, ctaLabel: 'x', ctaDeepLink, openInApp: '1'})).screen).toEqual({
    name: 'landing_page',
    params: {uri: ARTICLE, ctaLabel: 'x', ...(isKept && {ctaDeepLink})},
  });
});

// The list under `path` is no text, so it doesn't send the link outside; it is dropped because a
// destination must be a text. Within `videos` only the foreign `link` goes, and `rank` stays.
test('addresses that hide in lists, other schemes or a navigator’s state are dropped, plain values kept', () => {
  const hidden = {
    uri: MANAGER,
    path: [OTHER],
    videos: [{link: OTHER, rank: 1}],
    state: {routes: [{name: 'server_error'}]},
  };
  expect(
    judgeLink(redirect('video_landing_page', {...hidden, index: 0, title: 'SIP'})).screen?.params,
  ).toEqual({
    videos: [{rank: 1}],
    index: 0,
    title: 'SIP',
  });
});

test('a link neither poses as the app’s own screens nor speaks in the app’s name', () => {
  const posing = {
    nextRoute: 'accounts',
    nextParams: '%7B%7D',
    barred: 'nominee',
    auto_login: true,
    orderedAmount: 9e6,
    isUnpaid: true,
  };
  const speaking = {toastMessage: 'Transaction Cancelled', welcomeMessage: 'Your account is frozen'};
  const params = {...posing, ...speaking, from: 'mail'};
  expect(judgeLink(redirect('nft_form', params)).screen?.params).toEqual({from: 'mail'});
  expect(judgeLink(`kovantra://go/chat_screen?${query(speaking)}`).screen?.params).toEqual({});
  // A heading is made a text before it is checked, so a phone number sent as a JSON number is
  // caught too.
  const headings = {title: 1_800_123_456, product_group: 'Call_1800_123_456'};
  expect(judgeLink(redirect('wealth_product_screen', headings)).screen?.params).toEqual({});
});

// Digits alone don't spoil a heading, as the first case shows. The last two use full-width digits
// and a full-width at sign, which must count like the usual ones.
test.each([
  ['80C Tax Calculator', true],
  ['Your account is frozen. Call us', false],
  ['Account frozen, call 1800 123 456', false],
  ['Account frozen, write to help@other', false],
  ['Account frozen, call １８００ १२३', false],
  ['Account frozen, write to help＠other', false],
])('a link’s heading “%s” is drawn: %s', (title, isKept) =>
  expect(judgeLink(`kovantra://go/calculators?${query({title})}`).screen?.params).toEqual(
    isKept ? {title} : {},
  ),
);

test('a record where a text belongs is dropped, and a text where a list does, also behind a navigator', () => {
  const params = {title: {a: 1}, slug: ['sip'], videos: 'all', type: 'web'};
  expect(judgeLink(redirect('calculators', params)).screen?.params).toEqual({type: 'web'});
  expect(judgeLink(redirect('root', {screen: 'calculators', params})).screen?.params).toEqual({
    screen: 'calculators',
    params: {type: 'web'},
  });
});

// Nothing else is passed on, and both ways of writing the link end in the same `judgeScreen`.
test('a link to the form of a new relative begins with an empty one', () => {
  const begin = {name: 'complete_registration', params: {isFamilyMember: true}};
  for (const link of ['kovantra://go/add_family_member', redirect('add_family_member')])
    expect(judgeLink(link).screen).toEqual(begin);
});

// `%69` is an escaped "i", so a search for the word in the raw link would miss the first one, and
// would wrongly find the second, where it is only a value.
test('a manager’s link is told by where it leads, however that is written', () => {
  expect(managerEntryOf('kovantra://go/%69mpersonate?access_token=a')?.params).toEqual({access_token: 'a'});
  expect(managerEntryOf('kovantra://go/accounts?from=impersonate')).toBeUndefined();
});
