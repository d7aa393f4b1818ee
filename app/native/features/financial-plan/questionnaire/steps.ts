/*
 * Decides which questions are asked, in what order, and what comes after each. The table gives the
 * order, and the answers about kids and spouse income take questions out of it. The position in
 * what remains is both the number of a question and the way to the next one. No progress is kept
 * here: each call works from the answers passed in, so a changed answer changes the path at once.
 * The last two functions take the full answers, to drop children who no longer count and to check
 * that enough was answered.
 */
import type {Answers} from '#/features/planner/records';

type Question = {
  title: string;
  support?: string;
  /** Its name and section in the page view event. */
  pageView: [string, number];
};

/** The counted questions, in order. */
const TABLE = {
  retirement: {
    title:
      'Let’s talk about retirement first. At what age would you like to bid farewell to your full-time work and pursue interests for fun?',
    pageView: ['retirement age', 1],
  },
  kids_form: {
    title: 'College education is pretty expensive nowadays, how many kids do you need to plan for?',
    pageView: ['number of kids', 2],
  },
  two_kids: {title: 'Kid’s details', pageView: ['kid`s info', 2]},
  one_kid: {title: 'Kid’s Detail', pageView: ['kid info', 2]},
  kids_college: {
    title: 'Where do you see your kids going to college?',
    support:
      'A great college can open the doors to an amazing future. But, tuition fees and living expenses can certainly add up.',
    pageView: ['education select', 2],
  },
  income_after_tax: {
    title: 'What is your monthly income after taxes?',
    support: 'This is the fuel to your financial engine.',
    pageView: ['monthly income', 3],
  },
  spouse_income_choice: {
    title: 'Should we include any spousal or partner’s income in this exercise?',
    support: 'This extra fuel might just be the spark that sets your engine ablaze.',
    pageView: ['include spouse income', 4],
  },
  spouse_income: {
    title: 'How much does your spouse earn after taxes?',
    pageView: ['spouse monthly income', 4],
  },
  other_annual_income: {
    title: 'Any other annual income?',
    support: 'eg. Rental / Dividend - 10,00,000/year',
    pageView: ['other annual income', 5],
  },
  monthly_spends: {
    title: 'How much do you spend monthly?',
    support:
      'Simple mental math for you - add up all your constant spends like groceries, transportation, rent, utilities, house-help etc.',
    pageView: ['monthly expense', 7],
  },
  onetime_expense: {
    title: 'Any one time expenses?',
    support:
      'Let us discover what else you spent over the year. Think.... kid’s school fees, insurance premiums, luxury upgrades, association fees, exciting vacations.',
    pageView: ['annual expense', 8],
  },
  emi: {
    title: 'What EMIs are you paying?',
    support: 'EMIs can be a drain but let us embrace them in your planning.',
    pageView: ['emi info', 9],
  },
  monthly_sip: {title: 'How much SIP do you do every month?', pageView: ['monthly sip external', 11]},
  mutual_fund_portfolio: {
    title: 'How much is your mutual fund portfolio (approx)?',
    pageView: ['mf total', 11],
  },
  stock_portfolio: {title: 'How much do you own in stocks?', pageView: ['stocks total', 11]},
  other_provident_funds: {
    title: 'What is your current balance in EPF, PPF and NPS?',
    pageView: ['government schemes total', 11],
  },
  fixed_deposit: {title: 'How much wealth do you have in fixed deposits?', pageView: ['fd total', 11]},
  real_estate_form: {
    title: "Do you own any property other than the home you're currently living in?",
    pageView: ['real estate total', 11],
  },
  bank_balance: {
    title: 'How much savings bank balance do you have currently?',
    pageView: ['savings balance', 12],
  },
} satisfies Record<string, Question>;

/**
 * The keys are also the names of the routes, because `QuestionFrame` navigates to the step itself.
 */
export type Step = keyof typeof TABLE;
export const QUESTIONS: Record<Step, Question> = TABLE;

/** The pauses between groups of questions, by the question before each. */
export const CHECKPOINTS: Partial<Record<Step, Required<Question>>> = {
  other_annual_income: {
    title: 'Next, let’s see where your hard-earned cash is going!',
    support: 'We will keep a sharp eye on two types of expenses - monthly and annual.',
    pageView: ['expense intro', 6],
  },
  emi: {
    title: 'Just one more thing...',
    support:
      'Spare a minute to tell us about your family’s investment holdings. It would make our guidance more accurate.',
    pageView: ['investments intro', 10],
  },
};

type Branches = Pick<Answers, 'kidsCount' | 'includeSpouseIncome'>;

/** The questions that follow from these answers. The open question is always included, even if a link has opened it. */
export function pathOf({kidsCount: {key: kids = '2'}, includeSpouseIncome}: Branches, open?: Step) {
  // Only questions that may drop out are listed. A missing count is taken as '2', while '0' and
  // '3' leave out all three questions about the kids. If a link opens one_kid while the count is
  // '2', two_kids gives way to it, so the path holds one page of details and not both.
  const isAsked: Partial<Record<Step, boolean>> = {
    two_kids: kids === '2' && open !== 'one_kid',
    one_kid: kids === '1' && open !== 'two_kids',
    kids_college: kids === '1' || kids === '2',
    spouse_income: includeSpouseIncome,
  };
  // The filter keeps the order of the table, as object keys like these are listed in the order
  // they are written. Moving an entry there moves the question.
  return (Object.keys(TABLE) as Step[]).filter(step => step === open || (isAsked[step] ?? true));
}

/**
 * Counts from 1. With '0' kids, income_after_tax is number 3, after retirement and kids_form; with
 * '2' it is number 5, as two_kids and kids_college come before it too.
 */
export const numberOf = (step: Step, answers: Branches) => pathOf(answers, step).indexOf(step) + 1;

/**
 * The number counts from 1, so used as an index it points one further: number 3 reads index 3, the
 * fourth step. After bank_balance nothing is left, and the step itself is returned.
 */
export const stepAfter = (step: Step, answers: Branches) =>
  pathOf(answers, step)[numberOf(step, answers)] ?? step;

/**
 * The answers to save. Those of the insurance survey are left out, so that the stored ones stay. Children who
 * are no longer part of the plan are removed, from the stored answers too.
 */
export function answersToSave({maritalStatus, childCount, healthInsurance, ...asked}: Answers) {
  // Here '2' keeps both children, '1' only the first, and anything else neither. Unlike in
  // `pathOf`, a missing key isn't taken as '2'.
  const kids = asked.kidsCount.key;
  return {
    ...asked,
    kidOneDetails: kids === '1' || kids === '2' ? asked.kidOneDetails : undefined,
    kidTwoDetails: kids === '2' ? asked.kidTwoDetails : undefined,
  };
}

/** False if required questions weren't answered, because a link has skipped them. */
export function canMakePlan(answers: Answers) {
  // '1' checks the first child and '2' both. For '3' the slice would hold both too, but `hasKids`
  // is false then, so their details don't matter.
  const kids = [answers.kidOneDetails, answers.kidTwoDetails].slice(0, Number(answers.kidsCount.key));
  const hasKids = answers.kidsCount.key === '1' || answers.kidsCount.key === '2';
  const areKidsKnown = !hasKids || (kids.every(Boolean) && !!answers.college.key);
  return !!answers.retirement.key && !!answers.monthlyExpense && areKidsKnown;
}
