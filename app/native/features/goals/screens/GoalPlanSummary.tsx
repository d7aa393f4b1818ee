import {View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {InfoIcon} from '#/components/icons/InfoIcon';
import {useLoader} from '#/components/overlay/useLoader';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {KvSize18Weight600} from '#/components/primary/vantile/typography';
import {eventSurveyActions} from '#/features/engagement/survey/eventSurveySlice';
import {planEvents} from '#/features/offerings/planEvents';
import {callCreateGoalPlanApi} from '#/features/planner/goalPlansSlice';
import {mapInvestedAmountToCode} from '#/services/analytics/events';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {ForChildPlan} from '../child/ForChildPlan';
import {bandPlanRequest, projectBand} from '../child/requests';
import {getBandFigures, getInputDetails, getSavingsToday, hasBand} from '../child/selectors';
import {FigureRow} from '../components/FigureRow';
import {Fold} from '../components/Fold';
import type {Subject} from '../components/ForPlanning';
import {ProjectionGraph} from '../components/ProjectionGraph';
import {SipBanner} from '../components/SipBanner';
import {useCreatePlan} from '../hooks/useCreatePlan';
import {useOpening} from '../hooks/useOpening';
import {childPlanName, shortAmount, yearOf} from '../texts';

/** Shows the SIP for the chosen goal and its growth. Creates a new plan here; a changed plan is saved on the next screen. */
export const GoalPlanSummary = ({route}: ScreenProps<'goal_plan_summary'>) => (
  <ForChildPlan params={route.params} needs={hasBand}>
    {subject => <BandSummary {...subject} />}
  </ForChildPlan>
);

function BandSummary({template, replanned}: Subject) {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const {name, investmentStartDate, investmentEndDate} = useAppSelector(getInputDetails);
  const savedToday = useAppSelector(getSavingsToday);
  const points = useAppSelector(state => state.goalPlans.projectionDetails);
  const {
    achievableWithSip: sip,
    totalRequiredAmount,
    totalShortfallAmount: shortfall = 0,
    totalPlannedInvestment: invested = 0,
    externalPortfolioamount: grownSavings = 0,
  } = useAppSelector(getBandFigures);

  useOnMount(() => {
    planEvents.onLoad.goalSummaryPVEvents(
      mapInvestedAmountToCode(sip),
      template.code,
      template.name,
      !!replanned,
    );
  });
  const {result: isProjected, isLoading, retry} = useOpening(projectBand);

  const createPlan = useCreatePlan(callCreateGoalPlanApi);
  const [goOn, isCreating] = useOnePress(async isCurrent => {
    if (replanned)
      return navigation.navigate('goal_plan_glide_path', {offeringCode: replanned.code, isReplan: true});
    const payload = bandPlanRequest();
    const offeringCode = payload && (await createPlan(payload));
    if (!offeringCode || !isCurrent()) return;
    dispatch(eventSurveyActions.setIsUserCreatedGoalPlan(true));
    navigation.navigate('goal_plan_glide_path', {offeringCode, isReplan: false});
  });
  useLoader(isLoading || (isCreating && !replanned));

  const next = {
    label: replanned ? 'See Goal Strategy' : 'Create Goal',
    testID: 'goal-summary-continue',
    isLoading: isCreating,
    onPress: goOn,
  };
  return (
    <AppLayout
      screenHeading={childPlanName(name)}
      title="Goal Summary"
      contentContainerStyle={[a.pt8, a.gap12]}
      footerSection={<KvFooterButton buttonActions={[next]} />}
    >
      <SipBanner heading="Recommended monthly investment" amount={sip}>
        with 10% yearly step-up
      </SipBanner>
      <View style={[a.flexRowVerticalCenter, a.justifyContentCenter, a.gap8, a.px8, a.pb4]}>
        <InfoIcon />
        <Remark>You can also start small and re-plan later</Remark>
      </View>
      <View style={[a.bgWhite, a.cardContainer, a.gap16]}>
        <KvSize18Weight600 isParagraph>Plan to achieve {shortAmount(totalRequiredAmount)}</KvSize18Weight600>
        {isProjected === false && <FailedLoad what="the projection" onRetry={retry} />}
        {isProjected && (
          <ProjectionGraph
            projectionDetails={points}
            graphDescription={
              <Remark>
                By consistently investing from {yearOf(investmentStartDate)} to {yearOf(investmentEndDate)},
                your investment may look like this.
              </Remark>
            }
          />
        )}
      </View>
      <Fold title="With Kovantra" value={shortAmount(shortfall)}>
        <FigureRow label="Total Investment">{shortAmount(invested)}</FigureRow>
        <FigureRow label="Total Returns">{shortAmount(shortfall - invested)}</FigureRow>
      </Fold>
      {grownSavings > 0 && (
        <Fold title="With External" value={shortAmount(grownSavings)}>
          <FigureRow label="Existing Savings">{shortAmount(savedToday)}</FigureRow>
          <FigureRow label="Existing Savings Returns">{shortAmount(grownSavings - savedToday)}</FigureRow>
          <Remark>Your existing savings will grow at an assumed growth rate of 8%</Remark>
        </Fold>
      )}
    </AppLayout>
  );
}
