// The checklists that screens make themselves

const CHOOSE_PLAN = 'choose plan';
/**
 * These constants become the keys of the content below. As each has a literal type, TypeScript
 * knows the exact keys and reports a lookup under any other. Changing a value changes the key
 * under which an entry is found.
 */
const START_SIP = 'start sip';
const SET_TARGET = 'set target';
const START_INVESTING = 'start investing';
/**
 * Has the same title as the entry for START_SIP but a description for each state, so tell the two
 * apart by key and not by title.
 */
const START_SIP_INVESTED = 'start sip invested';
const START_GOAL = 'start goal';
const TAKE_RISK_PROFILE = 'risk profile';
const MILESTONE = 'milestone';
/**
 * A key of its own, apart from 'start sip' above. It and the next two are exported, so that other
 * modules can look up their entries by constant.
 */
export const START_A_SIP = 'start a sip';
export const INVEST_SURPLUS = 'invest surplus';
export const INVEST_IN_TAX_SAVER = 'invest in tax saver';
const FINANCIAL_PLAN = 'financial plan';

/**
 * The two states of a step. They are keys within a description, not of the content itself.
 */
const INCOMPLETE = 'incomplete';
const COMPLETE = 'complete';

/**
 * The entries differ in shape. A description is one text, or a text for each state, or missing as
 * for MILESTONE, so code that goes through the entries has to check which it has before showing
 * it. For example, the description of 'start goal' under 'complete' is "Life goal created
 * successfully". Two entries also carry a longer modalDescription.
 */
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
