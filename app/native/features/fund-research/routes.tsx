import {header} from '#/components/header';
import {FaqButton} from '#/components/primary/vantile/buttons/FaqButton';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';

const Watchlist = screen(() => import('./screens/Watchlist').then(m => m.Watchlist));

export const WatchListStack = (Stack: StackNavigator) => (
  <>
    <Stack.Screen
      name="watchlist_screen"
      component={Watchlist}
      options={header({headerRight: () => <FaqButton testID="icon-profile-tab" />})}
    />
  </>
);
