import {Loader} from '#/components/overlay/Loader';
import {WealthDashboard} from '../components/wealth/WealthDashboard';
import {useGeneralLabels} from '../hooks/useGeneralLabels';

export const WealthTab = () => (useGeneralLabels() ? <WealthDashboard /> : <Loader isLoaderShown />);
