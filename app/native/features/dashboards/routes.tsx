import {header} from '#/components/header';
import {ChevronLeft} from '#/components/icons/ChevronLeft';
import {KovantraLogo} from '#/components/icons/KovantraLogo';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {FaqButton} from '#/components/primary/vantile/buttons/FaqButton';
import {OverRiddenBackButton} from '#/components/primary/vantile/buttons/OverRiddenBackButton';
import {screen} from '#/components/screen';
import {NotificationBell} from '#/features/engagement/components/NotificationBell';
import type {StackNavigator} from '#/state/routes';

const WealthChecklist = screen(() => import('./screens/WealthChecklist').then(m => m.WealthChecklist));
const InsightsView = screen(() => import('./screens/InsightsView').then(m => m.InsightsView));
const SipHealthReport = screen(() => import('./screens/SipHealthReport').then(m => m.SipHealthReport));
const TimeToCash = screen(() => import('./screens/TimeToCash').then(m => m.TimeToCash));
const AssetAllocationPage = screen(() =>
  import('./screens/AssetAllocationPage').then(m => m.AssetAllocationPage),
);
const PortfolioVsInflationPage = screen(() =>
  import('./screens/PortfolioVsInflationPage').then(m => m.PortfolioVsInflationPage),
);
const EquityExposure = screen(() => import('./screens/EquityExposure').then(m => m.EquityExposure));
const StoryPage = screen(() => import('./screens/StoryPage').then(m => m.StoryPage));
const PortfolioPerformanceReporting = screen(() =>
  import('./screens/PortfolioPerformanceReporting').then(m => m.PortfolioPerformanceReporting),
);
const KovantraPulse = screen(() => import('./screens/KovantraPulse').then(m => m.KovantraPulse));
const AccountsTab = screen(() => import('./screens/AccountsTab').then(m => m.AccountsTab));

export const InsightRoutes = (Stack: StackNavigator) => (
  <>
    <Stack.Screen name="wealth_checklist" component={WealthChecklist} options={header()} />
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
  </>
);

export const PulseRoute = (Stack: StackNavigator) => (
  <Stack.Screen name="pulse" component={KovantraPulse} options={header()} />
);

export const AccountsRoute = (Stack: StackNavigator) => (
  <Stack.Screen
    name="accounts"
    component={AccountsTab}
    options={header({headerTitle: () => <KovantraLogo />, headerRight: () => <NotificationBell isDark />})}
  />
);
