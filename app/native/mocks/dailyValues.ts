/*
 * Holds canned answers for two requests: a yearly series of a portfolio's value beside the money
 * put in, and the records stored for a user. The records share one envelope of type, schema
 * version and data, put together by small builders from the lists of names above them. Family ids
 * tie the investor records to the mocked family, so both mocks speak of the same people.
 * Everything is computed once at load, and whoever imports it gets the same objects.
 */
import {family} from './family';

/** One value a year, whatever span and steps are asked for. */
export const dpvMock = {
  data: [
    {current_value: '5026.1098', net_investment: '5000.0000', trade_date: '2020-03-31'},
    {current_value: '5036.1098', net_investment: '5000.0000', trade_date: '2021-03-31'},
    {current_value: '5016.1098', net_investment: '5000.0000', trade_date: '2022-03-31'},
    {current_value: '5046.1098', net_investment: '5000.0000', trade_date: '2023-03-31'},
  ],
};

/**
 * Each code becomes a key of offering_draft with an empty object of its own, so filling one draft
 * leaves the others empty.
 */
const draftPlans = [
  'crorepati',
  'defence_crore',
  'defence_retire',
  'emergency_fund',
  'child_crorepati',
  'lifestyle_goals',
  'indian_education',
  'financial_freedom',
  'overseas_education',
  'milestone_long_term',
  'milestone_short_term',
  'milestone_ultra_short_term',
];

/**
 * These become the keys of intro_visited, all true but growth_strategy_enabled, which is singled
 * out by name further down. Renaming that entry here alone would turn it to true.
 */
const seenIntros = [
  'seen_wealth_app',
  'wealth_app_intro',
  'us_stocks_enabled',
  'ecas_journey_intro',
  'profile_bottom_bar',
  'stp_with_investment',
  'settings_walkthrough',
  'wealth_app_intro_app',
  'dashboard_investments',
  'invest_tab_walkthrough',
  'portfolio_list_updates',
  'term_insurance_enabled',
  'growth_strategy_enabled',
  'portfolio_audit_enabled',
  'portfolio_list_offering',
  'wealth_app_beta_enabled',
  'asset_allocation_enabled',
  'active_strategies_tooltip',
  'dashboard_more_bottom_bar',
  'dashboard_revamp_feedback',
  'portfolio_detail_invested',
  'wealth_tab_mf_walkthrough',
  'account_statements_enabled',
  'invest_tab_walkthrough_app',
  'portfolio_detail_fund_info',
  'family_settings_walkthrough',
  'track_external_wealth_intro',
  'portfolio_detail_asset_class',
  'switch_to_wealth_walkthrough',
  'wealth_dashboard_walkthrough',
  'wealth_tab_mf_walkthrough_app',
  'portfolio_detail_current_value',
  'portfolio_detail_popup_tooltip',
  'family_settings_walkthrough_app',
  'interlude_v2_dashboard_feedback',
  'ecas_journey_first_details_intro',
  'invest_offering_info_walkthrough',
  'switch_to_wealth_walkthrough_app',
  'wealth_dashboard_walkthrough_app',
  'wealth_tab_dashboard_walkthrough',
  'portfolio_detail_investment_journey',
  'existing_user_relation_capture_modal',
  'invest_offering_accounts_walkthrough',
  'invest_offering_info_walkthrough_app',
  'wealth_tab_dashboard_walkthrough_app',
  'invest_offering_accounts_walkthrough_app',
  'solvane_portfolio_detail_investment_journey',
];

/**
 * Read while this module loads, so family must be complete by then. The holder's id is used twice:
 * for the investor record and for the list of investors with pending actions.
 */
const {holder, spouse} = family;

/**
 * Takes clearBy in milliseconds and stores it as a string of digits. Targets are not part of the
 * result: the holder's record sets its own beside this spread, and the spouse's has none. The
 * holder's targets are not derived from the user's either; liquid is 1,600,000 in one and
 * 1,000,000 in the other.
 */
const investorData = (id: string, merged: string[], clearBy: number) => ({
  merged_plans: [{new_plan_code: 'ala_carte', merged_plans_codes: merged}],
  investor_uuid: id,
  show_merged_plans_popup: {ala_carte: {is_dismissed: true, clear_by_date: String(clearBy)}},
});

/**
 * Both arguments are strings, so the compiler can't notice a swap: the headline comes first, then
 * the explanation.
 */
const recommendation = (text: string, description: string) => ({description, recommendation: text});

/**
 * The Z fixes the time to UTC, so every machine gets 1679639400000. The spouse's popup adds 4000
 * milliseconds and so ends in 404000, four seconds later.
 */
const POPUP_DISMISSED = Date.parse('2023-03-24T06:30:00Z');

/**
 * Every record gets the same schema version, as a string. The data is left loosely typed because
 * each type of record has a shape of its own.
 */
const entry = (type: string, data: Record<string, unknown>) => ({type, schema_version: '1', data});

/** What the service keeps for the user. */
export const userDataMock = [
  entry('instruction_draft', {}),
  entry('signup_data', {version: 'v1'}),
  entry('offering_draft', Object.fromEntries(draftPlans.map(code => [code, {}]))),
  entry('user_properties', {
    age: '1',
    targets: [
      {offering: 'ala_carte', amount: 20_000_000},
      {offering: 'debt', amount: 5_000_000},
      {offering: 'liquid', amount: 1_000_000},
    ],
    is_married: true,
    defence_rank: 'Captain',
    defence_type: 'indian_army',
    have_children: false,
    intro_visited: Object.fromEntries(seenIntros.map(name => [name, name !== 'growth_strategy_enabled'])),
    investor_data: [
      {
        targets: [
          {amount: 2_000_000, offering: 'debt'},
          {amount: 5_000_000, offering: 'ala_carte'},
          {amount: 1_600_000, offering: 'liquid'},
        ],
        ...investorData(holder.id, ['cobaltis', 'core_mf'], POPUP_DISMISSED),
      },
      investorData(spouse.id, ['core_mf'], POPUP_DISMISSED + 4000),
    ],
    client_segment: 'defence',
    portfolio_audit: {
      last_seen_on: '2023-03-20',
      first_seen_on: '2022-09-09',
      last_feedback_on: '2022-11-14',
      last_internal_action_on: '2023-01-18',
    },
    asset_allocation: {
      ability: 'HIGH',
      willingness: 'HIGH',
      recommendations: [
        recommendation(
          'Debt allocation will be decreased to 40%',
          'Your debt mutual funds, fixed deposits and government schemes are accounted for under this.',
        ),
        recommendation(
          'Equity allocation will be decreased to 40%',
          'Your equity mutual funds, Indian stocks and government schemes are accounted for under this.',
        ),
        recommendation(
          'International Equity allocation will be increased to 10%',
          'Your mutual funds and US stocks are accounted for under this.',
        ),
        recommendation(
          'Precious Metals will be increased to 10%',
          'Gold funds will be accounted for under this.',
        ),
      ],
      asset_allocation_code: 'debt',
      investors_with_pending_actions: [holder.id],
    },
    communication_address: {
      city: 'Pune',
      state: 'Maharashtra',
      address: '12 Tulsi Lane\nDeccan Gymkhana',
      pincode: '411004',
    },
    show_absolute_returns: 'xirr',
    portfolio_audit_seen_on: '09Sep22',
    show_net_invested_value: false,
    anniversary_nudge_seen_year: 2022,
  }),
];
