import {useEffect, useEffectEvent, useReducer, useRef} from 'react';
import type {TextInput} from 'react-native';
import {onKeyboardHide} from '#/platform/keyboard';
import {useAppSelector} from '#/state/store';
import {useGuard} from '#/state/useGuard';
import {MIN_WITHDRAW_AMOUNT, WITHDRAW_DEBOUNCE_DELAY} from '../constants';
import {
  type AmountEvent,
  type AmountState,
  amountReducer,
  initialAmountState,
  type Verdict,
} from './amountState';
import {checkTaxOptimisation} from './taxCheck';

/** The amount's state, and the check that it asks for: one at a time, each for the amount in the field. */
export function useAmount(onVerdict: (verdict: Verdict, amount: number) => void) {
  const total = useAppSelector(
    ({withdrawMf}) =>
      Number(withdrawMf.transactionWithdrawJsonResponse?.total_current_investments_value) || 0,
  );
  const ofFunds = useAppSelector(({withdrawMf}) => withdrawMf.minWithdrawAmount);
  const limits = {total, minimum: Math.max(MIN_WITHDRAW_AMOUNT, Number.isFinite(ofFunds) ? ofFunds : 0)};
  const [state, send] = useReducer(
    (before: AmountState, event: AmountEvent) => amountReducer(before, event, limits),
    initialAmountState,
  );

  const field = useRef<TextInput>(null);
  // Android's back key closes the keyboard and leaves the focus in the field.
  useEffect(() => onKeyboardHide(() => field.current?.blur()), []);

  const guard = useGuard({inBackground: true});
  const run = useEffectEvent(() => {
    const isCurrent = guard.begin();
    const amount = Number(state.amount);
    field.current?.blur();
    checkTaxOptimisation(amount, isCurrent).then(verdict => {
      if (!isCurrent()) return;
      send({type: 'checked', verdict});
      if (verdict) onVerdict(verdict, amount);
    });
    return guard.cancel;
  });
  const {check} = state;
  useEffect(() => {
    if (!check) return;
    if (!check.isWaiting) return run();
    const timer = setTimeout(() => send({type: 'rulerRested'}), WITHDRAW_DEBOUNCE_DELAY);
    return () => clearTimeout(timer);
  }, [check]);

  return {state, send, limits, field};
}
