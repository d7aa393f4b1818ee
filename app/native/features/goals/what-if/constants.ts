/** The plan needs no further SIP. */
export const FULLY_MET_USER = 'fully_met_user';
/** The further SIP is less than what is left at the end of a month. */
export const POTENTIAL_USER = 'potential_user';
export const NON_POTENTIAL_USER = 'non_potential_user';

export const WHAT_IF_TYPE_RETIREMENT = 'retirement';
export const WHAT_IF_TYPE_REAL_ESTATE = 'real_estate';
export const WHAT_IF_TYPE_WITHDRAWAL = 'withdrawal';
export const WHAT_IF_TYPE_HOW_SIP_CALCULATED = 'how_sip_calculated';
export const WHAT_IF_TYPE_FP_CREATION = 'fp-creation';

export const BUTTON_CATEGORY_MENU = 'menu';
export const BUTTON_CATEGORY_BREAK_BUTTON = 'break-button';

export const WHAT_IF_HEADER = 'Get answers from experts';
export const WHAT_NEXT = 'What’s next?';
export const CAN_I_RETIRE_BY = 'Can I retire by';
export const I_NEED_TO_WITHDRAW = 'I need to withdraw';

// What events call the conversations
export const RETIRE_EARLY = 'Retire Early';
export const EXCLUDE_REAL_ESTATE = 'Exclude Real Estate';
export const REQUIRED_SIP_CALCULATION = 'Required SIP Calculation';

/** The steps of the conversation that makes a draft plan: its buttons, and those that it takes by itself. */
export const CREATION_KEYS = {
  start: 'contextual-what-if-fp-creation-default-follow-up',
  decline: 'contextual-what-if-fp-creation-default-option-decline',
  nameEntered: 'contextual-what-if-fp-creation-prompt-after-name-entered-by-user',
  nameKnown: 'contextual-what-if-fp-creation-prompt-after-name-changed',
  ageGiven: 'contextual-what-if-fp-creation-prompt-after-retirement-age',
  expenseGiven: 'contextual-what-if-fp-creation-prompt-after-monthly-expense',
  wealthCheck: 'contextual-what-if-fp-creation-prompt-current-wealth',
  savingsGiven: 'contextual-what-if-fp-creation-prompt-after-user-given-investments',
  gap: 'contextual-what-if-fp-creation-prompt-after-current-wealth',
  goalMet: 'contextual-what-if-fp-creation-prompt-after-current-wealth_fully_met',
  create: 'contextual-what-if-create-fp',
  createAndOpenPlan: 'contextual-what-if-create-fp-and-re-direct-to-fp',
  openPlan: 'contextual-what-if-re-direct-to-dashboard',
  invest: 'contextual-what-if-invest',
  endChat: 'contextual-what-if-chat-closed',
} as const;
