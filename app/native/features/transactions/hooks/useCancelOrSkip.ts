import {CommonActions} from '@react-navigation/native';
import {nanoid} from '@reduxjs/toolkit';
import {withLoader} from '#/components/overlay/useLoader';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {fetchUserActionItems} from '#/features/portfolio/user/loadUserData';
import {onBackPress} from '#/platform/backPress';
import {guardPerson} from '#/state/guard';
import {useStackNavigation} from '#/state/hooks';
import {getCurrentRouteName, getNavigationRef} from '#/state/navigationRef';
import {dispatch, getState} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import type {CancelRequest} from '../api';
import type {CancelInput} from '../params';
import {cancelOrSkipTransaction, getTransactions, refusalOf, transactionActions} from '../transactionsSlice';

function cancelOrSkipTransactionService(input: CancelInput): CancelRequest {
  const {cancelAll, cancelReason, offering, investorId, transactionId, instructionId} = input;
  return {cancelAll, cancelReason: cancelReason || null, offering, investorId, transactionId, instructionId};
}

async function send(input: CancelInput, options: Pick<CancelRequest, 'isOfAudit' | 'tellsRefusal'>) {
  const request = cancelOrSkipTransactionService(input);
  const result = await dispatch(cancelOrSkipTransaction({...request, ...options}));
  if (cancelOrSkipTransaction.fulfilled.match(result)) return {isDone: true};
  return {isDone: false, refusal: refusalOf(result.payload)};
}

const LIST = {name: 'transactions_screen', params: {showMessage: true}} as const;
const OUTDATED: string[] = ['transaction_details_screen', 'capture_cancel_reason'];

/** Goes back to the list. If there is none below, it replaces the screens about the transaction that has ended. */
function showList(navigation: ReturnType<typeof useStackNavigation>) {
  const state = navigation.getState();
  if (state.routes.some(({name}) => name === LIST.name)) return navigation.navigate(LIST.name, LIST.params);
  const routes = [...state.routes.filter(({name}) => !OUTDATED.includes(name)), {...LIST, key: nanoid()}];
  navigation.dispatch(CommonActions.reset({...state, index: routes.length - 1, routes}));
}

/** Of two linked instructions one may be cancelled and the other refused. An error page about that must not say "try again". */
function tellOfPart() {
  if (getCurrentRouteName() === 'server_error')
    getNavigationRef()?.dispatch(CommonActions.setParams({isUnconfirmed: true}));
}

type More = {
  /** The investment that was to follow a sale, which is cancelled with it. */
  linkedId?: string;
  hasSurvey?: boolean;
  /** Set for an audit's instruction: once it is cancelled, the audit advises again to leave its funds. */
  isOfAudit?: boolean;
};

/** Cancels an instruction or skips one instalment, and shows the list once the service has done so. */
export function useCancelOrSkip() {
  const navigation = useStackNavigation();
  const showToast = useToast();
  return useOnePress(async (isCurrent, input: CancelInput, more?: More) => {
    const isSamePerson = guardPerson();
    const inputs = more?.linkedId ? [input, {...input, transactionId: more.linkedId}] : [input];
    const options = {isOfAudit: more?.isOfAudit, tellsRefusal: !more?.linkedId};
    const message = input.cancelAll ? 'Cancelling transaction...' : 'Skipping transaction...';
    // The back key is blocked too: it would lead to the details of what is being ended.
    const freeBackKey = onBackPress(() => true, 'cover');
    const outcomes = await withLoader(Promise.all(inputs.map(one => send(one, options))), message).finally(
      freeBackKey,
    );
    const isDone = outcomes.every(one => one.isDone);
    // Home may be asking for something about the instruction that has ended.
    if (isDone && input.cancelAll) fetchUserActionItems(dispatch, getState().user.leadID);
    if (!isDone && outcomes.some(one => one.isDone)) tellOfPart();
    const refusal = options.tellsRefusal && outcomes[0]?.refusal;
    if (refusal && isSamePerson()) showToast({message: refusal});
    if (!isDone || !isCurrent()) {
      // Even a request whose answer was lost may have been carried out.
      dispatch(getTransactions({isHandledErrorStatusCodes: true}));
      return;
    }
    if (more?.hasSurvey) dispatch(transactionActions.setCancelledSurvey(true));
    dispatch(transactionActions.setShouldRefereshTransactions(true));
    showList(navigation);
  });
}
