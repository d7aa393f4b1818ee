import {
  beatsInflation,
  filterJourneyYears,
  getAverageInflationRate,
  getPortfolioVsInflationState,
} from './inflation';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('only whole financial years count, and their inflation is averaged as prices grow', () => {
  const year = (start_date: string, end_date: string, fy_inflation_rate = '4.4') => ({
    start_date,
    end_date,
    fy_inflation_rate,
  });
  const [first, second, third] = [
    year('2022-05-02', '2023-03-31', '9'),
    year('2023-04-01', '2024-03-31', '5.04'),
    year('2024-04-01', '2025-03-31'),
  ];
  expect(filterJourneyYears([first, second, third])).toEqual([second, third]);
  expect(filterJourneyYears([second, third, year('2025-04-01', '2025-06-30')])).toEqual([second, third]);
  expect(filterJourneyYears([year('2025-04-01', '2025-06-30')])).toEqual([]);
  expect(filterJourneyYears([])).toEqual([]);
  expect(getAverageInflationRate([second, third])).toBe(4.72);
  expect(getAverageInflationRate([])).toBeNaN();
});

test('a year without a rate is neither one of 0 %, nor won, nor lost', () => {
  const rates = ['5.04', null, '4.4', undefined, ''];
  expect(getAverageInflationRate(rates.map(fy_inflation_rate => ({fy_inflation_rate})))).toBe(4.72);
  const years = [
    [6, '5'],
    [5, '5'],
    [6, null],
    [null, '5'],
  ] as const;
  expect(years.map(([xirr, fy_inflation_rate]) => beatsInflation({xirr, fy_inflation_rate}))).toEqual([
    true,
    false,
    undefined,
    undefined,
  ]);
});

test.each([
  ['2022-05-12', 20, 'Not Enough Data'],
  ['2022-05-11', 6.72, 'Portfolio Outperformed Inflation'],
  ['2022-05-11', 6.71, 'XIRR affected due to recent trends'],
  ['2022-05-11', null, 'XIRR affected due to recent trends'],
  [undefined, 20, 'Not Enough Data'],
])('a journey since %s with an XIRR of %s: %s', (start, xirr, state) => {
  jest.setSystemTime(new Date('2025-05-10T12:00:00+05:30'));
  expect(getPortfolioVsInflationState(start, xirr, 4.72)).toBe(state);
});
