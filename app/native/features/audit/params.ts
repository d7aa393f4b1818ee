/** A link passes it as a text. */
type Flag = boolean | 'true' | 'false';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      audit_investor_selection: undefined;
      audit_fund_type_selection: {selectedInvestorId: string};
      audit_recommended_exit: undefined;
      audit_customise_recommendation: undefined;
      audit_reinvest_recommendation: undefined;
      audit_health_report: {shouldRefresh?: Flag} | undefined;
      audit_summary: undefined;
      audit_internal_order: undefined;
      audit_external_order: undefined;
      audit_success: {internal: Flag; memberId: string};
      audit_feedback: undefined;
      audit_entry: {shouldRefresh?: Flag} | undefined;
      audit_ineligible: undefined;
      audit_unavailable: undefined;
      audit_confirm_bank_details: undefined;
    }
  }
}
