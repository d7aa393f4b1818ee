import {ALA_CARTE} from '#/domain/offeringConstants';
import {getSelectedAssetAllocation} from '#/features/offerings/strategies/assetAllocationSlice';
import {updateReturnRates} from '#/features/planner/liveRates';
import {quietly} from '#/services/quietly';
import {guardPerson} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {loadTransactions} from './runningSips';

/** Loads the investor's own strategy, whose rates of return are used to compute the plan. */
export async function getAssetAllocationForUser() {
  const isSamePerson = guardPerson();
  const plan = {offeringTemplate: ALA_CARTE, currentInvestorId: getState().user.leadID};
  const result = await quietly(() => dispatch(getSelectedAssetAllocation(plan)));
  const strategy = getSelectedAssetAllocation.fulfilled.match(result) ? result.payload.data : undefined;
  if (isSamePerson()) updateReturnRates(strategy?.projected_return_rate);
}

/**
 * Loads what every planning request needs: the returns of the investor's strategy, and their SIPs here. The
 * strategy is always loaded again, because the one in the store may belong to a goal.
 */
export const loadAssumptions = () => Promise.all([getAssetAllocationForUser(), loadTransactions()]);
