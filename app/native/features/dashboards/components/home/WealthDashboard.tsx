import {useNavigation} from '@react-navigation/native';
import {useRef} from 'react';
import {KovantraWhite} from '#/components/icons/KovantraWhite';
import {useLoader} from '#/components/overlay/useLoader';
import {KvPressable} from '#/components/primary/vantile/KvPressable';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/aggregationKeys';
import {useWealth} from '#/features/portfolio/hooks';
import {isImpersonated} from '#/services/impersonation';
import {useHome} from '../../useHome';
import {useInvest} from '../../useInvest';
import {CurrentValueHeroCard} from '../CurrentValueHeroCard';
import {HomePage} from './HomePage';
import {MyFunds} from './MyFunds';

/** The press that opens the labs. */
const THIRD = 3;

/** Home of a customer whom a relationship manager serves. */
export function WealthDashboard() {
  useLoader(useHome());
  const {invest} = useInvest();
  const {current_value, cost_value} = useWealth({product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS});
  const internal = useWealth({managed_by: MANAGED_BY.KOVANTRA}).current_value;
  return (
    <HomePage
      header={header}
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

const header = {headerLeft: () => null, headerTitle: () => <Logo />};

/** For the manager it is also the way to the labs. */
function Logo() {
  const navigation = useNavigation();
  const presses = useRef(0);
  if (!isImpersonated()) return <KovantraWhite />;
  return (
    <KvPressable
      onPress={() => {
        presses.current = (presses.current + 1) % THIRD;
        if (!presses.current) navigation.navigate('labs');
      }}
    >
      <KovantraWhite />
    </KvPressable>
  );
}
