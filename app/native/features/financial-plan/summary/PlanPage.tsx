import {useRef} from 'react';
import {View} from 'react-native';
import {shallowEqual} from 'react-redux';
import {FailedLoad} from '#/components/FailedLoad';
import {WhatIfEntryAnimation} from '#/components/graphics/WhatIfEntryAnimation';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvSize16Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import {useFirstPaint} from '#/components/useFirstPaint';
import {WHAT_IF_HEADER} from '#/features/goals/what-if/constants';
import {whatIfActions} from '#/features/goals/what-if/whatIfSlice';
import {getStoredPlan} from '#/features/planner/plan/answers';
import {PlotlineWidget} from '#/services/analytics/widgets';
import {IS_PRODUCTION} from '#/services/config';
import {useStackNavigation} from '#/state/hooks';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {financialPlanEvents} from '../events';
import {Goals} from '../goals/Goals';
import type {Opening} from '../goals/useGoalSheet';
import {FPInsuranceNudges} from '../insurance/FPInsuranceNudges';
import {CurrentSipSection} from '../sections/CurrentSipSection';
import {IncomeAndExpense} from '../sections/IncomeAndExpense';
import {WealthInandOut} from '../sections/WealthInandOut';
import {ActionCard} from './ActionCard';
import {DraftCard} from './DraftCard';
import {getAdvice} from './figures';
import {PlanBackdrop} from './PlanBackdrop';
import {CaptureHeading, PlanHeading} from './PlanHeading';
import {PlanVideos} from './PlanVideos';
import {SectionHeading} from './SectionHeading';
import {useSharePlan} from './useSharePlan';

type Props = {
  /** Without figures the page gives no verdict, but the answers can still be changed. */
  hasFigures: boolean;
  isNewUser: boolean;
  onRetry: () => void;
  onReplan: () => void;
  invest: (amount: number) => void;
  scrollTo: (y: number) => void;
  openGoal: (opening: Opening) => void;
  openEditor: (key: string) => void;
};

/** Roughly where a draft's financials begin, in points from the top. */
const FINANCIALS_OFFSET = 1000;

/**
 * The page's content, which is replaced by the loading view. The sheets are outside of it, so that what is
 * typed there isn't lost.
 */
export function PlanPage({
  hasFigures,
  isNewUser,
  onRetry,
  onReplan,
  invest,
  scrollTo,
  openGoal,
  openEditor,
}: Props) {
  const navigation = useStackNavigation();
  const advice = useAppSelector(getAdvice, shallowEqual);
  const plan = useAppSelector(getStoredPlan);
  const area = useRef<View>(null);
  const [share, isCapture] = useSharePlan(area);
  const hasPainted = useFirstPaint();
  const section = {isCapture, openEditor};

  function askWhatIf() {
    navigation.navigate('what_if', {fpGoalDetails: getState().financialVideoPlans.goalDetails});
    dispatch(whatIfActions.invalidateWhatIf());
  }

  function replan() {
    onReplan();
    financialPlanEvents.onClick.financialPlanReplanClick();
  }

  return (
    <>
      {!isCapture && <PlanHeading />}
      <View style={a.bgDarkBlue}>
        <PlotlineWidget id="financial_plan_widget_1" />
      </View>
      <View ref={area} collapsable={false} style={a.bgDarkBlue}>
        {isCapture && <CaptureHeading />}
        <PlanBackdrop>
          {hasFigures ? (
            <Goals
              requiredSIPAmount={advice.requiredSIP}
              showOnlyFpSuccessCard={advice.isSuccessCardVisible}
              openSheet={openGoal}
            />
          ) : (
            <FailedLoad what="your plan" onRetry={onRetry} />
          )}
          <PlotlineWidget id="financial_plan_widget_2" />
        </PlanBackdrop>
        <View style={[a.bgKvLight, a.px12]}>
          {hasFigures && !!plan?.draft_fp && (
            <DraftCard
              onAddFinancials={() => scrollTo(FINANCIALS_OFFSET)}
              onInvest={() => invest(advice.amountToInvest)}
            />
          )}
          {hasFigures && <ActionCard advice={advice} invest={invest} />}
          {!IS_PRODUCTION && (
            <KvButton
              additionalStyles={a.mt24}
              onPress={() => navigation.navigate('financial_planning_insurance_survey', {retake: true})}
            >
              FP Insurance Entry Point
            </KvButton>
          )}
          <PlotlineWidget id="financial_plan_widget_3" />
          {hasPainted && (
            <>
              {!isCapture && <PlanVideos />}
              {hasFigures && (
                <KvPressable
                  role="button"
                  testID="open-chat"
                  style={[a.mt32, a.cardRadius, a.overflowHidden, a.bgBrightGrey]}
                  onPress={askWhatIf}
                >
                  <View style={[a.px16, a.pt16, a.pb4]}>
                    <KvSize16Weight520>{WHAT_IF_HEADER}</KvSize16Weight520>
                  </View>
                  <WhatIfEntryAnimation />
                </KvPressable>
              )}
              {!isNewUser && <FPInsuranceNudges />}
              <SectionHeading>Your Financials</SectionHeading>
              <IncomeAndExpense {...section} />
              <WealthInandOut {...section} />
              <CurrentSipSection {...section} currentSIP={plan?.form_data?.monthlySIP || 0} />
              <LinkRow label="Replan" testID="button-replan-custom-goals" onPress={replan} />
            </>
          )}
        </View>
      </View>
      {hasPainted && hasFigures && !isCapture && (
        <View style={a.px12}>
          <LinkRow label="Share Plan" testID="button-share-plan" onPress={() => share()} />
        </View>
      )}
    </>
  );
}

const LinkRow = ({label, ...press}: {label: string; testID: string; onPress: () => void}) => (
  <KvPressable role="button" style={[a.bgWhite, a.cardContainer, a.mb12]} {...press}>
    <KvSize16Weight520 textAlign="center" color={TypographyColors.primary}>
      {label}
    </KvSize16Weight520>
  </KvPressable>
);
