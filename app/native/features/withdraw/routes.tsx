import {header} from '#/components/header';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';

const SearchFund = screen(() => import('./screens/SearchFund').then(m => m.SearchFund));
const WithdrawMfWizard = screen(() => import('./screens/WithdrawMfWizard').then(m => m.WithdrawMfWizard));

export const WithdrawRoutes = (Stack: StackNavigator) => (
  <>
    <Stack.Screen name="withdraw_search_fund" component={SearchFund} options={header({left: 'close'})} />
    <Stack.Screen
      name="withdraw_mf"
      component={WithdrawMfWizard}
      options={header({left: 'library', right: 'help'})}
    />
  </>
);
