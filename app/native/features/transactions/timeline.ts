import {ERROR, PARTIALLY_SCUCCESSFUL, SCHEDULED, SUCCESSFUL} from '#/domain/investConstants';
import type {PlacedOrder, TransactionRecord} from '#/features/portfolio/transactionRecords';
import {STATUS_FAILED, STATUS_SUCCESS} from './constants';

export type TimelineStep = {
  message: string;
  date: string;
  /** It has succeeded or failed. */
  completed: boolean;
  /** The step that the transaction has reached. */
  currentStep: boolean;
  status?: string;
  isStaggered?: boolean;
  statusDescription?: string | null;
};

const STAGGERED =
  'Since the investment amount exceeds your mandate, your request will be staggered across 2 transactions.';

/** What a transaction is called that has no steps of its own. */
export const STATUS_MESSAGES: Record<string, string | undefined> = {
  [SCHEDULED]: 'Transaction Scheduled',
  [SUCCESSFUL]: 'Transaction Successful',
  [ERROR]: 'Transaction Failed',
  [PARTIALLY_SCUCCESSFUL]: 'Transaction Partially Successful',
};

/** When the last order was answered, if any tells. */
function findOrderCompletionDate(orders: PlacedOrder[]) {
  const moments = orders.map(order => Date.parse(order.order_response_date ?? '')).filter(Number.isFinite);
  return moments.length ? new Date(Math.max(...moments)).toISOString() : undefined;
}

function onlyStep(status: string, date: string, orders: PlacedOrder[], isStaggered: boolean): TimelineStep[] {
  const message = STATUS_MESSAGES[status];
  if (!message) return [];
  if (status === SCHEDULED) {
    const statusDescription = isStaggered ? STAGGERED : '';
    return [{message, date, completed: false, currentStep: false, isStaggered, statusDescription}];
  }
  const end = {message, completed: true, currentStep: true};
  if (status === ERROR) return [{...end, date, status: STATUS_FAILED}];
  return [{...end, date: findOrderCompletionDate(orders) ?? date}];
}

const isOver = ({status}: {status: string}) => status === STATUS_SUCCESS || status === STATUS_FAILED;

export function getTransactionTimelineDetails(
  steps: TransactionRecord['transaction_steps'],
  status = '',
  date = '',
  orders: PlacedOrder[] = [],
  isStaggered = false,
): TimelineStep[] {
  if (!steps?.length) return onlyStep(status, date, orders, isStaggered);
  const firstToCome = steps.findIndex(step => !isOver(step));
  return steps.map((step, place) => ({
    message: step.state,
    date: step.date,
    status: step.status,
    completed: isOver(step),
    currentStep: place === firstToCome - 1,
    isStaggered,
    statusDescription:
      place === 0 && status === SCHEDULED && isStaggered ? STAGGERED : step.status_description,
  }));
}
