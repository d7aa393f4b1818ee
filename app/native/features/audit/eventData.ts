/*
 * Gathers one flat snapshot of the audit for analytics, reading the store and changing nothing.
 * Totals and ids come from the pending actions of all members, while the lists of exit funds and
 * parameters can be narrowed to one investor. The fields on the active account follow the store
 * and not the argument, so `investorId` should be that of the active account.
 */
import {getAllMemberDetails} from '#/domain/members';
import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {getState} from '#/state/store';
import {BROKER_TYPES, type Broker} from './constants';
import {getIneligibleMembers} from './eligibility';
import {getNormalizedPercentage, sumOf} from './figures';
import {healthDimensionList} from './reasons';
import {
  getActiveAuditAccount,
  getAllMembersExitFunds,
  getAllReinvestFunds,
  getInternalRebalanceInfo,
  getPendingActionSummary,
  getPortfolioAuditUserProperties,
  getTransactionSummary,
  type PendingAction,
} from './selectors';

const {INTERNAL, EXTERNAL} = BROKER_TYPES;

/**
 * A Set keeps the order in which items first appear, so the lists in the events stay stable.
 */
const distinct = <Item>(items: Item[]) => [...new Set(items)];
/**
 * An investor without an account on this side counts as 0, which keeps the sums from becoming NaN.
 */
const amountOn = ({accounts}: PendingAction, side: Broker) =>
  accounts.find(({type}) => type === side)?.exitAmount ?? 0;

/** The figures that the audit's events contain. With an investor id, only the funds of the account that they are acting on. */
export function getAllAuditEventData(investorId?: string) {
  // The selectors share this one state, so their figures belong to the same moment.
  const state = getState();
  const actions = getPendingActionSummary(state);
  const active = getActiveAuditAccount(state);
  const ineligible = getIneligibleMembers(getAllMemberDetails(state));
  const transactions = Object.values(getTransactionSummary(state));
  const properties = getPortfolioAuditUserProperties(state);
  const {current_value} = aggregateWealth({product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS});

  // Without an active account this says internal.
  const managedBy: Broker = active?.external ? EXTERNAL : INTERNAL;
  // One investor can have funds with both brokers, so the id and the side must both match. Without
  // an id the funds of everyone stay in, from either side.
  const funds = getAllMembersExitFunds(state).filter(
    fund => !investorId || (fund.investorId === investorId && fund.managedBy === managedBy),
  );
  // Lower case makes 'Risk' and 'risk' one entry, and lets `goodParameters` be found by comparing
  // with the lower-cased list of dimensions. Unselected funds count here too.
  const exitParameters = distinct(
    funds.flatMap(fund => fund.healthDimensions.map(name => name.toLowerCase())),
  );
  const totalActionAmount = sumOf(actions, ({exitAmount}) => exitAmount);
  // If two investors have internal exits of 500 and 200 and external ones of 0 and 300, this gives
  // 700 and 300, and `exitSuggestedFrom` names both sides. A side with a total of 0 is left out
  // there.
  const totalOn = (side: Broker) => sumOf(actions, action => amountOn(action, side));

  // `ineligibleMembers` and `ifaName` have one entry for each member in the same order, but
  // `ineligibilityReason` has no duplicates, so it can't be matched with them by index.
  return {
    totalActionAmount,
    unhealthyPercent: getNormalizedPercentage(totalActionAmount, current_value),
    internalPortfolioAmount: totalOn(INTERNAL),
    externalPortfolioAmount: totalOn(EXTERNAL),
    eligibleMemberIds: actions.map(action => action.investorId),
    eligibleProductIds: actions.map(({id}) => id),
    ineligibleMembers: ineligible.map(({id}) => id),
    ineligibilityReason: distinct(ineligible.map(({reason}) => reason)),
    ifaName: ineligible.map(({originCompany}) => originCompany),
    exitSuggestedFrom: [INTERNAL, EXTERNAL].filter(side => totalOn(side) > 0),
    managedBy,
    exitParameters,
    goodParameters: healthDimensionList
      .map(({dimension}) => dimension.toLowerCase())
      .filter(name => !exitParameters.includes(name)),
    selectedExitFunds: funds.filter(({isSelected}) => isSelected).map(({fundName}) => fundName),
    unselectedExitFunds: funds.filter(({isSelected}) => !isSelected).map(({fundName}) => fundName),
    offerings: distinct(
      Object.values(getInternalRebalanceInfo(state)).flatMap(({offerings}) => Object.keys(offerings ?? {})),
    ),
    activeOfferings: active?.external ? [EXTERNAL] : Object.keys(active?.offerings ?? {}),
    reinvestFunds: getAllReinvestFunds(state).map(({fundName}) => fundName),
    reinvestAmount: active?.totalAmountForReinvest ?? 0,
    exitAmountPerAccount: Object.fromEntries(
      actions.map(action => [
        action.investorId,
        {internal: amountOn(action, INTERNAL), external: amountOn(action, EXTERNAL)},
      ]),
    ),
    lastReportGeneratedOn: properties.last_report_generate_action_on ?? '',
    lastReportNotificationOn: properties.last_notification_on ?? '',
    transactionCount: transactions.length,
    portfolioHealthTransactionStatus: transactions.map(({inProgress, completed}) => {
      // Anything still running outweighs what is done: 1 in progress and 3 completed is
      // 'in_progress', 0 and 3 is 'completed', and 0 and 0 is 'cancelled'.
      if (inProgress > 0) return 'in_progress';
      return completed > 0 ? 'completed' : 'cancelled';
    }),
  };
}
