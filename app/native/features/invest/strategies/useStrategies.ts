import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef} from 'react';
import {useLoader} from '#/components/overlay/useLoader';
import {BRIEF_ASSET_ALLOCATION, CUSTOM, SELECT_GROWTH_STRATEGY} from '#/domain/allocation';
import {AMOUNT_TEN_LAKH, API_RETRY_COUNT} from '#/domain/numbers';
import {ALA_CARTE} from '#/domain/offeringConstants';
import {capitalizeWords} from '#/domain/utilities';
import {isGoal} from '#/features/offerings/plans';
import {assetAllocationActions} from '#/features/offerings/strategies/assetAllocationSlice';
import {getOfferingDetails} from '#/features/portfolio/wealth/plans';
import {quietly} from '#/services/quietly';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {assetAllocationEvents} from '../events';
import {showInDetail} from './GrowthStrategySelection';

export type StrategyPlan = {
  offeringCode: string;
  offeringTemplate: string;
  /** The wizard with an investment in this plan lies below, and has looked up the saved strategy. */
  isInvesting: boolean;
};

/** Whose strategy it is: that of the investment below belongs to its investor, any other to the primary member. */
export function strategyInvestorId({isInvesting}: Partial<StrategyPlan> = {}) {
  const {investMf, user} = getState();
  return (isInvesting && investMf.routeParams.investorId) || user.memberDetails?.id || null;
}

export function getAllocationStrategies(plan: StrategyPlan) {
  const {offeringCode, offeringTemplate} = plan;
  const currentInvestorId = strategyInvestorId(plan);
  dispatch(assetAllocationActions.getAssetAllocation({offeringTemplate, currentInvestorId}));
  if (getState().assetAllocation.selectedAssetAllocation) return;
  const saved = {offeringTemplate: offeringCode, currentInvestorId};
  // One can be chosen without it.
  quietly(() => dispatch(assetAllocationActions.getSelectedAssetAllocation(saved)));
}

function getBenchMarkGraphData(strategyCode: string) {
  const {isDetailedView, assetAllocationApiRetryCount, inflationBenchmarkGraphData} =
    getState().assetAllocation;
  const isWanted =
    isDetailedView && strategyCode !== CUSTOM && !Object.keys(inflationBenchmarkGraphData).length;
  if (isWanted && assetAllocationApiRetryCount < API_RETRY_COUNT)
    dispatch(
      assetAllocationActions.getInflationBenchMarkData({
        amount: AMOUNT_TEN_LAKH,
        offeringCode: ALA_CARTE,
        strategyCode,
      }),
    );
}

/**
 * Loads what the wizard's steps need, and reports each step as it shows. Returns the step, undefined while the list is
 * awaited, and the strategy under view.
 */
export function useStrategies(plan: StrategyPlan, codeToShow?: string) {
  const state = useAppSelector(({assetAllocation}) => assetAllocation);
  const {
    assetAllocationStrategies: list,
    currentSelectedAllocation: current,
    isLoading,
    isDetailedView,
  } = state;
  const isFocused = useIsFocused();
  useLoader(isLoading && isFocused);

  const shouldLoad =
    isFocused && !list.length && !isLoading && state.assetAllocationApiRetryCount < API_RETRY_COUNT;
  const load = useEffectEvent(() => getAllocationStrategies(plan));
  useEffect(() => {
    if (shouldLoad) load();
  }, [shouldLoad]);

  const isApplied = useRef(false);
  useEffect(() => {
    if (!codeToShow || !list.length || isLoading || isApplied.current) return;
    isApplied.current = true;
    showInDetail(list.find(({code}) => code === codeToShow));
  }, [codeToShow, list, isLoading]);

  // The saved strategy lacks its description, and whether it is recommended now: these come from the list.
  const listed = list.find(({code}) => code === current?.code);
  const strategy = current
    ? {...listed, ...current, recommended: (listed ?? current).recommended}
    : undefined;
  const isAwaited = !list.length && (isLoading || shouldLoad);
  const hasNoBrief = state.currentStep === BRIEF_ASSET_ALLOCATION && !strategy;
  const step = isAwaited ? '' : hasNoBrief ? SELECT_GROWTH_STRATEGY : state.currentStep;

  const report = useEffectEvent(() => {
    const details = getOfferingDetails({offeringCode: plan.offeringTemplate});
    const properties = {
      goal_plan: !!details && isGoal(details),
      offering_code: plan.offeringCode,
      offering_template_code: plan.offeringTemplate,
      plan_name: capitalizeWords(details?.title),
    };
    if (step === SELECT_GROWTH_STRATEGY) assetAllocationEvents.onLoad.selectStrategyEvents(properties);
    if (step !== BRIEF_ASSET_ALLOCATION || !strategy) return;
    assetAllocationEvents.onLoad.strategyPVEvents({
      ...properties,
      growth_strategy: capitalizeWords(strategy.name),
      growth_strategy_recommended: !!strategy.recommended,
    });
    getBenchMarkGraphData(strategy.code);
  });
  const shown = step === BRIEF_ASSET_ALLOCATION ? `${strategy?.code} ${isDetailedView}` : step;
  useEffect(() => {
    if (shown && isFocused) report();
  }, [shown, isFocused]);

  return {step, strategy};
}
