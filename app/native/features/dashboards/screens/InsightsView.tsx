import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {OverRiddenBackButton} from '#/components/primary/vantile/buttons/OverRiddenBackButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {isUSCanadaUser} from '#/domain/members';
import {useWealthData} from '#/features/portfolio/hooks';
import {useRemoteValue} from '#/services/remoteConfig';
import {useOnMount} from '#/state/hooks';
import {useAppSelector} from '#/state/store';
import {AssetAllocationCard} from '../components/AssetAllocationCard';
import {InsightEvents} from '../events';
import {hasJourney} from '../insights/journey';
import {LiquidityTracker} from '../insights/LiquidityTracker';
import {PortfolioPerformace} from '../insights/PortfolioPerformace';
import {PortfolioVsInflation} from '../insights/PortfolioVsInflation';
import {SipHealth} from '../insights/SipHealth';
import {useSipDetails} from '../insights/sipSummary';
import {useJourneyPoints} from '../insights/useJourney';

const HEADER = {headerLeft: () => <OverRiddenBackButton />};

/** All insights for which the portfolio has data. */
export function InsightsView() {
  const {wealth, internalMF} = useWealthData();
  const {sipDetails} = useSipDetails();
  const hasOwnFunds = internalMF.current_value !== 0;
  const isJourneyOn = useRemoteValue('portfolio_journey', 'boolean') ?? true;
  const {points} = useJourneyPoints(hasOwnFunds && isJourneyOn);
  const {journeyBreakUpData, hasBreakUpFailed} = useAppSelector(state => state.investmentJourney);
  const isAbroad = useAppSelector(({user}) => isUSCanadaUser(user.memberDetails?.id));
  const hasLabels = useAppSelector(({uds}) => Object.keys(uds.generalLabels).length > 0);
  useOnMount(() => InsightEvents.onLoad.onInSightViewPv());

  return (
    <AppLayout
      title="All Insights"
      headerTransparent={false}
      noHeaderMargin
      customNavigationOptions={HEADER}
      contentContainerStyle={[a.pt12, a.gap12]}
    >
      {hasOwnFunds && (journeyBreakUpData.length > 0 || !hasBreakUpFailed) && <PortfolioVsInflation />}
      {isJourneyOn && hasJourney(points, journeyBreakUpData) && <PortfolioPerformace />}
      {!isAbroad && sipDetails && <SipHealth sipDetails={sipDetails} />}
      {hasLabels && <AssetAllocationCard />}
      <LiquidityTracker aggregatedData={wealth} />
    </AppLayout>
  );
}
