import dayjs from 'dayjs';
import {growthBracket, placeMarkers} from './figures';
import {personaOf} from './hooks';
import {entriesOf} from './layout';
import {toWidgetName} from './useSections';

const ago = (days: number) => dayjs().subtract(days, 'day').format('YYYY-MM-DD');

test.each([
  ['', '', 'NEW_USER'],
  ['', ago(179), 'ENGAGED_USER'],
  [undefined, ago(180), 'DORMANT_USER'],
  ['dormant_user', ago(1), 'DORMANT_USER'],
])('the service says %p and the last investment was %p: %s', (said, last, persona) => {
  expect(personaOf(said, last)).toBe(persona);
});

test('a growth exactly on a limit gets the smaller picture, and without wealth the largest', () => {
  expect([10, 11, 30, 50, 70, 71].map(growth => growthBracket(growth, 100))).toEqual([0, 1, 1, 2, 3, 4]);
  expect(growthBracket(1, 0)).toBe(4);
});

test.each([
  [0, 0, true],
  [23, 83, false],
  [23, 40, true],
  [25, 80, true],
  [90, 10, true],
])('streaks of %d and %d stay on the track; their labels overlap: %p', (first, second, areClose) => {
  const places = placeMarkers(first, second, 300);
  expect(places.areClose).toBe(areClose);
  expect(Math.max(places.firstLeft, places.secondLeft)).toBeLessThan(300);
});

test('a link names a section in any spelling', () => {
  for (const id of ['tax_advisory', 'tax-advisory', 'taxAdvisory', 'TAX_ADVISORY'])
    expect(toWidgetName(id)).toBe('TaxAdvisory');
  expect(toWidgetName(undefined)).toBe('');
});

test('widgets with the same name have different keys, which don’t change if another widget is added', () => {
  const keys = (...names: string[]) =>
    entriesOf({widgets: names.map(widget => ({widget}))}).map(({key}) => key);
  expect(new Set(keys('A', 'A')).size).toBe(2);
  expect(keys('B', 'A', 'A').slice(1)).toEqual(keys('A', 'A'));
});
