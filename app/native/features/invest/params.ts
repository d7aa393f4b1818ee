import type {UnbuiltParams} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      invest_mf: UnbuiltParams<
        | 'investorId'
        | 'productAccountId'
        | 'offeringCode'
        | 'offeringTemplate'
        | 'flow'
        | 'from'
        | 'amount'
        | 'instructionType'
        | 'recommended'
        | 'stepup'
        | 'duration'
        | 'transactionId'
        | 'updateRecommendation'
        | 'isSipHealthlyFlow'
        | 'unHealthyFunds'
        | 'transactionOn'
        | 'nextSipIncrementDate'
        | 'step'
        | 'shouldRefreshFundSplit'
        | 'source'
        | 'skipAmountScreen'
        | 'skipFundSplitScreen'
        | 'paymentSchedule'
        | 'sipDate'
        | 'investSkipAmountScreen'
        | 'investSkipRecommendationScreen'
        | 'skip_recommendation'
        | 'skipRiskStrategyModal'
        | 'hide_future_value'
        | 'isKvAppSession'
        | 'skip_payment'
        | 'isFinancialPlanInstruction'
      >;
      complete_investment_details: undefined;
      customise_fund: undefined;
      asset_allocation_activation: UnbuiltParams<
        'step' | 'offeringCode' | 'offeringTemplate' | 'flow' | 'callbackToken' | 'strategy'
      >;
    }
  }
}
