import {EVERY_MONTH, FUNDING_ERROR} from '#/domain/investConstants';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {getOfferingDetails} from '#/features/portfolio/wealth/plans';
import {eventLogger} from '#/services/analytics/eventLogger';
import {mapSipAmountToSipCode} from '#/services/analytics/events';
import {investJourneyEvents} from '#/services/analytics/investEvents';
import {BottomSheetType, PORTFOLIO_HEALTH, SIP_PLAN, TransactionTypeMap} from './constants';
import type {DetailsParams} from './params';
import {STATUS_MESSAGES} from './timeline';
import {getTransactionDetails, isPayable, isSipHealthly, type TransactionView} from './view';

const send = eventLogger();

export const transactionEvents = {
  transactionsScreen: {onLoad: send},
  transactionDetailsScreen: {onLoad: send, onBottomSheetLoad: send, onBannerClick: send},
};

export const statementEvents = {
  onLoad: (page: string) => send('Request Statement PV', {statement_type: page.toLowerCase()}),
  onClick: (page: string) => send('Download Statement Click', {statement_type: page.toLowerCase()}),
};

export function planPropertiesOf({instruction}: TransactionRecord, withStructuredPlan = false) {
  const plan = getOfferingDetails({offeringCode: instruction?.offering ?? '', withStructuredPlan});
  if (!plan) return {};
  return {
    plan_name: plan.template?.name,
    offering_code: plan.code,
    offering_template_code: plan.template_code,
    goal_plan: !!plan.template?.meta?.is_goal,
  };
}

function getTransactionStatus(displayStatus: string, inProgress: boolean) {
  if (displayStatus === FUNDING_ERROR) return inProgress ? 'Transaction In Progress' : '';
  return STATUS_MESSAGES[displayStatus];
}

function getEligibleTransactionActions(record: TransactionRecord, view: TransactionView) {
  const actions = [
    isSipHealthly(record) && 'update fund recommendations',
    view.canRetry && 'retry payment',
    isPayable(view) && 'pay now',
  ].filter(Boolean);
  return actions.length > 1 ? actions : (actions[0] ?? 'none');
}

export function logDetailsView(record: TransactionRecord, {flow, intent}: DetailsParams) {
  const {instruction, payment} = record;
  const view = getTransactionDetails(record);
  const isSale = flow === 'withdraw';
  const mode = payment?.mode ?? (payment?.type === 'AUTOMATIC' ? 'Bank Mandate' : undefined);
  investJourneyEvents.onLoad.transactionPvEvents({
    goal_plan: false,
    ...planPropertiesOf(record, true),
    transact_intent: isSale ? intent && String(intent).toLowerCase() : flow,
    investment_type: instruction?.instruction_type === EVERY_MONTH ? 'SIP' : 'One Time',
    step_up_set: view.annualIncrementRate > 0,
    transaction_amount: mapSipAmountToSipCode(Number(record.amount)),
    transaction_status: getTransactionStatus(view.displayStatus, view.inProgress),
    payment_mode: isSale ? undefined : mode,
    eligible_transaction_actions: getEligibleTransactionActions(record, view),
  });
}

export function logSheetView(type: BottomSheetType, view: TransactionView) {
  const {onBottomSheetLoad} = transactionEvents.transactionDetailsScreen;
  const transaction_type = TransactionTypeMap[view.transactionType];
  const recurring = view.instructionType === SIP_PLAN;
  if (type === BottomSheetType.MODIFY)
    onBottomSheetLoad('Modify Transaction PV', {
      transaction_type: transaction_type ?? 'invest',
      recurring,
      modify_context: view.isIntentPortfolioScan ? 'portfolio audit' : 'none',
    });
  else
    onBottomSheetLoad('Cancel Transaction PV', {
      transaction_type,
      recurring,
      cancel_context: view.isIntentPortfolioScan ? PORTFOLIO_HEALTH : undefined,
      exp_can_cancel_audit_investment: type === BottomSheetType.CANCEL ? 'control' : 'variant',
    });
}
