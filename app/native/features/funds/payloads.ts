import {FILTERS, KOVANTRA_RANKS} from './filters';
import type {AttributeCondition, FundKey, FundSearchPayload, SortKey} from './records';

const PAGE_SIZE = 50;

const rankOf = (value: string | number | boolean) =>
  KOVANTRA_RANKS.find(({key}) => key === value)?.rank ?? value;

export const createAttributePayload = (
  name: string,
  values: AttributeCondition['values'],
  operator: AttributeCondition['operator'] = 'eq',
  inverse = false,
): AttributeCondition => ({
  type: 'attribute',
  name,
  operator,
  values: name === FILTERS.FUND_RECOMMENDATION_RATING ? values.map(rankOf) : values,
  inverse,
});

/** Every list of funds to invest in begins with these. */
export const CATALOGUE_API_FILTER_PAYLOAD_TEMPLATE: readonly AttributeCondition[] = [
  createAttributePayload('is_dividend', [false]),
  createAttributePayload('openended', [true]),
  createAttributePayload('status', ['ACT']),
];

export const FOR_ADULTS = createAttributePayload('is_minor_investments_allowed', [false]);

/** Investors who pay for advice buy direct plans, everybody else regular ones. */
export const getCatalogueFundPayload = (
  searchValue: string | undefined,
  payloadFilter: readonly AttributeCondition[],
  nextPageIndex?: number,
  isAdvisory = false,
  includes: readonly string[] = [],
  sortBy: readonly SortKey[] = [],
  filters: readonly AttributeCondition[] = [],
  itemsPerPage = PAGE_SIZE,
): FundSearchPayload => ({
  kind: 'fund',
  filter: {and: [...payloadFilter, createAttributePayload('is_direct', [isAdvisory]), ...filters]},
  query: searchValue || '',
  ...(nextPageIndex !== undefined && {page_index: nextPageIndex}),
  items_per_page: itemsPerPage,
  ...(includes.length > 0 && {includes}),
  ...(sortBy.length > 0 && {sort_by: sortBy}),
});

/** Asks for the very funds that are named, whatever their kind. */
export const getLookupPayload = (
  name: string,
  values: AttributeCondition['values'],
): {data: FundSearchPayload} => ({
  data: {kind: 'fund', filter: {and: [createAttributePayload(name, values)]}, includes: [], query: ''},
});

export function getFactSheetSeachPayload({fundUUID, fundId, fundSlug, fundCode}: FundKey) {
  const [name, value] =
    Object.entries({
      fund_uuid: fundUUID,
      fund_id: fundId,
      fund_slug: fundSlug,
      ostra_fund_scheme_id: fundCode,
    }).find(([, given]) => given) ?? [];
  return name ? getLookupPayload(name, [String(value)]) : undefined;
}
