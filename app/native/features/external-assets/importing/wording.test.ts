import {attemptsLine, requestAgainButton} from './wording';

jest.useFakeTimers({now: new Date('2026-12-15T12:00:00Z')});

test.each([
  [undefined, 'Request CAS Again in 24 Hrs', true],
  ['2026-12-14T12:50:00', 'Request CAS Again in 01 Hrs', true],
  ['2026-12-14T18:20:00+05:30', 'Request CAS Again in 01 Hrs', true],
  ['2026-12-14T12:00:00Z', 'Request CAS Again', false],
])('a statement asked for at %s offers “%s”', (time, label, disabled) => {
  expect(requestAgainButton(time)).toEqual({label, disabled});
});

test('the imports left are told when known, and the next month when there are none', () => {
  expect([undefined, '', '2', '0'].map(attemptsLine)).toEqual([
    '',
    '',
    expect.stringContaining('2 more times'),
    expect.stringMatching(/available on: 01, Jan 2027$/),
  ]);
});
