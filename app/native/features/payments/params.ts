import type {UnbuiltParams} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      payment_wizard: UnbuiltParams<
        | 'investorId'
        | 'productAccountId'
        | 'offeringCode'
        | 'flow'
        | 'isModifyFlow'
        | 'instructionId'
        | 'updateRecommendation'
        | 'isFinancialPlanInstruction'
        | 'action'
        | 'transactionId'
        | 'isFromMandate'
        | 'skipMandate'
      >;
      mandate_registration: UnbuiltParams<
        | 'investorId'
        | 'productAccountId'
        | 'flow'
        | 'intent'
        | 'upgradeMaxAmount'
        | 'hideIntro'
        | 'redirectPath'
        | 'from'
      >;
      retry: UnbuiltParams<'transaction' | 'investorId' | 'fundType' | 'productAccountId' | 'failedOrders'>;
      direct_payment_page: UnbuiltParams<
        | 'uri'
        | 'openInApp'
        | 'onCloseGoHome'
        | 'onCloseGoRiaAgreement'
        | 'onCloseGoRiaAgreementStatus'
        | 'member_id'
      >;
    }
  }
}
