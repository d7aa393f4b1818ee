import {
  amountToString,
  amountWithComma,
  currencyFormatter,
  deHumanizeAmount,
  getNumberWithOrdinal,
  humanizeAmount,
  inWords,
  inWordsNumber,
  isNumeric,
  ordinalize,
  removeCommasFromNumber,
  roundDownToClosestHundred,
  roundDownToClosestThousand,
} from './amounts';

const missing = undefined as never;
const thin = '\u2009';

test.each([
  [0, 0, ''],
  [missing, 0, ''],
  [null, 0, ''],
  ['nothing', 0, ''],
  [-0.4, '0', ''],
  [999.5, '1000', ''],
  [1000, '1.00', 'K'],
  [99_994, '99.99', 'K'],
  [99_995, '1.00', 'L'],
  ['150000.5 rupees', '1.50', 'L'],
  [-150_000, '-1.50', 'L'],
  [9_999_994, '100.00', 'L'],
  [9_999_995, '1.00', 'Cr'],
])('%s in its unit', (amount, value, unit) => {
  expect(humanizeAmount(amount)).toEqual({value, unit});
});

test('units in words are singular for exactly one, and a given options record has no defaults', () => {
  const words = (amount: number) => humanizeAmount(amount, {precision: 2, unitInWord: true}).unit;
  expect([100_000, 100_400, 101_000, -100_000, 10_000_000, 25_000_000, 5000].map(words)).toEqual([
    'Lakh',
    'Lakh',
    'Lakhs',
    'Lakhs',
    'Crore',
    'Crores',
    'K',
  ]);
  expect(humanizeAmount(150_000, {unitInWord: true})).toEqual({value: '2', unit: 'Lakhs'});
});

test.each([
  [150_000, {}, '1.50L'],
  [150_000, {withSymbol: true, withSpace: true}, '₹_1.50_L'],
  [100_000, {withSymbol: true, withSpace: true, truncateZeros: true}, '₹_1_L'],
  [-150_000, {withSymbol: true, withSpace: true}, '₹_-1.50_L'],
  [500, {withSymbol: true, withSpace: true}, '₹_500_'],
  [5_000_000, {withSymbol: true, truncateZeros: true, unitInWord: true}, '₹_50_Lakhs'],
  [10_000_000, {withSymbol: true, truncateZeros: true, unitInWord: true}, '₹_1_Crore'],
  [1_500_000, {precision: 0}, '15L'],
  [45.678, {}, '46'],
  [2500, {withSymbol: true, withSpace: true, withSign: true}, '₹_+2.50_K'],
  [0, {withSign: true}, '+0'],
  [-2500, {withSign: true}, '-2.50K'],
  [missing, {withSymbol: true}, '₹0'],
])('%s as a short text with %j', (amount, options, text) => {
  expect(amountToString(amount, options)).toBe(text.replaceAll('_', thin));
});

test.each([
  [1_234_567.891, {}, '12,34,567.891'],
  [1_234_567.891, {withSymbol: true, withSpace: true, precision: 0}, '₹ 12,34,568'],
  [1_234_567.891, {withSpace: true, precision: 3}, ' 12,34,567.891'],
  [1234.5, {precision: 2}, '1,234.5'],
  [-100_000, {withSymbol: true}, '₹-1,00,000'],
  [-0.2, {precision: 0}, '0'],
  [999, {}, '999'],
  ['1234567', {}, '1234567'],
  ['1234567', {precision: 0}, '12,34,567'],
  [missing, {withSymbol: true, withSpace: true}, '₹ 0'],
])('%s in full with %j', (amount, options, text) => {
  expect(amountWithComma(amount, options)).toBe(text);
});

test.each([
  [missing, undefined, '0'],
  ['', undefined, '0'],
  ['abc', undefined, 'abc'],
  ['₹ 5.00', undefined, '₹ 5'],
  ['₹ 5.00', {precision: 2}, '₹ 5.00'],
  [-1234.567, undefined, '-1,234.57'],
  [1.005, undefined, '1.01'],
  [-0.001, undefined, '0'],
  [1234.5, {precision: 0, withSign: true, truncateTrailingZeros: true}, '+1,235'],
  [0, {withSign: true}, '0'],
  [1234.5678, {}, '1,234.568'],
  [-Infinity, undefined, '-∞'],
])('%s as currency with %j', (value, options, text) => {
  expect(currencyFormatter(value, options)).toBe(text);
});

test("groups and rounds as the platform's own formatter does", () => {
  for (const size of [1e-7, 0.01, 1, 1e3, 1e5, 1e7, 1e9, 1e12]) {
    for (const share of [0.123456, 0.5, 0.99996, 1.0005, 1.23455, 5.55555, 9.99]) {
      for (const precision of [0, 1, 2, 3]) {
        const number = size * share;
        const expected = number.toLocaleString('en-IN', {maximumFractionDigits: precision});
        expect([number, precision, currencyFormatter(number, {precision})]).toEqual([
          number,
          precision,
          expected,
        ]);
      }
    }
  }
});

test.each([
  [
    1_234_567,
    'twelve lakh thirty four thousand five hundred and sixty seven',
    'twelve lakhs thirty four thousand five hundred and sixty seven',
  ],
  [105, 'one hundred and five', 'one hundred and five'],
  [20_100_019, 'two crore one lakh and nineteen', 'two crores one lakh and nineteen'],
  [
    999_999_999,
    'ninety nine crore ninety nine lakh ninety nine thousand nine hundred and ninety nine',
    'ninety nine crores ninety nine lakhs ninety nine thousand nine hundred and ninety nine',
  ],
  [1_000_000_000, 'overflow', ''],
  [1e21, 'overflow', ''],
  [0, '', ''],
  ['12.5', 'twelve', ''],
  ['-5', null, ''],
  ['1,000', null, ''],
  ['', null, ''],
  [missing, null, ''],
])('%s in words', (amount, words, wordsOfDigits) => {
  expect([inWordsNumber(amount), inWords(amount)]).toEqual([words, wordsOfDigits]);
});

test('ordinals', () => {
  expect([1, 2, 3, 4, 10, 11, 12, 13, 21, 22, 101, 111, 112, 113, 123].map(ordinalize).join(' ')).toBe(
    '1st 2nd 3rd 4th 10th 11th 12th 13th 21st 22nd 101st 111th 112th 113th 123rd',
  );
  expect([getNumberWithOrdinal(5, true), getNumberWithOrdinal(0), ordinalize('')]).toEqual(['5 th', '', '']);
});

test('typed and formatted texts become numbers again', () => {
  expect(['₹ 1,50,000', '₹\u2009-1.50\u2009L', 12].map(deHumanizeAmount)).toEqual([150_000, -1.5, 12]);
  expect(
    ['1,23,456.7', ' 007', '98,76,54,32,10,98,76,54,321', '-5', 'x', '', undefined].map(
      removeCommasFromNumber,
    ),
  ).toEqual(['123456', '7', '98765432109876 54321'.replace(' ', ''), '-5', 'NaN', '', undefined]);
  expect(['', '12', '1e3', '12a', undefined].map(isNumeric)).toEqual([true, true, true, false, false]);
});

test('suggested amounts', () => {
  expect([1299, -150, -50].map(roundDownToClosestHundred)).toEqual([1200, -100, 0]);
  expect([1499, 1500, -1500, -500].map(roundDownToClosestThousand)).toEqual([1000, 2000, -1000, 0]);
});
