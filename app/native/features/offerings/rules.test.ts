import type {InstructionRecord} from '#/domain/instructionForm';
import {calculateStepUpAmount, getBoostAmount} from './amounts';
import {getDIYDefaultPlans, getGroupedFunds, getRebalanceFundsAndAmount} from './fundSplit';
import {getDayAndMonth, getInvestmentInfo} from './investmentDates';
import {getNewPlanList} from './plans';
import {generateFundSplitForPPG} from './principalProtection';

describe('the dates of an investment are India’s, in any zone (TEST_ZONE)', () => {
  // Half past one in the night of 20 March in India, and still the 19th in the west.
  beforeAll(() => void jest.useFakeTimers({now: new Date('2026-03-19T20:00:00Z')}));
  afterAll(() => void jest.useRealTimers());

  const midnight = (day: string) => `${day}T00:00:00+05:30`;
  const sip = (instructionForm: InstructionRecord, day: string, payment: string, isExchange = false) =>
    getInvestmentInfo({instructionType: 'recurring', instructionForm}, day, undefined, payment, isExchange);

  test.each([
    ['2026-03-28', 'Sun Apr 05 2026 00:00:00 GMT+0530'],
    ['2026-03-05', 'Thu Mar 05 2026 00:00:00 GMT+0530'],
    ['2026-03-06', 'Sun Apr 05 2026 00:00:00 GMT+0530'],
    ['2026-12-06', 'Tue Jan 05 2027 00:00:00 GMT+0530'],
    ['soon', undefined],
  ])('a SIP on the 5th with the minimum %s begins on %s', (minimum, first) => {
    expect(sip({min_recurring_date: midnight(minimum)}, '5', 'automatic').nextSIPDate).toBe(first);
  });

  test('paid now, a SIP goes on after the gateway’s minimum, or two days after the exchange’s', () => {
    const defaults = {minimum_next_investment_date: midnight('2026-04-20')};
    const form = {
      first_sip_installment_via_pg_defaults: defaults,
      first_sip_installment_via_mandate_defaults: defaults,
    };
    expect(sip(form, '21', 'IMMEDIATE').secondSIPDate).toMatch('Apr 21');
    expect(sip(form, '21', 'IMMEDIATE', true).nextSIPDate).toMatch('May 21');
    expect(sip({}, '21', 'IMMEDIATE', true).nextSIPDate).toMatch('Apr 21');
    expect(sip({}, '21', 'IMMEDIATE')).toEqual({sipDate: '21'});
    // Not on the very day of the first payment, which may count for tomorrow
    for (const first of ['2026-03-20', '2026-03-21']) {
      const atOnce = {start_date: midnight(first), minimum_next_investment_date: midnight(first)};
      const {nextSIPDate} = sip(
        {first_sip_installment_via_pg_defaults: atOnce},
        first.slice(-2),
        'IMMEDIATE',
      );
      expect(nextSIPDate).toMatch(`Apr ${first.slice(-2)}`);
    }
  });

  test('a one-time payment falls on today or on its chosen day, which the calendar’s leaf names too', () => {
    const form = {instructionType: 'onetime', instructionForm: {min_one_time_date: midnight('2026-03-24')}};
    const chosen = midnight('2026-04-01');
    expect(getInvestmentInfo(form, chosen, chosen, 'IMMEDIATE', false)).toEqual({
      sipDate: '1',
      scheduleDate: '2026-03-19T18:30:00.000Z',
    });
    const {scheduleDate = ''} = getInvestmentInfo(form, chosen, chosen, 'automatic', false);
    expect(getDayAndMonth(scheduleDate)).toEqual({day: 1, month: 'APR'});
  });
});

test('step-ups and boosts are rounded up to whole hundreds, without the noise of floating points', () => {
  expect([5550, 5000, 3000].map(amount => calculateStepUpAmount(0.1, amount))).toEqual([600, 500, 300]);
  expect([getBoostAmount('5050', 10), getBoostAmount(2000, 15)]).toEqual(['600', '300']);
});

test.each([
  [5000, [100, 500], [2500, 2500]],
  [1000, [100, 100, 100], [300, 300, 400]],
  [250, [100, 100], [100, 200]],
  [700, [100, 500], [200, 500]],
  [0, [100], []],
  [900, [], []],
])('a gap of %i over the multiples %j is spread as %j', (gap, multiples, shares) => {
  const kept = multiples.map((investment_in_multiples_of, id) => ({
    id,
    amount: 1000,
    investment_in_multiples_of,
  }));
  const form = {
    recommendedFundSplit: [...kept, {id: 98, amount: gap}],
    customFundSelection: [{id: 99, amount: 700}, ...kept],
  };
  expect(getRebalanceFundsAndAmount(form)).toEqual({customFunds: kept, shares});
});

test('funds stand under their classes: equity first, the unknown last', () => {
  const [period] = generateFundSplitForPPG(500_000).data[0]?.funds_splits ?? [];
  const groups = getGroupedFunds([
    {asset_class: 'Gold', sub_asset_class: 'ETF'},
    {asset_class: {name: 'Debt', code: 'DEBT'}},
    ...(period?.funds_split.map(line => line.fund_scheme) ?? []),
    {asset_class: {name: 'Equity', code: 'EQUITY'}, sub_asset_class: {name: 'Large Cap', code: 'LARGE_CAP'}},
  ]);
  expect(groups.map(({displayName, order, funds}) => [displayName, order, funds.length])).toEqual([
    ['Equity : Large Cap', 11, 1],
    ['Others', 39, 1],
    ['Debt : Money Market', 39, 2],
    ['Gold : ETF', 49, 1],
  ]);
});

test('a fund goes into the plans that take its class', () => {
  const plans = Object.entries({
    ala_carte: {},
    debt: {asset_class: ['Debt']},
    equity: {asset_class: ['Equity']},
    elss: {asset_class: ['Equity'], sub_asset_class: ['ELSS']},
    closed: {asset_class: null},
  }).map(([code, meta]) => ({code, template: {code, name: code, meta}}));
  const codes = (hasPlans: boolean) =>
    getDIYDefaultPlans(plans, {asset_class: 'Equity', sub_asset_class: 'Index'}, hasPlans).map(
      ({code}) => code,
    );
  expect([codes(true), codes(false)]).toEqual([['ala_carte', 'equity'], ['ala_carte']]);
});

test('a plan that is held once at most is no longer on offer', () => {
  const templates = Object.entries({
    unplaced: {is_purpose: true},
    debt: {is_purpose: true, display_order: 2},
    elss: {is_purpose: true, is_singleton: true},
    principal_protection: {},
    brookling: {is_goal: true},
    external: {},
  }).map(([code, meta]) => ({code, name: code, meta}));
  const held = ['debt', 'elss', 'principal_protection'].map(template_code => ({template_code}));
  const {newPlansList, newGoalsList} = getNewPlanList(held, templates);
  expect([...newPlansList, ...newGoalsList].map(({code}) => code)).toEqual(['debt', 'unplaced', 'brookling']);
});
