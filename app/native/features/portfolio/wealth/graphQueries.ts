import {
  ASSET_CLASS,
  ASSET_CLASS_PRODUCT_GROUP,
  ASSET_CLASS_PRODUCT_GROUP_MANAGED_BY,
  ASSET_CLASS_SUB_ASSET_CLASS_PRODUCT_GROUP,
  INSTRUMENT_MANAGED_BY,
  INSTRUMENT_OFFERING_MANAGED_BY,
  MANAGEDBY,
  MEMBER_ASSET_CLASS,
  MEMBER_ASSET_CLASS_PRODUCT_GROUP_MANAGED_BY,
  MEMBER_GROUP_ASSET_CLASS_PRODUCT_GROUP_MANAGED_BY,
  MEMBER_GROUP_INSTRUMENT_MANAGED_BY,
  MEMBER_GROUP_PRODUCT_GROUP_MANAGED_BY,
  MEMBER_INSTRUMENT_MANAGED_BY,
  MEMBER_INSTRUMENT_OFFERING_MANAGED_BY,
  MEMBER_OFFERING,
  MEMBER_OFFERING_PRODUCT_GROUP,
  MEMBER_OFFERING_PRODUCT_GROUP_MANAGED_BY,
  MEMBER_PRODUCT_GROUP,
  MEMBER_PRODUCT_GROUP_MANAGED_BY,
  MEMBER_PRODUCT_GROUP_SOURCE,
  MEMBER_PRODUCT_SOURCE,
  MEMBERS,
  OFFERING_ASSET_CLASS,
  OFFERING_PRODUCT_GROUP,
  OFFERING_PRODUCT_GROUP_MANAGED_BY,
  OFFERINGS,
  PRODUCT_GROUP_MANAGED_BY,
  PRODUCT_GROUP_SOURCE,
  PRODUCT_GROUPS,
  PRODUCT_SOURCE,
  USER,
} from './aggregationKeys';

const VALUE = 'absolute_returns cost_value current_value';
const GAINS = 'realised_gain_loss record_date unrealised_gain_loss';
const RETURNS =
  'realised_absolute_returns realised_cost_value realised_gain_loss realised_total_value record_date total_absolute_returns total_cost_value total_gain_loss unrealised_gain_loss xirr';
const INSTRUMENT = `${VALUE} product_group ${GAINS} xirr managed_by instrument_name issuer_id issuer_name asset_class sub_asset_class`;

/** The answer lists the groupings in this order, which decides between two that fit a figure equally well. */
const INVESTMENTS = {
  [MEMBER_OFFERING_PRODUCT_GROUP]: `${VALUE} member_id offering product_group ${RETURNS}`,
  [MEMBER_OFFERING]: `${VALUE} member_id offering ${GAINS}`,
  [MEMBER_PRODUCT_GROUP]: `${VALUE} member_id product_group ${RETURNS}`,
  [MEMBERS]: `${VALUE} member_id ${GAINS}`,
  [OFFERINGS]: `${VALUE} offering ${GAINS}`,
  [PRODUCT_GROUPS]: `${VALUE} product_group ${RETURNS}`,
  [USER]: `${VALUE} ${GAINS} liquidity {liquid_value non_liquid_value} liquidity_v2 {liquid semi_liquid locked_in}`,
  [MANAGEDBY]: `${VALUE} managed_by ${GAINS}`,
  [MEMBER_OFFERING_PRODUCT_GROUP_MANAGED_BY]: `${VALUE} managed_by member_id offering product_group ${RETURNS}`,
  [MEMBER_PRODUCT_GROUP_MANAGED_BY]: `${VALUE} managed_by member_id product_group ${RETURNS}`,
  [MEMBER_GROUP_PRODUCT_GROUP_MANAGED_BY]: `${VALUE} managed_by member_group_id product_group ${RETURNS}`,
  [ASSET_CLASS_PRODUCT_GROUP_MANAGED_BY]: `${VALUE} managed_by asset_class product_group record_date xirr`,
  [ASSET_CLASS_PRODUCT_GROUP]: 'current_value product_group asset_class',
  [ASSET_CLASS_SUB_ASSET_CLASS_PRODUCT_GROUP]: 'current_value product_group asset_class sub_asset_class',
  [MEMBER_ASSET_CLASS_PRODUCT_GROUP_MANAGED_BY]: `member_id ${VALUE} managed_by asset_class product_group record_date xirr`,
  [MEMBER_GROUP_ASSET_CLASS_PRODUCT_GROUP_MANAGED_BY]: `member_group_id ${VALUE} managed_by asset_class product_group record_date xirr`,
  [OFFERING_PRODUCT_GROUP]: `${VALUE} offering product_group ${RETURNS}`,
  [ASSET_CLASS]: `absolute_returns asset_class cost_value current_value ${GAINS}`,
  [OFFERING_ASSET_CLASS]: `absolute_returns asset_class cost_value current_value offering ${GAINS}`,
  [MEMBER_ASSET_CLASS]: `absolute_returns asset_class cost_value current_value member_id ${GAINS}`,
  [PRODUCT_GROUP_MANAGED_BY]: `${VALUE} managed_by product_group ${RETURNS}`,
  [OFFERING_PRODUCT_GROUP_MANAGED_BY]: `${VALUE} managed_by offering product_group ${RETURNS}`,
  [INSTRUMENT_MANAGED_BY]: `instrument_id ${INSTRUMENT}`,
  [MEMBER_INSTRUMENT_OFFERING_MANAGED_BY]: `instrument_id member_id offering ${INSTRUMENT}`,
  [INSTRUMENT_OFFERING_MANAGED_BY]: `instrument_id offering ${INSTRUMENT}`,
  [MEMBER_INSTRUMENT_MANAGED_BY]: `instrument_id member_id ${INSTRUMENT}`,
  [MEMBER_GROUP_INSTRUMENT_MANAGED_BY]: `instrument_id member_group_id ${INSTRUMENT}`,
};

const INSURANCE = {
  [MEMBER_PRODUCT_GROUP_SOURCE]:
    'units cover_amount source product_group annual_premium record_date members_insured member_id',
  [MEMBER_PRODUCT_SOURCE]:
    'member_id record_date annual_premium cover_amount members_insured product source units',
  [PRODUCT_GROUP_SOURCE]:
    'annual_premium cover_amount members_insured product_group record_date source units',
  [PRODUCT_SOURCE]: 'annual_premium cover_amount members_insured product record_date source units',
};

const LIABILITIES = {
  [MEMBER_PRODUCT_GROUP_SOURCE]:
    'disbursed_amount member_id monthly_emi_amount outstanding_amount product_group record_date source',
  [MEMBER_PRODUCT_SOURCE]:
    'disbursed_amount member_id monthly_emi_amount outstanding_amount product record_date source',
  [PRODUCT_GROUP_SOURCE]:
    'disbursed_amount monthly_emi_amount outstanding_amount product_group record_date source',
  [PRODUCT_SOURCE]: 'disbursed_amount monthly_emi_amount outstanding_amount product record_date source',
};

const POLICY = `annotations {
    __typename
    ... on InsurancePolicyAnnotation {
      ... on LifeInsuranceAnnotation {
        premium_completion_date premium_tenure premium_till_maturity recommended_coverage
        recommended_riders {is_covered rider}
      }
    }
  }
  aggregate_type cover_amount instrument_account_number instrument_id instrument_name insured_members insurer_name
  managed_by maturity_date member_id policy_id premium_amount premium_frequency premium_payment_date product
  product_account_id product_group record_date source start_date user_id`;

const HOLDING = `annotations {
    __typename
    ... on FixedDepositAnnotation {interest_rate maturity_date maturity_amount compounding_period}
    ... on NpsAnnotation {asset_allocation {cost_value asset_class_name current_value}}
    ... on NSCAnnotation {interest_rate maturity_date}
    ... on MutualFundAnnotation {fund_id}
  }
  asset_class cost_value current_value instrument_account_number instrument_id instrument_name instrument_start_date
  investment issuer_id issuer_name long_term_holding_amount managed_by member_id net_investment offering product
  product_account_id product_group realised_gain_loss unit_current_value record_date sebi_asset_class
  short_term_holding_amount source source_id sub_asset_class units unrealised_gain_loss xirr total_gain_loss`;

const LOAN = `disbursed_amount emi_amount emi_frequency end_date interest_rate managed_by member_id name
  outstanding_amount product product_group record_date record_id source start_date user_id`;

const groupings = (fields: Record<string, string>) =>
  Object.entries(fields)
    .map(([grouping, selection]) => `${grouping} {${selection}}`)
    .join('\n');

const userQuery = (leadId: string, selection: string) =>
  `query {user(lead_id: ${JSON.stringify(leadId)}) {${selection}}}`;

export const getAggregatorQuery = (leadId: string) =>
  userQuery(
    leadId,
    `version user_id name lead_id financial {
  investments {${groupings(INVESTMENTS)}}
  insurance {${groupings(INSURANCE)}}
  liabilities {${groupings(LIABILITIES)}}
}`,
  );

export const getDetailedFinancesQuery = (leadId: string) =>
  userQuery(
    leadId,
    `version user_id name lead_id financial {
  insurance {insurance_policies {${POLICY}}}
  investments {instrument_account_holdings {${HOLDING}}}
  liabilities {liability_accounts {${LOAN}}}
}`,
  );

export const getVersionQuery = (leadId: string) => userQuery(leadId, 'version lead_id');
