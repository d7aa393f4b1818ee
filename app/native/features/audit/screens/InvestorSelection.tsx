import dayjs from 'dayjs';
import {useState} from 'react';
import {View} from 'react-native';
import {useLoader, withLoader} from '#/components/overlay/useLoader';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {Divider} from '#/components/primary/vantile/layout/Divider';
import {PageIntro} from '#/features/profile/components/PageIntro';
import {useOnFocus} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {getAllAuditEventData} from '../eventData';
import {auditEvents} from '../events';
import {InvestorInvestmentCard} from '../report/InvestorInvestmentCard';
import {LinkCard} from '../report/LinkCard';
import {RegenerationSheet} from '../report/RegenerationSheet';
import {getNextAuditDate, getPendingActionSummary, getTransactionCounts} from '../selectors';
import {resetStatusForInvestment} from '../slice';
import {clearPortfolioAuditLock} from '../thunks';
import {usePortfolioAuditRecommendations} from '../usePortfolioAuditRecommendations';

/** Lists the members who are advised to sell funds. */
export function InvestorSelection() {
  const dispatch = useAppDispatch();
  const actions = useAppSelector(getPendingActionSummary);
  const {completed, inProgress} = useAppSelector(getTransactionCounts);
  const {isGeneratingReport} = usePortfolioAuditRecommendations();
  useLoader(isGeneratingReport, 'Fetching audit report');
  useOnFocus(() => {
    const {offerings, selectedExitFunds, totalActionAmount} = getAllAuditEventData();
    auditEvents.investorSelection.onLoad('Family Recommended Actions PV', {
      plans_with_recommendations: offerings,
      exit_funds: selectedExitFunds,
      exit_amount: totalActionAmount,
    });
    dispatch(resetStatusForInvestment());
  });

  return (
    <AppLayout title="Recommended Actions">
      <PageIntro>To make your mutual funds portfolio healthy.</PageIntro>
      {actions.map(action => (
        <View key={action.investorId} testID="investor-investment-card" style={a.mb12}>
          <InvestorInvestmentCard investorDetails={action} />
        </View>
      ))}
      {completed + inProgress > 0 && <Regeneration />}
    </AppLayout>
  );
}

const warning = (nextAudit: string) =>
  [
    'We suggest reviewing your portfolio once every quarter for the best outcomes.',
    nextAudit ? ` Your upcoming review is due in ${dayjs(nextAudit).format('MMMM YYYY')}. ` : ' ',
    'Reviewing your portfolio too frequently can sometimes just lead to more worry, not better outcomes.',
  ].join('');

function Regeneration() {
  const dispatch = useAppDispatch();
  const nextAudit = useAppSelector(getNextAuditDate);
  const [isOpen, setIsOpen] = useState(false);
  const log = auditEvents.healthReportRegenerationWarning.onLoad;

  function warn() {
    log('Health Report Regeneration Warning PV');
    setIsOpen(true);
  }
  const [regenerate, isBusy] = useOnePress(async () => {
    await withLoader(dispatch(clearPortfolioAuditLock()));
    log('Manual Report Generation Click');
    setIsOpen(false);
  });

  return (
    <View style={a.gap12}>
      <Divider marginVertical={8} />
      <LinkCard
        title="Want to regenerate family report?"
        text="Regenerate the report for the entire family?"
        onPress={warn}
      />
      <RegenerationSheet
        open={isOpen}
        onDismiss={() => setIsOpen(false)}
        title="How often should I review my portfolio?"
        text={warning(nextAudit)}
      >
        <KvButton variant="tertiary" isLoading={isBusy} additionalStyles={a.mx20} onPress={regenerate}>
          Regenerate Family Report
        </KvButton>
      </RegenerationSheet>
    </View>
  );
}
