import {EXPLORE_ARTICLE_URL} from '#/services/config';

/** The explore page, as a place that investors come from. */
export const EXPLORE = 'explore';

// The checklists that screens make themselves

const CHOOSE_PLAN = 'choose plan';
const START_SIP = 'start sip';
const SET_TARGET = 'set target';
const START_INVESTING = 'start investing';
const START_SIP_INVESTED = 'start sip invested';
const START_GOAL = 'start goal';
const TAKE_RISK_PROFILE = 'risk profile';
const MILESTONE = 'milestone';
export const START_A_SIP = 'start a sip';
export const INVEST_SURPLUS = 'invest surplus';
export const INVEST_IN_TAX_SAVER = 'invest in tax saver';
const FINANCIAL_PLAN = 'financial plan';

const INCOMPLETE = 'incomplete';
const COMPLETE = 'complete';

export const checkListContent = {
  [CHOOSE_PLAN]: {
    title: 'Choose a plan',
    description: 'Identify a plan that suits your financial goals',
  },
  [START_SIP]: {
    title: 'Start an SIP',
    description: 'Invest in the right funds personalised for you',
    modalDescription:
      "Investing through SIPs helps you better plan your investments and handle your monthly income. It's a smart way to ride out market fluctuations, benefiting from both ups and downs. Our automated system will make investing easy and hassle-free.",
  },
  [SET_TARGET]: {
    title: 'Set a target',
    description: 'Assess your progress towards your financial goal',
    modalDescription:
      'Setting a target enables you to assess your progress towards your financial goal. You can also get real-time insights and take corrective actions to ensure that you reach your goal on time.',
  },
  [START_INVESTING]: {
    title: 'Start investing',
    description: {
      [INCOMPLETE]: "Invest in the right funds that's personalised for you",
      [COMPLETE]: 'Congrats on starting with your investing journey with Kovantra!',
    },
  },
  [START_SIP_INVESTED]: {
    title: 'Start an SIP',
    description: {
      [INCOMPLETE]: 'Start a disciplined monthly investment for your financial future',
      [COMPLETE]: 'SIP started',
    },
  },
  [START_GOAL]: {
    title: 'Set your Life Goal',
    description: {
      [INCOMPLETE]: 'A structured goal will give you the ultimate reality check- you’re on track or not',
      [COMPLETE]: 'Life goal created successfully',
    },
  },
  [TAKE_RISK_PROFILE]: {
    title: 'Know your risk profile',
    description: {
      [INCOMPLETE]: 'For a personalised investing strategy',
      [COMPLETE]: 'Risk profile completed',
    },
  },
  [MILESTONE]: {title: 'Achieve wealth milestone'},
  [START_A_SIP]: {title: 'Start a SIP', description: 'Scientifically selected funds.'},
  [INVEST_SURPLUS]: {title: 'Invest a lumpsum', description: 'Scientifically selected funds.'},
  [INVEST_IN_TAX_SAVER]: {title: 'Invest to Save Tax', description: 'The best tax saving (ELSS) funds.'},
  [FINANCIAL_PLAN]: {
    title: 'Get your financial plan',
    description: {
      [INCOMPLETE]: 'Receive a personalised plan reviewed by an expert.',
      [COMPLETE]: 'Your financial plan is ready 🎉',
    },
  },
};

const articleLink = `kovantra://web?uri=${encodeURIComponent(EXPLORE_ARTICLE_URL)}`;

export const exploreActions = [
  {
    title: 'What’s new on Kovantra?',
    description: 'Unlock your wealth’s full potential  with the all new Kovantra.',
    deeplink: articleLink,
    weblink: articleLink,
  },
];

export const wealthMilestones = [
  100_000_000, 50_000_000, 10_000_000, 5_000_000, 2_500_000, 1_000_000, 500_000, 100_000,
];

// The sections of the explore page

export const RENDER_CHECK_LIST = 'render_check_list';
export const TOP_CHOICE = 'top_choice';
export const INVESTMENT_PLANS = 'investment_plans';
export const ALREADY_INVEST_MF = 'already_invest_mf';
export const ACHIEVE_LIFE_GOALS = 'acheive_life_goals';
export const CALCULATE_FINANCIAL_GOALS = 'calculate_financial_goals';
export const CHOOSE_OWN_FUNDS = 'choose_own_funds';

/** The experiment with their order, and its variants. */
export const EXP_EXPLORE_ORDER = 'exp_explore_order';
export const CONTROL = 'control';
export const VARIANT_A = 'variant_A';
export const VARIANT_B = 'variant_B';
export const VARIANT_C = 'variant_C';
export const VARIANT_D = 'variant_D';
export const VARIANT_E = 'variant_E';

const usualOrder = [
  RENDER_CHECK_LIST,
  TOP_CHOICE,
  INVESTMENT_PLANS,
  ALREADY_INVEST_MF,
  ACHIEVE_LIFE_GOALS,
  CALCULATE_FINANCIAL_GOALS,
  CHOOSE_OWN_FUNDS,
];

const startingWith = (...first: string[]) => [
  ...first,
  ...usualOrder.filter(section => !first.includes(section)),
];

export const sectionWiseCombine = {
  [CONTROL]: usualOrder,
  [VARIANT_A]: startingWith(TOP_CHOICE),
  [VARIANT_B]: startingWith(INVESTMENT_PLANS),
  [VARIANT_C]: startingWith(ALREADY_INVEST_MF),
  [VARIANT_D]: startingWith(ACHIEVE_LIFE_GOALS, CALCULATE_FINANCIAL_GOALS),
  [VARIANT_E]: startingWith(CHOOSE_OWN_FUNDS),
};
