import type {Maybe} from '#/domain/maybe';

/** A mandate that can be registered, or through which a limit can be raised. */
export type MandateOption = {type: string; provider?: Maybe<string>; default_mandate_limit?: Maybe<number>};

export type MandateDetails = {
  /** Rupees; null without a mandate. */
  mandate_max_amount?: Maybe<number>;
  /** Null once one is registered. */
  registrable_mandates?: Maybe<MandateOption[]>;
  upgradable_mandates?: Maybe<MandateOption[]>;
  registered_provider?: Maybe<string>;
  mandate_upgrade_in_progress?: Maybe<boolean>;
  mandate_status?: Maybe<string>;
};

export type MandateTerms = {
  debit_start_date?: string;
  debit_end_date?: string;
  amount_type?: string;
  frequency_type?: string;
};

export type MandateRegistration = MandateTerms & {id: string};
export type ExchangeMandateRegistration = {id: string};

/** The recurring order that the investor approves in the gateway's checkout. */
export type MandateGatewayOrder = {
  id: string;
  access_id: string;
  amount: number;
  currency: string;
  email: string;
  phone_number: string;
  recurring: number;
  order_id: string;
  customer_id: string;
  method: string;
  auth_type: string;
  bank_code: string;
  notes: Record<string, unknown>;
  callback_url: string;
};

export type MandateUpgradeRequest = {
  investor_id: string;
  initiated_by: 'INVESTOR';
  old_max_amount: number;
  max_amount: number;
  callback_url: string;
};
