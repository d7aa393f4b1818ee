import {act, cleanup} from '@testing-library/react';
import {loadAfterOrder} from '#/features/transactions/loadAfterOrder';
import {renderScreen} from '#/testing/renderScreen';
import {type PlaceOrder, usePlaceOrder} from './usePlaceOrder';

let mockAnswer = (_answer: object) => {};
jest.mock('../api', () => ({
  ...jest.requireActual<object>('../api'),
  withdrawOrderPlacementApi: () =>
    new Promise(resolve => {
      mockAnswer = resolve;
    }),
}));
jest.mock('#/features/transactions/loadAfterOrder');
jest.mock('#/platform/sound', () => ({playConfirmation() {}}));

test('home hears of a withdrawal whose answer comes only after Android has begun the app anew', async () => {
  let press: PlaceOrder | undefined;
  await renderScreen('withdraw_mf', () => {
    press = usePlaceOrder().placeOrder;
    return null;
  });
  act(() => void press?.('123456', {onRefused() {}}));
  cleanup();
  await act(async () => mockAnswer({data: {data: {transaction_id: '1'}}}));
  expect(loadAfterOrder).toHaveBeenCalledTimes(1);
});
