import {NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {act, cleanup, render} from '@testing-library/react';
import {Provider} from 'react-redux';
import {ToastContextProvider} from '#/components/primary/vantile/sheets/useToast';
import {getHomeStack, navigationRef} from '#/state/navigationRef';
import {freshStore} from '#/testing/freshStore';
import {RetryTransaction} from './RetryTransaction';

let mockConfirm = () => {};
jest.mock('../components/OtpScreen', () => ({
  OtpScreen({onContinue}: {onContinue: () => void}) {
    mockConfirm = onContinue;
    return null;
  },
}));
jest.mock('../api', () => ({
  ...jest.requireActual<object>('../api'),
  fundStatusApi: async () => ({data: {}}),
}));

let mockAnswer = (_answer: object) => {};
jest.mock('#/features/transactions/api', () => ({
  ...jest.requireActual<object>('#/features/transactions/api'),
  retryTransaction: () =>
    new Promise(resolve => {
      mockAnswer = resolve;
    }),
}));

const Root = createStackNavigator();
const Home = createStackNavigator();

const transaction = {id: 'failed', instruction: {user_orders: []}};
const params = {investorId: 'member-kavya', transactionId: transaction.id, transaction};

const HomeStack = ({route}: {route: {params?: object}}) => (
  <Home.Navigator {...route.params}>
    <Home.Screen name="transaction_details_screen" component={() => null} initialParams={params} />
    <Home.Screen name="retry" component={RetryTransaction as never} initialParams={params} />
  </Home.Navigator>
);

test('orders that were placed again can’t be so once more, though Android has begun the app anew meanwhile', async () => {
  const store = freshStore();
  const begin = (initialRouteName: string) =>
    act(async () => {
      render(
        <Provider store={store}>
          <ToastContextProvider>
            <NavigationContainer ref={navigationRef}>
              <Root.Navigator>
                <Root.Screen name="root" component={HomeStack as never} initialParams={{initialRouteName}} />
              </Root.Navigator>
            </NavigationContainer>
          </ToastContextProvider>
        </Provider>,
      );
    });
  await begin('retry');
  act(() => void mockConfirm());
  cleanup();
  await begin('transaction_details_screen');
  await act(async () => mockAnswer({data: {data: {transaction_id: 'new'}}}));
  expect(getHomeStack()?.routes).toMatchObject([{params: {transactionId: 'new'}}]);
});
