import {getAllMembersSelector} from '#/domain/members';
import {
  aggregateInsurance,
  aggregateLiability,
  aggregateWealth,
  filterInvestmentHoldingData,
} from '#/features/portfolio/wealth/aggregateWealth';
import {
  INSTRUMENT_MANAGED_BY,
  INSTRUMENT_OFFERING_MANAGED_BY,
  MANAGED_BY,
  MEMBER_GROUP_INSTRUMENT_MANAGED_BY,
  MEMBER_INSTRUMENT_MANAGED_BY,
  MEMBER_INSTRUMENT_OFFERING_MANAGED_BY,
  MUTUAL_FUND_TYPE,
  SOURCES,
} from '#/features/portfolio/wealth/aggregationKeys';
import {filterInvestments, groupByKey} from '#/features/portfolio/wealth/holdings';
import {onceFor} from '#/features/portfolio/wealth/once';
import type {RootState} from '#/state/store';
import type {Holding, ListedHolding} from './rows';

/** A product group of the whole family, or of a plan, a member, or all members with the same PAN. */
export type HoldingsView = {
  product_group: string;
  offering?: string | null;
  member_id?: string | null;
  member_group_id?: string | null;
};

const NOTHING: ListedHolding[] = [];

export const managerOf = (mutualFundType: string) =>
  mutualFundType === MUTUAL_FUND_TYPE.KOVANTRA ? MANAGED_BY.KOVANTRA : MANAGED_BY.NON_KOVANTRA;

/** If both are given, the PAN is used and not the member. */
export const splitConstraint = ({product_group, offering, member_id, member_group_id}: HoldingsView) => ({
  product_group,
  offering: offering || undefined,
  member_id: (!member_group_id && member_id) || undefined,
  member_group_id: member_group_id || undefined,
});

function groupingOf({offering, member_id, member_group_id}: HoldingsView) {
  if (offering) return member_id ? MEMBER_INSTRUMENT_OFFERING_MANAGED_BY : INSTRUMENT_OFFERING_MANAGED_BY;
  if (member_group_id) return MEMBER_GROUP_INSTRUMENT_MANAGED_BY;
  return member_id ? MEMBER_INSTRUMENT_MANAGED_BY : INSTRUMENT_MANAGED_BY;
}

/** Single holdings don't contain the PAN, so find them by the members who have it. */
function holdingsOfPan(state: RootState, pan: string | undefined) {
  const holdings = state.uds.investmentList;
  if (!pan) return holdings;
  const members = getAllMembersSelector(state);
  return onceFor([holdings, members], ['holdings of a PAN', pan], () => {
    const ids = members.filter(({pan_hash}) => pan_hash === pan).map(({id}) => id);
    return holdings.filter(({member_id}) => ids.includes(member_id ?? ''));
  });
}

/** A row for each fund with its folios, largest first. Returns the same array until the portfolio changes. */
export function getFundRows(
  state: RootState,
  view: HoldingsView,
  managed_by: string,
): readonly ListedHolding[] {
  const constraint = {...splitConstraint(view), managed_by};
  const funds = state.uds.investmentSummaryResponse?.financial?.investments?.[groupingOf(view)];
  if (!Array.isArray(funds)) return NOTHING;
  const {offering, member_id, member_group_id} = constraint;
  const holdings = holdingsOfPan(state, member_group_id);
  return onceFor([funds, holdings], ['funds with folios', constraint], () => {
    const folios = groupByKey(holdings, 'instrument_id', {offering, member_id, managed_by});
    return filterInvestmentHoldingData(constraint, funds).map(fund => {
      const instrument_data = folios[fund.instrument_id ?? ''];
      return instrument_data ? {instrument_data, ...fund} : fund;
    });
  });
}

function greatestFirst(
  records: Holding[],
  amount: 'cover_amount' | 'outstanding_amount',
  view: HoldingsView,
) {
  const filter = {product_group: view.product_group, member_id: view.member_id};
  return onceFor([records], [amount, filter], () =>
    filterInvestments(records, filter).sort((one, other) => Number(other[amount]) - Number(one[amount])),
  );
}

/** The rows of a product group other than funds. Policies and loans belong to no plan. */
export function getOtherRows(
  state: RootState,
  view: HoldingsView,
  source?: string | null,
): readonly ListedHolding[] {
  if (source === SOURCES.INSURANCE) return greatestFirst(state.uds.insurancePolicies, 'cover_amount', view);
  if (source === SOURCES.LOAN) return greatestFirst(state.uds.liabilities, 'outstanding_amount', view);
  const {member_group_id, ...constraint} = splitConstraint(view);
  return filterInvestmentHoldingData(constraint, holdingsOfPan(state, member_group_id));
}

/** The total for these rows: the cover of policies, the outstanding amount of loans, or the value. */
export function getOtherTotal(view: HoldingsView, source?: string | null) {
  const ofMember = {product_group: view.product_group, member_id: view.member_id || undefined};
  if (source === SOURCES.INSURANCE) return Number(aggregateInsurance(ofMember).cover_amount ?? 0);
  if (source === SOURCES.LOAN) return Number(aggregateLiability(ofMember).outstanding_amount ?? 0);
  const constraint = splitConstraint(view);
  // For a PAN the service has no overall sum, only one for funds held here and one for those elsewhere.
  if (!constraint.member_group_id) return aggregateWealth(constraint).current_value;
  return Object.values(MANAGED_BY).reduce(
    (sum, managed_by) => sum + aggregateWealth({...constraint, managed_by}).current_value,
    0,
  );
}
