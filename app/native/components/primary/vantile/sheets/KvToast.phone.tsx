import {fireEvent, render, screen} from '@testing-library/react-native';
import {AccessibilityInfo, Text} from 'react-native';
import {KvToast} from './KvToast';
import {ToastContextProvider, useToast} from './useToast';

function Order() {
  const show = useToast();
  return <Text onPress={() => show({message: 'Your order was placed.'})}>Order</Text>;
}

test('each toast is told as soon as it shows, also in the words of the one before', () => {
  const tell = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  render(
    <ToastContextProvider>
      <Order />
      <KvToast />
    </ToastContextProvider>,
  );
  fireEvent.press(screen.getByText('Order'));
  screen.getByText('Your order was placed.');
  fireEvent.press(screen.getByText('Order'));
  const words = tell.mock.calls.map(([text]) => text);
  expect(words).toEqual(['Your order was placed.', 'Your order was placed.']);
  screen.unmount();
});
