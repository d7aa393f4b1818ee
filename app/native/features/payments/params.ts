import type {Params} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      payment_wizard: Params<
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
      mandate_registration: Params<
        | 'investorId'
        | 'productAccountId'
        | 'flow'
        | 'intent'
        | 'upgradeMaxAmount'
        | 'hideIntro'
        | 'redirectPath'
        | 'from'
      >;
      retry: Params<'transaction' | 'investorId' | 'fundType' | 'productAccountId' | 'failedOrders'>;
      direct_payment_page: Params<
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
