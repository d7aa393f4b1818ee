import {
  calculateDates,
  calculateFinancialYearsCount,
  calculatePercentages,
  filterJourneyYears,
  formatDataPoints,
  generateMarkerPoints,
  getAssetClassDetails,
  getAssetValue,
  getAverageInflationRate,
  getFinancialYear,
  getPortfolioVsInflationState,
  reformatDateData,
  segregateAssets,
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

test.each([
  ['2025-05-10', '2020-04-01', '2025-03-31', 5],
  ['2025-01-15', '2020-01-02', '2024-12-31', 6],
  ['2025-12-17', '2020-10-01', '2025-09-30', 6],
])('on %s the journey runs from %s to %s', (today, from_date, to_date, years) => {
  jest.setSystemTime(new Date(`${today}T00:30:00+05:30`));
  expect(calculateDates()).toEqual({from_date, to_date});
  expect(calculateFinancialYearsCount(from_date, to_date)).toBe(years);
});

test('the journey becomes points of a chart, with a marker for everything that happened', () => {
  const sip = {label: 'SIP started for 4.00 K', style: 'sip_started'};
  const points = formatDataPoints(
    reformatDateData([
      {date: '2024-04-05', value: '1000.5', markers: [sip, {}]},
      {date: '2024-05-31', value: '2000'},
    ]),
  );
  expect(points[1]).toEqual({x: new Date(2024, 4, 31), y: 2000, originalMarkers: []});
  const marker = {x: new Date(2024, 3, 5), y: 1000.5, date: '05 Apr 2024'};
  expect(generateMarkerPoints(points)).toEqual([
    {...marker, label: sip.label, markerType: 'sip_started'},
    {...marker, label: '', markerType: ''},
  ]);
  expect(['15-04-2023', '15-03-2023'].map(getFinancialYear)).toEqual(['2023-2024', '2022-2023']);
});

test('assets are summed by class and by what they are called', () => {
  const row = (asset_class: string, sub_asset_class: string, current_value: string) => ({
    asset_class,
    sub_asset_class,
    current_value,
  });
  const rows = [
    row('DEBT', 'GILT_WITH_10Y_CONSTANT_DURATION', '100.0000'),
    row('EQUITY', 'LARGE_CAP', '150.5000'),
    row('EQUITY', 'MID_CAP', '49.5000'),
    row('EQUITY', 'LARGE_CAP', '100.0000'),
  ];
  expect(segregateAssets(rows, 'sub_asset_class')).toEqual({
    DEBT: {'Gilt With 10y Constant Duration': 100},
    EQUITY: {'Large Cap': 250.5, 'Mid Cap': 49.5},
  });
  expect(calculatePercentages(rows, 400).map(({percentage}) => percentage)).toEqual([25, 37.6, 12.4, 25]);
  expect(getAssetValue(rows)).toEqual({assetName: 'EQUITY', assetValue: '150.5000'});
  expect(getAssetValue([row('EQUITY', '', '0'), row('DEBT', '', '5')])).toMatchObject({assetName: 'DEBT'});
  expect(getAssetClassDetails(getAssetValue([]).assetName)).toMatchObject({title: ''});
  expect(getAssetClassDetails('ART_AND_WINE')).toMatchObject({title: 'ART AND WINE'});
});
