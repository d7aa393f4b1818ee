import type {PlanTrack} from '#/features/portfolio/wealth/wealthApi';
import type {PortfolioEntry} from './records';

// What a goal's plan holds already, as a replan tells it to the planning service.

const OWN_FUNDS = 'kovantra_mf';

/** The holdings elsewhere, and the funds here; their rate is set once the strategy is known. */
export const getExistingSavingValue = (
  entries: readonly PortfolioEntry[],
  amount: number,
): PortfolioEntry[] => (amount > 0 ? [...entries, {type: OWN_FUNDS, amount, return_rate: 0}] : [...entries]);

const updateReturnRateForKovantraMF = (entries: readonly PortfolioEntry[], return_rate: number) =>
  entries.map(entry => (entry.type === OWN_FUNDS ? {...entry, return_rate} : entry));

/** The request with the plan's holdings behind its savings. */
export const withHoldings = <Request extends {current_portfolio: PortfolioEntry[]}>(
  request: Request,
  holdings: readonly PortfolioEntry[],
  rate: number,
): Request => ({
  ...request,
  current_portfolio: [...request.current_portfolio, ...updateReturnRateForKovantraMF(holdings, rate)],
});

/** The savings that the investor named when the plan was made. */
export const calculateTheExistingSaving = (plan: Partial<PlanTrack>) =>
  plan.financial_planner_request_meta?.current_portfolio?.reduce(
    (sum, {amount}) => sum + (Number(amount) || 0),
    0,
  );
