import type {WithdrawCartEntry} from '../records';
import {customAmountError, instalmentError} from './fundAmount';

const fund = {minAmount: '500.0', netCurrentValue: 12_000} as WithdrawCartEntry;

test.each([
  [0, 'Amount must be greater than ₹ 500'],
  [400, 'Amount must be greater than ₹ 500'],
  [500, ''],
  [550, 'Amount must be multiple of 100'],
  [12_000, ''],
  [12_100, 'Available ₹ 12,000'],
])('a single withdrawal of %d: "%s"', (amount, message) =>
  expect(customAmountError(amount, fund)).toBe(message),
);

test('0 is refused, even where the fund has no minimum', () =>
  expect(customAmountError(0, {...fund, minAmount: undefined})).toBe('Enter an amount'));

test.each([
  [0, 'Amount must be greater than ₹ 500'],
  [555, ''],
  [1000, ''],
  [1001, 'Available ₹12000'],
])('twelve instalments of %d: "%s"', (amount, message) =>
  expect(instalmentError(amount, {least: 500, installments: 12, available: 12_000.75})).toBe(message),
);
