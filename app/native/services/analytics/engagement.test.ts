/*
 * Runs the analytics helpers against the recorder and reads from its shared `events` list what
 * each service was told. The list is emptied before each test, and again within some, so that an
 * assertion sees only the calls made since. Other tests check the helpers for amounts, queries and
 * load times, and follow campaign links as far as the stored record.
 */
import {events} from '#/platform/recorder';
import {setImpersonated} from '../impersonation';
import {KovaStore, KovaStoreGetAsync} from '../kovaStore';
import {initializeAppsFlyer} from './attribution';
import {filterNullUndefinedKeys, mapInvestedAmountToCode, mapSipAmountToSipCode} from './events';
import {investJourneyEvents} from './investEvents';
import {getTimeToLoad, setTriggeredTime} from './loadTimer';
import {registrationEvents} from './registrationEvents';
import {getQueryParamFromUrl, getUrlParameter, whitelistEventPropertiesFromQuery} from './urls';

jest.mock('../experiments', () => ({getIsAssistedServiceChannel: () => false}));

const sent = (service: string) => events.filter(event => event.service === service).map(event => event.args);

beforeEach(() => {
  // Emptied in place, as an imported binding can't be given a new array.
  events.length = 0;
});

test('registration tells product analytics alone; the invest journey tells everybody', () => {
  // `status` is null and therefore missing from what is sent.
  registrationEvents.openInvestAccount.onLoad('Enter PAN PV', {investor_id: 'a', status: null});
  expect(sent('productAnalytics')).toEqual([['Enter PAN PV', {investor_id: 'a'}]]);
  expect(sent('marketing')).toEqual([]);

  events.length = 0;
  const eligible_transaction_actions = ['retry'];
  investJourneyEvents.onLoad.transactionPvEvents({
    transact_intent: 'invest',
    plan_name: null,
    eligible_transaction_actions,
  });
  const clean = {transact_intent: 'invest', eligible_transaction_actions};
  expect(sent('productAnalytics')).toEqual([['Transaction Confirmed PV', clean]]);
  expect(sent('marketing')).toEqual([['Transaction Confirmed PV', clean]]);
  expect(sent('firebaseAnalytics')).toEqual([['transaction_status_pv', {}]]);
  expect(sent('attribution')).toEqual([['transaction_status_pv', {}]]);
  // The widgets get `plan_name` although it is null, while product analytics and marketing get the
  // filtered values.
  expect(sent('widgets')).toEqual([['Transaction Status PV', {transact_intent: 'invest', plan_name: null}]]);
});

test('events carry buckets, and no empty values', () => {
  expect(filterNullUndefinedKeys({a: 0, b: null, c: undefined, d: false, e: ''})).toEqual({
    a: 0,
    d: false,
    e: '',
  });
  expect(filterNullUndefinedKeys(undefined)).toBeUndefined();
  // An upper bound belongs to its own bucket: 1000 gives 1, and 1000.01 already gives 2. A text
  // gives -1, even if it reads as a number.
  expect([-5, 1000, 1000.01, 50000, 50001, '5000'].map(mapSipAmountToSipCode)).toEqual([0, 1, 2, 5, 6, -1]);
  expect([300, 301, 2500000, 2500001].map(mapInvestedAmountToCode)).toEqual([0, 1, 5, 6]);
});

test('only the first page view after a press tells how long it took', () => {
  expect(getTimeToLoad()).toBeNull();
  setTriggeredTime();
  expect(getTimeToLoad()).toEqual(expect.any(Number));
  // Reading the time uses it up, so a second page view gets null.
  expect(getTimeToLoad()).toBeNull();
});

test('queries are read as they were written', () => {
  const query = 'a=1&b&c=&d=2=3';
  // A bare `b` reads as true, `c=` as an empty text, and `d=2=3` only as far as its second equals
  // sign; a missing key gives null.
  expect(['b', 'c', 'd', 'e'].map(key => getUrlParameter(query, key))).toEqual([true, '', '2', null]);
  const read = (url?: string) => getQueryParamFromUrl('transaction_id', url);
  expect([read('https://a.b/c?x=1'), read(undefined)]).toEqual([null, null]);
  // Here a bare key reads as an empty text, not as true.
  expect(read('https://a.b/c?transaction_id')).toBe('');
  expect(read('https://a.b/c?x=1&transaction_id=T%201+2#end')).toBe('T 1 2');
  // `utm_source` gets a prefix, `intent` keeps its name, and `token` is dropped.
  expect(whitelistEventPropertiesFromQuery({utm_source: 's', intent: 'i', token: 't'})).toEqual({
    redirect_utm_source: 's',
    intent: 'i',
  });
});

describe('campaign links', () => {
  const follow = async (data: Record<string, string>) => {
    initializeAppsFlyer();
    // Drops whatever starting the service has recorded, so that only the link's own effects
    // remain.
    events.length = 0;
    await (globalThis as unknown as {kovantra: {campaign: (data: object) => unknown}}).kovantra.campaign(
      data,
    );
    return sent('links').flat();
  };

  test('open the app with the values they bring', async () => {
    expect(
      await follow({deep_link_value: 'kovantra://go/explore', deep_link_sub1: 'a=1', deep_link_sub2: 'b=2'}),
    ).toEqual(['kovantra://go/explore?a=1&b=2']);
    expect(await follow({deep_link_value: 'kovantra://go/explore'})).toEqual(['kovantra://go/explore']);
    // An address outside the app's own links opens nothing.
    expect(await follow({deep_link_value: 'https://elsewhere.example/'})).toEqual([]);
  });

  test('mark the person for a campaign and keep the rest of the record', async () => {
    await KovaStore.update({is_logged_in: true});
    // The link carries the text "true", which is stored as a boolean and merged into the record
    // beside `is_logged_in`.
    await follow({deep_link_value: 'kovantra://go/explore?project_genesis=true'});
    expect(await KovaStoreGetAsync()).toEqual({is_logged_in: true, project_genesis: true});
  });
});

test("a manager's visit starts no attribution", () => {
  setImpersonated(true);
  initializeAppsFlyer();
  expect(events).toEqual([]);
  setImpersonated(false);
});
