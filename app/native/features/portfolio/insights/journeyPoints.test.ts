import {
  calculateDates,
  calculateFinancialYearsCount,
  formatDataPoints,
  generateMarkerPoints,
  getFinancialYear,
  reformatDateData,
} from './journeyPoints';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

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
