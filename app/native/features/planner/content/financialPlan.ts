/*
 * Static texts, pictures and colours that present the personalised financial plan. The steps are
 * built with step from intros.ts while this module loads, so intros.ts must not import from here:
 * in such a cycle step could be called before it is set.
 */
import {Grid} from '#/components/icons/Grid';
import {ProtectPayment} from '#/components/icons/ProtectPayment';
import {PuzzlePiece} from '#/components/icons/PuzzlePiece';
import {imageAssets} from '#/components/imageAssets';
import {step} from './intros';

/**
 * The slides follow the order of this array. The ordinals in the asset names do not match it: the
 * first slide uses the picture called Third.
 */
export const FinancialPlanCarouselData = [
  {
    icon: imageAssets.financialPlanIntroThird,
    header: 'Single Plan to Achieve Your Goals',
    text: 'Child’s future, retirement, home, emergencies. All covered',
  },
  {
    icon: imageAssets.financialPlanIntroFourth,
    header: 'Accumulate Wealth Faster',
    text: 'Start building your plan right away for your long term security and peace of mind',
  },
  {
    icon: imageAssets.financialPlanIntroSecond,
    header: 'Expert Advice backed by AI',
    text: 'Best, unbiased guidance brought to you by a combination of AI and expert review',
  },
  {
    icon: imageAssets.financialPlanIntroFirst,
    header: 'Consolidated View of Your Finances',
    text: 'Know how well you’re doing financially and if you are saving enough',
  },
];

/**
 * As a constant tuple it has exactly two colours, and neither can be replaced at run time.
 */
export const FINANCIAL_PLAN_CAROUSEL_COLORS = ['#021E60', '#4A0096'] as const;

export const financialPlanSteps = [
  step(
    ProtectPayment,
    'Define Your goals and finances',
    'Fill out a form, choose goals, track income, expense & all your wealth.',
  ),
  step(
    PuzzlePiece,
    'Get a personalised video',
    'Tailored advice reviewed by our expert and presented to you through a secure video.',
  ),
  step(Grid, 'Invest for your goals', 'Personalised advice & course corrections for your future.'),
];

export const FinancialPlanningSummaryText = [
  'Achieve all your goals with a single SIP',
  'Invest in diversified mix of equity, debt and gold funds',
  'Zero lock-in period',
  'Tailored to your risk profile',
];
