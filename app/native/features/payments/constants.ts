// The service's kinds of instruction
export const INVESTMENT_INSTRUCTION_TYPE = 'invest';
export const CANCEL_INSTRUCTION_TYPE = 'cancel';
export const SWITCH_INSTRUCTION_TYPE = 'switch';

/** Only a SIP of more months than this steps up. */
export const INVEST_DURATION = 12;

export const OTP_HINT = 'You will get an OTP before proceeding';
