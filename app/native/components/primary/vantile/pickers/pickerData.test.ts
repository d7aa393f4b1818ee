import {generateARangeOfNumbers, ordinalize} from './pickerData';

test.each([
  [0, '0 th'],
  [1, '1 st'],
  [2, '2 nd'],
  ['3', '3 rd'],
  [4, '4 th'],
  [11, '11 th'],
  [13, '13 th'],
  [21, '21 st'],
  [101, '101 st'],
  [112, '112 th'],
  [-1, '-1 th'],
])('%s is the %s', (day, text) => {
  expect(ordinalize(day)).toBe(text);
});

test('a wheel of days runs between two numbers, or over given ones', () => {
  expect(generateARangeOfNumbers(27, 28)).toEqual(['27 th', '28 th']);
  expect(generateARangeOfNumbers(1, 0)).toEqual([]);
  expect(generateARangeOfNumbers('0', 0, ['1', '5'])).toEqual(['1 st', '5 th']);
});
