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

/** A way to pay now. */
export type PaymentOption = {
  /** "upi", "net_banking" or "debit_card". */
  name: string;
  enabled?: Maybe<boolean>;
  disabled_reason?: Maybe<string>;
  initiate_link?: Maybe<string>;
  minkasu_enabled?: Maybe<boolean>;
};

export type SavedVpa = {id: string; account: string};

/** The last used address stands first. */
export type PaymentMethod = {type: string; approved_accounts?: Maybe<SavedVpa[]>};

export type PaymentDetails = {
  immediate_payment_options?: Maybe<PaymentOption[]>;
  payment_method_details?: Maybe<PaymentMethod[]>;
  bank_name?: Maybe<string>;
  masked_account_number?: Maybe<string>;
  immediate_payment_date?: Maybe<string>;
  cancel_link?: Maybe<string>;
  /** Only when a transaction was named. */
  initiate_link?: Maybe<string>;
  mandate_details?: Maybe<MandateDetails>;
};
