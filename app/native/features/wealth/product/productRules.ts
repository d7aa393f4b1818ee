import {INVEST_FLOWS, ONETIME, RECOMMENDED_PREFILL} from '#/domain/investConstants';
import type {InvestParams} from '#/features/offerings/nextRoutes';
import {isPPG} from '#/features/offerings/principalProtection';
import {MUTUAL_FUND_TYPE} from '#/features/portfolio/wealth/aggregationKeys';
import {investmentOrUpdateNotSupportedProductGroups} from '#/features/portfolio/wealth/holdings';
import type {RouteName} from '#/state/routes';
import {isInsurance, isLoan} from '../holdings/rows';

/** A product group of the whole family, or of a plan, a member or a PAN. */
export type ProductView = {
  product_group: string;
  offering?: string;
  member_id?: string;
  member_group_id?: string;
};

export type FundTab = (typeof MUTUAL_FUND_TYPE)[keyof typeof MUTUAL_FUND_TYPE];
type Split = {kovantraInvestment: number; externalInvestment: number};

const {KOVANTRA, EXTERNAL} = MUTUAL_FUND_TYPE;

export function describeProduct(group: string, label: string) {
  if (isLoan(group)) return `One view of your family's ${label}s.`;
  if (isInsurance(group)) return 'One view of your family’s insurance policies.';
  return `Your family wealth in ${label}.`;
}

/** Chooses the tab. An empty tab is only shown on home, where the tabs can always be switched. */
export function settleTab(
  tab: FundTab,
  {kovantraInvestment, externalInvestment}: Split,
  isEmbedded: boolean,
): FundTab {
  if (!kovantraInvestment) return externalInvestment ? EXTERNAL : KOVANTRA;
  return externalInvestment || isEmbedded ? tab : KOVANTRA;
}

const ADD_ROUTES = new Map<string, RouteName>([
  ['GOVERNMENT_SAVINGS', 'select_govt_scheme'],
  ['RETIREMENT_SAVINGS', 'select_govt_scheme'],
  ['PENSION_FUNDS', 'select_govt_scheme'],
  ['BANK_ACCOUNTS', 'fixed_deposit_form'],
  ['REAL_ESTATE', 'real_estate'],
  ['LIFE_INSURANCE', 'life_insurance'],
  ['PF_LINKED_INSURANCE', 'epf_linked_insurance'],
  ['STOCKS', 'add_stocks'],
]);

/** The route for adding another holding of this group; undefined if there is no form for it. */
export function addRouteOf(group: string, hasAggregator: boolean): RouteName | undefined {
  if (investmentOrUpdateNotSupportedProductGroups.includes(group)) return undefined;
  if (isLoan(group)) return 'liability';
  if (group === 'BANK_ACCOUNTS' && hasAggregator) return 'select_bank_accounts';
  return ADD_ROUTES.get(group);
}

/** Parameters for investing more, in a plan if one is being shown. */
export const investMoreParams = (offeringCode?: string, offeringTemplate?: string): InvestParams => ({
  flow: INVEST_FLOWS.INVEST,
  recommended: RECOMMENDED_PREFILL,
  ...(offeringCode && {offeringCode, offeringTemplate}),
  ...(isPPG(offeringCode) && {instructionType: ONETIME, investSkipRecommendationScreen: true}),
});
