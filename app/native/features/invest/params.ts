/** What the wizard is opened with. */
export type WizardParams = {
  investorId?: string;
  productAccountId?: string;
  offeringCode?: string;
  offeringTemplate?: string;
  flow?: string;
  from?: string;
  source?: string;
  title?: string;
  amount?: number;
  instructionType?: string;
  /** A key of `RECOMMENDED_MAP`. */
  recommended?: number;
  /** A fraction. */
  stepup?: number;
  /** Months. */
  duration?: number;
  step?: string;
  shouldRefreshFundSplit?: boolean;
  hide_future_value?: boolean;
  isInvestDIY?: boolean;
  isKvAppSession?: boolean;

  // Of a running instruction that is changed
  transactionId?: string;
  instructionId?: string;
  planId?: string | null;
  updateRecommendation?: boolean;
  isSipHealthlyFlow?: boolean;
  /** Fund ids, as the JSON text of a list. */
  unHealthyFunds?: string;
  transactionOn?: string;
  nextSipIncrementDate?: string | null;
  /** It waits to be paid by hand: no bank debits it. */
  isUnpaid?: boolean;

  // To skip steps
  skipAmountScreen?: boolean;
  skipFundSplitScreen?: boolean;
  paymentSchedule?: string;
  /** The day of the month. */
  sipDate?: number;
  investSkipAmountScreen?: boolean;
  investSkipRecommendationScreen?: boolean;
  skip_recommendation?: boolean;
  skipRiskStrategyModal?: boolean;

  // For the payment
  skip_payment?: boolean;
  isFinancialPlanInstruction?: boolean;
};

/** The parameters as they arrive: from a link, numbers and flags are texts. */
export type WizardRouteParams = {
  [Name in keyof WizardParams]: WizardParams[Name] | string | (Name extends 'paymentSchedule' ? Date : never);
};

type StrategyParams = {
  step?: string;
  offeringCode?: string;
  offeringTemplate?: string;
  /** "asset_allocation" when no investment is under way. */
  flow?: string;
  /** With "back", a confirmation leads to the screen before. */
  callbackToken?: string;
  /** The code of a strategy to show in detail. */
  strategy?: string;
  from?: string;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      invest_mf: WizardRouteParams | undefined;
      complete_investment_details: undefined;
      customise_fund: undefined;
      asset_allocation_activation: StrategyParams | undefined;
    }
  }
}
