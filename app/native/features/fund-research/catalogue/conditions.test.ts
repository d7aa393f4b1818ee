import {type FilterKey, freshFilters, getKovantraRank} from '#/features/funds/filters';
import {getCatalogueFundPayload, getFactSheetSeachPayload} from '#/features/funds/payloads';
import type {AttributeCondition} from '#/features/funds/records';
import {freshStore} from '#/testing/freshStore';
import {constructFilterPayloadForCatalogue} from './conditions';

const brief = (conditions: readonly AttributeCondition[]) =>
  conditions.map(
    ({name, operator, values, inverse}) => `${name} ${inverse ? 'not ' : ''}${operator} ${values}`,
  );

const BASE = ['is_dividend eq false', 'openended eq true', 'status eq ACT'];
const ADULT = 'is_minor_investments_allowed eq false';

beforeEach(() => {
  const members = [
    {id: 'adult', date_of_birth: '1980-01-01'},
    {id: 'minor', date_of_birth: `${new Date().getFullYear() - 5}-01-01`},
    {id: 'abroad', date_of_birth: '1980-01-01', tax_details: [{country: 'CA'}]},
  ];
  const templates = [{code: 'equity', name: 'Long Term', meta: {asset_class: ['Equity']}}];
  freshStore({
    user: {
      userDetailsResponse: {members},
      memberDetailsResponse: Object.fromEntries(members.map(member => [member.id, member])),
      meJsonResponse: {offering_data: templates, user_offerings: []},
    } as never,
  });
});

type Case = {chosen?: Partial<Record<FilterKey, string[]>>; plan?: string; member?: string; house?: string};

test.each<[string, Case, string[]]>([
  ['a minor', {member: 'minor'}, []],
  ['a taxpayer of Canada', {member: 'abroad'}, ['is_us_canada_supported eq true', ADULT]],
  [
    'opinions',
    {chosen: {kv_view_value: ['top ranked', 'kovantra recommended']}},
    [ADULT, 'fund_recommendation_rating eq 4,5'],
  ],
  ['small funds', {chosen: {aum: ['below 500 crores', 'above 1000 crores']}}, [ADULT, 'aum not gt 499']],
  ['middling funds', {chosen: {aum: ['500 - 1000 crores']}}, [ADULT, 'aum not gt 1001', 'aum gt 499']],
  ['large funds', {chosen: {aum: ['above 1000 crores']}}, [ADULT, 'aum gt 999']],
  [
    'a plan',
    {plan: 'equity', chosen: {asset_class: ['Debt'], risk_level: ['Low']}},
    [ADULT, 'risk_level eq Low', 'asset_class eq Debt,Equity'],
  ],
  ['an unknown plan', {chosen: {plan: ['nothing']}}, [ADULT]],
  ['a switch', {house: 'AXF'}, [ADULT, 'amc_name eq Axis Mutual Fund']],
])('the conditions for %s', (_, {chosen = {}, plan, member = 'adult', house}, further) => {
  const filters = freshFilters();
  for (const [key, selected] of Object.entries(chosen)) filters[key as FilterKey].selectedFilters = selected;
  const lock = {shouldHideFundHouseFilter: !!house, amcCode: house};
  expect(brief(constructFilterPayloadForCatalogue(filters, plan, member, lock))).toEqual([
    ...BASE,
    ...further,
  ]);
});

test('a search contains only the given conditions, and a factsheet’s request the most reliable id', () => {
  expect(Object.keys(getCatalogueFundPayload('', []))).toEqual(['kind', 'filter', 'query', 'items_per_page']);
  expect(getCatalogueFundPayload('', [], 0).page_index).toBe(0);

  const lookup = (key: object) => brief(getFactSheetSeachPayload(key)?.data.filter.and ?? []);
  expect(lookup({fundId: '', fundSlug: 'a', fundCode: 7})).toEqual(['fund_slug eq a']);
  expect(lookup({fundId: 'b', fundUUID: 'c'})).toEqual(['fund_uuid eq c']);
  expect(getFactSheetSeachPayload({fundCode: 7})?.data.filter.and[0]?.values).toEqual(['7']);
  expect(getFactSheetSeachPayload({})).toBeUndefined();
  expect(['5', '4.9', 3, 'abc'].map(getKovantraRank)).toEqual([
    ['kovantra recommended'],
    ['top ranked'],
    [],
    [],
  ]);
});
