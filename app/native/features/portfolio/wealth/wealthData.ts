import type {RootState} from '#/state/store';
import {aggregateWealth, type WealthAggregate} from './aggregateWealth';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from './aggregationKeys';
import {once} from './once';

type Figure = Pick<WealthAggregate, 'current_value'> & Partial<WealthAggregate>;

export type WealthData = {
  /** The whole family's. */
  wealth: Figure;
  /** Mutual funds held through Kovantra. */
  internalMF: Figure;
  allMfWealth: Figure;
  allInternalWealth: number;
  allExternalWealth: number;
  wealthState: 'zeroState' | 'onlyExternalFunds' | 'totalWealth';
};

function sumUp(): WealthData {
  const product_group = INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS;
  const allInternalWealth = aggregateWealth({managed_by: MANAGED_BY.KOVANTRA}).current_value;
  const allExternalWealth = aggregateWealth({managed_by: MANAGED_BY.NON_KOVANTRA}).current_value;
  const withoutOwn = allExternalWealth ? 'onlyExternalFunds' : 'zeroState';
  return {
    wealth: aggregateWealth(),
    internalMF: aggregateWealth({managed_by: MANAGED_BY.KOVANTRA, product_group}),
    allMfWealth: aggregateWealth({product_group}),
    allInternalWealth,
    allExternalWealth,
    wealthState: allInternalWealth ? 'totalWealth' : withoutOwn,
  };
}

/** The family's wealth in six figures: the same record until the next portfolio, and null before the first. */
export function computeWealthData({uds}: RootState) {
  const investments = uds.investmentSummaryResponse?.financial?.investments;
  return investments ? once(investments, 'wealthData', sumUp) : null;
}
