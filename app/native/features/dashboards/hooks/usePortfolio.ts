import {CommonActions, useIsFocused, useNavigation} from '@react-navigation/native';
import {useEffect, useEffectEvent, useState} from 'react';
import {AGGREGATED} from '#/features/portfolio/wealth/aggregationKeys';
import {getAggregatorQuery} from '#/features/portfolio/wealth/graphQueries';
import {callInvestmentSummary} from '#/features/portfolio/wealth/udsSlice';
import {guardPerson} from '#/state/guard';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';

/**
 * Tells whether the family's wealth is there. Without it an investor would be told that they own nothing: when its load has
 * failed it is asked for once more, and if that fails too the app says so. Under another screen nobody is told: it is asked for
 * again when home comes back.
 */
export function usePortfolio() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const isLoaded = useAppSelector(state => !!state.uds.investmentSummaryResponse);
  const isLoading = useAppSelector(state => state.uds.isLoading);
  const [isAsked, setIsAsked] = useState(false);
  const isMissing = !isLoaded && !isLoading;
  const isFocused = useIsFocused();

  const ask = useEffectEvent(async () => {
    if (isAsked) return;
    setIsAsked(true);
    const isCurrent = guardPerson();
    const query = getAggregatorQuery(getState().user.leadID);
    const answer = await dispatch(callInvestmentSummary({query, queryType: AGGREGATED}));
    if (!isCurrent() || !callInvestmentSummary.rejected.match(answer)) return;
    if (!navigation.isFocused()) return setIsAsked(false);
    navigation.dispatch(CommonActions.reset({index: 0, routes: [{name: 'server_error'}]}));
  });
  useEffect(() => {
    if (isMissing && isFocused) ask();
  }, [isMissing, isFocused]);
  return isLoaded;
}
