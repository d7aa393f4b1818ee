import {header} from '#/components/header';
import {ChevronLeft} from '#/components/icons/ChevronLeft';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {FaqButton} from '#/components/primary/vantile/buttons/FaqButton';
import {OverRiddenBackButton} from '#/components/primary/vantile/buttons/OverRiddenBackButton';
import {screen} from '#/components/screen';
import {RiaStack} from '#/features/advisory/routes';
import {getPortfolioAuditRoutes} from '#/features/audit/routes';
import {VideoFinancialPlanningStack} from '#/features/financial-plan/routes';
import {WatchListStack} from '#/features/fund-research/routes';
import {PlanRoutes} from '#/features/goals/routes';
import {MoveToKovantraStack} from '#/features/holdings-transfer/routes';
import {TrackWealthStack} from '#/features/member-assets/routes';
import {ProfileStack} from '#/features/profile/routes';
import {SignupStack} from '#/features/registration/routes';
import {WealthStack} from '#/features/wealth/routes';
import type {StackNavigator} from '#/state/routes';

const OfferingList = screen(() =>
  import('#/features/offerings/screens/OfferingList').then(m => m.OfferingList),
);
const SelectProductAccount = screen(() =>
  import('#/features/offerings/screens/SelectProductAccount').then(m => m.SelectProductAccount),
);
const PlanIntro = screen(() => import('#/features/offerings/screens/PlanIntro').then(m => m.PlanIntro));
const GoalOfferingList = screen(() =>
  import('#/features/offerings/screens/GoalOfferingList').then(m => m.GoalOfferingList),
);
const NonImportantSelectOfferingList = screen(() =>
  import('#/features/offerings/screens/NonImportantSelectOfferingList').then(
    m => m.NonImportantSelectOfferingList,
  ),
);
const InvestPath = screen(() => import('#/features/offerings/screens/InvestPath').then(m => m.InvestPath));
const InvestMfWizard = screen(() =>
  import('#/features/invest/screens/InvestMfWizard').then(m => m.InvestMfWizard),
);
// A step of the wizard that is opened by its own name has no investment to show.
const LoneStep = screen(() => import('#/components/LeadHome').then(m => m.LeadHome));
const AssetAllocationActivationWizard = screen(() =>
  import('#/features/invest/screens/AssetAllocationActivationWizard').then(
    m => m.AssetAllocationActivationWizard,
  ),
);
const AddFund = screen(() => import('#/features/fund-research/screens/AddFund').then(m => m.AddFund));
const SearchFeature = screen(() =>
  import('#/features/fund-research/screens/SearchFeature').then(m => m.SearchFeature),
);
const PaymentWizard = screen(() =>
  import('#/features/payments/screens/PaymentWizard').then(m => m.PaymentWizard),
);
const MandateWizard = screen(() =>
  import('#/features/payments/screens/MandateWizard').then(m => m.MandateWizard),
);
const RetryTransaction = screen(() =>
  import('#/features/payments/screens/RetryTransaction').then(m => m.RetryTransaction),
);
const Transactions = screen(() =>
  import('#/features/transactions/screens/Transactions').then(m => m.Transactions),
);
const TransactionDetailsScreen = screen(() =>
  import('#/features/transactions/screens/TransactionDetailsScreen').then(m => m.TransactionDetailsScreen),
);
const Statements = screen(() => import('#/features/transactions/screens/Statements').then(m => m.Statements));
const CaptureCancelReason = screen(() =>
  import('#/features/transactions/screens/CaptureCancelReason').then(m => m.CaptureCancelReason),
);
const SearchFund = screen(() => import('#/features/withdraw/screens/SearchFund').then(m => m.SearchFund));
const WithdrawMfWizard = screen(() =>
  import('#/features/withdraw/screens/WithdrawMfWizard').then(m => m.WithdrawMfWizard),
);
const MoveInvestments = screen(() =>
  import('#/features/external-assets/screens/MoveInvestments').then(m => m.MoveInvestments),
);
const EnableBiometrics = screen(() =>
  import('#/features/auth/screens/EnableBiometrics').then(m => m.EnableBiometrics),
);
const EnableNotifications = screen(() =>
  import('#/features/auth/screens/EnableNotifications').then(m => m.EnableNotifications),
);
const SurveyWizard = screen(() =>
  import('#/features/engagement/screens/SurveyWizard').then(m => m.SurveyWizard),
);
const NotificationBell = screen(() =>
  import('#/features/engagement/screens/NotificationBell').then(m => m.NotificationBell),
);
const Notifications = screen(() =>
  import('#/features/engagement/screens/Notifications').then(m => m.Notifications),
);
const NotificationsMore = screen(() =>
  import('#/features/engagement/screens/NotificationsMore').then(m => m.NotificationsMore),
);
const WealthChecklist = screen(() =>
  import('#/features/portfolio/screens/WealthChecklist').then(m => m.WealthChecklist),
);
const GoalPlanningWizard = screen(() =>
  import('#/features/goals/screens/GoalPlanningWizard').then(m => m.GoalPlanningWizard),
);
const WhatIf = screen(() => import('#/features/goals/screens/WhatIf').then(m => m.WhatIf));
const FinancialSummary = screen(() =>
  import('#/features/financial-plan/screens/FinancialSummary').then(m => m.FinancialSummary),
);
const FPInsuranceSurveyWizard = screen(() =>
  import('#/features/financial-plan/screens/FPInsuranceSurveyWizard').then(m => m.FPInsuranceSurveyWizard),
);
const FPInsuranceSurveyResult = screen(() =>
  import('#/features/financial-plan/screens/FPInsuranceSurveyResult').then(m => m.FPInsuranceSurveyResult),
);
const FPSurveyRecommendation = screen(() =>
  import('#/features/financial-plan/screens/FPSurveyRecommendation').then(m => m.FPSurveyRecommendation),
);
const InsightsView = screen(() =>
  import('#/features/dashboards/screens/InsightsView').then(m => m.InsightsView),
);
const SipHealthReport = screen(() =>
  import('#/features/dashboards/screens/SipHealthReport').then(m => m.SipHealthReport),
);
const TimeToCash = screen(() => import('#/features/dashboards/screens/TimeToCash').then(m => m.TimeToCash));
const AssetAllocationPage = screen(() =>
  import('#/features/dashboards/screens/AssetAllocationPage').then(m => m.AssetAllocationPage),
);
const PortfolioVsInflationPage = screen(() =>
  import('#/features/dashboards/screens/PortfolioVsInflationPage').then(m => m.PortfolioVsInflationPage),
);
const EquityExposure = screen(() =>
  import('#/features/dashboards/screens/EquityExposure').then(m => m.EquityExposure),
);
const StoryPage = screen(() => import('#/features/dashboards/screens/StoryPage').then(m => m.StoryPage));
const PortfolioPerformanceReporting = screen(() =>
  import('#/features/dashboards/screens/PortfolioPerformanceReporting').then(
    m => m.PortfolioPerformanceReporting,
  ),
);

/** What a logged-in investor reaches, in one flat stack: any screen opens any other by name. */
export const AuthorizedStack = (Stack: StackNavigator) => (
  <>
    <Stack.Screen
      name="offering_list"
      component={OfferingList}
      options={header({left: 'close', right: 'help'})}
    />
    <Stack.Screen
      name="select_product_account"
      component={SelectProductAccount}
      options={header({left: 'library', right: 'help'})}
    />
    <Stack.Screen
      name="plan_intro"
      component={PlanIntro}
      // Each plan sets its own header: another one must not take over the open screen.
      getId={({params}) => String(params?.templateCode)}
      options={header({headerRight: () => <FaqButton />})}
    />
    <Stack.Screen name="offering_list_goal" component={GoalOfferingList} options={header({right: 'help'})} />
    <Stack.Screen
      name="offering_list_non_important_plans"
      component={NonImportantSelectOfferingList}
      options={header({right: 'help'})}
    />
    <Stack.Screen name="invest_path" component={InvestPath} options={header()} />
    <Stack.Screen name="invest_mf" component={InvestMfWizard} options={{title: ''}} />
    <Stack.Screen name="complete_investment_details" component={LoneStep} options={header({left: 'close'})} />
    <Stack.Screen name="customise_fund" component={LoneStep} options={header({left: 'close'})} />
    <Stack.Screen
      name="asset_allocation_activation"
      component={AssetAllocationActivationWizard}
      options={{title: ''}}
    />
    <Stack.Screen name="add_fund" component={AddFund} options={header({left: 'close'})} />
    <Stack.Screen name="search_features" component={SearchFeature} options={header({left: 'close'})} />
    <Stack.Screen name="payment_wizard" component={PaymentWizard} options={header()} />
    <Stack.Screen name="mandate_registration" component={MandateWizard} options={header()} />
    <Stack.Screen name="retry" component={RetryTransaction} options={header()} />
    <Stack.Screen name="transactions_screen" component={Transactions} options={header()} />
    <Stack.Screen name="transaction_details_screen" component={TransactionDetailsScreen} options={header()} />
    <Stack.Screen name="summary_screen" component={Statements} options={header({right: 'help'})} />
    <Stack.Screen
      name="capture_cancel_reason"
      component={CaptureCancelReason}
      options={header({left: 'close'})}
    />
    <Stack.Screen name="withdraw_search_fund" component={SearchFund} options={header({left: 'close'})} />
    <Stack.Screen
      name="withdraw_mf"
      component={WithdrawMfWizard}
      options={header({left: 'library', right: 'help'})}
    />
    <Stack.Screen name="move_investments" component={MoveInvestments} options={header({right: 'help'})} />
    <Stack.Screen name="enable_biometrics" component={EnableBiometrics} options={header({left: 'none'})} />
    <Stack.Screen
      name="enable_notifications"
      component={EnableNotifications}
      options={header({left: 'none'})}
    />
    <Stack.Screen name="survey" component={SurveyWizard} options={header({left: 'library', right: 'help'})} />
    <Stack.Screen name="bell_notification" component={NotificationBell} options={header({left: 'none'})} />
    <Stack.Screen name="notifications" component={Notifications} options={header()} />
    <Stack.Screen name="notifications_more" component={NotificationsMore} options={header()} />
    <Stack.Screen name="wealth_checklist" component={WealthChecklist} options={header()} />
    <Stack.Screen name="goal_planner" component={GoalPlanningWizard} options={header()} />
    <Stack.Screen name="what_if" component={WhatIf} options={header({left: 'none'})} />
    <Stack.Screen name="financial_planning_summary" component={FinancialSummary} options={header()} />
    <Stack.Screen
      name="financial_planning_insurance_survey"
      component={FPInsuranceSurveyWizard}
      options={header({title: 'Evaluating health insurance cover'})}
    />
    <Stack.Screen
      name="financial_planning_insurance_summary"
      component={FPInsuranceSurveyResult}
      options={header({left: 'none'})}
    />
    <Stack.Screen
      name="financial_planning_insurance_recommendation"
      component={FPSurveyRecommendation}
      options={header({title: 'Recommmendation'})}
    />
    <Stack.Screen name="insights_view_all" component={InsightsView} options={header({left: 'none'})} />
    <Stack.Screen name="sip_health_report" component={SipHealthReport} options={header({left: 'none'})} />
    <Stack.Screen name="time_to_cash_liquidity" component={TimeToCash} options={header({left: 'none'})} />
    <Stack.Screen
      name="asset_allocation_page"
      component={AssetAllocationPage}
      options={header({left: 'none'})}
    />
    <Stack.Screen
      name="portfolio_vs_inflation_page"
      component={PortfolioVsInflationPage}
      options={header({right: 'help'})}
    />
    <Stack.Screen
      name="equity_exposure"
      component={EquityExposure}
      options={header({
        headerLeft: () => <OverRiddenBackButton icon={<ChevronLeft fill={baseColors.white} />} />,
        headerRight: () => <FaqButton color={baseColors.white} />,
      })}
    />
    <Stack.Screen name="story_page" component={StoryPage} options={{headerShown: false}} />
    <Stack.Screen
      name="portfolio_performance_reporting"
      component={PortfolioPerformanceReporting}
      options={header({left: 'none'})}
    />
    {VideoFinancialPlanningStack(Stack)}
    {TrackWealthStack(Stack)}
    {getPortfolioAuditRoutes(Stack)}
    {WealthStack(Stack)}
    {SignupStack(Stack)}
    {ProfileStack(Stack)}
    {PlanRoutes(Stack)}
    {RiaStack(Stack)}
    {MoveToKovantraStack(Stack)}
    {WatchListStack(Stack)}
  </>
);
