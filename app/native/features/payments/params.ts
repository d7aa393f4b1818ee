import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import type {MandateIntent} from './mandate/constants';

/** The caller has stored the payment's form with `initPaymentState`. */
export type PaymentParams = {
  investorId: string;
  productAccountId?: string | null;
  offeringCode?: string | null;
  flow?: string;
  isModifyFlow?: boolean;
  /** The instruction that is changed. */
  instructionId?: string | null;
  updateRecommendation?: boolean;
  isFinancialPlanInstruction?: boolean;
  skip_payment?: boolean;
  /** "paynow" pays for `transactionId` and orders nothing. */
  action?: string;
  /** The one that is paid for, or the instalment whose instruction is changed. */
  transactionId?: string;
  /** Set by the mandate wizard on its way back. */
  isFromMandate?: boolean;
} & MandateReturn;

/** With what the investor comes back from the mandate wizard. */
export type MandateReturn = {
  /** The registration has failed, and the order is placed without it. */
  skipMandate?: boolean;
  /** The least limit of the mandate that the bank has approved. The service may not know of it yet. */
  approvedLimit?: number;
};

export type MandateParams = {
  investorId?: string;
  productAccountId?: string | null;
  flow?: string;
  intent?: MandateIntent;
  upgradeMaxAmount?: number;
  hideIntro?: boolean;
  /** The route that the wizard goes on to. */
  redirectPath?: {path: string; nextParams?: {params?: object; offeringCode?: string}};
  /** "action-card" when a to-do opened it. */
  from?: string;
  isExceeding?: boolean;
  type?: string;
};

type RetryParams = {
  transaction?: TransactionRecord;
  investorId?: string;
  /** The code of the transaction's plan. */
  fundType?: string;
  productAccountId?: string;
  failedOrders?: string[];
};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      payment_wizard: PaymentParams;
      mandate_registration: MandateParams | undefined;
      retry: RetryParams | undefined;
      direct_payment_page:
        | {
            uri?: string;
            openInApp?: boolean;
            onCloseGoHome?: boolean;
            onCloseGoRiaAgreement?: boolean;
            onCloseGoRiaAgreementStatus?: boolean;
            member_id?: string;
          }
        | undefined;
    }
  }
}
