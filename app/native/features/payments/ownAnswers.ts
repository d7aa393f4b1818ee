import type {Reducer} from '@reduxjs/toolkit';

type Request = {requestId?: string; requestStatus?: string};

/**
 * For a slice that holds one run of a wizard and begins anew with nothing `awaited`: what an earlier run had asked for
 * is not taken, so that no payment begins on the step of the one before.
 */
export const ownAnswers =
  <State extends {awaited: string[]}>(
    reducer: Reducer<State>,
    thunks: {typePrefix: string}[],
  ): Reducer<State> =>
  (state, action) => {
    const {requestId, requestStatus} = (action.meta ?? {}) as Request;
    const isOwn = requestId && thunks.some(({typePrefix}) => action.type.startsWith(`${typePrefix}/`));
    if (!isOwn || !state) return reducer(state, action);
    if (requestStatus === 'pending')
      return reducer({...state, awaited: [...state.awaited, requestId]}, action);
    if (!state.awaited.includes(requestId)) return state;
    return reducer({...state, awaited: state.awaited.filter(id => id !== requestId)}, action);
  };
