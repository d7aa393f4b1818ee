import {SWITCH} from '#/domain/accountConstants';
import {ERROR, FUNDING_ERROR} from '#/domain/investConstants';
import type {OrderPassword} from '#/features/payments/records';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import type {RetryRequest} from './api';
import {ORDER_STATUSES, STATUS_FAILED} from './constants';
import type {TransactionView} from './view';

export const getSplitData = ({instruction}: TransactionRecord) =>
  (instruction?.user_orders ?? []).map(order => ({
    fund_id: Number(order.fund_scheme_id),
    fund_amount: Number(order.amount),
  }));

type OrderRow = {id?: string | number | null; status?: string | null; can_retry?: boolean | null};

/** The orders that count; before any was placed, a row for each fund of the instruction. */
export function getOrders({
  orders,
  instruction,
  transaction_type,
  display_status,
}: TransactionRecord): OrderRow[] {
  if (orders?.length) return orders.filter(order => order.display_status !== ORDER_STATUSES.INVALID);
  return (instruction?.user_orders ?? []).map(order => {
    const scheme = (transaction_type === SWITCH ? order.switch_in : order)?.fund_scheme;
    return {
      ...scheme,
      amount: order.amount,
      redemption_all: order.redemption_all,
      redemption_units: order.redemption_units,
      fund_scheme_name: scheme?.name,
      fund_link: scheme?.web_link,
      status: display_status === ERROR ? STATUS_FAILED : display_status,
    };
  });
}

/** What a retry places again: the orders that failed, and none that went through. */
export const getOrderIds = (record: TransactionRecord) =>
  getOrders(record)
    .filter(({can_retry}) => can_retry)
    .map(({id}) => String(id));

export const constructRetryData = (
  record: TransactionRecord,
  investorId: string,
  investment_otp: OrderPassword,
): RetryRequest => ({
  investor_id: record.investor_id || investorId,
  retry_all: true,
  order_ids: getOrderIds(record),
  investment_otp,
});

export const getRetryType = ({orderDetails, numberOfFunds}: TransactionView) =>
  orderDetails.filter(({status}) => status === FUNDING_ERROR).length === numberOfFunds
    ? 'all orders'
    : 'partial orders';
