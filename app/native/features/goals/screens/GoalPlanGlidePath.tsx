import {useState} from 'react';
import {View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {GoHome} from '#/components/GoHome';
import {useLoader} from '#/components/overlay/useLoader';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {type ButtonAction, KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {useStepBack} from '#/components/useStepBack';
import {BROOKLING} from '#/domain/offeringConstants';
import {planEvents} from '#/features/offerings/planEvents';
import {getUserProperties} from '#/features/offerings/plans';
import {getGraphDescriptionText} from '#/features/planner/child/glidePath';
import {mapReturnRateAndStrategy} from '#/features/planner/goalDetails';
import {callModifyGoalPlanApi} from '#/features/planner/goalPlansSlice';
import {reloadPlan} from '#/features/planner/savePlan';
import {usePlan} from '#/features/portfolio/hooks';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';
import {wealthActions} from '#/features/portfolio/wealth/wealthSlice';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {isSet} from '#/state/linkTexts';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {GlidePathCard} from '../child/GlidePathCard';
import {getGlidePath, getTimeLineContent} from '../child/phases';
import {bandPlanRequest, loadPlanOutlook, loadReplanOutlook} from '../child/requests';
import {getInputDetails, hasBand} from '../child/selectors';
import {ProjectionGraph} from '../components/ProjectionGraph';
import {useExistingPortfolio} from '../hooks/useExistingPortfolio';
import {useOpening} from '../hooks/useOpening';
import {planScreen} from '../planning';
import {childPlanName, yearOf} from '../texts';

type Mode = 'created' | 'replan' | 'view';

/** Shows how a child's plan moves from growth to safety: after creating it, while changing it, or later on. */
export function GoalPlanGlidePath({route: {params}}: ScreenProps<'goal_plan_glide_path'>) {
  const plan = usePlan(params?.offeringCode, {withExternal: true, withStructuredPlan: true});
  const [hadBand] = useState(useAppSelector(hasBand));
  const stored = isSet(params?.isFromPlanViewScreen) ? 'view' : 'created';
  const mode = isSet(params?.isReplan) ? 'replan' : stored;
  const isChildPlan = plan?.template_code === BROOKLING && plan.code !== BROOKLING;
  if (!isChildPlan || (mode === 'replan' && !hadBand)) return <GoHome />;
  return <Strategy key={`${mode} ${plan.code}`} plan={plan} mode={mode} />;
}

function Strategy({plan, mode}: {plan: OfferingDetails; mode: Mode}) {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const {name, investmentEndDate} = useAppSelector(getInputDetails);
  const points = useAppSelector(state => state.goalPlans.projectionDetails);
  const riskProfile = useAppSelector(state => getUserProperties(state).asset_allocation?.ability);

  useOnMount(() => {
    planEvents.onLoad.glidePathPVEvents(plan.template_code, plan.template?.name, mode === 'replan');
  });
  useExistingPortfolio(plan.code);
  const {
    result: outlook,
    isLoading,
    retry,
  } = useOpening(isCurrent =>
    (mode === 'replan' ? loadReplanOutlook : loadPlanOutlook)(isCurrent, plan.code),
  );

  // The planning is complete, so remove its screens from the history.
  function showPlan(news?: {isReplan: true}) {
    const params = planScreen(plan.code, {showSuccessModal: true, ...news});
    navigation.reset({index: 1, routes: [{name: 'home'}, {name: 'wealth_plan_screen', params}]});
  }

  const [update, isUpdating] = useOnePress(async isCurrent => {
    const payload = bandPlanRequest();
    const answer = payload && (await dispatch(callModifyGoalPlanApi({payload, offeringCode: plan.code})));
    // The plan may have been closed on another phone.
    if (!callModifyGoalPlanApi.fulfilled.match(answer)) return void reloadPlan();
    if (!isCurrent()) return;
    dispatch(wealthActions.invalidate());
    showPlan({isReplan: true});
  });
  useLoader(isLoading || isUpdating);
  useStepBack(mode === 'created' ? {onBack: () => showPlan()} : {});

  const buttons: Record<Mode, ButtonAction> = {
    created: {label: 'Continue', onPress: () => showPlan()},
    replan: {label: 'Update Goal', isLoading: isUpdating, onPress: update},
    view: {label: 'Go back to my plan', variant: 'tertiary', onPress: () => navigation.goBack()},
  };
  const {status, strategies} = outlook ?? {};
  const strategy = strategies && mapReturnRateAndStrategy(strategies);
  const glidePath = getGlidePath(plan.template, strategy);
  const phases =
    status && strategies
      ? getTimeLineContent(glidePath, {
          status,
          strategyCode: strategy?.code,
          strategies: strategies.assetAllocationStrategies,
          riskProfile,
        })
      : [];
  const description = getGraphDescriptionText(
    strategy?.code,
    yearOf(status?.activation_date),
    yearOf(investmentEndDate),
  );

  return (
    <AppLayout
      screenHeading={
        mode !== 'view' && name ? childPlanName(name) : status?.meta?.benefactor_name || plan.title
      }
      title="Goal Strategy & Glide Path"
      headerBackgroundColor={baseColors.white}
      contentContainerStyle={a.gap12}
      footerSection={
        <KvFooterButton
          alignment="column"
          buttonActions={[{...buttons[mode], testID: 'glide-path-continue'}]}
        />
      }
    >
      <View style={[a.edgeToEdge, a.bgWhite, a.px20, a.pt12, a.pb16]}>
        {outlook && (!outlook.isProjected || !strategies?.assetAllocationStrategies.length) && (
          <FailedLoad what="the projection" onRetry={retry} />
        )}
        {outlook?.isProjected && glidePath.length > 0 && (
          <ProjectionGraph
            projectionDetails={points}
            glidePath={glidePath}
            graphDescription={description ? <Remark>{description}</Remark> : null}
          />
        )}
      </View>
      {glidePath.length > 0 && <GlidePathCard phases={phases} />}
    </AppLayout>
  );
}
