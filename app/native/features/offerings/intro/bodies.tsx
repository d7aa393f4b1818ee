import {type ComponentType, useState} from 'react';
import {View} from 'react-native';
import {FinancialPlanIcon} from '#/components/icons/FinancialPlanIcon';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {FUND_TYPES} from '#/domain/offeringConstants';
import {financialPlanSteps} from '#/features/planner/content/financialPlan';
import {performanceInflationChart} from '#/features/planner/content/intros';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';
import {useAppSelector} from '#/state/store';
import {Faqs} from '../components/Faqs';
import {FDvsPPG} from '../protection/FDvsPPG';
import {PPGFunds} from '../protection/PPGFunds';
import {SchemeInfo} from '../protection/SchemeInfo';
import {TimelineContentV2} from '../protection/TimelineContentV2';
import {BenchmarkGraph} from '../strategies/BenchmarkGraph';
import {type Banner, BannerSection} from './BannerSection';
import {CustomerVideoReview} from './CustomerVideoReview';
import {DescriptionList} from './DescriptionList';
import {PlanHighlights} from './PlanHighlights';
import {PlanTicker} from './PlanTicker';
import {getBarInfo, type getGoalContent, getHeading} from './planIntro';
import {Section, whiteCard} from './Section';
import {Stats} from './Stats';
import {
  PLAN_TICKER,
  PPGSchemeInfo,
  PRINCIPAL_PROTECTION_FUND_INFO,
  WHATS_DIFFERENT_IN,
  WHY_SEPARATE_PLAN,
} from './sections';
import {TailoredGrowth} from './TailoredGrowth';
import {TimelineContent} from './TimelineContent';
import type {useIntroStrategies} from './useIntroStrategies';
import {WhatsDifferenceIn} from './WhatsDifferenceIn';
import {WhyFinancialPlanKovantra, WhyKovantra} from './WhyKovantra';
import {WhySeparatePlan} from './WhySeparatePlan';

type PlanIntroBodyProps = ReturnType<typeof useIntroStrategies> & {
  templateCode: string;
  offeringDetails: OfferingDetails | null;
  content: NonNullable<ReturnType<typeof getGoalContent>>;
  banner: Banner;
};

const onChromatic = [a.edgeToEdge, {backgroundColor: baseColors.chromatic}];

/** The introduction of portfolios and goals, which differ only in what their content holds. */
function StandardBody(props: PlanIntroBodyProps) {
  const {templateCode, offeringDetails, content, banner, strategy} = props;
  const isGoal = offeringDetails?.template?.meta?.is_goal;
  return (
    <>
      <View style={[a.edgeToEdge, a.bgWhite, a.pb24]}>
        <BannerSection {...banner} />
        <PlanHighlights planHighlights={content.planHighlights} />
        <DescriptionList descriptionSubText={content.descriptionSubText} />
      </View>
      <TimelineContent
        heading={getHeading(offeringDetails)}
        steps={isGoal ? content.goalSteps : content.planDescriptions}
      />
      <StrategySection {...props} />
      {performanceInflationChart.includes(templateCode) && <BenchmarkSection strategy={strategy} />}
      <WhyKovantra whyKovantra={content.whyKovantra} />
      <CustomerVideoReview {...content} />
      <Faqs faq={content.faq ?? []} offeringDetails={offeringDetails} />
    </>
  );
}

const FinancialPlan = (props: PlanIntroBodyProps) => (
  <>
    <View style={[a.edgeToEdge, a.bgWhite, a.pt16, a.pb16]}>
      <View style={a.alignItemsCenter}>
        <FinancialPlanIcon />
      </View>
      <BannerSection {...props.banner} />
    </View>
    <Stats />
    <TimelineContent heading="3 Simple Steps" steps={financialPlanSteps} />
    <WhyFinancialPlanKovantra />
    <StrategySection {...props} />
    <CustomerVideoReview {...props.content} />
  </>
);

const Brookling = ({templateCode, offeringDetails, content, banner}: PlanIntroBodyProps) => (
  <>
    <View style={onChromatic}>
      <BannerSection {...banner} />
    </View>
    <Arguments templateCode={templateCode} />
    <CustomerVideoReview {...content} />
    <Stats />
    <Faqs faq={content.faq ?? []} offeringDetails={offeringDetails} />
  </>
);

function PrincipalProtection({templateCode, offeringDetails, content, banner}: PlanIntroBodyProps) {
  const [step, setStep] = useState<number>();
  const group = step === undefined ? undefined : PRINCIPAL_PROTECTION_FUND_INFO[step];
  const close = () => setStep(undefined);
  return (
    <>
      <View style={onChromatic}>
        <BannerSection {...banner} />
      </View>
      <SchemeInfo schemeInfoData={PPGSchemeInfo} />
      <Section heading="PPG vs Fixed Deposit" isSmall>
        <FDvsPPG offeringDetails={offeringDetails} />
      </Section>
      <Arguments templateCode={templateCode} />
      <TimelineContentV2
        heading={getHeading(offeringDetails)}
        borderWidth={1}
        planDescriptions={content.planDescriptions}
        onCardPress={setStep}
      />
      <Faqs sectionHeading="Got Questions?" faq={content.faq ?? []} offeringDetails={offeringDetails} />
      <KvBottomSheet open={!!group} onDismiss={close}>
        {group && (
          <PPGFunds
            heading={group.heading}
            subHeading={group.description}
            funds={group.funds}
            dismissModal={close}
          />
        )}
      </KvBottomSheet>
    </>
  );
}

const Arguments = ({templateCode}: {templateCode: string}) => (
  <>
    <PlanTicker planTickerData={PLAN_TICKER[templateCode]} />
    <WhySeparatePlan whySeparatePlanData={WHY_SEPARATE_PLAN[templateCode]} />
    <WhatsDifferenceIn whatsDifferenceInData={WHATS_DIFFERENT_IN[templateCode]} />
  </>
);

function StrategySection({templateCode, selectOption, setSelectOption}: PlanIntroBodyProps) {
  const strategies = useAppSelector(state => state.assetAllocation.assetAllocationStrategies);
  const barData = getBarInfo(strategies, selectOption);
  const isNameUndefined = barData.some(({name}) => !name);
  if (strategies.length === 0 || isNameUndefined) return null;
  return (
    <Section
      heading={strategies.length > 1 ? 'Diverse strategies to pick from' : 'Tailored Growth Strategy'}
      isSmall
    >
      <View style={whiteCard}>
        <TailoredGrowth
          strategies={strategies}
          offeringTemplateCode={templateCode}
          barData={barData}
          selectOption={selectOption}
          setSelectOption={setSelectOption}
        />
      </View>
    </Section>
  );
}

function BenchmarkSection({strategy}: Pick<PlanIntroBodyProps, 'strategy'>) {
  const hasHistory = useAppSelector(
    state => Object.keys(state.assetAllocation.inflationBenchmarkGraphData).length > 0,
  );
  const returnRate = useAppSelector(
    state =>
      state.assetAllocation.assetAllocationStrategies.find(({code}) => code === strategy.key)?.return_rate,
  );
  return (
    hasHistory && (
      <Section>
        <BenchmarkGraph growthStrategy={strategy} returnRate={Number(returnRate) || undefined} />
      </Section>
    )
  );
}

/** The body of an introduction, by the code of the plan's template. */
export const INTRO_BODIES = new Map<string, ComponentType<PlanIntroBodyProps>>([
  [FUND_TYPES.FINANCIAL_PLAN, FinancialPlan],
  [FUND_TYPES.BROOKLING, Brookling],
  [FUND_TYPES.PRINCIPAL_PROTECTION, PrincipalProtection],
  [FUND_TYPES.ALA_CARTE, StandardBody],
  [FUND_TYPES.DEBT, StandardBody],
  [FUND_TYPES.LIQUID, StandardBody],
  [FUND_TYPES.CASH_MANAGEMENT, StandardBody],
  [FUND_TYPES.ELSS, StandardBody],
  [FUND_TYPES.FINANCIAL_FREEDOM, StandardBody],
  [FUND_TYPES.CROREPATI, StandardBody],
  [FUND_TYPES.LIFESTYLE_GOALS, StandardBody],
]);
