import {useIsFocused} from '@react-navigation/native';
import {useEffect, useRef} from 'react';
import {HTTP_ERROR_STATUS_CODE} from '#/services/client';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {fetchExitRecommendations} from './thunks';

type Options = {
  /** Loads the report once more, even if there is one. */
  shouldRefresh?: boolean;
  /** The caller shows a failure itself, instead of the error page. */
  shouldHandleError?: boolean;
  /**
   * Loads the report again when the family's finances change. Not while somebody is choosing exits, as a new
   * report resets these.
   */
  followsWealth?: boolean;
};

/** Loads the report whenever the screen is in front and there is none yet. */
export function usePortfolioAuditRecommendations({
  shouldRefresh = false,
  shouldHandleError = false,
  followsWealth = false,
}: Options = {}) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const state = useAppSelector(({portfolioAudit}) => portfolioAudit.isExitRecommendationsFetched);
  const isOutdated = useAppSelector(
    ({portfolioAudit, uds}) => followsWealth && portfolioAudit.wealthVersion !== uds.version,
  );
  const isRefreshed = useRef(false);
  useEffect(() => {
    const isDue =
      state === 'NOT_FETCHED' ||
      (isOutdated && state !== 'FETCHING') ||
      (shouldRefresh && !isRefreshed.current);
    if (!isFocused || !isDue) return;
    isRefreshed.current = true;
    const {uds, portfolioAudit} = getState();
    dispatch(
      fetchExitRecommendations({
        wealthVersion: uds.version,
        // The first report after a start is loaded right after the totals, so they are up to date.
        checksTotals: shouldRefresh || portfolioAudit.wealthVersion > 0,
        options: shouldHandleError ? {handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL} : undefined,
      }),
    );
  }, [isFocused, state, isOutdated, shouldRefresh, shouldHandleError, dispatch]);
  return {isGeneratingReport: state === 'FETCHING', isAPIFailed: state === 'ERROR', isOutdated};
}
