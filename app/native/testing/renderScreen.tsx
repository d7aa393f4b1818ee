import {NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {act, configure, render} from '@testing-library/react';
import type {ComponentType} from 'react';
import {PortalHost, PortalProvider} from 'react-native-teleport';
import {Provider} from 'react-redux';
import {KvToast} from '#/components/primary/vantile/sheets/KvToast';
import {ToastContextProvider} from '#/components/primary/vantile/sheets/useToast';
import {navigationRef} from '#/state/navigationRef';
import type {RouteName, Routes, ScreenProps} from '#/state/routes';
import {freshStore, type StateChanges} from './freshStore';

// A sheet's code is read when it first opens. On a busy machine that takes far longer than the second waited by default.
configure({asyncUtilTimeout: 45_000});

const Stack = createStackNavigator();

/**
 * Draws a screen in a real navigator, with its header, sheets and toasts, on a store of its own. `opened` lists where it
 * wanted to go, as `{name, params}`.
 */
export async function renderScreen<Name extends RouteName>(
  name: Name,
  Screen: ComponentType<ScreenProps<Name>>,
  {params, state}: {params?: Routes[Name]; state?: StateChanges} = {},
) {
  const store = freshStore(state);
  const opened: unknown[] = [];
  await act(async () => {
    render(
      <Provider store={store}>
        <PortalProvider>
          <ToastContextProvider>
            <NavigationContainer
              ref={navigationRef}
              onUnhandledAction={({type, payload}) => opened.push(payload ?? type)}
            >
              <Stack.Navigator screenOptions={{title: ''}}>
                <Stack.Screen name={name} component={Screen as ComponentType} initialParams={params} />
              </Stack.Navigator>
              <KvToast />
            </NavigationContainer>
          </ToastContextProvider>
          <PortalHost name="overlay" />
        </PortalProvider>
      </Provider>,
    );
  });
  return {store, opened};
}
