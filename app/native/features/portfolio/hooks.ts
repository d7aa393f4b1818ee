import {useLoader} from '#/components/overlay/useLoader';
import {isSameData} from '#/domain/utilities';
import {type RootState, useAppSelector, useRead} from '#/state/store';
import {
  aggregateWealth,
  type ExactConstraint,
  type WealthConstraint,
  wealthRows,
} from './wealth/aggregateWealth';
import {getOfferingDetails, getOfferingList, type Kinds, type PlanListOptions} from './wealth/plans';
import {computeWealthData, type WealthData} from './wealth/wealthData';
import {hasOfferings, hasProducts, hasSamePan} from './wealth/wealthStatus';

/** A wealth figure that follows the service's answers. The component is drawn again only when the figure has changed. */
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

const values = {
  sipDetails: (state: RootState) => state.advisoryTab.sipDetails,
  layout: (state: RootState) => state.advisoryTab.layout,
  isLoading: (state: RootState) => state.advisoryTab.isLoading,
  userDetailsResponse: (state: RootState) => state.user.userDetailsResponse,
  meJsonResponse: (state: RootState) => state.user.meJsonResponse,
  allTransactions: (state: RootState) => state.transactions.allTransactions,
  generalLabels: (state: RootState) => state.uds.generalLabels,
  isLayoutRendered: (state: RootState) => state.advisoryTab.isLayoutRendered,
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

/** The family's wealth, summed up; zeros until the portfolio is there. */
export const useWealthData = () => useAppSelector(computeWealthData) ?? NO_WEALTH;

/** Whether the wealth tab, its plans and its products have anything to show. */
export const useWealthStatus = () =>
  useRead((): [isWealthTabEnabled: boolean, hasPlans: boolean, hasProducts: boolean] => {
    const plans = hasOfferings();
    const products = hasProducts();
    return [plans || products || hasSamePan(), plans, products];
  });
