import {formatInIndia, fromIndianClock, indianClock, startOfIndianDay} from './indianTime';

// These pass in every time zone: TEST_ZONE sets another one.

test.each([
  ['2027-02-01', '2027-02-01 00:00'],
  ['2027-01-31T18:30:00Z', '2027-02-01 00:00'],
  ['2027-01-31T18:29:59Z', '2027-01-31 23:59'],
  ['2027-02-01T00:00:00+05:30', '2027-02-01 00:00'],
])('%s is that day in India', (moment, shown) => {
  expect(formatInIndia(moment, 'YYYY-MM-DD HH:mm')).toBe(shown);
  const [day = ''] = shown.split(' ');
  expect([startOfIndianDay(moment), fromIndianClock(indianClock(day))]).toEqual([
    new Date(`${day}T00:00:00+05:30`),
    new Date(`${day}T00:00:00+05:30`),
  ]);
});

test('nothing is written for a missing or unreadable date', () => {
  expect([undefined, '', 'soon'].map(date => formatInIndia(date, 'YYYY'))).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});
