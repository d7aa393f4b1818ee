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

/** Drops answers to requests of the person before. */
const dropLateAnswers: Middleware = () => {
  const running = new Set<string>();
  const abandoned = new Set<string>();
  return next => action => {
    if (changePerson.match(action)) {
      for (const id of running) abandoned.add(id);
      running.clear();
    }
    const {requestId, requestStatus} = (action as {meta?: Record<string, string>}).meta ?? {};
    if (requestId && requestStatus === 'pending') running.add(requestId);
    else if (requestId) {
      running.delete(requestId);
      if (abandoned.delete(requestId)) return action;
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
