import {useIsFocused} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {TIMER_INTERVAL, TIMER_MAX_VALUE} from '#/domain/numbers';
import {loadingActions} from '#/state/loaderSlice';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {FetchingFunds} from '../components/FetchingFunds';

/** Marks this hook's loader. All other loaders have positive numbers. */
const OWNER = -1;

/** Covers the screen with the countdown while funds are fetched and the screen is in front. */
export function useFetchingCover(isFetching: boolean) {
  const dispatch = useAppDispatch();
  const isWanted = useIsFocused() && isFetching;
  const shown = useAppSelector(({loader}) => loader);
  const [timer, setTimer] = useState(TIMER_MAX_VALUE);

  useEffect(() => {
    if (!isFetching) return;
    const ticks = setInterval(() => setTimer(left => left - 1 || TIMER_MAX_VALUE), TIMER_INTERVAL);
    return () => {
      clearInterval(ticks);
      setTimer(TIMER_MAX_VALUE);
    };
  }, [isFetching]);

  // Screens underneath hide the loader when they finish loading something, so show it again.
  useEffect(() => {
    if (isWanted && (shown.owner !== OWNER || shown.timer !== timer))
      dispatch(loadingActions.showLoader({message: FetchingFunds, timer, showTimer: true, owner: OWNER}));
  }, [dispatch, isWanted, shown, timer]);

  useEffect(() => {
    if (isWanted) return () => void dispatch(loadingActions.releaseLoader(OWNER));
  }, [dispatch, isWanted]);
}
