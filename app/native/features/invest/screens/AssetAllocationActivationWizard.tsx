import {useEffect, useState} from 'react';
import {
  type AllocationStrategy,
  ASSET_ALLOCATION,
  BRIEF_ASSET_ALLOCATION,
  CUSTOM_ALLOCATION,
  SELECT_GROWTH_STRATEGY,
} from '#/domain/allocation';
import {INVEST_FLOWS, MF_INVESTMENT_STEPS} from '#/domain/investConstants';
import {ALA_CARTE} from '#/domain/offeringConstants';
import {SURVEY_QUESTIONNARIES} from '#/features/engagement/survey/survey';
import {surveyActions} from '#/features/engagement/survey/surveySlice';
import {
  assetAllocationActions,
  setUserSelectedAssetAllocation,
} from '#/features/offerings/strategies/assetAllocationSlice';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {dispatch, getState} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {useFailureToast} from '../components/toasts';
import {BriefAssetAllocation} from '../strategies/BriefAssetAllocation';
import {CustomAllocation} from '../strategies/CustomAllocation';
import {GrowthStrategySelection} from '../strategies/GrowthStrategySelection';
import {allocationToSave} from '../strategies/strategy';
import {
  getAllocationStrategies,
  type StrategyPlan,
  strategyInvestorId,
  useStrategies,
} from '../strategies/useStrategies';

type Props = ScreenProps<'asset_allocation_activation'>;

const STEPS: unknown[] = [BRIEF_ASSET_ALLOCATION, SELECT_GROWTH_STRATEGY, CUSTOM_ALLOCATION];
const CORE_PLAN = {offeringCode: ALA_CARTE, offeringTemplate: ALA_CARTE};

/** Looks at, compares and saves the growth strategy of a plan, and leads on into investing. */
export function AssetAllocationActivationWizard(props: Props) {
  const {navigation, route} = props;
  const {offeringCode, offeringTemplate, flow} = route.params ?? {};
  const [opening, setOpening] = useState<{isInvesting: boolean}>();

  useOnMount(() => {
    if (!offeringCode || !offeringTemplate) return navigation.reset({index: 0, routes: [{name: 'home'}]});
    const isInvesting =
      flow !== ASSET_ALLOCATION &&
      getState().investMf.fundType === offeringCode &&
      navigation.getState().routes.some(({name}) => name === 'invest_mf');
    begin(isInvesting);
    setOpening({isInvesting});
  });

  // The survey leads back here with a `step` in the parameters.
  useEffect(() => {
    const step = route.params?.step;
    if (step && STEPS.includes(step)) dispatch(assetAllocationActions.changeAssetAllocationWizardStep(step));
  }, [route.params]);

  return opening && offeringCode && offeringTemplate ? (
    <Steps {...props} plan={{offeringCode, offeringTemplate, ...opening}} />
  ) : null;
}

/**
 * Keeps the strategies that the investment below has loaded for this plan and member. Without one, what was browsed earlier
 * is forgotten.
 */
function begin(isInvesting: boolean) {
  const {assetAllocation, investMf} = getState();
  const {currentStep, assetAllocationStrategies} = assetAllocation;
  const usual = investMf.wizard.strategy ?? assetAllocationStrategies.find(({recommended}) => recommended);
  if (isInvesting) dispatch(assetAllocationActions.setSelectedAssetAllocation(usual));
  else dispatch(assetAllocationActions.invalidate());
  dispatch(assetAllocationActions.setIsDetailedView(false));
  dispatch(assetAllocationActions.changeAssetAllocationWizardStep(currentStep || SELECT_GROWTH_STRATEGY));
}

function Steps({navigation, route, plan}: Props & {plan: StrategyPlan}) {
  const {flow, callbackToken, strategy: codeToShow} = route.params ?? {};
  const {step, strategy} = useStrategies(plan, codeToShow);
  const showFailure = useFailureToast();
  const {offeringCode, offeringTemplate} = plan;
  const isOutside = flow === ASSET_ALLOCATION;

  const [confirmStrategy] = useOnePress(async (isCurrent, chosen: AllocationStrategy) => {
    const saved = await dispatch(
      setUserSelectedAssetAllocation({
        selectedAssetAllocation: allocationToSave(chosen),
        investor_uuid: strategyInvestorId(plan),
        offeringTemplate: offeringCode,
      }),
    );
    if (!isCurrent()) return;
    if (!setUserSelectedAssetAllocation.fulfilled.match(saved)) return showFailure('save your strategy');
    dispatch(assetAllocationActions.setIsAllocationSelected(true));
    if (callbackToken === 'back') return navigation.goBack();
    if (isOutside) {
      const params = {
        ...CORE_PLAN,
        flow: INVEST_FLOWS.INVEST,
        title: 'Invest',
        investSkipRecommendationScreen: true,
      };
      return navigation.replace('select_product_account', params);
    }
    navigation.navigate('invest_mf', {
      ...getState().investMf.routeParams,
      step: MF_INVESTMENT_STEPS.PRODUCT_FUND_SPLIT,
      shouldRefreshFundSplit: true,
      source: ASSET_ALLOCATION,
    });
  });

  const showSurvey = () =>
    navigation.isFocused() && navigation.push('survey', {offeringCode, offeringTemplate, flow});

  function retakeSurvey() {
    dispatch(surveyActions.changeSurveyWizardStep(SURVEY_QUESTIONNARIES));
    dispatch(surveyActions.setRetakeSurvey(true));
  }

  function reassess() {
    retakeSurvey();
    showSurvey();
  }

  function personalise() {
    retakeSurvey();
    // An investment under way keeps its own plan.
    navigation.replace(
      'survey',
      isOutside ? {...CORE_PLAN, flow, callbackToken: 'back'} : {offeringCode, offeringTemplate},
    );
  }

  if (step === CUSTOM_ALLOCATION) return <CustomAllocation />;
  if (step === SELECT_GROWTH_STRATEGY)
    return (
      <GrowthStrategySelection
        confirmStrategy={confirmStrategy}
        onPersonalise={personalise}
        onRetry={() => getAllocationStrategies(plan)}
      />
    );
  if (step !== BRIEF_ASSET_ALLOCATION || !strategy) return null;
  return (
    <BriefAssetAllocation
      strategy={strategy}
      fundType={offeringCode}
      confirmStrategy={confirmStrategy}
      onKnowMore={showSurvey}
      onReassess={reassess}
    />
  );
}
