import {INVESTMENT} from '#/domain/accountConstants';
import {isSameId} from '#/domain/ids';
import {EVERY_MONTH, RECURRING} from '#/domain/investConstants';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {ONE_TIME_PLAN} from '#/features/transactions/constants';
import {partOf} from '#/features/transactions/staggering';
import {getTransactions} from '#/features/transactions/transactionsSlice';
import {isRefusal} from '#/services/client';
import {pause} from '#/services/poll';
import type {IsCurrent} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import type {InstructionInput} from './instructionRequest';
import {callInstructionsApi, paymentActions} from './paymentSlice';

const PLACED_AFTER_ALL = "Your last order was placed after all. This one wasn't sent.";
const UNCHECKED =
  'We couldn’t check whether your last order was placed, so this one wasn’t sent. Please try again.';

/** In milliseconds. */
const PATIENCE = 30_000;

/** `known` is what the transactions listed before the order. */
type LostOrder = {known: string[]; answer: Promise<unknown>};

/**
 * New orders without an answer, by what was ordered. In memory alone: a restart forgets them, and home then asks for the list
 * until it comes.
 */
const lostOrders = new Map<string, LostOrder>();

/** On another day, or logged in anew, whoever orders the same means it. */
const orderedIn = ({investor_id, investmentInstructionForm: form}: InstructionInput) =>
  JSON.stringify([
    getState().appState.personNumber,
    form.today,
    investor_id,
    form.offeringCode,
    form.instructionType,
    form.amount,
    form.fundSplits?.[0]?.funds_split,
  ]);

/** A SIP keeps its instruction from one instalment to the next. */
const nameOf = ({id, instruction}: TransactionRecord) => instruction?.uuid ?? id;

const totalOf = (transactions: TransactionRecord[]) =>
  transactions.reduce((sum, {total_amount}) => sum + Number(total_amount), 0);

/** Places a new order, and remembers it as long as it may stand without an answer. */
export async function placeNewOrder(input: InstructionInput) {
  const order = orderedIn(input);
  const earlier = lostOrders.get(order);
  const known = earlier?.known ?? getState().transactions.allTransactions?.transactions.map(nameOf);
  const answer = dispatch(callInstructionsApi(input));
  // Without a list from before nothing tells the order from earlier ones.
  if (known) lostOrders.set(order, {known, answer});
  const result = await answer;
  // A refusal says nothing about an earlier try.
  if (callInstructionsApi.fulfilled.match(result) || (!earlier && isRefusal(result.payload?.status)))
    lostOrders.delete(order);
  return result;
}

/** Whether the list shows the order that was lost: the same, and not there before. */
function isAmong(transactions: TransactionRecord[], known: string[], input: InstructionInput) {
  const {offeringCode, amount, instructionType} = input.investmentInstructionForm;
  // A list that doesn't tell the kind must not lead to a second order.
  const otherKind = instructionType === RECURRING ? ONE_TIME_PLAN : EVERY_MONTH;
  const added = transactions.filter(
    one =>
      one.transaction_type === INVESTMENT &&
      isSameId(one.investor_id, input.investor_id) &&
      one.offering === offeringCode &&
      one.instruction_type !== otherKind &&
      !known.includes(nameOf(one)),
  );
  // The service may have split it at the mandate's limit.
  return totalOf(added.filter(partOf)) === amount || added.some(one => totalOf([one]) === amount);
}

async function lookFor({known, answer}: LostOrder, input: InstructionInput, isCurrent: IsCurrent) {
  dispatch(paymentActions.setLoading(true));
  // The list may not have an order that is still under way. On a dead line no answer ever comes.
  const isPlaced = callInstructionsApi.fulfilled.match(await Promise.race([answer, pause(PATIENCE)]));
  const list = await dispatch(getTransactions({isHandledErrorStatusCodes: true, isInBackground: true}));
  if (!isCurrent()) return {is: 'unsent'} as const;
  dispatch(paymentActions.setLoading(false));
  if (!isPlaced) {
    if (!getTransactions.fulfilled.match(list)) return {is: 'unsent', refusal: UNCHECKED} as const;
    if (!isAmong(list.payload.data.transactions, known, input)) return undefined;
  }
  lostOrders.delete(orderedIn(input));
  return {is: 'placed', refusal: PLACED_AFTER_ALL} as const;
}

/**
 * Looks for an earlier try that got no answer, and resolves with what happens instead of sending the order again. Without such a
 * try it returns nothing, and the order is sent at once.
 */
export function findLostOrder(input: InstructionInput, isCurrent: IsCurrent) {
  const lost = lostOrders.get(orderedIn(input));
  return lost && lookFor(lost, input, isCurrent);
}
