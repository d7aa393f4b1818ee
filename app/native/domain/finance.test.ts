import {
  calculateAge,
  computeFutureAmount,
  computeFutureAmountRecurring,
  computeIncreasedAmount,
  computeStampduty,
} from './finance';

afterEach(() => jest.useRealTimers());

test('stamp duty and a tenth more', () => {
  expect([0, 123_456, 150_000, 250_000].map(computeStampduty)).toEqual(['0.00', '6.17', '7.50', '12.50']);
  expect([1000, 333.33].map(computeIncreasedAmount)).toEqual([1100, 366.66]);
});

test('age in whole years', () => {
  jest.useFakeTimers({now: new Date(2026, 4, 10, 0, 0, 1)});
  expect(['2008-05-10', '2008-05-11', new Date(2008, 4, 9), undefined, 'unknown'].map(calculateAge)).toEqual([
    18, 17, 18, 0, 0,
  ]);
  jest.setSystemTime(new Date(2026, 1, 28));
  expect(calculateAge('2008-02-29')).toBe(18);
});

test('what one investment and a rising SIP grow to', () => {
  expect(computeFutureAmount(100_000, 10, 0.12)).toBe(310_584);
  expect(computeFutureAmount(999.9, 10)).toBe(999);
  expect(computeFutureAmountRecurring(10_000, 1, 0.12)).toBeCloseTo(128_093.28, 2);
  expect(computeFutureAmountRecurring(10_000, 10, 0.12)).toBeCloseTo(3_374_326.26, 2);
});

test.each([
  [0, 0.1],
  [0, 0],
  [0.12, 0],
  [0.12, 1.01 ** 12 - 1],
])('a SIP equals the sum of its instalments at a rate of %f, rising by %f', (rate, stepUp) => {
  let sum = 0;
  for (let month = 0; month < 36; month++) {
    sum += 500 * (1 + stepUp) ** Math.floor(month / 12) * (1 + rate / 12) ** (36 - month);
  }
  expect(computeFutureAmountRecurring(500, 3, rate, stepUp)).toBeCloseTo(sum, 5);
});
