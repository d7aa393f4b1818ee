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
