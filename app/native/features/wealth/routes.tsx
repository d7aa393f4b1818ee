import {header} from '#/components/header';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';

const WealthProductScreen = screen(() =>
  import('./screens/WealthProductScreen').then(m => m.WealthProductScreen),
);
const PlanWealthDetails = screen(() => import('./screens/PlanWealthDetails').then(m => m.PlanWealthDetails));
const WealthInvestorScreen = screen(() =>
  import('./screens/WealthInvestorScreen').then(m => m.WealthInvestorScreen),
);
const InstrumentWealthSummary = screen(() =>
  import('./screens/InstrumentWealthSummary').then(m => m.InstrumentWealthSummary),
);
const FundFilterSort = screen(() =>
  import('./screens/FundFilterSortScreen').then(m => m.FundFilterSortScreen),
);

export const WealthRoutes = (Stack: StackNavigator) => (
  <>
    <Stack.Screen name="wealth_product_screen" component={WealthProductScreen} options={header()} />
    <Stack.Screen name="wealth_plan_screen" component={PlanWealthDetails} options={header()} />
    <Stack.Screen name="wealth_investor_screen" component={WealthInvestorScreen} options={header()} />
    <Stack.Screen name="instrument_summary" component={InstrumentWealthSummary} options={header()} />
    <Stack.Screen name="fund_filter_sort" component={FundFilterSort} options={header({left: 'none'})} />
  </>
);
