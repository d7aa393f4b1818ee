import {
  combineReducers,
  configureStore,
  type Middleware,
  type Reducer,
  type UnknownAction,
} from '@reduxjs/toolkit';
import {userReducer} from '#/features/portfolio/user/userSlice';
import {featureFlagsReducer} from '#/services/featureFlagsSlice';
import {nocoDbReducer} from '#/services/nocoDbSlice';
import {appStateReducer} from '#/state/appStateSlice';
import {loaderReducer} from '#/state/loaderSlice';
import {changePerson} from '#/state/person';
import {bindStore} from '#/state/store';
import type {AppStore} from './store';

/** The slices that the first screens and the services read. The others come with the app proper: see `store.ts`. */
export const startSlices = {
  user: userReducer,
  loader: loaderReducer,
  nocoDb: nocoDbReducer,
  featureFlags: featureFlagsReducer,
  appState: appStateReducer,
};

type Request = {type: string; arg: unknown};

const asksTheSame = (one: Request, other: Request) =>
  one.type === other.type && JSON.stringify(one.arg) === JSON.stringify(other.arg);

/**
 * Keeps late answers out of the store: those to requests of the person before, and those that are older than an answer to
 * the same question. Whoever had asked gets them all the same.
 */
const dropLateAnswers: Middleware = () => {
  // In the order of their sending, and only until they are answered: what was asked with may be a password.
  const running = new Map<string, Request>();
  const late = new Set<string>();
  const abandon = (id: string) => {
    running.delete(id);
    late.add(id);
  };
  return next => action => {
    if (changePerson.match(action)) for (const id of running.keys()) abandon(id);
    const {type, meta} = action as {type: string; meta?: Record<string, string>};
    const {requestId, requestStatus, arg} = meta ?? {};
    if (requestId && requestStatus === 'pending') running.set(requestId, {type, arg});
    else if (requestId) {
      if (late.delete(requestId)) return action;
      const answered = running.get(requestId);
      if (answered && requestStatus === 'fulfilled')
        for (const [id, earlier] of running) {
          if (id === requestId) break;
          if (asksTheSame(earlier, answered)) abandon(id);
        }
      running.delete(requestId);
    }
    return next(action);
  };
};

export const createStore = <State, Start>(
  reducer: Reducer<State, UnknownAction, Start>,
  preloadedState?: Start,
) =>
  configureStore({
    reducer,
    preloadedState,
    middleware: standard => standard({serializableCheck: false}).concat(dropLateAnswers),
  });

export const startStore = createStore(combineReducers(startSlices));
bindStore(startStore as unknown as AppStore);
