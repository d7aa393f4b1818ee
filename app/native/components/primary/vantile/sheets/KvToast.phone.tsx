import {fireEvent, render, screen} from '@testing-library/react-native';
import {AccessibilityInfo, Text} from 'react-native';
import {KvToast} from './KvToast';
import {ToastContextProvider, useToast} from './useToast';

function Order() {
  const show = useToast();
  return <Text onPress={() => show({message: 'Your order was placed.'})}>Order</Text>;
}

test('a toast is told as soon as it shows', () => {
  const tell = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  render(
    <ToastContextProvider>
      <Order />
      <KvToast />
    </ToastContextProvider>,
  );
  fireEvent.press(screen.getByText('Order'));
  screen.getByText('Your order was placed.');
  expect(tell.mock.calls).toEqual([['Your order was placed.']]);
  screen.unmount();
});
