import {CommonActions, useIsFocused, useNavigation} from '@react-navigation/native';
import {useEffect, useEffectEvent, useState} from 'react';
import {AGGREGATED} from '#/features/portfolio/wealth/aggregationKeys';
import {getAggregatorQuery} from '#/features/portfolio/wealth/graphQueries';
import {callInvestmentSummary} from '#/features/portfolio/wealth/udsSlice';
import {guardPerson} from '#/state/guard';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';

/**
 * Returns whether the family's wealth has loaded. Home can't be shown without it: the investor would seem to
 * own nothing. If loading has failed, it tries once more, and then shows the error page. If another screen is
 * open above home, no error is shown, and it tries again when home comes back.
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
