import {quietly} from '#/services/quietly';
import {guardPerson} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {AGGREGATED, DETAILED, type QueryType, VERSION} from './aggregationKeys';
import {getAggregatorQuery, getDetailedFinancesQuery, getVersionQuery} from './graphQueries';
import {callInvestmentSummary} from './udsSlice';

const load = (query: string, queryType: QueryType) =>
  quietly(() => dispatch(callInvestmentSummary({query, queryType})));

/**
 * Loads totals and holdings anew if the service has newer ones, and rejects if the new totals don't come. No error page opens
 * then: the caller tells of the failure.
 */
export async function catchUpWithWealth() {
  const isCurrent = guardPerson();
  const {leadID} = getState().user;
  await load(getVersionQuery(leadID), VERSION);
  const {version, investmentSummaryResponse: totals} = getState().uds;
  if (!isCurrent() || version === totals?.version) return;
  load(getDetailedFinancesQuery(leadID), DETAILED);
  await load(getAggregatorQuery(leadID), AGGREGATED).unwrap();
}
