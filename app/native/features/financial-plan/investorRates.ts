import {ALA_CARTE} from '#/domain/offeringConstants';
import {getSelectedAssetAllocation} from '#/features/offerings/strategies/assetAllocationSlice';
import {updateReturnRates} from '#/features/planner/liveRates';
import {quietly} from '#/services/quietly';
import {guardPerson} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {loadTransactions} from './runningSips';

/** Plans are computed with the returns of the investor's own strategy. */
export async function getAssetAllocationForUser() {
  const isSamePerson = guardPerson();
  const plan = {offeringTemplate: ALA_CARTE, currentInvestorId: getState().user.leadID};
  const result = await quietly(() => dispatch(getSelectedAssetAllocation(plan)));
  const strategy = getSelectedAssetAllocation.fulfilled.match(result) ? result.payload.data : undefined;
  if (isSamePerson()) updateReturnRates(strategy?.projected_return_rate);
}

/**
 * A planning request counts on the returns of the investor's strategy and on the SIPs that run here. The strategy is always
 * asked for: the one in the store may be a goal's.
 */
export const loadAssumptions = () => Promise.all([getAssetAllocationForUser(), loadTransactions()]);
