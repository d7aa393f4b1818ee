import {fireEvent, screen} from '@testing-library/react';
import {fetchSelectedAssetAllocations} from '#/features/offerings/strategies/assetAllocationApi';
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
