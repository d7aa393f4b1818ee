// How the verification of an address ends
export const UPI_COMPLETED = 'completed';
export const UPI_REJECTED = 'rejected';
export const UPI_EXPIRED = 'expired';
export const UPI_ARCHIVED = 'archived';

export const UPI_VPA_INVALID_ERROR = 'VPA not valid';
export const UPI_GENERAL_ERROR = 'Verification unsuccessful';
export const UPI_ARCHIVED_ERROR = 'Try again. Enter UPI ID of account ending';

/** After so many answers that settle nothing the app gives up. */
export const MAX_VPA_CHECKS = 10;

// A payment's status
export const UPI_PAYMENT_CREATED = 'created';
export const UPI_PAYMENT_INITIATED = 'initiated';
const UPI_PAYMENT_CONFIRMED = 'provider_confirmed';
const UPI_PAYMENT_SUCCESS = 'successful';
export const UPI_PAYMENT_FAILED = 'failed';
const UPI_PAYMENT_EXPIRED = 'expired';

// The countdown
export const SIXTY_SECOND = 60;
export const TEN_SECOND = 10;

type Status = string | null | undefined;

export const isUpiPaid = (status: Status) =>
  status === UPI_PAYMENT_CONFIRMED || status === UPI_PAYMENT_SUCCESS;
export const isUpiUnpaid = (status: Status) =>
  status === UPI_PAYMENT_FAILED || status === UPI_PAYMENT_EXPIRED;

/** Whether a payment has ended, well or badly. */
export const isUpiSettled = (status: Status) => isUpiPaid(status) || isUpiUnpaid(status);
