import {header} from '#/components/header';
import {screen} from '#/components/screen';
import {profiled} from '#/platform/vendors/crashReports';
import type {StackNavigator} from '#/state/routes';
import {auditEvents} from './events';
import {getFeedbackType} from './feedback';

const InvestorSelection = screen(() =>
  import('./screens/InvestorSelection').then(m => profiled(m.InvestorSelection)),
);
const ChooseFundType = screen(() => import('./screens/ChooseFundType').then(m => profiled(m.ChooseFundType)));
const RecommendedExit = screen(() =>
  import('./screens/RecommendedExit').then(m => profiled(m.RecommendedExit)),
);
const CustomiseExitRecommendation = screen(() =>
  import('./screens/CustomiseExitRecommendation').then(m => profiled(m.CustomiseExitRecommendation)),
);
const ReinvestRecommendation = screen(() =>
  import('./screens/ReinvestRecommendation').then(m => profiled(m.ReinvestRecommendation)),
);
const HealthReport = screen(() => import('./screens/HealthReport').then(m => profiled(m.HealthReport)));
const AuditSummary = screen(() => import('./screens/AuditSummary').then(m => profiled(m.AuditSummary)));
const InternalAuditOrderPlacement = screen(() =>
  import('./screens/InternalAuditOrderPlacement').then(m => profiled(m.InternalAuditOrderPlacement)),
);
const ExternalAuditOrderPlacement = screen(() =>
  import('./screens/ExternalAuditOrderPlacement').then(m => profiled(m.ExternalAuditOrderPlacement)),
);
const AuditTransactionStatus = screen(() =>
  import('./screens/AuditTransactionStatus').then(m => profiled(m.AuditTransactionStatus)),
);
const AuditFeedback = screen(() => import('./screens/AuditFeedback').then(m => profiled(m.AuditFeedback)));
const PortfolioAuditEntry = screen(() =>
  import('./screens/PortfolioAuditEntry').then(m => profiled(m.PortfolioAuditEntry)),
);
const IneligibleAudit = screen(() =>
  import('./screens/IneligibleAudit').then(m => profiled(m.IneligibleAudit)),
);
const UnavailableAudit = screen(() =>
  import('./screens/UnavailableAudit').then(m => profiled(m.UnavailableAudit)),
);
const ConfirmBankDetails = screen(() =>
  import('./screens/ConfirmBankDetails').then(m => profiled(m.ConfirmBankDetails)),
);

export const getPortfolioAuditRoutes = (Stack: StackNavigator) => (
  <>
    <Stack.Screen
      name="audit_investor_selection"
      component={InvestorSelection}
      options={header({right: 'help'})}
    />
    <Stack.Screen
      name="audit_fund_type_selection"
      component={ChooseFundType}
      options={header({right: 'help'})}
    />
    <Stack.Screen
      name="audit_recommended_exit"
      component={RecommendedExit}
      options={header({right: 'help'})}
    />
    <Stack.Screen
      name="audit_customise_recommendation"
      component={CustomiseExitRecommendation}
      options={header({right: 'help'})}
    />
    <Stack.Screen
      name="audit_reinvest_recommendation"
      component={ReinvestRecommendation}
      options={header({right: 'help'})}
    />
    <Stack.Screen name="audit_health_report" component={HealthReport} options={header({right: 'help'})} />
    <Stack.Screen name="audit_summary" component={AuditSummary} options={header({right: 'help'})} />
    <Stack.Screen
      name="audit_internal_order"
      component={InternalAuditOrderPlacement}
      options={header({right: 'help'})}
    />
    <Stack.Screen
      name="audit_external_order"
      component={ExternalAuditOrderPlacement}
      options={header({right: 'help'})}
    />
    <Stack.Screen
      name="audit_success"
      component={AuditTransactionStatus}
      options={header({left: 'none', right: 'help', gestureEnabled: false})}
    />
    <Stack.Screen
      name="audit_feedback"
      component={AuditFeedback}
      options={({navigation}) =>
        header({
          onLeft: () => {
            const feedback_type = getFeedbackType(navigation.getState());
            navigation.goBack();
            auditEvents.auditFeedback.onExit({feedback_type});
          },
        })
      }
    />
    <Stack.Screen name="audit_entry" component={PortfolioAuditEntry} options={header({right: 'help'})} />
    <Stack.Screen name="audit_ineligible" component={IneligibleAudit} options={header({right: 'help'})} />
    <Stack.Screen name="audit_unavailable" component={UnavailableAudit} options={header({right: 'help'})} />
    <Stack.Screen
      name="audit_confirm_bank_details"
      component={ConfirmBankDetails}
      options={header({right: 'help'})}
    />
  </>
);
