import {NavigationContainer, StackActions} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {navigationRef} from '#/state/navigationRef';
import type {Routes} from '#/state/routes';
import {dispatch, getState} from '#/state/store';
import {freshStore} from '#/testing/freshStore';
import {SelectProductAccount} from './SelectProductAccount';

jest.mock('#/services/featureFlags', () => ({
  ...jest.requireActual('#/services/featureFlags'),
  getFeatureFlagValue: () => ({isEnabled: true, reason: ''}),
}));

const Stack = createStackNavigator<Routes>();
const Nothing = () => null;

const profileOf = (names: string[], registration_status = 'activated') => ({
  id: 'user',
  lead_id: 'lead',
  members: names.map(id => ({
    id,
    display_name: id,
    product_accounts: [{id: `of-${id}`, member_id: id, product_type: 'MF', registration_status}],
  })),
});
type Profile = ReturnType<typeof profileOf>;

async function openChoice(userDetailsResponse: Profile) {
  render(
    <Provider store={freshStore({user: {userDetailsResponse}})}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator screenOptions={{animation: 'none'}}>
          <Stack.Screen name="invest_path" component={Nothing} />
          <Stack.Screen name="select_product_account" component={SelectProductAccount} />
          <Stack.Screen name="complete_registration" component={Nothing} />
          <Stack.Screen name="invest_mf" component={Nothing} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  const params = {flow: 'invest', offeringCode: 'debt', offeringTemplate: 'debt'};
  await act(async () => navigationRef.navigate('select_product_account', params));
}

const stack = () => navigationRef.getRootState()?.routes.map(({name}) => name);
const reload = (data: Profile) =>
  act(async () => dispatch({type: callUserDetails.fulfilled.type, payload: {data}}));
const goBack = () => act(async () => navigationRef.goBack());
const goOn = () => act(async () => fireEvent.click(screen.getByTestId('button-continue')));

test('the only account is chosen by itself, and stays the chosen one', async () => {
  await openChoice(profileOf(['asha']));
  expect(stack()).toEqual(['invest_path', 'invest_mf']);
  expect(getState().user.currentInvestorId).toBe('asha');
});

test('the investor outlasts a profile that is loaded anew under the wizard, and is forgotten on the way back', async () => {
  await openChoice(profileOf(['asha', 'ravi']));
  fireEvent.click(screen.getByText('Ravi'));
  await goOn();
  await reload(profileOf(['asha', 'ravi']));
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
    investorId: 'ravi',
    productAccountId: 'of-ravi',
  });
  expect(getState().user.currentInvestorId).toBe('ravi');

  await goBack();
  await goOn();
  expect(getState().user.currentInvestorId).toBe('ravi');
  await goBack();
  await goBack();
  expect(getState().user.currentInvestorId).toBe('');
});

test('the investor is forgotten when the wizard leads home over the choice', async () => {
  await openChoice(profileOf(['asha', 'ravi']));
  fireEvent.click(screen.getByText('Ravi'));
  await goOn();
  await act(async () => navigationRef.dispatch(StackActions.popToTop()));
  expect(getState().user.currentInvestorId).toBe('');
});

test('a registration that is completed above the choice is not overtaken by it', async () => {
  await openChoice(profileOf(['asha'], 'initiated'));
  fireEvent.click(screen.getByText('Registration incomplete'));
  await goOn();
  expect(getState().signUp.initialRoute).toMatchObject({name: 'invest_mf', params: {investorId: 'asha'}});
  await reload(profileOf(['asha']));
  expect(stack()).toEqual(['invest_path', 'select_product_account', 'complete_registration']);
  await goBack();
  expect(stack()).toEqual(['invest_path', 'select_product_account']);
});
