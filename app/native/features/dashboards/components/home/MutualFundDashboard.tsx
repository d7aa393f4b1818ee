import {useEffect} from 'react';
import {Loader} from '#/components/overlay/Loader';
import {useFirstPaint} from '#/components/useFirstPaint';
import {getAllMemberDetails, getAllMembersSelector} from '#/domain/members';
import {isEligibleMembersHasCurrentValue} from '#/features/audit/eligibility';
import {useInvest} from '#/features/offerings/hooks/useInvest';
import {useWealth} from '#/features/portfolio/hooks';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {hasOfferings} from '#/features/portfolio/wealth/wealthStatus';
import {logPlotlineEvent, PlotlineWidget} from '#/services/analytics/widgets';
import {useAppSelector} from '#/state/store';
import {getAssetClassPercentages} from '../../assetClassShares';
import {setRecommendedFundUserProperty} from '../../events';
import {useHome} from '../../hooks/useHome';
import {useIsInvestEnabled} from '../../hooks/usePrimaryAccount';
import {useToDosKnown} from '../../hooks/useToDosKnown';
import {useTransactionsShown} from '../../hooks/useTransactions';
import {AuditWealthEntryCard} from '../AuditWealthEntryCard';
import {CurrentValueHeroCard} from '../CurrentValueHeroCard';
import {FinancialPlanNudge} from '../FinancialPlanNudge';
import {TransactionSection} from '../TransactionSection';
import {WatchlistSection} from '../WatchlistSection';
import {FundSearch} from './FundSearch';
import {HomePage} from './HomePage';
import {MyFunds} from './MyFunds';
import {Surveys} from './Surveys';
import {ToDos} from './ToDos';

/** In percent. With more equity than this, news of falling markets is shown to families without plans. */
const HIGH_EQUITY = 75;

/** Home of a family with mutual funds. */
export function MutualFundDashboard() {
  const isRedirecting = useHome();
  const isPainted = useFirstPaint();
  const isReady = useToDosKnown() && !isRedirecting;
  const {navigateToInvest} = useInvest();
  const {current_value, cost_value} = useWealth({product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS});
  const internal = useWealth({managed_by: MANAGED_BY.KOVANTRA}).current_value;
  const isInvestEnabled = useIsInvestEnabled();

  useEffect(() => {
    setRecommendedFundUserProperty();
    if (!hasOfferings() && getAssetClassPercentages().equityPercent > HIGH_EQUITY)
      logPlotlineEvent('Market Volatility - Entry point');
  }, []);

  return (
    <HomePage
      hero={
        <>
          {isInvestEnabled && <FundSearch />}
          <CurrentValueHeroCard
            currentValue={current_value}
            allMFWealth={cost_value}
            allInternalWealth={internal}
            amountDescription="My Mutual Fund Wealth"
            hidePerformanceReporting
            navigateToInvest={navigateToInvest}
          />
        </>
      }
    >
      {isPainted && (isReady ? <Sections /> : <Loader isLoaderShown noHeight />)}
    </HomePage>
  );
}

function Sections() {
  const hasTransactions = useTransactionsShown(false);
  const isAudited = useAppSelector(state =>
    isEligibleMembersHasCurrentValue(getAllMemberDetails(state), getAllMembersSelector(state)),
  );
  return (
    <>
      <ToDos />
      <PlotlineWidget id="mutual_funds_widget_3" />
      <FinancialPlanNudge />
      {hasTransactions && <TransactionSection />}
      {isAudited && <AuditWealthEntryCard />}
      <WatchlistSection />
      <MyFunds showAll />
      <Surveys />
    </>
  );
}
