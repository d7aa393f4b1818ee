export const FD_MAX_INVESTMENT_AMOUNT = 999_999_999;

export const FD_ADD_FORM_TYPE = 'FD_ADD_FORM_TYPE';
export const FD_UPDATE_FORM_TYPE = 'FD_UPDATE_FORM_TYPE';
export type FdFormType = typeof FD_ADD_FORM_TYPE | typeof FD_UPDATE_FORM_TYPE;

export const SUCCESS_MODAL_CARD = {
  [FD_UPDATE_FORM_TYPE]: {
    headerText: 'Fixed deposit updated',
    description: 'We have updated the fixed deposit in your total wealth on Kovantra.',
    ctaText: 'Update Fixed Deposit',
  },
  [FD_ADD_FORM_TYPE]: {
    headerText: 'Fixed deposit added',
    description: 'We have added the fixed deposit to your total wealth on Kovantra.',
    ctaText: 'Add Fixed Deposit',
  },
} as const;

// For interest rates of deposits and loans that are too low or too high
export const ERROR_MESSAGE_FOR_LESS_THAN_ZERO = 'Interest rate should be greater than 0';
export const ERROR_MESSAGE_FOR_GREATER_THAN_TWENTY_FIVE = 'Interest rate should be less than 25';

export const KIND_FOR_DELETE = 'SoftDelete';
