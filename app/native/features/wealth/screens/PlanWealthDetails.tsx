import {useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {GoHome} from '#/components/GoHome';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {OverRiddenBackButton} from '#/components/primary/vantile/buttons/OverRiddenBackButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvSize25Weight600} from '#/components/primary/vantile/typography';
import {EXTERNAL, FUND_TYPES} from '#/domain/offeringConstants';
import {changeUndescoreToWord} from '#/domain/utilities';
import {OfferingDescription} from '#/features/offerings/descriptions';
import {useInvestEntry} from '#/features/offerings/hooks/useInvest';
import {isPPG} from '#/features/offerings/principalProtection';
import {assetAllocationActions} from '#/features/offerings/strategies/assetAllocationSlice';
import {UserOfferingPlanStatus} from '#/features/portfolio/wealth/plans';
import {wealthActions} from '#/features/portfolio/wealth/wealthSlice';
import {useBackPress} from '#/platform/backPress';
import {PlotlineWidget} from '#/services/analytics/widgets';
import {useOnMount} from '#/state/hooks';
import {isSet} from '#/state/linkTexts';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch} from '#/state/store';
import {AssetAllocationCard} from '../components/AssetAllocationCard';
import {TopBlock, TopText, TopValue} from '../components/TopBlock';
import {CommittedMonthlyCard} from '../investor/CommittedCards';
import {ClosePlan, homeAfter} from '../plan/ClosePlan';
import {Distribution} from '../plan/Distribution';
import {GoalDetailsCard} from '../plan/GoalDetailsCard';
import {footerParams} from '../plan/goal';
import {PlanCreatedSheet} from '../plan/PlanCreatedSheet';
import {PlanProgress} from '../plan/PlanProgress';
import {PlanWealthSummaryDetailsCard} from '../plan/PlanWealthSummaryDetailsCard';
import {Recommendations} from '../plan/Recommendations';
import {ShareButton} from '../plan/ShareButton';
import {StrategyCard} from '../plan/StrategyCard';
import {TargetAmount} from '../plan/TargetAmount';
import {usePlanEvents} from '../plan/usePlanEvents';
import {usePlanWealth} from '../plan/usePlanWealth';

type Props = ScreenProps<'wealth_plan_screen'>;

/** Holdings elsewhere that are in no plan. Nobody can invest there. */
const NO_PLAN: string[] = [EXTERNAL, FUND_TYPES.OUTSIDE_KOVANTRA];

/** What the family holds in a plan, and the status of its goal. */
export const PlanWealthDetails = (props: Props) =>
  props.route.params?.offering ? <Plan key={props.route.params.offering} {...props} /> : <GoHome />;

function Plan({navigation, route: {params}}: Props) {
  const dispatch = useAppDispatch();
  const invest = useInvestEntry();
  const {offering} = params;
  const showSuccessModal = isSet(params.showSuccessModal);
  const isReplan = isSet(params.isReplan);
  const wealth = usePlanWealth(offering, isSet(params.isGoalOffering));
  const {plan, codes, value, target, status, transactions, isBrookling, isGoalOffering} = wealth;
  usePlanEvents(wealth, showSuccessModal && !isReplan);

  const page = useRef<View>(null);
  const titleBlock = useRef<View>(null);
  // The parameters for which a replan was confirmed, so that each is confirmed only once.
  const [told, setTold] = useState<object>();

  useOnMount(() => () => {
    dispatch(wealthActions.invalidate());
    dispatch(assetAllocationActions.invalidate());
  });

  // After planning, going back leads home, and not back into the planner.
  const isJustPlanned = showSuccessModal || isReplan;
  const goHome = () => navigation.navigate('home', homeAfter(plan));
  useBackPress(() => {
    if (!isJustPlanned || !navigation.isFocused()) return false;
    goHome();
    return true;
  });
  // A closed plan is always empty, so there is nothing to share.
  const isClosed = plan?.status === UserOfferingPlanStatus.CLOSED;
  const isShareable = !isClosed && (isBrookling || isJustPlanned);
  const header = {
    gestureEnabled: isShareable ? false : undefined,
    headerLeft: () => (
      <OverRiddenBackButton isCustomBackEnabled={isJustPlanned} navigateToCustomBack={goHome} />
    ),
    headerRight: () => isShareable && <ShareButton page={page} />,
  };

  const investMore = {
    label: isBrookling ? 'Invest Now' : 'Invest More',
    testID: 'button-invest-more',
    onPress: () => invest(footerParams(codes, status, wealth.shortfall)),
  };
  const Icon = OfferingDescription[plan?.template_code ?? '']?.icon;
  const hasOwnTarget = !!plan && !isGoalOffering && !plan.template?.meta?.is_external && !isPPG(offering);
  return (
    <AppLayout
      title={plan?.title}
      titleContainerRef={titleBlock}
      titleContainerOffsetFromBottom={40}
      headerBackgroundColor={baseColors.white}
      customNavigationOptions={header}
      hideScreenTitle
      isBrookling
      footerSection={
        !isClosed && !NO_PLAN.includes(offering) && <KvFooterButton buttonActions={[investMore]} />
      }
    >
      <View ref={page} collapsable={false} style={styles.page}>
        <TopBlock>
          <View ref={titleBlock} collapsable={false} style={styles.title}>
            {Icon && <Icon width={32} height={32} />}
            <View accessible role="heading">
              <KvSize25Weight600 isParagraph>{changeUndescoreToWord(plan?.title ?? '')}</KvSize25Weight600>
            </View>
            <TopText>{isClosed ? 'This plan is closed.' : "Your family's investments in this plan."}</TopText>
          </View>
          {!isClosed && (
            <>
              {target === 0 || !plan ? <TopValue value={value} /> : <PlanProgress wealth={wealth} />}
              <PlotlineWidget id="plan_detail_widget_2" />
              {isGoalOffering && !!plan?.plan_id && target !== 0 && <Recommendations wealth={wealth} />}
              {hasOwnTarget && <TargetAmount offering={offering} target={target ?? 0} />}
            </>
          )}
        </TopBlock>
        {!isClosed && (
          <>
            <PlotlineWidget id="plan_detail_widget_1" />
            {plan && status && !isBrookling && <GoalDetailsCard plan={plan} status={status} />}
            {plan && status && isBrookling && (
              <PlanWealthSummaryDetailsCard offeringDetails={plan} status={status} />
            )}
            {isBrookling && <StrategyCard wealth={wealth} />}
            {value !== 0 && <Distribution wealth={wealth} />}
            {transactions && <CommittedMonthlyCard committedMonthlyData={transactions} offering={offering} />}
            {value !== 0 && <AssetAllocationCard of={{offering}} />}
          </>
        )}
        <ClosePlan wealth={wealth} />
      </View>
      {status && (
        <PlanCreatedSheet
          wealth={wealth}
          status={status}
          isReplan={isReplan}
          isOpen={showSuccessModal && told !== params && !wealth.isLoading}
          onClose={() => setTold(params)}
        />
      )}
    </AppLayout>
  );
}

const styles = StyleSheet.create({
  // Has its own background and margins, because it is captured as a picture.
  page: {
    gap: 16,
    marginHorizontal: -12,
    paddingHorizontal: 12,
    paddingBottom: 8,
    backgroundColor: baseColors.bg,
  },
  title: {gap: 8, paddingTop: 14},
});
