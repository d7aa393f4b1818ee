import {CommonActions, NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {containedLayout} from '#/shell/ContainedScreen';
import {store} from '#/shell/store';
import {navigationRef} from '#/state/navigationRef';
import type {Routes} from '#/state/routes';
import {answerRegistration} from '#/testing/answerRegistration';
import {SignupRoutes} from './routes';

let mockIsBroken = false;
jest.mock('#/components/screen', () => ({
  screen: (load: () => unknown) =>
    function Form() {
      const isOwn = String(load).includes('./screens/');
      if (isOwn && mockIsBroken) throw new Error('broken');
      return isOwn ? <input /> : null;
    },
}));

const Stack = createStackNavigator<Routes>();
const Signup = () => <Stack.Navigator screenLayout={containedLayout}>{SignupRoutes(Stack)}</Stack.Navigator>;
const drawAnew = () => act(async () => navigationRef.dispatch(CommonActions.setParams({})));

test.each([
  'signup_completion_modal',
  'minor_details',
  'open_invest_account',
  'choose_contact',
  'kyc_details',
  'basic_details',
  'fatca_info_form',
  'add_nominee',
  'add_percentage_allocation',
  'add_pio_card',
  'add_bank_account',
  'verify_bank_account',
])('%s keeps what is typed when it is drawn again, and only its own page breaks', async name => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  answerRegistration([{kind: 'member', id: 'm1', date_of_birth: '2020-01-01'}]);
  mockIsBroken = false;
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef} initialState={{routes: [{name}]}}>
        <Signup />
      </NavigationContainer>
    </Provider>,
  );
  fireEvent.change(screen.getByRole('textbox'), {target: {value: 'Asha'}});
  await drawAnew();
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('Asha');

  mockIsBroken = true;
  await drawAnew();
  expect(screen.getByTestId('crashed-screen')).toBeTruthy();
});
