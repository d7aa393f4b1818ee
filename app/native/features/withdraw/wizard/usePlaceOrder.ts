import {StackActions, useRoute} from '@react-navigation/native';
import {useState} from 'react';
import {withLoader} from '#/components/overlay/useLoader';
import {WITHDRAW} from '#/domain/accountConstants';
import {HTTPStatusCodes} from '#/services/client';
import {isImpersonated} from '#/services/impersonation';
import {playConfirmSound} from '#/services/uploads';
import {useStackNavigation} from '#/state/hooks';
import {getState, useAppDispatch} from '#/state/store';
import {useGuard, useOnePress} from '#/state/useGuard';
import {switchOrderPlacementApi, withdrawOrderPlacementApi} from '../api';
import {withdrawActions} from '../slice';
import {orderOf, refusalOf, TRY_LATER} from './order';

type Order = ReturnType<typeof orderOf>;

/** The step that ordered stays, and hears why. */
type Listener = {onRefused: (message: string) => void; onAnswered?: () => void};
export type PlaceOrder = (typed: string, listener: Listener) => Promise<void>;

const send = (order: Order) =>
  ('instruction' in order ? switchOrderPlacementApi(order) : withdrawOrderPlacementApi(order)).then(
    answer => ({answer, failure: undefined}),
    (failure: unknown) => ({answer: undefined, failure}),
  );

/** Sends the order, once. A relationship manager's is kept as `payload`, for the sheet that asks for approval. */
export function usePlaceOrder() {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const route = useRoute();
  // An order that is taken ends the wizard under another screen too, or it could be placed again.
  const guard = useGuard({inBackground: true});
  const [payload, setPayload] = useState<Order | null>(null);

  function showTransaction(investorId: string, transactionId?: string) {
    const {intent} = getState().withdrawMf;
    const replacement = transactionId
      ? StackActions.replace('transaction_details_screen', {
          investorId,
          transactionId,
          flow: WITHDRAW,
          intent,
        })
      : StackActions.replace('transactions_screen', {refreshTransaction: true});
    navigation.dispatch({...replacement, source: route.key, target: navigation.getState().key});
  }

  const [placeOrder, isPlacing] = useOnePress(async (_, typed: string, listener: Listener) => {
    const order = orderOf(getState(), typed);
    if (isImpersonated()) return setPayload(order);

    const isCurrent = guard.begin();
    const {answer, failure} = await withLoader(send(order));
    if (!isCurrent()) return;
    if (!answer) {
      const wrongPasswords = getState().withdrawMf.otpStatusErrorMessageCount;
      const {message, isWrongPassword} = refusalOf(failure, wrongPasswords);
      if (isWrongPassword) dispatch(withdrawActions.setResendOTPCount(wrongPasswords + 1));
      return listener.onRefused(message);
    }
    listener.onAnswered?.();
    if (answer.status !== HTTPStatusCodes.CREATED) return listener.onRefused(TRY_LATER);
    playConfirmSound();
    showTransaction(order.investor_id, answer.data?.data?.transaction_id);
  });

  return {placeOrder, isPlacing, payload, dropPayload: () => setPayload(null)};
}
