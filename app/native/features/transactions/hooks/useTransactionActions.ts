import {INVESTMENT} from '#/domain/accountConstants';
import {ERROR} from '#/domain/investConstants';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {commonTrackEventApp} from '#/services/analytics/events';
import {investJourneyEvents} from '#/services/analytics/investEvents';
import {useStackNavigation} from '#/state/hooks';
import {getState} from '#/state/store';
import {isAuditSwitch} from '../auditOrders';
import {SIP_PLAN, TRANSACTION_FLOW} from '../constants';
import {planPropertiesOf} from '../events';
import {type ModifyWay, modifyParams} from '../modifyParams';
import type {CancelInput} from '../params';
import {getOrderIds, getRetryType} from '../retryData';
import {linkedIdOf, productAccountIdOf, type TransactionView} from '../view';
import {useCancelOrSkip} from './useCancelOrSkip';
import {usePayNow} from './usePayNow';

export type TransactionActions = ReturnType<typeof useTransactionActions>;

/** What can be done with a transaction. */
export function useTransactionActions(record: TransactionRecord, view: TransactionView) {
  const navigation = useStackNavigation();
  const [payNow, isPaying] = usePayNow(TRANSACTION_FLOW);
  const [cancelOrSkip] = useCancelOrSkip();
  const {offering, transactionId, instructionId, investorId} = view;
  const payLabel = view.displayStatus === ERROR ? 'Retry Payment' : 'Pay Now';

  function onRetry() {
    investJourneyEvents.onClick.retryTransactionClick({
      ...planPropertiesOf(record),
      retry_type: getRetryType(view),
    });
    navigation.navigate('retry', {
      transaction: record,
      investorId,
      fundType: offering,
      failedOrders: getOrderIds(record),
      productAccountId: productAccountIdOf(getState(), investorId),
    });
  }

  function sipViaPgHandler(location: 'In Page' | 'Footer') {
    commonTrackEventApp('Retry Payment Click', {cta_click: payLabel, cta_location: location});
    payNow(record);
  }

  const onModifyTransaction = (way?: ModifyWay) =>
    navigation.navigate('invest_mf', modifyParams(getState(), view, way));

  function onCancelTransaction(isSkip: boolean) {
    const input: CancelInput = {
      offering,
      transactionId,
      instructionId,
      investorId,
      cancelAll: !isSkip,
      isPortfolioAction: false,
      cancelReason: null,
      fee_mode: getState().user.userDetailsResponse?.subscription?.fee_mode,
    };
    const linkedId = linkedIdOf(view);
    const endsInvestment = !isSkip && !linkedId && view.transactionType === INVESTMENT;
    if (endsInvestment && view.isSIPInstruction) navigation.navigate('capture_cancel_reason', input);
    else
      cancelOrSkip(input, {
        linkedId,
        auditSwitch: isAuditSwitch(record) ? record : undefined,
        hasSurvey: endsInvestment && view.instructionType === SIP_PLAN,
        isOfAudit: view.isIntentPortfolioScan,
      });
  }

  function redirectToScheduledSIPDetails() {
    const params = {investorId, transactionId: record.instruction?.scheduled_transaction_id};
    navigation.reset({index: 1, routes: [{name: 'home'}, {name: 'transaction_details_screen', params}]});
  }

  return {
    payLabel,
    isPaying,
    onRetry,
    sipViaPgHandler,
    onModifyTransaction,
    onCancelTransaction,
    redirectToScheduledSIPDetails,
  };
}
