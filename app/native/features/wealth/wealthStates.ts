/** What a wealth dashboard can show. The advisory tab has its own states, with other names. */
export const WealthStates = {
  zeroState: 'ZERO_STATE',
  onlyExternalFunds: 'ONLY_EXTERNAL_FUNDS',
  totalWealth: 'TOTAL_WEALTH',
} as const;

export type WealthState = (typeof WealthStates)[keyof typeof WealthStates];
