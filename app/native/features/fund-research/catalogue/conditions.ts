import {isMinorMember, isUSCanadaUser} from '#/domain/members';
import {FUND_SIZE_499, FUND_SIZE_999, FUND_SIZE_1001} from '#/domain/numbers';
import {FILTERS, FUND_SIZE_OPTION, type FundFilters, hasSelection} from '#/features/funds/filters';
import {getFundHouseName} from '#/features/funds/fundHouses';
import {
  CATALOGUE_API_FILTER_PAYLOAD_TEMPLATE,
  createAttributePayload,
  FOR_ADULTS,
} from '#/features/funds/payloads';
import type {AttributeCondition} from '#/features/funds/records';
import {getOfferingDetails} from '#/features/portfolio/wealth/plans';

/** Set for a switch, which must stay within the same fund house. */
type FundHouseLock = {shouldHideFundHouseFilter?: boolean; amcCode?: string};

/** The conditions for listing a fund: from the filters, the plan and the member. */
export function constructFilterPayloadForCatalogue(
  filters: FundFilters,
  offeringCode = '',
  memberId?: string,
  lock?: FundHouseLock,
): AttributeCondition[] {
  const chosen = Object.values(filters)
    .filter(group => hasSelection(group) && group.key !== FILTERS.PLAN && group.key !== FILTERS.FUND_SIZE)
    .map(({key, selectedFilters}) =>
      createAttributePayload(
        key === FILTERS.KV_VIEW_VALUE ? FILTERS.FUND_RECOMMENDATION_RATING : key,
        selectedFilters,
      ),
    );
  const conditions = [
    ...CATALOGUE_API_FILTER_PAYLOAD_TEMPLATE,
    ...(isUSCanadaUser(memberId) ? [createAttributePayload('is_us_canada_supported', [true])] : []),
    ...(isMinorMember(memberId) ? [] : [FOR_ADULTS]),
    ...chosen,
    ...sizeBounds(filters.aum.selectedFilters[0]),
  ];
  const plan = filters.plan.selectedFilters[0] || offeringCode;
  return [
    ...(plan ? withClassesOf(plan, conditions) : conditions),
    ...(lock?.shouldHideFundHouseFilter
      ? [createAttributePayload(FILTERS.FUND_HOUSE, [getFundHouseName(lock.amcCode)])]
      : []),
  ];
}

export const constructSearchFilterPayload = (filters: FundFilters, memberId?: string) =>
  constructFilterPayloadForCatalogue(filters, '', memberId);

function sizeBounds(size: string | undefined) {
  const above = (crores: number) => createAttributePayload(FILTERS.FUND_SIZE, [crores], 'gt');
  const upTo = (crores: number) => ({...above(crores), inverse: true});
  if (!size) return [];
  if (size === FUND_SIZE_OPTION.BELOW_500) return [upTo(FUND_SIZE_499)];
  if (size === FUND_SIZE_OPTION.ABOVE_1000) return [above(FUND_SIZE_999)];
  return [upTo(FUND_SIZE_1001), above(FUND_SIZE_499)];
}

/** Adds the plan's asset classes to those that the investor has chosen. */
function withClassesOf(offeringCode: string, conditions: AttributeCondition[]) {
  const meta = getOfferingDetails({offeringCode})?.template?.meta;
  return [FILTERS.ASSET_CLASS, FILTERS.SUB_ASSET_CLASS].reduce((before, name) => {
    const chosen = before.find(condition => condition.name === name)?.values ?? [];
    const classes = [...new Set([...chosen, ...(meta?.[name] ?? [])])];
    if (classes.length === 0) return before;
    return [...before.filter(condition => condition.name !== name), createAttributePayload(name, classes)];
  }, conditions);
}
