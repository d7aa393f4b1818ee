import {act, renderHook} from '@testing-library/react';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {setAdvisoryEnabled} from '#/services/impersonation';
import {store} from '#/shell/store';
import {changePerson} from '#/state/person';
import {useStoreData, useWealth, useWealthData, useWealthStatus} from './hooks';
import {callMeJson, callUserDetails, getFeatureKeys} from './user/userActions';
import type {Member, UserOffering} from './user/userRecords';
import {DETAILED} from './wealth/aggregationKeys';
import type {WealthRow} from './wealth/udsRecords';
import {callInvestmentSummary, usableDataServiceActions} from './wealth/udsSlice';

const wrapper = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>;

const show = (product_groups: WealthRow[], members: WealthRow[]) =>
  store.dispatch(
    usableDataServiceActions.setInvestmentSummaryResponse({
      version: 1,
      lead_id: 'lead',
      financial: {investments: {product_groups, members}},
    }),
  );

type Household = {
  groups?: string[];
  members?: (Partial<Member> & {worth: string})[];
  plans?: Partial<UserOffering>[];
  service_channel?: string;
  features?: string[];
};

/** What the app knows of a family once it is loaded. */
const load = ({
  groups = ['MUTUAL_FUNDS'],
  members = [],
  plans = [],
  service_channel,
  features = [],
}: Household) => {
  const created_on = new Date().toISOString();
  const user_offerings = plans.map(plan => ({code: '', title: '', template_code: '', created_on, ...plan}));
  const {dispatch} = store;
  const profile = members.map(({worth, ...member}, place) => ({...member, id: `member-${place}`}));
  dispatch(callMeJson.fulfilled({user_offerings, offering_data: []}, ''));
  const user = {id: 'user', lead_id: 'lead', members: profile, subscription: {service_channel}};
  dispatch(callUserDetails.fulfilled({data: user}, ''));
  const flags = features.map(key => ({key, value: true}));
  dispatch(getFeatureKeys.fulfilled({data: {attributes: {flags}}}, ''));
  // A little money in each of the plans
  const instrument_account_holdings = plans.map(({code}) => ({offering: code, current_value: '10.0000'}));
  const detailed = {version: 1, lead_id: 'lead', financial: {investments: {instrument_account_holdings}}};
  const request = {query: '', queryType: DETAILED} as const;
  const response = {data: {user: detailed}};
  dispatch(callInvestmentSummary.fulfilled({response, queryType: DETAILED}, '', request));
  show(
    groups.map(product_group => ({product_group, current_value: '1.0000'})),
    members.map(({worth}, place) => ({member_id: `member-${place}`, current_value: worth})),
  );
};

afterEach(() => setAdvisoryEnabled(false));

const twins = [
  {masked_pan: 'XXXXXX234R', worth: '5.0000'},
  {masked_pan: 'XXXXXX234R', worth: '7.0000'},
];

test.each<[about: string, household: Household, status: [boolean, boolean, boolean]]>([
  [
    'only funds outside of own plans',
    {plans: [{code: 'ala_carte'}, {code: 'external'}]},
    [false, false, false],
  ],
  ['a plan of their own', {plans: [{code: 'child_1'}]}, [true, true, false]],
  ['a closed plan', {plans: [{code: 'child_1', status: 'closed'}]}, [false, false, false]],
  [
    'an old plan with a rest of money in it',
    {plans: [{code: 'child_1', created_on: '2020-01-01'}]},
    [false, false, false],
  ],
  [
    'a plan in the new app',
    {plans: [{code: 'child_1'}], features: ['project_genesis']},
    [false, false, false],
  ],
  ['stocks', {groups: ['MUTUAL_FUNDS', 'STOCKS']}, [true, false, true]],
  [
    'a manager who serves them',
    {plans: [{code: 'child_1'}], service_channel: 'assisted'},
    [true, false, true],
  ],
  ['one PAN for two who hold something', {members: twins}, [true, false, false]],
  [
    'one PAN for two of whom one holds nothing',
    {members: [...twins.slice(1), {masked_pan: 'XXXXXX234R', worth: '0.0000'}]},
    [false, false, false],
  ],
  ['two without a PAN', {members: [{worth: '5'}, {worth: '7', masked_pan: null}]}, [false, false, false]],
])('the wealth tab for a family with %s', (_, household, status) => {
  load({});
  const {result} = renderHook(useWealthStatus, {wrapper});
  expect(result.current).toEqual([false, false, false]);
  act(() => load(household));
  expect(result.current).toEqual(status);
});

test('a family has its plans before every holding in them is known', () => {
  load({});
  const plan = {code: 'child_1', title: '', template_code: '', created_on: '2020-01-01'};
  store.dispatch(callMeJson.fulfilled({user_offerings: [plan], offering_data: []}, ''));
  const {result} = renderHook(useWealthStatus, {wrapper});
  expect(result.current).toEqual([false, false, false]);
  const offerings = [{offering: 'child_1', current_value: '5000.0000'}];
  const summary = {version: 2, lead_id: 'lead', financial: {investments: {offerings}}};
  act(() => void store.dispatch(usableDataServiceActions.setInvestmentSummaryResponse(summary)));
  expect(result.current).toEqual([true, true, false]);
});

test('a screen’s figure follows the service’s answers and stays the same record until it changes', () => {
  show([], [{member_id: 'asha', current_value: '5.0000'}]);
  const {result, rerender} = renderHook(() => useWealth({member_id: 'asha'}), {wrapper});
  const first = result.current;
  expect(first.current_value).toBe(5);
  rerender();
  expect(result.current).toBe(first);
  const others = [
    {member_id: 'asha', current_value: '5.0000'},
    {member_id: 'ravi', current_value: '2.0000'},
  ];
  act(() => void show([], others));
  expect(result.current).toBe(first);
  act(() => {
    show([], [{member_id: 'asha', current_value: '8.0000'}]);
  });
  expect(result.current.current_value).toBe(8);
});

test('shared values come by name, and unknown names are refused', () => {
  const {result} = renderHook(() => useStoreData('generalLabels'), {wrapper});
  expect(result.current).toEqual({});
  expect(store.getState().loader.isLoaderVisible).toBe(false);
  jest.spyOn(console, 'error').mockImplementation();
  expect(() => renderHook(() => useStoreData('toString' as 'layout'), {wrapper})).toThrow(
    'Unknown data request: toString',
  );
});

test('the summed-up wealth follows the portfolio, and is zero again for the next person', () => {
  const {result} = renderHook(useWealthData, {wrapper});
  const hold = (own: number, outside: number) => {
    const managed_by = [
      {managed_by: 'KOVANTRA', current_value: `${own}`},
      {managed_by: 'NON_KOVANTRA', current_value: `${outside}`},
    ];
    const summary = {version: 1, lead_id: 'lead', financial: {investments: {managed_by}}};
    act(() => void store.dispatch(usableDataServiceActions.setInvestmentSummaryResponse(summary)));
    return result.current;
  };
  expect(hold(0, 0).wealthState).toBe('zeroState');
  expect(hold(0, 7).wealthState).toBe('onlyExternalFunds');
  expect(hold(5, 7)).toMatchObject({wealthState: 'totalWealth', allInternalWealth: 5, allExternalWealth: 7});
  act(() => void store.dispatch(changePerson()));
  expect(result.current).toEqual({
    wealth: {current_value: 0},
    internalMF: {current_value: 0},
    allMfWealth: {current_value: 0},
    allInternalWealth: 0,
    allExternalWealth: 0,
    wealthState: 'zeroState',
  });
});
