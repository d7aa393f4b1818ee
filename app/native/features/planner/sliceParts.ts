import type {PayloadAction} from '@reduxjs/toolkit';
import type {HttpOptions} from '#/services/client';
import {createRequestThunk} from '#/services/requestThunk';
import type {Awaited} from '#/services/wantedAnswers';
import {getFinancialPlanningDetails} from './api';
import type {PortfolioEntry, PossibilityRequest} from './records';

/** The wizard's slice and the child plan's share this name, so that the actions that both have reach both. */
export const GOAL_SLICES = 'goal';

export type SharedState = {
  isLoading: boolean;
  /** The answer to a request from before `invalidate` is another goal's, and is dropped. */
  awaited: Awaited;
  /** The code of the plan that was created. */
  offeringCode: string | null;
  /** What the plan holds already, which a replan counts in. */
  currentExistingPortfolioWealth: PortfolioEntry[];
};

export const sharedState: SharedState = {
  isLoading: false,
  awaited: {},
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

/** Updates `isLoading` after each request and answer. */
export function noteLoading(state: SharedState) {
  state.isLoading = Object.keys(state.awaited).length > 0;
}

/** A store action that asks the planning service. */
export const createPlanningThunk = (type: string, options?: HttpOptions) =>
  createRequestThunk(type, async (request: PossibilityRequest) => ({
    response: await getFinancialPlanningDetails(request, options),
  }));
