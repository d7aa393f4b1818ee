/*
 * Tests the details section against the real store, filled by hand with a user, plans and labels
 * that stay the same. `hold` sets the holdings, and the test calls it a second time while the
 * section is mounted, to see the views follow the store. `rows` and `tabs` read what is on the
 * screen as plain text. The steps of the test build on one another, so their order matters.
 */
import {act, fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {callMeJson, callUserDetails} from '#/features/portfolio/user/userActions';
import {usableDataServiceActions} from '#/features/portfolio/wealth/udsSlice';
import {WealthStates} from '#/features/wealth/wealthStates';
import {store} from '#/shell/store';
import {WealthDetailsSection} from './WealthDetailsSection';

/**
 * Jest lifts `jest.mock` above this line and lets its factory refer to outer variables only if
 * their names begin with `mock`.
 */
const mockNavigation = {navigate: jest.fn()};
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // The object is read when the hook is called, not when the factory runs, because the constant
  // isn't initialised yet at that time.
  useNavigation: () => mockNavigation,
}));
// With the switch on, plans without money would be hidden.
jest.mock('#/services/switches', () => ({isFeatureEnabled: () => false}));

/**
 * The code doubles as the title, so a row shows the same name that the summary uses for the
 * offering.
 */
const plan = (code: string, template_code: string, created_on = '2020-01-01') => ({
  code,
  title: code,
  template_code,
  created_on,
});

/**
 * Only the product groups vary. The members' and the offerings' amounts stay the same and each add
 * up to the user's 300000.
 */
const hold = (product_groups: Record<string, number>) =>
  store.dispatch(
    usableDataServiceActions.setInvestmentSummaryResponse({
      version: 1,
      lead_id: 'lead',
      financial: {
        investments: {
          user: {current_value: '300000'},
          product_groups: Object.entries(product_groups).map(([product_group, current_value]) => ({
            product_group,
            current_value,
          })),
          members: [
            {member_id: 'asha', current_value: '100000'},
            {member_id: 'ravi', current_value: '200000'},
          ],
          offerings: [
            {offering: 'Savings', current_value: '100000'},
            {offering: 'House', current_value: '200000'},
          ],
        },
      },
    }),
  );

beforeAll(() => {
  const {dispatch} = store;
  // The names differ in case to show that the rows put them in one form. Tara has no entry in the
  // summary.
  const members = [
    {id: 'asha', display_name: 'ASHA RAO'},
    {id: 'ravi', display_name: 'ravi rao'},
    {id: 'tara', display_name: 'Tara Rao'},
  ];
  // Dispatching the fulfilled actions directly fills the store without making a request.
  dispatch(callUserDetails.fulfilled({data: {id: 'user', lead_id: 'lead', members}}, ''));
  dispatch(
    callMeJson.fulfilled(
      {
        offering_data: [
          {code: 'debt', name: 'Short Term', meta: {display_order: 1}},
          {code: 'lifestyle_goals', name: 'Skylen', meta: {display_order: 2, is_goal: true}},
        ],
        user_offerings: [
          plan('Savings', 'debt'),
          plan('Car', 'lifestyle_goals', '2026-03-01'),
          plan('House', 'lifestyle_goals', '2021-01-01'),
          plan('Trip', 'lifestyle_goals', '2026-02-01'),
          plan('Boat', 'lifestyle_goals', '2026-01-01'),
        ],
      },
      '',
    ),
  );
  dispatch(
    usableDataServiceActions.setGeneralLabels([
      {
        kind: 'product_group',
        items: [
          {code: 'MUTUAL_FUNDS', label: 'Mutual Funds'},
          {code: 'STOCKS', label: 'Stocks'},
          {code: 'BULLION', label: 'Bullion'},
        ],
      },
    ]),
  );
});

/**
 * `\s` also matches no-break spaces, so the expected texts can be written with ordinary ones.
 */
const rows = () =>
  screen.queryAllByTestId('summary-click-card').map(row => row.textContent?.replace(/\s/g, ' ').trim());
const tabs = () => screen.queryAllByRole('tab').map(tab => tab.textContent);

test('each view lists the largest first, and new goals without money are marked', () => {
  hold({STOCKS: 150_000, MUTUAL_FUNDS: 50_000, BULLION: 100_000});
  render(
    <Provider store={store}>
      <WealthDetailsSection currentValue={300_000} investorCount={3} wealthState={WealthStates.totalWealth} />
    </Provider>,
  );
  // Boat, Trip and Car have no money and come in order of creation. The oldest of them, Boat,
  // shows zero, while the two newer ones are marked as new.
  expect(rows()).toEqual(['House₹ 2.00 L', 'Savings₹ 1.00 L', 'Boat₹ 0', 'TripNew', 'CarNew']);

  fireEvent.click(screen.getByText('Products'));
  // These rows follow the order of the labels set above, not the amounts: Mutual Funds is first
  // with the smallest.
  expect(rows()).toEqual(['Mutual Funds₹ 50.00 K', 'Stocks₹ 1.50 L', 'Bullion₹ 1.00 L']);

  fireEvent.click(screen.getByText('Investors'));
  expect(rows()).toEqual(['Ravi Rao₹ 2.00 L', 'Asha Rao₹ 1.00 L', 'Tara Rao₹ 0']);
  fireEvent.click(screen.getByText('Asha Rao'));
  expect(mockNavigation.navigate).toHaveBeenCalledWith('wealth_investor_screen', {member_id: 'asha'});

  // The stocks are sold while the last view is open.
  act(() => void hold({MUTUAL_FUNDS: 300_000}));
  // Investors was chosen at index 2. Without Products there are two views, and 2 < 2 is false, so
  // the section goes back to index 0, Plans.
  expect(tabs()).toEqual(['Plans', 'Investors']);
  expect(rows()[0]).toBe('House₹ 2.00 L');
});
