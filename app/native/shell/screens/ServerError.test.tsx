import {NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {act, cleanup, fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {store} from '#/shell/store';
import {loadingActions} from '#/state/loaderSlice';
import {navigationRef} from '#/state/navigationRef';
import type {StackNavigator} from '#/state/routes';
import {ServerError} from './ServerError';

jest.mock('../NoticeScreen', () => ({NoticeScreen: () => null}));

const Stack: StackNavigator = createStackNavigator();
const Empty = () => null;

const UNCONFIRMED = 'server_error of an order';

/** Opens these screens, each over the one before. */
async function open(...names: string[]) {
  const routes = names.map(name =>
    name === UNCONFIRMED ? {name: 'server_error', params: {isUnconfirmed: true}} : {name},
  );
  await act(async () => {
    render(
      <Provider store={store}>
        <NavigationContainer ref={navigationRef} initialState={{index: names.length - 1, routes}}>
          <Stack.Navigator>
            <Stack.Screen name="server_error" component={ServerError} />
            <Stack.Screen name="change_name" component={Empty} />
            <Stack.Screen name="authentication" component={Empty} />
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>,
    );
  });
}

test.each([
  ['goes while the error page is in front', ['server_error'], false],
  ['stays when it is that of a screen above', ['server_error', 'change_name'], true],
])('a loader that is raised late %s', async (_case, names, stays) => {
  await open(...names);
  await act(async () => {
    store.dispatch(loadingActions.showLoader(''));
  });
  expect(store.getState().loader.isLoaderVisible).toBe(stays);
});

test('the way back leads to the screen below; without one, or from an unconfirmed order, it leads where “Home” does', async () => {
  const arrow = () => fireEvent.click(screen.getByRole('button', {name: 'Back'}));
  const key = () => fireEvent.keyDown(window, {key: 'Escape'});
  for (const goBack of [arrow, key])
    for (const [names, left] of [
      [['change_name', 'server_error'], ['change_name']],
      [['server_error'], ['authentication']],
      [
        ['change_name', UNCONFIRMED],
        ['change_name', 'authentication'],
      ],
    ] as const) {
      cleanup();
      await open(...names);
      await act(async () => void goBack());
      expect(navigationRef.getRootState()?.routes.map(({name}) => name)).toEqual(left);
    }
});
