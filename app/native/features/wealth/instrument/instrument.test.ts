import type {Holding} from '../holdings/rows';
import {type Customer, getActionRules} from './actionRules';
import {getCardFilterData} from './cardFields';

const own = {
  product_group: 'MUTUAL_FUNDS',
  managed_by: 'KOVANTRA',
  member_id: 'a',
  offering: 'debt',
  instrument_name: 'Liquid Fund',
  current_value: '10',
};
const direct = {...own, instrument_name: 'Liquid Fund Direct'};
const tracked = (product_group: string, product?: string) => ({
  ...own,
  managed_by: 'NON_KOVANTRA',
  product_group,
  product,
});

function offered(holding: Holding, customer: Partial<Customer>) {
  const {invest, update, hideDelete, more, isAnyOptionsEligible} = getActionRules(holding, {
    isAdvisory: false,
    isAssisted: false,
    hasPlans: true,
    ...customer,
  });
  return [
    !invest.hide && (invest.disabled ? '(invest)' : 'invest'),
    !update.hide && (update.disabled ? '(update)' : 'update'),
    !hideDelete && 'delete',
    ...(isAnyOptionsEligible
      ? [!more.hideMoveInvestment && 'move', !more.hideWithdraw && 'withdraw', !more.hideSwitch && 'switch']
      : []),
  ]
    .filter(Boolean)
    .join(' ');
}

test.each<[string, Holding, Partial<Customer>, string]>([
  ['a fund', own, {}, 'invest move withdraw switch'],
  ['a fund without other plans', own, {hasPlans: false}, 'invest withdraw switch'],
  ['a direct fund without the subscription', direct, {}, '(invest) move withdraw switch'],
  ['a subscriber’s direct fund', direct, {isAdvisory: true}, 'invest move withdraw'],
  ['an assisted customer’s fund', direct, {isAssisted: true}, ''],
  ['a protected fund', {...own, offering: 'principal_protection'}, {}, 'withdraw switch'],
  ['an emptied fund', {...own, current_value: '0.0000'}, {}, 'invest move'],
  ['an outside fund', tracked('MUTUAL_FUNDS'), {}, 'update move'],
  ['nobody’s stock', {...tracked('STOCKS'), member_id: ''}, {}, '(update) move'],
  ['a deposit', tracked('BANK_ACCOUNTS'), {}, 'update delete move'],
  ['a subscriber’s savings account', tracked('BANK_ACCOUNTS', 'SAVINGS_AC'), {isAdvisory: true}, 'move'],
  ['a property', tracked('REAL_ESTATE'), {}, 'update delete'],
  ['a credit card', tracked('CREDIT_CARD'), {}, 'delete'],
  ['a health policy', tracked('HEALTH_INSURANCE'), {}, ''],
])('what can be done with %s', (_, holding, customer, actions) => {
  expect(offered(holding, customer)).toBe(actions);
});

test.each<[string, Holding, object]>([
  [
    'BANK_ACCOUNTS',
    {
      cost_value: '0.0000',
      total_gain_loss: '0.0000',
      units: '1',
      annotations: {maturity_amount: 610, interest_rate: '7.25'},
    },
    {cost_value: '₹ 0', maturity_amount: '₹ 610', interest_rate: '7.3'},
  ],
  [
    'STOCKS',
    {
      unrealised_gain_loss: '-345.4',
      units: '12.3456',
      source: 'stock.data_aggregator.equity',
      instrument_start_date: '2024-03-05',
    },
    {
      unrealised_gain_loss: '- ₹ 345',
      units: ' 12.346',
      instrument_start_date: '5 March, 2024',
      source: 'NSDL',
    },
  ],
  ['GOVERNMENT_SAVINGS', {total_gain_loss: 5, unrealised_gain_loss: 5, xirr: '7.1'}, {xirr: 7.1}],
  ['REAL_ESTATE', {total_gain_loss: 150_000, unrealised_gain_loss: 5}, {total_gains: '₹ 1,50,000'}],
  ['REAL_ESTATE', {total_gain_loss: -0.3}, {total_gains: '₹ 0'}],
  [
    'CREDIT_CARD',
    {disbursed_amount: '48200.0000', emi_frequency: 'MONTHLY', start_date: '2024-03-05'},
    {
      disbursed_amount: '₹ 48,200',
      emi_amount: '₹ 0',
      emi_frequency: 'Monthly',
      interest_rate: '-',
      start_date: '05 Mar 2024',
      end_date: '-',
    },
  ],
  [
    'LIFE_INSURANCE',
    {
      instrument_name: 'Konkan Life Smart Protect Plus',
      premium_amount: 900,
      premium_frequency: 'HALF_YEARLY',
      annotations: {
        premium_tenure: 1,
        premium_till_maturity: 'false',
        recommended_riders: [{rider: 'critical_illness', is_covered: false}],
      },
    },
    {
      instrument_name: 'Konkan Life Smart Prot...',
      premium_amount: '₹ 900',
      premium_frequency: 'Half Yearly',
      premium_tenure: '1 Year',
      critical_illness: 'No',
    },
  ],
  ['STAMPS', {cost_value: 5}, {}],
])('the rows of %s, in their order', (group, holding, rows) => {
  expect(Object.entries(getCardFilterData(holding, group))).toEqual(Object.entries(rows));
});
