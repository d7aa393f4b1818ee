import type {Reducer, UnknownAction} from '@reduxjs/toolkit';

/**
 * The requests whose answers a slice wants. It begins with none, and by beginning anew drops those of before. The latest of a
 * kind stands under the `typePrefix` of its thunk, the first one where the kind has several.
 */
export type Awaited = Record<string, string | undefined>;

type Thunk = {typePrefix: string};
type Request = {requestId?: string; requestStatus?: string};

const prefixOf = ({type}: UnknownAction) => type.slice(0, type.lastIndexOf('/'));

/** Only one request of each kind is awaited at a time. */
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
 * Keeps from a slice every answer but that to the latest request of its kind: an earlier one tells of what has been left or
 * changed since. Thunks in a list of their own are one kind. Not for questions that don't wait for the answer to the one
 * before: on a slow line none of them would be heard.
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
 * For a slice that holds one run of a wizard: what an earlier run had asked for is not taken, so that no payment begins on
 * the step of the one before.
 */
export const ownAnswers = <State extends {awaited: Awaited}>(
  reducer: Reducer<State>,
  thunks: readonly Thunk[],
) =>
  takeAwaited(reducer, (prefix, requestId) =>
    thunks.some(({typePrefix}) => typePrefix === prefix) ? requestId : undefined,
  );
