import type {Maybe} from '#/domain/maybe';
import type {MandateDetails} from '#/features/portfolio/paymentRecords';
import type {DataState, ProcessState} from './constants';

// What the service answers. Amounts are rupees, days YYYY-MM-DD.

/** The service sends amounts as numbers or as texts. */
type Amount = number | string;

export type FundIdentifiers = {
  fund_uuid?: Maybe<string>;
  catalogue_fund_id?: Maybe<string>;
  fund_id?: Maybe<string | number>;
};
export type FundUUID = string | number | undefined;

/** A fund that is recommended for sale, in one folio. */
export type ExitRow = FundIdentifiers & {
  fund_id: number;
  fund_code: string;
  fund_name: string;
  amc_image: string;
  amc_code: string;
  folio_number: string;
  current_value: Amount;
  /** "All" for the whole folio or "Amount" for a part, in capitals or not. */
  withdraw_type: string;
  exit_amount: Amount;
  exit_units: Amount;
  exit_reasons?: Maybe<string[]>;
  health_dimensions?: Maybe<string[]>;
  action: string;
  source_offering: string;
};

export type AdvisedPlan = {
  /** A plan's code, or "external" for all funds held elsewhere. */
  offering: string;
  rebalanceable_amount: Amount;
  rebalanceable_investments?: Maybe<ExitRow[]>;
};

export type AuditRecommendations = {
  exits: {investor_id: string; product_account_id?: Maybe<string>; offerings?: Maybe<AdvisedPlan[]>}[];
  portfolio_audit?: Maybe<{
    /** The day on which each investor last followed the advice, for funds held here and elsewhere. */
    investors_action?: Maybe<Partial<Record<'internal' | 'external', Maybe<Record<string, Maybe<string>>>>>>;
    all_actions_taken_on?: Maybe<string>;
    last_notification_on?: Maybe<string>;
    can_regenerate?: Maybe<boolean>;
  }>;
  next_audit_on?: Maybe<string>;
};

export type SplitGroup = {
  funds_split?: Maybe<
    {
      fund_scheme: FundIdentifiers & {
        id: number;
        code: string;
        name: string;
        logo_url: string;
        asset_class?: Maybe<{name: string}>;
        sub_asset_class?: Maybe<{name: string}>;
        investment_in_multiples_of?: Maybe<Amount>;
        first_investment_amount?: Maybe<Amount>;
        additional_investment_amount?: Maybe<Amount>;
      };
      fund_split?: Maybe<{onetime?: Maybe<Amount>}>;
    }[]
  >;
};

export type PlanSplit = {offering?: Maybe<string>; funds_splits?: Maybe<SplitGroup[]>};

export type OutsideExitLoad = {
  folio_number: string;
  fund_scheme_code: string;
  exit_load_amount: Amount;
  product_account_id: string;
};

// Requests

/** A plan with the exits for which better funds are wanted. */
export type ReinvestPlan = {
  offeringCode: string;
  offeringTemplateCode: string;
  amount: number;
  exitFunds?: Maybe<{fund_uuid: FundUUID; amount: number; fund_id: number}[]>;
  enforceLevelling?: Maybe<boolean>;
  isPlanEnabled?: Maybe<boolean>;
  recurring?: Maybe<boolean>;
  assetAllocation?: Maybe<object>;
  annualInvestmentIncrementRate?: Maybe<number>;
};

export type ExitLine = {
  fund_scheme_code: string;
  folio_number: string;
  withdraw_by: string;
  value: number;
  offering: string;
  fund_uuid: FundUUID;
};

// What the store holds

export type AuditExitFund = {
  fundId: number;
  fundCode: string;
  fundName: string;
  amcImage: string;
  amcCode: string;
  folioNumber: string;
  currentValue: number;
  withdrawType: string;
  exitAmount: number;
  exitUnit: number;
  exitReasons: string[];
  healthDimensions: string[];
  action: string;
  /** False if the investor has removed this exit, to keep the fund. */
  isSelected: boolean;
  /** With two rows for one fund, the folio number is shown to tell them apart. */
  displayOption: {showFolioNumber: boolean};
  sourceOffering: string;
  fundUUID: FundUUID;
};

/** The liquid fund in which the money of an outside fund is parked. */
export type SwitchInFund = {
  fundId: number | undefined;
  fundCode: string | number | undefined;
  logoUrl: string | undefined;
  amcCode: string | undefined;
  fundName: string | undefined;
  fundUUID: FundUUID;
};

export type AuditReinvestFund = {
  amcImage: string;
  fundId: number;
  fundCode: string;
  fundName: string;
  subAssetClassName: string | undefined;
  assetClassName: string | undefined;
  fundSchemeId: number;
  recommendedReinvestAmount: number;
  investmentInMultiplesOf: Maybe<Amount>;
  firstInvestmentAmount: Maybe<Amount>;
  additionalInvestmentAmount: Maybe<Amount>;
  fundUUID: FundUUID;
};

export type AuditPlan = {
  exitFunds: AuditExitFund[];
  reinvestFunds: AuditReinvestFund[];
  offering: string;
  offeringName: string;
  offeringTemplateCode: string;
  offeringTemplateName: string;
};

export type ExternalAuditPlan = AuditPlan & {
  /** By the code of the fund house. */
  switchInFunds: Record<string, SwitchInFund>;
  isSwitchInFundsFetched: DataState;
  /** The fund houses of the last search. Those without a fund above have no liquid fund. */
  searchedAmcCodes?: string[];
};

export type GainsAndTax = {
  longTermGains: number;
  longTermGainsTax: number;
  shortTermGains: number;
  shortTermGainsTax: number;
  taxableLongTermGains: number;
  taxableShortTermGains: number;
};

export type ExitLoadEntry = GainsAndTax & {
  folioNumber: string;
  fundSchemeCode: string;
  exitLoadAmount: number;
};

export type BlockType = 'account' | 'signup' | 'mandate' | 'nominee' | 'mf_central' | 'direct_account';

/** What keeps an investor from acting, and the screen where they can change it. */
export type Block = {
  memberId: string;
  productAccountId: string;
  type: BlockType;
  displayOptions: {title: string; reason: string; cta: string};
  /** Empty if there is no such screen. */
  redirectTo:
    | ''
    | 'complete_registration'
    | 'mandate_registration'
    | 'nft_form'
    | 'add_mf'
    | 'select_product_account';
  details?: Maybe<MandateDetails & {memberId?: string; registrationStatus?: string}>;
  /** The member and the account that can act instead. */
  investorId?: string;
  investingAccountProductAccountId?: string;
};

/** The type is null if the member can act. */
export type AuditBlock = Block | {memberId: string; productAccountId: string; type: null};

export type Eligibility = {eligible: true} | ({eligible: false} & Block);

/** `plan` holds the funds that were switched, and doesn't follow later choices. */
export type AcceptedSwitch = {
  memberId: string;
  productAccountId: string;
  instructionId: string;
  switchDate: string;
  plan: ExternalAuditPlan;
  /** The service has listed it. If it no longer does, the switch was cancelled; before, the service may only be late. */
  wasListed?: boolean;
};

export type SuccessfulOffering = {offeringCode: string; hasStaggeredInstruction: boolean};

/**
 * The advice for one investor's funds, either held here or elsewhere, and what was done about it. `plansOf`
 * returns its plans.
 */
export type RebalanceInfo = {
  investorId: string;
  productAccountId: string;
  status: ProcessState;
  /** The money from the selected exits. */
  totalAmountForReview: number;
  eligibility: Eligibility;
  /** Funds held through Kovantra, by plan. */
  offerings?: Record<string, AuditPlan>;
  /** Funds held elsewhere. */
  external?: ExternalAuditPlan;
  /** Use `exitLoadOf` to read it. */
  exitLoad: Record<string, ExitLoadEntry>;
  taxOnWithdraw?: GainsAndTax;
  isExitLoadFetched: DataState;
  isReinvestFundsFetched: DataState;
  /** Ids of the latest requests. Answers to earlier ones belong to another choice of exits, and are ignored. */
  awaited?: {split?: string; exitLoad?: string};
  /** A switch that has been placed, while the sale and purchase after it are still missing. */
  acceptedSwitch?: AcceptedSwitch;
  /** How often orders for this record were sent. */
  retryCount: number;
  withdrawalDate?: string;
  reinvestmentDate?: string;
  switchDate?: string;
  successOfferings?: SuccessfulOffering[];
  failedOfferings?: string[];
};

/** By member id. */
export type RebalanceInfos = Record<string, RebalanceInfo>;

export type AuditTransactionTotals = {
  externalExitAmount: number;
  internalExitAmount: number;
  completed: number;
  inProgress: number;
};
