import {fireEvent, screen} from '@testing-library/react';
import {commonTrackEventApp} from '#/services/analytics/events';
import {renderScreen} from '#/testing/renderScreen';
import {HoldingsHeader} from './HoldingsHeader';

jest.mock('#/services/analytics/events', () => ({
  ...jest.requireActual('#/services/analytics/events'),
  commonTrackEventApp: jest.fn(),
}));

const Funds = () => (
  <HoldingsHeader
    count={3}
    productGroup="MUTUAL_FUNDS"
    mutualFundType="kovantra"
    kovantraInvestment={5}
    externalInvestment={0}
  />
);

const press = async (text: string) => fireEvent.click(await screen.findByText(text));

test('applied options are at the top of their list the next time, and a reset reports what it cleared', async () => {
  const {store} = await renderScreen('fund_filter_sort', Funds);
  for (const text of ['Filter', 'All Funds', 'See 36 more options', 'Axis Mutual Fund']) await press(text);
  expect(screen.getByText('2 Filters')).toBeTruthy();
  await press('Apply');
  const chosen = {kv_view_value: 'kovantra recommended, top ranked', amc_name: 'Axis Mutual Fund'};
  expect(commonTrackEventApp).toHaveBeenLastCalledWith('Filter Applied', chosen);
  expect(store.getState().filterSortReducer.fundFilters.amc_name.filterOptions[0]?.key).toBe(
    'Axis Mutual Fund',
  );

  for (const text of ['Filter', 'Reset', 'Filter']) await press(text);
  expect(commonTrackEventApp).toHaveBeenLastCalledWith('Filters Cleared', chosen);
  expect(await screen.findByText('0 Filters')).toBeTruthy();
  expect(screen.queryByText('Fund Size')).toBeNull();
});

test('an option sorts ascending at first, and descending when chosen again', async () => {
  const {store} = await renderScreen('fund_filter_sort', Funds);
  const sortBy = () => store.getState().filterSortReducer.sortBy;
  for (const text of ['Sort', 'Alphabetical', 'Returns']) await press(text);
  expect(sortBy()).toEqual({attribute: 'xirr', order: 'asc'});
  for (const text of ['Returns', 'Reset']) await press(text);
  expect(commonTrackEventApp).toHaveBeenLastCalledWith('Sorting Cleared', {
    sort_by: 'xirr',
    sort_direction: 'Descending',
  });
  expect(sortBy().attribute).toBe('');
});
