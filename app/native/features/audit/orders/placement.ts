import {isCancel} from 'axios';
import dayjs from 'dayjs';
import {WITHDRAWAL} from '#/domain/accountConstants';
import {getUserLeadId} from '#/domain/members';
import {checkErrorForSendOTPViaMW} from '#/features/offerings/gates';
import {PORTFOLIO_SCAN} from '#/features/transactions/constants';
import {HTTP_ERROR_STATUS_CODE, HTTPStatusCodes} from '#/services/client';
import {guardPerson} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {exitOf} from '../account';
import {getTransactions} from '../api';
import {isBseMember} from '../blocks';
import {PROCESS_STATE} from '../constants';
import type {AcceptedSwitch, RebalanceInfo} from '../records';
import {pendingActionsCount} from '../selectors';
import {
  doubtRecommendations,
  keepAcceptedSwitch,
  setExternalAuditOrderStatus,
  setInternalAuditOrderStatus,
  setRIAExternalAuditOrderStatus,
  toggleStatusOfExternalInvestment,
} from '../slice';
import {
  createExternalSwitchInstructions,
  createExternalWithdrawReinvestInstructions,
  createInternalPortfolioAuditOrders,
} from './api';
import {
  asDay,
  convertExternalToInternalStructure,
  createExternalDraftInstructionPayloadData,
  createExternalSwitchPayloadData,
  createInternalAuditPayloadData,
  inDays,
  type OrderOtpDetails,
} from './payloads';

export type Passwords = {invest: OrderOtpDetails; withdraw: OrderOtpDetails};

/** Where the result is recorded. */
export type Placed = {internal: boolean; memberId: string};

type Failure = {status?: number; data?: {errors?: unknown}} | undefined;

const DAYS_TO_WITHDRAWAL = 2;

const isLastAction = () => pendingActionsCount(getState()) === 1;
const isNseAudit = () => !!getState().user.isAdvisory && getState().user.isNSEorBSE;

/** What a step tells of a refused password or order. */
export function messageOf(failure: unknown) {
  const {status, data} = (failure as Failure) ?? {};
  if (!Array.isArray(data?.errors)) return 'Something went wrong';
  const [first] = data.errors;
  const text: unknown = typeof first === 'string' ? first : first?.description;
  return checkErrorForSendOTPViaMW(typeof text === 'string' ? text.toLowerCase() : '', status).msg;
}

/** Unless a sale was refused in so many words it may have gone through, and must not be offered again. */
async function sell<Answer>(order: Promise<Answer>) {
  const isSamePerson = guardPerson();
  const answer = await order.catch((failure: unknown) => {
    const isRefused =
      isCancel(failure) || (failure as Failure)?.status === HTTPStatusCodes.UNPROCESSABLE_ENTITY;
    if (!isRefused && isSamePerson()) dispatch(doubtRecommendations());
    throw failure;
  });
  if (!isSamePerson()) throw new Error('Somebody else is logged in');
  return answer;
}

async function rebalance(account: RebalanceInfo, {invest, withdraw}: Passwords) {
  const request = createInternalAuditPayloadData(account, invest, withdraw, isLastAction(), isNseAudit());
  const {data} = (await sell(createInternalPortfolioAuditOrders(request))).data;
  return {
    memberId: account.investorId,
    withdrawalDate: asDay(inDays(DAYS_TO_WITHDRAWAL)),
    reinvestmentDate: request.rebalance_instructions[0]?.instruction.invest.start_date ?? '',
    failedOfferings: (data.failed_offerings ?? []).map(({offering_code}) => offering_code),
    successOfferings: (data.successful_offerings ?? []).map(plan => ({
      offeringCode: plan.offering_code,
      hasStaggeredInstruction: !!plan.staggered_instruction,
    })),
  };
}

export async function placePlatformOrder(account: RebalanceInfo, passwords: Passwords): Promise<Placed> {
  dispatch(setInternalAuditOrderStatus(await rebalance(account, passwords)));
  return {internal: true, memberId: account.investorId};
}

export async function placeOutsideOrder(account: RebalanceInfo, passwords: Passwords): Promise<Placed> {
  const {investorId: memberId, external: plan} = account;
  const reshaped = convertExternalToInternalStructure()[memberId];
  if (!plan || !reshaped) throw new Error('No funds held elsewhere');

  if (isBseMember(memberId)) {
    const result = await rebalance(reshaped, passwords);
    dispatch(setRIAExternalAuditOrderStatus(result));
    // Left in progress, the same funds could be sold again.
    if (result.successOfferings.length)
      dispatch(
        toggleStatusOfExternalInvestment({selectedInvestorId: memberId, status: PROCESS_STATE.COMPLETE}),
      );
    return {internal: true, memberId};
  }

  const request = createExternalSwitchPayloadData(
    {investorId: memberId, external: plan},
    getUserLeadId() ?? '',
    passwords.withdraw,
    passwords.invest,
  );
  const {data} = (await sell(createExternalSwitchInstructions(request))).data;
  const accepted = {
    instructionId: data.instruction_id,
    switchDate: asDay(request.instruction.start_date),
    plan,
  };
  dispatch(keepAcceptedSwitch({memberId, ...accepted}));
  return completeSwitch(memberId, accepted);
}

/** Whether an earlier try went through after all, and only its answer was lost. */
async function isDrafted(memberId: string, {plan}: AcceptedSwitch, withdrawalStart: string) {
  const answer = await getTransactions({}, {handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL});
  return !!answer.data.data.transactions?.some(
    ({investor_id, transaction_type, instruction, on, total_amount}) =>
      investor_id === memberId &&
      transaction_type === WITHDRAWAL &&
      instruction?.intent === PORTFOLIO_SCAN &&
      Math.abs(dayjs(on).diff(withdrawalStart, 'day')) <= DAYS_TO_WITHDRAWAL &&
      Math.abs(Number(total_amount) - exitOf(plan)) < 1,
  );
}

/** Orders the sale of the liquid funds, and the purchase after it. */
export async function completeSwitch(
  memberId: string,
  accepted: AcceptedSwitch,
  {isRetry = false} = {},
): Promise<Placed> {
  const isSamePerson = guardPerson();
  const request = createExternalDraftInstructionPayloadData(
    {investorId: memberId, external: accepted.plan},
    isLastAction(),
    accepted.instructionId,
    isNseAudit(),
  );
  const {withdraw, invest} = request.instruction;
  const isDone = isRetry && (await isDrafted(memberId, accepted, withdraw.start_date));
  if (!isDone && isSamePerson()) await createExternalWithdrawReinvestInstructions(request);
  if (isSamePerson())
    dispatch(
      setExternalAuditOrderStatus({
        memberId,
        isSuccess: true,
        switchDate: accepted.switchDate,
        withdrawalDate: asDay(withdraw.start_date),
        reinvestmentDate: asDay(invest.start_date),
      }),
    );
  return {internal: false, memberId};
}
