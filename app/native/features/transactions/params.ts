/** From a link a flag is a text, and any text counts as set. */
type Flag = boolean | string;

export type ListParams = {
  /** Keeps the pending transactions that are known, and loads only the history anew. */
  doNotInitializeAllTransaction?: Flag;
  refreshTransaction?: Flag;
  /** Lists only the SIPs with unhealthy funds. */
  sipHealthAdvisory?: Flag;
  /** Tells of the cancellation or skip that has just gone through. */
  showMessage?: Flag;
  showToast?: Flag;
  toastMessage?: string;
};

export type DetailsParams = {
  transactionId?: string;
  investorId?: string;
  /** With "invest", "withdraw" or "modify" the screen tells how the order that was just placed stands. */
  flow?: string;
  /** Of a withdrawal: one of `WITHDRAW_INTENT_TYPE`. */
  intent?: string;
  action?: string;
  isFirstTimeInvest?: Flag;
  /** Rupees of the order that was just placed, of which this transaction may be a part. */
  orderedAmount?: number;
  updateRecommendation?: Flag;
  isPayNowFlow?: Flag;
  /** The note on the list's card. */
  status?: string;
  sipHealthAdvisory?: Flag;
  fundRecoBanner?: Flag;
};

export type CancelInput = {
  offering: string;
  transactionId: string;
  instructionId: string;
  investorId: string;
  cancelAll: boolean;
  isPortfolioAction?: boolean;
  cancelReason?: string | null;
  fee_mode?: string | null;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      transactions_screen: ListParams | undefined;
      transaction_details_screen: DetailsParams | undefined;
      summary_screen: undefined;
      capture_cancel_reason: Partial<CancelInput> | undefined;
    }
  }
}
