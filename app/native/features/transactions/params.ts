import type {Params} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      transactions_screen: Params<
        | 'doNotInitializeAllTransaction'
        | 'refreshTransaction'
        | 'sipHealthAdvisory'
        | 'showMessage'
        | 'showToast'
        | 'toastMessage'
      >;
      transaction_details_screen: Params<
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
      capture_cancel_reason: Params<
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
