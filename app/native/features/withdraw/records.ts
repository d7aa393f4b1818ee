import type {FundClass, FundSchemeRecord} from '#/domain/instructionForm';
import type {OrderPassword} from '#/features/payments/records';
import type {OfferingTemplate} from '#/features/portfolio/user/userRecords';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';
import type {WithdrawBy} from './constants';

/** The plan that is withdrawn from; the list of plans hands over its template's name and facts alone. */
export type WithdrawOffering = Partial<OfferingDetails & OfferingTemplate> & {code: string};

// What the service answers

export type HeldScheme = Omit<FundSchemeRecord, 'asset_class' | 'sub_asset_class'> & {
  /** Its id in the catalogue. */
  fund_id?: string;
  amc_code?: string;
  asset_class?: FundClass;
  sub_asset_class?: FundClass;
  min_withdrawal_amount?: string;
};

/** One folio of one scheme. The "net" figures are what can be withdrawn. */
export type WithdrawHolding = {
  offering: string;
  scheme_code: string;
  scheme_name: string;
  folio_number: string;
  fund_scheme_id: number;
  fund_scheme: HeldScheme;
  asset_class_code: string;
  withdrawable: boolean;
  net_current_value: number;
  net_longterm_value: number;
  net_short_term_value: number;
  net_units_held: number;
  net_longterm_units_held: number;
  /** A decimal text: "1000.0". */
  min_withdrawal_amount: string;
  exit_load_amount: number;
  expected_withdrawal_date: string;
  amount_invested?: number;
  current_value?: number | string;
  units_held?: number | string;
  net_unrealized_short_term_capital_gains?: number | null;
  net_unrealized_long_term_capital_gains?: number | null;
};

export type WithdrawFormResponse = {
  total_current_investments_value: number;
  current_value_long_term: number;
  withdrawal_scheduled_or_in_progress: boolean;
  masked_account_number: string;
  investments: WithdrawHolding[];
};

export type WithdrawableAmounts = {
  investors: {
    investor_id: string;
    investor_withdrawable: number | string;
    offerings?: {offering: string; offering_withdrawable?: number | string | null}[];
  }[];
  user_withdrawable: number;
};

export type TaxOnGains = {
  long_term_gains: number;
  short_term_gains: number;
  taxable_long_term_gains: number;
  taxable_short_term_gains: number;
  long_term_gains_tax: number;
  short_term_gains_tax: number;
  short_term_tax_asset_classes: string[];
  long_term_tax_asset_classes: string[];
};

export type WithdrawSplitLine = {
  folio_number: string;
  fund_scheme_id: number;
  fund_scheme: HeldScheme;
  withdraw_by: WithdrawBy;
  /** Units or rupees, as `withdraw_by` says. */
  value: number;
  withdrawal_amount: number;
  expected_exit_load_amount: number;
  short_term_gains: number;
};

/** Without `estimated_taxes` there is no tax. */
export type RecommendedWithdrawSplit = {
  withdraw_splits: WithdrawSplitLine[];
  estimated_taxes?: TaxOnGains | null;
};

export type FolioTaxSplit = Omit<TaxOnGains, `${string}_asset_classes`> & {
  folio_number: string;
  fund_scheme_code: string;
  exit_load_amount: number;
  taxability: 'equity' | 'non_equity';
  indexed_lt_gains: number;
};

export type TaxOnWithdrawResult = {folio_splits: FolioTaxSplit[]; tax_on_gains: TaxOnGains};

/** The registrar's contacts for some folios; one is "discrepant" when the investor has told us another. */
export type CommunicationDetails = {
  rta_registered_email: string;
  rta_registered_phone_number: string;
  phone_number_discrepant: boolean;
  email_discrepant: boolean;
  is_withdrawal_otp_enabled?: boolean;
  is_switch_otp_enabled: boolean;
  kovantra_email: string;
  kovantra_phone_number: string;
};

export type PlacedOrder = {transaction_id: string; instruction_id: string};

// What the service is asked

export type WithdrawFundLine = {
  folio_number: string;
  fund_scheme_code: string;
  withdraw_by: WithdrawBy | '';
  expected_withdrawal_date?: string;
  /** Rupees for "Amount", units for "Units" and "Long Term". */
  value?: number;
  fund_scheme_id: number;
};

export type TaxOnWithdrawRequest = {
  start_date: null;
  investor_id: string;
  offering: string;
  duration: number;
  recurring: '0';
  funds_split_withdraw?: WithdrawFundLine[];
};

export type CommunicationDetailsRequest = {
  investor_id: string;
  offering?: string;
  funds_details: {folio_number: string; fund_scheme_id: number; fund_uuid?: string}[];
};

export type WithdrawOrderRequest = Partial<Omit<OrderPassword, 'contact_detail'>> & {
  start_date: string | null;
  investor_id: string;
  offering: string;
  duration: number;
  recurring: '0' | '1';
  frequency: string;
  funds_split_withdraw: WithdrawFundLine[];
  withOTP: boolean;
  /** Where the password went. */
  value?: string;
};

export type SwitchOrderRequest = Partial<OrderPassword> & {
  investor_id: string;
  form_type: 'one_click';
  lead_id: string;
  offering: {code?: string; name?: string; template_code?: string; template_name?: string};
  instruction: {
    frequency: string;
    installments: number;
    start_date: string | null;
    switch_funds: {
      folio_number: string;
      from: number;
      to?: number;
      switch_by: 'ALL_UNITS' | 'AMOUNT';
      value: number;
    }[];
    application: string;
  };
  nominee_compliance_otp: Partial<OrderPassword>;
};

// What the wizard keeps

/** Fields that only a holding has are missing where a recommended line fits no holding. */
export type WithdrawCartEntry = {
  fund_scheme_code: string;
  folio_number: string;
  fund_scheme_id: number;
  fund_id?: string;
  name: string;
  logo?: string | null;
  amount: number;
  units?: number;
  /** Empty until the investor has chosen. */
  withdraw_by: WithdrawBy | '';
  minAmount?: string;
  expected_withdrawal_date?: string;
  netCurrentValue?: number;
  netLongTermValue?: number;
  netUnitsHeld?: number;
  netLongtermUnitsHeld?: number;
  assetClassCode?: string;
};

export type FinalisedWithdrawLine = WithdrawFundLine & Pick<WithdrawCartEntry, 'name' | 'logo'>;

export type SwitchOutLeg = WithdrawCartEntry & {
  amc_code?: string;
  switchAmount: number;
  /** Each pair has its own choice: all of one fund and a part of another can go in one order. */
  isAllUnits?: boolean;
};

export type SwitchInLeg = {
  fund_scheme_id?: number;
  fund_scheme_code?: string;
  name?: string;
  amc_code?: string;
  amc_logo?: string | null;
  assetClassCode?: string;
  min_initial_investment_amount?: number;
};

export type SwitchCartPair = {withdrawal: SwitchOutLeg | null; investment: SwitchInLeg | null};

/** A plan's first day: as it is shown, and the moment at which it begins in India. */
export type SwitchStartDate = {formatted: string; isoString: string};

/** `frequency` is in capitals, `day` an ordinal: "21st". A plan's `start` is the one that was shown. */
export type SwitchDetails = {frequency: string; installments: number; day: string; start?: SwitchStartDate};

export type OtpScreenDetails = {
  email: string;
  phone_number: string;
  recommendedChannel: 'email' | 'phone_number' | null;
};

type Filter<Option> = {key: string; name: string; selectedFilter: Option | null; filterOptions: Option[]};
type FilterOption = {key: string; name?: string; isChecked: boolean};
type PlanOption = WithdrawOffering & FilterOption;
type GainsOption = FilterOption & {value: string; title: string};
export type WithdrawFilters = {plan: Filter<PlanOption>; gains: Filter<GainsOption>};
