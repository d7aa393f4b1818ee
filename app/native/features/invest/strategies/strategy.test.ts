import {allocationToSave, isWhole} from './strategy';

test.each([
  [[33, 33, 34], true],
  [[100, 0, 0], true],
  [[50, 30, 15], false],
  [[120, -20, 0], false],
  [[100, Number.NaN, 0], false],
])('%j make a whole: %s', ([equity = 0, debt = 0, gold = 0], expected) => {
  expect(isWhole({equity, debt, gold})).toBe(expected);
});

test('a strategy is saved as its baskets, an own one as percentages even when it came as baskets', () => {
  const baskets_allocation = [
    {asset_class_code: 'equity', allocation: 35.2},
    {asset_class_code: 'debt', allocation: 40},
    {asset_class_code: 'equity', allocation: 24.8},
  ];
  expect(allocationToSave({code: 'safe', name: 'Safe', baskets_allocation})).toEqual({
    code: 'safe',
    baskets_allocation,
  });
  expect(allocationToSave({code: 'custom', baskets_allocation})).toEqual({
    code: 'custom',
    asset_allocation: {
      code: 'custom',
      custom_allocation: [
        {asset_class_code: 'equity', allocation: 60},
        {asset_class_code: 'debt', allocation: 40},
      ],
    },
  });
});
