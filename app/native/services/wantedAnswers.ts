import type {Reducer, UnknownAction} from '@reduxjs/toolkit';

/**
 * The ids of the requests whose answers a slice still wants, by the requests' kind. The initial state has none, so a reset
 * drops all answers that are on their way.
 */
export type Awaited = Record<string, string | undefined>;

type Thunk = {typePrefix: string};
type Request = {requestId?: string; requestStatus?: string};

const prefixOf = ({type}: UnknownAction) => type.slice(0, type.lastIndexOf('/'));

/** Passes an answer on to the slice only if its request is still awaited. There is one awaited request for each kind. */
const takeAwaited =
  <State extends {awaited: Awaited}>(
    reducer: Reducer<State>,
    kindOf: (prefix: string, requestId: string) => string | undefined,
  ): Reducer<State> =>
  (state, action) => {
    const {requestId, requestStatus} = (action.meta ?? {}) as Request;
    const kind = requestId && kindOf(prefixOf(action), requestId);
    if (!kind || !state) return reducer(state, action);
    const {[kind]: latest, ...others} = state.awaited;
    if (requestStatus === 'pending')
      return reducer({...state, awaited: {...others, [kind]: requestId}}, action);
    return latest === requestId ? reducer({...state, awaited: others}, action) : state;
  };

/**
 * Makes a slice take only the answer to the latest request of each kind: earlier ones are out of date. Thunks in a list of
 * their own count as one kind. Not for questions that are repeated without waiting for an answer: on a slow line each would
 * cancel the one before, and none would ever be answered.
 */
export function latestAnswers<State extends {awaited: Awaited}>(
  reducer: Reducer<State>,
  kinds: readonly (Thunk | readonly Thunk[])[],
) {
  const names = new Map(
    kinds.flatMap(kind => {
      const prefixes = [kind].flat().map(({typePrefix}) => typePrefix);
      return prefixes.map(prefix => [prefix, prefixes[0]] as const);
    }),
  );
  return takeAwaited(reducer, prefix => names.get(prefix));
}

/**
 * For a slice that holds one run of a wizard: drops the answers to requests of an earlier run, which could otherwise start a
 * payment in the new one.
 */
export const ownAnswers = <State extends {awaited: Awaited}>(
  reducer: Reducer<State>,
  thunks: readonly Thunk[],
) =>
  takeAwaited(reducer, (prefix, requestId) =>
    thunks.some(({typePrefix}) => typePrefix === prefix) ? requestId : undefined,
  );
