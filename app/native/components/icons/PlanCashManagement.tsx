/*
 * Draws a white award ribbon on a green_600 tile, 32 by 32 by default. PlanCashManagements is a
 * separate icon with a wallet.
 */
import {__iconData as award} from 'lucide-react-native/icons/award';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const PlanCashManagement = (props: IconProps) => (
  <Drawing width={32} height={32} {...props}>
    <Tile color={baseColors.green_600} />
    <Glyph icon={award} color={baseColors.white} stroke={2.75} size={15.5} />
  </Drawing>
);
