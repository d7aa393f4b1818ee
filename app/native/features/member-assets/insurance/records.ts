export type Insurer = {
  insurer_id: number;
  insurer_name: string;
  slug?: string | null;
  logo_url?: string | null;
  insurance_type?: string;
};

export type InsuranceProduct = {
  _source: {product_uin: string; product_name: string; logo_url?: string | null};
};

type ProfileField = 'annual_income' | 'current_age' | 'dependents_income' | 'dependents_number';

/** What a member has entered about themselves for their insurance. */
type InsuranceProfile = {
  id: string;
  customer_id: string;
  investor_id: string;
  pan_number?: string;
  date_of_birth?: string;
  product: string;
  provider: string;
  fields?: Partial<Record<ProfileField, {label: string; value: string}>>;
};

export type InsuranceProfiles = {data?: {profiles?: InsuranceProfile[]}};

export type InsuranceProfileBody = {
  data: {
    profile: Record<ProfileField, string> & {
      /** The lead's id and the member's, joined by a hyphen. */
      customer_id: string;
      pan_number: string;
      product: string;
      provider: string;
      date_of_birth: string;
      recommended_coverage: string;
      recommended_installments: string;
    };
  };
};

type LifeParams = {
  life_insurance_type: string;
  recommended_riders: {
    critical_illness: boolean;
    accidental_coverage: boolean;
    accidental_disability: boolean;
  };
  insurer_id?: number;
  premium_tenure: string;
  premium_till_maturity: boolean;
  recommended_coverage: number;
  all_premiums_paid: null;
};

type EpfParams = {active_epf_contributor: string; annual_income: number};

type ExternalInsurance = {
  insured_amount: number;
  start_date: string;
  maturity_date: string;
  premium_frequency: string;
  premium_amount: number;
  premium_payment_date: string;
  premium_completion_date: string;
  premium_on_month_end: boolean;
  additional_params: LifeParams | EpfParams;
  // Only for a new policy
  insurer_name?: string;
  product_id?: string;
  is_other_insurance?: boolean;
  insurance_type?: 'LIFE_INSURANCE' | 'PF_LINKED_INSURANCE';
  pan_number?: string;
  customer_id?: string;
  investor_id?: string;
  // Only for an update
  id?: string;
  profile_id?: string;
};

export type InsuranceBody = {external_insurance: ExternalInsurance};
