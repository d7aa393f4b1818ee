import {renderScreen} from '#/testing/renderScreen';
import {useMandateDetour} from './useMandateDetour';

const order = jest.fn();

function Payment() {
  useMandateDetour({investorId: 'member-vikram'}, true, order);
  return null;
}

test('after a skipped mandate the payment coming into view orders nothing by itself', async () => {
  await renderScreen('payment_wizard', Payment);
  expect(order).not.toHaveBeenCalled();
});
