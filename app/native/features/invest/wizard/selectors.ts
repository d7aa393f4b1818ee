import {accountOf, exchangeOf} from '#/domain/members';
import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {getOfferingDetails} from '#/features/portfolio/wealth/plans';
import {getState, type RootState, useAppSelector, useRead} from '#/state/store';
import type {Investor} from './whatNext';

export const formOf = (state: RootState) => state.investMf.newInvestmentInstructionForm;

export const useForm = () => useAppSelector(formOf);
/** The account that invests, and who its orders go through. */
const accountFor = (state: RootState) => {
  const {investorId, productAccountId} = state.investMf.routeParams;
  return accountOf(state, investorId, productAccountId);
};
export const getExchange = (state: RootState) => exchangeOf(accountFor(state));
export const useExchange = () => exchangeOf(useAppSelector(accountFor));

export const useWizardParams = () => useAppSelector(state => state.investMf.routeParams);

/** The plan that the money goes into; null when its code names none. */
export const getPlan = () =>
  getOfferingDetails({offeringCode: getState().investMf.fundType, withStructuredPlan: true});
export const useWizardPlan = () => useRead(getPlan);

const OWN_FUNDS = {managed_by: MANAGED_BY.KOVANTRA, product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS};

export const investorOf = ({user, assetAllocation}: RootState): Investor => ({
  isAdvisory: user.isAdvisory,
  holdsFunds: !!Number(aggregateWealth(OWN_FUNDS).current_value),
  hasStrategy: !!assetAllocation.selectedAssetAllocation,
});

/** For after an `await`: whether the store still holds the investment that it holds now. */
export function guardInvestment() {
  const {id} = getState().investMf.wizard;
  return () => getState().investMf.wizard.id === id;
}
