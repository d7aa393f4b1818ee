import {isCancel} from 'axios';
import {exchangeOf, getUserLeadId} from '#/domain/members';
import {getAlternateAccountForMember} from '#/features/offerings/alternateAccount';
import {checkErrorForSendOTPViaMW} from '#/features/offerings/gates';
import {HTTP_ERROR_STATUS_CODE, HTTPStatusCodes, isRefusal} from '#/services/client';
import {poll} from '#/services/poll';
import {UNCONFIRMED} from '#/services/unconfirmed';
import {guardPerson} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {productAccountOf} from '../account';
import {isBseMember} from '../blocks';
import type {AcceptedSwitch, RebalanceInfo} from '../records';
import {pendingActionsCount} from '../selectors';
import {
  doubtRecommendations,
  keepAcceptedSwitch,
  setExternalAuditOrderStatus,
  setInternalAuditOrderStatus,
  setRIAExternalAuditOrderStatus,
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
import {
  findUnfinishedSwitches,
  forgetSwitch,
  isDrafted,
  loadTransactions,
  rememberSwitch,
  replaceSwitch,
} from './unfinishedSwitches';

export type Passwords = {invest: OrderOtpDetails; withdraw: OrderOtpDetails};

/** Tells the status page which result to show. */
export type Placed = {internal: boolean; memberId: string};

type Failure = {status?: number; data?: {errors?: unknown}} | undefined;

const DAYS_TO_WITHDRAWAL = 2;
const SOMEBODY_ELSE = 'Somebody else is logged in';

const isLastAction = () => pendingActionsCount(getState()) === 1;

/** Whether the order's own account invests in direct funds through an exchange. */
function isNseAudit(memberId: string, accountId: string) {
  const acting = getAlternateAccountForMember(memberId, accountId || undefined);
  const {memberId: investorId, productAccountId = ''} = acting;
  const account = productAccountOf(getState(), {investorId, productAccountId});
  return !!getState().user.isAdvisory && exchangeOf(account).isNSEorBSE;
}

/** An order that may have been carried out, though no answer says so. */
class UnconfirmedOrder extends Error {
  override message = UNCONFIRMED;
}

/** The service refuses what follows a switch for good: the money stays in the liquid funds. */
export class StrandedSwitch extends Error {}

/** The message for a refused password, or for an order that failed. */
export function messageOf(failure: unknown) {
  if (failure instanceof UnconfirmedOrder) return failure.message;
  const {status, data} = (failure as Failure) ?? {};
  if (!Array.isArray(data?.errors)) return 'Something went wrong';
  const [first] = data.errors;
  const text: unknown = typeof first === 'string' ? first : first?.description;
  return checkErrorForSendOTPViaMW(typeof text === 'string' ? text.toLowerCase() : '', status).msg;
}

const isRefused = (failure: unknown) => isRefusal((failure as Failure)?.status);
/** Whether the same order would be refused at any time. */
const isFinal = (failure: unknown) =>
  isRefused(failure) && (failure as Failure)?.status !== HTTPStatusCodes.TOO_MANY_REQUEST;
/** Only an order that was refused, or never sent, surely wasn't placed. */
const isUnplaced = (failure: unknown) => isCancel(failure) || isRefused(failure);

const answerTo = <Answer>(order: Promise<Answer>) =>
  order.catch((failure: unknown) => {
    throw isUnplaced(failure) ? failure : new UnconfirmedOrder();
  });

/** Sends an order. If it may have gone through without an answer, the report is dropped, so that nothing is sold twice. */
async function sell<Answer>(order: Promise<Answer>) {
  const isSamePerson = guardPerson();
  const answer = await answerTo(order).catch((failure: unknown) => {
    if (failure instanceof UnconfirmedOrder && isSamePerson()) dispatch(doubtRecommendations());
    throw failure;
  });
  if (!isSamePerson()) throw new Error(SOMEBODY_ELSE);
  return answer;
}

async function rebalance(account: RebalanceInfo, {invest, withdraw}: Passwords) {
  const {investorId, productAccountId} = account;
  const request = createInternalAuditPayloadData(
    account,
    invest,
    withdraw,
    isLastAction(),
    isNseAudit(investorId, productAccountId),
  );
  const {data} = (await sell(createInternalPortfolioAuditOrders(request))).data;
  return {
    memberId: investorId,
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
  const {investorId: memberId, productAccountId, external: plan} = account;
  const reshaped = convertExternalToInternalStructure()[memberId];
  if (!plan || !reshaped) throw new Error('No funds held elsewhere');

  if (isBseMember(memberId)) {
    dispatch(setRIAExternalAuditOrderStatus(await rebalance(reshaped, passwords)));
    return {internal: true, memberId};
  }

  const request = createExternalSwitchPayloadData(
    {investorId: memberId, external: plan},
    getUserLeadId() ?? '',
    passwords.withdraw,
    passwords.invest,
  );
  const isSamePerson = guardPerson();
  const sent = {memberId, productAccountId, switchDate: asDay(request.instruction.start_date), plan};
  // Store it before sending: the app may be closed, or the answer lost, after the switch was placed.
  const before = await rememberSwitch(sent);
  if (!isSamePerson()) throw new Error(SOMEBODY_ELSE);
  const answer = await sell(createExternalSwitchInstructions(request)).catch(async (failure: unknown) => {
    // An earlier switch may stand, and be the reason for the refusal.
    if (isUnplaced(failure)) await replaceSwitch(memberId, before);
    throw failure;
  });
  const accepted = {...sent, instructionId: answer.data.data.instruction_id};
  dispatch(keepAcceptedSwitch(accepted));
  rememberSwitch(accepted);
  return completeSwitch(accepted);
}

/** Orders the sale of the liquid funds, and the purchase after it. */
export async function completeSwitch(accepted: AcceptedSwitch, {isRetry = false} = {}): Promise<Placed> {
  const {memberId, productAccountId, plan, instructionId, switchDate, wasListed} = accepted;
  const isSamePerson = guardPerson();
  const request = createExternalDraftInstructionPayloadData(
    {investorId: memberId, external: plan},
    isLastAction(),
    instructionId,
    isNseAudit(memberId, productAccountId),
  );
  const quiet = {handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL};
  const isPlaced = async () => isDrafted(accepted, await loadTransactions(quiet));
  const isDone = isRetry && (await isPlaced());
  if (!isSamePerson()) throw new Error(SOMEBODY_ELSE);
  if (!isDone)
    await answerTo(createExternalWithdrawReinvestInstructions(request)).catch(async (failure: unknown) => {
      if (!isRetry || !isFinal(failure)) throw failure;
      // What an earlier request has placed is refused too, and may be listed a moment later.
      const {end} = await poll(async () => (await isPlaced()) || undefined, {
        every: 2000,
        times: 3,
        isCurrent: isSamePerson,
      });
      if (end === 'settled') return;
      const left = await findUnfinishedSwitches(quiet);
      if (!wasListed || left.some(one => one.memberId === memberId)) throw new StrandedSwitch();
      // The switch was cancelled on another phone.
      if (isSamePerson()) dispatch(doubtRecommendations());
      throw failure;
    });
  await forgetSwitch(memberId);
  const {withdraw, invest} = request.instruction;
  if (isSamePerson())
    dispatch(
      setExternalAuditOrderStatus({
        memberId,
        isSuccess: true,
        switchDate,
        withdrawalDate: asDay(withdraw.start_date),
        reinvestmentDate: asDay(invest.start_date),
      }),
    );
  return {internal: false, memberId};
}

/** For a switch that can't be finished: keeping it would block all later advice. */
export async function giveUpSwitch({memberId}: AcceptedSwitch) {
  const isSamePerson = guardPerson();
  await forgetSwitch(memberId);
  if (isSamePerson()) dispatch(doubtRecommendations());
}
