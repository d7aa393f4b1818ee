import {
  CAN_I_RETIRE_BY,
  CREATION_KEYS,
  EXCLUDE_REAL_ESTATE,
  I_NEED_TO_WITHDRAW,
  REQUIRED_SIP_CALCULATION,
  RETIRE_EARLY,
  WHAT_IF_TYPE_FP_CREATION,
  WHAT_IF_TYPE_RETIREMENT,
  WHAT_IF_TYPE_WITHDRAWAL,
} from './constants';

function lookUp(table: Record<string, string>) {
  const texts = new Map(Object.entries(table));
  return (key: string) => texts.get(key) ?? '';
}

/** The words in front of the typed answer. */
export const getSufixForWhatIfInput = lookUp({
  [WHAT_IF_TYPE_WITHDRAWAL]: I_NEED_TO_WITHDRAW,
  [WHAT_IF_TYPE_RETIREMENT]: CAN_I_RETIRE_BY,
});

export const getPlaceholderForWhatIfInput = lookUp({[WHAT_IF_TYPE_FP_CREATION]: '55'});

export const getChatContextForWhatIfEvent = lookUp({
  [WHAT_IF_TYPE_FP_CREATION]: 'KV Guide Retirement Planning',
});

export const getChatResponseForWhatIfEvent = lookUp({
  [CREATION_KEYS.ageGiven]: 'Retire Age',
  [CREATION_KEYS.expenseGiven]: 'Expenses',
  [CREATION_KEYS.savingsGiven]: 'Existing Savings',
  [CREATION_KEYS.invest]: 'Invest',
  [CREATION_KEYS.openPlan]: 'FP Dashboard',
  [CREATION_KEYS.createAndOpenPlan]: 'FP Dashboard',
});

/** By a button's key, in the conversations about a saved plan. */
export const getChatContext = lookUp({
  retirement: RETIRE_EARLY,
  'real-estate': EXCLUDE_REAL_ESTATE,
  withdrawal: WHAT_IF_TYPE_WITHDRAWAL,
  'how-sip-calculated': REQUIRED_SIP_CALCULATION,
  'click-to-watch': REQUIRED_SIP_CALCULATION,
});
