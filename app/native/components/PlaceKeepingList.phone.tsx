/*
 * Checks the list's rows with FlashList's measuring replaced by fixed sizes, since no real layout
 * takes place in a test. The row height can be changed midway, which lets a row grow after it was
 * drawn.
 */
import {NavigationContainer} from '@react-navigation/native';
import {render, screen} from '@testing-library/react-native';
import {act} from 'react';
import {Text} from 'react-native';
import {PlaceKeepingList} from './PlaceKeepingList';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
let mockRowHeight = 100;
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: () => ({x: 0, y: 0, width: 400, height: 900}),
  measureFirstChildLayout: () => ({x: 0, y: 0, width: 400, height: 0}),
  measureItemLayout: () => ({x: 0, y: 0, width: 400, height: mockRowHeight}),
}));

const listOf = (...names: string[]) => (
  <NavigationContainer>
    <PlaceKeepingList data={names} renderItem={({item}) => <Text>{item}</Text>} />
  </NavigationContainer>
);

/** The view that the list has put around a row. */
function cellOf(name: string) {
  // Climbs from the text to the nearest ancestor with an `onLayout`, or to the root if there is
  // none.
  let cell = screen.getByText(name);
  while (!cell.props.onLayout && cell.parent) cell = cell.parent;
  return cell.props;
}

test('a row that grows moves the next one, and one that is measured when it is gone does no harm', () => {
  render(listOf('Asha', 'Bina', 'Chitra'));
  const measured = {nativeEvent: {layout: {width: 400, height: 150}}};
  mockRowHeight = 150;
  act(() => cellOf('Asha').onLayout(measured));
  expect(cellOf('Bina').style.top).toBe(150);

  // Taken while the row still exists, so that its size can be reported after the row has gone.
  const {onLayout} = cellOf('Chitra');
  screen.rerender(listOf('Asha', 'Bina'));
  expect(screen.queryByText('Chitra')).toBeNull();
  act(() => onLayout(measured));
  screen.unmount();
});
