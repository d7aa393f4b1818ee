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

/** The first tab. It chooses the home dashboard that suits the family. */
export function MutualFundsTab() {
  const hasLabels = useGeneralLabels();
  const hasPortfolio = usePortfolio();
  const isAssisted = useIsAssisted();
  const {current_value} = useWealth({product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS});
  if (!hasLabels || !hasPortfolio) return <Waiting />;
  if (isAssisted) return <WealthDashboard />;
  return current_value === 0 ? <MutualFundZeroState /> : <MutualFundDashboard />;
}

/** Shown while loading. The header's white icons need the coloured background. */
function Waiting() {
  const height = useHeaderHeight();
  return (
    <>
      <Loader isLoaderShown />
      <View style={{height, backgroundColor: baseColors.header_gradient_1, zIndex: 1001}} />
    </>
  );
}
