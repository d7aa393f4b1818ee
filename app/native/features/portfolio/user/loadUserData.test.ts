/*
 * Runs the loading of user data against a local service and the real store. The tests cover a
 * first load after a login, later loads after a change, the to-dos, and changes of the login. They
 * compare what the store holds with what the service was asked, and wait with `until` for whatever
 * the load sends without awaiting it. A failure may reject the load, open the error page or stay
 * in the background, and the tests tell these apart.
 */
import {isUserDataAvailable} from '#/domain/members';
import {setHttpGlobalOptions} from '#/services/client';
import {quietly} from '#/services/quietly';
import {dispatch, getState} from '#/state/store';
import {localService, until} from '#/testing/localService';
import * as api from '../api';
import * as wealth from '../wealth/aggregateWealth';
import {getAggregatorQuery} from '../wealth/graphQueries';
import * as load from './loadUserData';
import {callMeJson, updateUserDetails} from './userActions';

const service = localService();
const openServerError = jest.fn();
// Stands in for opening the error page, so that a test can count how often that would happen.
setHttpGlobalOptions({navigationHandler: openServerError});

beforeEach(() => {
  jest.clearAllMocks();
  // `LEAD` is declared further down, which works because this callback runs only after the whole
  // module has been evaluated.
  service.logIn(LEAD);
});

const LEAD = 'lead-1';

const reload = (options: load.ReloadOptions) => load.fetchUserDetails(dispatch, LEAD, options);

/**
 * The kinds of graph query that the service has received, in the order in which it lists them.
 */
const graphTypes = async () =>
  (await service.calls('/users/graph')).map(({body}) => (body as {queryType: string}).queryType);
/** The last thing that a whole load asks for, a second after the rest. */
const everyHolding = async () => {
  // A request that was received hasn't reached the store yet, so the wait for the list has to
  // follow.
  await until(async () => (await graphTypes()).includes('DETAILED'));
  await until(() => getState().uds.investmentList.length > 0);
};

test('after a login the wealth is there when the app is told, and every holding and account soon after', async () => {
  const seen: unknown[] = [];
  // The callback reads the total at the moment it is called, which proves that the figures were
  // there by then and not just when the promise resolved.
  await reload({all: true, cb: () => seen.push(wealth.aggregateWealth().current_value)});
  const {user} = getState();
  // The total is checked against the sum of the members' rows, to two decimals because adding
  // fractions isn't exact.
  const members = wealth.wealthRows({member_id: true});
  expect(members).toHaveLength(3);
  expect(seen).toEqual([
    expect.closeTo(
      members.reduce((sum, {current_value}) => sum + Number(current_value), 0),
      2,
    ),
  ]);
  expect(user).toMatchObject({leadID: LEAD, phoneNumber: '9000000001', isAssistedServiceChannel: false});
  expect(user.userOfferings?.length).toBeGreaterThan(0);

  // The load doesn't await the holdings, the accounts or the feature flags, so they are checked
  // only after this.
  await everyHolding();
  const accounts = getState().user.userDetailsResponse?.members?.flatMap(
    member => member.product_accounts ?? [],
  );
  // They are asked for side by side, and come in any order.
  expect(Object.keys(getState().user.productAccountDetailsResponse).sort()).toEqual(
    accounts?.map(({id}) => id).sort(),
  );
  expect(getState().featureFlags.flags.invest?.user).toEqual({isEnabled: true, reason: ''});
  // One query of each kind: totals that came at the first try aren't asked for again.
  expect(await graphTypes()).toEqual(['AGGREGATED', 'DETAILED']);
});

const GRAPH = '/main/portfolios/users/graph';
const PROFILE = '/main/user-accounts/v1/users/profile';
const NO_WEALTH = {data: {user: null}, errors: [{message: 'Holdings can’t be reached'}]};
/**
 * The errors stay and only the data is replaced: the person is named, but the investments are
 * null.
 */
const PART_OF_WEALTH = {
  ...NO_WEALTH,
  data: {user: {version: 1, lead_id: LEAD, financial: {investments: null, insurance: {}}}},
};

// Each case spoils one of the four calls that a first load awaits. The graph can also fail with
// status 200, by errors in the body, and the rejection then carries that 200.
test.each([
  ['the plans', '/main/advisory/v3/users/offerings', 500, undefined],
  ['the features', '/main/configurations/v1/user/feature', 404, undefined],
  ['the profile of somebody unknown', '/main/user-accounts/v1/users/profile', 404, undefined],
  ['the profile', '/main/user-accounts/v1/users/profile', 500, undefined],
  ['the wealth figures', GRAPH, 502, undefined],
  ['the wealth figures, said with status 200', GRAPH, 200, NO_WEALTH],
  ['the holdings in the wealth figures', GRAPH, 200, PART_OF_WEALTH],
])('a first load without %s fails with that answer', async (_, path, status, body) => {
  await service.control('answers', {path, status, body});
  const cb = jest.fn();
  await expect(reload({all: true, cb})).rejects.toMatchObject({status});
  expect(cb).not.toHaveBeenCalled();
  // Only a status of 500 or more opens the error page: 404 and 200 reject the load without it.
  expect(openServerError).toHaveBeenCalledTimes(status >= 500 ? 1 : 0);
});

test('the first figures are those of the session’s person, or none', async () => {
  const {data} = await api.investmentSummaryApi({
    query: getAggregatorQuery('lead-1'),
    queryType: 'AGGREGATED',
  });
  // Going through text swaps the id wherever it occurs in the answer, so the figures are whole but
  // belong to another person.
  await service.setAnswer({path: GRAPH, body: JSON.parse(JSON.stringify(data).replaceAll(LEAD, 'lead-4'))});
  // The profile, which tells the store whom it serves, comes after them.
  await service.setAnswer({path: PROFILE, delay: 300});
  await expect(reload({all: true})).rejects.toMatchObject({status: 200});
  expect(getState().uds.investmentSummaryResponse).toBeNull();
});

// "LEAD1" and "lead-1" have to count as the same person, and figures that name nobody are accepted
// as well.
test.each([
  ['named in another way', 'LEAD1'],
  ['not named', null],
])('a person who is %s in the answers gets in, with their to-dos', async (_, lead_id) => {
  // The true answers are fetched before any is replaced, so that only the id in them differs.
  const figures = await api.investmentSummaryApi({query: getAggregatorQuery(LEAD), queryType: 'AGGREGATED'});
  const profile = await api.userDetailsApi();
  const user = {...figures.data.data?.user, lead_id};
  await service.setAnswer({path: GRAPH, body: {data: {user}}});
  await service.setAnswer({path: PROFILE, body: {data: {...profile.data.data, lead_id: 'LEAD1'}}, times: 2});
  await reload({all: true});
  expect(isUserDataAvailable(getState())).toBe(true);
  expect(await load.fetchUserActionItems(dispatch, LEAD)).toBe(true);
  // Another person's id is turned down before anything is sent.
  expect(await load.fetchUserActionItems(dispatch, 'lead-4')).toBe(false);
});

// Dev has no plan, and holds funds elsewhere.
const NEW = 'lead-5';
const partly = (user: object | null, errors?: object[]) => ({data: {user}, errors});

// Nothing here shows that figures exist, and without a plan even an answer with errors lets the
// person in. The load then starts from an empty record.
test.each([
  ['no record', partly(null)],
  ['no record that could be reached', NO_WEALTH],
  ['no finances', partly({version: 1, lead_id: NEW, financial: null})],
  ['no investments', partly({version: 1, lead_id: NEW, financial: {investments: null, insurance: {}}})],
])('somebody without a plan, of whom there is %s yet, gets in, and their totals follow', async (_, body) => {
  service.logIn(NEW);
  await service.setAnswer({path: GRAPH, body});
  const seen: unknown[] = [];
  const cb = () => seen.push(isUserDataAvailable(getState()), wealth.aggregateWealth().current_value);
  await load.fetchUserDetails(dispatch, NEW, {all: true, cb});
  // When the callback runs, the user data counts as available with a total of 0.
  expect(seen).toEqual([true, 0]);
  // These totals come from the second request, which the load sends by itself a second later.
  await until(() => wealth.aggregateWealth().current_value > 0);
  await until(() => getState().uds.investmentList.length > 0);
});

// With a plan, a missing record is believed only if the answer tells of no error. An empty list
// has length 0 and so counts as none.
test.each([
  ['no errors', true, undefined],
  ['an empty list of errors', true, []],
  ['an error', false, [{message: 'Down'}]],
])('somebody with a plan, but no record, gets in by %s: %s', async (_, getsIn, errors) => {
  await service.setAnswer({path: GRAPH, body: partly(null, errors)});
  // The case with an error rejects, and the checks below must run all the same.
  await Promise.allSettled([reload({all: true})]);
  // Shows that the plans did come, since the decision about errors depends on them.
  expect(getState().user.userOfferings?.length).toBeGreaterThan(0);
  expect(isUserDataAvailable(getState())).toBe(getsIn);
  // The comparison with 0 is made first. After a failure it gives false, which equals `getsIn`, so
  // the wait ends at once.
  await until(() => wealth.aggregateWealth().current_value > 0 === getsIn);
});

// This person has no plan, so errors alone wouldn't keep them out. The load rejects because
// `firstRecordAfter` makes no record of such an answer.
test.each([
  ['names none', {data: null, errors: [{message: 'Down'}]}],
  ['is somebody else’s', partly({version: 1, lead_id: 'lead-4', financial: null})],
  ['failed in part', partly({version: 1, lead_id: NEW, financial: {investments: {members: null}}}, [{}])],
])('nobody gets in by an answer without figures that %s', async (_, body) => {
  service.logIn(NEW);
  await service.setAnswer({path: GRAPH, body});
  await expect(load.fetchUserDetails(dispatch, NEW, {all: true})).rejects.toMatchObject({status: 200});
  expect(getState().uds.investmentSummaryResponse).toBeNull();
});

test.each([
  ['short', 1],
  ['long', 600_000],
])('an empty row in a %s answer is left out', async (_, length) => {
  const request = {query: getAggregatorQuery(LEAD), queryType: 'AGGREGATED'} as const;
  const {data} = await api.investmentSummaryApi(request);
  // With a text as its pattern, `replace` changes only the first list of product groups.
  const text = JSON.stringify(data).replace('"product_groups":[', '"product_groups":[null,');
  // The padding makes the body longer without touching the figures, so both lengths must give the
  // same rows.
  await service.setAnswer({path: GRAPH, body: {...JSON.parse(text), padding: ' '.repeat(length)}});
  await reload({all: true});
  const rows = getState().uds.investmentSummaryResponse?.financial?.investments?.product_groups;
  // An empty list would pass the check for null too, so rows must be left.
  expect(rows?.length).toBeGreaterThan(0);
  expect(rows).not.toContain(null);
});

// Once a summary is in the store, a failed request for totals no longer rejects the load, and the
// callback is still called.
test('a later load keeps the figures that it can’t renew', async () => {
  await reload({all: true});
  const before = wealth.aggregateWealth();
  await service.control('answers', {path: GRAPH, body: NO_WEALTH});
  const cb = jest.fn();
  await reload({all: true, isUserProfileExcluded: true, cb});
  expect(cb).toHaveBeenCalledTimes(1);
  // The very same object shows that the figures weren't replaced, not even by equal ones.
  expect(wealth.aggregateWealth()).toBe(before);
  // The one call is that of the first load, as the second left the profile out.
  expect(await service.calls('/users/profile')).toHaveLength(1);
  // The holdings are still loaded although the totals failed.
  await everyHolding();
});

// The parts are loaded one after another, and the counts at the end show that none of them brought
// in a call that belongs to another.
test('after a change only what it touches is loaded', async () => {
  await reload({me: true, cb: () => expect(getState().user.meJsonResponse).not.toBeNull()});
  await reload({userProfile: true});
  await until(() => Object.keys(getState().user.productAccountDetailsResponse).length === 3);
  expect(getState().uds.investmentSummaryResponse).toBeNull();
  await reload({udsFinance: true, udsAggregate: true});
  // Both wealth queries wait a second, so the load resolves before either is sent.
  expect(await graphTypes()).toEqual([]);
  await until(() => getState().uds.investmentList.length > 0 && wealth.aggregateWealth().current_value > 0);
  // They are sent independently of each other, so the kinds are sorted before comparing.
  expect((await graphTypes()).sort()).toEqual(['AGGREGATED', 'DETAILED']);
  expect(await service.calls('/users/offerings')).toHaveLength(1);
  expect(await service.calls('/users/profile')).toHaveLength(1);
});

// Failures in the background go to `errorHandler`, those that open a page to `openServerError`.
// Counting both shows which way each one took.
test('after a change only a failure of the plans or the profile opens an error page, and none if it was quiet', async () => {
  const fail = (path: string) => service.control('answers', {path, status: 500});
  const errors = jest.fn();
  setHttpGlobalOptions({errorHandler: errors});
  // Prepared twice, for the totals and for the holdings; the account below makes the third
  // failure.
  await fail(GRAPH);
  await fail(GRAPH);
  await fail('/main/user-accounts/v1/product-accounts/account-member-anita');
  await reload({userProfile: true, udsAggregate: true, udsFinance: true});
  await until(() => errors.mock.calls.length === 3);
  await fail(PROFILE);
  // The profile is requested only after the plans have been awaited, where `quietly` alone no
  // longer reaches. This checks that the load carries the quietness over.
  await expect(quietly(() => reload({me: true, userProfile: true}))).rejects.toMatchObject({status: 500});
  expect(openServerError).not.toHaveBeenCalled();
  await fail(PROFILE);
  await expect(reload({userProfile: true})).rejects.toMatchObject({status: 500});
  expect(openServerError).toHaveBeenCalledTimes(1);
});

// Two requests overlap here: the later one fails first and leaves its error in the store, then the
// slow one succeeds and replaces it. The last failure finds a list and leaves it alone.
test('to-dos are kept as they come; their failure fails nothing, and takes away none that are known', async () => {
  const path = '/main/user-accounts/v2/action-items';
  const fail = () => service.setAnswer({path, status: 500});
  const toDos = () => getState().user.userActionItems;
  await service.setAnswer({path, delay: 500});
  const slow = load.fetchUserActionItems(dispatch, LEAD);
  // The slow request must have reached the service before the failure is prepared, or it could
  // receive that failure itself.
  await until(async () => (await service.calls('/action-items')).length === 1);
  await fail();
  expect(await load.fetchUserActionItems(dispatch, LEAD)).toBe(false);
  expect(toDos()).toMatchObject({status: 500});
  expect(await slow).toBe(true);
  expect(toDos()).toContainEqual(expect.objectContaining({title: 'Start investing'}));
  await fail();
  expect(await load.fetchUserActionItems(dispatch, LEAD)).toBe(false);
  expect(toDos()).toContainEqual(expect.objectContaining({title: 'Start investing'}));
  expect(openServerError).not.toHaveBeenCalled();
});

// A null `actions` is a valid answer and is stored as a list, while an answer that lacks the field
// is not taken for one.
test.each([
  [{data: {kind: 'action_item', actions: null}}, true],
  [{data: {}}, false],
  [{}, false],
])('the answer %j means no to-dos: %s', async (body, isList) => {
  await service.control('answers', {path: '/main/user-accounts/v2/action-items', body});
  await load.fetchUserActionItems(dispatch, LEAD);
  expect(Array.isArray(getState().user.userActionItems)).toBe(isList);
});

const CHANGE = {
  api_version: '1.0',
  method: 'users.put',
  lang: 'en',
  data: [{kind: 'user', name: 'Ro Mehta'}],
};

// The caller can't know whether the change was made, so the profile is loaded again after the
// failure and shows the new name.
test('a change of the login whose answer was lost shows in the profile', async () => {
  await service.enter('lead-1');
  await service.setAnswer({method: 'PUT', path: '/main/user-accounts/v1/users', drop: true});
  // Dispatching a thunk resolves even when it fails, so the failure is read from the action.
  expect(updateUserDetails.rejected.match(await dispatch(updateUserDetails(CHANGE)))).toBe(true);
  await until(() => getState().user.userDetailsResponse?.name === 'Ro Mehta');
});

// Without a session a request for the profile would be pointless, so this failure is treated
// differently from a lost answer.
test('a change that was refused with the session’s end isn’t followed by a load of the profile', async () => {
  await service.control('expire', {tokens: ['access_token', 'refresh_token', 'long_lived_token']});
  await dispatch(updateUserDetails(CHANGE));
  // Whatever else was sent has been answered too.
  await dispatch(callMeJson());
  expect(await service.calls('/users/profile')).toEqual([]);
});
