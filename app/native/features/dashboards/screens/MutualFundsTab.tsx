import {useHeaderHeight} from '@react-navigation/elements';
import {View} from 'react-native';
import {Loader} from '#/components/overlay/Loader';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {useWealth} from '#/features/portfolio/hooks';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {useIsAssisted} from '#/services/experiments';
import {MutualFundDashboard} from '../components/home/MutualFundDashboard';
import {MutualFundZeroState} from '../components/home/MutualFundZeroState';
import {WealthDashboard} from '../components/home/WealthDashboard';
import {useGeneralLabels} from '../hooks/useGeneralLabels';
import {usePortfolio} from '../hooks/usePortfolio';

/** The app's first screen: the dashboard that fits the family. */
export function MutualFundsTab() {
  const hasLabels = useGeneralLabels();
  const hasPortfolio = usePortfolio();
  const isAssisted = useIsAssisted();
  const {current_value} = useWealth({product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS});
  if (!hasLabels || !hasPortfolio) return <Waiting />;
  if (isAssisted) return <WealthDashboard />;
  return current_value === 0 ? <MutualFundZeroState /> : <MutualFundDashboard />;
}

/** The header's white signs need the dashboards' colour behind them. */
function Waiting() {
  const height = useHeaderHeight();
  return (
    <>
      <Loader isLoaderShown />
      <View style={{height, backgroundColor: baseColors.header_gradient_1, zIndex: 1001}} />
    </>
  );
}
