import {useIsFocused} from '@react-navigation/native';
import {useEffect, useRef} from 'react';
import {HTTP_ERROR_STATUS_CODE} from '#/services/client';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {fetchExitRecommendations} from './slice';

type Options = {
  /** Asks once more, even if there is a report. */
  shouldRefresh?: boolean;
  /** A failure stays with the caller, who shows it. */
  shouldHandleError?: boolean;
};

/** Has the report fetched whenever the screen is in front and there is none yet. */
export function usePortfolioAuditRecommendations({
  shouldRefresh = false,
  shouldHandleError = false,
}: Options = {}) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const state = useAppSelector(({portfolioAudit}) => portfolioAudit.isExitRecommendationsFetched);
  const isRefreshed = useRef(false);
  useEffect(() => {
    if (!isFocused || (state !== 'NOT_FETCHED' && !(shouldRefresh && !isRefreshed.current))) return;
    isRefreshed.current = true;
    dispatch(
      fetchExitRecommendations({
        options: shouldHandleError ? {handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL} : undefined,
      }),
    );
  }, [isFocused, state, shouldRefresh, shouldHandleError, dispatch]);
  return {isGeneratingReport: state === 'FETCHING', isAPIFailed: state === 'ERROR'};
}
