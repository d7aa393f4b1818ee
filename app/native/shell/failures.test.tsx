import {CommonActions, NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {act, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {events} from '#/platform/recorder';
import {store} from '#/shell/store';
import {getHomeStack, navigationRef} from '#/state/navigationRef';
import {containedLayout} from './ContainedScreen';
import {catchUpWithOrder} from './catchUp';
import {openServerError} from './failures';

jest.mock('./catchUp', () => ({catchUpWithOrder: jest.fn()}));

const Root = createStackNavigator();
const Home = createStackNavigator();

const Empty = () => null;
function Broken(): never {
  throw new Error('An unexpected record');
}

const HomeStack = () => (
  <Home.Navigator screenLayout={containedLayout}>
    {['home', 'form', 'chat', 'server_error', 'authentication'].map(name => (
      <Home.Screen key={name} name={name} component={Empty} />
    ))}
    <Home.Screen name="notifications" component={Broken} />
  </Home.Navigator>
);

const open = () => getHomeStack()?.routes.map(({name}) => name);
const keyOf = (name: string) => getHomeStack()?.routes.find(route => route.name === name)?.key;
const show = (...names: string[]) =>
  act(async () => {
    const routes = names.map(name => ({name}));
    navigationRef.dispatch({
      ...CommonActions.reset({index: names.length - 1, routes}),
      target: getHomeStack()?.key,
    });
  });

beforeEach(async () => {
  events.length = 0;
  await act(async () => {
    render(
      <Provider store={store}>
        <NavigationContainer ref={navigationRef}>
          <Root.Navigator screenOptions={{headerShown: false}}>
            <Root.Screen name="root" component={HomeStack} />
          </Root.Navigator>
        </NavigationContainer>
      </Provider>,
    );
  });
});

it.each([
  ['in front', ['home', 'form'], 'form', ['server_error'], ['home', 'form', 'server_error']],
  [
    'below another one',
    ['home', 'form', 'chat'],
    'form',
    ['home', 'server_error', 'chat'],
    ['home', 'form', 'server_error', 'chat'],
  ],
  ['with the tabs, below another one', ['home', 'chat'], 'home', ['home', 'chat'], ['home', 'chat']],
  ['gone', ['home', 'chat'], 'form', ['home', 'chat'], ['home', 'chat']],
])(
  'the error page for a call whose screen is %s, and for a press that can be repeated',
  async (_, routes, sender, after, afterPress) => {
    for (const canPressAgain of [false, true]) {
      await show('form');
      const left = keyOf('form');
      await show(...routes);
      const screen = keyOf(sender);
      await act(async () => openServerError(undefined, screen ?? left, canPressAgain));
      expect(open()).toEqual(canPressAgain ? afterPress : after);
      if (canPressAgain) expect(keyOf(sender)).toBe(screen);
    }
  },
);

it('an open error page adds that an order couldn’t be confirmed, and leads no more back to it', async () => {
  await show('home', 'form');
  const sender = keyOf('form');
  await act(async () => {
    openServerError(undefined, sender, true);
    openServerError({isUnconfirmed: true}, sender);
  });
  expect(getHomeStack()?.routes).toMatchObject([{name: 'server_error', params: {isUnconfirmed: true}}]);
  expect(catchUpWithOrder).toHaveBeenCalledTimes(1);
});

it('a screen that crashes leaves the others alone, is reported, and leads home', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await show('home', 'notifications');
  expect(await screen.findByText('Something went wrong')).toBeTruthy();
  expect(events.find(({service}) => service === 'crashReports')).toMatchObject({
    args: [{error: {message: 'An unexpected record'}, extra: {current_screen: 'notifications'}}],
  });
  await act(async () => screen.getByText('Home').click());
  // Nobody has logged in here.
  expect(open()).toEqual(['authentication']);
});
