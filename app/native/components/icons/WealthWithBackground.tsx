import {__iconData as walletCards} from 'lucide-react-native/icons/wallet-cards';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const WealthWithBackground = (props: IconProps) => (
  <Drawing width={44} height={44} {...props}>
    <Tile round color={baseColors.gray_50} />
    <Glyph icon={walletCards} color={baseColors.gray_600} size={13} />
  </Drawing>
);
