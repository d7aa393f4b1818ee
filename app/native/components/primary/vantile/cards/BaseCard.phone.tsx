import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import type {ComponentProps} from 'react';
import {Text} from 'react-native';
import {BaseCard} from './BaseCard';
import type {SwipeRow} from './SwipeRow';

type Opens = Pick<ComponentProps<typeof SwipeRow>, 'children' | 'row' | 'onOpen'>;

// The gesture library needs a phone.
jest.mock('./SwipeRow', () => {
  const {useImperativeHandle} = jest.requireActual('react');
  return {
    SwipeRow({children, row, onOpen}: Opens) {
      useImperativeHandle(row, () => ({openRight: onOpen}));
      return children;
    },
  };
});

test('a screen reader can delete a card whose controls it goes through one by one', async () => {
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
  // The first card is replaced as soon as it can be dragged.
  await waitFor(() => {
    const name = screen.getByRole('button');
    expect(name).toHaveAccessibleName('Liquid Fund');
    expect(name.props.accessibilityActions).toEqual([{name: 'delete', label: 'Delete'}]);
    fireEvent(name, 'accessibilityAction', {nativeEvent: {actionName: 'delete'}});
    expect(onCardRightSwipe).toHaveBeenCalled();
  });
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
