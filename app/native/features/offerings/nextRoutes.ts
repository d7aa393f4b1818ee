import {INVEST} from '#/domain/accountConstants';

/** What is known so far of an investment that somebody is about to begin. The screens to come take more besides. */
export type InvestParams = {
  flow?: string;
  title?: string;
  offeringCode?: string;
  offeringTemplate?: string;
  /** The investor picks the funds. */
  isInvestDIY?: boolean;
  investorId?: string;
  productAccountId?: string;
  from?: string;
  [further: string]: unknown;
};

/** The screen that asks for the first thing missing: the plan, then the investor; with both, investing itself. */
export function getNextRoutes(params: InvestParams | undefined, flow: string) {
  const {from, isInvestDIY, offeringCode, offeringTemplate, investorId, productAccountId} = params ?? {};
  if (flow !== INVEST) return 'home_tab';
  if (from === 'investment_summary') return 'instrument_summary';
  if (!isInvestDIY && !(offeringCode && offeringTemplate)) return 'offering_list';
  if (!investorId || !productAccountId) return 'select_product_account';
  return isInvestDIY ? 'add_fund' : 'invest_mf';
}
