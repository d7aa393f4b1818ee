import {capitalizeWords, getImageSource, humanizeAmount} from './helpers';

test('an amount of zero is a text, what is no amount isn’t', () => {
  expect(humanizeAmount()).toEqual({value: '0', unit: ''});
  expect(humanizeAmount(null)).toEqual({value: '0', unit: ''});
  expect(humanizeAmount('0')).toEqual({value: '0', unit: ''});
  expect(humanizeAmount('none')).toEqual({value: 0, unit: ''});
  expect(humanizeAmount('150000')).toEqual({value: '1.50', unit: 'L'});
});

test('words are split only at blanks, which are kept', () => {
  expect(capitalizeWords('  MID-CAP  fund_house')).toBe('  Mid-cap  Fund_house');
  expect(capitalizeWords(7)).toBe('');
});

test('an image lies on the web or in the app', () => {
  expect(getImageSource('https://example.com/logo.png')).toEqual({uri: 'https://example.com/logo.png'});
  expect(getImageSource(12)).toBe(12);
  expect(getImageSource('')).toBe('');
});
