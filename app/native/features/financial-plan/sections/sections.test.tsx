import {fireEvent, screen} from '@testing-library/react';
import type {StateChanges} from '#/testing/freshStore';
import {renderScreen} from '#/testing/renderScreen';
import {AddCustomGoalNudge} from './AddCustomGoalNudge';
import {cashFlowRows, savingsPotentialText} from './cashFlows';
import {destinationOf, planWealth} from './wealth';

test.each([
  ['externalMutualFund', '', {}, 'invest'],
  ['externalMutualFund', '', {MFkovantra: 5}, 'withUs'],
  ['externalMutualFund', '0', {MUTUAL_FUNDS: 5}, 'tracked'],
  ['externalMutualFund', '', {MFkovantra: 5, MUTUAL_FUNDS: 5}, 'sheet'],
  ['externalMutualFund', '5', {}, 'sheet'],
  ['externalStock', '', {}, 'add'],
  ['externalFixedDeposits', '0', {BANK_ACCOUNTS: 5}, 'tracked'],
  ['externalFixedDeposits', '5', {BANK_ACCOUNTS: 5}, 'sheet'],
  ['bankSavings', '', {}, 'sheet'],
  ['externalPMS', undefined, {PMS: 5}, 'sheet'],
])('%s entered as %j, with %j tracked, opens: %s', (key, answer, held, destination) => {
  const {rows} = planWealth({[key]: answer}, {MFkovantra: 0, ...held});
  expect(rows.filter(row => row.key === key).map(destinationOf)).toEqual([destination]);
});

test('a row of wealth adds up rounded parts, and the total the exact ones', () => {
  const {rows, total} = planWealth(
    {externalMutualFund: '100', bankSavings: 10},
    {MFkovantra: 1.5, MUTUAL_FUNDS: 2.5, PMS: 7},
  );
  expect(rows.map(({value}) => value)).toEqual([105, 0, 0, 10, 0, 0, 7, 0]);
  expect(total).toBe(121);
});

test('yearly amounts are shown by month, and a deficit has a minus sign from a thousand on', () => {
  const rows = cashFlowRows({
    otherAnnualIncome: '100000',
    monthlyExpense: '500',
    carLoan: {amount: '7', maturity: ''},
  });
  expect(rows.map(({value}) => value)).toEqual([0, 0, 8333, 500, 0, 7]);
  expect([-999, -1000].map(amount => savingsPotentialText(amount).includes('-'))).toEqual([false, true]);
});

test.each([
  [[], 'Plan for Emergencies', 'emergency'],
  [['My EMERGENCY fund'], 'Plan Your Dream Getaway', 'vacation'],
  [['Emergency', 'Vacation'], 'Build Your Wealth', ''],
])('with the goals %j the next suggestion is "%s"', async (titles, title, preset) => {
  const invest = jest.fn();
  const financial_data = {form_data: {}, api_payload: {goals: titles.map(goal => ({title: goal}))}};
  const {store} = await renderScreen(
    'financial_planning_summary',
    () => (
      <AddCustomGoalNudge sip={1e7} totalWealtCreated={2500} yearToRetirement={2050} handleClick={invest} />
    ),
    {state: {user: {meJsonResponse: {financial_data}}} as StateChanges},
  );
  screen.getByText(title);
  fireEvent.click(screen.getByTestId('pitch-add-custom-goal'));
  expect(store.getState().financialVideoPlans).toMatchObject({
    showCustomGoalOption: !!preset,
    addGoalSelectedOption: preset,
  });
  expect(invest).toHaveBeenCalledTimes(preset ? 0 : 1);
});
