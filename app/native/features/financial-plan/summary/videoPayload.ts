import dayjs from 'dayjs';
import {numberIn, roundDownToClosestThousand as rounded} from '#/domain/amounts';
import {MONTHS_IN_YEAR} from '#/domain/numbers';
import {
  CURRENT_YEAR,
  INFLATION_RATE,
  PREMIER_COLLEGE_LABEL,
  REPUTED_COLLEGE_LABEL,
  SIP_STEP_UP,
} from '#/features/planner/constants';
import {AssetAllocationReturnRates} from '#/features/planner/liveRates';
import {getCurrentAge, getYearsToRetirement} from '#/features/planner/plan/ages';
import {childIn} from '#/features/planner/plan/children';
import {getGoalType} from '#/features/planner/plan/goalKinds';
import {
  constructCustomGoals,
  getChildGoalAmount,
  getCollegeLabel,
} from '#/features/planner/plan/requestGoals';
import {
  calculateMaxMonthlySavings,
  getAnnualIncome,
  getDeclaredWealth,
  getInvestTotalSavingsToday,
  getSIPInKovantra,
  getWealthInKovantra,
} from '#/features/planner/plan/savings';
import type {GoalResult, PlanAnswers} from '#/features/planner/records';
import {WEB_INVEST_HOST} from '#/services/config';
import {getState} from '#/state/store';

type Goal = Pick<
  GoalResult,
  'title' | 'total_future_goal_amount_on_goal_date' | 'total_shortfall_amount_on_goal_date'
>;

/** The video shows what it costs to begin this many years later. */
const YEARS_OF_DELAY = 3;

const NO_CHILD = {
  needed: 0,
  shortfall: 0,
  funded: 0,
  share: 0,
  leastShortfall: 0,
  mostFunded: 0,
  mostShare: 0,
};

/** A goal's figures as it stands, and with all that can be saved. Nothing when the plan lacks the goal. */
function figuresOf(goals: readonly Goal[], capped: readonly Goal[], isIt: (goal: Goal) => boolean) {
  const goal = goals.find(isIt);
  if (!goal) return undefined;
  const needed = goal.total_future_goal_amount_on_goal_date;
  const shortfall = numberIn(goal.total_shortfall_amount_on_goal_date);
  const leastShortfall = capped.find(isIt)?.total_shortfall_amount_on_goal_date;
  const funded = needed - shortfall;
  const mostFunded = leastShortfall === undefined ? 0 : needed - leastShortfall;
  const shareOf = (amount: number) => `${needed ? Math.round((amount / needed) * 100) : 0}%`;
  return {
    needed,
    shortfall,
    funded,
    share: shareOf(funded),
    leastShortfall,
    mostFunded,
    mostShare: shareOf(mostFunded),
  };
}

function collegeExamples(label?: string) {
  if (label === REPUTED_COLLEGE_LABEL) return 'NIT / IIT / DSE / SRCC';
  return label === PREMIER_COLLEGE_LABEL ? 'Ashoka / Medical' : 'US / Europe / Australia';
}

/**
 * All that the plan's video tells, under the video service's names. Reads the store. Without the date of birth, the
 * retirement goal or a child's goal there is nothing, nor once retirement has begun, and no video is to be asked for.
 */
export function constructEnrichPayload(
  answers: PlanAnswers,
  requiredSIP: number,
  goals: readonly Goal[],
  cappedGoals: readonly Goal[],
) {
  const state = getState();
  const {leadID, userDetailsResponse: profile, contactDetails} = state.user;
  const kids = answers.kidsCount?.key;
  const hasTwoKids = kids === '2';
  const hasKids = kids === '1' || hasTwoKids;
  const hasNoKids = kids === '0' || kids === '3';
  const olderName = hasNoKids ? '' : (answers.kidOneDetails?.olderKidName ?? '');
  const youngerName = hasTwoKids ? (answers.kidTwoDetails?.youngerKidName ?? '') : '';

  // By the title's beginning: "Anu" is not to be found in "Anushka's college".
  const collegeOf = (name: string) =>
    figuresOf(goals, cappedGoals, ({title}) => title.startsWith(`${name}'s `));
  const retire = figuresOf(goals, cappedGoals, ({title}) => getGoalType(title) === 'retirement');
  const kid1 = hasKids ? collegeOf(olderName) : NO_CHILD;
  const kid2 = hasTwoKids ? collegeOf(youngerName) : NO_CHILD;
  const age = getCurrentAge(profile?.members?.[0]?.date_of_birth);
  if (age === undefined || !retire || !kid1 || !kid2) return undefined;

  const years = getYearsToRetirement(age, answers.retirement?.key ?? '');
  if (years <= 0) return undefined;
  const monthlyExpense = numberIn(answers.monthlyExpense);
  const yearlyExpense = numberIn(answers.oneTimeYearlyExpense);
  const expenses = monthlyExpense + yearlyExpense / MONTHS_IN_YEAR;
  const sip = numberIn(answers.monthlySIP) + getSIPInKovantra(state);
  const spare = calculateMaxMonthlySavings(state, answers);
  const capacity = spare + sip;
  const affordable = Math.min(requiredSIP, spare);
  const hasShortfall = [retire, kid1, kid2].some(({shortfall}) => shortfall > 0);
  const customGoals = constructCustomGoals(state);
  const today = dayjs();
  const grown = (monthly: number, span: number) =>
    rounded(
      getInvestTotalSavingsToday(
        monthly,
        AssetAllocationReturnRates.KOVANTRA_MF_ROI,
        Math.max(0, span),
        SIP_STEP_UP,
      ),
    );

  return {
    Unique_External_id: leadID,
    First_Name: profile?.name,
    Email_Address: contactDetails?.find(({contact_type}) => contact_type === 'email')?.communication_id,
    Mobile: '',
    Start_Now_Web: `${WEB_INVEST_HOST}/investments/new?investor_id=${leadID}&source=invest&offering=ala_carte&offeringTemplate=ala_carte&amount=${rounded(requiredSIP)}`,
    Start_Now_App: `kovantra://go/select_product_account?offeringTemplate=ala_carte&offeringCode=ala_carte&flow=invest&instructionType=recurring&isFinancialPlanInstruction=true&skipFundSplitScreen=true&skipAmountScreen=true&amount=${rounded(requiredSIP)}&sipDate=1`,
    Talk_to_advisor: '',
    current_age: age,
    Consult_date: today.format('D MMMM YYYY'),
    Current_year: today.year(),
    Current_year_plus_three: today.year() + YEARS_OF_DELAY,
    kid1_name: olderName,
    kid2_name: youngerName,
    kids_education: getCollegeLabel(answers.college?.label),
    kids_education_example: collegeExamples(answers.college?.label),
    Retire_age: answers.retirement?.key,
    years_to_retirement: years,
    kids_education_current_needed: hasKids ? getChildGoalAmount(answers.college) : '',
    kid1_years: hasKids ? childIn(state, answers, 'kidOneDetails').collegeYear : 0,
    kid2_years: hasTwoKids ? childIn(state, answers, 'kidTwoDetails').collegeYear : 0,
    retire_years: CURRENT_YEAR + years,
    Total_expenses: rounded(expenses),
    total_monthly_expenses_retire: rounded(expenses * (1 + INFLATION_RATE) ** years),
    Tassets_Cr: rounded(getDeclaredWealth(answers) + getWealthInKovantra()),
    Maxmonthly_savings: rounded(spare),
    SIP_stepup: '9%',
    SIP_return: '10%',
    Maxmonthly_savings_total: rounded(capacity),
    Maxmonthly_savings_total_L: rounded(capacity),
    Maxmonthly_savings_total_2: rounded(2 * capacity),
    Maxmonthly_savings_total_2_L: rounded(2 * capacity),
    Current_SIP: sip,
    has_kids: hasKids,
    no_kids: hasNoKids,
    has_1_kid: kids === '1',
    has_2_kids: hasTwoKids,
    has_SIP: sip > 0,
    no_SIP: sip === 0,
    kid_1_shortfall: kid1.shortfall,
    kid_2_shortfall: kid2.shortfall,
    retirement__shortfall: retire.shortfall,
    no_shortfall: !hasShortfall,
    has_shortfall: hasShortfall,
    min_sip_req: requiredSIP,
    min_sip_req_by_2: requiredSIP / 2,
    Total_Goal_SIP_rs: requiredSIP + sip,
    Total_Goal_SIP_rs_2: (requiredSIP + sip) / 2,
    sip_possible: hasShortfall && requiredSIP < spare,
    sip_not_possible: hasShortfall && requiredSIP > spare,
    kid1_needed: kid1.needed,
    kid2_needed: kid2.needed,
    retire_needed: retire.needed,
    kid1_funded: kid1.funded,
    kid2_funded: kid2.funded,
    retire_funded: retire.funded,
    kid1_funded_perc: kid1.share,
    kid2_funded_perc: kid2.share,
    retire_funded_perc: retire.share,
    kid_1_shortfall_min: kid1.leastShortfall,
    kid_2_shortfall_min: kid2.leastShortfall,
    retirement_shortfall_min: retire.leastShortfall,
    retire_funded_max: retire.mostFunded,
    kid1_funded_max: kid1.mostFunded,
    kid2_funded_max: kid2.mostFunded,
    retire_funded_max_perc: retire.mostShare,
    kid1_funded_max_perc: kid1.mostShare,
    kid2_funded_max_perc: kid2.mostShare,
    Invest_today_total: grown(affordable, years),
    Invest_later_total: grown(affordable, years - YEARS_OF_DELAY),
    invest_max_savings_total_today: grown(capacity, years),
    invest_max_savings_total_later: grown(capacity, years - YEARS_OF_DELAY),
    portfolio_at_retire_current: grown(sip, years),
    Home_EMI: numberIn(answers.homeLoan?.amount),
    Car_EMI: numberIn(answers.carLoan?.amount),
    Other_EMI: numberIn(answers.otherLoans?.amount),
    Customer_Income: numberIn(answers.monthlyIncomeAfterTax),
    Spouse_Income: answers.includeSpouseIncome ? numberIn(answers.spouseIncomeAfterTax) : 0,
    Other_Income: answers.otherAnnualIncome || 0,
    Annual_Income: rounded(
      getAnnualIncome(answers.monthlyIncomeAfterTax, answers.spouseIncomeAfterTax, answers.otherAnnualIncome),
    ),
    Annual_expense: rounded(monthlyExpense * MONTHS_IN_YEAR + yearlyExpense),
    Monthly_Expense: rounded(monthlyExpense),
    Yearly_Expense: yearlyExpense,
    Income_increase_rate: '9%',
    Inflation_rate: '6%',
    kids_needed_total: kid1.needed + kid2.needed,
    kid1_goal_100: kid1.share === '100%',
    retirement_goal_100: retire.share === '100%',
    kid1_goal_not_100: kid1.share !== '100%',
    retirement_goal_not_100: retire.share !== '100%',
    isCustomGoalAvailable: customGoals.length > 0,
    numberOfCustomGoals: customGoals.length,
    customGoals,
  };
}
