import {useInvest} from '#/features/offerings/hooks/useInvest';
import {useWealth} from '#/features/portfolio/hooks';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {useCoveredHome} from '../../hooks/useHome';
import {CurrentValueHeroCard} from '../CurrentValueHeroCard';
import {HomePage} from './HomePage';
import {MyFunds} from './MyFunds';

/** Home of assisted customers, who have a relationship manager. */
export function WealthDashboard() {
  useCoveredHome();
  const {invest} = useInvest();
  const {current_value, cost_value} = useWealth({product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS});
  const internal = useWealth({managed_by: MANAGED_BY.KOVANTRA}).current_value;
  return (
    <HomePage
      hero={
        <CurrentValueHeroCard
          currentValue={current_value}
          allMFWealth={cost_value}
          allInternalWealth={internal}
          amountDescription="My Mutual Fund Wealth"
          hidePerformanceReporting
          navigateToInvest={() => invest({isInvestDIY: true})}
        />
      }
    >
      <MyFunds showAll isAssisted />
    </HomePage>
  );
}
