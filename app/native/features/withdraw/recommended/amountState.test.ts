import {
  type AmountEvent,
  amountErrorText,
  amountReducer,
  initialAmountState,
  standingVerdict,
} from './amountState';

// The ruler goes by 2,500 up to 85,000.
const limits = {total: 87_266.41, minimum: 500};

const after = (...events: (AmountEvent | AmountEvent[])[]) =>
  events.flat().reduce((state, event) => amountReducer(state, event, limits), initialAmountState);

const typed = (text: string): AmountEvent => ({type: 'typed', text});
const ended: AmountEvent = {type: 'editingEnded'};
const rested: AmountEvent = {type: 'rulerRested'};
const passed: AmountEvent = {type: 'checked', verdict: {kind: 'optimised', extraCost: 0}};
const ruler = (...reports: number[]) =>
  reports.map((report): AmountEvent => ({type: 'rulerMoved', report: `${report}`}));
const entered = (amount: number) => [typed(`${amount}`), ended];
const running = {isWaiting: false};

test.each([
  ['a digit before the zero', ['₹50'], {amount: '5', cursor: 2}],
  ['the digit after that', ['₹50', '₹50'], {amount: '50', cursor: undefined}],
  ['a digit after the zero', ['₹05'], {amount: '5', cursor: undefined}],
  ['an amount pasted after the zero', ['₹05000'], {amount: '5000', hasError: false}],
  ['an amount pasted over it', ['5,000'], {amount: '5000'}],
  ['a digit in place of it', ['₹05000', '7', '₹70'], {amount: '70'}],
  ['a fraction', ['₹05', '₹5,000.75'], {amount: '5000'}],
  ['paise, one by one', ['₹05000', '₹5,000.', '₹5,0000', '₹5,00000'], {amount: '5000'}],
  ['on after a deleted digit', ['₹05000.', '₹5,0000', '₹500', '₹5000', '₹5,0000'], {amount: '50000'}],
  ['on after a point deleted at once', ['₹05000.', '₹5,000', '₹5,0000'], {amount: '50000'}],
  ['another first digit', ['₹07500', '₹,500', '8₹500'], {amount: '8500', cursor: '₹8,'.length}],
  ['a point behind the zero', ['₹0.', '₹05'], {amount: '5'}],
  ['no digits', ['₹05', '₹abc'], {amount: '', hasError: true}],
  ['a sign', ['-5000'], {amount: '', hasError: true}],
])('typing %s', (_, texts, expected) => {
  expect(after(texts.map(typed))).toMatchObject(expected);
});

test('digits typed behind shown paise change nothing, and a typed point is forgotten when the field is left', () => {
  const all = [...ruler(limits.total), typed('₹87,266.415')];
  expect(after(all).amount).toBe('87266.41');
  expect(after(typed('₹650.'), ended, typed('₹6500')).amount).toBe('6500');
  // Deleting the last of the paise takes the point with it.
  expect(after({type: 'reduced', amount: 650.5}, typed('₹650.'), typed('₹6500')).amount).toBe('6500');
});

test.each([
  [400, 'Amount must be greater than or equal to 500'],
  [650, 'Amount must be multiple of 100'],
  [90_000, 'Amount must be less than or equal to 87,266.41'],
])('%d is refused and never checked', (amount, text) => {
  expect(after(entered(amount))).toMatchObject({hasError: true, check: undefined});
  expect(amountErrorText(amount, limits)).toBe(text);
});

test.each([
  [600, 0, []],
  [1_300, 2_500, [2_500]],
  [6_100, 5_000, [2_500, 5_000]],
  [7_500, 7_500, [2_500, 5_000, 7_500]],
  [87_000, 85_000, [40_000, 82_500, limits.total]],
])(
  '%d stays in the field while the ruler follows to %d, before the answer or after it',
  (amount, rulerTarget, way) => {
    for (const state of [
      after(entered(amount), ruler(...way), passed),
      after(entered(amount), passed, ruler(...way)),
    ]) {
      expect(state).toMatchObject({amount: `${amount}`, rulerTarget, isRulerFollowing: false});
      expect(standingVerdict(state)).toBeDefined();
    }
  },
);

test('the ruler’s amount is checked once it rests, also all that is held', () => {
  const moved = [...entered(6_100), ...ruler(5_000), passed, ...ruler(7_500, limits.total)];
  expect(after(moved)).toMatchObject({amount: '87266.41', check: {isWaiting: true}});
  expect(standingVerdict(after(moved))).toBeUndefined();
  expect(after(moved, rested)).toMatchObject({amount: '87266.41', check: running, hasError: false});
  expect(after(moved, ruler(0), rested)).toMatchObject({amount: '0', check: undefined, hasError: true});
});

test('a hand stops the ruler on its way, and cancels a running check', () => {
  const onItsWay = [...entered(50_000), ...ruler(20_000)];
  expect(after(onItsWay, passed, ruler(17_500)).amount).toBe('17500');
  expect(after(onItsWay, passed, {type: 'rulerTouched'}, ruler(22_500)).amount).toBe('22500');
  expect(standingVerdict(after(ruler(5_000), rested, ruler(7_500), passed))).toBeUndefined();
});

test('typing cancels the check that waits for the ruler to rest, and is ignored while a check runs', () => {
  const state = after(entered(5_000), ruler(5_000), passed, ruler(10_000), typed('₹5,000'), rested);
  expect(state).toMatchObject({amount: '5000', check: undefined, rulerTarget: 10_000});
  expect(after(entered(5_000), typed('₹6,000')).amount).toBe('5000');
});

test('an amount is checked again only if another was checked since, or its check failed', () => {
  const checked = [...entered(5_000), ...ruler(5_000), passed];
  expect(standingVerdict(after(checked, typed('₹500'), entered(5_000)))).toBeDefined();
  expect(after(checked, ruler(10_000), rested, passed, entered(5_000)).check).toEqual(running);

  const failed = [...checked, ...entered(6_000), {type: 'checked'} as const];
  expect(after(failed)).toMatchObject({hasCheckFailed: true, verdict: undefined});
  expect(after(failed, ended)).toMatchObject({hasCheckFailed: false, check: running});
  expect(after(failed, entered(5_000)).check).toEqual(running);
});

test('an amount from a sheet needn’t be a multiple of 100, but must reach the least one', () => {
  const checked = [...entered(1_900), ...ruler(2_500), passed];
  const reduced = (amount: number) => after(checked, {type: 'reduced', amount}, {type: 'reductionApplied'});
  expect(reduced(950)).toMatchObject({amount: '950', check: running, hasError: false});
  expect(reduced(475)).toMatchObject({amount: '475', check: undefined, hasError: true});

  const longTerm = (amount: number) =>
    standingVerdict(after(checked, {type: 'longTermTaken', amount}, ended));
  expect(longTerm(1_234.56)).toMatchObject({kind: 'longTerm', amount: '1235'});
  expect(longTerm(480)).toBeUndefined();
});
