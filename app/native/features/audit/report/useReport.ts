import {useIsFocused} from '@react-navigation/native';
import {useEffect} from 'react';
import {logAppsFlyerEvent} from '#/services/analytics/attribution';
import {logFirebaseEvent} from '#/services/analytics/events';
import {HTTP_ERROR_STATUS_CODE} from '#/services/client';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {getAllAuditEventData} from '../eventData';
import {auditEvents} from '../events';
import {getFetchExitRecommendationsStatus, getTransactionsFetchStatus} from '../selectors';
import {fetchTransactions} from '../thunks';
import {usePortfolioAuditRecommendations} from '../usePortfolioAuditRecommendations';

const getIsReportSettled = (state: Parameters<typeof getFetchExitRecommendationsStatus>[0]) => {
  const {shouldFetch, isFetching} = getFetchExitRecommendationsStatus(state);
  return !shouldFetch && !isFetching;
};

function logPageView() {
  const data = getAllAuditEventData();
  logAppsFlyerEvent('portfolio_health_report_pv');
  logFirebaseEvent('portfolio_health_report_pv');
  auditEvents.healthReport.onLoad('Portfolio Health Report PV', {
    total_action_amount: data.totalActionAmount,
    unhealthy_percent: data.unhealthyPercent,
    eligible_member_count: data.eligibleMemberIds.length,
    eligible_product_count: data.eligibleProductIds.length,
    eligible_member_ids: data.eligibleMemberIds,
    eligible_product_ids: data.eligibleProductIds,
    exit_parameters: data.exitParameters,
    exit_suggested_from: data.exitSuggestedFrom,
    external_portfolio_amount: data.externalPortfolioAmount,
    good_parameters: data.goodParameters,
    ifa_name: data.ifaName,
    ineligibility_reason: data.ineligibilityReason,
    ineligible_member_count: data.ineligibleMembers.length,
    internal_portfolio_amount: data.internalPortfolioAmount,
    last_report_generated_on: data.lastReportGeneratedOn,
    last_report_notification_on: data.lastReportNotificationOn,
    portfolio_health_transaction_status: data.portfolioHealthTransactionStatus,
    transaction_count: data.transactionCount,
  });
}

/** Loads the report, and then the transactions since its last action. */
export function useReport(shouldRefresh: boolean) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  // The report may follow new figures here, as no choices are open, and somebody who has just imported funds expects to see them.
  const {isAPIFailed} = usePortfolioAuditRecommendations({shouldRefresh, followsWealth: true});
  const isSettled = useAppSelector(getIsReportSettled);
  const {shouldFetch, isFetching} = useAppSelector(getTransactionsFetchStatus);
  const isReady = isSettled && !shouldFetch && !isFetching;

  // Both effects read the store again, because the refresh above may have begun in this very moment.
  useEffect(() => {
    if (isSettled && shouldFetch && getIsReportSettled(getState()))
      dispatch(fetchTransactions({options: {handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL}}));
  }, [isSettled, shouldFetch, dispatch]);
  useEffect(() => {
    if (isFocused && isReady && getIsReportSettled(getState())) logPageView();
  }, [isFocused, isReady]);

  return {isReady, isAPIFailed};
}
