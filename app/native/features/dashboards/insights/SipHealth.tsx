import {useNavigation} from '@react-navigation/native';
import {KvDoughnutChart} from '#/components/primary/vantile/charts/KvDoughnutChart';
import {KvSize25Weight600} from '#/components/primary/vantile/typography';
import {INVEST_FLOWS} from '#/domain/investConstants';
import type {SipAdvisoryDetails} from '#/features/advisory/records';
import {useInvest} from '#/features/offerings/hooks/useInvest';
import {NO_SIP} from '#/features/portfolio/insights/insightConstants';
import {InsightEvents} from '../events';
import {Caption, InsightCard, SMALL_RING} from './InsightCard';
import {getSipSummary, SIP_FUND_CHECK} from './sipSummary';

/** Whether the monthly SIPs go into recommended funds. Without SIPs it suggests a first one. */
export function SipHealth({sipDetails}: {sipDetails?: SipAdvisoryDetails | null}) {
  const navigation = useNavigation();
  const {investLongTerm} = useInvest();
  const {state, pill, action, amount, color, line, ring} = getSipSummary(sipDetails);

  function open() {
    if (state === NO_SIP) return investLongTerm({from: INVEST_FLOWS.ADVISORY_INVEST});
    InsightEvents.onClick.cardClick('SIP health');
    navigation.navigate('sip_health_report');
  }
  return (
    <InsightCard
      testID="sip-health-report-button"
      title={SIP_FUND_CHECK}
      tag={pill}
      action={action}
      picture={<KvDoughnutChart {...SMALL_RING} {...ring} />}
      onPress={open}
    >
      <KvSize25Weight600 color={color}>{amount}</KvSize25Weight600>
      <Caption>{line}</Caption>
    </InsightCard>
  );
}
