import {PRODUCTS} from '#/domain/investConstants';
import {
  getAccountTypeByMemberId,
  getAllMembersSelector,
  getMemberDetailById,
  getProductAccounts,
} from '#/domain/members';
import {capitalizeWords} from '#/domain/utilities';
import {getState, type RootState} from '#/state/store';
import {BROKER_TYPES, DATA_STATE} from './constants';
import {plansOf, sumOf} from './figures';
import type {AuditPlan, RebalanceInfo} from './records';

const LEAST_STEP = 100;

export const brokerOf = ({external}: RebalanceInfo) =>
  external ? BROKER_TYPES.EXTERNAL : BROKER_TYPES.INTERNAL;

export const exitOf = ({exitFunds}: AuditPlan) => sumOf(exitFunds, ({exitAmount}) => exitAmount);

export const reinvestmentOf = ({reinvestFunds}: AuditPlan) =>
  sumOf(reinvestFunds, fund => Number(fund.recommendedReinvestAmount));

/** Funds are bought in whole steps, so each may get up to one step more than its part of the money from the exits. */
const roundingOf = ({reinvestFunds}: AuditPlan) =>
  sumOf(reinvestFunds, fund => Number(fund.investmentInMultiplesOf) || LEAST_STEP);

/** Whether the funds to buy were computed for the chosen exits, and cost no more than these bring, apart from rounding. */
export const hasSplit = (account: RebalanceInfo) =>
  account.isReinvestFundsFetched === DATA_STATE.FETCHED &&
  plansOf(account).every(plan => reinvestmentOf(plan) <= exitOf(plan) + roundingOf(plan));

export const investorNameOf = (state: RootState, memberId: string) =>
  capitalizeWords(getMemberDetailById(state, memberId)?.display_name?.toLowerCase() ?? '');

/** "Asha Rao (NRO)". While drawing, read it through `useRead`. */
export function investorLabelOf(memberId: string) {
  const name = investorNameOf(getState(), memberId);
  const type = getAccountTypeByMemberId(memberId);
  return type ? `${name} (${type})` : name;
}

/** The mutual-fund account that the advice names, or else the investor's first. */
export function productAccountOf(
  state: RootState,
  {productAccountId, investorId}: Pick<RebalanceInfo, 'productAccountId' | 'investorId'>,
) {
  const accounts = getProductAccounts(PRODUCTS.MF, getAllMembersSelector(state));
  return (
    accounts.find(({id}) => id === productAccountId) ??
    accounts.find(({member_id}) => member_id === investorId)
  );
}

/** Funds held elsewhere must be linked before they can be sold. That doesn't keep anybody from selling funds held here. */
export const isBlocked = ({eligibility, external}: RebalanceInfo) =>
  !eligibility.eligible && (!!external || eligibility.type !== 'mf_central');
