import {Loader} from '#/components/overlay/Loader';
import {WealthDashboard} from '../components/wealth/WealthDashboard';
import {useFirstPaint} from '../useFirstPaint';
import {useGeneralLabels} from '../useGeneralLabels';

export function WealthTab() {
  const isPainted = useFirstPaint();
  const hasLabels = useGeneralLabels();
  return isPainted && hasLabels ? <WealthDashboard isLabelLoading={false} /> : <Loader isLoaderShown />;
}
