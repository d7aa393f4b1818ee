import {tailoredGrowthStrategyColor} from '#/components/primary/vantile/chartColors';
import {TypographyColors} from '#/components/primary/vantile/typography';
import {type AllocationStrategy, groupByAssetClass} from '#/domain/allocation';
import {FUND_TYPES} from '#/domain/offeringConstants';
import {
  FINANCIAL_PLAN_CAROUSEL_COLORS,
  FinancialPlanCarouselData,
} from '#/features/planner/content/financialPlan';
import {
  BANNER_VARIANT,
  type ByTemplate,
  goalSteps,
  offeringTypeDescriptions,
  planDescriptions,
  planHighlights,
  whyKovantra,
} from '#/features/planner/content/intros';
import {expertsVoice, ourCustomersReviews} from '#/features/planner/content/reviews';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';

// What a plan's introduction shows

const mapGoalContent = (template: string) => offeringTypeDescriptions[template];
const mapSteps = (template: string) => planDescriptions[template];
const mapHighlights = (template: string) => planHighlights[template];

export function getGoalContent(template?: string | null) {
  if (!template) return undefined;
  return {
    expertsVoice,
    ourCustomersReviews,
    goalSteps,
    whyKovantra,
    planDescriptions: mapSteps(template),
    planHighlights: mapHighlights(template),
    ...mapGoalContent(template),
  };
}

export function getHeading(offering?: Partial<OfferingDetails> | null) {
  if (offering?.template?.meta?.is_goal) return 'Get Started in 3 Steps';
  return offering?.code === FUND_TYPES.PRINCIPAL_PROTECTION ? 'How this works?' : 'What is this plan for?';
}

export type BarRow = {color?: string; name?: string; percentage: number};

/** The selected strategy by asset class; a plan's only strategy by basket. */
export function getBarInfo(
  strategies: readonly AllocationStrategy[],
  selected?: {key?: string} | null,
): BarRow[] {
  const shares =
    strategies.length > 1
      ? groupByAssetClass(strategies.find(({code}) => code === selected?.key)?.baskets_allocation)
      : (strategies[0]?.baskets_allocation ?? []).map(({name, sub_asset_class_code, allocation = 0}) => ({
          name: name || sub_asset_class_code,
          allocation,
        }));
  return shares.map(({name, allocation}, place) => ({
    color: tailoredGrowthStrategyColor[place],
    name,
    percentage: allocation,
  }));
}

const {VARIANT_FIRST, VARIANT_SECOND, VARIANT_THIRD} = BANNER_VARIANT;

const VARIANTS: ByTemplate<typeof VARIANT_FIRST | typeof VARIANT_THIRD> = {
  [FUND_TYPES.BROOKLING]: VARIANT_THIRD,
  [FUND_TYPES.PRINCIPAL_PROTECTION]: VARIANT_THIRD,
  [FUND_TYPES.DEBT]: VARIANT_FIRST,
  [FUND_TYPES.FINANCIAL_FREEDOM]: VARIANT_FIRST,
  [FUND_TYPES.CROREPATI]: VARIANT_FIRST,
  [FUND_TYPES.CASH_MANAGEMENT]: VARIANT_FIRST,
  [FUND_TYPES.LIFESTYLE_GOALS]: VARIANT_FIRST,
  [FUND_TYPES.ALA_CARTE]: VARIANT_FIRST,
  [FUND_TYPES.LIQUID]: VARIANT_FIRST,
  [FUND_TYPES.ELSS]: VARIANT_FIRST,
};

type BannerOf = {
  templateCode: string;
  offeringDetails?: Partial<OfferingDetails> | null;
  isProjectGenesis?: boolean;
  handleGetStartedPress?: () => void;
};

/** The financial plan has two banners, most plans one, and some none. */
export function getBannerSection({
  templateCode,
  offeringDetails,
  isProjectGenesis = false,
  handleGetStartedPress: handleClick,
}: BannerOf) {
  if (templateCode === FUND_TYPES.FINANCIAL_PLAN) {
    const title = 'Kovantra Financial Plan';
    return {
      INTRO: {
        variant: VARIANT_FIRST,
        title,
        subTitle: 'One SIP, for all your life goals.',
        description:
          'A personalised plan created for your needs, powered by Kovantra AI, reviewed by our experts and then presented to you as a secure private video.',
        templateCode,
      },
      INVESTED: {
        variant: VARIANT_SECOND,
        title,
        colors: FINANCIAL_PLAN_CAROUSEL_COLORS,
        carouselData: FinancialPlanCarouselData,
        headerColor: TypographyColors.white,
        descriptionColor: TypographyColors.white700,
        textAlign: 'center' as const,
        handleClick,
        shouldShowButton: isProjectGenesis,
        templateCode,
      },
    };
  }
  const variant = VARIANTS[templateCode];
  const description = offeringDetails?.template?.meta?.plan_description;
  return variant && {variant, title: offeringDetails?.title, description, handleClick, templateCode};
}
