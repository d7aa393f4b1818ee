import {
  capitalizeWords,
  changeSpaceToHyphen,
  changeUndescoreToWord,
  getPercentage,
  isMinor,
  joinWords,
  pluralizeWord,
  roundOffByPrecision,
  roundOffDecimal,
  roundOffNumber,
  roundOffToTwo,
  toTitleCase,
  transformTextInSentenceCase,
} from './utilities';

afterEach(() => jest.useRealTimers());

test('people are minors until their eighteenth birthday', () => {
  jest.useFakeTimers({now: new Date(2026, 4, 10)});
  expect(
    ['2008-05-11', '2008-05-10', '2020-01-01', '1980-12-31'].map(day => isMinor(day, 'YYYY-MM-DD')),
  ).toEqual([true, false, true, false]);
  expect(['11/05/2008', '10/05/2008'].map(day => isMinor(day))).toEqual([true, false]);
  jest.setSystemTime(new Date(2026, 1, 28));
  expect(isMinor('2008-02-29', 'YYYY-MM-DD')).toBe(false);
  for (const day of [undefined, null, '', 'unknown']) expect(isMinor(day, 'YYYY-MM-DD')).toBe(false);
});

test('halves go up as they read on paper', () => {
  expect([1.005, 2.675, -1.005, 1e-7, 1e21, -0.001].map(roundOffToTwo)).toEqual([1.01, 2.68, -1, 0, 1e21, 0]);
  expect([2, 0, -2].map(precision => roundOffByPrecision(1234.5678, precision))).toEqual([
    1234.57, 1235, 1200,
  ]);
  expect(roundOffByPrecision(1250, -2)).toBe(1300);
  expect([2.5, -2.5, -0.2].map(roundOffNumber)).toEqual([3, -2, 0]);
  expect([2.45, 8.45, 2.449, 3, 0.1, -2.1, '2.45'].map(roundOffDecimal)).toEqual([3, 9, 2, 3, 0, -3, 3]);
});

test('shares', () => {
  expect([getPercentage(1, 3, 2), getPercentage('1', '3', 1), getPercentage(1, 0, 2)]).toEqual([
    33.33, 33.3, 0,
  ]);
});

test.each([
  ['HELLO_WORLD', 'Hello World'],
  ['ala_carte', 'Ala Carte'],
  ['mid-cap  fund (direct)', 'Mid Cap Fund Direct'],
  ['taxSaver', 'Tax Saver'],
  ['plan2024b', 'Plan 2024 B'],
  ["ASHA D'SOUZA", 'Asha Dsouza'],
  ['renée müller', 'Renee Muller'],
  ['आशा राव', 'आशा राव'],
  ['', ''],
  [undefined, ''],
])('%s as capitalised words', (text, words) => {
  expect(capitalizeWords(text)).toBe(words);
});

test.each([
  ['in_progress', 'In Progress'],
  ['SIP_due date', 'Sip Due Date'],
  ['PENDING', 'Pending'],
  ['in progress', 'in progress'],
  ['', ''],
  [null, null],
])('the code %s as words', (code, words) => {
  expect(changeUndescoreToWord(code)).toBe(words);
});

test('sentences, titles, slugs, lists and plurals', () => {
  expect(toTitleCase('growth-oriented PLAN (new)')).toBe('Growth-oriented Plan (New)');
  expect(transformTextInSentenceCase('ALL_TIME high')).toBe('All_time high');
  expect([' Invest  More\tNow ', '', undefined].map(changeSpaceToHyphen)).toEqual([
    'invest-more-now',
    '',
    undefined,
  ]);
  expect([[], ['A'], ['A', 'B'], ['A', 'B', 'C']].map(joinWords)).toEqual(['', 'A', 'B and A', 'B, C and A']);
  expect([0, 1, 2, undefined].map(count => pluralizeWord('fund', count))).toEqual([
    'fund',
    'fund',
    'funds',
    'funds',
  ]);
});
