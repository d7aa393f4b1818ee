import {useEffect, useEffectEvent, useState} from 'react';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {NUMBER_1000} from '#/domain/numbers';
import {useWealth} from '#/features/portfolio/hooks';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {withdrawActions} from '../slice';

const CONFETTI_END = 3000;

/** The value of all the funds that the family holds with us. */
export const useFundsValue = () =>
  useWealth({product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS, managed_by: MANAGED_BY.KOVANTRA})
    .current_value;

/** Acts once `isOn` has held for so long, unless the component has gone. */
function useAfter(isOn: boolean, delay: number, act: () => void) {
  const run = useEffectEvent(act);
  useEffect(() => {
    if (!isOn) return;
    const timer = setTimeout(() => run(), delay);
    return () => clearTimeout(timer);
  }, [isOn, delay]);
}

/** A sheet shows for a second that its offer was taken, and then closes. Closing it sooner doesn't undo that. */
export function useOffer(onClose: (isTaken: boolean) => void) {
  const [isTaken, setTaken] = useState(false);
  const close = () => onClose(isTaken);
  useAfter(isTaken, NUMBER_1000, close);
  return {isTaken, take: () => setTaken(true), close};
}

type Celebration = {
  toastOffset: number;
  confettiDelay?: number;
  onTaken: () => void;
  onConfetti?: () => void;
};

/**
 * For a step that offers the tax sheet: `onTaken` is called once the long-term amount is taken, `onConfetti` when the
 * confetti falls.
 */
export function useLongTermTaken({toastOffset, confettiDelay = 0, onTaken, onConfetti}: Celebration) {
  const dispatch = useAppDispatch();
  const showSuccess = useSuccessToast();
  const isTaxOptimising = useAppSelector(({withdrawMf}) => withdrawMf.isTaxOptimising);
  const [phase, setPhase] = useState<'taken' | 'confetti'>();

  const celebrate = useEffectEvent(() => {
    onTaken();
    setPhase('taken');
    showSuccess('Withdrawal Tax Optimised', {offset: toastOffset});
    dispatch(withdrawActions.setTaxOptimising(false));
  });
  useEffect(() => {
    if (isTaxOptimising) celebrate();
  }, [isTaxOptimising]);

  useAfter(phase === 'taken', confettiDelay, () => {
    setPhase('confetti');
    onConfetti?.();
  });
  useAfter(phase === 'confetti', CONFETTI_END - confettiDelay, () => setPhase(undefined));
  return phase === 'confetti';
}
