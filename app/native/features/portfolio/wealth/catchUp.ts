import {guardPerson} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {AGGREGATED, DETAILED, VERSION} from './aggregationKeys';
import {getAggregatorQuery, getDetailedFinancesQuery, getVersionQuery} from './graphQueries';
import {callInvestmentSummary} from './udsSlice';

/** Loads totals and holdings anew if the service has newer ones. Rejects when it has, and the totals don't come. */
export async function catchUpWithWealth() {
  const isCurrent = guardPerson();
  const {leadID} = getState().user;
  await dispatch(callInvestmentSummary({query: getVersionQuery(leadID), queryType: VERSION}));
  const {version, investmentSummaryResponse: totals} = getState().uds;
  if (!isCurrent() || version === totals?.version) return;
  dispatch(callInvestmentSummary({query: getDetailedFinancesQuery(leadID), queryType: DETAILED}));
  await dispatch(callInvestmentSummary({query: getAggregatorQuery(leadID), queryType: AGGREGATED})).unwrap();
}
