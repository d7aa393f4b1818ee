import {getState} from './store';

/** Taken before an `await`, a timer or a poll, and called after it. If it returns false, don't dispatch and don't navigate. */
export type IsCurrent = () => boolean;

/** Holds until somebody else, or nobody, is logged in. */
export function guardPerson(): IsCurrent {
  const {personNumber} = getState().appState;
  return () => getState().appState.personNumber === personNumber;
}

/** For work that can be started again before it has ended: only the latest attempt counts. */
export function createAttempts(guard: () => IsCurrent = guardPerson) {
  let latest = 0;
  return {
    /** Holds for the same person, until the next attempt begins or `cancel` is called. */
    begin: (): IsCurrent => {
      latest += 1;
      const own = latest;
      const holds = guard();
      return () => own === latest && holds();
    },
    cancel: () => {
      latest += 1;
    },
  };
}
