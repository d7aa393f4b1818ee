import {useTimePassed} from '#/components/useFirstPaint';
import {areActionItemsKnown} from '#/features/portfolio/wealthChecklist';
import {useAppSelector} from '#/state/store';

/** Milliseconds. */
const PATIENCE = 1000;

/**
 * Whether the service has told what the investor is to do, or has taken too long. The cards stand above everything else: coming
 * later, they would push down what is being read.
 */
export function useToDosKnown() {
  const areItemsKnown = useAppSelector(areActionItemsKnown);
  const areTransactionsKnown = useAppSelector(
    ({transactions}) => !!transactions.allTransactions || transactions.isTransactionsAPIfailed,
  );
  const isLate = useTimePassed(PATIENCE);
  return (areItemsKnown && areTransactionsKnown) || isLate;
}
