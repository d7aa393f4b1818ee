import {header} from '#/components/header';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';

const Vantile = screen(() => import('./screens/Vantile').then(m => m.Vantile));

export const CatalogueRoute = (Stack: StackNavigator) => (
  <Stack.Screen name="vantile" component={Vantile} options={header()} />
);
