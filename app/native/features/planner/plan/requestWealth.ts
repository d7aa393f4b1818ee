/*
 * Turns holdings into the entries of a planning request's `current_portfolio`, and changes that
 * list in a finished request. The entries come from the assistant's figures if it gave a list;
 * otherwise from the declared answers, with the tracked wealth before them unless only external
 * wealth is asked for. One helper builds each entry and rounds its amount. The two functions at
 * the end return a new request and leave the given one as it was.
 */
import {numberIn} from '#/domain/amounts';
import {formatDate} from '#/domain/dates';
import {INSTRUMENT_PRODUCT_GROUP as TRACKED} from '#/features/portfolio/wealth/aggregationKeys';
import {
  BONDS_DEBENTURES_ROI,
  NON_TRACKED_INSTRUMENT_PRODUCT_GROUP as DECLARED,
  FD_ROI,
  OUTSIDE_KOVANTRA_ROI,
  PMS_ROI,
  PROVIDENT_FUNDS_ROI,
  REAL_ESTATE,
  SAVINGS_ROI,
  STOCKS_ROI,
} from '../constants';
import {AssetAllocationReturnRates} from '../liveRates';
import type {Answer, PlanAnswers, PortfolioEntry, PossibilityRequest} from '../records';
import {getTrackedValue} from './savings';

/** An amount as the assistant tells it, with its growth in percent. */
export type AssistantAmount = {amount: Answer; growth_rate: Answer; lockin_date?: string | null};

export type WealthOptions = {
  isOnlyExternalWealth?: boolean;
  aiData?: {current_wealth?: (AssistantAmount & {instrument_type: string})[]};
};

/**
 * A lock date that `formatDate` makes nothing of is dropped, so the entry counts as free.
 */
export const lockOf = ({lockin_date}: AssistantAmount) =>
  lockin_date && formatDate(lockin_date) ? lockin_date : null;

/**
 * The rounding matters later: `removeRealEstateWealth` finds a property by comparing with its
 * value rounded the same way.
 */
const entry = (
  type: string,
  amount: Answer | undefined,
  return_rate: number,
  locked_till: string | null = null,
): PortfolioEntry => ({amount: Math.round(numberIn(amount)), return_rate, type, locked_till, on_date: null});

/**
 * Runs on rounded amounts, so 0.4 has become 0 by now and is left out.
 */
const isHeld = ({amount}: PortfolioEntry) => amount > 0;

const tracked = (group: string, rate: number, lockedTill?: string) =>
  entry(group, getTrackedValue(group), rate, lockedTill);

/** All that the app tracks of the family, here and elsewhere. */
export const getInternalKovantraWealth = (retirementDate: string) =>
  [
    tracked(TRACKED.MUTUAL_FUNDS, AssetAllocationReturnRates.KOVANTRA_MF_ROI),
    tracked(TRACKED.BANK_ACCOUNTS, FD_ROI),
    tracked(TRACKED.STOCKS, STOCKS_ROI),
    tracked(TRACKED.GOVERNMENT_SAVINGS, PROVIDENT_FUNDS_ROI, retirementDate),
    tracked(TRACKED.REAL_ESTATE, REAL_ESTATE, retirementDate),
    tracked(TRACKED.PMS, PMS_ROI, retirementDate),
    tracked(TRACKED.BONDS_AND_DEBENTURES, BONDS_DEBENTURES_ROI, retirementDate),
  ].filter(isHeld);

/**
 * Provident funds and property are locked until retirement; the other four stay free for
 * `reduceTheWealth`.
 */
const getExternalWealthFromFormData = (answers: PlanAnswers, retirementDate: string) =>
  [
    entry(DECLARED.NON_TRACKED_BANK_SAVINGS_ACCOUNTS, answers.bankSavings, SAVINGS_ROI),
    entry(DECLARED.NON_TRACKED_BANK_ACCOUNTS, answers.externalFixedDeposits, FD_ROI),
    entry(DECLARED.NON_TRACKED_STOCKS, answers.externalStock, STOCKS_ROI),
    entry(DECLARED.NON_TRACKED_MUTUAL_FUNDS, answers.externalMutualFund, OUTSIDE_KOVANTRA_ROI),
    entry(
      DECLARED.NON_TRACKED_GOVERNMENT_SAVINGS,
      answers.externalOtherProvidentFunds,
      PROVIDENT_FUNDS_ROI,
      retirementDate,
    ),
    entry(DECLARED.NON_TRACKED_REAL_ESTATE, answers.externalRealEstate, REAL_ESTATE, retirementDate),
  ].filter(isHeld);

export function constructCurrentPortfolio(
  answers: PlanAnswers,
  retirementDate: string,
  {isOnlyExternalWealth, aiData}: WealthOptions,
) {
  // An empty list counts too and gives an empty portfolio. Growth comes in percent, so 12 becomes
  // 0.12. Entries of 0 are kept here.
  if (Array.isArray(aiData?.current_wealth))
    return aiData.current_wealth.map(item =>
      entry(item.instrument_type, item.amount, numberIn(item.growth_rate) / 100, lockOf(item)),
    );
  const declared = getExternalWealthFromFormData(answers, retirementDate);
  return isOnlyExternalWealth ? declared : [...getInternalKovantraWealth(retirementDate), ...declared];
}

/** The request without the property of that value. */
export const removeRealEstateWealth = (request: PossibilityRequest, value: number): PossibilityRequest => ({
  ...request,
  current_portfolio: request.current_portfolio.filter(
    ({return_rate, amount}) => return_rate !== REAL_ESTATE || amount !== Math.round(value),
  ),
});

/** The request after a withdrawal today, which takes first from what earns least and never from what is locked. */
export function reduceTheWealth(request: PossibilityRequest, withdrawal: number): PossibilityRequest {
  const isFree = ({locked_till}: PortfolioEntry) => (locked_till ?? null) === null;
  // A negative withdrawal counts as 0; otherwise `taken` would be negative and the amounts would
  // grow.
  let left = Math.max(0, withdrawal);
  // `filter` makes a new array, so sorting doesn't reorder the request's own. The sort has to
  // precede the map because `left` is carried from entry to entry: 150 withdrawn from 200 at 7%
  // and 100 at 3% empties the second and leaves 150 of the first.
  const reduced = request.current_portfolio
    .filter(isFree)
    .sort((one, other) => one.return_rate - other.return_rate)
    .map(held => {
      const taken = Math.min(held.amount, left);
      left -= taken;
      return {...held, amount: held.amount - taken};
    });
  // Emptied entries stay in the list with amount 0, and the locked ones move behind the free ones.
  return {
    ...request,
    current_portfolio: [...reduced, ...request.current_portfolio.filter(held => !isFree(held))],
  };
}
