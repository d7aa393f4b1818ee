import {INVEST_FLOWS} from '#/domain/investConstants';
import {isSet} from '#/state/linkTexts';

/** The advised portfolio. */
export const INVEST_GUIDED_PATH = 'guided_path';
/** The investor picks among the recommended funds. */
export const INVEST_KV_RECOMMENDED_PATH = 'kovantra_recommendation_path';
/** The investor picks among all funds. */
export const INVEST_DIY_PATH = 'invest-diy-path';
export const INVEST_DIY_CTA = 'invest-diy-cta';

/** What is known so far of an investment that somebody is about to begin. The screens to come take more besides. */
export type InvestParams = {
  flow?: string;
  title?: string;
  offeringCode?: string;
  offeringTemplate?: string;
  /** The investor picks the funds. From a link it is a text. */
  isInvestDIY?: boolean | string;
  investorId?: string;
  productAccountId?: string;
  from?: string;
  source?: string;
  [further: string]: unknown;
};

/** The screen that asks for the first thing missing: the plan, then the investor; with both, investing itself. */
export function getNextRoutes(params: InvestParams | undefined, flow: string | undefined) {
  const {from, offeringCode, offeringTemplate, investorId, productAccountId} = params ?? {};
  const isInvestDIY = isSet(params?.isInvestDIY);
  if (flow !== INVEST_FLOWS.INVEST) return 'home_tab';
  if (from === INVEST_FLOWS.INVESTMENT_SUMMARY) return 'instrument_summary';
  if (!isInvestDIY && !(offeringCode && offeringTemplate)) return 'offering_list';
  if (!investorId || !productAccountId) return 'select_product_account';
  return isInvestDIY ? 'add_fund' : 'invest_mf';
}
