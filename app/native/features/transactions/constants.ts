// A transaction's `display_status`
export const SCHEDULED = 'Scheduled';
export const IN_PROGRESS = 'In Progress';

// Who began to pay for a transaction: that screen alone goes on with the payment
export const TRANSACTION_FLOW = 'transaction_flow';
export const WEALTH_FLOW = 'wealth_flow';
