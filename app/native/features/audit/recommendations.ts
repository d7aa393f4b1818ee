/** What the service advises to leave. Amounts are rupees. */
export type AuditRecommendations = {
  exits: {
    investor_id: string;
    product_account_id?: string | null;
    offerings: {
      /** A plan's code, or "external" for funds held elsewhere. */
      offering: string;
      rebalanceable_amount: number;
      rebalanceable_investments: {exit_amount: number}[];
    }[];
  }[];
  portfolio_audit?: {all_actions_taken_on?: string | null; can_regenerate?: boolean | null} | null;
  next_audit_on?: string | null;
};

/** How far an investor has come with the advice on one side: funds held through Kovantra, or elsewhere. */
export type RebalanceInfo = {
  investorId: string;
  productAccountId: string;
  status: 'not_started' | 'in_progress' | 'complete';
  totalAmountForReview: number;
};

export type RebalanceInfos = Record<string, RebalanceInfo>;

/** One record for each investor who is advised to leave funds of that side. */
export function rebalanceInfos({exits}: AuditRecommendations, side: 'internal' | 'external'): RebalanceInfos {
  const infos: RebalanceInfos = {};
  for (const {investor_id, product_account_id, offerings} of exits) {
    const plans = offerings.filter(
      ({offering, rebalanceable_amount, rebalanceable_investments}) =>
        (offering === 'external') === (side === 'external') &&
        rebalanceable_amount > 0 &&
        rebalanceable_investments.length > 0,
    );
    if (!plans.length) continue;
    infos[investor_id] = {
      investorId: investor_id,
      productAccountId: product_account_id ?? '',
      status: 'not_started',
      totalAmountForReview: plans
        .flatMap(plan => plan.rebalanceable_investments)
        .reduce((sum, {exit_amount}) => sum + Math.max(exit_amount, 0), 0),
    };
  }
  return infos;
}
