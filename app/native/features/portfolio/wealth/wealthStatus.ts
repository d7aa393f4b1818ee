import {getAllMembersSelector} from '#/domain/members';
import {ALA_CARTE, EXTERNAL} from '#/domain/offeringConstants';
import {getIsAssistedServiceChannel, getIsProjectGenesis} from '#/services/experiments';
import {getState} from '#/state/store';
import {aggregateWealth, wealthRows} from './aggregateWealth';
import {INSTRUMENT_PRODUCT_GROUP} from './aggregationKeys';
import {getOfferingList} from './plans';

/** Whether the user has a plan besides freely chosen funds and holdings outside of Kovantra. */
export const hasOfferings = () => {
  if (getIsProjectGenesis() || getIsAssistedServiceChannel()) return false;
  const plans = getOfferingList({state: getState(), withExternal: true, withStructuredPlan: true});
  return plans.some(({code}) => code !== ALA_CARTE && code !== EXTERNAL);
};

/** Whether there is more to show than mutual funds. */
export const hasProducts = () => {
  const groups = aggregateWealth({product_group: true});
  if (!Array.isArray(groups)) return false;
  return (
    getIsAssistedServiceChannel() ||
    groups.some(({product_group}) => product_group !== INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS)
  );
};

/** Whether two members who own something are one person to the tax office. */
export const hasSamePan = () => {
  const owners = new Set(
    wealthRows({member_id: true})
      .filter(({current_value}) => Number(current_value) > 0)
      .map(({member_id}) => member_id),
  );
  const pans = getAllMembersSelector(getState())
    .filter(({id, masked_pan}) => masked_pan && owners.has(id))
    .map(({masked_pan}) => masked_pan);
  return new Set(pans).size < pans.length;
};
