const contexts: Record<number, string> = {
  1: 'Summary',
  2: 'Shorts Analysing Finances',
  3: 'Shorts Goals',
  4: 'Shorts Required SIP',
  5: 'Impact of delay',
  6: 'Shorts Accelerate Wealth',
  100: 'Shorts SIP Calculation',
};

/** What the events of a plan's video call it, by its rank. */
export const getTheVideoEventContextNew = (rank: number) => contexts[rank] ?? 'Summary';
