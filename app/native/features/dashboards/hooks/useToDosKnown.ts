import {useTimePassed} from '#/components/useFirstPaint';
import {useAppSelector} from '#/state/store';
import {areActionItemsKnown} from '../wealthChecklist';

/** In milliseconds. */
const PATIENCE = 1000;

/**
 * Whether the to-dos have loaded, or have taken too long. They are shown above everything else, so coming
 * later they would push down what somebody is reading.
 */
export function useToDosKnown() {
  const areItemsKnown = useAppSelector(areActionItemsKnown);
  const areTransactionsKnown = useAppSelector(
    ({transactions}) => !!transactions.allTransactions || transactions.isTransactionsAPIfailed,
  );
  const isLate = useTimePassed(PATIENCE);
  return (areItemsKnown && areTransactionsKnown) || isLate;
}
