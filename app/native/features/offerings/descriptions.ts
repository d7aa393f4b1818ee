import type {ComponentType} from 'react';
import type {IconProps} from '#/components/icons/Drawing';
import {GoalDunmere} from '#/components/icons/GoalDunmere';
import {GoalSproutel} from '#/components/icons/GoalSproutel';
import {PlanCashManagement} from '#/components/icons/PlanCashManagement';
import {PlanCashManagements} from '#/components/icons/PlanCashManagements';
import {PlanCoreMF} from '#/components/icons/PlanCoreMF';
import {PlanDefault} from '#/components/icons/PlanDefault';
import {PlanEmergencyFund} from '#/components/icons/PlanEmergencyFund';
import {PlanEmergencyFunds} from '#/components/icons/PlanEmergencyFunds';
import {PlanLongTermPortfolio} from '#/components/icons/PlanLongTermPortfolio';
import {PlanShortTermPortfolio} from '#/components/icons/PlanShortTermPortfolio';
import {PlanTaxSaver} from '#/components/icons/PlanTaxSaver';
import {PPG} from '#/components/icons/PPG';
import {SkylenPlan} from '#/components/icons/SkylenPlan';
import {SproutelPlan} from '#/components/icons/SproutelPlan';
import {TalvioPlan} from '#/components/icons/TalvioPlan';
import type {imageAssets} from '#/components/imageAssets';
import {OfferingColors} from '#/components/primary/vantile/chartColors';
import {FUND_TYPES} from '#/domain/offeringConstants';
import {INVEST_DIY_PATH, INVEST_GUIDED_PATH, INVEST_KV_RECOMMENDED_PATH} from './nextRoutes';

type Picture = keyof typeof imageAssets;

type Description = {
  icon: ComponentType<IconProps>;
  color: string;
  illustration: Picture;
  bannerImage?: Picture;
};

const {mountain_meadow, brilliant_rose, bright_yellow, outrageous_orange, fiery_orange, crayola, gray_500} =
  OfferingColors;

const longTerm: Description = {
  icon: PlanLongTermPortfolio,
  color: mountain_meadow,
  illustration: 'longTermPortfolio',
};
const child: Description = {icon: GoalSproutel, color: fiery_orange, illustration: 'childEducation'};
const plain = (illustration: Picture = 'emergencyFund', color = gray_500): Description => ({
  icon: PlanDefault,
  color,
  illustration,
});

/** How the app draws a plan, by the code of its template. Not every plan is known here. */
export const OfferingDescription: Record<string, Description | undefined> = {
  [FUND_TYPES.EQUITY]: longTerm,
  [FUND_TYPES.LONG_TERM_WEALTH_LARGE]: longTerm,
  [FUND_TYPES.ALA_CARTE]: longTerm,
  [FUND_TYPES.DEBT]: {icon: PlanShortTermPortfolio, color: brilliant_rose, illustration: 'shortTermMoney'},
  [FUND_TYPES.ELSS]: {icon: PlanTaxSaver, color: bright_yellow, illustration: 'taxSaverV2'},
  [FUND_TYPES.LIQUID]: {icon: PlanEmergencyFunds, color: outrageous_orange, illustration: 'emergencyFund'},
  [FUND_TYPES.CASH_MANAGEMENT]: {
    icon: PlanCashManagements,
    color: fiery_orange,
    illustration: 'cashManagement',
  },
  [FUND_TYPES.FINANCIAL_FREEDOM]: {icon: GoalDunmere, color: crayola, illustration: 'dunmere'},
  [FUND_TYPES.DEFENCE_RETIRE]: plain('dunmere'),
  [FUND_TYPES.OVERSEAS_EDUCATION]: {...child, color: gray_500},
  [FUND_TYPES.INDIAN_EDUCATION]: child,
  [FUND_TYPES.BROOKLING]: {...child, bannerImage: 'brookling'},
  [FUND_TYPES.SPROUTEL]: {icon: SproutelPlan, color: fiery_orange, illustration: 'sproutel'},
  [FUND_TYPES.CROREPATI]: {icon: TalvioPlan, color: OfferingColors.medium_blue, illustration: 'firstCrore'},
  [FUND_TYPES.DEFENCE_CRORE]: plain('firstCrore'),
  [FUND_TYPES.LIFESTYLE_GOALS]: {
    icon: SkylenPlan,
    color: OfferingColors.mild_blue_green,
    illustration: 'skylen',
  },
  [FUND_TYPES.PRINCIPAL_PROTECTION]: {
    icon: PPG,
    color: gray_500,
    illustration: 'emergencyFund',
    bannerImage: 'ppgPlan',
  },
  [FUND_TYPES.PRINCIPAL_PROTECTION_US]: {icon: PPG, color: gray_500, illustration: 'ppgPlan'},
  [FUND_TYPES.LONG_TERM_WEALTH_US]: plain('longTermPortfolio'),
  [FUND_TYPES.ALA_CARTE_US]: plain('longTermPortfolio'),
  [FUND_TYPES.SOLVANE_ALA_CARTE_NRI]: plain('longTermPortfolio'),
  [FUND_TYPES.SOLVANE_ALA_CARTE]: plain('longTermPortfolio'),
  [FUND_TYPES.SHORT_TERM_MONEY_US]: plain('shortTermMoney'),
  [FUND_TYPES.TAX_SAVER_PLAN_US]: plain('taxSaver'),
  [FUND_TYPES.FINANCIAL_PLAN]: plain('financialPlanIntro', mountain_meadow),
  [FUND_TYPES.INDEPENDENT_INCOME]: plain(),
  [FUND_TYPES.WEALTH_BUILDER]: plain(),
  [FUND_TYPES.MILESTONE_LONG_TERM]: plain(),
  [FUND_TYPES.MILESTONE_SHORT_TERM]: plain(),
  [FUND_TYPES.MILESTONE_ULTRA_SHORT_TERM]: plain(),
  [FUND_TYPES.EMERGENCY_FUND]: plain(),
  [FUND_TYPES.SECURE_GROWTH]: plain(),
  [FUND_TYPES.WEALTH_ACCELERATOR]: plain(),
  [FUND_TYPES.COBALTIS_PLUS]: plain(),
  [FUND_TYPES.OUTSIDE_KOVANTRA]: plain(),
  [FUND_TYPES.SMART_TRANSFER_PLAN]: plain(),
  [FUND_TYPES.EMERGENCY_FUND_US]: plain(),
  [FUND_TYPES.EXTERNAL]: plain(),
  [FUND_TYPES.STOCKS]: plain(),
  [FUND_TYPES.FIXED_MATURITY_PLAN]: plain(),
  [FUND_TYPES.PERSONAL_ASSETS]: plain(),
};

/** The three ways to invest, for somebody without plans. */
export const ProjectGenesisOfferingDescription = {
  [INVEST_GUIDED_PATH]: {
    icon: PlanCoreMF,
    label: 'Personalised for you',
    subLabel: '- Based on your risk profile\n- Right asset allocation\n- Diversified',
  },
  [INVEST_KV_RECOMMENDED_PATH]: {
    icon: PlanCashManagement,
    label: 'Use Kovantra curated funds',
    subLabel: 'The best funds in 14 categories recommended by Kovantra',
  },
  [INVEST_DIY_PATH]: {
    icon: PlanEmergencyFund,
    label: 'Choose any fund to invest in',
    subLabel: 'Invest in any fund from 42 mutual fund companies',
  },
};

export const investmentBlockedDescription =
  'We are enhancing this version and not accepting new investments currently.';

/** Stands for the plan's name while a SIP is moved to the latest recommendation. */
export const UpdatedRecommendationContent = () => ({
  title: 'Update Fund Recommendation',
  description: `Align your investments based on the latest ${new Date().getFullYear()} Kovantra recommended funds.`,
});
