import {act, fireEvent, screen} from '@testing-library/react';
import {fetchSelectedAssetAllocations} from '#/features/offerings/strategies/assetAllocationApi';
import {assetAllocationActions} from '#/features/offerings/strategies/assetAllocationSlice';
import {renderScreen} from '#/testing/renderScreen';
import {EquityExposure} from './EquityExposure';

jest.mock('#/features/offerings/strategies/assetAllocationApi');

test('only the first member’s strategy is shown, and until it can be loaded none', async () => {
  const load = jest.mocked(fetchSelectedAssetAllocations);
  load.mockRejectedValueOnce({status: 500});
  load.mockResolvedValueOnce({status: 200, data: {data: {code: 'growth', name: 'Active growth'}}} as never);
  await renderScreen('equity_exposure', EquityExposure, {
    state: {
      user: {memberDetails: {id: 'rohan'}},
      assetAllocation: {selectedAssetAllocation: {code: 'safe', name: 'Safe growth'}, savedFor: 'anita'},
    },
  });
  expect(screen.queryByText('Safe growth')).toBeNull();
  expect(screen.queryByText('Select a strategy')).toBeNull();
  fireEvent.click(screen.getByText('Try again'));
  expect(await screen.findByText('Active growth')).toBeTruthy();
  expect(load).toHaveBeenLastCalledWith({offeringTemplate: 'ala_carte', currentInvestorId: 'rohan'});
});

test('a strategy that a closing page makes the app forget is loaded again, also while it loads', async () => {
  const load = jest.mocked(fetchSelectedAssetAllocations);
  const named = {status: 200, data: {data: {code: 'growth', name: 'Active growth'}}} as never;
  let answer = () => {};
  load.mockResolvedValueOnce(named);
  load.mockReturnValueOnce(
    new Promise(resolve => {
      answer = () => resolve(named);
    }),
  );
  load.mockResolvedValueOnce(named);
  load.mockResolvedValueOnce({status: 200, data: {data: {}}} as never);
  const {store} = await renderScreen('equity_exposure', EquityExposure, {
    state: {user: {memberDetails: {id: 'rohan'}}},
  });
  const forget = () => act(async () => void store.dispatch(assetAllocationActions.invalidate()));
  await screen.findByText('Active growth');
  await forget();
  await forget();
  expect(screen.queryByText('Active growth')).toBeNull();
  await act(async () => answer());
  expect(await screen.findByText('Active growth')).toBeTruthy();
  await forget();
  expect(await screen.findByText('Select a strategy')).toBeTruthy();
});
