import {act, fireEvent, render, screen} from '@testing-library/react';
import {Text} from 'react-native';
import {PortalHost, PortalProvider} from 'react-native-teleport';
import {TOAST_TIMEOUT} from '../constants';
import {KvToast} from './KvToast';
import {ToastContextProvider, useToast} from './useToast';

function Order() {
  const show = useToast();
  return <Text onPress={() => show({message: 'It was refused.'})}>Order</Text>;
}

test('a second refusal in the same words is shown as long as the first', () => {
  jest.useFakeTimers();
  render(
    <PortalProvider>
      <ToastContextProvider>
        <Order />
        <KvToast />
        <PortalHost name="overlay" />
      </ToastContextProvider>
    </PortalProvider>,
  );
  const wait = (share: number) => act(() => jest.advanceTimersByTime(share * TOAST_TIMEOUT));
  fireEvent.click(screen.getByText('Order'));
  wait(0.9);
  fireEvent.click(screen.getByText('Order'));
  wait(0.9);
  expect(screen.getByText('It was refused.')).toBeTruthy();
  wait(0.2);
  expect(screen.queryByText('It was refused.')).toBeNull();
});
