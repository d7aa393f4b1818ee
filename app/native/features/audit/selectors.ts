import {createSelector} from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import {USER_PROPERTIES_KEY} from '#/domain/accountConstants';
import {getAllMembersSelector, getMemberById} from '#/domain/members';
import {capitalizeWords} from '#/domain/utilities';
import {getUserProperties} from '#/features/offerings/plans';
import {getState, type RootState} from '#/state/store';
import {BROKER_TYPES, type Broker, DATA_STATE, PROCESS_STATE} from './constants';
import {exitFundsOf, getNearestDate, plansOf, sumOf} from './figures';
import {ClutterFromSmallFunds, LowConcentration, LowScore, NotRecommendedFunds} from './reasons';
import type {AuditExitFund, AuditPlan, AuditTransactionTotals, Eligibility, RebalanceInfo} from './records';

const {NOT_FETCHED, FETCHING, FETCHED, ERROR} = DATA_STATE;

export const getPortfolioAuditSlice = (state: RootState) => state.portfolioAudit;
export const getInternalRebalanceInfo = (state: RootState) =>
  getPortfolioAuditSlice(state).internalRebalanceInfo;
export const getExternalRebalanceInfo = (state: RootState) =>
  getPortfolioAuditSlice(state).externalRebalanceInfo;
export const getNextAuditDate = (state: RootState) => getPortfolioAuditSlice(state).nextAuditOn;

/** All records, each with its side: first the funds held here, then those held elsewhere. */
const getRecords = createSelector(
  getInternalRebalanceInfo,
  getExternalRebalanceInfo,
  (internal, external) => [
    ...Object.values(internal).map(info => ({info, side: BROKER_TYPES.INTERNAL})),
    ...Object.values(external).map(info => ({info, side: BROKER_TYPES.EXTERNAL})),
  ],
);

// The account that the investor is acting on

export type ExitReason<Fund = AuditExitFund & {offeringName: string}> = {
  reasonName: string;
  reasonCode: string;
  exitFunds: Fund[];
};

/** Groups exits by their reason. A fund with both reasons is listed only under the more serious one. */
function getExitReasons<Fund extends {exitReasons?: readonly string[] | null}>(
  funds: readonly Fund[],
): Record<string, ExitReason<Fund>> {
  const groups = [
    {
      reasonName: NotRecommendedFunds,
      reasonCode: LowScore,
      exitFunds: funds.filter(({exitReasons}) => exitReasons?.includes(LowScore)),
    },
    {
      reasonName: ClutterFromSmallFunds,
      reasonCode: LowConcentration,
      exitFunds: funds.filter(
        ({exitReasons}) => exitReasons?.length === 1 && exitReasons[0] === LowConcentration,
      ),
    },
  ];
  return Object.fromEntries(
    groups.filter(({exitFunds}) => exitFunds.length).map(group => [group.reasonCode, group]),
  );
}

/** A record with only the selected exits. It has `external` if these funds are held elsewhere. */
export type ActiveAuditAccount = RebalanceInfo & {
  reasons: Record<string, ExitReason>;
  totalAmountForReinvest: number;
};

const isInProgress = ({status}: RebalanceInfo) => status === PROCESS_STATE.IN_PROGRESS;

const getRecordInProgress = (state: RootState) =>
  Object.values(getInternalRebalanceInfo(state)).findLast(isInProgress) ??
  Object.values(getExternalRebalanceInfo(state)).findLast(isInProgress);

const withSelectedExits = <Plan extends AuditPlan>(plan: Plan): Plan => ({
  ...plan,
  exitFunds: plan.exitFunds.filter(({isSelected}) => isSelected),
});

export const getActiveAuditAccount = createSelector(
  getRecordInProgress,
  (info): ActiveAuditAccount | undefined => {
    if (!info) return undefined;
    const kept = plansOf(info)
      .map(withSelectedExits)
      .filter(({exitFunds}) => exitFunds.length);
    return {
      ...info,
      ...(info.external
        ? {external: withSelectedExits(info.external)}
        : {offerings: Object.fromEntries(kept.map(plan => [plan.offering, plan]))}),
      reasons: getExitReasons(
        kept.flatMap(({exitFunds, offeringName}) => exitFunds.map(fund => ({...fund, offeringName}))),
      ),
      totalAmountForReinvest: sumOf(
        kept.flatMap(({reinvestFunds}) => reinvestFunds),
        fund => fund.recommendedReinvestAmount,
      ),
    };
  },
);

export const getAllExitFunds = createSelector(getActiveAuditAccount, account => exitFundsOf(account ?? {}));

export const getAllReinvestFunds = createSelector(getActiveAuditAccount, account =>
  plansOf(account ?? {}).flatMap(({reinvestFunds}) => reinvestFunds),
);

export const checkIfExitRecomendationModified = (state: RootState) =>
  exitFundsOf(getRecordInProgress(state) ?? {}).some(({isSelected}) => !isSelected);

export const getExitLoadFetchStatus = createSelector(
  (state: RootState) => getRecordInProgress(state)?.isExitLoadFetched,
  status => ({shouldFetch: status === NOT_FETCHED, dataReady: status === FETCHED, isError: status === ERROR}),
);

export const shouldFetchReinvestRecommendations = createSelector(
  (state: RootState) => getRecordInProgress(state)?.isReinvestFundsFetched,
  status => ({shouldFetch: status === NOT_FETCHED || status === ERROR, dataReady: status === FETCHED}),
);

export const shouldFetchSwitchInFunds = (state: RootState) =>
  getRecordInProgress(state)?.external?.isSwitchInFundsFetched === NOT_FETCHED;

// The whole family

export const getAllMembersExitFunds = createSelector(getRecords, records =>
  records.flatMap(({info, side}) =>
    plansOf(info).flatMap(({offering, exitFunds}) =>
      exitFunds.map(fund => ({...fund, offering, investorId: info.investorId, managedBy: side})),
    ),
  ),
);

/** A member with advice for funds held here and elsewhere counts twice. */
export const pendingActionsCount = (state: RootState) =>
  getRecords(state).filter(({info}) => info.status !== PROCESS_STATE.COMPLETE).length;

export const getAuditActionsSummary = createSelector(
  (state: RootState) => getRecords(state).length,
  pendingActionsCount,
  (state: RootState) => getPortfolioAuditSlice(state).auditLock,
  (all, open, lock) => ({
    isAllActionsTaken: lock.allActionsTaken,
    isPartialActionsTaken: open < all,
    hasPendingActions: open > 0,
    noOfPendingActions: open,
    canRegenerate: lock.can_regenerate,
  }),
);

export type PendingAction = {
  /** The id of the product account. */
  id: string;
  investorId: string;
  investorName: string;
  profileImage: string | null | undefined;
  exitAmount: number;
  accounts: {type: Broker; exitAmount: number}[];
  eligibility: Eligibility;
  /** The last four digits. Like the bank's name, only set if there is advice for funds held here. */
  bankAccountNumber?: string;
  bankName?: string;
};

/** The amount that each member is advised to sell, whether they have followed the advice or not. */
export const getPendingActionSummary = createSelector(
  getRecords,
  getAllMembersSelector,
  (state: RootState) => state.user.productAccountDetailsResponse,
  (records, members, accountDetails) => {
    const actions = new Map<string, PendingAction>();
    for (const {info, side} of records) {
      const {investorId, productAccountId, eligibility, totalAmountForReview: exitAmount} = info;
      const member = getMemberById(members, investorId);
      if (!member) continue;
      const details = accountDetails?.[productAccountId];
      const action = actions.get(investorId) ?? {
        id: productAccountId,
        investorId,
        investorName: capitalizeWords(member.display_name),
        profileImage: member.profile_image,
        exitAmount: 0,
        accounts: [],
        eligibility,
        ...(side === BROKER_TYPES.INTERNAL && {
          bankAccountNumber: details?.maskedAccountNumber?.split(' ').at(-1) ?? '-',
          bankName: details?.bankName,
        }),
      };
      actions.set(investorId, {
        ...action,
        exitAmount: action.exitAmount + exitAmount,
        accounts: [...action.accounts, {type: side, exitAmount}],
      });
    }
    return [...actions.values()];
  },
);

export type InvestorTransactions = AuditTransactionTotals & {
  imageUrl: string | null | undefined;
  investorName: string;
};

export const getTransactionSummary = createSelector(
  (state: RootState) => getPortfolioAuditSlice(state).transactionSummary,
  getAllMembersSelector,
  (summary, members) => {
    const named: Record<string, InvestorTransactions> = {};
    for (const [id, totals] of Object.entries(summary)) {
      const member = getMemberById(members, id);
      if (member)
        named[id] = {
          ...totals,
          imageUrl: member.profile_image,
          investorName: capitalizeWords(member.display_name),
        };
    }
    return named;
  },
);

export const getTransactionCounts = createSelector(getTransactionSummary, summary => ({
  completed: sumOf(Object.values(summary), ({completed}) => completed),
  inProgress: sumOf(Object.values(summary), ({inProgress}) => inProgress),
}));

export const getFetchExitRecommendationsStatus = createSelector(
  (state: RootState) => getPortfolioAuditSlice(state).isExitRecommendationsFetched,
  status => ({
    shouldFetch: status === NOT_FETCHED,
    isFetching: status === FETCHING,
    isFailed: status === ERROR,
  }),
);

export const getTransactionsFetchStatus = createSelector(
  (state: RootState) => getPortfolioAuditSlice(state).isTransactionFetched,
  status => ({shouldFetch: status === NOT_FETCHED, isFetching: status === FETCHING}),
);

// What the service stores about the user's audits

export type AuditProperties = {
  enforce_single_otp_flow?: boolean;
  /** A time in UTC; the other two are dates. */
  last_report_generate_action_on?: string;
  last_notification_on?: string;
  last_feedback_on?: string;
};

export const getPortfolioAuditUserProperties = (state: RootState = getState()) =>
  (getUserProperties(state)[USER_PROPERTIES_KEY.portfolioAudit] ?? {}) as AuditProperties;

export const shouldEnforceSingleOtpFlow = () =>
  getPortfolioAuditUserProperties().enforce_single_otp_flow ?? true;

export function getLatestReportDate(state: RootState) {
  const {last_report_generate_action_on: generated, last_notification_on: notified} =
    getPortfolioAuditUserProperties(state);
  return generated && notified
    ? getNearestDate([dayjs(generated).format('YYYY-MM-DD'), notified])
    : generated || notified;
}
