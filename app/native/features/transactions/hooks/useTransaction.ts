import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useState} from 'react';
import {useLoader} from '#/components/overlay/useLoader';
import {INTENT_LIST, SCHEDULED} from '#/domain/investConstants';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {engagementTriggers} from '#/services/analytics/engagementTriggers';
import {logPlotlineEvent, plotlineApp} from '#/services/analytics/widgets';
import {quietly} from '#/services/quietly';
import {useOnFocus, useOnMount} from '#/state/hooks';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {useGuard} from '#/state/useGuard';
import {renderAppReview} from '../appReview';
import {logDetailsView} from '../events';
import {loadAfterOrder} from '../loadAfterOrder';
import type {DetailsParams} from '../params';
import {getTransaction, transactionActions} from '../transactionsSlice';

/** Whether the screen tells how an order stands that was just placed. */
export const isStatusMode = ({flow = ''}: DetailsParams) => INTENT_LIST.includes(flow);

function welcome({display_status}: TransactionRecord, {flow}: DetailsParams) {
  if (display_status === SCHEDULED) renderAppReview(flow).catch(() => {});
  if (flow !== 'withdraw') return;
  dispatch(transactionActions.setWithdrawSurvey(true));
  logPlotlineEvent(engagementTriggers.WITHDRAWAL_INSTRUCTION_PLACED);
}

/** The screen's own transaction. Another screen of this kind may lie below, so each keeps the answer to its own question. */
export function useTransaction(transactionId: string, params: DetailsParams) {
  const [record, setRecord] = useState<TransactionRecord>();
  const [hasFailed, setFailed] = useState(false);
  const guard = useGuard({inBackground: true});
  const isFocused = useIsFocused();
  useLoader(useAppSelector(state => state.transactions.isTransactionDetailsLoading) && isFocused);

  async function load() {
    const isCurrent = guard.begin();
    const ask = () => dispatch(getTransaction({transactionId, investorId: params.investorId}));
    setFailed(false);
    // The order has been placed: an error page would look as if it had failed. Nor does it replace what is shown already.
    const result = await (isStatusMode(params) || record ? quietly(ask) : ask());
    if (!isCurrent()) return;
    if (!getTransaction.fulfilled.match(result)) return setFailed(isStatusMode(params));
    setRecord(result.payload);
    logDetailsView(result.payload, params);
    if (!record && isStatusMode(params)) welcome(result.payload, params);
  }

  useOnMount(() => {
    plotlineApp()?.trackPage(engagementTriggers.TRANSACTION_DETAILS_SCREEN);
    if (isStatusMode(params)) loadAfterOrder();
  });
  useOnFocus(() => {
    // Another one was shown in between, as after a retry: this one may have changed with it.
    if (record !== getState().transactions.transaction) load();
  });
  const isOutdated = useAppSelector(({transactions}) => !!record && !transactions.transaction);
  const replaceOutdated = useEffectEvent(() => {
    if (isFocused) load();
  });
  useEffect(() => {
    if (isOutdated) replaceOutdated();
  }, [isOutdated]);
  return {record, hasFailed, load};
}
