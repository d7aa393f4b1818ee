import {fireEvent, render, screen} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Text} from 'react-native';
import {BaseCard} from './BaseCard';

// The gesture library needs a phone.
jest.mock('./SwipeRow', () => ({SwipeRow: ({children}: {children: ReactNode}) => children}));

test('a screen reader can delete a card whose controls it goes through one by one', () => {
  const onCardRightSwipe = jest.fn();
  render(
    <BaseCard
      isSwipeEnabled
      onCardRightSwipe={onCardRightSwipe}
      logo={<Text>Logo</Text>}
      primaryText={<Text>Liquid Fund</Text>}
      onLogoClick={() => {}}
      onPrimaryClick={() => {}}
    />,
  );
  const name = screen.getByRole('button');
  expect(name).toHaveAccessibleName('Liquid Fund');
  expect(name.props.accessibilityActions).toEqual([{name: 'delete', label: 'Delete'}]);
  fireEvent(name, 'accessibilityAction', {nativeEvent: {actionName: 'delete'}});
  expect(onCardRightSwipe).toHaveBeenCalled();
  screen.unmount();
});

test('a screen reader can open a card that holds a control', () => {
  const onCardPress = jest.fn();
  render(
    <BaseCard
      id="liquid"
      onCardPress={onCardPress}
      accessory={<Text>Add</Text>}
      primaryText={<Text>Liquid Fund</Text>}
    />,
  );
  fireEvent(screen.getByText('Liquid Fund'), 'accessibilityAction', {nativeEvent: {actionName: 'activate'}});
  expect(onCardPress).toHaveBeenCalledWith('liquid');
});
