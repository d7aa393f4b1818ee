import {useScrollToTop} from '@react-navigation/native';
import type {StackNavigationOptions} from '@react-navigation/stack';
import {useRef, useState} from 'react';
import {type ScrollView, View} from 'react-native';
import {header} from '#/components/header';
import {KovantraLogoWithoutVuvoreve} from '#/components/icons/KovantraLogoWithoutVuvoreve';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {DEEPLINK} from '#/domain/accountConstants';
import {INVEST_FLOWS, RECOMMENDED_PREFILL} from '#/domain/investConstants';
import {FUND_TYPES} from '#/domain/offeringConstants';
import {BANNER_VARIANT} from '#/features/planner/content/intros';
import {usePlan, usePlanList} from '#/features/portfolio/hooks';
import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {getIsProjectGenesis, useIsAssisted} from '#/services/experiments';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {useRead} from '#/state/store';
import {getNextRoutes, type InvestParams} from '../nextRoutes';
import type {PlanIntroParams} from '../params';
import {planEvents} from '../planEvents';
import {isPPG} from '../principalProtection';
import {fiveLakhAmount} from '../protection/calculator';
import {type Banner, BannerSection} from './BannerSection';
import {INTRO_BODIES} from './bodies';
import {ExistingGoalInvestmentModal} from './ExistingGoalInvestmentModal';
import {getBannerSection, getGoalContent} from './planIntro';
import {plannerHeaderButtons} from './plannerHeaderButtons';
import {StartFinancialPlan} from './StartFinancialPlan';
import {useIntroStrategies} from './useIntroStrategies';

const PROTECTION_PREFILL = {
  investSkipRecommendationScreen: true,
  instructionType: 'onetime',
  amount: fiveLakhAmount,
};

type Props = {
  templateCode: string;
  /** The route's parameters. A goal's screens get them too. */
  params?: PlanIntroParams;
};

/** Introduces a kind of plan and leads on to it. The financial plan's is also its tab's first page. */
export function PlanIntro({templateCode, params}: Props) {
  const navigation = useStackNavigation();
  const isFinancialPlan = templateCode === FUND_TYPES.FINANCIAL_PLAN;
  const offeringDetails = usePlan(templateCode, {withStructuredPlan: isPPG(templateCode)});
  const goals = usePlanList().filter(plan => plan.template_code === templateCode);
  const isProjectGenesis = useRead(getIsProjectGenesis) && !isFinancialPlan;
  const isAssisted = useIsAssisted();
  const Body = INTRO_BODIES.get(templateCode);
  const isKnown = !!Body || offeringDetails?.template?.code === templateCode;
  const strategies = useIntroStrategies(templateCode, !!Body && templateCode !== FUND_TYPES.BROOKLING);
  const [sheet, setSheet] = useState<'goals' | 'checkpoint'>();
  const page = useRef<ScrollView>(null);
  useScrollToTop(page);

  useOnMount(() => {
    if (isFinancialPlan) {
      planEvents.onLoad.financialPlanIntro();
      setAmplitudeUserProps({exp_financial_plan_intro_new: 'variant'});
    }
    if (!offeringDetails) return;
    const {template_code, template} = offeringDetails;
    planEvents.onLoad.planIntroSummaryEvents(template_code, template?.name, !!template?.meta?.is_goal);
  });

  const closeSheet = () => setSheet(undefined);

  function invest(more: InvestParams) {
    closeSheet();
    const next = {
      flow: INVEST_FLOWS.INVEST,
      offeringTemplate: templateCode,
      recommended: RECOMMENDED_PREFILL,
      ...more,
    };
    navigation.navigate(getNextRoutes(next, INVEST_FLOWS.INVEST) as 'select_product_account', next);
  }

  function createNewGoal() {
    closeSheet();
    navigation.navigate(templateCode === FUND_TYPES.BROOKLING ? 'plan_details' : 'goal_planner', {
      ...params,
      templateCode,
    });
  }

  function handleGetStartedPress() {
    if (!isKnown) navigation.navigate('offering_list', {flow: INVEST_FLOWS.INVEST, title: 'Invest'});
    else if (offeringDetails?.template?.meta?.is_goal) {
      if (params?.source === 'explore' && goals.length > 0) setSheet('goals');
      else createNewGoal();
    } else if (isFinancialPlan) setSheet('checkpoint');
    else
      invest({offeringCode: templateCode, title: 'Invest', ...(isPPG(templateCode) && PROTECTION_PREFILL)});
  }

  const content = Body && getGoalContent(templateCode);
  const banners =
    Body && getBannerSection({templateCode, offeringDetails, isProjectGenesis, handleGetStartedPress});
  const banner: Banner = (banners && ('INVESTED' in banners ? banners.INVESTED : banners)) ?? {
    variant: BANNER_VARIANT.VARIANT_FIRST,
    ...(isKnown
      ? {
          templateCode,
          title: offeringDetails?.title,
          description: offeringDetails?.template?.meta?.plan_description,
        }
      : {title: 'Choose a plan to invest in'}),
  };
  // The assisted channel has no advisory tab.
  const toExplore = () => navigation.navigate(isAssisted ? 'home_tab' : 'explore');
  const linkHeader =
    params?.source === DEEPLINK ? {headerLeft: header({onLeft: toExplore}).headerLeft} : undefined;

  return (
    <AppLayout
      title={content?.title}
      hideScreenTitle
      // A tab's header always floats over its page.
      headerTransparent={isFinancialPlan}
      noHeaderMargin={!isFinancialPlan}
      headerBackgroundColor={
        banner.variant === BANNER_VARIANT.VARIANT_THIRD ? baseColors.chromatic : baseColors.white
      }
      customNavigationOptions={isFinancialPlan ? financialPlanHeader : linkHeader}
      contentTopOffsetRef={page}
      contentContainerStyle={a.pb32}
      footerSection={
        !(isProjectGenesis && isKnown) && (
          <KvFooterButton
            buttonActions={[
              {
                label: isPPG(templateCode) ? 'Start Investing' : 'Get Started',
                testID: 'goal-intro-continue',
                onPress: handleGetStartedPress,
              },
            ]}
          />
        )
      }
    >
      {Body && content ? (
        <Body
          {...strategies}
          templateCode={templateCode}
          offeringDetails={offeringDetails}
          content={content}
          banner={banner}
        />
      ) : (
        <View style={[a.edgeToEdge, a.bgWhite, a.pb16]}>
          <BannerSection {...banner} />
        </View>
      )}
      <ExistingGoalInvestmentModal
        open={sheet === 'goals'}
        onDismiss={closeSheet}
        goals={goals}
        investInExistingGoal={offeringCode => invest({offeringCode})}
        createNewGoal={createNewGoal}
      />
      <StartFinancialPlan isModalOpen={sheet === 'checkpoint'} onDismiss={closeSheet} />
    </AppLayout>
  );
}

const financialPlanHeader: StackNavigationOptions = {
  headerTitle: () => <KovantraLogoWithoutVuvoreve />,
  ...plannerHeaderButtons(),
};
