/*
 * Stores a household's financial plan once it has passed two checks, and builds a filled-in sample
 * plan. A plan has two halves: the answers as typed, under `form_data`, and the figures for the
 * calculation, under `api_payload`. Saving looks at both halves before it touches the household,
 * so a refused plan leaves the old one in place.
 */
import {possibility} from './goals';
import type {Fields, Household} from './model';
import {Refused} from './refused';

/** Replaces the whole plan, along with the videos made for the old one. A plan that can't be computed is refused. */
export function saveFinancialPlan(household: Household, plan: Fields | undefined, today: string) {
  // A missing plan, missing answers and an empty object are all refused. A single key is enough to
  // pass, whatever its value.
  if (!Object.keys(plan?.form_data ?? {}).length) throw new Refused('The plan has no answers');
  // Called only for the error it throws; the result is dropped. It has to come before the
  // assignment.
  possibility(plan?.api_payload ?? {}, today);
  // `last_updated` comes after the spread, so a date sent with the plan is overwritten.
  household.financialData = {...plan, last_updated: today};
  return household.financialData;
}

/** A couple with two children, who filled in the questionnaire on that day. */
export function finishedPlan(day: string, birthYear: number): Fields {
  const year = Number(day.slice(0, 4));
  // The first day of the year in which the person turns 60: born in 1985, retired on 2045-01-01.
  const retirement = `${birthYear + 60}-01-01`;
  // Describes a single payout on 1 January of the due year, with investing ending a month earlier:
  // due in 2034, the last date is 2033-12-01. The retirement goal replaces the priority and the
  // outflow.
  const goal = (title: string, goal_type: string, amount: number, due: number) => ({
    title,
    goal_type,
    priority: 'Medium',
    outflow: {first_date: `${due}-01-01`, per_year: '1', inflation_rate: 0, total_years: '1'},
    goal: {amount, on_date: null, inflation_rate: 0.05},
    future_annual_contribution: '0',
    investment_end_date: `${due - 1}-12-01`,
    kovantra_portfolio_return_rate: 0.098,
  });
  const held = (kind: string, amount: number, return_rate: number, locked_till: string | null = null) => ({
    type: `NON_TRACKED_${kind}`,
    amount,
    return_rate,
    locked_till,
    on_date: null,
  });
  const monthly = {start_date: day, end_date: retirement};
  // The halves repeat the same facts, so change them together. Retirement costs 12 × 120,000 +
  // 240,000 = 1,680,000 a year, for the 40 years from 60 to 100. The children are 9 and 5, so
  // their goals, 8 and 12 years ahead, both fall due at 17.
  return {
    form_data: {
      isAllDataUpdated: true,
      member: {name: '', dob: ''},
      retirement: {key: '60', label: '60', sublabel: ''},
      kidsCount: {key: '2', label: 'Two kids', sublabel: ''},
      kidOneDetails: {olderKidName: 'Anika', olderKidAge: '9'},
      kidTwoDetails: {youngerKidName: 'Kabir', youngerKidAge: '5'},
      college: {key: '1', label: '30L (Reputed college in India)', sublabel: ''},
      monthlyIncomeAfterTax: '240000',
      includeSpouseIncome: true,
      spouseIncomeAfterTax: '120000',
      otherAnnualIncome: '120000',
      monthlyExpense: '120000',
      oneTimeYearlyExpense: '240000',
      homeLoan: {amount: '45000', maturity: ''},
      carLoan: {amount: '', maturity: ''},
      otherLoans: {amount: '', maturity: ''},
      monthlySIP: '5000',
      externalMutualFund: '',
      externalStock: '800000',
      externalOtherProvidentFunds: '1800000',
      externalFixedDeposits: '600000',
      includeRealEstate: {key: '1', label: 'Yes', sublabel: ''},
      externalRealEstate: '6000000',
      bankSavings: '400000',
      currentStep: 18,
      totalSteps: 18,
      planRetireUntil: 100,
      expenseAfterRetire: 100,
    },
    api_payload: {
      current_portfolio: [
        held('BANK_SAVINGS_ACCOUNTS', 400_000, 0.02),
        held('BANK_ACCOUNTS', 600_000, 0.045),
        held('STOCKS', 800_000, 0.097),
        held('GOVERNMENT_SAVINGS', 1_800_000, 0.08, retirement),
        held('REAL_ESTATE', 6_000_000, 0.05, retirement),
      ],
      goals: [
        {
          ...goal('Your retirement at 60', 'RETIREMENT', 1_680_000, birthYear + 60),
          priority: 'Low',
          outflow: {first_date: retirement, per_year: '1', inflation_rate: 0.05, total_years: '40'},
        },
        {id: 1, ...goal("Anika's Reputed college in India", 'OLDER_KID_EDUCATION', 3_000_000, year + 8)},
        {id: 2, ...goal("Kabir's Reputed college in India", 'YOUNGER_KID_EDUCATION', 3_000_000, year + 12)},
      ],
      monthly_inflows: [
        {...monthly, amount: 3600, return_rate: 0.07, annual_increment_rate: 0, locked_till: retirement},
        {...monthly, amount: 5000, return_rate: 0.097, annual_increment_rate: 0.09, locked_till: null},
      ],
      kovantra_portfolio: [],
      investment_start_date: day,
      annual_investment_increment_rate: 0.09,
      kovantra_portfolio_return_rate: 0.098,
      sip_stepper: 1000,
      compute_min_sip: true,
      currency: {appreciation_rate: 0, type: 'INR', exchange_rate: 1},
      save_logs: true,
      min_sip_end_date: retirement,
    },
    video_link: '',
    video_status: '',
    last_updated: day,
  };
}
