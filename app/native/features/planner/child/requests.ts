import {getFormattedDate} from '#/domain/dates';
import {indianClock} from '#/domain/indianTime';
import type {ChildPlanMeta} from '#/features/portfolio/wealth/wealthApi';
import {preDefinedGoalContent} from '../content/childPlan';
import {type PlanBand, type RecommendedBand, SPROUTEL_BAND_2023} from '../goalConstants';
import {
  EXISTING_SAVINGS_RATE,
  generatePayloadForPlanCreationAPI,
  mapReturnRateAndStrategy,
  type Strategies,
} from '../goalDetails';
import type {ChildInputs} from '../goalPlansSlice';
import type {PossibilityRequest, RecommendedBandDetails, RequestGoal} from '../records';

/** What a stored plan is called when its amount is the investor's own. */
export const CUSTOM_PLAN_NAME = 'Custom Goal';

const STEP_UP = 0.1;

const goal = (title: string, amount: string, first_date: string, rate?: number): RequestGoal => ({
  title,
  priority: 'Low',
  outflow: {first_date, per_year: 1, inflation_rate: 0, total_years: '1'},
  goal: {amount, on_date: null, inflation_rate: 0.05},
  future_annual_contribution: '0',
  kovantra_portfolio_return_rate: rate,
});

type Terms = {
  /** The savings that there are for the goal. */
  current_portfolio?: {amount?: number};
  kovantra_portfolio_return_rate?: number;
  investment_start_date: string;
  investment_end_date: string;
};

const frame = ({
  current_portfolio: savings,
  kovantra_portfolio_return_rate,
  investment_start_date,
}: Terms) => ({
  current_portfolio: [
    {
      amount: Number(savings?.amount) || 0,
      return_rate: EXISTING_SAVINGS_RATE,
      type: 'All',
      locked_till: null,
      on_date: null,
    },
  ],
  kovantra_portfolio: [],
  investment_start_date,
  annual_investment_increment_rate: STEP_UP,
  currency: {appreciation_rate: 0, type: 'INR', exchange_rate: 1},
  kovantra_portfolio_return_rate: kovantra_portfolio_return_rate || 0,
  sip_stepper: 1000,
  sip_stepper_start: null,
  compute_min_sip: true,
});

/** The service wants an inflow, also where nothing flows. */
const NO_INFLOW = {
  amount: 0,
  start_date: '2023-10-19',
  end_date: '2053-10-19',
  return_rate: 0,
  annual_increment_rate: 0,
  locked_till: null,
};

/** Asks what a band will cost on the goal's day, and which SIP gets there. */
export function generatePossibilityApiPayload(band: RecommendedBand, terms: Terms): PossibilityRequest {
  const {investment_end_date: due, kovantra_portfolio_return_rate: rate} = terms;
  const {education, extracurricularPursuits} = SPROUTEL_BAND_2023[band];
  return {
    ...frame(terms),
    goals: [
      goal(`${band} Education`, education, due, rate),
      goal(`${band} Extracurricular`, extracurricularPursuits, due, rate),
    ],
    monthly_inflows: [{...NO_INFLOW}],
  };
}

/** Asks how the savings and a SIP grow until the goal's day; `amount` is the goal's cost today. */
export function generateProjectionApiPayload(
  terms: Terms & {amount?: number; sip_recommended?: number},
): PossibilityRequest {
  const {investment_start_date, investment_end_date} = terms;
  const amount = terms.amount ? String(terms.amount) : '';
  return {
    ...frame(terms),
    goals: [{...goal('Child Education', amount, investment_end_date, 0.1), investment_end_date}],
    monthly_inflows: [
      {
        amount: terms.sip_recommended || 0,
        start_date: investment_start_date,
        end_date: investment_end_date,
        return_rate: terms.kovantra_portfolio_return_rate || 0,
        annual_increment_rate: STEP_UP,
        locked_till: null,
      },
    ],
  };
}

/** From today until the plan's day, rounded up. */
export const yearsToCollege = (day: string) =>
  Math.ceil(indianClock(day).diff(indianClock().startOf('day'), 'year', true));

export const getBandName = (band: PlanBand | null) =>
  preDefinedGoalContent.cardContent.find(({key}) => key === band)?.scholarType;

/** Creates a child's plan, or plans it anew. */
export function createGoalPlanApiHelper(
  band: PlanBand,
  {
    name,
    dob,
    existingSavingAmount,
    investmentEndDate,
  }: Pick<ChildInputs, 'name' | 'dob' | 'existingSavingAmount' | 'investmentEndDate'>,
  template: string,
  assetAllocation: Strategies,
  figures: Partial<RecommendedBandDetails>,
) {
  const {education, extracurricularPursuits} = SPROUTEL_BAND_2023[band];
  const strategy = mapReturnRateAndStrategy(assetAllocation);
  const child_plan_v3: ChildPlanMeta = {
    education,
    extra_curricular_pursuits: extracurricularPursuits,
    name,
    dob: getFormattedDate(dob),
    plan_name: getBandName(band) ?? CUSTOM_PLAN_NAME,
  };
  return {
    ...generatePayloadForPlanCreationAPI(
      template,
      existingSavingAmount,
      figures.totalRequiredAmount ?? 0,
      investmentEndDate,
      name,
      figures.achievableWithSip ?? 0,
      strategy,
    ),
    meta: {child_plan_v3, glide_path: strategy?.glide_path},
  };
}

/** The band of a plan that was stored without its name. The first band's amount tells nothing: custom goals have it too. */
export function getCurrentPlanName(
  education: string | number | null | undefined,
  cards: readonly {key: PlanBand; scholarType: string}[] = preDefinedGoalContent.cardContent,
) {
  if (String(education) === SPROUTEL_BAND_2023.customGoal.education) return undefined;
  return cards.find(({key}) => SPROUTEL_BAND_2023[key].education === String(education))?.scholarType;
}
