import {header} from '#/components/header';
import {FaqButton} from '#/components/primary/vantile/buttons/FaqButton';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';

const Watchlist = screen(() => import('./screens/Watchlist').then(m => m.Watchlist));
const AddFund = screen(() => import('./screens/AddFund').then(m => m.AddFund));
const SearchFeature = screen(() => import('./screens/SearchFeature').then(m => m.SearchFeature));

export const WatchListStack = (Stack: StackNavigator) => (
  <>
    <Stack.Screen
      name="watchlist_screen"
      component={Watchlist}
      options={header({headerRight: () => <FaqButton testID="icon-profile-tab" />})}
    />
  </>
);

export const FundSearchRoutes = (Stack: StackNavigator) => (
  <>
    <Stack.Screen name="add_fund" component={AddFund} options={header({left: 'close'})} />
    <Stack.Screen name="search_features" component={SearchFeature} options={header({left: 'close'})} />
  </>
);
