import {render, screen} from '@testing-library/react-native';
import {Dimensions, Platform, StyleSheet, type TextStyle} from 'react-native';
import {KvSize14Weight440, KvSize14Weight520} from './typography';

jest.mock('react-native/Libraries/Text/Text', () => jest.requireActual('react-native/Libraries/Text/Text'));

const TAILS_TO_TOP = 14 * 1.21;

function drawn(words: string) {
  const {lineHeight, marginVertical = 0}: TextStyle = StyleSheet.flatten(screen.getByText(words).props.style);
  return {height: lineHeight as number, room: (lineHeight as number) + 2 * (marginVertical as number)};
}

test('a line has room for the tails of its letters, and a text still takes the height asked for', () => {
  render(
    <>
      <KvSize14Weight440>Buying gold</KvSize14Weight440>
      <KvSize14Weight440 truncate={1}>Shortly</KvSize14Weight440>
      <KvSize14Weight440 isParagraph>Many lines</KvSize14Weight440>
    </>,
  );
  for (const words of ['Buying gold', 'Shortly']) {
    expect(drawn(words).room).toBeCloseTo(14);
    expect(drawn(words).height).toBeCloseTo(TAILS_TO_TOP);
  }
  expect(drawn('Many lines')).toEqual({height: 20.44, room: 20.44});
});

test('a word within a paragraph doesn’t squeeze Android’s lines together', () => {
  render(
    <KvSize14Weight440 isParagraph>
      Buy <KvSize14Weight520>gold</KvSize14Weight520> today
    </KvSize14Weight440>,
  );
  expect(drawn('gold').height).toBe(Platform.OS === 'android' ? undefined : TAILS_TO_TOP);
});

test('with large letters a name is shown whole, but not where there is no room for more lines', () => {
  const window = Dimensions.get('window');
  const linesAt = (fontScale: number) => {
    Dimensions.set({window: {...window, width: 390, fontScale}});
    render(
      <>
        <KvSize14Weight440 truncate={1}>Large & Mid Cap</KvSize14Weight440>
        <KvSize14Weight440 keepsSize truncate={1}>
          A header
        </KvSize14Weight440>
      </>,
    );
    return ['Large & Mid Cap', 'A header'].map(words => screen.getByText(words).props.numberOfLines);
  };
  try {
    expect(linesAt(1)).toEqual([1, 1]);
    expect(linesAt(1.3)).toEqual([0, 1]);
  } finally {
    Dimensions.set({window});
  }
});
