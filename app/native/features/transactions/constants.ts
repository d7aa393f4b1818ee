import {INVESTMENT, SWITCH, WITHDRAWAL} from '#/domain/accountConstants';

// The service's texts are compared as they stand here, case and spacing included.

// A timeline's step; with any other status it is still to come
export const STATUS_SUCCESS = 'Success';
export const STATUS_FAILED = 'Failed';

// The `status_code` of what was carried out
export const STATUS_ERROR = 'ERROR';
export const SUCCESSFUL_PARTIALLY = 'SUCCESSFUL_PARTIALLY';

/** An invalid order is never listed. */
export const ORDER_STATUSES = {INVALID: 'Invalid'} as const;

// Sections of the list, and first words of sub-headings
export const UPCOMING = 'Upcoming';
export const PROCESSING = 'Processing';
export const EXECUTED = 'Executed';

/** Marks a refusal as one of a wrong one-time password. */
export const OTP = 'otp';

// Notes under a card
export const PAY_NOW_PENDING_PAYMENT_INFO = 'Payment pending. Pay now';
export const EXTEND_SIP_INFO = 'SIP is running out. Extend now';
export const SIP_HEALTH_STATUS = 'Unhealthy funds found';
export const RETRY_NOW_INFO = 'Payment has failed. Retry now';

// A transaction's `instruction_type_code`
export const ONE_TIME = 'one_time';
export const DIRECT_SIP = 'direct_sip';
const ONE_TIME_SWITCH = 'one_time_switch';
const RECURRING_WITHDRAWAL = 'recurring_withdrawal';
const TRANSFERRED_IN = 'transferred_in';
const TRANSFERRED_OUT = 'transferred_out';
const OFFLINE_INSTRUCTION = 'offline';
export const RECURRING_SWITCH = 'recurring_switch';

export const ONE_TIME_PLAN = 'One Time';
export const SIP_PLAN = 'SIP';
const SWITCH_PLAN = 'Switch One Time';
export const WITHDRAW_PLAN = 'SWP';
export const TRANSFERRED_IN_PLAN = 'Transferred In';
const TRANSFERRED_OUT_PLAN = 'Transferred Out';
const OFFLINE_INSTRUCTION_PLAN = 'One Time';

/** Labels by code. A recurring switch has none. */
export const InstructionTypes: Record<string, string | undefined> = {
  [ONE_TIME]: ONE_TIME_PLAN,
  [DIRECT_SIP]: SIP_PLAN,
  [ONE_TIME_SWITCH]: SWITCH_PLAN,
  [RECURRING_WITHDRAWAL]: WITHDRAW_PLAN,
  [TRANSFERRED_IN]: TRANSFERRED_IN_PLAN,
  [TRANSFERRED_OUT]: TRANSFERRED_OUT_PLAN,
  [OFFLINE_INSTRUCTION]: OFFLINE_INSTRUCTION_PLAN,
};

/** What events call a `transaction_type`. */
export const TransactionTypeMap: Record<string, string | undefined> = {
  [SWITCH]: 'switch',
  [INVESTMENT]: 'invest',
  [WITHDRAWAL]: 'withdraw',
};

// The `intent` of instructions that follow a portfolio audit
export const PORTFOLIO_SCAN = 'PORTFOLIO_SCAN';
export const EXTERNAL_FUND = 'external fund';
export const EXTERNAL_PORTFOLIO_WITHDRAWAL = 'external_portfolio_withdrawal';
/** Of investors who invest through an exchange. */
export const NSE_AUDIT = 'nse_audit';
/** Their `cancel_context` in events. */
export const PORTFOLIO_HEALTH = 'portfolio_health';

/** The service splits an investment above the mandate's limit in two. */
export const StaggeredType = {PARENT: 'PARENT', CHILD: 'CHILD'} as const;

// How a transaction is paid
export {IMMEDIATE} from '#/domain/investConstants';
export const UPI = 'UPI';
export const NET_BANKING = 'Netbanking';
export const E_MANDATE = 'E_MANDATE';

// Banners on a transaction's details
export const RETRY = 'Retry';
export const PAYNOW = 'Pay Now';
export const RENEW_SIP = 'Renew SIP';
export const UPDATE_FUND_RECOMMENDATIONS = 'Update fund recommendations';
export const SIP_SUCCESSFULLY_SCHEDULED = 'sip_successfully_scheduled';

// Who began to pay for a transaction: that screen alone goes on with the payment
export const TRANSACTION_FLOW = 'transaction_flow';
export const WEALTH_FLOW = 'wealth_flow';

/** The `type` of the button that leaves out one instalment and cancels nothing. */
export const SKIP_INSTALLMENT = 'SKIP_INSTALLMENT';

/** The sheet that a transaction's details have open. */
export const BottomSheetType = {
  CANCEL: 'CANCEL',
  MODIFY: 'MODIFY',
  AUDIT_CANCEL_EXPERIMENT: 'AUDIT_CANCEL_EXPERIMENT',
  NONE: 'NONE',
} as const;
export type BottomSheetType = keyof typeof BottomSheetType;
