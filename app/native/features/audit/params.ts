import type {UnbuiltParams} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      audit_investor_selection: undefined;
      audit_fund_type_selection: UnbuiltParams<'selectedInvestorId'>;
      audit_recommended_exit: undefined;
      audit_customise_recommendation: undefined;
      audit_reinvest_recommendation: undefined;
      audit_health_report: UnbuiltParams<'shouldRefresh'>;
      audit_summary: undefined;
      audit_internal_order: undefined;
      audit_external_order: undefined;
      audit_success: UnbuiltParams<'internal' | 'memberId'>;
      audit_feedback: undefined;
      audit_entry: UnbuiltParams<'shouldRefresh'>;
      audit_ineligible: undefined;
      audit_unavailable: undefined;
      audit_confirm_bank_details: undefined;
    }
  }
}
