import {StackActions} from '@react-navigation/native';
import {act, fireEvent, screen} from '@testing-library/react';
import {Text} from 'react-native';
import {navigationRef} from '#/state/navigationRef';
import {renderScreen} from '#/testing/renderScreen';
import {useMandateDetour} from './useMandateDetour';

const order = jest.fn();

function Payment() {
  const navigateToMandate = useMandateDetour({investorId: 'member-vikram'}, {skipMandate: true}, order);
  return <Text onPress={() => navigateToMandate('')}>Register Bank Mandate</Text>;
}

test('a skipped mandate orders on the return from its wizard, and never again by itself', async () => {
  const {opened} = await renderScreen('payment_wizard', Payment);
  async function leaveAndReturn() {
    await act(async () => navigationRef.dispatch(StackActions.push('payment_wizard')));
    await act(async () => navigationRef.goBack());
  }
  await leaveAndReturn();
  expect(order).not.toHaveBeenCalled();

  fireEvent.click(screen.getByText('Register Bank Mandate'));
  expect(opened).toMatchObject([{name: 'mandate_registration'}]);
  await leaveAndReturn();
  await leaveAndReturn();
  expect(order).toHaveBeenCalledTimes(1);
});
