import {useRoute} from '@react-navigation/native';
import {useState} from 'react';
import {withLoader} from '#/components/overlay/useLoader';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {WITHDRAW, WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {startOfIndianDay} from '#/domain/indianTime';
import {loadAfterOrder} from '#/features/transactions/loadAfterOrder';
import {isImpersonated} from '#/services/impersonation';
import {playConfirmSound} from '#/services/uploads';
import {guardPerson, type IsCurrent} from '#/state/guard';
import {useStackNavigation} from '#/state/hooks';
import {getHomeStack, replaceRoute} from '#/state/navigationRef';
import {getState, useAppDispatch} from '#/state/store';
import {useGuard, useOnePress} from '#/state/useGuard';
import {switchOrderPlacementApi, withdrawOrderPlacementApi} from '../api';
import {withdrawActions} from '../slice';
import {changedStartOf, orderOf, refusalOf} from './order';
import {renewCreditDay} from './renewCreditDay';

type Order = ReturnType<typeof orderOf>;

/** After a refusal the step that ordered stays open, and is told the reason. */
type Listener = {onRefused: (message: string) => void};
export type PlaceOrder = (typed: string, listener: Listener) => Promise<void>;

const send = (order: Order) =>
  ('instruction' in order ? switchOrderPlacementApi(order) : withdrawOrderPlacementApi(order)).then(
    ({data}) => ({placed: data.data, failure: undefined}),
    (failure: unknown) => ({placed: undefined, failure}),
  );

const indianDay = () => startOfIndianDay().getTime();

/**
 * Holds for the person whose last order has no answer, until they are told. In memory alone: after a restart home asks for the
 * transactions until they come.
 */
let lacksAnswer: IsCurrent | undefined;

/** Sends the order, once. A relationship manager's is kept as `payload`, for the sheet that asks for approval. */
export function usePlaceOrder() {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const showToast = useToast();
  const route = useRoute();
  const guard = useGuard({inBackground: true});
  const [payload, setPayload] = useState<Order | null>(null);
  const [shownOn, setShownOn] = useState(indianDay);

  /**
   * Shows the transaction in place of the wizard, even under another screen or when a link has begun the wizard anew:
   * otherwise the order could be placed again. If the wizard is gone, as after a link home, the investor stays where they
   * are.
   */
  function showTransaction(investorId: string, transactionId: string, intent: string) {
    // Of the app that runs: for a larger text Android begins it anew, and the ended one still knows the wizard.
    const stack = getHomeStack();
    if (!stack?.routes.some(({key}) => key === route.key)) {
      loadAfterOrder();
      return showToast({message: 'Your order was placed.', offset: 100});
    }
    const params = {investorId, transactionId, flow: WITHDRAW, intent};
    navigation.dispatch(replaceRoute(route, stack, 'transaction_details_screen', params));
  }

  const askAgain = (title: string, intent: string) =>
    KvAlert({title, message: `A new day has begun. Please confirm your ${intent} again.`});

  /** Another tap may come before a slow phone has drawn the alert. So it has been told only once it is answered. */
  function tellOfLastOrder(isCurrent: IsCurrent) {
    const goOn = () => {
      lacksAnswer = undefined;
    };
    KvAlert({
      title: '',
      message:
        'Your last order may have gone through. Please check your transactions before you confirm this one.',
      rejectText: 'OK',
      rejectStyle: 'cancel',
      handleReject: goOn,
      acceptText: 'See transactions',
      handleAccept() {
        goOn();
        // A list that lies open below may be from before that order, and a return to it would close the wizard.
        if (isCurrent()) navigation.push('transactions_screen');
      },
    });
  }

  const [placeOrder, isPlacing] = useOnePress(async (isCurrent, typed: string, listener: Listener) => {
    const {intent, switchDetails} = getState().withdrawMf;
    const start = changedStartOf(getState().withdrawMf);
    if (start) {
      dispatch(withdrawActions.setSwitchDetails({...switchDetails, start}));
      return askAgain(`Starts on ${start.formatted}`, intent);
    }
    const today = indianDay();
    if (intent === WITHDRAW_INTENT_TYPE.WITHDRAW && today !== shownOn) {
      const creditDay = await withLoader(renewCreditDay());
      if (!isCurrent()) return;
      setShownOn(today);
      if (creditDay) return askAgain(`Credited by ${creditDay}`, 'withdrawal');
    }
    const order = orderOf(getState(), typed);
    if (isImpersonated()) return setPayload(order);
    if (lacksAnswer?.()) return tellOfLastOrder(isCurrent);

    const isSamePerson = guardPerson();
    lacksAnswer = isSamePerson;
    const isSameRun = guard.begin();
    const {placed, failure} = await withLoader(send(order));
    if (!isSamePerson()) return;
    const wrongPasswords = getState().withdrawMf.otpStatusErrorMessageCount;
    const refusal = refusalOf(failure, wrongPasswords);
    // The next order may be under way by now.
    if ((placed || refusal) && lacksAnswer === isSamePerson) lacksAnswer = undefined;
    if (placed) {
      playConfirmSound();
      return showTransaction(order.investor_id, placed.transaction_id, intent);
    }
    if (!refusal) return;
    if (!isSameRun()) return showToast({message: 'Your last order wasn’t placed.', offset: 100});
    if (refusal.isWrongPassword) dispatch(withdrawActions.setResendOTPCount(wrongPasswords + 1));
    listener.onRefused(refusal.message);
  });

  return {placeOrder, isPlacing, payload, dropPayload: () => setPayload(null)};
}
