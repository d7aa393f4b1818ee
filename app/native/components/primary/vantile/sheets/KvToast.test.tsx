import {act, fireEvent, render, screen} from '@testing-library/react';
import {Text} from 'react-native';
import {PortalHost, PortalProvider} from 'react-native-teleport';
import {TOAST_TIMEOUT} from '../constants';
import {KvToast} from './KvToast';
import {ToastContextProvider, useToast} from './useToast';

function Orders() {
  const show = useToast();
  return ['Refused', 'Placed'].map(message => (
    <Text key={message} onPress={() => show({message: `${message}.`})}>
      {message}
    </Text>
  ));
}

test('a toast stays for its time, which the same words don’t begin anew and others do', () => {
  jest.useFakeTimers();
  render(
    <PortalProvider>
      <ToastContextProvider>
        <Orders />
        <KvToast />
        <PortalHost name="overlay" />
      </ToastContextProvider>
    </PortalProvider>,
  );
  const wait = (share: number) => act(() => jest.advanceTimersByTime(share * TOAST_TIMEOUT));
  const press = (name: string) => fireEvent.click(screen.getByText(name));
  press('Refused');
  wait(0.7);
  press('Refused');
  wait(0.4);
  expect(screen.queryByText('Refused.')).toBeNull();
  press('Refused');
  wait(0.7);
  press('Placed');
  wait(0.7);
  expect(screen.getByText('Placed.')).toBeTruthy();
  wait(0.4);
  expect(screen.queryByText('Placed.')).toBeNull();
});
