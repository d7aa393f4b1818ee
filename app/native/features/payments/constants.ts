// The service's kinds of instruction
export const INVESTMENT_INSTRUCTION_TYPE = 'invest';
export const CANCEL_INSTRUCTION_TYPE = 'cancel';
export const SWITCH_INSTRUCTION_TYPE = 'switch';

export const OTP_HINT = 'You will get an OTP before proceeding';
