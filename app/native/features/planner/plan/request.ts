import {numberIn} from '#/domain/amounts';
import {getState, type RootState} from '#/state/store';
import {
  GOVERNMENT_SCHEMES_ROI,
  OUTSIDE_KOVANTRA_ROI,
  POSSIBILITY_HELPER_CASES,
  SIP_STEP_UP,
} from '../constants';
import {AssetAllocationReturnRates} from '../liveRates';
import type {Inflow, PlanAnswers, PossibilityRequest} from '../records';
import {getLocaleFormattedDate, getRetirementYearAndDate} from './ages';
import {constructFormData} from './answers';
import {constructGoals, type GoalOptions} from './requestGoals';
import {
  type AssistantAmount,
  constructCurrentPortfolio,
  lockOf,
  reduceTheWealth,
  removeRealEstateWealth,
  type WealthOptions,
} from './requestWealth';
import {getSIPInKovantra} from './savings';

/** Every plan counts on this monthly contribution to a provident fund. */
const SCHEME_CONTRIBUTION = 3600;
const SCHEME_PERCENT = 7;
const SAVINGS_POTENTIAL_ROI = 0.1;

export type RequestOptions = WealthOptions &
  GoalOptions & {
    isOnlyExternalSIP?: boolean;
    /** What could be saved every month on top. */
    savingsPotential?: number;
    aiData?: {current_monthly_savings?: AssistantAmount[]};
    trackedRealEstateAmount?: number;
    withdrawalAmount?: number;
    useTemplateForFormData?: boolean;
  };

const today = () => getLocaleFormattedDate(new Date());

/**
 * The order matters: the assistant knows the first three by their places, which are SIPs here, the provident fund, SIPs
 * elsewhere.
 */
function constructMonthlyInflows(
  state: RootState,
  answers: PlanAnswers,
  retirementDate: string,
  {isOnlyExternalSIP, savingsPotential = 0, aiData}: RequestOptions,
) {
  const inflow = (
    amount: number,
    return_rate: number,
    annual_increment_rate = SIP_STEP_UP,
    locked_till: string | null = null,
  ): Inflow => ({
    amount,
    start_date: today(),
    end_date: retirementDate,
    return_rate,
    annual_increment_rate,
    locked_till,
  });
  if (Array.isArray(aiData?.goals))
    return (aiData.current_monthly_savings ?? []).map(item => {
      const [amount, percent] = [numberIn(item.amount), numberIn(item.growth_rate)];
      const isScheme = amount === SCHEME_CONTRIBUTION && percent === SCHEME_PERCENT;
      return inflow(amount, percent / 100, isScheme ? 0 : SIP_STEP_UP, lockOf(item));
    });
  const elsewhere = [
    inflow(SCHEME_CONTRIBUTION, GOVERNMENT_SCHEMES_ROI, 0, retirementDate),
    inflow(numberIn(answers.monthlySIP), OUTSIDE_KOVANTRA_ROI),
  ];
  if (isOnlyExternalSIP) return elsewhere;
  return [
    inflow(getSIPInKovantra(state), AssetAllocationReturnRates.KOVANTRA_MF_ROI),
    ...elsewhere,
    ...(savingsPotential > 0 ? [inflow(savingsPotential, SAVINGS_POTENTIAL_ROI)] : []),
  ];
}

const constructAssumptions = (retirementDate: string) => ({
  kovantra_portfolio: [],
  investment_start_date: today(),
  annual_investment_increment_rate: SIP_STEP_UP,
  kovantra_portfolio_return_rate: AssetAllocationReturnRates.KOVANTRA_PORTFOLIO_RETURN_RATE,
  sip_stepper: 1000,
  compute_min_sip: true,
  currency: {appreciation_rate: 0, type: 'INR', exchange_rate: 1},
  save_logs: true,
  min_sip_end_date: retirementDate,
});

export function generatePossibilityPayload(
  answers: PlanAnswers,
  options: RequestOptions = {},
): PossibilityRequest {
  const state = getState();
  const goals = constructGoals(state, answers, options);
  // The assistant also plans for customers who have no plan: they save until its last goal.
  const lastDay =
    options.aiData?.goals &&
    goals
      .map(({outflow}) => outflow.first_date)
      .sort()
      .at(-1);
  const end = getRetirementYearAndDate(state, answers).retirementDate || lastDay || '';
  return {
    current_portfolio: constructCurrentPortfolio(answers, end, options),
    goals,
    monthly_inflows: constructMonthlyInflows(state, answers, end, options),
    ...constructAssumptions(end),
  };
}

type Occasion = {type?: string; newFormData?: PlanAnswers; otherFilters?: RequestOptions};

const {CONTEXTUAL_FP_CREATION, WHAT_IF_TYPE_REMOVE_REAL_ESTATE, WHAT_IF_TYPE_WITHDRAWAL} =
  POSSIBILITY_HELPER_CASES;

/** The stored answers with the new ones, and the request for them. Reads the store and the live rates as they are now. */
export function getPossibilityPayloadAndUpdatedFormData({
  type,
  newFormData = {},
  otherFilters = {},
}: Occasion = {}) {
  const form_data = constructFormData(
    getState(),
    newFormData,
    type === CONTEXTUAL_FP_CREATION ? otherFilters : {},
  );
  const request = generatePossibilityPayload(form_data, otherFilters);
  if (type === WHAT_IF_TYPE_REMOVE_REAL_ESTATE)
    return {
      form_data,
      api_payload: removeRealEstateWealth(request, numberIn(otherFilters.trackedRealEstateAmount)),
    };
  if (type === WHAT_IF_TYPE_WITHDRAWAL)
    return {form_data, api_payload: reduceTheWealth(request, numberIn(otherFilters.withdrawalAmount))};
  return {form_data, api_payload: request};
}
