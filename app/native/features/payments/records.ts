import type {Maybe} from '#/domain/maybe';
import type {PaymentMethod, PaymentOption} from '#/features/portfolio/paymentRecords';

/** The payment details as the payment screens and the gateway's pages need them. */
export type PaymentGatewayDetails = {
  immediatePaymentOptions?: Record<string, PaymentOption>;
  paymentMethodDetails?: Record<string, PaymentMethod>;
  /** Whole rupees. */
  investmentAmount?: number;
  callbackUrl?: string;
  initiate_link?: Maybe<string>;
};

export type FundStatus = {
  fund_id: number | string;
  fund_code?: Maybe<string>;
  /** The investor has put money into it before. */
  invested?: Maybe<boolean>;
  fund_amount_excceds_mandate?: Maybe<boolean>;
};

export type FundsStatus = {
  nominee_compliance_otp_enabled?: Maybe<boolean>;
  funds_status: FundStatus[];
  email?: Maybe<string>;
  phone_number?: Maybe<string>;
  email_discrepant?: Maybe<boolean>;
  phone_number_discrepant?: Maybe<boolean>;
};

/** What confirms an order. */
export type OrderPassword = {
  otp: number;
  otp_scope: string;
  otp_channel: string;
  txn_id: string;
  contact_detail: string;
};

export type InstructionAnswer = {
  instruction_id?: Maybe<string>;
  transaction_id?: Maybe<string>;
  payment_instructions_link?: Maybe<string>;
  plan_id?: Maybe<string>;
  offering?: Maybe<string>;
};

export type ModificationAnswer = {
  new_instruction?: Maybe<{instruction_type?: Maybe<string>; transaction_id?: Maybe<string>}>;
};

export type GatewayAttributes = {
  /** "RP" is paid in the vendor's checkout, any other on a page. */
  payment_provider?: Maybe<string>;
  payment_gateway_url?: Maybe<string>;
  payment_id?: string;
  order_id?: string;
  amount?: number;
  currency?: string;
  email?: string;
  contact?: string;
  razorpay_payment_method?: string;
  razorpay_bank_code?: string;
  access_id?: string;
};

export type Initiation = {
  payment_gateway_attributes?: Maybe<GatewayAttributes>;
  payment_details?: Maybe<{
    upi?: Maybe<{status_link?: Maybe<string>}>;
    bse_upi?: Maybe<{status_link?: Maybe<string>}>;
    nse_upi?: Maybe<{payment_gateway_url?: Maybe<string>}>;
  }>;
};

export type InitiationRequest = {
  callback_url: string;
  investmentAmount: number;
  payment_method_type: string;
  investor_vpa_uuid?: string;
};

export type VpaAnswer = {
  status: string;
  payer_address: string;
  status_link: string;
  payer_name?: Maybe<string>;
};
