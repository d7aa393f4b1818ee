import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {Loader} from '#/components/overlay/Loader';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {BaseStackCard} from '#/components/primary/vantile/cards/BaseStackCard';
import {Divider} from '#/components/primary/vantile/layout/Divider';
import {useFirstPaint} from '#/components/useFirstPaint';
import {useWealth} from '#/features/portfolio/hooks';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {engagementTriggers} from '#/services/analytics/engagementTriggers';
import {blitzllamaApp} from '#/services/analytics/surveys';
import {PlotlineWidget} from '#/services/analytics/widgets';
import {isSet} from '#/state/linkTexts';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {getNormalizedPercentage, sumOf} from '../figures';
import {AddExternalInvestmentCard} from '../report/AddExternalInvestmentCard';
import {CompletedActionCard} from '../report/CompletedActionCard';
import {DimensionInfoModal} from '../report/DimensionInfoModal';
import {GenerateNewReport} from '../report/GenerateNewReport';
import {HealthReportHeaderCard} from '../report/HealthReportHeaderCard';
import {useStartActions} from '../report/hooks';
import {PendingActionCard} from '../report/PendingActionCard';
import {ReportLayout} from '../report/ReportLayout';
import {TransactionCard} from '../report/TransactionCard';
import {useReport} from '../report/useReport';
import {REPORT_INTRO} from '../report/wording';
import {
  getAuditActionsSummary,
  getNextAuditDate,
  getPendingActionSummary,
  getTransactionCounts,
  getTransactionSummary,
} from '../selectors';
import {fetchExitRecommendations} from '../thunks';

/** How much of the family's mutual funds is unhealthy, and what has been done about it. */
export function HealthReport({route: {params}}: ScreenProps<'audit_health_report'>) {
  const dispatch = useAppDispatch();
  const {isReady, isAPIFailed} = useReport(isSet(params?.shouldRefresh));
  const isPainted = useFirstPaint();
  const hasReport = useAppSelector(state => getAuditActionsSummary(state).canRegenerate !== undefined);

  if (!isPainted || !isReady)
    return (
      <ReportLayout intro={REPORT_INTRO}>
        <Loader isLoaderShown noHeight />
      </ReportLayout>
    );
  // Without a report there are no exits either, which would look like "100% is healthy".
  if (isAPIFailed && !hasReport)
    return (
      <ReportLayout intro={REPORT_INTRO}>
        <FailedLoad what="your report" onRetry={() => dispatch(fetchExitRecommendations())} />
      </ReportLayout>
    );
  return <Report />;
}

function Report() {
  const navigation = useNavigation();
  const startActions = useStartActions();
  const {isAllActionsTaken, hasPendingActions, noOfPendingActions, canRegenerate} =
    useAppSelector(getAuditActionsSummary);
  const actions = useAppSelector(getPendingActionSummary);
  const transactionSummary = useAppSelector(getTransactionSummary);
  const {completed, inProgress} = useAppSelector(getTransactionCounts);
  const nextAuditDate = useAppSelector(getNextAuditDate);
  const wealth = useWealth({product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS}).current_value;
  const [showsParameters, setShowsParameters] = useState(false);

  const exitAmount = sumOf(actions, action => action.exitAmount);
  const share = getNormalizedPercentage(exitAmount, wealth);
  const isPending = !isAllActionsTaken && hasPendingActions;

  function viewActions() {
    const [investor] = actions;
    const [account] = investor?.accounts ?? [];
    if (!investor || !account) return;
    if (actions.length > 1 || investor.accounts.length > 1) navigation.navigate('audit_investor_selection');
    else startActions(investor.investorId, account.type);
  }

  const transactions = <TransactionCard completedTransactions={completed} pendingTransactions={inProgress} />;
  const button = {
    label: 'View Recommended Actions',
    testID: 'button button--view-actions',
    onPress: viewActions,
  };
  return (
    <ReportLayout
      intro={REPORT_INTRO}
      top={
        <HealthReportHeaderCard
          progressPercent={share}
          nextAuditDate={nextAuditDate}
          hasPendingActions={hasPendingActions}
          isAllActionsTaken={isAllActionsTaken}
          openDimensionInfoModal={() => setShowsParameters(true)}
        />
      }
      footer={isPending && <KvFooterButton buttonActions={[button]} />}
    >
      <PlotlineWidget id="portfolio_health_widget_1" />
      {isAllActionsTaken && (
        <>
          <CompletedActionCard transactionSummary={transactionSummary} />
          {canRegenerate && <GenerateNewReport />}
          <Divider marginVertical={8} />
          {transactions}
        </>
      )}
      {isPending && (
        <>
          {transactions}
          <PendingActionCard
            pendingActionsSummary={actions}
            exitAmount={exitAmount}
            totalWealth={wealth}
            progressPercent={share}
          />
          {completed + inProgress > 0 && noOfPendingActions === 1 && canRegenerate && <GenerateNewReport />}
        </>
      )}
      <PlotlineWidget id="portfolio_health_widget_2" />
      <AddExternalInvestmentCard />
      <PlotlineWidget id="portfolio_health_widget_3" />
      {!isPending && <FeedbackCard />}
      <DimensionInfoModal
        showDimensionInfo={showsParameters}
        onDimensionInfoClose={() => setShowsParameters(false)}
      />
    </ReportLayout>
  );
}

function FeedbackCard() {
  const navigation = useNavigation();
  const [isAsked, setIsAsked] = useState(false);
  const {Blitzllama} = blitzllamaApp();
  return (
    <View>
      <BaseStackCard
        item={{
          text: 'Share your Feedback',
          description: 'Please let us know how your portfolio review experience was.',
          endIcon: <ChevronRight />,
        }}
        listLength={1}
        id={0}
        onClick={() => setIsAsked(true)}
      />
      <Blitzllama
        showSurvey={isAsked}
        trigger={engagementTriggers.PORTFOLIO_HEALTH_OVERALL_FEEDBACK}
        closeSurvey={() => {
          setIsAsked(false);
          navigation.navigate('home');
        }}
      />
    </View>
  );
}
