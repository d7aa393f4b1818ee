import {INVESTMENT} from '#/domain/accountConstants';
import {ERROR, EVERY_MONTH, IMMEDIATE, PRODUCTS, SCHEDULED} from '#/domain/investConstants';
import {getAllMembersSelector, getProductAccounts, isUSCanadaUser} from '#/domain/members';
import {isPPG} from '#/features/offerings/principalProtection';
import {
  isSIPViaPG,
  type PlacedOrder,
  type TransactionRecord,
  type UserOrder,
} from '#/features/portfolio/transactionRecords';
import {onceFor} from '#/features/portfolio/wealth/once';
import {getOfferingDetails} from '#/features/portfolio/wealth/plans';
import type {RootState} from '#/state/store';
import {isAuditIntent} from './auditOrders';
import {DIRECT_SIP, InstructionTypes, RECURRING_SWITCH, SIP_PLAN, StaggeredType} from './constants';
import type {DetailsParams} from './params';
import {getOrderIds} from './retryData';
import {partOf} from './staggering';

/** One fund of a transaction, with what became of its order. */
export type FundOrderLine = UserOrder & Pick<PlacedOrder, 'status' | 'status_code' | 'status_description'>;

export type TransactionView = ReturnType<typeof getTransactionDetails>;

export const getPlanName = (offeringCode: string) =>
  getOfferingDetails({offeringCode, withStructuredPlan: true})?.title ?? '';

function orderMappedWithUserOrders(
  orders: PlacedOrder[],
  userOrders: UserOrder[],
  fundsAmount?: TransactionRecord['funds_amount'],
): FundOrderLine[] {
  return userOrders.map(line => {
    const isOwn = (fund: unknown, folio: unknown) =>
      fund === line.fund_scheme_id && folio === line.folio_number;
    const share = fundsAmount?.findLast(one => isOwn(one.fund_scheme_id, one.folio_number));
    const order = orders.findLast(one => isOwn(one.fund_scheme_id, one.folio_no_for_record));
    return {
      ...line,
      ...(share && {amount: String(share.amount ?? '')}),
      ...(order && {
        status: order.status,
        status_code: order.status_code,
        status_description: order.status_description,
      }),
    };
  });
}

const getUnHealthyFunds = (userOrders: UserOrder[] = []) =>
  userOrders.filter(({fund_health}) => fund_health?.health !== true).map(order => order.fund_scheme_id);

/** Withdrawals and switches can be monthly too: offered as a SIP to extend, they would be replaced by one. */
export const isSip = ({instruction_type, transaction_type}: TransactionRecord) =>
  instruction_type === EVERY_MONTH && transaction_type === INVESTMENT;

/** A transaction as its screens read it. */
export function getTransactionDetails(record: TransactionRecord) {
  const instruction = record.instruction ?? {};
  const offering = record.offering ?? '';
  const code = record.instruction_type_code ?? '';
  const userOrders = instruction.user_orders ?? [];
  const orders = record.orders ?? [];
  const reinvestment = instruction.portfolio_scan_transactions?.reinvestment;
  return {
    transactionId: record.id,
    investorId: record.investor_id ?? '',
    offering,
    instructionId: instruction.uuid ?? '',
    planId: instruction.plan_id ?? '',
    planName: getPlanName(offering),
    totalAmount: Number(record.orders_amount) || Number(record.total_amount) || 0,
    transactionType: record.transaction_type ?? '',
    instructionType: InstructionTypes[code] ?? 'Instruction',
    isSIPInstruction: isSip(record),
    isRecurring: code === DIRECT_SIP || code === RECURRING_SWITCH,
    numberOfFunds: userOrders.length,
    displayStatus: record.display_status ?? '',
    inProgress: !!record.in_progress,
    transactionOn: record.on ?? '',
    canCancel: !!record.can_cancel,
    canSkip: !!record.can_skip && !isPPG(offering),
    canModify: !!record.can_modify && !isPPG(offering),
    // The service also sets this flag for what is only scheduled.
    canRetry: !!record.can_have_retry_all_button && getOrderIds(record).length > 0,
    canPay: isSIPViaPG(record),
    paymentLabel: record.payment?.mode ?? '',
    orderDetails: orders,
    fundsAmount: record.funds_amount,
    fundDetails: orderMappedWithUserOrders(orders, userOrders, record.funds_amount),
    intent: instruction.intent,
    isIntentPortfolioScan: isAuditIntent(instruction.intent),
    reInvestmentTransactionId: reinvestment?.transaction_id ?? '',
    reInvestmentTransactionStatus: reinvestment?.status ?? '',
    isStaggeredParentInstruction: partOf(record) === StaggeredType.PARENT,
    isStaggeredChildInstruction: partOf(record) === StaggeredType.CHILD,
    annualIncrementRate: instruction.annual_increment_rate ?? 0,
    nextSipIncrementDate: instruction.next_sip_increment_date ?? '',
    sipStatus: instruction.sip_health?.health,
    unHealthyFundList: getUnHealthyFunds(userOrders),
  };
}

/** The investment that follows an audit's sale, and is cancelled with it while it is still to come. */
export const linkedIdOf = (view: TransactionView) =>
  view.isIntentPortfolioScan && view.reInvestmentTransactionStatus === SCHEDULED
    ? view.reInvestmentTransactionId
    : '';

/** The same view until the record or the investor's plans change. */
export const selectView = ({user}: RootState, record: TransactionRecord) =>
  onceFor([record, user], ['view'], () => getTransactionDetails(record));

/**
 * Despite its name: whether a scheduled SIP should be offered the latest funds. Residents of the US and Canada are left out
 * only when a record is given.
 */
export function isSipHealthly(transaction: TransactionRecord | TransactionView) {
  const isRecord = 'id' in transaction;
  const view = isRecord ? getTransactionDetails(transaction) : transaction;
  return (
    view.canModify &&
    view.transactionType === INVESTMENT &&
    view.displayStatus === SCHEDULED &&
    (isRecord ? view.isSIPInstruction : view.instructionType === SIP_PLAN) &&
    view.sipStatus !== true &&
    !(isRecord && isUSCanadaUser(view.investorId))
  );
}

export const isPayable = ({canPay, transactionType}: TransactionView) =>
  canPay && transactionType === INVESTMENT;

/** The first payment of a new SIP has just failed, and the service has scheduled the SIP all the same. */
export const showSIPFailureCard = (
  {instruction, payment, display_status}: TransactionRecord,
  statusMode: boolean,
  {flow, isPayNowFlow}: DetailsParams,
) =>
  statusMode &&
  flow === 'invest' &&
  !isPayNowFlow &&
  !!instruction?.scheduled_transaction_id &&
  payment?.type === IMMEDIATE &&
  instruction.instruction_type === EVERY_MONTH &&
  display_status === ERROR;

/** The member's account for mutual funds. */
export const productAccountIdOf = (state: RootState, investorId: string) =>
  getProductAccounts(PRODUCTS.MF, getAllMembersSelector(state)).find(
    ({member_id}) => member_id === investorId,
  )?.id;
