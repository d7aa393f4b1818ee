import {useIsFocused, useNavigation} from '@react-navigation/native';
import {useEffect} from 'react';
import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {
  KvSize14Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {getSelectedAssetAllocation} from '#/features/offerings/strategies/assetAllocationSlice';
import {calculateAllocation} from '#/features/planner/child/glidePath';
import {GLIDE_PATH_STRATEGY_NAME} from '#/features/planner/content/childPlan';
import {GOAL_PLAN_GLIDE_PATH} from '#/features/planner/goalConstants';
import {quietly} from '#/services/quietly';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {goalStyles} from './GoalRow';
import {isOnTrack} from './goal';
import type {PlanWealth} from './usePlanWealth';

/** The strategy for a child's plan, shown while the plan is empty. Also loads the strategy for the planner. */
export function StrategyCard({wealth: {codes, value, status}}: {wealth: PlanWealth}) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const {offeringCode} = codes;
  const strategy = useAppSelector(state => state.assetAllocation.selectedAssetAllocation);
  const isWanted = useIsFocused() && !strategy?.code;
  useEffect(() => {
    if (isWanted) quietly(() => dispatch(getSelectedAssetAllocation({offeringTemplate: offeringCode})));
  }, [dispatch, isWanted, offeringCode]);

  const name = GLIDE_PATH_STRATEGY_NAME[strategy?.code ?? ''];
  if (value !== 0 || !name || !status || isOnTrack(status)) return null;

  // The glide path's screen loads the plan's holdings itself.
  const navigateToGlidePath = () =>
    navigation.navigate(GOAL_PLAN_GLIDE_PATH, {offeringCode, isFromPlanViewScreen: true});
  return (
    <KvPressable role="button" style={[goalStyles.card, goalStyles.head]} onPress={navigateToGlidePath}>
      <View style={[atomicStyles.flexOne, atomicStyles.gap8]}>
        <KvSize14Weight440 color={TypographyColors.weak}>Strategy</KvSize14Weight440>
        <KvSize16Weight520 isParagraph>{name}</KvSize16Weight520>
      </View>
      <KvSize15Weight520 color={TypographyColors.weak}>
        {`${calculateAllocation(strategy?.baskets_allocation)}% Equity`}
      </KvSize15Weight520>
      <ChevronRight />
    </KvPressable>
  );
}
