import type {Maybe} from '#/domain/maybe';
import type {CloneErrorReference} from './constants';

export type AdvisoryLayout = {
  user_persona: string;
  /** In the order in which they are shown. */
  widgets: {widget: string; props?: Maybe<Record<string, unknown>>}[];
};

export type SipBucket = {fund_ids: string[]; count: number; amount: number};

/** The monthly SIPs, by how their funds are rated. */
type SipHealth = {
  total_monthly_sip_amount: number;
  monthly_sip_amount_in_bad_funds: number;
  bad_fund_count: number;
} & Record<
  'not_recommended' | 'neutral' | 'top_ranked' | 'recommended' | 'not_reviewed_or_allowed',
  SipBucket
>;

export type SipAdvisoryDetails = {
  /** Set until the service has answered. */
  isInitial?: true;
  last_investment_date?: Maybe<string>;
  last_sip_date?: Maybe<string>;
  last_sip_amount?: Maybe<number>;
  current_value?: Maybe<number>;
  /** Months in a row with an investment: the investor's current streak, their longest, and the longest of any customer. */
  streak_info?: Maybe<{
    current_sip_streak: number;
    longest_sip_streak: number;
    longest_sip_streak_kv: number;
  }>;
  sip_health?: Maybe<SipHealth>;
};

export type CheckoutRequest = {
  api_version: '1.0';
  data: {kind: string; redirect_url: string; cancel_url: string; plan_id: string};
};

/** Why a member couldn't be moved to direct funds. If both texts are empty, the error is cleared. */
export type CloneError = {
  message: string;
  reference: (typeof CloneErrorReference)[keyof typeof CloneErrorReference] | '';
};
