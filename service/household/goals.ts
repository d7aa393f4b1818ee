import {addDays, addMonths} from './days';
import {holdingsOf} from './holdings';
import {newId} from './ids';
import {type Fields, type Household, type Plan, propertiesOf} from './model';
import {templates} from './plans';
import {Refused} from './refused';
import {nextSips} from './transactions';

type Piece = {amount?: number | string; return_rate?: number | string; type?: string};
type Inflow = Piece & {start_date?: string; end_date?: string; annual_increment_rate?: number | string};
type Goal = {
  id?: unknown;
  title?: string;
  outflow?: {first_date?: string; total_years?: number | string};
  goal?: {amount?: number | string; inflation_rate?: number | string};
  investment_end_date?: string;
};

/** The planning questions: what is there, what comes in, and what is to be paid when. */
type Wish = {
  current_portfolio?: Piece[];
  monthly_inflows?: Inflow[];
  goals?: Goal[];
  annual_investment_increment_rate?: number;
  kovantra_portfolio_return_rate?: number;
  investment_start_date?: string;
};

const number = (value: unknown) => Number(value ?? 0) || 0;
const round = Math.round;
/** Nobody plans for longer. */
const A_CENTURY = 1200;

const monthsBetween = (from: string, to: string) => {
  const [a, b] = [new Date(from), new Date(to)];
  const months = (b.getUTCFullYear() - a.getUTCFullYear()) * 12 + b.getUTCMonth() - a.getUTCMonth();
  return Math.min(A_CENTURY, Math.max(0, months));
};

/** What one rupee a month, raised once a year, grows to. */
function growthOfSip(months: number, rate: number, stepUp: number) {
  const monthly = (1 + rate) ** (1 / 12);
  let value = 0;
  for (let month = 0; month < months; month++)
    value = (value + (1 + stepUp) ** Math.floor(month / 12)) * monthly;
  return value;
}

/** Everything that is there and comes in, as it will stand on a day. */
function wealthOn(wish: Wish, start: string, day: string) {
  const years = monthsBetween(start, day) / 12;
  const held = (wish.current_portfolio ?? []).reduce(
    (sum, {amount, return_rate}) => sum + number(amount) * (1 + number(return_rate)) ** years,
    0,
  );
  const saved = (wish.monthly_inflows ?? []).reduce((sum, inflow) => {
    const end = inflow.end_date && inflow.end_date < day ? inflow.end_date : day;
    const months = monthsBetween(
      inflow.start_date && inflow.start_date > start ? inflow.start_date : start,
      end,
    );
    return (
      sum +
      number(inflow.amount) *
        growthOfSip(months, number(inflow.return_rate), number(inflow.annual_increment_rate))
    );
  }, 0);
  return held + saved;
}

/** Pays the goals in the order of their dates, and works out the monthly sum that covers what is left. */
export function possibility(wish: Wish, today: string) {
  const start = wish.investment_start_date ?? today;
  const rate = number(wish.kovantra_portfolio_return_rate) || 0.098;
  const stepUp = number(wish.annual_investment_increment_rate);
  let spent = 0;
  const costs = (wish.goals ?? []).map(goal => {
    const first = goal.outflow?.first_date ?? addMonths(start, 120);
    const inflation = number(goal.goal?.inflation_rate);
    const years = Math.max(1, number(goal.outflow?.total_years));
    const future = number(goal.goal?.amount) * (1 + inflation) ** (monthsBetween(start, first) / 12) * years;
    return {goal, first, future, monthly: 0, covered: 0};
  });
  for (const cost of costs.toSorted((a, b) => a.first.localeCompare(b.first))) {
    cost.covered = Math.min(cost.future, Math.max(0, wealthOn(wish, start, cost.first) - spent));
    spent += cost.covered;
    const months = Math.max(1, monthsBetween(start, cost.first));
    cost.monthly = (cost.future - cost.covered) / growthOfSip(months, rate, stepUp);
  }
  const monthly = costs.reduce((sum, cost) => sum + cost.monthly, 0);
  const amount = monthly < 1 ? 0 : Math.ceil(monthly / 100) * 100;
  return {
    min_monthly_investment: {amount, start_date: start},
    goals: costs.map(({goal, first, future, covered, monthly: part}) => {
      const months = monthsBetween(start, first);
      return {
        id: goal.id,
        title: goal.title,
        monthly_investment: Math.ceil(part / 100) * 100,
        investment_end_date: goal.investment_end_date ?? addMonths(first, -1),
        total_goal_amount: number(goal.goal?.amount),
        total_future_goal_amount: round(future),
        total_future_goal_amount_on_goal_date: round(future),
        total_external_portfolio_amount_on_goal_date: round(covered),
        total_shortfall_amount: round(future - covered),
        total_shortfall_amount_on_goal_date: round(future - covered),
        total_planned_investment_amount: round(part * growthOfSip(months, 0, stepUp)),
        outflows: [
          {date: first, total_outflow_amount: round(future), shortfall_amount: round(future - covered)},
        ],
      };
    }),
  };
}

/** The wealth of every month until the last goal is paid. */
export function projections(wish: Wish, today: string) {
  const start = wish.investment_start_date ?? today;
  const last =
    (wish.goals ?? [])
      .map(({outflow}) => outflow?.first_date ?? start)
      .sort()
      .at(-1) ?? start;
  return Array.from({length: monthsBetween(start, last) + 1}, (_, month) => {
    const date = addMonths(start, month);
    const wealth = round(wealthOn(wish, start, date));
    return {date, wealth_before: wealth, wealth_after: date < last ? wealth : 0, shortfall: 0};
  });
}

type GoalDetails = Omit<Wish, 'goals'> & Pick<Goal, 'goal' | 'outflow'> & {asset_allocation_code?: string};

export function goalSummary({goal, outflow, ...wish}: GoalDetails, today: string) {
  const {goals, min_monthly_investment} = possibility(
    {...wish, goals: [{title: 'Goal', goal, outflow}]},
    today,
  );
  return {...goals[0], monthly_investment: min_monthly_investment.amount};
}

type PlanRequest = {
  goal_details: GoalDetails;
  monthly_investment_amount?: number;
  plan?: Fields;
  meta?: Fields;
  offering?: {template?: string; title?: string};
};

export function createPlan(household: Household, request: PlanRequest, today: string): Plan {
  const template = templates.find(({code}) => code === request.offering?.template);
  if (!template) throw new Refused('No such plan');
  const plan: Plan = {
    code: `${template.code}_${newId().slice(0, 4)}`,
    template_code: template.code,
    title: request.offering?.title || template.name,
    status: 'active',
    created_on: `${today}T06:30:00Z`,
    plan_id: newId(),
    request,
  };
  household.plans.push(plan);
  household.version++;
  return plan;
}

export function replan(household: Household, code: string, request: PlanRequest) {
  const plan = household.plans.find(one => one.code === code);
  if (!plan) throw new Refused('No such plan');
  plan.request = request;
  household.version++;
  return plan;
}

/** How a plan stands against its goal. Plans that came without a goal get one from their target. */
export function track(household: Household, code: string, today: string) {
  const plan = household.plans.find(one => one.code === code);
  if (!plan) return undefined;
  const template = templates.find(one => one.code === plan.template_code);
  const created = plan.created_on.slice(0, 10);
  const targets = propertiesOf(household).targets;
  const target =
    (Array.isArray(targets) ? targets : []).find(one => one.offering === code)?.amount ?? 1_000_000;
  const request: PlanRequest = (plan.request as PlanRequest | undefined) ?? {
    goal_details: {
      goal: {amount: target, inflation_rate: 0},
      outflow: {first_date: addMonths(created, 15 * 12), total_years: 1},
      annual_investment_increment_rate: 0.1,
      current_portfolio: [],
    },
  };
  const details = request.goal_details;
  const savings = (details.current_portfolio ?? []).filter(({type}) => type !== 'kovantra_mf');
  const planned = goalSummary({...details, investment_start_date: created}, created);

  const value = holdingsOf(household, today)
    .filter(({offering}) => offering === code)
    .reduce((sum, holding) => sum + holding.value, 0);
  const sip = nextSips(household, today)
    .filter(({instruction}) => instruction.plan === code)
    .reduce((sum, {amount}) => sum + amount, 0);
  const end = details.outflow?.first_date ?? addMonths(today, 120);
  const now = goalSummary(
    {
      ...details,
      investment_start_date: today,
      current_portfolio: [
        ...(details.current_portfolio ?? []),
        {type: 'kovantra_mf', amount: value, return_rate: 0.098},
      ],
      // The goal was asked in the money of the day on which the plan was made.
      goal: {amount: planned.total_future_goal_amount, inflation_rate: 0},
    },
    today,
  );
  const future =
    value * 1.098 ** (monthsBetween(today, end) / 12) +
    sip * growthOfSip(monthsBetween(today, end), 0.098, 0.1);
  const goal = planned.total_future_goal_amount ?? target;
  return {
    id: plan.plan_id,
    offering: {code, name: plan.title},
    offering_template: {code: plan.template_code, name: template?.name ?? plan.title},
    on_track_score: goal ? round((future / goal) * 100) / 100 : 1,
    current_monthly_investment_amount: sip,
    current_kovantra_portfolio_value: round(value * 100) / 100,
    planned_monthly_investment_amount: request.monthly_investment_amount ?? planned.monthly_investment,
    recommended_monthly_investment_amount: now.monthly_investment,
    investment_start_date: created,
    investment_end_date: addMonths(end, -1),
    activation_date: `${addDays(created, 1)}T10:00:00.000+05:30`,
    total_goal_amount: number(details.goal?.amount),
    total_future_goal_amount_on_goal_date: goal,
    current_portfolio_future_value_on_goal_date: round(future),
    total_shortfall_amount: Math.max(0, round(goal - future)),
    present_value_of_shortfalls: Math.max(
      0,
      round((goal - future) / 1.07 ** (monthsBetween(today, end) / 12)),
    ),
    total_external_portfolio_contribution_amount: planned.total_external_portfolio_amount_on_goal_date,
    total_future_annual_contribution: 0,
    annual_investment_increment_rate: number(details.annual_investment_increment_rate),
    financial_planner_request_meta: {current_portfolio: savings},
    meta: {benefactor_name: plan.title, ...request.plan, ...request.meta},
    outflows: [
      {
        date: end,
        shortfall_amount: Math.max(0, round(goal - future)),
        net_outflow_amount: goal,
        total_outflow_amount: goal,
        annual_contribution_amount: 0,
        current_portfolio_contribution_amount: planned.total_external_portfolio_amount_on_goal_date,
        kovantra_portfolio_contribution_amount: round(Math.min(goal, future)),
      },
    ],
  };
}
