/*
 * Tells a page whether its holdings are awaited or have failed to come, and lets it ask again. The
 * local flag covers the request, while the store decides whether holdings or a record are there.
 */
import {useState} from 'react';
import {quietly} from '#/services/quietly';
import {useOnMount} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {DETAILED} from './wealth/aggregationKeys';
import {getDetailedFinancesQuery} from './wealth/graphQueries';
import {areHoldingsKnown} from './wealth/holdings';
import {callInvestmentSummary} from './wealth/udsSlice';

/** Asks for the holdings if a page opens without them. Whoever has no record yet has none that could fail to come. */
export function useFirstHoldings() {
  const dispatch = useAppDispatch();
  const query = getDetailedFinancesQuery(useAppSelector(({user}) => user.leadID));
  const areKnown = useAppSelector(areHoldingsKnown);
  const hasRecord = useAppSelector(({uds}) => !!uds.detailedInvestmentResponse);
  // Starts as true without holdings, so that the first render, before the request is sent, already
  // shows them as awaited.
  const [isAsking, setAsking] = useState(!areKnown);
  const ask = () =>
    quietly(() => dispatch(callInvestmentSummary({query, queryType: DETAILED}))).then(() => setAsking(false));
  useOnMount(() => {
    if (!areKnown) ask();
  });
  // The flag is raised first, which takes back `haveFailed` while the new request runs.
  function askAgain() {
    setAsking(true);
    ask();
  }
  return {
    areAwaited: isAsking && !areKnown,
    haveFailed: !isAsking && !areKnown && !hasRecord,
    askAgain,
  };
}
