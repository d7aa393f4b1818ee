/*
 * Checks the limits of `amountError` and which one is reported first. The fund and the form have
 * different minimums and multiples, so each message reveals its source: 600 passes the fund's SIP
 * minimum of 500 but misses the form's 1,000. The empty fund leaves only the form and the general
 * maximum.
 */
import {amountError} from './amountRules';

const fund = {
  min_initial_investment_amount: 5000,
  min_investment_multiples: 100,
  sip: {monthly: {min_amount: 500, max_amount: 50_000}},
};
const form = {minAmount: 1000, instructionForm: {min_multiples_of_amount: 500}};

test.each([
  ['', fund, true, undefined],
  ['0', fund, true, 'Minimum investment amount is ₹ 5,000'],
  ['5050', fund, true, 'Amount should be in multiples of 100'],
  ['60100', fund, true, undefined],
  ['60100', fund, false, 'Amount must be less than or equal to 50,000'],
  ['400', fund, false, 'Minimum investment amount is ₹ 500'],
  ['600', fund, false, 'Minimum investment amount is ₹ 1,000'],
  ['1200', {}, false, 'Amount should be in multiples of 500'],
  ['1000000000', {}, false, 'Amount must be less than or equal to 99,99,99,999'],
])('case %#: "%s"', (text, limits, isOneTime, message) => {
  expect(amountError(text, limits, isOneTime, form)).toBe(message);
});
