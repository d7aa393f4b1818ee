import {addDays, addMonths} from './days';
import {holdingsOf} from './holdings';
import {newId} from './ids';
import {type Fields, type Household, type Plan, propertiesOf} from './model';
import {templates} from './plans';
import {amountIn, dayIn, Refused} from './refused';
import {strategiesFor} from './strategies';
import {nextSips} from './transactions';

type Piece = {
  amount?: number | string;
  return_rate?: number | string;
  type?: string;
  /** The money can't be used before this day. */
  locked_till?: string | null;
};
type Inflow = Piece & {start_date?: string; end_date?: string; annual_increment_rate?: number | string};
type Goal = {
  id?: unknown;
  title?: string;
  outflow?: {first_date?: string; total_years?: number | string; inflation_rate?: number | string};
  goal?: {amount?: number | string; inflation_rate?: number | string};
  investment_end_date?: string;
};

/** A request to compute goals: the money there is, the monthly savings, and the goals to pay for. */
type PlanningRequest = {
  current_portfolio?: Piece[];
  monthly_inflows?: Inflow[];
  goals?: Goal[];
  annual_investment_increment_rate?: number;
  kovantra_portfolio_return_rate?: number;
  investment_start_date?: string;
  min_sip_end_date?: string;
};

const number = (value: unknown) => Number(value ?? 0) || 0;
const round = Math.round;
const later = (a: string, b: string) => (a > b ? a : b);
/** In months; nothing is computed for longer. */
const A_CENTURY = 1200;
const RETURN_RATE = 0.098;

const yearOf = (day: string) => Number(day.slice(0, 4));

const monthsBetween = (from: string, to: string) => {
  const [a, b] = [new Date(from), new Date(to)];
  const months = (b.getUTCFullYear() - a.getUTCFullYear()) * 12 + b.getUTCMonth() - a.getUTCMonth();
  return Math.min(A_CENTURY, Math.max(0, months));
};

const growth = (rate: unknown, from: string, to: string) =>
  (1 + number(rate)) ** (monthsBetween(from, to) / 12);

/** What one rupee a month grows to, if the instalment is raised once a year. The first `leftOut` instalments don't count. */
function growthOfSip(months: number, rate: number, stepUp: number, leftOut = 0) {
  const monthly = (1 + rate) ** (1 / 12);
  let value = 0;
  let sip = 1;
  for (let month = 0; month < months; month++) {
    if (month && month % 12 === 0) sip *= 1 + stepUp;
    if (month >= leftOut) value += sip;
    value *= monthly;
  }
  return value;
}

const sum = <Item>(items: Item[] = [], amountOf: (item: Item) => number) =>
  items.reduce((total, item) => total + amountOf(item), 0);

/** Money that grows: `worth` is what it will come to on a day, less what goals have taken from it. */
type Pot = {rate: number; worth: (day: string) => number};

/** The type of savings in a child's plan whose amount dates from the plan's start. All other amounts are today's. */
const NAMED_SAVINGS = 'All';

const held = ({current_portfolio = [], investment_start_date}: PlanningRequest, start: string): Pot[] =>
  current_portfolio.map(({amount, return_rate, locked_till, type}) => {
    const since = (type === NAMED_SAVINGS && investment_start_date) || start;
    return {
      rate: number(return_rate),
      worth: day => (locked_till && locked_till > day ? 0 : number(amount) * growth(return_rate, since, day)),
    };
  });

const saved = ({monthly_inflows = []}: PlanningRequest, start: string): Pot[] =>
  monthly_inflows.map(({amount, return_rate, annual_increment_rate, locked_till, start_date, end_date}) => {
    const rate = number(return_rate);
    const begin = start_date ?? start;
    // Instalments from before today are in the portfolio already.
    const paid = monthsBetween(begin, start);
    const worth = (day: string) => {
      if (locked_till && locked_till > day) return 0;
      const end = end_date && end_date < day ? end_date : day;
      const grown = growthOfSip(monthsBetween(begin, end), rate, number(annual_increment_rate), paid);
      return number(amount) * grown * growth(rate, end, day);
    };
    return {rate, worth};
  });

const worthOf = (pots: Pot[], day: string) => sum(pots, pot => pot.worth(day));

/** Takes an amount out of the pots, from the slowest-growing first, and returns how much of it there was. */
function take(pots: Pot[], amount: number, day: string) {
  let left = amount;
  for (const pot of pots.toSorted((a, b) => a.rate - b.rate)) {
    const taken = Math.min(left, pot.worth(day));
    if (taken <= 0) continue;
    const {worth} = pot;
    pot.worth = then => worth(then) - taken * growth(pot.rate, day, then);
    left -= taken;
  }
  return amount - left;
}

/** The years that a goal still has to be paid for; 0 or less once it is over. */
const yearsToPay = ({outflow}: Goal, start: string, first: string) =>
  Math.max(1, number(outflow?.total_years)) - Math.max(0, yearOf(start) - yearOf(first));

/** What a goal costs on its first day, or today if that has passed, less what the money for its later years earns until then. */
function costOf({goal, outflow}: Goal, start: string, first: string, rate: number, toPay: number) {
  const yearly = number(goal?.amount) * growth(goal?.inflation_rate, start, first);
  const years = Math.min(A_CENTURY / 12, Math.max(1, toPay));
  const dearer = (1 + number(outflow?.inflation_rate)) / (1 + rate);
  return sum(
    Array.from({length: years}, (_, year) => dearer ** year),
    share => yearly * share,
  );
}

/** Refuses a request that can't be computed: the answer 0 would say that nothing more needs to be saved. */
function check({
  goals,
  current_portfolio = [],
  monthly_inflows = [],
  investment_start_date,
  min_sip_end_date,
}: PlanningRequest) {
  if (!Array.isArray(goals) || !goals.length) throw new Refused('Name a goal');
  const amounts = [...goals.map(({goal}) => goal), ...current_portfolio, ...monthly_inflows];
  // The app's NaN arrives as null.
  for (const one of amounts) amountIn(one?.amount ?? Number.NaN);
  for (const {outflow} of goals) dayIn(outflow?.first_date);
  const days = [
    investment_start_date,
    min_sip_end_date,
    ...current_portfolio.map(({locked_till}) => locked_till),
    ...monthly_inflows.flatMap(inflow => [inflow.start_date, inflow.end_date, inflow.locked_till]),
  ];
  for (const day of days) if (typeof day === 'string') dayIn(day);
}

/** A plan that began earlier is computed from today on. */
const startOf = ({investment_start_date}: PlanningRequest, today: string) =>
  later(investment_start_date ?? today, today);

/** Pays the goals in the order of their dates, and works out the monthly sum that covers what is left. */
export function possibility(wish: PlanningRequest, today: string) {
  check(wish);
  const start = startOf(wish, today);
  const rate = number(wish.kovantra_portfolio_return_rate) || RETURN_RATE;
  const stepUp = number(wish.annual_investment_increment_rate);
  const savings = held(wish, start);
  const costs = (wish.goals ?? []).map(goal => {
    const first = goal.outflow?.first_date ?? addMonths(start, 120);
    const toPay = yearsToPay(goal, start, first);
    const future = costOf(goal, start, first, rate, toPay);
    const day = later(first, start);
    return {goal, first, day, toPay, future, external: worthOf(savings, day), monthly: 0, covered: 0};
  });
  const pots = [...savings, ...saved(wish, start)];
  for (const cost of costs.toSorted((a, b) => a.first.localeCompare(b.first))) {
    const {first, day, toPay, future} = cost;
    // A goal that is over takes nothing out of today's money.
    cost.covered = toPay > 0 ? take(pots, future, day) : Math.min(future, worthOf(pots, day));
    // For a goal that is due this year it is too late for a SIP.
    if (yearOf(first) > yearOf(start))
      cost.monthly = (future - cost.covered) / growthOfSip(monthsBetween(start, first), rate, stepUp);
  }
  const monthly = sum(costs, cost => cost.monthly);
  const amount = monthly < 1 ? 0 : Math.ceil(monthly / 100) * 100;
  return {
    min_monthly_investment: {amount, start_date: start},
    goals: costs.map(({goal, first, future, external, covered, monthly: part}) => ({
      id: goal.id,
      title: goal.title,
      monthly_investment: Math.ceil(part / 100) * 100,
      investment_end_date: goal.investment_end_date ?? addMonths(first, -1),
      total_goal_amount: number(goal.goal?.amount),
      total_future_goal_amount: round(future),
      total_future_goal_amount_on_goal_date: round(future),
      total_external_portfolio_amount_on_goal_date: round(external),
      total_shortfall_amount: round(future - covered),
      total_shortfall_amount_on_goal_date: round(future - covered),
      total_planned_investment_amount: round(part * growthOfSip(monthsBetween(start, first), 0, stepUp)),
      outflows: [
        {date: first, total_outflow_amount: round(future), shortfall_amount: round(future - covered)},
      ],
    })),
  };
}

/** The wealth today, and then year by year until the day on which the last goal is paid. */
export function projections(wish: PlanningRequest, today: string) {
  check(wish);
  const start = startOf(wish, today);
  const last =
    (wish.goals ?? [])
      .map(({outflow}) => outflow?.first_date ?? start)
      .sort()
      .at(-1) ?? start;
  const pots = [...held(wish, start), ...saved(wish, start)];
  const years = Math.ceil(monthsBetween(start, last) / 12);
  const days = Array.from({length: years}, (_, year) => addMonths(last, 12 * (year + 1 - years)));
  return [start, ...days].map(date => {
    const wealth = round(worthOf(pots, date));
    return {date, wealth_before: wealth, wealth_after: date < last ? wealth : 0, shortfall: 0};
  });
}

type GoalDetails = Omit<PlanningRequest, 'goals'> &
  Pick<Goal, 'goal' | 'outflow'> & {asset_allocation_code?: string};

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

/** Saves a plan's new request, and the strategy that goes with it. */
function savePlanRequest(household: Household, plan: Plan, request: PlanRequest) {
  // Throws if the goal can't be computed, before anything is saved.
  goalSummary(request.goal_details ?? {}, plan.created_on.slice(0, 10));
  if (request.monthly_investment_amount !== undefined)
    amountIn(request.monthly_investment_amount ?? Number.NaN);
  plan.request = request;
  const code = request.goal_details.asset_allocation_code;
  const strategy = strategiesFor(household, plan.template_code).find(one => one.code === code);
  if (strategy) household.strategies[plan.code] = strategy;
  household.version++;
  return plan;
}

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
  };
  savePlanRequest(household, plan, request);
  household.plans.push(plan);
  return plan;
}

export function replan(household: Household, code: string, request: PlanRequest) {
  const plan = household.plans.find(one => one.code === code);
  if (!plan) throw new Refused('No such plan');
  if (plan.status === 'closed') throw new Refused('This plan is closed');
  return savePlanRequest(household, plan, request);
}

/** How a plan stands against its goal. A plan without a goal gets one from the target that the app has stored for it. */
export function track(household: Household, code: string, outside: Piece[], today: string) {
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
    },
  };
  const details = request.goal_details;
  const planned = goalSummary(details, created);
  const rate = number(details.kovantra_portfolio_return_rate) || RETURN_RATE;
  const stepUp = number(details.annual_investment_increment_rate);
  const end = details.outflow?.first_date ?? addMonths(today, 120);

  // A replan also lists the holdings of the day it was made on. They are left out here and counted at today's value instead.
  const savings = (details.current_portfolio ?? []).filter(({type}) => type === 'existingSaving');
  const value = sum(
    holdingsOf(household, today).filter(({offering}) => offering === code),
    holding => holding.value,
  );
  const sip = sum(
    nextSips(household, today).filter(({instruction}) => instruction.plan === code),
    ({amount}) => amount,
  );
  const start = details.investment_start_date ?? created;
  const now = goalSummary(
    {
      ...details,
      investment_start_date: today,
      current_portfolio: [
        ...savings.map(one => ({
          ...one,
          amount: number(one.amount) * growth(one.return_rate, start, today),
        })),
        ...outside,
        {amount: value, return_rate: rate},
      ],
      // The planned amount already contains inflation up to the goal's date.
      goal: {amount: planned.total_future_goal_amount, inflation_rate: 0},
    },
    today,
  );
  const goal = planned.total_future_goal_amount ?? target;
  const there = now.total_external_portfolio_amount_on_goal_date ?? 0;
  const future = there + sip * growthOfSip(monthsBetween(today, end), rate, stepUp);
  const shortfall = Math.max(0, round(goal - future));
  const elsewhere = Math.min(goal, planned.total_external_portfolio_amount_on_goal_date ?? 0);
  return {
    id: plan.plan_id,
    offering: {code, name: plan.title},
    offering_template: {code: plan.template_code, name: template?.name ?? plan.title},
    on_track_score: goal ? round((future / goal) * 100) / 100 : 1,
    current_monthly_investment_amount: sip,
    current_kovantra_portfolio_value: round(value * 100) / 100,
    planned_monthly_investment_amount: request.monthly_investment_amount ?? planned.monthly_investment,
    recommended_monthly_investment_amount: now.monthly_investment,
    investment_start_date: start,
    investment_end_date: addMonths(end, -1),
    activation_date: `${addDays(created, 1)}T10:00:00.000+05:30`,
    total_goal_amount: number(details.goal?.amount),
    total_future_goal_amount_on_goal_date: goal,
    current_portfolio_future_value_on_goal_date: there,
    total_shortfall_amount: shortfall,
    present_value_of_shortfalls: round(shortfall / growth(0.07, today, end)),
    total_external_portfolio_contribution_amount: elsewhere,
    total_future_annual_contribution: 0,
    annual_investment_increment_rate: stepUp,
    financial_planner_request_meta: {current_portfolio: savings},
    meta: {benefactor_name: plan.title, ...request.plan, ...request.meta},
    outflows: [
      {
        date: end,
        shortfall_amount: shortfall,
        net_outflow_amount: goal,
        total_outflow_amount: goal,
        annual_contribution_amount: 0,
        current_portfolio_contribution_amount: elsewhere,
        kovantra_portfolio_contribution_amount: Math.max(0, goal - shortfall - elsewhere),
      },
    ],
  };
}
