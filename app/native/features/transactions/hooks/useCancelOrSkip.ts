import {CommonActions} from '@react-navigation/native';
import {nanoid} from '@reduxjs/toolkit';
import {withLoader} from '#/components/overlay/useLoader';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {SCHEDULED} from '#/domain/investConstants';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {fetchUserActionItems} from '#/features/portfolio/user/loadUserData';
import {alert} from '#/platform/alert';
import {onBackPress} from '#/platform/backPress';
import {poll} from '#/services/poll';
import {quietly} from '#/services/quietly';
import {guardPerson} from '#/state/guard';
import {useStackNavigation} from '#/state/hooks';
import {getCurrentRouteName, getNavigationRef} from '#/state/navigationRef';
import {dispatch, getState} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import type {CancelRequest} from '../api';
import {findSaleAfter, parkingOf} from '../auditOrders';
import {loadTransactionsAnew} from '../loadAfterOrder';
import type {CancelInput, ListParams} from '../params';
import {cancelOrSkipTransaction, getTransactions, refusalOf, transactionActions} from '../transactionsSlice';
import {getTransactionDetails, linkedIdOf} from '../view';

function cancelOrSkipTransactionService(input: CancelInput): CancelRequest {
  const {cancelAll, cancelReason, offering, investorId, transactionId, instructionId} = input;
  return {cancelAll, cancelReason: cancelReason || null, offering, investorId, transactionId, instructionId};
}

type Options = Pick<CancelRequest, 'isOfAudit' | 'tellsRefusal'>;

async function send(input: CancelInput, options: Options) {
  const request = cancelOrSkipTransactionService(input);
  const result = await dispatch(cancelOrSkipTransaction({...request, ...options}));
  if (cancelOrSkipTransaction.fulfilled.match(result)) return {isDone: true};
  return {isDone: false, refusal: refusalOf(result.payload)};
}

/** A sale and the investment after it are cancelled by two requests at once. */
const sendAll = (input: CancelInput, linkedId: string | undefined, options: Options) =>
  Promise.all(
    [input, ...(linkedId ? [{...input, transactionId: linkedId}] : [])].map(one => send(one, options)),
  );

const LIST = 'transactions_screen';
const OUTDATED: string[] = ['transaction_details_screen', 'capture_cancel_reason'];

/** Goes back to the list. If there is none below, it replaces the screens about the transaction that has ended. */
function showList(navigation: ReturnType<typeof useStackNavigation>, params: ListParams) {
  const state = navigation.getState();
  if (state.routes.some(({name}) => name === LIST)) return navigation.navigate(LIST, params);
  const kept = state.routes.filter(({name}) => !OUTDATED.includes(name));
  const routes = [...kept, {name: LIST, params, key: nanoid()}];
  navigation.dispatch(CommonActions.reset({...state, index: routes.length - 1, routes}));
}

/** Of two linked instructions one may be cancelled and the other refused. An error page about that must not say "try again". */
function tellOfPart() {
  if (getCurrentRouteName() === 'server_error')
    getNavigationRef()?.dispatch(CommonActions.setParams({isUnconfirmed: true}));
}

const tellOfSale = () =>
  alert(
    'Check your transactions',
    'The withdrawal and the investment after this switch may still be scheduled. If so, cancel the withdrawal in your transactions: that cancels both.',
  );

/**
 * After an audit's switch has been cancelled, cancels the sale of its liquid funds and the investment after it: that would be
 * paid from the bank. Resolves with whether nothing is left of them; otherwise the investor is told.
 */
async function cancelSaleAfter(auditSwitch: TransactionRecord, isCancelled: boolean) {
  const isSamePerson = guardPerson();
  let isStanding = false;
  const list = await poll(
    async () => {
      const loaded = await dispatch(getTransactions({isHandledErrorStatusCodes: true, isInBackground: true}));
      if (!getTransactions.fulfilled.match(loaded)) return undefined;
      const {transactions} = loaded.payload.data;
      // If the answer was lost, the service may still be at work, or may never have got the request.
      isStanding = !isCancelled && transactions.some(({id}) => id === auditSwitch.id);
      return isStanding ? undefined : transactions;
    },
    {every: 2000, times: 3, isCurrent: isSamePerson},
  );
  const isClear = list.end === 'settled' ? await cancelSale(auditSwitch, list.answer) : isStanding;
  if (!isClear && isSamePerson()) tellOfSale();
  return isClear;
}

async function cancelSale(auditSwitch: TransactionRecord, transactions: TransactionRecord[]) {
  const sale = findSaleAfter(parkingOf(auditSwitch), transactions);
  if (sale?.display_status !== SCHEDULED) return true;
  const view = getTransactionDetails(sale);
  const input = {...view, cancelAll: true};
  const outcomes = await quietly(() => sendAll(input, linkedIdOf(view), {isOfAudit: true}));
  return outcomes.every(({isDone}) => isDone);
}

type More = {
  /** The investment that was to follow a sale, which is cancelled with it. */
  linkedId?: string;
  /** An audit's switch, which is cancelled with the sale and the investment after it. */
  auditSwitch?: TransactionRecord;
  hasSurvey?: boolean;
  /** Set for an audit's instruction: once it is cancelled, the audit advises again to leave its funds. */
  isOfAudit?: boolean;
};

async function cancel(input: CancelInput, {linkedId, auditSwitch, isOfAudit}: More) {
  const tellsRefusal = !linkedId;
  const outcomes = await sendAll(input, linkedId, {isOfAudit, tellsRefusal});
  const isDone = outcomes.every(one => one.isDone);
  if (!isDone && outcomes.some(one => one.isDone)) tellOfPart();
  const refusal = tellsRefusal && outcomes[0]?.refusal;
  const rest = auditSwitch && !refusal ? cancelSaleAfter(auditSwitch, isDone) : true;
  // After a lost answer the error page is open, and nobody waits for the rest.
  return {isDone, refusal, isWhole: isDone && (await rest)};
}

/** Cancels an instruction or skips one instalment, and shows the list once the service has done so. */
export function useCancelOrSkip() {
  const navigation = useStackNavigation();
  const showToast = useToast();
  return useOnePress(async (isCurrent, input: CancelInput, more: More = {}) => {
    const isSamePerson = guardPerson();
    const message = input.cancelAll ? 'Cancelling transaction...' : 'Skipping transaction...';
    // The back key is blocked too: it would lead to the details of what is being ended.
    const freeBackKey = onBackPress(() => true, 'cover');
    const {isDone, refusal, isWhole} = await withLoader(cancel(input, more), message).finally(freeBackKey);
    // Home may be asking for something about the instruction that has ended.
    if (isDone && input.cancelAll) fetchUserActionItems(dispatch, getState().user.leadID);
    if (refusal && isSamePerson()) showToast({message: refusal});
    if (!isDone || !isCurrent()) {
      // Even a request whose answer was lost may have been carried out.
      if (isSamePerson()) loadTransactionsAnew();
      return;
    }
    if (more.hasSurvey) dispatch(transactionActions.setCancelledSurvey(true));
    dispatch(transactionActions.setShouldRefereshTransactions(true));
    showList(navigation, {showMessage: isWhole});
  });
}
