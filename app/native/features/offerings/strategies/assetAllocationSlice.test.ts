import {dispatch, getState} from '#/state/store';
import {localService} from '#/testing/localService';
import {assetAllocationActions as actions} from './assetAllocationSlice';

const service = localService();
beforeEach(() => service.logIn('lead-1'));

const LIST = '/main/advisory/v3/asset-allocations';
const plan = {offeringTemplate: 'ala_carte', currentInvestorId: 'member-anita'};
const loadList = () => dispatch(actions.getAssetAllocation(plan));
const loadSaved = () => dispatch(actions.getSelectedAssetAllocation(plan));
const save = (
  selectedAssetAllocation: Parameters<
    typeof actions.setUserSelectedAssetAllocation
  >[0]['selectedAssetAllocation'],
) =>
  dispatch(
    actions.setUserSelectedAssetAllocation({
      selectedAssetAllocation,
      investor_uuid: plan.currentInvestorId,
      offeringTemplate: plan.offeringTemplate,
    }),
  );
const state = () => getState().assetAllocation;
const codes = () => state().assetAllocationStrategies.map(({code}) => code);

test('without a saved strategy the recommended one is under view, and none is chosen', async () => {
  await Promise.all([loadList(), loadSaved()]);
  expect(state()).toMatchObject({
    currentSelectedAllocation: {code: 'growth'},
    selectedAssetAllocation: null,
    isAllocationSelected: false,
    isLoading: false,
  });
});

test.each([
  ['the list', [loadList, loadSaved]],
  ['the saved one', [loadSaved, loadList]],
])('own percentages end the list when %s comes first, until another strategy is saved', async (_, loads) => {
  const custom_allocation = [{asset_class_code: 'equity', allocation: 100}];
  await save({code: 'custom', asset_allocation: {code: 'custom', custom_allocation}});
  dispatch(actions.invalidate());
  for (const load of loads) await load();
  expect([codes()[0], codes().at(-1), state().currentSelectedAllocation?.code]).toEqual([
    'growth',
    'custom',
    'custom',
  ]);
  await save({code: 'safe', baskets_allocation: []});
  expect(codes()).not.toContain('custom');
});

test('failed and empty lists count in a row, and a good one ends the count', async () => {
  const counts = [];
  for (const answer of [{status: 500}, {body: {data: []}}, {}]) {
    await service.setAnswer({path: LIST, times: 1, ...answer});
    await loadList();
    counts.push(state().assetAllocationApiRetryCount);
  }
  expect(counts).toEqual([1, 2, 0]);
});
