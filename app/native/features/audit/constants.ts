/** Funds bought through Kovantra, and those held elsewhere. */
export const BROKER_TYPES = {INTERNAL: 'internal', EXTERNAL: 'external'} as const;
export type Broker = (typeof BROKER_TYPES)[keyof typeof BROKER_TYPES];

export const DATA_STATE = {
  FETCHING: 'FETCHING',
  /** Never loaded, or out of date. */
  NOT_FETCHED: 'NOT_FETCHED',
  FETCHED: 'FETCHED',
  ERROR: 'ERROR',
} as const;
export type DataState = keyof typeof DATA_STATE;

/** How far an investor has followed the advice for one account. */
export const PROCESS_STATE = {
  IN_PROGRESS: 'in_progress',
  COMPLETE: 'complete',
  NOT_STARTED: 'not_started',
  BLOCKED: 'blocked',
  FAILED: 'failed',
} as const;
export type ProcessState = (typeof PROCESS_STATE)[keyof typeof PROCESS_STATE];

export const PLAN_TYPE = {Regular: 'regular', Direct: 'direct'} as const;
