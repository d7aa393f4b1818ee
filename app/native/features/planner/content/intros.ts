/*
 * Gathers the content with which each plan is introduced, in tables looked up by template code:
 * title, video and questions in offeringTypeDescriptions, explanatory steps in planDescriptions,
 * and key figures in planHighlights. Small builders (intro, step, highlights) give the entries
 * their shape and leave out optional keys that have no value. The questions come from faqs.ts and
 * the videos from reviews.ts, while financialPlan.ts borrows step. The tables are filled as the
 * module loads, so each builder and shared list has to be defined above its first use. A lookup
 * can give undefined, and the reader has to handle that.
 */
import type {ComponentType} from 'react';
import {BeatUncertaintyTimeline} from '#/components/icons/BeatUncertaintyTimeline';
import type {IconProps} from '#/components/icons/Drawing';
import {FileIconTimeline} from '#/components/icons/FileIconTimeline';
import {GrowWealthTimeline} from '#/components/icons/GrowWealthTimeline';
import {LongTermInvestingTimeline} from '#/components/icons/LongTermInvestingTimeline';
import {MaximiseYourSalaryTimeline} from '#/components/icons/MaximiseYourSalaryTimeline';
import {MoneyStack} from '#/components/icons/MoneyStack';
import {MultipleNeedsTimeline} from '#/components/icons/MultipleNeedsTimeline';
import {PlanContingenciesTimeline} from '#/components/icons/PlanContingenciesTimeline';
import {ProtectYourWealthTimeline} from '#/components/icons/ProtectYourWealthTimeline';
import {PuzzlePiece} from '#/components/icons/PuzzlePiece';
import {SafetyAndGrowthTimeline} from '#/components/icons/SafetyAndGrowthTimeline';
import {SavingsTimeline} from '#/components/icons/SavingsTimeline';
import {ShortestLockinPeriodTimeline} from '#/components/icons/ShortestLockinPeriodTimeline';
import {ShortTermTimeline} from '#/components/icons/ShortTermTimeline';
import {StabilityAndGrowthTimeline} from '#/components/icons/StabilityAndGrowthTimeline';
import {StartInvestingTimeline} from '#/components/icons/StartInvestingTimeline';
import {TailoredRiskTimeline} from '#/components/icons/TailoredRiskTimeline';
import {TransferMoney} from '#/components/icons/TransferMoney';
import {FUND_TYPES} from '#/domain/offeringConstants';
import type {FaqItem} from '../faqItem';
import {HISTORICAL_GROWTH} from '../goalConstants';
import {planFaqs} from './faqs';
import {type VideoReview, videoReviews} from './reviews';

/** By the code of a plan's template; not every plan has an entry. */
export type ByTemplate<Entry> = Record<string, Entry | undefined>;

type Intro = {
  title: string;
  descriptionSubText?: string[];
  customerVideoReview: VideoReview;
  faq: FaqItem[];
};

/**
 * Taken apart by name, so a key renamed in videoReviews has to be renamed here too.
 */
const {retirement, child, wealth} = videoReviews;

/**
 * Returns an object with one entry, keyed by the code, ready to be spread into the table. The
 * questions are looked up by the same code, so title and questions cannot belong to different
 * plans. An omitted descriptionSubText leaves no key, while an empty array is truthy and is kept:
 * PRINCIPAL_PROTECTION gets an empty list, ALA_CARTE gets no key. If two calls used the same code,
 * the later spread would silently replace the earlier entry.
 */
const intro = (
  code: keyof typeof planFaqs,
  title: string,
  customerVideoReview: VideoReview,
  descriptionSubText?: string[],
) => ({
  [code]: {title, customerVideoReview, faq: planFaqs[code], ...(descriptionSubText && {descriptionSubText})},
});

/**
 * Spread at the end of the goal plans' own points, so a change here shows in each of them.
 */
const ofEveryGoal = [
  'Quarterly portfolio reviews and the right withdrawal plan',
  '10%-12% historical growth rate with Active Growth strategy.',
];

/**
 * Four points in all, two of its own and the two common ones. Doubling every 7 years means a rise
 * of about 10.4% a year: a cost of ₹10 lakh becomes ₹20 lakh after 7 years and ₹40 lakh after 14.
 */
const ofEducation = [
  "Personalised plan that keeps up with your child's dreams",
  'Prepare for higher education costs that double every 7 years',
  ...ofEveryGoal,
];

/**
 * FINANCIAL_PLAN is written out instead of going through intro because planFaqs has no list under
 * its code; its questions are therefore an empty array, which keeps the required faq field
 * present.
 */
export const offeringTypeDescriptions: ByTemplate<Intro> = {
  ...intro(FUND_TYPES.FINANCIAL_FREEDOM, 'Dunmere', retirement, [
    'Maintain your current lifestyle, even after you stop working 9-5',
    'Portfolio recommendations based on your life-stage and needs',
    ...ofEveryGoal,
  ]),
  ...intro(FUND_TYPES.CROREPATI, 'Talvio', wealth, [
    'Personalised plan to help you build ₹1 Crore',
    'Modify and re-plan at any time. No lock-in',
    ...ofEveryGoal,
  ]),
  ...intro(FUND_TYPES.LIFESTYLE_GOALS, 'Skylen', wealth, [
    'Personalised plan to help you achieve your dreams on time',
    'Plan big purchases ahead and avoid loans and credit card EMIs',
    ...ofEveryGoal,
  ]),
  ...intro(FUND_TYPES.SPROUTEL, 'Sproutel', child, [
    'Personalised plan to let your child choose their own tomorrow',
    'Modify and replan at any time. No lock-in',
    ...ofEveryGoal,
  ]),
  ...intro(FUND_TYPES.INDIAN_EDUCATION, 'Child Education', child, ofEducation),
  ...intro(FUND_TYPES.BROOKLING, 'Brookling', child, ofEducation),
  ...intro(FUND_TYPES.PRINCIPAL_PROTECTION, 'Principal Protection and Growth', wealth, []),
  ...intro(FUND_TYPES.ALA_CARTE, 'Long Term Portfolio', wealth),
  ...intro(FUND_TYPES.DEBT, 'Short Term Portfolio', wealth),
  ...intro(FUND_TYPES.LIQUID, 'Emergency Fund', wealth),
  ...intro(FUND_TYPES.CASH_MANAGEMENT, 'Cash Management', wealth),
  ...intro(FUND_TYPES.ELSS, 'Tax Saver', wealth),
  [FUND_TYPES.FINANCIAL_PLAN]: {
    title: 'Personalised Financial Plan',
    descriptionSubText: [],
    customerVideoReview: wealth,
    faq: [],
  },
};

export type PlanStep = {
  /**
   * The component itself, not a rendered element, so the code that draws the step supplies the
   * props.
   */
  icon: ComponentType<IconProps>;
  title: string;
  description: string;
  /** What is logged when the step's card is tapped. */
  event_description?: string;
};

/**
 * It takes no event_description. A step whose tap is to be logged spreads the result and adds that
 * key, as the two steps of PRINCIPAL_PROTECTION do.
 */
export const step = (icon: PlanStep['icon'], title: string, description: string): PlanStep => ({
  icon,
  title,
  description,
});

const shortTermSteps = [
  step(ShortTermTimeline, 'Short term investing', 'Invest for a short term of 1 - 5 year.'),
  step(
    SavingsTimeline,
    'Savings for one-time expenses',
    'For your needs like home loan down payment, car and more.',
  ),
  step(
    SafetyAndGrowthTimeline,
    'Safety and growth',
    'Protect your capital while ensuring growth at par with inflation.',
  ),
];

/**
 * The logged descriptions are separate from the titles, so a title can be reworded without
 * changing what is logged. DEBT and CASH_MANAGEMENT hold the same array, and an edit to it affects
 * both.
 */
export const planDescriptions: ByTemplate<PlanStep[]> = {
  [FUND_TYPES.ALA_CARTE]: [
    step(
      LongTermInvestingTimeline,
      'Long term investing',
      'Invest for 7 years or more to achieve your long-term goals.',
    ),
    step(
      MultipleNeedsTimeline,
      'Investing for multiple needs',
      'Invest without a specific goal or combine multiple life goals.',
    ),
    step(
      StabilityAndGrowthTimeline,
      'Stability and growth',
      'Ensures growth that beats inflation while efficiently handling risks.',
    ),
    step(
      TailoredRiskTimeline,
      'Tailored for your risk appetite',
      'Personalise growth strategy based on your risk profile.',
    ),
  ],
  [FUND_TYPES.DEBT]: shortTermSteps,
  [FUND_TYPES.CASH_MANAGEMENT]: shortTermSteps,
  [FUND_TYPES.LIQUID]: [
    step(
      BeatUncertaintyTimeline,
      'Beat uncertainty',
      'To create a stable emergency fund which should be worth about 4 months of your salary.',
    ),
    step(
      PlanContingenciesTimeline,
      'Plan for contingencies',
      'To ensure liquidity in case of temporary loss of income, unexpected healthcare expenses, etc.',
    ),
    step(
      ProtectYourWealthTimeline,
      'Protect your wealth',
      'To avoid digging into your long term savings and investments to cover unplanned expenses.',
    ),
  ],
  [FUND_TYPES.ELSS]: [
    step(
      GrowWealthTimeline,
      'Grow wealth while saving tax',
      'Better growth than FDs, PPF and insurance while saving taxes under Sec 80C.',
    ),
    step(
      MaximiseYourSalaryTimeline,
      'Maximise your salary',
      'To draw your maximum salary throughout the year, and get instant investment proofs.',
    ),
    step(
      ShortestLockinPeriodTimeline,
      'Shortest lock-in period',
      'To benefit from the tax-saving option that only has a 3 year lock-in period, while delivering optimal growth.',
    ),
  ],
  [FUND_TYPES.PRINCIPAL_PROTECTION]: [
    {
      ...step(
        MoneyStack,
        'Invest principal one-time in money market funds',
        'Your principal is parked for predictable returns.',
      ),
      event_description: 'how ppg works - one-time invest',
    },
    {
      ...step(
        TransferMoney,
        'Returns from principal moved monthly to equity funds',
        'Equity investments compound at a higher rate while principal remains safe.',
      ),
      event_description: 'how ppg works - auto switch',
    },
  ],
};

/** What every goal shows in place of a description. */
export const goalSteps = [
  step(FileIconTimeline, 'Add your Details', 'Help us understand your needs.'),
  step(PuzzlePiece, 'Personalise your Plan', "We'll recommend the right investments for your goal."),
  step(StartInvestingTimeline, 'Start Investing', 'Put your personalised plan into action.'),
];

type Fact = {title: string; value: string};
export type PlanHighlights = {historicalGrowth: Fact; recommendedDuration?: Fact; lockInPeriod: Fact};

/**
 * The arguments are positional, so a lock-in can only be given after a duration, as for ELSS.
 * Without a duration the key recommendedDuration is left out rather than shown empty; without a
 * lock-in the default 'None' applies. For LIQUID, highlights(inFiveYears('5.2%')) gives just two
 * facts: growth of 5.2% and a lock-in of 'None'.
 */
const highlights = (historicalGrowth: Fact, duration?: string, lockIn = 'None'): PlanHighlights => ({
  historicalGrowth,
  ...(duration && {recommendedDuration: {title: 'Recommended Duration', value: duration}}),
  lockInPeriod: {title: 'Lock-in Period', value: lockIn},
});

/**
 * For figures measured over five years; ALA_CARTE passes a title of its own because its range is
 * not such a figure.
 */
const inFiveYears = (value: string) => ({title: '5Y Historical Growth', value});

/**
 * The percentages are fixed texts that nothing recalculates, so they stay as they are until edited
 * here.
 */
export const planHighlights: ByTemplate<PlanHighlights> = {
  [FUND_TYPES.ALA_CARTE]: highlights({title: HISTORICAL_GROWTH, value: '10-12%'}, '7+ Years'),
  [FUND_TYPES.DEBT]: highlights(inFiveYears('5%'), '1-5 Years'),
  [FUND_TYPES.CASH_MANAGEMENT]: highlights(inFiveYears('5.2%'), '7-180 Days'),
  [FUND_TYPES.LIQUID]: highlights(inFiveYears('5.2%')),
  [FUND_TYPES.ELSS]: highlights(inFiveYears('15.3%'), '5+ Years', '3 Years'),
};

/** Investing, staying invested, withdrawing, and a closing line. */
export const whyKovantra = [
  'Personalised asset allocation and unbiased fund selection',
  'Regular reviews and course corrections',
  'Minimised capital gains and exit loads on withdrawals',
  'Over 50,000 families are achieving their dreams with Kovantra',
] as const;

/** The plans whose introduction draws their strategy against inflation. */
export const performanceInflationChart: string[] = [FUND_TYPES.ALA_CARTE, FUND_TYPES.DEBT];

/**
 * The constant assertion keeps each value as a literal type, so a union of the variants can be
 * derived from this object.
 */
export const BANNER_VARIANT = {
  /** The picture above the texts. */
  VARIANT_FIRST: 'variant_first',
  /** The texts, then a carousel. */
  VARIANT_SECOND: 'variant_second',
  /** The picture below the texts, under a coloured header. */
  VARIANT_THIRD: 'variant_third',
} as const;
