import type {UnbuiltParams} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      transactions_screen: UnbuiltParams<
        | 'doNotInitializeAllTransaction'
        | 'refreshTransaction'
        | 'sipHealthAdvisory'
        | 'showMessage'
        | 'showToast'
        | 'toastMessage'
      >;
      transaction_details_screen: UnbuiltParams<
        | 'transactionId'
        | 'investorId'
        | 'flow'
        | 'intent'
        | 'action'
        | 'isFirstTimeInvest'
        | 'updateRecommendation'
        | 'isPayNowFlow'
        | 'status'
        | 'sipHealthAdvisory'
        | 'fundRecoBanner'
      >;
      summary_screen: undefined;
      capture_cancel_reason: UnbuiltParams<
        | 'offering'
        | 'transactionId'
        | 'instructionId'
        | 'investorId'
        | 'cancelAll'
        | 'isPortfolioAction'
        | 'cancelReason'
        | 'fee_mode'
      >;
    }
  }
}
