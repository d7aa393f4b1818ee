import {attemptsLine, requestAgainButton} from './wording';

jest.useFakeTimers({now: new Date('2026-12-15T12:00:00Z')});

test.each([
  [undefined, 'Request CAS Again in 24 Hrs', true],
  ['2026-12-14T12:50:00', 'Request CAS Again in 01 Hrs', true],
  ['2026-12-14T18:20:00+05:30', 'Request CAS Again in 01 Hrs', true],
  ['2026-12-14T12:00:00Z', 'Request CAS Again', false],
])('after a statement was requested at %s the button says “%s”', (time, label, disabled) => {
  expect(requestAgainButton(time)).toEqual({label, disabled});
});

test('the number of imports left is shown if known, and the next month if there are none', () => {
  expect([undefined, '', '2', '0'].map(attemptsLine)).toEqual([
    '',
    '',
    expect.stringContaining('2 more times'),
    expect.stringMatching(/available on: 01, Jan 2027$/),
  ]);
});
