import {RiaStack} from '#/features/advisory/routes';
import {getPortfolioAuditRoutes} from '#/features/audit/routes';
import {AfterLoginRoutes} from '#/features/auth/routes';
import {InsightRoutes} from '#/features/dashboards/routes';
import {EngagementRoutes} from '#/features/engagement/routes';
import {MoveInvestmentsRoute} from '#/features/external-assets/routes';
import {FinancialPlanRoutes, VideoFinancialPlanningStack} from '#/features/financial-plan/routes';
import {FundSearchRoutes, WatchListStack} from '#/features/fund-research/routes';
import {GoalPlannerRoutes, PlanRoutes} from '#/features/goals/routes';
import {MoveToKovantraStack} from '#/features/holdings-transfer/routes';
import {InvestRoutes} from '#/features/invest/routes';
import {OfferingRoutes} from '#/features/offerings/routes';
import {PaymentRoutes} from '#/features/payments/routes';
import {TransactionRoutes} from '#/features/transactions/routes';
import {WithdrawRoutes} from '#/features/withdraw/routes';
import type {StackNavigator} from '#/state/routes';
import {ProfileStack, SignupStack, TrackWealthStack, WealthStack} from './routeGroups';

/** What a logged-in investor reaches, in one flat stack: any screen opens any other by name. */
export const AuthorizedStack = (Stack: StackNavigator) => (
  <>
    {OfferingRoutes(Stack)}
    {InvestRoutes(Stack)}
    {FundSearchRoutes(Stack)}
    {PaymentRoutes(Stack)}
    {TransactionRoutes(Stack)}
    {WithdrawRoutes(Stack)}
    {MoveInvestmentsRoute(Stack)}
    {AfterLoginRoutes(Stack)}
    {EngagementRoutes(Stack)}
    {InsightRoutes(Stack)}
    {GoalPlannerRoutes(Stack)}
    {FinancialPlanRoutes(Stack)}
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
