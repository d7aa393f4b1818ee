import {useEffect, useRef} from 'react';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {PORTFOLIO_AUDIT} from '#/domain/accountConstants';
import {amountToString} from '#/domain/amounts';
import {calculateAge} from '#/domain/finance';
import {RECURRING} from '#/domain/investConstants';
import {getProductAccounts} from '#/domain/members';
import {useInvest} from '#/features/offerings/hooks/useInvest';
import {usePlanList, useWealth} from '#/features/portfolio/hooks';
import {START} from '#/features/portfolio/insights/insightConstants';
import {scheduledInvestmentsHelper} from '#/features/portfolio/insights/insights';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import type {ScreenProps} from '#/state/routes';
import {useAppSelector} from '#/state/store';
import {PulseEvents} from '../events';
import {ACHIEVED_LC, CTA_CONSTANTS, INVEST_MORE} from '../insights/peerConstants';
import {ComparisonCard} from '../pulse/ComparisonCard';
import {type Comparison, compareWithPeers, suggestedPlans} from '../pulse/comparison';
import {PlanSuggestions} from '../pulse/PlanSuggestions';

/** Compares the investor with others of the same age: funds, monthly investments and plans. */
export function KovantraPulse({navigation}: ScreenProps<'pulse'>) {
  const age = useAppSelector(({user}) => calculateAge(user.userDetailsResponse?.members?.[0]?.date_of_birth));
  const scheduled = useAppSelector(
    ({transactions}) => scheduledInvestmentsHelper(transactions.allTransactions).totalInvestmentValue,
  );
  const holdings = useWealth({product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS}).current_value;
  const ownPlans = usePlanList({withExternal: false, withStructuredPlan: true});
  const planCount = ownPlans.length;
  const {funds, sips, plans, topUp} = compareWithPeers({age, holdings, scheduled, planCount});

  // Each time the compared figures change, another view is counted.
  useEffect(() => {
    PulseEvents.onLoad.pageView();
    setAmplitudeUserProps({exp_kv_pulse: 'variant'});
  }, [age, scheduled, planCount]);

  const hasScrolled = useRef(false);
  function noteScroll() {
    if (!hasScrolled.current) PulseEvents.onScroll.scrollView();
    hasScrolled.current = true;
  }

  const importFunds = () =>
    navigation.navigate('select_product_account', {
      flow: PORTFOLIO_AUDIT,
      nextStep: 'add_mf',
      title: 'Portfolio Audit',
    });

  return (
    <AppLayout
      title="Kovantra Pulse"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[a.pt12, a.gap16]}
      onScroll={noteScroll}
    >
      <ComparisonCard card={funds}>
        <KvDividerHorizontal />
        <InvestButton card={funds} topUp={topUp} />
      </ComparisonCard>
      <ComparisonCard card={sips}>
        <InvestButton card={sips} topUp={topUp} />
        {sips.status === START && (
          <KvButton variant="tertiary" testID="pulse-button-import" onPress={importFunds}>
            Import existing portfolio
          </KvButton>
        )}
      </ComparisonCard>
      <ComparisonCard card={plans}>
        {plans.status !== START && <KvDividerHorizontal />}
        {plans.status === ACHIEVED_LC ? (
          <KvButton
            variant="tertiary"
            testID="button-navigate-fp2"
            onPress={() => navigation.navigate('financial_planner_tab')}
          >
            Start your Financial Plan
          </KvButton>
        ) : (
          <PlanSuggestions codes={suggestedPlans(ownPlans)} />
        )}
      </ComparisonCard>
    </AppLayout>
  );
}

function InvestButton({card: {title, status}, topUp}: {card: Comparison; topUp: number}) {
  const {investLongTerm} = useInvest();
  const account = useAppSelector(({user}) => getProductAccounts('MF', user.userDetailsResponse?.members)[0]);
  const {cta, variant} = CTA_CONSTANTS[title]?.[status] ?? {};
  const label = cta || `Add ₹ ${amountToString(topUp)} SIP`;

  function navigateToInvest() {
    PulseEvents.onClick.cardClick(title, status);
    investLongTerm({
      investorId: account?.member_id ?? undefined,
      productAccountId: account?.id,
      instructionType: RECURRING,
      stepup: 0.1,
      duration: 100,
      sipDate: 1,
      paymentSchedule: new Date().toISOString(),
    });
  }

  function navigateToSIP() {
    PulseEvents.onClick.cardClick(title, INVEST_MORE);
    investLongTerm({amount: topUp});
  }
  return (
    <KvButton
      variant={variant}
      testID={`pulse-button-${label.split(' ')[0]?.toLowerCase()}`}
      onPress={cta ? navigateToInvest : navigateToSIP}
    >
      {label}
    </KvButton>
  );
}
