import type {FundEntry} from '#/domain/instructionForm';
import {MF_INVESTMENT_STEPS} from '#/domain/investConstants';
import {accountOf, exchangeOf} from '#/domain/members';
import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {getOfferingDetails} from '#/features/portfolio/wealth/plans';
import {getState, type RootState, useAppSelector, useRead} from '#/state/store';
import {getUserOrder} from '../instructionForm';
import type {InvestMfState} from '../investMfSlice';
import {type Investor, isModification} from './whatNext';

export const formOf = (state: RootState) => state.investMf.newInvestmentInstructionForm;

export const useForm = () => useAppSelector(formOf);
const isSame = (one: FundEntry[], other: FundEntry[]) =>
  one.length === other.length &&
  one.every(fund => other.some(({id, amount}) => id === fund.id && amount === fund.amount));

/**
 * Whether the funds are the investor's own choice, and no longer the recommended ones or those of the running SIP. On the
 * step where they are changed this looks at the selection, elsewhere at what is invested in.
 */
export function hasOwnSelection({
  newInvestmentInstructionForm: form,
  investStep,
  routeParams,
}: InvestMfState) {
  if (!form) return false;
  const {customFundSelection, funds, instructionForm, recommendedFundSplit} = form;
  const isRunning = isModification(routeParams) && !recommendedFundSplit.length;
  const isChanging = investStep === MF_INVESTMENT_STEPS.CUSTOMISE_FUNDS;
  return !isSame(
    isChanging ? customFundSelection : funds,
    isRunning ? getUserOrder(instructionForm) : recommendedFundSplit,
  );
}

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

export const investorOf = ({user, investMf}: RootState): Investor => ({
  isAdvisory: user.isAdvisory,
  holdsFunds: !!Number(aggregateWealth(OWN_FUNDS).current_value),
  hasStrategy: !!investMf.wizard.strategy,
});

/** Taken before an `await`: tells afterwards whether the store still holds the same investment. */
export function guardInvestment() {
  const {id} = getState().investMf.wizard;
  return () => getState().investMf.wizard.id === id;
}
