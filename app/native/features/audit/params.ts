import type {Params} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      audit_investor_selection: undefined;
      audit_fund_type_selection: Params<'selectedInvestorId'>;
      audit_recommended_exit: undefined;
      audit_customise_recommendation: undefined;
      audit_reinvest_recommendation: undefined;
      audit_health_report: Params<'shouldRefresh'>;
      audit_summary: undefined;
      audit_internal_order: undefined;
      audit_external_order: undefined;
      audit_success: Params<'internal' | 'memberId'>;
      audit_feedback: undefined;
      audit_entry: Params<'shouldRefresh'>;
      audit_ineligible: undefined;
      audit_unavailable: undefined;
      audit_confirm_bank_details: undefined;
    }
  }
}
