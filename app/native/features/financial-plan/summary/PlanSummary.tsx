import {useFocusEffect, useScrollToTop} from '@react-navigation/native';
import type {StackNavigationOptions} from '@react-navigation/stack';
import {useRef, useState} from 'react';
import {type ScrollView, StatusBar, View} from 'react-native';
import {Loader} from '#/components/overlay/Loader';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {ConfettiAnimation} from '#/components/primary/vantile/sheets/ConfettiAnimation';
import {useFirstPaint} from '#/components/useFirstPaint';
import {useDeviceBackHandler} from '#/components/useStepBack';
import {formActions} from '#/features/planner/formSlice';
import {investRoute} from '#/features/planner/investRoute';
import {logPlotlineEvent} from '#/services/analytics/widgets';
import {useOnFocus, useOnMount, useStackNavigation} from '#/state/hooks';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {GoalSheets} from '../goals/GoalSheets';
import {GoalsSkeleton} from '../goals/GoalsSkeleton';
import {useGoalSheet} from '../goals/useGoalSheet';
import {PlanEditors} from '../sections/PlanEditors';
import {CompletionSheet} from './CompletionSheet';
import {isPlanMet} from './figures';
import {PLAN_DARK, PlanBackdrop} from './PlanBackdrop';
import {PlanHeading} from './PlanHeading';
import {PlanPage} from './PlanPage';
import {useGoalToasts, usePlanFigures, useRecalculationAlert} from './usePlanFigures';

type Props = {
  /** The header's buttons, in a colour that suits the dark page. */
  headerOptions: StackNavigationOptions;
  /** True right after the questionnaire. */
  isNewUser?: boolean;
  /** True right after a holding was added from the plan. */
  isWealthUpdated?: boolean;
  /** True right after the chat has created the plan. */
  isFpCreatedViaContextual?: boolean;
};

/** The saved plan and what it still needs, computed anew by the planning service. */
export function PlanSummary({
  headerOptions,
  isNewUser = false,
  isWealthUpdated = false,
  isFpCreatedViaContextual = false,
}: Props) {
  const navigation = useStackNavigation();
  const page = useRef<ScrollView>(null);
  const scrollTo = (y: number) => page.current?.scrollTo({y, animated: true});
  const {status, isCelebrating, retry} = usePlanFigures(() => scrollTo(0));
  const hasFigures = useAppSelector(
    state => status === 'ready' && state.financialVideoPlans.goalDetails.length > 0,
  );
  const isMet = useAppSelector(isPlanMet);
  const goalSheet = useGoalSheet();
  const [editor, setEditor] = useState<string>();
  const hasPainted = useFirstPaint();

  useScrollToTop(page);
  useGoalToasts(status === 'loading');
  useRecalculationAlert(isWealthUpdated);
  useOnMount(() => logPlotlineEvent('Health Insurance - Entry'));
  useFocusEffect(useDeviceBackHandler(() => navigation.reset({index: 0, routes: [{name: 'home'}]})));
  useOnFocus(() => {
    StatusBar.setBarStyle('light-content');
    return () => StatusBar.setBarStyle('dark-content');
  });

  function replan() {
    dispatch(formActions.invalidateStore());
    navigation.navigate('financial_plan_form');
  }

  function invest(amount: number) {
    const {name, params} = investRoute(amount);
    navigation.navigate(name, params);
  }

  return (
    <View style={a.flexOne}>
      <AppLayout
        hideScreenTitle
        headerBackgroundColor={PLAN_DARK}
        customNavigationOptions={headerOptions}
        showsVerticalScrollIndicator={false}
        contentTopOffsetRef={page}
        contentContainerStyle={a.px0}
      >
        {status === 'loading' ? (
          <>
            <PlanHeading />
            <PlanBackdrop>
              <GoalsSkeleton />
            </PlanBackdrop>
            <Loader isLoaderShown noHeight />
          </>
        ) : (
          <PlanPage
            hasFigures={hasFigures}
            isNewUser={isNewUser}
            onRetry={retry}
            onReplan={replan}
            invest={invest}
            scrollTo={scrollTo}
            openGoal={goalSheet.open}
            openEditor={setEditor}
          />
        )}
      </AppLayout>
      {hasPainted && (
        <>
          <GoalSheets {...goalSheet} />
          <PlanEditors
            editor={editor}
            onClose={() => setEditor(undefined)}
            scrollToTop={() => scrollTo(0)}
            navigateToInvest={() => invest(getState().financialVideoPlans.requiredSIP)}
          />
        </>
      )}
      <CompletionSheet isDue={isFpCreatedViaContextual} onComplete={replan} />
      {isCelebrating && isMet && hasFigures && <ConfettiAnimation />}
    </View>
  );
}
