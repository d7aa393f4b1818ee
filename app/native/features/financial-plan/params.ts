/** In a link a flag is a text. */
type Flag = boolean | string;

/**
 * The flags are optional, so code that reads them has to cope with a missing one as well as with
 * text.
 */
type PlannerTabParams = {isNewUser?: Flag; isWealthUpdated?: Flag; isFpCreatedViaContextual?: Flag};

/**
 * React Navigation takes its default route types from this global interface, which is merged with
 * other declarations of it. `undefined` means that a route takes no params.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      financial_planning_summary: undefined;
      /**
       * Can be opened with or without params.
       */
      financial_planning_insurance_survey: {retake?: Flag} | undefined;
      financial_planning_insurance_summary: undefined;
      financial_planning_insurance_recommendation: undefined;
      financial_plan_form: undefined;
      retirement: undefined;
      kids_form: undefined;
      two_kids: undefined;
      one_kid: undefined;
      kids_college: undefined;
      income_after_tax: undefined;
      spouse_income_choice: undefined;
      spouse_income: undefined;
      other_annual_income: undefined;
      monthly_spends: undefined;
      onetime_expense: undefined;
      emi: undefined;
      monthly_sip: undefined;
      mutual_fund_portfolio: undefined;
      stock_portfolio: undefined;
      other_provident_funds: undefined;
      fixed_deposit: undefined;
      real_estate_form: undefined;
      bank_balance: undefined;
      financial_planner_tab: PlannerTabParams | undefined;
    }
  }
}
