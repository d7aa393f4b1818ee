/** What a wealth dashboard has to show. The advisory tab has states of its own, written differently. */
export const WealthStates = {
  zeroState: 'ZERO_STATE',
  onlyExternalFunds: 'ONLY_EXTERNAL_FUNDS',
  totalWealth: 'TOTAL_WEALTH',
} as const;

export type WealthState = (typeof WealthStates)[keyof typeof WealthStates];
