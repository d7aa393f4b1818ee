/*
 * Runs GoHome in a real stack whose state starts with two screens, to show that its reset waits
 * for focus.
 */
import {NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {act, render} from '@testing-library/react';
import {getCurrentRouteName, navigationRef} from '#/state/navigationRef';
import {GoHome} from './GoHome';

const Stack = createStackNavigator();
const Empty = () => null;

test('a screen that lacks what it needs leads home, but not while another one covers it', async () => {
  // The last route is in front, so GoHome starts out covered by `server_error`.
  const routes = [{name: 'audit_summary'}, {name: 'server_error'}];
  await act(async () => {
    render(
      <NavigationContainer ref={navigationRef} initialState={{routes}}>
        <Stack.Navigator>
          <Stack.Screen name="home" component={Empty} />
          <Stack.Screen name="audit_summary" component={GoHome} />
          <Stack.Screen name="server_error" component={Empty} />
        </Stack.Navigator>
      </NavigationContainer>,
    );
  });
  expect(getCurrentRouteName()).toBe('server_error');
  // Going back gives `audit_summary` the focus. Its reset then replaces the whole stack, so the
  // name read next is `home`.
  await act(async () => navigationRef.goBack());
  expect(getCurrentRouteName()).toBe('home');
});
