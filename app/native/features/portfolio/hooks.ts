import {createSelector} from '@reduxjs/toolkit';
import {useLoader} from '#/components/overlay/useLoader';
import {isSameData} from '#/domain/utilities';
import {type RootState, useAppSelector, useRead} from '#/state/store';
import {
  aggregateWealth,
  type ExactConstraint,
  type WealthAggregate,
  type WealthConstraint,
  wealthRows,
} from './wealth/aggregateWealth';
import {getOfferingDetails, getOfferingList, type Kinds, type PlanListOptions} from './wealth/plans';
import {hasOfferings, hasProducts, hasSamePan} from './wealth/wealthStatus';

/** A wealth figure that follows the service's answers; one that leaves it as it was draws nothing anew. */
export const useWealth = (constraint?: ExactConstraint) =>
  useAppSelector(() => aggregateWealth(constraint), isSameData);

export const useWealthRows = (constraint: WealthConstraint) =>
  useAppSelector(() => wealthRows(constraint), isSameData);

/** The investor's plans, in the order of their templates. */
export const usePlanList = (options?: PlanListOptions) =>
  useAppSelector(state => getOfferingList({...options, state}));

/** The investor's plan of this code, else its template, else null. */
export const usePlan = (offeringCode: string | undefined, kinds?: Kinds) =>
  useRead(() => (offeringCode ? getOfferingDetails({...kinds, offeringCode}) : null));

type Figure = Pick<WealthAggregate, 'current_value'> & Partial<WealthAggregate>;

type WealthData = {
  /** The whole family's. */
  wealth: Figure;
  /** Mutual funds held through Kovantra. */
  internalMF: Figure;
  allInternalWealth: number;
  allExternalWealth: number;
  wealthState: string;
  allMfWealth: Figure;
};

type AdvisoryTab = {
  sipDetails: unknown;
  layout: {user_persona: string; widgets: unknown[]};
  isLoading: boolean;
  isLayoutRendered: boolean;
  wealthData?: {[Field in keyof WealthData]?: WealthData[Field] | null} | null;
};

const advisoryTab = (state: RootState) => state.advisoryTab as AdvisoryTab;

const values = {
  sipDetails: (state: RootState) => advisoryTab(state).sipDetails,
  layout: (state: RootState) => advisoryTab(state).layout,
  isLoading: (state: RootState) => advisoryTab(state).isLoading,
  userDetailsResponse: (state: RootState) => state.user.userDetailsResponse,
  meJsonResponse: (state: RootState) => state.user.meJsonResponse,
  allTransactions: (state: RootState) => state.transactions.allTransactions,
  generalLabels: (state: RootState) => state.uds.generalLabels,
  isLayoutRendered: (state: RootState) => advisoryTab(state).isLayoutRendered,
};

const selectorOf = <Name extends keyof typeof values>(name: Name): (typeof values)[Name] => {
  if (!Object.hasOwn(values, name)) throw new Error(`Unknown data request: ${name}`);
  return values[name];
};

/** A value that several features share. The loader shows while the advisory tab loads. */
export const useStoreData = <Name extends keyof typeof values>(name: Name) => {
  const select = selectorOf(name) as (state: RootState) => ReturnType<(typeof values)[Name]>;
  useLoader(useAppSelector(values.isLoading));
  return useAppSelector(select);
};

const ZERO = {current_value: 0};
const NO_WEALTH: WealthData = {
  wealth: ZERO,
  internalMF: ZERO,
  allInternalWealth: 0,
  allExternalWealth: 0,
  wealthState: 'zeroState',
  allMfWealth: ZERO,
};

const selectWealthData = createSelector(
  (state: RootState) => advisoryTab(state).wealthData,
  (data): WealthData =>
    data
      ? {
          wealth: data.wealth ?? ZERO,
          internalMF: data.internalMF ?? ZERO,
          allInternalWealth: data.allInternalWealth ?? 0,
          allExternalWealth: data.allExternalWealth ?? 0,
          wealthState: data.wealthState || NO_WEALTH.wealthState,
          allMfWealth: data.allMfWealth ?? ZERO,
        }
      : NO_WEALTH,
);

/** The family's wealth as the advisory tab has summed it up. */
export const useWealthData = () => useAppSelector(selectWealthData);

/** Whether the wealth tab, its plans and its products have anything to show. */
export const useWealthStatus = () =>
  useRead((): [isWealthTabEnabled: boolean, hasPlans: boolean, hasProducts: boolean] => {
    const plans = hasOfferings();
    const products = hasProducts();
    return [plans || products || hasSamePan(), plans, products];
  });
