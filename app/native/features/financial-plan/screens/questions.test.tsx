import {act, fireEvent, screen} from '@testing-library/react';
import {CURRENT_YEAR} from '#/features/planner/constants';
import type {StateChanges} from '#/testing/freshStore';
import {renderScreen} from '#/testing/renderScreen';
import {AddNameAndDob} from './AddNameAndDob';
import {IncomeAfterTaxes, MonthlySpend, OtherProvidentFunds} from './amountQuestions';
import {Retirement} from './Retirement';

const field = (id: string) => screen.getByTestId<HTMLInputElement>(`textinput-${id}`);
const type = (id: string, value: string) => fireEvent.change(field(id), {target: {value}});
const arrow = () => screen.getByTestId<HTMLButtonElement>('survey-icon-button');
const next = () => act(async () => void fireEvent.click(arrow()));
const accepts = (id: string, values: string[]) =>
  values.map(value => {
    type(id, value);
    return !arrow().disabled;
  });
const family = (...members: object[]) => ({state: {user: {userDetailsResponse: {members}}} as StateChanges});

test('the retirement age must lie between next year and 70, and older people are told whose age counts', async () => {
  const born = {display_name: 'Uma', date_of_birth: `${CURRENT_YEAR - 68}-12-31`};
  await renderScreen('retirement', Retirement, family(born, {}));
  expect(accepts('retirement', ['68', '69', '70', '71', '0', ''])).toEqual([
    false,
    true,
    true,
    false,
    false,
    false,
  ]);
  screen.getByText(/derived based on Uma's information/);
});

test('an income can be 25 crore, or left empty', async () => {
  const {store} = await renderScreen('income_after_tax', IncomeAfterTaxes);
  expect(accepts('income_after_tax', ['250000001', '250000000', ''])).toEqual([false, true, true]);
  await next();
  expect(store.getState().form.monthlyIncomeAfterTax).toBe('0');
});

test('expenses start with the draft’s value, and must be at least a thousand', async () => {
  const financial_data = {draft_fp: true, form_data: {monthlyExpense: 40_000}};
  await renderScreen('monthly_spends', MonthlySpend, {
    state: {user: {meJsonResponse: {financial_data}}} as StateChanges,
  });
  expect(field('monthly_spends').value).toBe('40,000');
  expect(accepts('monthly_spends', ['999', '1000', ''])).toEqual([false, true, false]);
});

test('a holding doesn’t accept "0", but a cleared provident fund is stored as 0', async () => {
  const {store} = await renderScreen('other_provident_funds', OtherProvidentFunds);
  type('other_provident_funds', '5');
  type('other_provident_funds', '0');
  expect(field('other_provident_funds').value).toBe('5');
  type('other_provident_funds', '');
  await next();
  expect(store.getState().form.externalOtherProvidentFunds).toBe('0');
});

test('a profile without a first name accepts one with letters only, and at most twenty', async () => {
  await renderScreen('financial_plan_form', AddNameAndDob, family({date_of_birth: '1990-03-07'}));
  const name = 'family-name-signup';
  expect(accepts(name, ['4', ' Al', 'Al  Bo', 'a'.repeat(21)])).toEqual([false, false, false, true]);
  await next();
  expect(screen.getByRole('alert').textContent).toContain('Max character limit is 20');
});
