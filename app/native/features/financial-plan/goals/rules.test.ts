import {CURRENT_YEAR} from '#/features/planner/constants';
import {getLocaleFormattedDate, retirementAgeError, typedYears} from '#/features/planner/plan/ages';
import {getGoalObj} from '#/features/planner/plan/requestGoals';
import * as rules from './rules';

test.each([
  [95.4, '', 'OFF TRACK', false],
  [95.5, `${CURRENT_YEAR}-12-01`, 'ON TRACK', true],
  [Number.NaN, '', 'OFF TRACK', false],
  [99.6, getLocaleFormattedDate(new Date()), 'Met', true],
  [97, getLocaleFormattedDate(new Date()), 'Not Met', true],
  [50, `${CURRENT_YEAR - 1}-12-01`, 'Not Met', false],
  [50, '2020-12-01', 'Not Met', false],
])('a goal covered by %d percent, with investing until "%s", shows %s', (cover, end, label, isGood) => {
  expect(rules.goalStatus(cover, end)).toEqual({label, isGood});
});

test('a field for years accepts only digits, and otherwise keeps its value', () => {
  const typed = ['', '0', '00', 'x', '-5', '5a', '5.5', ' 7 '];
  expect(typed.map(text => typedYears(text, '3'))).toEqual(['', '0', '3', '3', '5', '5', '55', '7']);
});

test('each field accepts the values at its limits, and none beyond them', () => {
  const taken = <Value>(error: (value: Value) => string, ...values: Value[]) =>
    values.filter(value => !error(value));
  expect(taken(rules.goalAmountError, 0, 99_999, 100_000, 999_999_999, 1e9)).toEqual([100_000, 999_999_999]);
  expect(taken(rules.goalYearsError, '', '0', '1', '40', '41')).toEqual(['1', '40']);
  expect(taken(rules.childAgeError, '', '0', '15', '16')).toEqual(['0', '15']);
  expect(taken(age => retirementAgeError(age, 35), '0', '35', '36', '70', '71')).toEqual(['36', '70']);
  expect(
    taken(rules.goalNameError, 'Home', ' Vacation ', 'my retirement', 'College', 'home', 'Hill Home'),
  ).toEqual(['home', 'Hill Home']);
});

test.each([
  ['South Goa', 'Vacation', 'South Goa Vacation'],
  ['Dream car', '+ New', 'Dream car  '],
])('%s of the kind %s opens again as it was saved', (name, kind, title) => {
  expect(rules.customGoalTitle(` ${name} `, kind)).toBe(title);
  expect(rules.kindOfCustomGoal(title)).toBe(kind);
  expect(rules.customGoalFields(getGoalObj(title, 500_000, CURRENT_YEAR + 3))).toEqual({
    name,
    amount: 500_000,
    years: '3',
  });
});

test.each([
  ['0', 'Tara', 'olderKidName'],
  ['1', 'Tara', 'youngerKidName'],
  ['2', 'Tara', undefined],
  ['3', 'Tara', 'olderKidName'],
  // Added already, by a press whose answer was lost or on another phone.
  ['1', 'Ira', 'olderKidName', false],
  ['2', 'Dev', 'youngerKidName', false],
  // Left over from an earlier plan.
  ['0', 'Ira', 'olderKidName'],
])('in a plan for children "%s" a new child %s belongs to %s', (key, name, nameKey, isNew = true) => {
  const answers = {
    kidsCount: {key},
    kidOneDetails: {olderKidName: 'Ira', olderKidAge: 9},
    kidTwoDetails: {youngerKidName: 'Dev', youngerKidAge: 5},
  };
  expect(rules.placeOf(answers, name, true)).toEqual(nameKey && {nameKey, isNew});
});
