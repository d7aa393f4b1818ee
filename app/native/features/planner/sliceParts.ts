import type {PayloadAction} from '@reduxjs/toolkit';
import type {HttpOptions} from '#/services/client';
import {createRequestThunk} from '#/services/requestThunk';
import {getFinancialPlanningDetails} from './api';
import type {PortfolioEntry, PossibilityRequest} from './records';

/** The wizard's slice and the child plan's share this name, so that the actions that both have reach both. */
export const GOAL_SLICES = 'goal';

export type SharedState = {
  isLoading: boolean;
  /** The requests under way. The answer to one from before `invalidate` is another goal's, and is dropped. */
  awaitedRequests: string[];
  /** Of the plan that was created. */
  offeringCode: string | null;
  /** What the plan holds already, which a replan counts in. */
  currentExistingPortfolioWealth: PortfolioEntry[];
};

export const sharedState: SharedState = {
  isLoading: false,
  awaitedRequests: [],
  offeringCode: null,
  currentExistingPortfolioWealth: [],
};

export const sharedReducers = {
  setIsWaiting(state: SharedState, {payload}: PayloadAction<boolean>) {
    state.isLoading = payload;
  },
  setCurrentExistingPortfolioWealth(state: SharedState, {payload}: PayloadAction<PortfolioEntry[]>) {
    state.currentExistingPortfolioWealth = payload;
  },
};

type Request = {meta: {requestId: string}};

export function awaits(state: SharedState, {meta}: Request) {
  state.awaitedRequests.push(meta.requestId);
  state.isLoading = true;
}

/** Whether this answer is awaited; it then no longer is. */
export function arrives(state: SharedState, {meta}: Request) {
  if (!state.awaitedRequests.includes(meta.requestId)) return false;
  state.awaitedRequests = state.awaitedRequests.filter(id => id !== meta.requestId);
  state.isLoading = state.awaitedRequests.length > 0;
  return true;
}

/** A store action that asks the planning service. */
export const createPlanningThunk = (type: string, options?: HttpOptions) =>
  createRequestThunk(type, async (request: PossibilityRequest) => ({
    response: await getFinancialPlanningDetails(request, options),
  }));
