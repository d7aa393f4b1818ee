import {act, fireEvent, screen} from '@testing-library/react';
import type {StateChanges} from '#/testing/freshStore';
import {renderScreen} from '#/testing/renderScreen';
import {FinancialSummary} from '../screens/FinancialSummary';
import type {FiguresStatus} from './planRefresh';

let mockShow: (status: FiguresStatus) => void;
jest.mock('./planRefresh', () => ({
  hasSyncHappenedRecently: () => Promise.resolve(false),
  createPlanRefresh({setStatus}: {setStatus: typeof mockShow}) {
    mockShow = setStatus;
    return {getOfferingDetailsAndHitPossibilityAPI() {}, cancel() {}};
  },
}));

const field = () => screen.getByTestId<HTMLInputElement>('textinput-edit-monthlyExpense');

test('a recalculation doesn’t close an open editor, or lose what is typed in it', async () => {
  const financial_data = {form_data: {monthlyExpense: '40000'}, api_payload: {goals: []}};
  const userDetailsResponse = {id: '1', lead_id: 'lead', members: [{id: 'uma', date_of_birth: '1990-05-10'}]};
  await renderScreen('financial_planning_summary', FinancialSummary, {
    state: {user: {meJsonResponse: {financial_data}, userDetailsResponse}} as StateChanges,
  });
  await act(async () => mockShow('ready'));
  fireEvent.click(await screen.findByTestId('additional-savings-potential-value'));
  fireEvent.click(await screen.findByTestId('card-monthlyExpense'));
  await screen.findByTestId('textinput-edit-monthlyExpense');
  fireEvent.change(field(), {target: {value: '90000'}});
  await act(async () => mockShow('loading'));
  screen.getByTestId('goals-skeleton');
  expect(field().value).toBe('90,000');
  await act(async () => mockShow('ready'));
  expect(field().value).toBe('90,000');
});
