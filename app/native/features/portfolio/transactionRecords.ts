import {INVESTMENT} from '#/domain/accountConstants';
import {EVERY_MONTH, SCHEDULED} from '#/domain/investConstants';
import type {Maybe} from '#/domain/maybe';
import {reportedPayments} from './reportedPayments';

/** Rupees, as a number or a decimal text. */
type Amount = Maybe<string | number>;

type Text = Maybe<string>;
type Flag = Maybe<boolean>;

export type FundScheme = {
  id?: Maybe<number>;
  code?: Text;
  name?: Text;
  logo_url?: Text;
  web_link?: Text;
  asset_class?: Maybe<{name?: Text}>;
  sub_asset_class?: Maybe<{name?: Text}>;
  /** 4 for the funds at the top of the ranking. */
  fund_level_recommendation?: Maybe<number>;
  sip_order_allowed?: Flag;
  min_sip_amount?: Amount;
  max_sip_amount?: Amount;
  investment_in_multiples_of?: Amount;
};

/** One fund's share of an instruction. */
export type UserOrder = {
  id?: Maybe<number>;
  fund_scheme_id?: Maybe<number>;
  amount?: Amount;
  folio_number?: Text;
  redemption_units?: Amount;
  redemption_all?: Flag;
  fund_scheme?: Maybe<FundScheme>;
  fund_health?: Maybe<{health?: Flag}>;
  /** The fund is new to the SIP. */
  sipHealthNewFund?: Flag;
  switch_in?: Maybe<{fund_scheme_id?: Maybe<number>; fund_scheme?: Maybe<FundScheme>}>;
};

type Instruction = {
  uuid?: Text;
  instruction_type?: Text;
  offering?: Text;
  offering_template_code?: Text;
  intent?: Text;
  plan_id?: Text;
  /** A fraction. */
  annual_increment_rate?: Maybe<number>;
  next_sip_increment_date?: Text;
  sip_health?: Maybe<{health?: Flag}>;
  stagger_info?: Maybe<{type?: Text}>;
  scheduled_transaction_id?: Text;
  portfolio_scan_transactions?: Maybe<{reinvestment?: Maybe<{transaction_id: string; status: string}>}>;
  user_orders?: Maybe<UserOrder[]>;
};

/** An order that was placed for one fund. */
export type PlacedOrder = {
  id: string;
  amount?: Amount;
  fund_scheme_id?: Maybe<number>;
  folio_no_for_record?: Text;
  status?: Text;
  status_code?: Text;
  status_description?: Text;
  display_status?: Text;
  order_response_date?: Text;
  can_retry?: Flag;
};

/** One instalment of an instruction, or the whole of it when it is carried out once. */
export type TransactionRecord = {
  id: string;
  on?: Text;
  amount?: Amount;
  total_amount?: Amount;
  orders_amount?: Amount;
  display_status?: Text;
  transaction_type?: Text;
  /** "Every Month" for an SIP. */
  instruction_type?: Text;
  instruction_type_code?: Text;
  offering?: Text;
  investor_id?: Text;
  remaining_transactions_count?: Maybe<number>;
  in_progress?: Flag;
  can_cancel?: Flag;
  can_skip?: Flag;
  can_modify?: Flag;
  can_have_retry_all_button?: Flag;
  can_invest_via_pg?: Flag;
  can_retry_pg_now?: Flag;
  payment?: Maybe<{type?: Text; mode?: Text}>;
  transaction_steps?: Maybe<{state: string; status: string; date: string; status_description?: Text}[]>;
  orders?: Maybe<PlacedOrder[]>;
  funds_amount?: Maybe<{fund_scheme_id: number; folio_number?: Text; amount: Amount}[]>;
  instruction?: Maybe<Instruction>;
};

/** What is scheduled or under way. */
export type TransactionList = {transactions?: Maybe<TransactionRecord[]>};

/**
 * Whether a transaction can be paid, or paid again, through the payment gateway now. Not while the service may still hear of a
 * payment that was made, unless it tells that this one has failed.
 */
export function isSIPViaPG({
  id,
  can_invest_via_pg,
  can_retry_pg_now,
  in_progress,
}: Pick<TransactionRecord, 'id' | 'can_invest_via_pg' | 'can_retry_pg_now' | 'in_progress'>) {
  if (in_progress || !(can_invest_via_pg || can_retry_pg_now)) return false;
  const reported = reportedPayments()[id];
  return !reported || (!!can_retry_pg_now && !reported.hadFailed);
}

/** What marks the instalments of a monthly SIP that are still to come. */
export const Transaction = {
  Every_Month: EVERY_MONTH,
  Investment: INVESTMENT,
  Scheduled: SCHEDULED,
} as const;

export const isScheduledSip = ({instruction_type, transaction_type, display_status}: TransactionRecord) =>
  instruction_type === Transaction.Every_Month &&
  transaction_type === Transaction.Investment &&
  display_status === Transaction.Scheduled;

/** A transaction that was carried out; the details call knows its id too. */
export type InvestmentHistoryRecord = Pick<
  TransactionRecord,
  | 'id'
  | 'amount'
  | 'on'
  | 'offering'
  | 'transaction_type'
  | 'instruction_type'
  | 'investor_id'
  | 'display_status'
> & {orders?: Maybe<unknown[]>; status_code?: Text};
